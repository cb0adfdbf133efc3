/*
 * Puts a weapon into the runner's hand and fires bullets from it. CreatWeapon hangs the model on
 * the hand, SetBullet looks for the muzzle on that model, and onFrame counts down to Shoot while
 * hasBullet is set and the game runs. Bullets are pooled by kind: one whose time is up switches
 * itself off, and TakeBullet hands it out again. CreatWeapon has to come before SetBullet, or
 * shots start from the runner's model instead of the muzzle.
 */
#include "game/skills/weapon_control.h"

#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(WeaponBulletControl, Component, FIELDS(bulletSpeed, bulletTime))
DESCRIBE(WeaponControl, Component,
         FIELDS(playerModelTrans, playerTrans, weaponObj, weaponInd, hasWeapon, bulletParent,
                bulletStartPoint, bulletInd, hasBullet, bulletGap, bulletSpeed, bulletTime, bulletTimeCurr)
             METHODS(Init, CreatWeapon, SetBullet, SetHasBullet, HideWeapon, PutAway))

void WeaponBulletControl::onFrame() {
    const float dt = engine::frame::delta();
    bulletTime -= dt;
    // The object is switched off and not destroyed, because TakeBullet looks for inactive bullets
    // to reuse.
    if (bulletTime <= 0)
        object().setActive(false);
    else
        object().move(object().forward() * (bulletSpeed * dt), false);
}

void WeaponControl::onWake() {
    instance = this;
    FindRunner();
}

void WeaponControl::onFirstFrame() {
    FindRunner();
}

void WeaponControl::FindRunner() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return;
    playerTrans = player->trans;
    playerModelTrans = player->shipsContrl ? player->shipsContrl->Boat : nullptr;
}

// ---------------------------------------------------------------- in the hand

void WeaponControl::Init() {
    CreatWeapon(0);
    SetBullet(0);
    hasBullet = true;
}

void WeaponControl::CreatWeapon(int32_t weaponIndVal) {
    weaponInd = weaponIndVal;
    if (weaponObj) {
        weaponObj->setActive(true);
        return;
    }
    if (weaponInd < 0) return;
    weaponObj = MakeWeapon();
    if (!weaponObj) return TobrinLog::Error("武器模型加载失败！！！");
    RunScope::hold({this, &WeaponControl::PutAway}, Until::End);
    hasWeapon = true;
    FindRunner();
    Ref<SceneObject> hand = PlayerModelController::FindChildByName(playerModelTrans, "weaponParent");
    if (!hand) {
        TobrinLog::Error("人物中找不到武器点", "weaponParent");
        hand = playerModelTrans;
    }
    // Parent first, then the local pose: cleared and at unit scale, the weapon sits exactly on the
    // hand's point, however its template was placed.
    weaponObj->setParent(hand, false);
    weaponObj->setLocalPosition({});
    weaponObj->setLocalRotation({});
    weaponObj->setLocalScale(Vector3::one());
}

Ref<SceneObject> WeaponControl::MakeWeapon() const {
    constexpr int32_t firstItem = static_cast<int32_t>(ItemIDCustom::WeaponStart);
    // The item helper counts from WeaponStart, so index 0 becomes WeaponStart itself, while a
    // number already that high passes unchanged. Without a helper the template is used, and those
    // count from one: index 0 loads Weapon/Weapon1.
    if (GameHelper::isFromLoading())
        if (auto* weapons = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::WeaponStart))
            return weapons->loadModle(weaponInd < firstItem ? weaponInd + firstItem : weaponInd).modelObj;
    const auto prefab = engine::resources::loadTemplate(engine::str("Weapon/Weapon", weaponInd + 1));
    return prefab ? &engine::clone(*prefab) : nullptr;
}

void WeaponControl::HideWeapon() {
    if (weaponObj) weaponObj->setActive(false);
    hasWeapon = false;
}

void WeaponControl::PutAway() {
    engine::destroy(weaponObj);
    weaponObj = nullptr;
    hasWeapon = hasBullet = false;
}

// ---------------------------------------------------------------- shots

void WeaponControl::SetBullet(int32_t bulletIndVal) {
    // Bullets hang on an object of their own, not on the weapon, so they don't swing with the hand
    // once fired.
    if (!bulletParent) bulletParent = &SceneObject::create("bulletParent");
    FindMuzzle();
    bulletInd = bulletIndVal;
}

void WeaponControl::FindMuzzle() {
    bulletStartPoint = weaponObj ? PlayerModelController::FindChildByName(weaponObj, "weaponStart") : nullptr;
    if (bulletStartPoint) return;
    if (weaponObj) TobrinLog::Error("武器中找不到发射点", "weaponStart");
    bulletStartPoint = playerModelTrans;
}

void WeaponControl::onFrame() {
    if (!hasBullet || !Master::IsGameRun()) return;
    bulletTimeCurr -= engine::frame::delta();
    if (bulletTimeCurr > 0) return;
    // The gap starts afresh and the overshoot is dropped, so a slow frame still fires one shot. As
    // the countdown begins at 0, the first shot comes without a wait.
    bulletTimeCurr = bulletGap;
    Shoot();
}

Ref<WeaponBulletControl> WeaponControl::TakeBullet() {
    auto& made = bulletDic[bulletInd];
    // Has to come before the search, which dereferences the entries and would meet bullets
    // destroyed in the meantime.
    std::erase_if(made, [](const auto& bullet) { return !bullet; });
    const auto idle =
        std::ranges::find_if(made, [](const auto& bullet) { return !bullet->object().activeSelf(); });
    if (idle != made.end()) return *idle;
    Ref<SceneObject>& prefab = bulletPrefabDic[bulletInd];
    if (!prefab) prefab = engine::resources::loadTemplate(engine::str("Bullet/Bullet", bulletInd + 1));
    if (!prefab) {
        TobrinLog::Error("找不到子弹");
        return {};
    }
    SceneObject& copy = engine::clone(*prefab, bulletParent);
    const Ref<WeaponBulletControl> bullet = copy.get<WeaponBulletControl>();
    if (bullet) return made.emplace_back(bullet);
    engine::destroy(&copy);
    TobrinLog::Error("子弹上尚不到控制器 WeaponBulletControl");
    return {};
}

void WeaponControl::Shoot() {
    if (bulletInd < 0 || !bulletStartPoint || !playerTrans) return;
    const Ref<WeaponBulletControl> bullet = TakeBullet();
    if (!bullet) return;
    // The place is the muzzle's but the direction is the runner's, so the hand's animation doesn't
    // turn the shot.
    bullet->object().setPose(bulletStartPoint->position(), playerTrans->rotation());
    // A reused bullet comes back with its time used up and would switch off on its next frame, so
    // both values are set before it is activated.
    bullet->bulletSpeed = bulletSpeed;
    bullet->bulletTime = bulletTime;
    bullet->object().setActive(true);
}

}
