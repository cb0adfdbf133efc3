/*
 * Runs one pooled pickup from its laying on the road until it goes back to the pool. Enabling
 * clears the state of pull and contact, Init sets callback and look, and the setters then start a
 * motion. onFrame tries appearing, effects, the boss, the fall and the pull in that order and
 * stops at the first that applies. A trigger or the end of a pull leads to OnContackPlayer, which
 * credits and then calls DestroySelf, while the boss and troublemakers go through OnContackPleb
 * without credits. onLateFrame handles only spin and size.
 */
#include "game/pickups/pickup_spawn.h"

#include "game/bosses/running/pleb_manager.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/coin_shape_effect.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/player/player_flags.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/widgets/auto_hide.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(PickupSpawn, SpawnBase,
         FIELDS(pickupDatas, rotateSpeed, activeDis, fragmentItemId, coinFlyEffect, Self, playerCtrl,
                playerTransform, HasHit, isDoubleCoin, isAbsorb, absorbDis, isSkill, isMagnet, isFly,
                startMagnet, isAutoToPlayer, delayTimer, isFall, startSpeed, gravity, height, isShowEffect,
                effectType, time, shift, forward, curTime, speed, isNpcDrop, wordStr, money, coinShapeEffect)
             METHODS(SetParabolaAttribute, SetFallAttribute, SetNeedAutoToPlayer, SetAbsorbDis,
                     OnContackPlayer, OnContackTroublemaker, OnContackPleb, DestroySelf, AddPickupData,
                     canMagnet, IsChangeMusic, CheckFruit))

namespace {

void setCollider(SceneObject& object, bool isOn) {
    if (engine::Collider* collider = object.get<engine::Collider>()) collider->setEnabled(isOn);
}

}

void PickupSpawn::onWake() {
    Self = &object();
    // Noted once, before anything scales the object, so that onDisabled can undo whatever a life
    // did to the size.
    ownSize = Self->localScale();
    isDoubleCoin = false;
    coinFlyEffect.SetCoinFlyEffect(Self, this);
    coinShapeEffect = std::make_shared<CoinShapeEffect>(Self, this);
}

void PickupSpawn::onEnabled() {
    startMagnet = isFly = isMagnet = isFall = HasHit = false;
    speed = 10;
    curTime = unturned = 0;
    playerCtrl = PlayerControl::Instance();
    isDoubleCoin = IsDoubleNow();
    if (spawnID == pickupID::letter) // of the word that is being collected
        if (const auto word = WordTaskManger::instance().GetCurrentWordConfig();
            word && !word->wordlist.empty())
            wordStr = engine::random::pick(word->wordlist);
    ShowLook();
}

// Nothing of this life may reach the next one.
void PickupSpawn::onDisabled() {
    Self->setLocalScale(ownSize);
    sizeLeft = 1;
    isNpcDrop = isAutoToPlayer = isSkill = isAbsorb = false;
    delayTimer = 0;
    money.clear();
    if (AutoHide* timer = object().get<AutoHide>()) engine::destroy(timer); // of a skill's coins
}

void PickupSpawn::Init(bool enabled, ClearTelephoneFare clearFare) {
    setCollider(object(), enabled);
    setEnabled(enabled);
    // Replaced even by the empty default, so a callback from an earlier use can't be told about
    // this one.
    _clearFare = std::move(clearFare);
    isDoubleCoin = IsDoubleNow();
    coinFlyEffect.Reset();
    coinShapeEffect->Reset();
    ShowLook();
    // This cancels an appearing motion, so SetParabolaAttribute has to be called after Init, not
    // before.
    isShowEffect = false;
}

bool PickupSpawn::IsDoubleNow() const {
    return playerCtrl && playerCtrl->flags && playerCtrl->flags->isDoubleCoin;
}

void PickupSpawn::ShowLook() {
    if (const SceneObject* letters = object().child("Letters"))
        for (SceneObject* letter : letters->children()) letter->setActive(letter->name() == wordStr);
    if (spawnID != pickupID::coin) return;
    if (SceneObject* look = object().child("Double")) look->setActive(isDoubleCoin);
    if (SceneObject* look = object().child("Normal")) look->setActive(!isDoubleCoin);
}

// ---------------------------------------------------------------- motion

void PickupSpawn::SetParabolaAttribute(SpawnGroupEffectType type, float startSpeedVal, float heightVal,
                                       float timeVal, float shiftVal, float forwardVal) {
    effectType = type;
    startSpeed = startSpeedVal;
    height = heightVal;
    time = timeVal;
    shift = shiftVal;
    forward = forwardVal;
    curTime = 0;
    // Requiring a positive time also protects the divisions by time, both below and in Appear.
    isShowEffect = type != SpawnGroupEffectType::原地生成 && time > 0;
    if (!isShowEffect) return;
    // Only the parabola takes the sideways offset back on its way, so one left from an earlier use
    // would leave a straight fall beside its slot.
    aside = {};
    if (type == SpawnGroupEffectType::抛物线) {
        aside = Self->forward() * forward + Self->right() * shift;
        // Solves height + startSpeed * time + gravity * time² / 2 = 0, so the pickup is back on
        // its slot when time is up. Height 2, startSpeed 4 and time 1 give -12: it rises by 4,
        // drops by 6 and so ends 2 lower.
        gravity = (-height - startSpeed * time) * 2 / (time * time);
    }
    Self->move(Self->up() * height + aside, false);
}

void PickupSpawn::Appear(float dt) {
    // The last step is cut to the time that is left, so a long frame can't carry the pickup past
    // its slot.
    const float step = std::min(dt, time - curTime);
    curTime += dt;
    if (effectType == SpawnGroupEffectType::匀速下落) {
        Self->move(Self->up() * (-height * step / time), false);
    } else {
        const float rise = startSpeed * step + gravity * step * step / 2;
        Self->move(Self->up() * rise - aside * (step / time), false);
        startSpeed += gravity * step;
    }
    if (curTime < time) return;
    isShowEffect = false;
    // The pull counts with the same field and has to start from zero.
    curTime = 0;
}

void PickupSpawn::SetFallAttribute(float startSpeedVal, float gravityVal, float heightVal) {
    startSpeed = startSpeedVal;
    gravity = gravityVal;
    height = heightVal;
    isFall = true;
}

void PickupSpawn::Fall(float dt) {
    // Cut to the height that is left, so the pickup stops exactly there and the last line ends the
    // fall.
    const float way = std::min(gravity * dt * dt / 2 + startSpeed * dt, height);
    height -= way;
    startSpeed += gravity * dt;
    Self->move({0, -way, 0}, false);
    if (height <= 0) isFall = false;
}

void PickupSpawn::SetNeedAutoToPlayer(float delay) {
    delayTimer = delay;
    isAutoToPlayer = true;
}

void PickupSpawn::SetAbsorbDis(float distance) {
    absorbDis = distance;
    isAbsorb = true;
}

void PickupSpawn::SetClearFare(ClearTelephoneFare clearFare) {
    _clearFare = std::move(clearFare);
}

void PickupSpawn::onFrame() {
    if (Master::GameState() == GameState::Pause) return;
    // Out of range the whole frame is skipped, so motions and delays stand still and go on later
    // from where they were.
    if (playerCtrl && !playerCtrl->IsTransformInEffectiveRange(&object().root())) return;
    const float dt = engine::frame::delta();
    if (isShowEffect) return Appear(dt);
    if (coinFlyEffect.ShowEffect() && coinFlyEffect.Logic()) return;
    if (coinShapeEffect->ShowEffect() && coinShapeEffect->Logic()) return;
    if (!isNpcDrop && PlebManager::instance &&
        PlebManager::instance->HitItem(Self->position(), spawnID, pickupDatas))
        return OnContackPleb();
    // The double state can change while the coin lies on the road, so look and later credit follow
    // it here.
    if (isDoubleCoin != IsDoubleNow()) {
        isDoubleCoin = !isDoubleCoin;
        ShowLook();
    }
    if (isFall) return Fall(dt);
    if (isAutoToPlayer) {
        if (delayTimer > 0) {
            delayTimer = std::max(delayTimer - dt, 0.0f);
            return;
        }
        speed = 30;
    } else if (canMagnet()) {
        speed = playerCtrl->speed;
    } else {
        // ComeCloser turns the collider off; a pickup that is no longer pulled has to be touchable
        // again.
        setCollider(object(), true);
        return;
    }
    ComeCloser(dt);
}

void PickupSpawn::ComeCloser(float dt) {
    // The target is chosen once for each pull and kept until DestroySelf clears it, so a later
    // change of skillLauncher doesn't redirect a pickup on its way.
    if (!playerTransform) {
        if (!playerCtrl) return;
        playerTransform = playerCtrl->trans;
        const Ref<ShipsControl> models = playerCtrl->shipsContrl;
        const bool isForPet = playerCtrl->skillControl && models && models->isHavePet && models->Pet &&
                              playerCtrl->skillControl->skillLauncher == SkillLauncher::PET;
        if (isForPet) playerTransform = models->Pet;
    }
    setCollider(object(), false);
    // The share covered in a frame grows as curTime does. At speed 30 with frames of 0.02 s and
    // neither flag set, the first moves 0.001 * 30 = 3% of the way left and the second 6%.
    curTime += isFly || isAbsorb ? dt / 2 : dt / 20;
    const Vector3 target = playerTransform->position() + Vector3::up();
    Self->setPosition(lerp(Self->position(), target, std::clamp(curTime * speed, 0.0f, 1.0f)));
    // With the collider off no trigger would report the arrival, so the distance decides it.
    if ((Self->position() - target).length() < 1) OnContackPlayer();
}

// Far from the runner nobody sees it: there it stands still, and later has the angle it would have had.
void PickupSpawn::onLateFrame() {
    constexpr float seen = 60, seenBehind = 10;
    // Angle is saved up even when nothing is turned: two seconds out of sight at 200 degrees a
    // second become one turn of 400.
    if (Master::IsGameRun()) unturned += engine::frame::delta() * rotateSpeed;
    if (!playerCtrl) return Spin();
    const SceneObject& runner = playerCtrl->object();
    const Vector3 way = Self->position() - runner.position();
    if (way.lengthSquared() > seen * seen) return;
    const float ahead = dot(way, runner.forward());
    if (ahead > -seenBehind) Spin();
    if (!isShowEffect) ShrinkWhenMissed(ahead);
}

void PickupSpawn::Spin() {
    if (unturned != 0) Self->turn(-Self->up() * std::exchange(unturned, 0.0f));
}

// What the runner has passed would soon fill the camera's lens.
void PickupSpawn::ShrinkWhenMissed(float ahead) {
    // Full size lasts until about 0.83 behind the runner; at 2 behind, 1.5 - 1.2 leaves 0.3, and
    // from about 2.5 on it stays at 0.01.
    const float left = engine::clamp(1.5f + ahead * 0.6f, 0.01f, 1.0f);
    if (left == sizeLeft) return;
    // Taken only while still at full size; a later reading would be of the shrunken scale and the
    // shrinking would multiply.
    if (sizeLeft == 1) fullSize = Self->localScale();
    sizeLeft = left;
    Self->setLocalScale(fullSize * left);
}

bool PickupSpawn::canMagnet() {
    // Magnet and flight answers stick until the next enabling, while those of isAbsorb and isSkill
    // are worked out anew on each call. For a runner who isn't flying, isAbsorb is asked before
    // isSkill and both before the magnet. With absorbDis 20, a pickup 18 ahead and 3 aside is
    // about 18.2 away, under 25, and is pulled.
    if (isMagnet) return true;
    if (!playerCtrl) playerCtrl = PlayerControl::Instance();
    if (!playerCtrl || !playerCtrl->character) return false;
    if (isFly) return true;
    const Character& runner = *playerCtrl->character;
    if (!runner.isFly && !runner.isMagnet && !isAbsorb && !isSkill && !startMagnet) return false;
    const Vector3 way = Self->position() - playerCtrl->trans->position();
    const float ahead = dot(way, playerCtrl->trans->forward());
    if (runner.isFly) {
        if (ahead < 30) return isFly = true;
    } else if (isAbsorb) {
        return ahead < absorbDis && way.length() < 25;
    } else if (isSkill) {
        return ahead < 15;
    }
    isMagnet = startMagnet || (runner.isMagnet && way.length() < runner.magnetDis);
    return isMagnet;
}

bool PickupSpawn::IsChangeMusic() {
    return playerCtrl && playerCtrl->character->isMusic &&
           (Self->position() - playerCtrl->trans->position()).length() < activeDis;
}

// ---------------------------------------------------------------- contact

void PickupSpawn::onTriggerEnter(engine::Collider& other) {
    // A pickup that is pulled or in an effect ends by that route, so touching it on the way must
    // not collect it as well.
    if (canMagnet() || coinFlyEffect.ShowEffect() || coinShapeEffect->ShowEffect()) return;
    const std::string& tag = other.object().tag();
    if (tag == "Player" && !HasHit) {
        if (other.object().name() == "Cat") return;
        playerTransform = &other.object();
        OnContackPlayer();
    } else if (tag == "Troublemaker" || (tag == "Skill_Coin" && !isSkill && spawnID == pickupID::coin)) {
        OnContackTroublemaker();
    }
}

// HasHit makes further touches by the player or a troublemaker count for nothing until the next
// enabling.
void PickupSpawn::TakeOff() {
    setCollider(object(), false);
    startMagnet = false;
    HasHit = true;
}

void PickupSpawn::OnContackPlayer() {
    // Credits come before DestroySelf because they read state such as money, which is cleared when
    // the pickup is disabled.
    TakeOff();
    if (playerCtrl && playerCtrl->characterData) playerCtrl->characterData->debuffInfo->HitProp(spawnID);
    AddPickupData();
    DestroySelf();
}

bool PickupSpawn::OnContackTroublemaker() {
    if (canMagnet() || HasHit) return false;
    OnContackPleb();
    return true;
}

void PickupSpawn::OnContackPleb() {
    TakeOff();
    DestroySelf();
}

void PickupSpawn::DestroySelf() {
    playerTransform = nullptr;
    setEnabled(false);
    if (const Ref<SpawnManager> pools = SpawnManager::Instance())
        pools->PutbackSpawnObject(&object());
    else
        engine::destroy(&object());
    // Told last, when the pickup has already been handed back; the callback is moved to a local
    // first, so the call doesn't depend on the member.
    if (const ClearTelephoneFare told = std::move(_clearFare)) told(this);
}

}
