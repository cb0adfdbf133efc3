#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/run/runner/character_control.h"

namespace game {

enum class PlebRunState : int32_t;
struct PickupData;
struct PlebData;

// The boss that runs ahead on the same lanes, throws things and is hurt by what comes back.
class PlebControl : public CharacterControl {
    DESCRIBED(PlebControl)
public:
    int32_t plebId = 0; // place in the manager's list
    int32_t m_HP = 0, m_HPMax = 100;
    std::vector<int32_t> hitSpawnIdList;             // pickups that it takes from the road
    std::shared_ptr<EnemyTrackInfo> playerTrackInfo; // where it is itself; none before its first frame

    bool IsPleb() const override { return true; }
    bool isDead() const { return m_HP < 1; }
    bool isSlide() const { return false; }
    bool isQTE() const { return false; }
    bool IsUsePlayerTrackInfo() const { return playerTrackInfo != nullptr; }
    // Along the road.
    float DistanceFromPlayer();

    using CharacterControl::OnHurt;
    void OnHurt(int32_t hurt);
    void SetSpeed(float playerSpeedMul);
    void SetPlebRunState(PlebRunState runState);
    void SetHitSpawn(const PlebData& plebData);
    void SetSelfSpawn(const PlebData& plebData);
    void SetDropProp(const PlebData& plebData);
    bool CheckHitSpawn(int32_t idVal, const std::vector<PickupData>& pickupDataListVal);
    void AddPickupData(int32_t spawnID, const std::vector<PickupData>& pickupDatas);
};

}
