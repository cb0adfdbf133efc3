#pragma once

#include "game/engine.h"
#include "game/track/data/enemy_records.h"

namespace game {

class BezierUtil;
class EnemyControl;

// What a placement says of its enemy, by the kind of encounter.

struct MeetEnemyData : MeetEnemyBaseData {
    DESCRIBED(MeetEnemyData)
    // For authoring.
    float playerSpeed = 0, delay = 0;

    // At which the enemy reaches the placement together with a player of playerSpeed.
    float GetEnemySpeed(const EnemyControl& control) const;
    void OnDrawGizmosSelected(const EnemyControl& control) const;
};

struct DontMeetEnemyData : DontMeetEnemyBaseData {
    DESCRIBED(DontMeetEnemyData)
    Ref<SceneObject> exitStart, exitEnd; // the run's end, where the way out begins; and its end
    std::vector<Ref<SceneObject>> runBezierPoints, exitBezierPoints; // between them

    std::shared_ptr<BezierUtil> GetRunBezier(const EnemyControl& control) const;
    std::shared_ptr<BezierUtil> GetExitBezier(const EnemyControl& control) const;
    void OnDrawGizmosSelected(const EnemyControl& control) const;
};

struct RunAfterEnemyData : RunAfterEnemyBaseData {
    DESCRIBED(RunAfterEnemyData)
    void OnDrawGizmosSelected(const EnemyControl& control) const;
};

struct BackEnemyData : BackEnemyBaseData {
    DESCRIBED(BackEnemyData)
    // For authoring.
    float playerSpeed = 0, delay = 0;

    float GetEnemySpeed(const EnemyControl& control) const;
    void OnDrawGizmosSelected(const EnemyControl& control) const;
};

struct StaticEnemyData : StaticEnemyBaseData {
    DESCRIBED(StaticEnemyData)
};

struct DefendEnemyData : DefendEnemyBaseData {
    DESCRIBED(DefendEnemyData)
    Ref<SceneObject> runEnd;
    std::vector<Ref<SceneObject>> runBezierPoints;

    // The curve's points: the ends with the others between them.
    static std::vector<Ref<SceneObject>>
    TransformBezierPoints(Ref<SceneObject> start, Ref<SceneObject> end,
                          const std::vector<Ref<SceneObject>>& bezierPoints);
    std::shared_ptr<BezierUtil> GetRunBezier(const EnemyControl& control) const;
    void OnDrawGizmosSelected(const EnemyControl& control) const;
};

}
