#pragma once

#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/types.h"

namespace game {

class BezierUtil;
struct BackEnemyData;
struct DefendEnemyData;
struct DontMeetEnemyData;
struct MeetEnemyData;
struct MoveObstacleAttribute;
struct RunAfterEnemyData;
struct SplineObstacleAttribute;
struct StaticEnemyData;

// Where an enemy of an obstacle plan comes in. It makes one each time its road piece is shown, once the
// runner is near; from then on the enemy is on its own.
class EnemyControl : public MovementBehaviour {
    DESCRIBED(EnemyControl)
public:
    using CrossType = EnemyCrossType;
    using MoveType = EnemyMoveType;
    using MovePathType = EnemyMovePathType;

    CrossType crossType = CrossType::相遇;
    MoveType moveType = MoveType::直线移动;
    bool isHurtInterrupt = true;
    int32_t actionType = 0; // the kind's entrance
    int32_t enemyId = 0;    // from 1
    int32_t level = 1, HP = 100;
    float distance = 30; // of the runner along the road, at which the enemy is made
    float trackLength = 0, trackHeight = 0, trackShift = 0;
    Ref<SceneObject> start, end; // the enemy's way in
    TrackIndexAndOffset trackPointIn;
    std::vector<Ref<SceneObject>> bezierPoints; // between start and end
    float startSpeed = 0, totalTime = 0;        // of a parabola
    bool needFaceToPlayer = false;
    std::vector<int32_t> standAniId;
    float standDelay = 0.5f;
    bool lookPlayer = false;
    // Only that of its crossType counts.
    std::shared_ptr<MeetEnemyData> meetEnemyData;
    std::shared_ptr<DontMeetEnemyData> dontMeetEnemyData;
    std::shared_ptr<RunAfterEnemyData> runAfterEnemyData;
    std::shared_ptr<BackEnemyData> backEnemyData;
    std::shared_ptr<StaticEnemyData> staticEnemyData;
    std::shared_ptr<DefendEnemyData> defendEnemyData;
    bool isCreated = true;
    std::vector<float> wayPointDistances; // for authoring
    float totalDistance = 0;
    Ref<Ground> ground;
    std::shared_ptr<EnemyTrackInfo> enemyTrackIn; // none while its piece isn't shown
    bool showGizmos = false;
    bool isBombSelf = false;
    int32_t specialRate = 0; // percent
    Records<EnemyDeadBackData> enemyDeadBack;
    bool needCheckGround = true;
    MovePathType movePathType = MovePathType::无;
    std::shared_ptr<MoveObstacleAttribute> moveObstacleAttribute;
    std::shared_ptr<SplineObstacleAttribute> splineObstacleAttribute;
    float holdtime = 2;
    bool useFlyAnims = false, needDropToGroundWhenDie = false;
    bool useOwnBeAttackDistance = false;
    float beAttackDistance = 100;
    bool useOwnRecycleDistance = false;
    float recycleDistance = 20;
    bool needStopDefendWhenDie = false, isPushEnemy = false;
    bool UseSelfHPConfig = false; // TestEnemyHP leaves its HP alone

    EnemyControl();
    // New ones of every kind.
    void CreateEncounterData();

    void Init();
    std::shared_ptr<EnemyTrackInfo> GetEnemyTrackInfo();
    bool IsEnemyActive();
    // None without a template of that id.
    Ref<EnemyBase> CreateEnemy(EnemyBase::RemoveEnemyEvent RemoveEnemyEvt);
    void EnemyInitEvent(Ref<EnemyBase> enemy);
    std::vector<Ref<SceneObject>> TransformBezierPoints() const;
    static float GetEnemyDeadBackData(const Records<EnemyDeadBackData>& enemyDeadBack,
                                      const std::string& name);
    // Where the runner is when the enemy comes.
    bool GetActivePosition(Vector3& position);

    // For authoring.
    // Puts it on the road of the segment that is being edited, trackLength from its start.
    void UpdateInSegment();
    std::vector<Vector3> GetWayPoints() const;
    void UpdateTrackIndexAndOffset(const std::vector<Vector3>& wayPoints);
    void UpdateBezierPoints();
    // One for each death clip of its enemy.
    void UpdateEnemyDeadBack();
    // So far ahead along the road, or back.
    Vector3 GetPoint(const std::vector<Vector3>& wayPoints, float way) const;
    void ShowEnemy();
    void HideEnemy();
    void OnDrawGizmos() const;

protected:
    void onWake() override;
    void onDisabled() override;
    void onLateFrame() override;

private:
    float ChooseHP() const;
    void SetApproach(EnemyLogicBase& logic) const;
    Vector3 PointOfParabola(float time) const;
    void DrawApproach() const;
};

}
