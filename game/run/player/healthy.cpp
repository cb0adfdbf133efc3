/*
 * Keeps a runner's health and the protection time after a hit, and turns the player's lost health
 * into a death. HasHit and SetInvincible start the time; onFrame counts it down and flashes the
 * materials gathered by RefreshRenderers. Damage and SetDead only change the value, and the next
 * onFrame finds it below 1, sets the game state and sends the event. Without a KVUIInterface,
 * fixed amounts of health are used.
 */
#include "game/run/player/healthy.h"

#include "game/app/kv_ui_interface.h"
#include "game/arena/battle/game_run_turn_based.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/run/types.h"

#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Healthy, Component,
         FIELDS(time, totalTime, renderMaterials, characterCtrl, ifDie, _HealthyValue, materialPropertyName,
                maxMaterialAlpha, materialAlphaLoopTime, isFlash)
             METHODS(HealthyValue, setHealthyValue, Init, initHealthy, Resurrection, PetResurrection,
                     addHealthyTurnBased, HasHit, LostBlood, IsGod, isInvincible, SetInvincible, SetDead,
                     ResetFlash, RefreshRenderers, SetRenderMaterialAlpha))

void Healthy::onWake() {
    if (!characterCtrl) characterCtrl = object().getInParents<PlayerControl>();
    // Only a Healthy below a PlayerControl becomes instance, so other runners don't displace the
    // player's.
    if (object().getInParents<PlayerControl>()) instance = this;
}

namespace {

// Follows KVUIInterface::instance unchecked; callers in this file test it first.
int32_t pointsOfHero() {
    return KVUIInterface::instance->getRoleBlood(GameDataManager::getVali(G_DataType::Role_Id));
}

}

// For example, 100 hero points times a c_blood of 3 plus a bonus of 50 gives 350. The bonus counts
// only in a versus run.
int32_t Healthy::TurnBasedPoints(bool withBonus) const {
    const int32_t bonus = withBonus && runningLevel::isTurnBasedVS() ? TurnBasedData::s_addHP() : 0;
    return pointsOfHero() * GameRunTurnBased::c_blood() + bonus;
}

// A value below 1 asks for the default amount. Unlike initHealthy, this includes the versus bonus.
void Healthy::Init(int32_t value) {
    if (value >= 1)
        setHealthyValue(value);
    else if (!KVUIInterface::instance)
        setHealthyValue(5);
    else
        setHealthyValue(runningLevel::isTurnBased() ? TurnBasedPoints(true) : pointsOfHero());
    RefreshRenderers();
    if (!characterCtrl) characterCtrl = object().getInParents<PlayerControl>();
    ifDie = false;
}

void Healthy::initHealthy() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!KVUIInterface::instance) {
        setHealthyValue(3);
    } else if (runningLevel::isTurnBased()) {
        setHealthyValue(TurnBasedPoints(false));
        if (display) display->OnPlayerHurt(HealthyValue());
    } else {
        setHealthyValue(pointsOfHero());
        if (display) display->object().send("Refresh");
    }
}

void Healthy::Resurrection() {
    ifDie = false;
    initHealthy();
    // If protection is already running, HasHit refuses and the old time stays.
    HasHit(5);
}

void Healthy::PetResurrection() {
    setHealthyValue(1);
    ifDie = false;
    RefreshRenderers();
    HasHit(3);
}

int32_t Healthy::addHealthyTurnBased(float multi) {
    constexpr int32_t plainGain = 100;
    const int32_t before = HealthyValue();
    if (!KVUIInterface::instance) setHealthyValue(before + plainGain);
    if (!KVUIInterface::instance || !runningLevel::isTurnBased()) return plainGain;
    const int32_t most = TurnBasedPoints(false);
    // With a most of 1000 and multi 0.2, 950 rises to 1000 and the result is 50. With 1200 the cap
    // gives 1000, the next line keeps 1200, and the result is 0.
    const int32_t healed = std::min(most, before + engine::toInt(static_cast<float>(most) * multi));
    setHealthyValue(std::max(before, healed)); // the arena's extra points stay
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->OnPlayerHurt(HealthyValue());
    return HealthyValue() - before;
}

bool Healthy::HasHit(float t) {
    // A hit during protection is refused and doesn't extend it.
    if (time != 0) return false;
    time = totalTime = t;
    return true;
}

void Healthy::LostBlood(int32_t hp) {
    if (!characterCtrl || !characterCtrl->IsPlayer()) return;
    setHealthyValue(HealthyValue() - hp);
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->OnPlayerHurt(HealthyValue());
}

void Healthy::SetInvincible(float time, bool isFlash) {
    // totalTime is left alone. When the new time exceeds it, the share in onFrame turns negative,
    // and isFlash decides whether to flash.
    const Ref<Character> runner = characterCtrl ? characterCtrl->character : nullptr;
    if (runner && (runner->isSnowing || runner->isSkillEquip)) return;
    this->isFlash = isFlash;
    this->time = time;
}

void Healthy::SetDead(DeathType deathType) {
    // characterCtrl must be set by now. The type is stored before the health drops, so it is there
    // when onFrame announces the death.
    characterCtrl->deathType = deathType;
    setHealthyValue(0);
    if (!IsGod()) LostBlood(1);
}

void Healthy::ResetFlash() {
    isFlash = true;
    // Must be exactly 0: the countdown usually ends slightly below it, and HasHit would refuse any
    // such remainder.
    time = 0;
    SetRenderMaterialAlpha(0);
}

void Healthy::RefreshRenderers() {
    renderMaterials.clear();
    // Keeps only materials that have the property, so SetRenderMaterialAlpha needn't ask. After a
    // change of model the list must be gathered again.
    for (engine::SkinnedMeshRenderer* renderer : object().getAllBelow<engine::SkinnedMeshRenderer>(true))
        if (const auto shared = renderer->sharedMaterial(); shared && shared->has(materialPropertyName))
            renderMaterials.push_back(renderer->material());
}

void Healthy::SetRenderMaterialAlpha(float alpha) {
    for (const auto& material : renderMaterials)
        material->setColor(materialPropertyName, material->color(materialPropertyName).withAlpha(alpha));
}

void Healthy::onFrame() {
    if (time > 0) {
        time -= engine::frame::delta();
        if (time > 0) {
            // Up and down once a cycle. Who is protected without a hit flashes only if asked to.
            float share = std::fmod(totalTime - time, materialAlphaLoopTime) / materialAlphaLoopTime;
            // With a cycle of 1, totalTime 0 and time 1.25, the share is -0.25 and becomes 0.75,
            // giving half of maxMaterialAlpha. Without isFlash it becomes 0, and so does the
            // alpha. The cycle length must not be 0.
            if (share < 0) share = isFlash ? share + 1 : 0;
            SetRenderMaterialAlpha(maxMaterialAlpha * (1 - std::abs(2 * share - 1)));
        } else {
            // Only the player's own protection may clear this shared flag, not that of another
            // runner.
            if (instance == this) PlayerControl::isOpenPlayerJumpTruck = false;
            ResetFlash();
        }
    }
    if (ifDie || HealthyValue() >= 1 || !characterCtrl || !characterCtrl->IsPlayer()) return;
    // Holds back further deaths until Init or a resurrection clears it. The game state changes
    // before the event, so listeners already find Die.
    ifDie = true;
    Master::setGameState(GameState::Die);
    const CharacterDieEvent event;
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

}
