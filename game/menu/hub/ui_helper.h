#pragma once

#include "game/economy/types.h"
#include "game/engine.h"

#include "engine/scene/event.h"

#include <utility>
#include <vector>

namespace game {

// Shortcuts for the buttons of any screen:
//     <UIHelper/> … tap="/UIHelper.OnClickStore"
class UIHelper : public Component {
    DESCRIBED(UIHelper)
public:
    engine::Event<> onEvent, onEvent1, onEvent2;
    PayPosCustom m_payPos = PayPosCustom::VIP界面; // for the logs of the companions' pack

    // One of the packs that aren't owned. With none left only `isForse` shows one.
    static void ShowRandomPackage(bool isForse);
    static void OnClickRandomPackageOnline();

    void ExecuteEvent() { onEvent(); }
    void ExecuteEvent1() { onEvent1(); }
    void ExecuteEvent2() { onEvent2(); }

    // --- screens
    void OnClickStore();
    void OnClickVIP();
    void OnClickUpgrade();
    void OnClickUpgradeInGame() { OnClickUpgrade(); }
    void OnClickStrenth();
    void OnClickPetSkill(); // of a pet that can be had or improved
    void OnClickMapRegistered();
    void OnClickTask();
    void onClickNothing(); // "not open yet"

    // --- the operator's pages
    void OnClickWeb();
    void OnClickActivity();
    void OnClickActivityInter();

    // --- packs
    void OnClickPageagePos(int32_t pos);
    void OnClickMapWing();
    void OnClickMapWingFloat();
    void OnClickStrenthBottom();
    void OnClickPackageRole();
    void OnClickPackageCompanion();
    void OnClickPackagePet();
    void OnClickPackageMech();
    void OnClickPackageWaistBand();
    void OnClickpackagePembaPack();
    void OnClickPackageIronvale();
    void OnClickPackageLucky();
    void OnClickRandomPackage() { ShowRandomPackage(true); }
    void OnClickRandomRoleCompaionPackage();
    void OnClickAcitivityDiamond();

    void onClickExitingEvents() {}
    void onClickGift() {}
    void OnClickRank() {}
    void OnClickUpgradeShip() {}

private:
    using Button = void (UIHelper::*)();
    void pressOne(const std::vector<std::pair<int32_t, Button>>& buttons); // each with its pack
};

}
