/*
 * Runs the menu's show as a loop of phases in onFrame. PreviewMechaInit builds the hero and sets
 * the flags: isMechaStart waits for him to be ready, isMechaCar drives for carMoveTime, and then
 * the robot attacks until personMoveTime, when StartPreviewAgain begins a new round. Both moving
 * phases collect their targets with GetNearestColliders and send them flying with KnockAway.
 * Speed, times and camera come from PreviewMech::instance, which has to exist as long as a preview
 * runs.
 */
#include "game/core/helper/game_helper_objects.h"
#include "game/menu/models/preview_mech.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <array>

// The menu's preview: drive as a car, stand up, smash what's in the way, and again from the start.
namespace game {

// init must have run before, since the opening clip plays on m_animator. If no hero can be built,
// the flags stay as they are and no preview starts.
void MechModelControl::PreviewMechaInit(int32_t heroIndex) {
    const Ref<SceneObject> hero = BuildHero(heroIndex);
    if (!hero) return;
    StandBeside(*hero);
    hero->setActive(true);
    GameHelper::sSetLayer(hero, engine::layers::find("UI2"));
    m_player = hero->get<PlayerModelController>();
    m_player->getAnimatorCtrl();
    m_player->initDataSelf(heroIndex);
    m_player->PlayUIOpenningEffect(false, 0);
    PlayMechaCarOpen(m_player);
    isMechaCar = isPreviewMecha = isMechaStart = true;
    isMechaAttack = false;
    obstacleComps.clear();
    for (ObstacleComponent* obstacle : PreviewMech::instance->obstacle->getAllBelow<ObstacleComponent>(true))
        obstacleComps.emplace_back(obstacle);
    ArmObstacles();
}

void MechModelControl::PreviewMechaClose() {
    // The hero was built for the preview and goes with it; the mech itself stays.
    if (m_player) engine::destroy(&m_player->object());
    m_player = nullptr;
    obstacleComps.clear();
    targetColliders.clear();
    isPreviewMecha = false;
}

// Makes the hero a sibling of the mech, so that he doesn't move with the seat during the opening
// clip.
void MechModelControl::StandBeside(SceneObject& hero) {
    hero.setParent(object().parent(), false);
    hero.setLocalPosition({});
    hero.setLocalRotation({});
    hero.setLocalScale(Vector3::one());
}

void MechModelControl::ArmObstacles() {
    for (const Ref<ObstacleComponent>& obstacle : obstacleComps)
        if (obstacle) obstacle->Init();
}

void MechModelControl::onFrame() {
    if (!isPreviewMecha || !m_player) return;
    if (isMechaStart) {
        // The round waits here, without moving, until the hero's opening clip has given way to
        // Mecha_Stand. Only then is he seated and the clock set to 0.
        if (!m_player->aniControl->animator->isIn("Mecha_Stand")) return;
        isMechaStart = false;
        Seat(m_player->object());
        m_player->object().setLocalScale(Vector3::one());
        curMechaMoveTime = 0;
        return;
    }
    UpdatePlayCarToMechar();
    curMechaMoveTime += engine::frame::delta();
    if (!isMechaCar && curMechaMoveTime >= PreviewMech::instance->personMoveTime) return StartPreviewAgain();
    isMechaCar ? DrivePreview() : SmashInPreview();
    object().setPosition(object().position() +
                         Vector3::forward() * (PreviewMech::instance->moveSpeed * engine::frame::delta()));
    PreviewMech::instance->UpdatCameraPos();
    for (const Ref<ObstacleComponent>& obstacle : obstacleComps)
        if (obstacle && obstacle->object().isActive()) obstacle->UpdatePreviewMechaHitFly();
}

void MechModelControl::StartPreviewAgain() {
    isMechaStart = isMechaCar = true;
    StandBeside(m_player->object());
    PreviewMech::instance->Reset();
    ArmObstacles();
    PlayMechaCarOpen(m_player);
}

void MechModelControl::DrivePreview() {
    const float carTime = PreviewMech::instance->carMoveTime;
    if (curMechaMoveTime >= carTime) {
        // Keeps the time that ran over: with a carMoveTime of 3 and a clock at 3.02, the robot's
        // phase begins at 0.02, so the length of a round doesn't grow with the frame time.
        curMechaMoveTime -= carTime;
        PlayCarToMecha();
        isMechaAttack = isMechaCar = false;
        CheckMechaAttack();
    }
    targetColliders = GetNearestColliders(0);
    const SceneObject& hero = m_player->object();
    // Drops what is still more than 3 units ahead of the hero. A nearest point 2.5 ahead is bumped
    // now; one 4 ahead waits for a later frame.
    std::erase_if(targetColliders, [&](const Ref<engine::Collider>& collider) {
        constexpr float bumper = 3;
        return dot(hero.forward(), collider->bounds().closestPoint(hero.position()) - hero.position()) >
               bumper;
    });
    KnockAway();
}

void MechModelControl::SmashInPreview() {
    if (!isMechaAttack) return CheckMechaAttack();
    mechaAttackTime += engine::frame::delta();
    // The blow lands attackKeyframeTime after the attack began, not with its first frame. The next
    // targets are looked for in the frame after that.
    if (mechaAttackTime < attackKeyframeTime) return;
    isMechaAttack = false;
    KnockAway();
}

void MechModelControl::KnockAway() {
    if (!PlayerControl::Instance()) return; // things fly as they do for him
    for (const Ref<engine::Collider>& collider : targetColliders) {
        const auto obstacle = collider ? collider->object().getInParents<ObstacleComponent>() : nullptr;
        // An obstacle with two colliders can be in the list twice; this test, made again before
        // each hit, passes over one that is already flying.
        if (obstacle && !obstacle->CheckHitFly()) obstacle->OnMechaHitFly(collider);
    }
}

void MechModelControl::CheckMechaAttack() {
    if (isMechaAttack) return;
    targetColliders = GetNearestColliders(attackKeyframeTime);
    // With nothing in reach there is no attack, and SmashInPreview asks again in the next frame.
    if (targetColliders.empty()) return;
    mechaAttackTime = 0;
    isMechaAttack = true;
    PlayMechaAttack();
}

// What the hero will meet within the time that an attack takes.
std::vector<Ref<engine::Collider>> MechModelControl::GetNearestColliders(float attackTime) {
    const SceneObject& hero = m_player->object();
    // With a speed of 10 and an attackTime of 0.5 the way is 5 and the cast goes 15 far. If the
    // offset is 5 too, a still obstacle at 11 is out of reach, as 11 > 10, but one with a move
    // speed of 4 counts as 11 - 2 = 9 and is taken.
    const float way = PreviewMech::instance->moveSpeed * attackTime;
    std::array<engine::physics::Hit, 64> hits;
    const int count = engine::physics::boxCastAll(hero.position(), {10, 10, 0}, hero.forward(),
                                                  hero.rotation(), way + 10, hits);
    std::vector<Ref<engine::Collider>> found;
    for (int i = 0; i < count; ++i) {
        const engine::physics::Hit& hit = hits[static_cast<size_t>(i)];
        if (!hit.collider || hit.collider->object().tag() != "Obstacle") continue;
        const auto obstacle = hit.collider->object().getInParents<ObstacleComponent>();
        if (!obstacle || obstacle->CheckHitFly()) continue;
        if (hit.distance - obstacle->GetMoveSpeed() * attackTime <= way + GetMechaAttackOffset())
            found.emplace_back(hit.collider);
    }
    return found;
}

// For the car, which asks with an attackTime of 0, this is the whole reach before the bumper test.
float MechModelControl::GetMechaAttackOffset() const {
    return PreviewMech::instance->moveSpeed * attackKeyframeTime;
}

}
