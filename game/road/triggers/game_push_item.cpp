/*
 * Stands an icon on the road during the mech or flight guide and lends the matching skill to the
 * runner who touches it. Init chooses the type and clones the icon, onFrame waits for the runner
 * to come near and starts the push camera once, and onTriggerEnter removes the icon, lends the
 * skill and closes the guide. The icon is the state they share: while it is null, neither the
 * showing nor the touch does anything.
 */
#include "game/road/triggers/game_push_item.h"

#include "game/app/data_controller.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/scenes/shows/push_item_camera.h"

#include "engine/base/text.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"

#include <cmath>

namespace game {

DESCRIBE_ENUM(GamePushItem::PushType, 机甲, 飞行)
DESCRIBE(GamePushItem, Component, FIELDS(icon, pushType, isShown) METHODS(Init, Recycle))

namespace {

constexpr int32_t mechaLog = 12003, flyLog = 12004;
// Marks in the saved values that the mech entry with state 1 has been dealt with.
constexpr char usedKey[] = "LogTutorialId3";

// The road lends the skill.
bool lend(int32_t skill) {
    const Ref<GameRunUI> display = GameRunUI::instance;
    // The result says whether a run display exists; the callers set their tutorial flags only on
    // true.
    if (!display) return false;
    if (display->m_skillUI) display->m_skillUI->ShowGamePush(skill);
    return true;
}

// After the opening he runs first: nothing is lent on the piece where a run begins.
bool isRunsStart(const GroundManager& road) {
    // Without a next piece the answer is false, and Init goes on.
    return road.nextMapGround && !road.nextMapGround->preGround;
}

}

// Who flies or drives passes by the enemy of a fight in turns.
void GamePushItem::Init() {
    if (DataController::isPkMode() || runningLevel::isTurnBased()) return;
    const Ref<TutorialManager> guide = TutorialManager::instance;
    const Ref<GroundManager> road = GroundManager::Instance();
    const Ref<SpawnManager> spawn = SpawnManager::Instance();
    if (!guide || !road || !spawn || isRunsStart(*road)) return;
    // An obstacle group above this object rules the item out only if it HasPlay.
    if (const auto plan = object().getInParents<ObstacleGroup>(); plan && plan->HasPlay()) return;
    const auto stand = [&](PushType type, int32_t log, int32_t state, const Ref<SceneObject>& source) {
        if (const Ref<DataController> data = DataController::instance) data->SendTutorialLog(log, 0);
        pushType = type;
        road->pushTutorialState = state;
        Recycle();
        if (source) icon = &engine::clone(*source);
    };
    // Placing the mech takes the state from 2 to 0, so no other mech item is placed until
    // something sets 2 again. Flight doesn't ask for the state and sets 3.
    if (guide->IsMechaTutorial() && road->pushTutorialState == 2)
        stand(PushType::机甲, mechaLog, 0, spawn->mechaIcon);
    else if (guide->IsFlyTutorial() && road->curRoadCount > 0) // or he flies past the first portal
        stand(PushType::飞行, flyLog, 3, spawn->flyIcon);
    // No guide applied and nothing stood here before, or the source icon was missing.
    if (!icon) return;
    isShown = false;
    icon->setParent(&object(), false);
    // Role index 0 turns on the child icon1; if that child is absent, the icon stands without it.
    if (const auto hero = icon->child(engine::str("icon", GameDataManager::getCurrentRoleIndex() + 1)))
        hero->setActive(true);
    icon->setLocalPosition({});
    icon->setLocalRotation({});
    icon->setLocalScale(Vector3::one());
    icon->setActive(true);
}

void GamePushItem::Recycle() {
    if (icon) engine::destroy(icon);
    icon = nullptr;
}

void GamePushItem::onFrame() {
    if (icon && !isShown && Master::IsGameRun()) ShowItself();
}

// Once the runner comes near, with both feet on its road: who runs on a bridge over it takes a later one.
void GamePushItem::ShowItself() {
    constexpr float near = 8, far = 16, step = 2;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<PushItemCamera> show = GroundManager::Instance()->pushCamera;
    if (!show || !player || player->isStopRun) return;
    const Character& runner = *player->character;
    const bool isInAir = runner.isJump || runner.isFall || runner.isFly || runner.isBounce;
    if (isInAir || runner.isAutoMove || runner.isChangeToMecha) return;
    const Vector3 there = object().position() - player->trans->position();
    // The projection on forward counts only the way ahead, so an item behind him is negative and
    // fails near. At 12 ahead and 1 above the show starts; at 7 or 17 ahead, or 3 above, it does
    // not.
    const float way = dot(player->trans->forward(), there);
    if (way < near || way > far || std::abs(there.y) > step) return;
    // Set only once every test has passed, so a frame that fails is followed by another try.
    isShown = true;
    show->object().setActive(true);
    show->OnStart(player->trans, pushType, static_cast<int32_t>(pushType), 0, {});
}

void GamePushItem::onTriggerEnter(engine::Collider& other) {
    if (!icon || !isPlayerHimself(other)) return;
    // Goes first, so that a second touch finds no icon and lends nothing.
    Recycle();
    const Ref<TutorialManager> guide = TutorialManager::instance;
    if (pushType == PushType::机甲) {
        PushMecha();
        if (guide) guide->setIsMechaTutorial(false);
        return;
    }
    PlayerControl& player = *PlayerControl::Instance();
    player.ForceEndMecha();
    if (lend(1)) player.isFlySkillTutorial = true;
    // The guide closes even if there was no display to lend the skill.
    if (guide) guide->setIsFlyTutorial(false);
}

void GamePushItem::PushMecha() {
    PlayerControl& player = *PlayerControl::Instance();
    Character& runner = *player.character;
    // Who is already changing gets no second loan, but the log below is still reached.
    if (runner.isChangeToMecha) {
        TobrinLog::Error("已经机甲状态");
    } else {
        player.ForceEndMecha();
        runner.isJump = runner.isFall = runner.isJustEndFly = false;
        SceneObject& self = player.object();
        engine::physics::Hit hit;
        // From 1 above his position the ray reaches 20 down, so it finds ground as far as 19 below
        // him. Without a hit he keeps his height.
        if (engine::physics::raycast({self.position() + Vector3::up(), -Vector3::up()}, 20, hit,
                                     engine::layers::mask({"Ground"}))) {
            const Vector3 place = self.position();
            // Ground at 3 and a skin of 0.1 put him at 3.1, while x and z stay.
            self.setPosition(
                {place.x, hit.point.y + player.running->characterController->skinWidth, place.z});
        }
        if (lend(2)) {
            player.isMechaSkillTutorial = true;
            player.mechaSkillTutorialState = 0;
            player.SetMechaSkillTutorialTime();
        }
    }
    // A missing key reads as 0, so the first mech goes on and later ones stop here.
    if (PlayerUtils::GetInt(usedKey, 0) != 0) return;
    PlayerUtils::Save(usedKey, 1);
    if (const Ref<DataController> data = DataController::instance) data->SendTutorialLog(mechaLog, 1);
}

}
