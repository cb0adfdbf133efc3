/*
 * Turns strokes of a finger or the mouse into cuts at enemies and draws a trail under them. Both
 * input paths feed FingerSlideLogic, which casts rays from the screen, picks the enemy and passes
 * it on for damage and a hit effect. The stroke lives between calls in mouse, direction,
 * preSlideEnemy and isFingerExit, so each call builds on the one before.
 */
#include "game/enemies/enemy_base.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/pieces/asset_manager.h"
#include "game/run/runner/character_control.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"

#include "engine/base/random.h"
#include "engine/input/input.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"

namespace game {
namespace {

constexpr float reach = 1000;

// Precondition: CameraFollow::Instance and its cam are set, since both are dereferenced untested.
engine::Camera& runCamera() {
    return *CameraFollow::Instance->cam;
}

}

void CharacterControl::UpdateEnemyTouch() {
    const std::vector<engine::Touch>& touches = engine::input::touches();
    if (touches.empty()) {
        // A zero mouse stands for "no stroke", so the next touch only sets a starting point.
        // isFingerExit lets that new stroke cut even the enemy that was cut last.
        mouse = direction = {};
        isFingerExit = true;
        HideSlideEffect();
    }
    // With two or more fingers down nothing is cut and the trail stays put; the stroke's state is
    // kept meanwhile.
    if (touches.size() != 1) return;
    const engine::Touch& touch = touches.front();
    FingerSlideLogic(touch.position);
    const bool hasEnded = touch.phase == engine::TouchPhase::End || touch.phase == engine::TouchPhase::Cancel;
    if (touch.phase == engine::TouchPhase::Begin) ShowSlideEffect();
    if (hasEnded)
        HideSlideEffect();
    else
        UpdateSlidePosition(Vector3(touch.position));
}

void CharacterControl::UpdateEnemyMouse() {
    const Vector2 pointer = engine::input::pointer();
    if (engine::input::isPointerDown()) {
        mouse = pointer;
        isMouseDown = true;
        ShowSlideEffect();
    } else if (engine::input::isPointerUp()) {
        mouse = {};
        isMouseDown = false;
        isFingerExit = true;
        HideSlideEffect();
    } else {
        FingerSlideLogic(pointer);
        if (isMouseDown) UpdateSlidePosition(Vector3(pointer));
    }
}

// ---------------------------------------------------------------- the cut

void CharacterControl::FingerSlideLogic(Vector2 point) {
    // The first point of a stroke has no way behind it to measure.
    if (mouse == Vector2{}) {
        mouse = point;
        return;
    }
    slideEnemy = nullptr;
    isEnemySlide = distance(mouse, point) > 1;
    Vector3 hitPoint;
    if (isEnemySlide) {
        slideEnemy = GetSlideEnemy(point, hitPoint);
        // A quick stroke can jump over a narrow enemy between two calls, so the middle is tried
        // too: from (100, 200) to (140, 200) that is (120, 200).
        if (!slideEnemy) slideEnemy = GetSlideEnemy((mouse + point) / 2, hitPoint);
        if (slideEnemy) SlideEnemyLogic(slideEnemy, point, hitPoint);
    }
    // Has to follow SlideEnemyLogic, which measures the way from the old point.
    mouse = point;
    // A finger resting on an enemy (moved by 1 or less) keeps it as the one already cut. Over
    // empty space it is forgotten, so coming back to it counts as a new cut.
    if (slideEnemy || (!isEnemySlide && GetSlideEnemy(point, hitPoint))) return;
    preSlideEnemy = nullptr;
    isFingerExit = true;
}

// Only the "Slide" layer is hit. A miss gives an empty Ref and a zero hitPoint.
Ref<SceneObject> CharacterControl::GetSlideEnemy(Vector2 point, Vector3& hitPoint) const {
    static const engine::LayerMask slide = engine::layers::mask({"Slide"});
    hitPoint = {};
    engine::physics::Hit hit;
    if (!engine::physics::raycast(runCamera().screenRay(point), reach, hit, slide)) return {};
    hitPoint = hit.point;
    return &hit.collider->object();
}

void CharacterControl::SlideEnemyLogic(Ref<SceneObject> enemy, Vector2 point, Vector3 hitPoint) {
    const Vector2 way = point - mouse;
    const bool isOther = isFingerExit || enemy != preSlideEnemy;
    // On the same enemy only a turn back cuts again: after a cut with direction (10, 0), a way of
    // (8, 3) gives 80 and is ignored, while (-5, 1) gives -50 and cuts. direction changes only
    // with a cut, so a slow curve is measured against the last cut too.
    if (!isOther && dot(way, direction) >= 0) return; // one stroke cuts once
    OnEnemyHurt(enemy, point, hitPoint, way.x < 0);
    isFingerExit = false;
    direction = way;
    preSlideEnemy = enemy;
    ShowEnemyHurtEffect(hitPoint, direction);
}

void CharacterControl::OnEnemyHurt(Ref<SceneObject> enemy, Vector2, Vector3 hitPoint, bool isFromLeft) {
    const auto target = enemy->getInParents<EnemyBase>();
    const int32_t roll = engine::random::range(1, 100);
    const float spread = 1 + engine::random::range(0.02f, 0.08f);
    // The factors multiply: with a force of 50 and a spread of 1.04 the damage is 156, critical
    // 312, with double attack 624, and 1248 if the ship doubles critical damage as well.
    damage = (weaponAttackForce + 100) * spread;
    const bool isCritical = petCritRate > static_cast<float>(roll);
    if (isCritical) damage *= 2;
    if (SkillManager::isDoubleAttack) damage *= 2;
    if (isCritical && shipsContrl && shipsContrl->isDoubleCritDamage) damage *= 2;

    const bool isAlive = target && !target->CheckEnemyDead();
    // A living enemy may refuse the hit; then the place of the damage text stays as it was.
    if (isAlive && !target->OnHurt(damage, isFromLeft)) return;
    tempScreenPos = runCamera().worldToScreen(hitPoint);
    damageTextPosInUI = tempScreenPos.xy();
    if (isAlive) return;
    // Reached when there is no EnemyBase above the object or it is already dead: whatever else
    // handles these messages further up gets the hit instead.
    enemy->sendUpwards("OnHurt", damage);
    enemy->sendUpwards("ShowHurtEffect", hitPoint);
}

// Makes a roll of its own, independent of the one in OnEnemyHurt.
bool CharacterControl::isCrit() const {
    return static_cast<float>(engine::random::range(1, 100)) < petCritRate;
}

void CharacterControl::ShowEnemyHurtEffect(Vector3 hitPoint, Vector2 dir) {
    const Ref<SceneObject> effect = AssetManager::instance->GetEnemyHurtEffect();
    if (!effect) return;
    effect->setPosition(hitPoint);
    effect->setRight(Vector3(dir));
    // dir is a way on the screen. Taken as camera space and turned into world space, it lines the
    // effect up with the stroke as the player sees it.
    if (const engine::Camera* camera = engine::Camera::main())
        effect->setRight(camera->object().vectorToWorld(effect->right()));
    effect->setActive(true);
}

// ---------------------------------------------------------------- the trail

void CharacterControl::ShowSlideEffect() {
    if (GameRunUI::instance) startRoutine(ShowSlideEffectCoroutine());
}

Routine CharacterControl::ShowSlideEffectCoroutine() {
    const Ref<SceneObject> trail = slideEffect;
    if (!trail) co_return;
    trail->setActive(true);
    PlayEffect(trail);
    // No streak from where it was last.
    std::vector<std::pair<Ref<engine::TrailRenderer>, float>> times;
    // A trail time of zero drops the old streak; the real times are kept to be put back one frame
    // later, when the trail has moved to its new place.
    for (engine::TrailRenderer* streak : trail->getAllBelow<engine::TrailRenderer>(true))
        times.emplace_back(streak, std::exchange(streak->time, 0.0f));
    co_await engine::nextFrame();
    // A streak may have been destroyed during the frame waited for.
    for (const auto& [streak, time] : times)
        if (streak) streak->time = time;
}

void CharacterControl::HideSlideEffect() {
    if (GameRunUI::instance && slideEffect && slideEffect->activeSelf()) slideEffect->setActive(false);
}

void CharacterControl::UpdateSlidePosition(Vector3 point) {
    const Ref<engine::Camera> camera = GameRunUI::UICamera();
    if (!slideEffect || !camera) return;
    slideEffect->setPosition(camera->screenToWorld(point));
    // The depth from screenToWorld is dropped, so the trail stays in its parent's plane.
    const Vector3 place = slideEffect->localPosition();
    slideEffect->setLocalPosition({place.x, place.y, 0});
}

}
