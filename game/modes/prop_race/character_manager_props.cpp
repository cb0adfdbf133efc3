// Battle props: who gets which, and what they do.
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/md5_code.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/modes/prop_race/race_money.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/props/banana_obj.h"
#include "game/run/props/big_pop_obj.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/props/seeker_bomb_obj.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/run/runner/character_state.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {
namespace {

// Both ends can be drawn, hence the + 1 for a range that leaves out its upper end. It works on the
// numbers of the enumerators, so their order in BuffPropType decides what may come up.
BuffPropType drawn(BuffPropType first, BuffPropType last) {
    return static_cast<BuffPropType>(
        engine::random::range(static_cast<int32_t>(first), static_cast<int32_t>(last) + 1));
}

// Only the ends are named: an enumerator placed between these two would be drawn as well.
BuffPropType bubbleOrSaucer() {
    return drawn(BuffPropType::大水泡, BuffPropType::飞碟);
}

// The copy stands in the world among the run's things and does not follow the runner. Without a
// prefab the result is null, which callers must expect.
SceneObject* put(const Ref<SceneObject>& prefab, const CharacterControl& runner, float height = 0) {
    if (!prefab) return nullptr;
    const SceneObject& place = runner.object();
    SceneObject& object =
        clone(*prefab, place.position() + Vector3::up() * height, place.rotation(), &RunScope::things());
    object.setActive(true);
    return &object;
}

// Unlike put, this makes the copy a child of the runner, so it moves along with him, and the
// position is relative to him.
SceneObject* hang(const Ref<SceneObject>& prefab, CharacterControl& runner, Vector3 position) {
    if (!prefab) return nullptr;
    SceneObject& object = clone(*prefab, &runner.object());
    object.setLocalPosition(position);
    object.setLocalRotation({});
    object.setActive(true);
    return &object;
}

}

// ---------------------------------------------------------------- the table

const BuffPropConfig* CharacterManager::getConfigById(int32_t id) const {
    // The pointer leads into buffPropConfigs and is good only until that vector changes. Null
    // means no row has this type.
    const auto row = std::ranges::find(buffPropConfigs, id, &BuffPropConfig::type);
    return row == buffPropConfigs.end() ? nullptr : &*row;
}

std::string CharacterManager::getPropSpriteName(int32_t id) const {
    const BuffPropConfig* row = getConfigById(id);
    return row ? row->UI_Sprite_Name : "";
}

// ---------------------------------------------------------------- a box

void CharacterManager::characterGotBuffProp(Ref<CharacterControl> character,
                                            std::shared_ptr<BuffPropInfo> info, bool isReward,
                                            const std::string& money) {
    const Ref<RewardItem> payer = raceMoney::payer();
    // Without rivals there are no places to judge by, so the draw skips DrawProp. This test comes
    // before isReward and wins over it.
    if (characters.empty()) {
        info->type = drawn(BuffPropType::跟踪导弹, BuffPropType::大水泡);
    } else if (isReward) {
        // Money is paid straight to the racer's account. The early return means that onGotBuffProp
        // is not called for it.
        info->type = BuffPropType::红包;
        if (payer)
            payer->AddRewardItem(character->rewardId, engine::parseInt(MD5Code::Decode(money), 0), false);
        return;
    } else {
        info->type = DrawProp(*character);
    }
    const BuffPropConfig* row = getConfigById(static_cast<int32_t>(info->type));
    // A missing row is only logged: the racer still gets his prop, with a duration of 0.
    if (!row) engine::logError(engine::str("BuffPropConfig has no prop ", static_cast<int32_t>(info->type)));
    info->buffKeepDuration = row ? row->buffKeepDuration : 0;
    // Missiles are for those who know whom to rob.
    if (payer && info->type == BuffPropType::跟踪导弹) info->type = bubbleOrSaucer();
    character->onGotBuffProp(info);
}

// Who leads defends himself, who is last catches up, the others attack.
BuffPropType CharacterManager::DrawProp(const CharacterControl& character) const {
    // The leader's test comes first, so a racer alone in the list counts as leading, not as last.
    if (character.curRank == 1) return drawn(BuffPropType::护盾, BuffPropType::香蕉皮);
    if (character.curRank == static_cast<int32_t>(characters.size())) return BuffPropType::加速器;
    // The odds follow the player's money, whoever opens the box. With 60 held, 0 to 4 gives a
    // missile, 5 and 6 a bubble, and 7 to 9 an even draw of bubble or saucer.
    const int32_t money = raceMoney::ofPlayer(), chance = engine::random::range(0, 10);
    const int32_t missiles = money < 50 ? 3 : money < 85 ? 5 : 7;
    const int32_t bubbles = money < 85 ? 2 : 1;
    if (chance < missiles) return BuffPropType::跟踪导弹;
    return chance < missiles + bubbles ? BuffPropType::大水泡 : bubbleOrSaucer();
}

// ---------------------------------------------------------------- what works for a while

void CharacterManager::Start(const Effect& effect, float seconds) {
    // The list and the waiting routine share one Effect, so it is still there for End after it has
    // left the list.
    effects_.push_back(std::make_shared<Effect>(effect));
    startRoutine(EndLater(effects_.back(), seconds));
}

Routine CharacterManager::EndLater(std::shared_ptr<Effect> effect, float seconds) {
    co_await secondsOfRun(seconds);
    // It must leave the list before End, which asks IsWorking: an effect still listed would find
    // itself and the runner would never be released. Pointers are compared, so a second effect of
    // the same kind stays.
    std::erase(effects_, effect);
    End(*effect);
}

bool CharacterManager::IsWorking(const Ref<CharacterControl>& runner, BuffPropType type) const {
    return std::ranges::any_of(
        effects_, [&](const auto& effect) { return effect->runner == runner && effect->type == type; });
}

void CharacterManager::End(const Effect& effect) {
    // Each effect takes its own look away, even while another of its kind goes on. Of two 5 second
    // shields started at 0 and 3, the first look goes at 5 but the protection lasts until 8.
    destroy(effect.look);
    if (!effect.runner || IsWorking(effect.runner, effect.type)) return; // the last of a kind ends it
    if (effect.type == BuffPropType::护盾) effect.runner->characterData->isBuffProtect = false;
    if (effect.type == BuffPropType::飞碟) effect.runner->onUFOBuffOver();
}

void CharacterManager::useBuffShild(std::shared_ptr<BuffPropInfo> info) {
    CharacterControl& caster = *info->buffCatser;
    // The flag is set here and cleared only by End, so each shield has to go through Start.
    caster.characterData->isBuffProtect = true;
    Start({&caster, hang(buffPropShildPrefab, caster, {0, 1.344064f, 0}), BuffPropType::护盾},
          info->buffKeepDuration);
}

void CharacterManager::useAccBuff(std::shared_ptr<BuffPropInfo> info) {
    const CharacterControl& caster = *info->buffCatser;
    const float time = info->buffKeepDuration;
    // Rivals get 70% of the time: 5 seconds become 3.5. No Effect is started, so End has no part
    // in this prop.
    caster.characterState->StartAcc(caster.IsPlayer() ? time : time * 0.7f, nullptr, true, false);
    // The player's invincibility outlasts the boost by a second.
    if (caster.IsPlayer() && caster.character->healthy)
        caster.character->healthy->SetInvincible(time + 1, true);
}

void CharacterManager::throwUFO(std::shared_ptr<BuffPropInfo> info) {
    // The target is chosen at the moment of the throw. The leader has nobody ahead, so his saucer
    // ends here.
    resetSeekerTarget(*info);
    const Ref<CharacterControl> target = info->buffReciever;
    if (!target) return;
    // It can't slow down who is protected, so it has nothing to give back.
    const bool isSlow = IsWorking(target, BuffPropType::飞碟);
    // Both answers are taken before the hit and before Start, after which IsWorking would find the
    // new saucer itself. A target already slowed isn't hit again, but stays slow until his last
    // saucer ends. One who can't be slowed gets an empty type, so End doesn't call onUFOBuffOver
    // for him.
    const bool isSlowed =
        isSlow || (target->object().isActive() && target->characterData->canHitBuyOtherCharacter());
    if (!isSlow) UFOHitCharacter(*info);
    Start({target, hang(buffPropUFOPrefab, *target, {0, 3.849048f, 0}),
           isSlowed ? BuffPropType::飞碟 : BuffPropType{}},
          info->buffKeepDuration);
}

// ---------------------------------------------------------------- what flies and lies

void CharacterManager::resetSeekerTarget(BuffPropInfo& info) const {
    // Places count from 1 and indexes from 0, so the one ahead of place 3 is at index 1. A missing
    // caster, the leader or a place outside the list clears the target.
    const int32_t place = info.buffCatser ? info.buffCatser->curRank : 0;
    const bool hasTarget = place > 1 && place <= static_cast<int32_t>(characters.size());
    info.buffReciever = hasTarget ? characters[static_cast<size_t>(place - 2)] : nullptr;
}

// Of those ahead the richest, else the next.
Ref<CharacterControl> CharacterManager::FindTarget(const CharacterControl& caster) const {
    // The rank is forced into the list: 0 becomes 1, and one beyond the end becomes the last. An
    // empty list gives 0, so one test covers it and the leader.
    const size_t place = std::min(static_cast<size_t>(std::max(caster.curRank, 1)), characters.size());
    if (place < 2) return nullptr;
    Ref<CharacterControl> target;
    int32_t most = 0;
    // Runs from the nearest ahead to the first, and only more money replaces a choice, so the
    // nearer of two equals is hit. From place 4, with 10, 30 and 30 at indexes 2, 1 and 0, index 1
    // is taken. If nobody ahead has money, the next one is.
    for (size_t i = place - 1; raceMoney::isPaid() && i-- > 0;)
        if (const int32_t money = raceMoney::of(*characters[i]); money > most) {
            most = money;
            target = characters[i];
        }
    return target ? target : characters[place - 2];
}

void CharacterManager::shotSeekerBomb(std::shared_ptr<BuffPropInfo> info) {
    TobrinLog::Log("shotSeekerBomb");
    const Ref<CharacterControl> caster = info->buffCatser;
    if (!caster) return;
    if (const Ref<CharacterControl> target = FindTarget(*caster)) {
        info->buffReciever = target;
        target->onMarkedBySeekerBomb();
    }
    SceneObject* missile = put(buffPropBombPrefab, *caster);
    if (!missile) return;
    // Raised only once the missile exists and has somebody to hit, because NpcShotLogic lets no
    // rival fire while it is set.
    if (info->buffReciever && !caster->IsPlayer()) isNpcSeekerBomb = true;
    missile->get<SeekerBombObj>()->setBuffInfo(info);
}

void CharacterManager::throwBananaBuff(std::shared_ptr<BuffPropInfo> info) {
    // The peel is put into the world, not hung on the caster, so it stays behind as he runs on.
    if (SceneObject* peel = put(buffPropBananaPrefab, *info->buffCatser))
        peel->get<BananaObj>()->setBuffInfo(info);
}

void CharacterManager::throwBigPopBuff(std::shared_ptr<BuffPropInfo> info) {
    if (SceneObject* bubble = put(buffPropBigPopPrefab, *info->buffCatser))
        bubble->get<BigPopObj>()->setBuffInfo(info);
}

// ---------------------------------------------------------------- hits

void CharacterManager::seekerBombHitCharacter(const BuffPropInfo& info) {
    const Ref<CharacterControl> target = info.buffReciever;
    if (!target) return;
    destroy(put(buffPropSeekHitedBombPrefab, *target), 2);
    target->onHitedBySeekerBomb(info);
    // KnockOff relies on the target check above.
    KnockOff(info);
}

void CharacterManager::bigPopHitCharacter(const BuffPropInfo& info) {
    const Ref<CharacterControl> target = info.buffReciever;
    if (!target) return;
    // The look is gone after 70% of the prop's duration, so 5 seconds show it for 3.5.
    destroy(put(buffPropPophhitedPrefab, *target, 3), info.buffKeepDuration * 0.7f);
    target->onTriggeredByBigPop(info);
}

void CharacterManager::bananaTriggerCharacter(const BuffPropInfo& info) {
    if (info.buffReciever) info.buffReciever->onTriggeredByBanana(info);
}

// An inactive runner is passed over. throwUFO makes the same test when it decides whether there
// will be a slowdown to end.
void CharacterManager::UFOHitCharacter(const BuffPropInfo& info) {
    if (info.buffReciever && info.buffReciever->object().isActive()) info.buffReciever->onHitedByUFO(info);
}

}
