#pragma once

#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

// A line of a dialogue: a row of "speaksItemsAttrs".
struct SpeakItem {
    DESCRIBED(SpeakItem)
    int32_t ID = 0;
    std::string headIcon;
    int32_t headItemID = -1; // a figure of the panel, an item's model, or 100 for the hero himself
    std::string messeage;
    int32_t appearWay = 0;
    float time = 0; // goes on by itself
    std::string name;
    int32_t soundID = -1;
};

// A dialogue: a row of "speakModelLevels". Opening ones of levels have the level's number.
struct SpeakModelLevel {
    DESCRIBED(SpeakModelLevel)
    int32_t ID = 0;
    std::string speaks; // its lines: "1,2,3"
    bool onlyOne = true;
    bool Background = false;
    bool Break = true; // a tap goes on
    std::vector<int32_t> speaksList;

    void init();
};

// All dialogues, and which the player knows.
class SpeakSystem {
    DESCRIBED(SpeakSystem)

public:
    static constexpr char c_speak_attrs_name[] = "speaksItemsAttrs";
    static constexpr char c_speak_model_level_name[] = "speakModelLevels";

    static SpeakSystem& instance();

    void Initialize();
    void OnCfgUpdateResult(const std::string& name);
    std::shared_ptr<const SpeakModelLevel> getSpeakModelLevel(int32_t id) const;
    std::shared_ptr<const SpeakItem> getSpeakItem(int32_t id) const;
    // Also when there is no such dialogue. Without a key it has one of its own.
    bool isVisit(int32_t id, const std::string& key = {}) const;
    void visit(int32_t id, const std::string& key);
    static std::string keyOf(int32_t id);

private:
    void LoadLines();
    void LoadDialogues();

    // An open dialogue keeps its rows when a table is replaced.
    engine::OrderedMap<int32_t, std::shared_ptr<const SpeakItem>> m_dicSpeakItems;
    engine::OrderedMap<int32_t, std::shared_ptr<const SpeakModelLevel>> m_dicSpeakModel;
};

}
