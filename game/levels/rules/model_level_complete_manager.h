#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace game {

struct GameEvent;

// How a level was completed.
struct ModelLevelCompleteMessage {
    int32_t LevelID = 0;
    bool CanChallenge = false;
    int32_t StarNum = 0, BestScore = 0;

    ModelLevelCompleteMessage() = default;
    explicit ModelLevelCompleteMessage(std::string_view text); // as text() writes it
    std::string text() const;
    std::string display() const;
    bool operator<(const ModelLevelCompleteMessage& other) const { return LevelID < other.LevelID; }
};

// How far the player has come: the count of item 1150 is the highest level passed. One more is open.
class ModelLevelCompleteManager {
    DESCRIBED(ModelLevelCompleteManager)
public:
    static ModelLevelCompleteManager& instance();

    void Init();
    void Read();
    void openLevel();
    void Save() {}
    // The level in play was passed with so many stars.
    void UpdateMessage(int32_t score, int32_t starNum, bool isTimeLimit, bool isOpenNext);

    int32_t GetStarNum(int32_t level) const;
    std::string getMapIcon(int32_t level) const;
    std::string getMapIconPassed(int32_t level) const;
    int32_t NextChallengeLevel() const;
    int32_t GetAllStarNumber() const;
    int32_t GetStarNumberFromLevel(int32_t level) const; // up to the last passed one, without it

private:
    ModelLevelCompleteManager() = default;
    void OnItemCountChangeEvent(const engine::Value& sender, const GameEvent& evt);
    int32_t lastPassed() const;
    int32_t starsBetween(int32_t first, int32_t last) const;

    std::vector<ModelLevelCompleteMessage> completeMessages;
};

}
