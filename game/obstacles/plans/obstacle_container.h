#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace game {

struct MoveObstacleAttribute;
struct ObstacleContainerFieldInfo;
struct SplineObstacleAttribute;

// Carries obstacles, pickups and other containers of a plan along.
class ObstacleContainer : public Component {
    DESCRIBED(ObstacleContainer)
public:
    ObstacleContainer();

    int32_t containerId = 0; // from 1
    int32_t parentContainerId = 0;
    ObstacleContainerType type = ObstacleContainerType::两点移动;
    // Never none.
    std::shared_ptr<MoveObstacleAttribute> moveObstacleAttribute;
    std::shared_ptr<SplineObstacleAttribute> splineObstacleAttribute;
    Ref<SceneObject> playerTrans, trans;
    bool enabled = false;   // it moves
    Ref<SceneObject> Child; // carries the content along a curve

    void Init();
    void UpdateLate(float deltaTime);
    void AddChildInSplineMode();
    void Deserialize(const ObstacleContainerFieldInfo& info);
    std::shared_ptr<ObstacleContainerFieldInfo> Serialized();

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    // Does the player's distance start the motion?
    template <class Attribute> bool IsDue(const Attribute& attribute) const;
};

}
