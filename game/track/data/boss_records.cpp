/*
 * Tells the serializer which fields of the boss and pleb records take part in storage, and pairs
 * each record with its base and a factory name. A new member stays out of the described data until
 * it is added to its list here. PlebData's isHitSpawnTest is absent from its list, in line with
 * its mark in the header.
 */
#include "game/track/data/boss_records.h"

#include "game/track/data/data_serializer.h"

namespace game {

// A name listed here must be a member of the record, so renames go hand in hand.
DESCRIBE_RECORD(BossDataDropItemVO, IDataSerializable, BossDataDropItemVOFactory,
                FIELDS(time, obsType, obsId, road, hideRandom))
DESCRIBE_RECORD(BossDataDropVO, IDataSerializable, BossDataDropVOFactory, FIELDS(lifeMin, roundInd, itemList))
DESCRIBE_RECORD(BossData, PlacedRecord, BossDataFactory,
                FIELDS(bossId, life, activeDistance, playerDistance, showDelay, itemList))
DESCRIBE_RECORD(BossAttackRandomData, IDataSerializable, BossAttackRandomFactory, FIELDS(id, probability))
DESCRIBE_RECORD(BossRewardData, IDataSerializable, BossRewardFactory, FIELDS(itemID, count))
DESCRIBE_RECORD(PlebDataPickupVO, IDataSerializable, PlebDataPickupVOFactory, FIELDS(type, num))
DESCRIBE_RECORD(PlebData, PlacedRecord, PlebDataFactory,
                FIELDS(plebId, runState, isHitNpc, isHitPlayer, hitDistance, isOut, isIn, isChangeSpeed,
                       speedScale, isPlayAnim, animName, isSpline, points, splineTime, isDropProp, dropPropId,
                       dropPropDelayTime, dropPropGapTime, dropPropCountTotal, isSelfProp, selfSpawnDataList,
                       selfSpawnId, isHitSpawn, hitSpawnIdList))

}
