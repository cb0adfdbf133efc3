// Battle props: taking, using and suffering them.
#include "game/run/runner/character_control.h"

#include "game/hud/run/game_run_ui.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/player_date.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/seconds_of_run.h"

#include "engine/base/random.h"
#include "engine/physics/character_controller.h"

namespace game {

void CharacterControl::onGotBuffProp(std::shared_ptr<BuffPropInfo> prop) {
    // Read before the move below, after which prop may be empty.
    const BuffPropType type = prop->type;
    characterData->onGotBuffProp(std::move(prop));
    if (!isPlayer && type != BuffPropType{})
        startRoutine("doOnGotBuffProp");
    else if (type != BuffPropType::红包 && GameRunUI::instance)
        GameRunUI::instance->SetBufferBtnVisiable(true);
}

// Computer-run runners take their time.
Routine CharacterControl::doOnGotBuffProp() {
    // A 红包 is used at once. The type is read only before the wait; useBuffProp asks
    // canUseBufferItem afterwards, as the prop may be gone by then.
    if (characterData->buffInfo->type != BuffPropType::红包)
        co_await secondsOfRun(engine::random::range(2.0f, 5.0f));
    useBuffProp();
}

void CharacterControl::useBuffProp() {
    if (!characterData->canUseBufferItem()) return;
    // Emptying the slot before the throw means the same prop can't be used twice.
    const std::shared_ptr<BuffPropInfo> prop = std::exchange(characterData->buffInfo, nullptr);
    // Only these three play the throwing action; the others take effect without it.
    if (prop->type == BuffPropType::香蕉皮 || prop->type == BuffPropType::大水泡 ||
        prop->type == BuffPropType::飞碟)
        ShowAction(AnimatorEventType::Throw_Obj);
    ThrowProp(prop);
}

void CharacterControl::ThrowProp(std::shared_ptr<BuffPropInfo> prop) {
    const Ref<CharacterManager> race = CharacterManager::Instance();
    if (!race) return;
    switch (prop->type) {
    case BuffPropType::跟踪导弹:
        return race->shotSeekerBomb(prop);
    case BuffPropType::护盾:
        return race->useBuffShild(prop);
    case BuffPropType::香蕉皮:
        return race->throwBananaBuff(prop);
    case BuffPropType::加速器:
        return race->useAccBuff(prop);
    case BuffPropType::大水泡:
        return race->throwBigPopBuff(prop);
    case BuffPropType::飞碟:
        return race->throwUFO(prop);
    // Has no effect in the race; it is used up by leaving the slot.
    case BuffPropType::红包:
        return;
    }
}

// A missile that it didn't find on the road.
void CharacterControl::useBombBuffProp() {
    const Ref<CharacterManager> race = CharacterManager::Instance();
    if (!race) return;
    const auto missile = std::make_shared<BuffPropInfo>();
    missile->type = BuffPropType::跟踪导弹;
    // The enum's value serves as the row's id. Without a row the duration is 0.
    const BuffPropConfig* row = race->getConfigById(static_cast<int32_t>(missile->type));
    missile->buffKeepDuration = row ? row->buffKeepDuration : 0;
    missile->buffCatser = this;
    race->shotSeekerBomb(missile);
}

void CharacterControl::onMarkedBySeekerBomb() {
    // A second missile replaces the mark of the first instead of adding another.
    destroy(hitMarkObj);
    hitMarkObj = nullptr;
    const Ref<CharacterManager> race = CharacterManager::Instance();
    if (!race || !race->buffPropHitMarkPrefab) return;
    hitMarkObj = &clone(*race->buffPropHitMarkPrefab, trans);
    hitMarkObj->setLocalPosition({0, 1.361167f, -1.232178f});
    hitMarkObj->setActive(true);
    // Goes by itself after 1.5 seconds, unless a hit or a new mark removes it sooner.
    destroy(hitMarkObj, 1.5f);
}

// Opens a window that onLateFrame closes after buffDuration; calling again starts it anew.
void CharacterControl::SetBuffProp() {
    isBuffProp = true;
    curBuffTime = 0;
}

void CharacterControl::onTriggeredByBanana(const BuffPropInfo& info) {
    if (characterData->canHitBuyOtherCharacter()) onHited(info);
}

void CharacterControl::onTriggeredByBigPop(const BuffPropInfo& info) {
    if (characterData->canHitBuyOtherCharacter()) onHited(info);
}

void CharacterControl::onHitedBySeekerBomb(const BuffPropInfo& info) {
    // The mark goes even when the check below refuses the hit.
    destroy(hitMarkObj);
    if (characterData->canHitBuyOtherCharacter()) onHited(info);
}

// For a while it runs on without a body.
void CharacterControl::onHited(const BuffPropInfo& info) {
    // While a UFO slows the runner, tempCurSpeed already holds the full speed. Slowed from 40 to
    // 20 and then hit, it still gets 40 back; saving here would leave it at 20.
    if (!isSlowedByUFO) tempCurSpeed = currentSpeed;
    hitedDuration = info.buffKeepDuration;
    // A hit during another restarts the clock with the new duration.
    curHitedDuration = 0;
    ShowAction(AnimatorEventType::Prop_Hited, static_cast<int32_t>(info.type));
    // hitedOver enables it again; should that fail to come, KeepRunning calls it after 5 seconds.
    if (charCtrl) charCtrl->setEnabled(false);
}

void CharacterControl::hitedOver() {
    hitedDuration = curHitedDuration = 0;
    // A player that wasn't stopped gets 30 in place of a saved speed under 10: 4 becomes 30, 12
    // stays 12. A rival gets its 4 back.
    currentSpeed = isPlayer && !isStopRun && tempCurSpeed < 10 ? 30 : tempCurSpeed;
    ShowAction(AnimatorEventType::Prop_Buff_Over);
    if (charCtrl) charCtrl->setEnabled(true);
}

void CharacterControl::onHitedByUFO(const BuffPropInfo&) {
    if (!characterData->canHitBuyOtherCharacter()) return;
    // Must come before the halving, as onUFOBuffOver restores from it: 40 is saved and the runner
    // goes on at 20.
    tempCurSpeed = currentSpeed;
    isSlowedByUFO = true;
    currentSpeed /= 2;
}

// Clears the flag so that the next hit saves currentSpeed again, and restores the saved speed with
// the same 30 for a player's value under 10.
void CharacterControl::onUFOBuffOver() {
    isSlowedByUFO = false;
    currentSpeed = isPlayer && tempCurSpeed < 10 ? 30 : tempCurSpeed;
}

}
