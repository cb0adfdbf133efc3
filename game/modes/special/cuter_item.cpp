/*
 * Flies a fruit at the runner, slows time as it comes near and turns the sweeps of a finger into
 * coins. init takes the controls from the runner and starts doThrow, which steers the fruit each
 * frame and opens the cutting through isCanCut; onFrame then follows the finger and calls onCut.
 * Endings go through target->destroyObjs, which resets the control's side and calls destroyThis
 * here, so that both sides are cleaned up together. After that target is null, and code still on
 * the stack must not use it.
 */
#include "game/modes/special/cuter_item.h"

#include "game/core/log/tobrin_log.h"
#include "game/hud/death/tutorial_ui.h"
#include "game/modes/special/cut_melon_control.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"

#include "engine/audio/audio_clip.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

#include <cmath>
#include <utility>

namespace game {

DESCRIBE(CuterItem, Component,
         FIELDS(aniCurve, curCutCount, isPress, target, mTrans, playerTrans, isCanMove, isCanCut,
                cuterProperty, coinList, isShowToturial, fixTime, startPos)
             METHODS(destroyThis, collectAllCoin, onCut, doThrow))

namespace {

// The play ends after longestPlay seconds of being cuttable, or when the fruit is within
// touchDistance of the runner; slowest is the floor of the time scale.
constexpr float longestPlay = 10, touchDistance = 2, slowest = 0.03f;

void setInput(bool isOn) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || Master::GameState() == GameState::LevelComplete) return; // there he runs on by himself
    if (player->characterState) player->characterState->canControl = isOn;
    player->character->isCanControl = isOn;
}

// Looks up to 50 downwards for the ground and gives the point itself back if there is none.
Vector3 placeBelow(Vector3 point) {
    static const engine::LayerMask ground = engine::layers::mask({"Ground"});
    engine::physics::Hit hit;
    return engine::physics::raycast({point, -Vector3::up()}, 50, hit, ground) ? hit.point : point;
}

ObstacleGroup* currentPlan() {
    const Ref<GroundManager> roads = GroundManager::instance;
    const Ref<Ground> piece = roads ? roads->curGround : nullptr;
    const Obstacles* plans = piece ? piece->object().get<Obstacles>() : nullptr;
    return plans ? plans->obstacleGroup.get() : nullptr;
}

}

void CuterItem::init(Ref<CutMelonControl> control, const CuterProperty& settings) {
    mTrans = &object();
    playerTrans = control->playerTrans;
    // The fruit gets its own copy, so later changes to the control's settings don't reach a fruit
    // in flight.
    cuterProperty = std::make_shared<CuterProperty>(settings);
    target = control;
    coinList.clear();
    isShowToturial = isCanCut = false;
    isInPlay = isCanMove = true;
    setInput(false);
    startRoutine(doThrow(), "doThrow");
}

// ---------------------------------------------------------------- flight

Routine CuterItem::doThrow() {
    // The distance at the throw stays the measure for the whole flight: the slow motion in
    // slowDown is reckoned as a share of it.
    const float startDistance = distance(mTrans->position(), playerTrans->position());
    // destroyThis clears playerTrans, which also ends this loop when the clean-up was called from
    // inside it.
    while (isCanMove && playerTrans) {
        // The scale set here lasts only for the pause, as fly works out the slow motion anew in
        // its next frame.
        if (Master::GameState() == GameState::Pause)
            engine::frame::setTimeScale(1); // screens keep their pace
        else if (Master::IsGameRun())
            fly(startDistance);
        else
            target->destroyObjs();
        co_await engine::nextFrame();
    }
}

void CuterItem::fly(float startDistance) {
    const float speed = PlayerControl::Instance()->currentSpeed; // the hint below stops him
    const Vector3 runner = playerTrans->position();
    mTrans->lookAt(runner);
    const float away = distance(mTrans->position(), runner);
    const float climb = 45 * std::max(1.0f, away / startDistance);
    // lookAt has just reset the direction, so the tilt doesn't add up from frame to frame. climb
    // is at least 45, so the default throwHeight of 17 limits it to 17 degrees.
    mTrans->turn({engine::clamp(-climb, -cuterProperty->throwHeight, cuterProperty->throwHeight), 0, 0});
    slowDown(away, startDistance);
    // Must follow slowDown, which sets the scale for this distance. Cutting is open only at half
    // speed or slower.
    isCanCut = engine::frame::timeScale() <= 0.5f;
    if (away < touchDistance) return target->destroyObjs();
    // Never further than the runner, so that a long frame can't carry the fruit past him.
    mTrans->move(Vector3::forward() * std::min(speed * engine::frame::delta(), away));
}

void CuterItem::slowDown(float away, float startDistance) {
    if (away >= cuterProperty->slowStartDistance) return;
    // Time runs normally again for the last stretch, which also closes the cutting in fly.
    if (away < cuterProperty->slowEndDistance) return engine::frame::setTimeScale(1);
    // Thrown from 60 away, the fruit gets 1 - 1.2 * 45 / 60 = 0.1 at a distance of 15. At 10 the
    // sum is 0, and slowest keeps the scale at 0.03.
    engine::frame::setTimeScale(std::max(slowest, 1 - 1.2f * (startDistance - away) / startDistance));
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    if (lessons && !std::exchange(isShowToturial, true))
        lessons->ShowTutorial(Gesture::Dark, {}); // he stands
}

// ---------------------------------------------------------------- the finger

void CuterItem::onFrame() {
    if (!isCanCut || !Master::IsGameRun()) return;
    fixTime += engine::frame::delta();
    if (fixTime >= longestPlay) return target->destroyObjs();
    followFinger();
}

// A quick finger is elsewhere in each frame, so its whole way counts.
void CuterItem::followFinger() {
    const std::vector<engine::Touch>& touches = engine::input::touches();
    if (isPress != !touches.empty())
        TobrinLog::Log(isPress ? "MouseUp" : engine::str("MouseDown:", startPos.x, ',', startPos.y));
    const bool wasDown = std::exchange(isPress, !touches.empty());
    if (!isPress) return;
    const engine::Touch touch = touches.front();
    constexpr float step = 12;
    // Tests points along the finger's way since the last frame. A move of 24 pixels gives 1 + 24 /
    // 12 = 3 of them: two thirds back, one third back and the present position. A finger just put
    // down has no way yet and is tested once.
    const int32_t steps = wasDown ? 1 + engine::toInt(touch.moved.length() / step) : 1;
    for (int32_t i = steps; i-- > 0 && isInPlay;) {
        const bool isOn =
            isUnder(touch.position - touch.moved * (static_cast<float>(i) / static_cast<float>(steps)));
        // A cut counts when the finger comes onto the fruit, not while it rests there, and a
        // finger put down right on it doesn't cut. onCut may end the play, so the loop checks
        // isInPlay before the next point.
        if (!std::exchange(isFingerOn, isOn) && isOn && wasDown) onCut();
    }
}

bool CuterItem::isUnder(Vector2 pixel) const {
    const engine::Camera* camera = engine::Camera::main();
    const engine::Collider* shape = object().get<engine::Collider>();
    engine::TouchPoint point;
    return camera && shape && shape->raycast(camera->screenRay(pixel), camera->far, point);
}

void CuterItem::onCut() {
    if (++curCutCount > cuterProperty->cutCount) return target->destroyObjs();
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    if (lessons && lessons->tutorialUI) lessons->tutorialUI->Hide(); // he has understood
    // The coins of one cut share a radius and a base angle; with 5 coins, each is turned from that
    // angle by up to 360 / 5 = 72 degrees either way. With a count of 0 the loop is skipped and
    // nothing is divided.
    const float radius = engine::random::range(2.0f, 4.0f);
    const int32_t angle = engine::random::range(0, 360), count = cuterProperty->dropCoinPerCut;
    for (int32_t i = 0; i < count; ++i)
        dropCoin(radius, angle + engine::random::range(-360 / count, 360 / count));
}

// It leaps out of the fruit and lies down beside it.
void CuterItem::dropCoin(float radius, int32_t angle) {
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> coin = pools ? pools->GetSpawnObject(SpawnType::收集物, pickupID::coin) : nullptr;
    if (!coin) return;
    PickupSpawn& pickup = *coin->get<PickupSpawn>();
    pickup.Init(true);
    coin->setPose(mTrans->position() + mTrans->right() * radius, {});
    coin->turnAround(mTrans->position(), Vector3::up(), static_cast<float>(angle));
    // The coin lies on the ground from the start, and way leads from there back to the fruit. The
    // leap gets it split along the coin's own axes.
    const Vector3 place = placeBelow(coin->position()), way = mTrans->position() - place;
    coin->setPosition(place);
    coin->setActive(true);
    // The leap is adjusted to the slow motion: at a time scale of 0.1 the 6 becomes 60 and the 0.8
    // becomes 0.08.
    const float scale = engine::frame::timeScale();
    pickup.SetParabolaAttribute(SpawnGroupEffectType::抛物线, 6 / scale, way.y, 0.8f * scale,
                                dot(way, coin->right()), dot(way, coin->forward()));
    if (ObstacleGroup* plan = currentPlan()) plan->addPickupSpawnToList(coin, false);
    coinList.push_back(coin);
}

// ---------------------------------------------------------------- the end

void CuterItem::destroyThis() {
    // Only the first call cleans up. Clearing isInPlay first also keeps onDisabled from calling
    // the control again when the object is destroyed below.
    if (!std::exchange(isInPlay, false)) return;
    setInput(true);
    collectAllCoin();
    stopRoutines("doThrow");
    isCanMove = true;
    isCanCut = false;
    playerTrans = nullptr;
    target = nullptr;
    engine::frame::setTimeScale(1);
    engine::destroy(&object());
}

void CuterItem::collectAllCoin() {
    // The list is emptied before the coins are sent off, so none is collected twice; coins that
    // are gone by now are skipped.
    for (const Ref<SceneObject>& coin : std::exchange(coinList, {}))
        if (coin) coin->get<PickupSpawn>()->startMagnet = true;
}

// With its road piece, in the middle of the play.
void CuterItem::onDisabled() {
    // Goes through the control rather than destroyThis, so that the trail, the task boxes and the
    // tutorial are cleared as well.
    if (isInPlay && target) target->destroyObjs();
}

}
