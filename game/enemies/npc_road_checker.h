#pragma once

#include "game/enemies/check_obstacle_info.h"

#include <array>

namespace game {

class CharacterControl;

// Looks down the three lanes and chooses one for a computer-run runner: past what stands in its own, or to a
// prop. Whoever uses it calls Init once and checkRoadObstacle each frame.
class NPCRoadChecker : public Component {
    DESCRIBED(NPCRoadChecker)
public:
    using Lane = std::shared_ptr<CheckObstacleInfo>;

    Ref<CharacterControl> npcCtrl;
    float AIWatchDistance = 0.7f;                            // seconds ahead
    int32_t AIHideObsProbably = 80, AIFindPropProbably = 80; // percent
    bool autoFindProp = true;                                // also obstacles that are to be taken
    bool showRayLine = false;
    std::array<Lane, 3> roadObsInfo; // from the left
    Lane curRoadObsInfo;             // its own, once something stood there
    int32_t targetPath = 0, nextPath = 0;
    Ref<SceneObject> mTrans;
    int32_t obstacleLayerMask = 0;
    bool isStart = false;
    bool isMoving = false; // has just been told to

    virtual void Init();
    void initRoadInfos();
    void checkRoadObstacle();
    void handleControl(SwipeDir dir);
    void getNextPath();
    bool isPassThisObs();
    bool isFindThisProp();
    Routine startAction();
    void destroyThis();

protected:
    enum class Seen {
        Nothing,
        InTheWay,
        Prop,
        Known,   // from the last look: this one ends
        Unclear, // what was seen there before still holds
    };
    virtual Seen LookAt(SceneObject& seen, size_t place);
    // The collider may lie up to two levels below it.
    static ObstacleComponent* ObstacleOf(SceneObject* seen);
    // What was seen on that lane; not its pickups.
    void Forget(size_t place);
    Seen NoteProp(size_t place);

private:
    Seen Look(size_t place);
    Seen LookAtObstacle(ObstacleComponent& obstacle, size_t place);
};

}
