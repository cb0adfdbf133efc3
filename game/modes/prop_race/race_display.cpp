/*
 * Shows the player how a prop race or a chase stands and lets him use his prop or missile. Each
 * frame the level type and the state of CharacterManager decide which panels are active, and only
 * then are they filled, so the fill methods can rely on what was just checked. The only state of
 * the race kept here is the missile's charge; places, money and props are read afresh. Using a
 * prop or firing is handed on to KVUIInterface.
 */
#include "game/modes/prop_race/race_display.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/enemies/npc_control.h"
#include "game/hud/run/game_run_target_ui.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/modes/prop_race/race_money.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"

#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(RacerCell, void, FIELDS(face, own, money))
DESCRIBE(RaceDisplay, Component,
         FIELDS(cells, places, chase, prop, missile, place, lead, chased, propIcon, missileCharge, chargeTime)
             METHODS(UseProp, FireMissile))

namespace {

// Called every frame, so a label is touched only when its text really changes.
void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label->text != text) label->text = text;
}

// Whoever is not an NPCControl is taken for the player and gets the face of the chosen role.
// Indexes count from 0 and sprites from 1, so model 0 is "hero-1".
std::string faceOf(const CharacterControl& racer) {
    const auto* rival = dynamic_cast<const NPCControl*>(&racer);
    return engine::str("hero-", (rival ? rival->npcModelId : GameDataManager::getCurrentRoleIndex()) + 1);
}

}

void RaceDisplay::onEnabled() {
    // Every enabling starts from an empty charge, so the first missile takes the full chargeTime.
    charge_ = 0;
}

void RaceDisplay::onFrame() {
    const Ref<CharacterManager> race = CharacterManager::instance;
    const Ref<GameRunTargetUI> goal = GameRunTargetUI::instance;
    const bool isToldGoal = goal && goal->m_objectTop->activeSelf();
    const bool isRace = race && runningLevel::is(LevelType::BuffPropMatch) && !race->characters.empty();
    const bool isChase = race && runningLevel::is(LevelType::CatchNPC) && race->npcControl &&
                         LevelModelManager::Instance->isLevelStart;
    places->setActive(isRace && isToldGoal);
    chase->setActive(isChase && isToldGoal);
    // The player is looked up only in a race, as isRace is tested first.
    prop->setActive(isRace && PlayerControl::Instance()->characterData->buffInfo);
    missile->setActive(isRace && raceMoney::isPaid());
    if (isRace) ShowPlaces();
    if (prop->activeSelf()) ShowProp();
    if (missile->activeSelf()) ShowMissile();
    if (isChase) ShowChase();
    // A held prop goes first. Without one Space tries the missile, and FireMissile itself refuses
    // if the race is unpaid or the charge is incomplete.
    if (isRace && engine::input::isDown(engine::Key::Space)) prop->activeSelf() ? UseProp() : FireMissile();
}

void RaceDisplay::ShowPlaces() {
    const CharacterManager& race = *CharacterManager::instance;
    // A copy, since the manager's list must stay in road order. Empty entries go first because the
    // sort and the cells read every racer. In a paid race equals in money keep their order on the
    // road.
    auto racers = race.characters;
    std::erase(racers, nullptr);
    if (raceMoney::isPaid())
        std::ranges::stable_sort(racers, std::ranges::greater(),
                                 [](const Ref<CharacterControl>& racer) { return raceMoney::of(*racer); });
    for (size_t i = 0; i < cells.size(); ++i) {
        const RacerCell& cell = cells[i];
        // The cell's whole object is the parent of its own mark; cells left over without a racer
        // are hidden.
        SceneObject& object = *cell.own->parent();
        object.setActive(i < racers.size());
        if (i >= racers.size()) continue;
        const CharacterControl& racer = *racers[i];
        GameHelper::SetSpriteCustom(cell.face, faceOf(racer));
        cell.own->setActive(racer.IsPlayer());
        write(cell.money, raceMoney::isPaid() ? engine::str(raceMoney::of(racer)) : "");
        if (racer.IsPlayer()) write(place, engine::format(GameHelper::GetStrByCHS("第{0}名"), i + 1));
    }
}

// ---------------------------------------------------------------- props

void RaceDisplay::ShowProp() {
    // Read without a test, because the prop panel is active only if buffInfo was found earlier in
    // the same frame.
    const auto type = static_cast<int32_t>(PlayerControl::Instance()->characterData->buffInfo->type);
    GameHelper::SetSpriteCustom(propIcon, CharacterManager::instance->getPropSpriteName(type));
}

void RaceDisplay::UseProp() {
    if (Master::IsGameRun()) KVUIInterface::instance->mInf->UseBufferProp();
}

void RaceDisplay::ShowMissile() {
    // Charges only while the run goes on and this panel is shown. The cap makes a full charge
    // equal chargeTime exactly, which is what FireMissile waits for.
    if (Master::IsGameRun()) charge_ = std::min(charge_ + engine::frame::delta(), chargeTime);
    // The cover shrinks as the charge grows: 4 of 10 seconds leave 0.6. chargeTime is a divisor
    // and has to be above 0.
    missileCharge->fillAmount = 1 - charge_ / chargeTime;
}

void RaceDisplay::FireMissile() {
    // All conditions are tested here because Space calls this without looking at them. A refused
    // shot keeps its charge.
    if (!raceMoney::isPaid() || charge_ < chargeTime || !Master::IsGameRun()) return;
    charge_ = 0;
    KVUIInterface::instance->mInf->UseRedPaperProp();
}

// ---------------------------------------------------------------- somebody to catch

void RaceDisplay::ShowChase() {
    const NPCControl& runaway = *CharacterManager::instance->npcControl;
    // The distance runs along z only and is negative once the player is in front of the runaway.
    // After the catch a message takes its place.
    const float way = runaway.object().position().z - PlayerControl::Instance()->object().position().z;
    GameHelper::SetSpriteCustom(chased, faceOf(runaway));
    write(lead, runaway.isCatch ? GameHelper::GetStrByCHS("抓到了！")
                                : engine::str(engine::toInt(way), GameHelper::GetStrByKey("KeyMeter")));
}

}
