#pragma once

#include "game/engine.h"
#include "game/track/data/types.h"

namespace game {

class BuildGroup;
class ObstacleComponent;
class ObstacleGroup;
class PickupSpawn;

// On the root of each road piece with plans: shows one of each kind whenever the piece is laid.
class Obstacles : public Component {
    DESCRIBED(Obstacles)
public:
    int32_t sceneID = 0, mapID = 0;                // of the piece
    int32_t obstacleID = 0, buildID = 0;           // the chosen plans, from 0; -1: none
    std::vector<Ref<SceneObject>> obstacle, build; // all plans
    BuildLoadType buildLoadType = BuildLoadType::允许动态加载;
    Ref<ObstacleGroup> obstacleGroup; // the one that shows
    Ref<BuildGroup> buildGroup;
    bool isInDisable = false; // put back, and not yet shown again

    // Plans count from 1 here; 0: none.
    void SetObstacleID(int32_t sceneID, int32_t mapID, int32_t obstacleID, int32_t buildID,
                       BuildLoadType buildLoadType);
    Routine SetActive();
    void OnDisableObstacle();
    void AddDropItem(Ref<PickupSpawn> item);
    void AddObstacles(Ref<ObstacleComponent> obstacle);
    std::string GetObstacleName() const;

    // For authoring.
    void HideObstacles();
    void HideBuilds();
};

}
