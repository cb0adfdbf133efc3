#pragma once

#include "game/engine.h"

namespace game {

class PickupSpawn;

// Throws a coin in an arc beside the runner and then pulls it in.
struct CoinFlyEffect {
    DESCRIBED(CoinFlyEffect)
    float shiftOffset = 5;     // farthest to either side
    float distanceOffset = -5; // over the flight, backwards
    float minHeightOffset = 5, maxHeightOffset = 10;
    float time = 0.5f;
    float startSpeed = 0, gravity = 0; // upwards
    float curTime = 0;
    bool showEffect = false;
    Vector3 startPosition;
    float shift = 0;
    float startTime = 0; // of the pull
    Ref<SceneObject> tr;
    Ref<PickupSpawn> pickupSpawn;
    float heightOffset = 0;

    void SetCoinFlyEffect(Ref<SceneObject> coin, Ref<PickupSpawn> pickup) { tr = coin, pickupSpawn = pickup; }
    void Reset() { showEffect = false; }
    void ShowCoinEffect(Vector3 position);
    void GetHeightValue();
    float MoveShift();
    float MoveHeight();
    float MoveDistance();
    // True while it moves the coin.
    bool Logic();
    bool ShowEffect() const { return showEffect; }
};

// That share of the way to the player's chest. Who comes near enough is collected.
void pullToPlayer(SceneObject& coin, PickupSpawn& pickup, float share);

}
