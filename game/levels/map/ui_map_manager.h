#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace game {

// A page of the level map.
struct MapInfo {
    DESCRIBED(MapInfo)
    std::string Name;      // of its panel, which carries a LevelMapUI
    int32_t fromLevel = 0; // levels on the pages before
    int32_t index = 0;     // its place in the list, once it was shown
};

// Turns the pages of the level map:
//     UIMapManager::instance->ShowMap(false);
class UIMapManager : public Component {
    DESCRIBED(UIMapManager)
public:
    static inline Ref<UIMapManager> instance;

    std::vector<MapInfo> maps; // by rising fromLevel
    int32_t curMapIndex = 0;   // the page shown last

    void ShowMap(bool isPushPackage); // the page of the next level
    void ShowMap(int32_t mapIndex, bool isPushPackage);
    void ShowPre();
    void ShowNext();
    bool isMaxLevel(const MapInfo& mi) const;

protected:
    void onWake() override;

private:
    int32_t last() const { return static_cast<int32_t>(maps.size()) - 1; }
};

}
