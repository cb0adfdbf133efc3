#pragma once

#include "game/engine.h"

#include <map>

namespace game {

// Flies straight ahead, then switches itself off for the next shot.
class WeaponBulletControl : public Component {
    DESCRIBED(WeaponBulletControl)
public:
    float bulletSpeed = 40;
    float bulletTime = 4; // left

protected:
    void onFrame() override;
};

// What the hero holds in his hand, and its shots.
class WeaponControl : public Component {
    DESCRIBED(WeaponControl)
public:
    static inline Ref<WeaponControl> instance;
    Ref<SceneObject> playerModelTrans, playerTrans;
    Ref<SceneObject> weaponObj;
    int32_t weaponInd = -1;
    bool hasWeapon = false;
    Ref<SceneObject> bulletParent, bulletStartPoint;
    int32_t bulletInd = -1; // kind
    bool hasBullet = false; // it fires
    float bulletGap = 1, bulletSpeed = 40, bulletTime = 4;
    std::map<int32_t, Ref<SceneObject>> bulletPrefabDic;                // by kind
    std::map<int32_t, std::vector<Ref<WeaponBulletControl>>> bulletDic; // made so far
    float bulletTimeCurr = 0;                                           // until the next shot

    // The first weapon with its bullets.
    void Init();
    void CreatWeapon(int32_t weaponIndVal);
    void SetBullet(int32_t bulletIndVal);
    void SetHasBullet(bool val) { hasBullet = val; }
    void HideWeapon();
    void PutAway();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void FindRunner();
    Ref<SceneObject> MakeWeapon() const;
    void FindMuzzle();
    Ref<WeaponBulletControl> TakeBullet();
    void Shoot();
};

}
