#pragma once

#include "game/engine.h"

namespace game {

// Steps through scenes, grounds and obstacles by a list of "scene_ground_obstacles".
class GroundsConfig : public Component {
    DESCRIBED(GroundsConfig)
public:
    int32_t SceneID = 1, GroundID = 0, ObstaclesID = 0;
    int32_t ID = 0;      // the place in Config
    bool isLoop = false; // it stays there
    std::vector<std::string> Config;
    std::vector<std::string> strs; // the entry's parts

    GroundsConfig();
    void StringToID();
    int32_t GetSceneId(int32_t id);
    void CreateConfig();
};

}
