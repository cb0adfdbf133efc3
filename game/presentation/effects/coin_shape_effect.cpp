/*
 * Takes a coin through three phases: out to its place in a formation, a wait there, and a pull to
 * the player. ShowCoinShapeEffect stores the settings and works out the speeds; Logic picks the
 * phase each frame and leaves the first to MoveOut. The curTime field serves the way out and then
 * the wait, so it must be back at 0 between them.
 */
#include "game/presentation/effects/coin_shape_effect.h"

#include "game/pickups/pickup_spawn.h"
#include "game/presentation/effects/coin_fly_effect.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CoinShapeEffect, void,
         FIELDS(moveType, showShapeEffect, delay, flySpeed, totalTime, curTime, startTime, tr, pickupSpawn,
                isStartEffect, position, rotation, localPos, curLocalPos, startSpeed, acceleration)
             METHODS(Reset, Logic, ShowEffect))

void CoinShapeEffect::ShowCoinShapeEffect(EnemyLostItemMoveType type, float wait, float speed, float outTime,
                                          Vector3 from, Quaternion turned, Vector3 place) {
    moveType = type;
    delay = wait;
    flySpeed = speed;
    totalTime = outTime;
    position = from;
    rotation = turned;
    localPos = place;
    isStartEffect = showShapeEffect = true;
    curTime = startTime = startSpeed = acceleration = 0;
    curLocalPos = {};
    // The speeds stay 0 and the division is avoided; MoveOut then puts the coin in place on its
    // first frame.
    if (totalTime <= 0) return;
    // A speed that changes evenly between 0 and its peak averages half the peak, hence the 2. For
    // a length of 3 in 0.5 s the peak is 12 and the acceleration 24 either way; slowing down
    // covers 6 - 3 = 3.
    const float fastest = 2 * localPos.length() / totalTime;
    if (moveType == EnemyLostItemMoveType::减速) {
        startSpeed = fastest;
        acceleration = -fastest / totalTime;
    } else if (moveType == EnemyLostItemMoveType::加速) {
        acceleration = fastest / totalTime;
    }
}

bool CoinShapeEffect::Logic() {
    if (!showShapeEffect) return false;
    const float dt = engine::frame::delta();
    if (isStartEffect) {
        MoveOut(dt);
    } else if (curTime < delay) {
        curTime += dt;
    } else {
        // Here the speed scales the pull: at flySpeed 2 the share reaches 1 after half a second.
        startTime += dt * flySpeed;
        pullToPlayer(*tr, *pickupSpawn, engine::clamp(startTime, 0.0f, 1.0f));
    }
    return true;
}

void CoinShapeEffect::MoveOut(float dt) {
    // The last step is cut to the time left, so that a long frame doesn't carry the coin past
    // localPos.
    const float step = std::min(dt, totalTime - curTime);
    if (totalTime <= 0) {
        curLocalPos = localPos;
    } else if (moveType == EnemyLostItemMoveType::匀速) {
        curLocalPos += localPos * (step / totalTime);
    } else {
        // This is the exact way under constant acceleration, so the frame rate doesn't change
        // where the coin ends. The speed is raised only afterwards, because the formula needs the
        // one at the start of the step.
        curLocalPos += localPos.normalized() * (startSpeed * step + acceleration * step * step / 2);
        startSpeed += acceleration * step;
    }
    curTime += dt;
    if (curTime >= totalTime) {
        isStartEffect = false;
        // The wait counts from 0; what the last frame had over is dropped.
        curTime = 0;
    }
    // The offset is kept in the formation's own axes and turned only here.
    tr->setPosition(position + rotation * curLocalPos);
}

}
