/*
 * Runs a power-up from its placement on the road to the moment a runner takes it. DeSerialize puts
 * a saved record on the object and arms it; GetProp then lets one runner take it, tells the
 * listeners, starts the extra effect of an assistant or flyer prop and switches the object off.
 * The flag isTriggered joins the two: once set, further touches do nothing until DeSerialize
 * clears it.
 */
#include "game/pickups/prop_spawn.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/run/game_run_ui.h"
#include "game/obstacles/obstacle/box_group_hit_fly.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character_control.h"
#include "game/skills/assistant_player.h"
#include "game/tasks/cards/task_cards_manager.h"

#include "engine/physics/collider.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(PropSpawn, SpawnBase,
         FIELDS(propType, turnBasedEnergy, itemID, isTriggered, isShow)
             METHODS(Init, GetProp, AskBrimblesHelp, GetNearstBoxGroup, Serialize, hideAllChildRender))

// Once an object's life, not once a placement.
void PropSpawn::onFirstFrame() {
    if (!isShow) hideAllChildRender(&object());
}

void PropSpawn::onEnabled() {
    // A pet id of 0 or more removes the pet item each time the object is enabled, so a pooled one
    // is checked again on every use.
    if (propType == PropSpawnType::PetItem && GameDataManager::getVali(G_DataType::Pet_ID) >= 0)
        object().setActive(false);
}

// Goes down the whole tree and switches off renderers alone; objects and colliders stay as they
// are.
void PropSpawn::hideAllChildRender(Ref<SceneObject> trans) {
    if (engine::MeshRenderer* renderer = trans->get<engine::MeshRenderer>()) renderer->setEnabled(false);
    if (engine::SkinnedMeshRenderer* renderer = trans->get<engine::SkinnedMeshRenderer>())
        renderer->setEnabled(false);
    for (SceneObject* child : trans->children()) hideAllChildRender(child);
}

void PropSpawn::Init() {
    if (propType != PropSpawnType::助战道具 || !GameRunUI::instance) return;
    // Index 2 shows "tarro", 4 shows "selvo", and another index hides both. Only direct children
    // are looked at.
    const int32_t hero = GameRunUI::instance->GetHelpRoleIndex();
    for (SceneObject* child : object().children()) {
        if (child->name() == "tarro") child->setActive(hero == 2);
        if (child->name() == "selvo") child->setActive(hero == 4);
    }
}

// What the task cards count it as.
static int32_t cardItem(PropSpawnType prop) {
    // Other props count as item 0, which GetProp still passes to Gather.
    return prop == PropSpawnType::Magnet ? 7 : prop == PropSpawnType::Shield ? 4 : 0;
}

void PropSpawn::GetProp(Ref<CharacterControl> runner) {
    const bool isPistol = propType == PropSpawnType::手枪 || propType == PropSpawnType::试玩手枪;
    // A runner other than the player leaves a pistol lying, still untriggered, so the player can
    // take it later.
    if (isTriggered || (isPistol && !runner->IsPlayer())) return;
    TobrinLog::Warning("GetProp:" + object().name());
    // Set before the event goes out, so a listener that leads back into GetProp ends at the check
    // above.
    isTriggered = true;
    if (runner->IsPlayer()) TaskCardsManager::intance().Gather(cardItem(propType), 1);
    // The event lives on this stack frame and is passed by address, so a listener must copy what
    // it wants to keep.
    const CharacterGetPropEvent event(runner, propType, itemID, duration);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
    if (propType == PropSpawnType::助战道具) {
        const Ref<GroundManager> road = GroundManager::Instance();
        if (road && !road->IsAssistShowed()) road->setIsAssistShowed(true);
        // The UI gets AskBrimblesHelp as a callback for the hero's index; without a UI hero 4
        // comes at once.
        if (GameRunUI::instance)
            GameRunUI::instance->RandomHelpRole({this, &PropSpawn::AskBrimblesHelp});
        else
            AskBrimblesHelp(4);
    } else if (propType == PropSpawnType::Flyer && runner->IsPlayer() && RainbowManger::instance) {
        RainbowManger::instance->EnterRainbowRoad(1);
    }
    object().setActive(false);
}

void PropSpawn::AskBrimblesHelp(int32_t index) {
    const auto prefab = engine::resources::loadTemplate("Players/Prefab/AssistantPlayer");
    if (!prefab) return;
    SceneObject& assistant = engine::clone(*prefab);
    assistant.setActive(true);
    assistant.get<AssistantPlayer>()->OnStart(index, GetNearstBoxGroup());
}

Ref<BoxGroupHitFly> PropSpawn::GetNearstBoxGroup() {
    const auto plan = object().getInParents<ObstacleGroup>();
    if (!plan) return {};
    const SceneObject& player = *PlayerControl::Instance()->trans;
    Ref<BoxGroupHitFly> best;
    float bestWay = 0;
    for (BoxGroupHitFly* group : plan->object().getAllBelow<BoxGroupHitFly>()) {
        // The signed way along the player's forward direction: negative is behind, and an offset
        // to the side doesn't count.
        const float way = dot(player.forward(), group->object().position() - player.position());
        // The first group is taken wherever it lies; a later one must be ahead, and nearer unless
        // the best is not ahead. Ways of -5, 12, 8 and 20 give -5, then 12, then 8, and 20 is
        // passed over. If none is ahead, the first stays.
        if (best && (way <= 0 || (bestWay > 0 && bestWay <= way))) continue;
        best = group;
        bestWay = way;
    }
    return best;
}

std::shared_ptr<PropSpawnInfo> PropSpawn::Serialize() {
    auto info = std::make_shared<PropSpawnInfo>();
    info->localPosition = object().localPosition();
    info->localRotation = object().localRotation();
    info->localScale = object().localScale();
    info->spawnID = spawnID;
    info->colliderRadius = object().get<engine::SphereCollider>()->radius();
    info->isShow = isShow;
    info->turnBasedEnergy = turnBasedEnergy;
    info->duration = duration;
    info->showRate = showRate;
    return info;
}

// Leaves the record's spawnID unread; SpawnManager sets that from the template's place in its
// table.
void PropSpawn::DeSerialize(const PropSpawnInfo& info) {
    object().setLocalPosition(info.localPosition);
    object().setLocalRotation(info.localRotation);
    object().setLocalScale(info.localScale);
    object().get<engine::SphereCollider>()->setRadius(info.colliderRadius);
    duration = info.duration;
    isShow = info.isShow;
    turnBasedEnergy = info.turnBasedEnergy;
    showRate = info.showRate;
    isTriggered = false;
}

}
