#pragma once

#include "game/pickups/pickup_data.h"
#include "game/pickups/spawn_base.h"
#include "game/presentation/effects/coin_fly_effect.h"

#include "engine/base/delegate.h"

namespace engine {
class Collider;
}

namespace game {

class PickupSpawn;
class PlayerControl;
struct CoinShapeEffect;

// Told when a pickup goes back to its pool.
using ClearTelephoneFare = engine::Delegate<void(Ref<PickupSpawn>)>;

// A collectable thing on the road. Its spawnID, the place in the pickup table counted from 1, says what it
// does besides its credits: 1 coin, 2 and 7 food, 3 double coins, 4 shield, 5 magnet, 8 letter, 9 chest box,
// 10 flight, 11 energy. Whoever takes one from the pool calls Init.
class PickupSpawn : public SpawnBase {
    DESCRIBED(PickupSpawn)
public:
    std::vector<PickupData> pickupDatas;
    float rotateSpeed = 200; // degrees a second
    float activeDis = 0;     // of the music query
    int32_t fragmentItemId = 0;
    CoinFlyEffect coinFlyEffect;

    Ref<SceneObject> Self;
    Ref<PlayerControl> playerCtrl;
    Ref<SceneObject> playerTransform; // what pulls it
    bool HasHit = false;
    bool isDoubleCoin = false;
    bool isAbsorb = false; // pulled from absorbDis ahead on
    float absorbDis = 0;
    bool isSkill = false; // pulled from 15 ahead on
    bool isMagnet = false, isFly = false, startMagnet = false;
    bool isAutoToPlayer = false; // pulled after delayTimer, whatever the magnet says
    float delayTimer = 0;
    bool isFall = false;
    // Of the fall and of the motion with which it appears.
    float startSpeed = 0, gravity = 0, height = 0;
    bool isShowEffect = false;
    SpawnGroupEffectType effectType = SpawnGroupEffectType::原地生成;
    float time = 0, shift = 0, forward = 0, curTime = 0;
    float speed = 10;       // of the pull
    bool isNpcDrop = false; // the running boss doesn't take it back
    std::string wordStr;
    std::string money; // scrambled; a phone credit's amount
    std::shared_ptr<CoinShapeEffect> coinShapeEffect;
    ClearTelephoneFare _clearFare;

    void Init(bool enabled, ClearTelephoneFare clearFare = {});
    void SetParabolaAttribute(SpawnGroupEffectType effectType, float startSpeed, float height, float time,
                              float shift, float forward);
    void SetFallAttribute(float startSpeed, float gravity, float height);
    void SetNeedAutoToPlayer(float delay);
    void SetAbsorbDis(float distance);
    void SetClearFare(ClearTelephoneFare clearFare);
    void OnContackPlayer();
    // Did it take the pickup?
    bool OnContackTroublemaker();
    void OnContackPleb();
    void DestroySelf();
    // Credits the run.
    void AddPickupData();
    // Is it being pulled? Keeps the answer of magnets and flights.
    bool canMagnet();
    bool IsChangeMusic();
    bool CheckFruit() const { return spawnID >= pickupID::iceCream && spawnID <= pickupID::shield; }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
    void onLateFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    bool IsDoubleNow() const;
    void ShowLook();
    void Appear(float dt);
    void Spin();
    void Fall(float dt);
    void ComeCloser(float dt);
    void ShrinkWhenMissed(float ahead);
    void TakeOff();
    void PlayEffects();
    // What its spawnID does; those that need the interface do nothing without it.
    void UseSpecialEffect();
    void AddToChestBoxes();
    void Credit(const PickupData& data);

    Vector3 aside;      // of its slot when it appears; it spins meanwhile
    Vector3 ownSize;    // as the template has it
    Vector3 fullSize;   // as it was laid
    float sizeLeft = 1; // share of that
    float unturned = 0; // degrees it still has to spin
};

}
