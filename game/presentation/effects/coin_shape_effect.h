#pragma once

#include "game/enemies/types.h"
#include "game/engine.h"

namespace game {

class PickupSpawn;

// Spreads an enemy's coins into a formation, lets them hang there and pulls them to the runner.
struct CoinShapeEffect {
    DESCRIBED(CoinShapeEffect)
    EnemyLostItemMoveType moveType = EnemyLostItemMoveType::匀速;
    bool showShapeEffect = false;
    float delay = 0;     // in the formation
    float flySpeed = 0;  // of the pull
    float totalTime = 0; // of the way out
    float curTime = 0, startTime = 0;
    Ref<SceneObject> tr;
    Ref<PickupSpawn> pickupSpawn;
    bool isStartEffect = false; // on the way out
    Vector3 position;
    Quaternion rotation;
    Vector3 localPos, curLocalPos;
    float startSpeed = 0, acceleration = 0;

    CoinShapeEffect() = default;
    CoinShapeEffect(Ref<SceneObject> tr, Ref<PickupSpawn> pickupSpawn) : tr(tr), pickupSpawn(pickupSpawn) {}

    void Reset() { showShapeEffect = false; }
    void ShowCoinShapeEffect(EnemyLostItemMoveType moveType, float delay, float speed, float totalTime,
                             Vector3 position, Quaternion rotation, Vector3 localPos);
    // True while it moves the coin.
    bool Logic();
    bool ShowEffect() const { return showShapeEffect; }

private:
    void MoveOut(float dt);
};

}
