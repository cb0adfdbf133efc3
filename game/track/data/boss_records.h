/*
 * Plain data for bosses and plebs. A BossData holds a list of stages and each stage holds its own
 * list of drops, so the records nest three levels deep. The member defaults stand until other
 * values replace them.
 */
#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

struct BossDataDropItemVO : IDataSerializable {
    DESCRIBED(BossDataDropItemVO)
    float time = 1;
    // The enumerator is a non-ASCII identifier, so the file must keep an encoding that the
    // compiler reads correctly.
    BossDataDropItemObsType obsType = BossDataDropItemObsType::障碍物;
    int32_t obsId = 1, road = 0, hideRandom = 0;
};

struct BossDataDropVO : IDataSerializable {
    DESCRIBED(BossDataDropVO)
    float lifeMin = 0; // from which on the stage counts
    int32_t roundInd = 1;
    Records<BossDataDropItemVO> itemList;
};

struct BossData : PlacedRecord {
    DESCRIBED(BossData)
    int32_t bossId = 1;
    float life = 100, activeDistance = 32;
    float playerDistance = 32; // then kept ahead of the player
    float showDelay = 0;
    Records<BossDataDropVO> itemList;
};

struct BossAttackRandomData : IDataSerializable {
    DESCRIBED(BossAttackRandomData)
    int32_t id = 0, probability = 0;
};

struct BossRewardData : IDataSerializable {
    DESCRIBED(BossRewardData)
    int32_t itemID = 0, count = 0;
};

struct PlebDataPickupVO : IDataSerializable {
    DESCRIBED(PlebDataPickupVO)
    PlebDataPickupType type = PlebDataPickupType::积分;
    int32_t num = 0;
};

// Several behaviours come as a flag followed by its settings, such as isSpline with points and
// splineTime.
struct PlebData : PlacedRecord {
    DESCRIBED(PlebData)
    int32_t plebId = 1;
    PlebRunState runState = PlebRunState::正常行走;
    bool isHitNpc = false, isHitPlayer = false;
    float hitDistance = 10; // from the boss or the player
    bool isOut = false, isIn = false, isChangeSpeed = false;
    float speedScale = 1;
    bool isPlayAnim = false;
    std::string animName;
    bool isSpline = false;
    // Moving the cue carries the whole path along, since these are offsets.
    std::vector<Vector3> points; // of the spline, relative to the cue
    float splineTime = 2;
    bool isDropProp = false;
    std::vector<int32_t> dropPropId;
    // The total is a float like the two times beside it.
    float dropPropDelayTime = 0, dropPropGapTime = 0, dropPropCountTotal = 0;
    bool isSelfProp = false;
    Records<PlebDataPickupVO> selfSpawnDataList;
    int32_t selfSpawnId = 1;
    bool isHitSpawn = false;
    std::vector<int32_t> hitSpawnIdList;
    bool isHitSpawnTest = false; // not stored
};

}
