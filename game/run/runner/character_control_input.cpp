/*
 * Turns touches and key presses into swipe directions for the runner's current state.
 * HandleControls follows one finger in currentSwipe, AnalyzeSwipe finds its direction, and
 * HandleSwipe applies the tutorial's rules before the state hears of it. Keys join at HandleSwipe,
 * so the same rules bind them. In enemy levels touches go to UpdateEnemyTouch instead, and the
 * direction keys do nothing.
 */
#include "game/run/runner/character_control.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/developer_keys.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/swipe.h"
#include "game/skills/skill_manager.h"

#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/pointer.h"

namespace game {
namespace {

using engine::Key;

Gesture gestureOf(SwipeDir dir) {
    switch (dir) {
    case SwipeDir::Left:
        return Gesture::Left;
    case SwipeDir::Right:
        return Gesture::Right;
    case SwipeDir::Up:
        return Gesture::Up;
    case SwipeDir::Down:
        return Gesture::Down;
    default:
        return Gesture::None;
    }
}

bool isDownAny(Key letter, Key arrow) {
    return engine::input::isDown(letter) || engine::input::isDown(arrow);
}

}

void CharacterControl::HandleControls() {
    if (runningLevel::isEnemyLevel()) {
        UpdateEnemyTouch();
        return;
    }
    if (engine::input::touches().empty()) return;
    // Only the first touch steers; further fingers are ignored.
    const engine::Touch& touch = engine::input::touches().front();
    const auto now = static_cast<float>(engine::frame::now());
    if (touch.phase == engine::TouchPhase::Begin) {
        currentSwipe = std::make_shared<Swipe>();
        currentSwipe->start = currentSwipe->end = Vector3(touch.position);
        currentSwipe->startTime = now;
        return;
    }
    // No swipe is open once this finger's swipe has been handed on, so the rest of its movement is
    // ignored.
    if (!currentSwipe || touch.phase == engine::TouchPhase::Stand) return;
    currentSwipe->end = Vector3(touch.position);
    currentSwipe->endTime = now;
    const SwipeDir dir = AnalyzeSwipe(*currentSwipe);
    // Too short so far. The swipe stays open, since the finger may still travel far enough; only
    // lifting it makes this a tap.
    if (dir == SwipeDir::Middle || dir == SwipeDir::None) {
        if (touch.phase == engine::TouchPhase::End) HandleTap();
        return;
    }
    // Closed while the finger may still be down, so one touch gives at most one swipe and the next
    // needs a new touch.
    currentSwipe = nullptr;
    HandleSwipe(dir);
}

SwipeDir CharacterControl::AnalyzeSwipe(const Swipe& swipe) const {
    const engine::Camera* camera = CameraFollow::Instance ? CameraFollow::Instance->cam.get() : nullptr;
    if (!camera) camera = engine::Camera::main();
    if (!camera) return SwipeDir::None;
    // Both points are projected 2 units before the camera, because distanceMin is a world distance
    // and not a number of pixels.
    const auto inFront = [&](Vector3 pixel) { return camera->screenToWorld({pixel.x, pixel.y, 2}); };
    if (distance(inFront(swipe.start), inFront(swipe.end)) < this->swipe.distanceMin) return SwipeDir::Middle;
    const Vector3 way = swipe.end - swipe.start;
    // The longer axis wins and a tie counts as vertical: (30, -40) is Down, (30, 30) is Up.
    if (std::abs(way.x) > std::abs(way.y)) return way.x > 0 ? SwipeDir::Right : SwipeDir::Left;
    // Here y is at least as long as x, so a zero y means no movement at all.
    if (way.y == 0) return SwipeDir::None;
    return way.y > 0 ? SwipeDir::Up : SwipeDir::Down;
}

void CharacterControl::HandleSwipe(SwipeDir dir) {
    SwipeDir allowed = dir;
    if (tutorialManager && tutorialManager->isTutorial) {
        allowed = SwipeDir::None;
        // Answer is asked only while input is enabled. A refused swipe isn't dropped but reaches
        // the state as None.
        if (tutorialManager->isEnableInput && tutorialManager->Answer(gestureOf(dir))) allowed = dir;
    }
    // Overrides a refusal by the tutorial, though Answer may already have been called.
    if (GameHelper::isFromLoading() && DataController::isPkMode()) allowed = dir;
    if (characterState && isDirKey) characterState->HandleSwipe(allowed);
}

void CharacterControl::HandleDebugControls() {
    if (!characterState) return;
    const bool isDeveloping = hasDeveloperKeys();
    if (isDeveloping && engine::input::isDown(Key::Num1) && CameraFollow::Instance)
        CameraFollow::Instance->upDownEffect.StartEffect();
    if (!runningLevel::isEnemyLevel()) {
        // These are separate tests, so keys pressed in the same frame each send a swipe, in the
        // order up, down, left, right. In the boat, up or down ends the handling for this frame,
        // developer keys included.
        if (isDownAny(Key::W, Key::Up)) {
            HandleSwipe(SwipeDir::Up);
            if (isDrevan) return;
        }
        if (isDownAny(Key::S, Key::Down)) {
            HandleSwipe(SwipeDir::Down);
            if (isDrevan) return;
        }
        if (isDownAny(Key::A, Key::Left)) HandleSwipe(SwipeDir::Left);
        if (isDownAny(Key::D, Key::Right)) HandleSwipe(SwipeDir::Right);
    }
    const Ref<DataController> data = DataController::instance;
    if (!isDeveloping || !data) return;
    if (engine::input::isDown(Key::Num1))
        data->onEvent1();
    else if (engine::input::isDown(Key::Num2))
        data->onEvent2();
    else if (engine::input::isDown(Key::Num3))
        data->onEvent3();
}

bool CharacterControl::CheckUIEventSystem(Vector2 point, int32_t) {
    const SceneObject* hit = engine::pointers::interfaceAt(point);
    // The point may lie on a label or picture inside a button, hence the search through the
    // parents.
    return hit && hit->getInParents<engine::Button>();
}

void CharacterControl::UseDriverSkill(int32_t skillId) {
    if (!SkillManager::canUseSkill || !Master::IsGameRun()) return;
    if (tutorialManager && tutorialManager->isTutorial) return;
    if (character->isDriverTiger || character->isRide || isBalanceShift || character->isSnowing) return;
    // Ids below 1 stand for no skill, which covers driverId's default of -1.
    // SkillManager::instance must exist by now.
    if (skillId >= 1 && !isDrevan) SkillManager::instance->UseDriverSkill(skillId, this);
}

}
