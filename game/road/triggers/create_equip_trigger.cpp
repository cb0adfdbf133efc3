/*
 * Puts a copy of the player's first weapon on the equipment road and gives it to him on touch.
 * Enabling creates the copy, touching it destroys it, equips the player's model and sends
 * EquipCreatedEvent. Disabling removes a copy that was not taken. The equip field tells whether
 * one exists, and so keeps a second from being made or taken.
 */
#include "game/road/triggers/create_equip_trigger.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/scenes/equip_mode_info.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(CreateEquipTrigger, Component, FIELDS(equip))

namespace {

Ref<PlayerModelController> model() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->characterModelCtrl : nullptr;
}

}

void CreateEquipTrigger::onEnabled() {
    const Ref<GroundManager> road = GroundManager::Instance();
    // Enabling again while a weapon is still there must not add another.
    if (!road || !road->isEquipRoad || equip) return;
    const Ref<PlayerModelController> hero = model();
    if (!hero || !hero->equipModeInfo || hero->equipModeInfo->equip_Game.empty()) return;
    // Template names run one ahead of the ids: equipId 4 loads "Equipment/Equipment_5". Without
    // such a template the trigger stays empty and touching it has no effect.
    const int32_t number = hero->equipModeInfo->equip_Game.front().equipId + 1;
    const SceneObject* weapon = engine::resources::loadTemplate(engine::str("Equipment/Equipment_", number));
    if (!weapon) return;
    // Made a child of the trigger, so the position, rotation and scale below are relative to it.
    equip = &engine::clone(*weapon, &object());
    equip->setLocalPosition({0, -2.5f, 0});
    equip->setLocalRotation({});
    equip->setLocalScale(Vector3::one() * 3);
    equip->setActive(true);
}

void CreateEquipTrigger::onTriggerEnter(engine::Collider& other) {
    if (!equip || !isPlayer(other)) return;
    engine::destroy(equip.get());
    // Emptied at once, so that neither another touch nor onDisabled destroys the weapon again.
    equip = nullptr;
    if (const Ref<PlayerModelController> hero = model()) hero->PutOnEquipInTutorial();
    const EquipCreatedEvent taken(PlayerControl::Instance()->character->isRide);
    GameEventDispatcher::dispatcherEvent({}, &taken);
}

void CreateEquipTrigger::onDisabled() {
    if (equip) engine::destroy(equip.get());
    equip = nullptr;
}

}
