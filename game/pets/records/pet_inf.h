/*
 * Keeps pet code apart from the rest of the game: it calls the abstract class, and the object
 * behind it is the one given to PetManager::Initialize. When none is given, PetManager makes the
 * default one, which needs nothing else to be set up. The full implementation derives from the
 * default and replaces just the calls it can connect.
 */
#pragma once

#include "game/engine.h"

namespace game {

// What pets ask of the rest of the game.
class PetInf {
    DESCRIBED(PetInf)
public:
    virtual ~PetInf() = default;
    // A pure method added here needs a body in DefaultPetInfImpl too, or that class turns abstract
    // and PetManager can no longer create it.
    virtual void AddCoin() = 0;
    virtual void AddDiamond() = 0;
    virtual void ShowNoticeUI(const std::string& message, int32_t itemId, int32_t depth) = 0;
    virtual std::string GetSkillName(int32_t skillId) = 0;
    virtual float GetSkillCDTime(int32_t skillId, int32_t evoLevel) = 0;
    virtual bool GetShowFinger() = 0;
    virtual void OpenShop() = 0;
    virtual int32_t getWeaponId(int32_t itemID) = 0;
    virtual void PlaySelectPet(int32_t petId) = 0;
    virtual int32_t getWeaponIndex(int32_t roleId) = 0;
    virtual bool isWeaponMax() = 0;
    virtual void PlayDanChouEnd() = 0;
    virtual void PlayTenChouStart() = 0;
    virtual void showWeapon(int32_t roleId, SceneObject* parent) = 0;
    virtual void refreshWeaponPage() = 0;
    virtual void UpdateBeforeWeapon(int32_t weaponId) = 0;
};

// Without the rest of the game. Says so.
class DefaultPetInfImpl : public PetInf {
    DESCRIBED(DefaultPetInfImpl)
public:
    void AddCoin() override;
    void AddDiamond() override;
    // PetInfImpl does not override this, so a notice shows nothing with either class.
    void ShowNoticeUI(const std::string&, int32_t, int32_t) override {}
    std::string GetSkillName(int32_t skillId) override;
    float GetSkillCDTime(int32_t skillId, int32_t evoLevel) override;
    bool GetShowFinger() override { return true; }
    void OpenShop() override;
    int32_t getWeaponId(int32_t) override { return -1; }
    void PlaySelectPet(int32_t) override {}
    int32_t getWeaponIndex(int32_t) override { return -1; }
    bool isWeaponMax() override { return false; }
    void PlayDanChouEnd() override {}
    void PlayTenChouStart() override {}
    void showWeapon(int32_t, SceneObject*) override {}
    void refreshWeaponPage() override {}
    void UpdateBeforeWeapon(int32_t) override {}
};

// With it.
class PetInfImpl : public DefaultPetInfImpl {
    DESCRIBED(PetInfImpl)
public:
    void AddCoin() override;
    void AddDiamond() override;
    std::string GetSkillName(int32_t skillId) override;
    float GetSkillCDTime(int32_t skillId, int32_t evoLevel) override;
    bool GetShowFinger() override;
    void OpenShop() override;
    // Whatever the role, the index is 1 here and -1 in the default. getWeaponId is not overridden
    // and stays at -1.
    int32_t getWeaponIndex(int32_t) override { return 1; }
};

}
