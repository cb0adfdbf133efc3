/*
 * Runs a prop box through its cycle of standing, taken and back again. A touch hands the race
 * manager a fresh BuffPropInfo and hides the box; onFrame then counts the time away and shows it
 * again. isTriggerd drives both halves: it blocks touches while the box is gone and lets the timer
 * run. Serialize and DeSerialize carry the placement and settings to and from a record.
 */
#include "game/run/props/base_buff_prop.h"

#include "game/core/log/tobrin_log.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/props/touching_runner.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character_control.h"
#include "game/run/types.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(BaseBuffProp, Component,
         FIELDS(type, spawnID, buffKeepDuration, showRate, isShow, needhideModel, rewardItem, autoCreateTime,
                isTriggerd, isReward, rewardRate, isRandomRate, money, curReCreateTime)
             METHODS(Serialize, activeThis))

std::shared_ptr<BuffPropInfo> BaseBuffProp::Serialize() const {
    const auto info = std::make_shared<BuffPropInfo>();
    const SceneObject& box = object();
    info->type = type;
    info->localPosition = box.localPosition();
    info->localRotation = box.localRotation();
    info->localScale = box.localScale();
    info->spawnID = spawnID;
    info->buffKeepDuration = buffKeepDuration;
    info->showRate = showRate;
    if (const auto trigger = box.get<engine::BoxCollider>()) info->colliderSize = trigger->size();
    info->isShow = isShow;
    return info;
}

void BaseBuffProp::DeSerialize(const BuffPropInfo& info) {
    object().setLocalPosition(info.localPosition);
    object().setLocalRotation(info.localRotation);
    object().setLocalScale(info.localScale);
    if (const auto trigger = object().get<engine::BoxCollider>()) trigger->setSize(info.colliderSize);
    type = info.type;
    isShow = info.isShow;
    buffKeepDuration = info.buffKeepDuration;
    showRate = info.showRate;
    isTriggerd = false;
}

// Keeps the trigger, the two looks and isTriggerd in step. The money look replaces the normal one
// only if rewardItem exists; a box without it shows needhideModel even when isRewardItem is true.
void BaseBuffProp::activeThis(bool isActive, bool isRewardItem) {
    isTriggerd = !isActive;
    if (const auto trigger = object().get<engine::BoxCollider>()) trigger->setEnabled(isActive);
    if (needhideModel) needhideModel->setActive(isActive && !(rewardItem && isRewardItem));
    if (rewardItem) rewardItem->setActive(isActive && isRewardItem);
}

void BaseBuffProp::onEnabled() {
    const auto look = needhideModel ? needhideModel->getBelow<engine::Renderer>(true) : nullptr;
    if (const Ref<CharacterManager> race = CharacterManager::Instance(); race && look)
        race->changePropTexture(look->sharedMaterial());
    curReCreateTime = 0;
    activeThis(true, true);
    isRandomRate = engine::random::range(0, 100) < rewardRate;
}

// Back after a while, without the money.
void BaseBuffProp::onFrame() {
    if (!isTriggerd || Master::GameState() == GameState::Pause) return;
    // Pauses don't count towards the wait. With autoCreateTime 2 and frames of 0.5 seconds, the
    // box is back on the fourth frame.
    curReCreateTime += engine::frame::delta();
    if (curReCreateTime < autoCreateTime) return;
    isReward = false;
    curReCreateTime = 0;
    activeThis(true, false);
}

void BaseBuffProp::onTriggerEnter(engine::Collider& other) {
    const Ref<CharacterControl> runner = touchingRunner(other);
    // A runner who already holds a prop leaves the box standing for the next one.
    if (isTriggerd || !runner || runner->isBuffProp) return;
    runner->SetBuffProp();
    TobrinLog::Log(engine::str("OnCharacterGotBuff:", runner->object().name(), "__", type));
    if (const Ref<CharacterManager> race = CharacterManager::Instance())
        race->characterGotBuffProp(runner, Serialize(), isReward, money);
    // Comes after the handover and also starts the wait, as it sets isTriggerd.
    activeThis(false, false);
}

}
