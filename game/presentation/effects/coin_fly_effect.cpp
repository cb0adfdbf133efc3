/*
 * Moves a coin along an arc and then pulls it to the player. ShowCoinEffect picks a random side
 * and height and starts the clocks; Logic, run once a frame, sets the position from the elapsed
 * time until the flight is over and then hands the coin to pullToPlayer. Logic never clears
 * showEffect itself, so it goes on until Reset.
 */
#include "game/presentation/effects/coin_fly_effect.h"

#include "game/pickups/pickup_spawn.h"
#include "game/run/player/player_control.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CoinFlyEffect, void,
         FIELDS(shiftOffset, distanceOffset, minHeightOffset, maxHeightOffset, time, startSpeed, gravity,
                curTime, showEffect, startPosition, shift, startTime, tr, pickupSpawn, heightOffset)
             METHODS(SetCoinFlyEffect, Reset, ShowCoinEffect, GetHeightValue, MoveShift, MoveHeight,
                     MoveDistance, Logic, ShowEffect))

void pullToPlayer(SceneObject& coin, PickupSpawn& pickup, float share) {
    const SceneObject& runner = PlayerControl::Instance()->object();
    // One unit above the runner's origin along its own up, so the aim stays right when the runner
    // is tilted.
    const Vector3 chest = runner.position() + runner.up();
    // The share is taken of the distance still left, not of the whole way, so a share that grows
    // each frame closes in ever faster. At 1 the coin is on the chest and the test below surely
    // passes.
    coin.setPosition(lerp(coin.position(), chest, share));
    if (distance(coin.position(), chest) < 1) pickup.OnContackPlayer();
}

void CoinFlyEffect::ShowCoinEffect(Vector3 position) {
    startTime = curTime = 0;
    showEffect = true;
    startPosition = position;
    shift = engine::random::range(-shiftOffset, shiftOffset);
    heightOffset = engine::random::range(minHeightOffset, maxHeightOffset);
    // Needs the new heightOffset, so it comes after the draw.
    GetHeightValue();
}

// Up to heightOffset and back within the flight.
void CoinFlyEffect::GetHeightValue() {
    // With no flight time the divisions are skipped, and Logic goes straight to the pull without
    // calling the Move methods, which divide by time too.
    if (time <= 0) return;
    // A height of 5 in 0.5 s gives a speed of 40 and a gravity of -160. At 0.25 s the coin is at
    // 10 - 5 = 5, and at 0.5 s at 20 - 20 = 0.
    startSpeed = 4 * heightOffset / time;
    gravity = -2 * startSpeed / time;
}

float CoinFlyEffect::MoveShift() {
    return shift * curTime / time;
}

float CoinFlyEffect::MoveHeight() {
    return gravity * curTime * curTime / 2 + startSpeed * curTime;
}

float CoinFlyEffect::MoveDistance() {
    // Logic subtracts this along the runner's forward, so the default -5 ends 5 units ahead of the
    // start.
    return distanceOffset * curTime / time;
}

bool CoinFlyEffect::Logic() {
    if (!showEffect) return false;
    const float dt = engine::frame::delta();
    if (curTime < time) {
        // The clock moves on after the test, so the last step may pass time by part of a frame.
        curTime += dt;
        const SceneObject& runner = PlayerControl::Instance()->object();
        // The start is fixed but the directions are read anew each frame, so the arc turns with
        // the runner without following it.
        tr->setPosition(startPosition + runner.right() * MoveShift() + runner.up() * MoveHeight() -
                        runner.forward() * MoveDistance());
    } else {
        startTime += dt;
        // The share grows by 1 a second, so the pull takes at most a second of frame time.
        pullToPlayer(*tr, *pickupSpawn, engine::clamp(startTime, 0.0f, 1.0f));
    }
    return true;
}

}
