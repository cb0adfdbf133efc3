/*
 * Drives the pack buttons of a screen: it shows the hero and mech buttons while those packs are
 * missing and opens the matching panel on a click. Waking sets the buttons and starts listening
 * for level changes; a change that concerns one of the listed packs or a twin refreshes them.
 */
#include "game/economy/packs/ui_main_package_helper.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_items.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/ui_package_mech.h"
#include "game/economy/packs/ui_package_month.h"
#include "game/economy/store/store_ui.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIMainPackageHelper, Component,
         FIELDS(m_objectRole, m_objectMech, m_objectMonth)
             METHODS(Refresh, OnClickRole, OnClickMech, OnClickWing, OnClickMonth, OnClickStore))

namespace {

constexpr int32_t heroes = 120, wings = 124, mechs = 126, belt = 128;

void showWhileMissing(const Ref<SceneObject>& button, int32_t itemID) {
    const auto pack = PackageManager::instance().getPackConfigByItemID(itemID);
    // A pack that isn't in the table hides its button, as an owned one does.
    if (button) button->setActive(pack && !pack->isGet());
}

}

void UIMainPackageHelper::onWake() {
    Refresh();
    // Set here only; Refresh() leaves this button alone.
    if (m_objectMonth)
        m_objectMonth->setActive(GameHelper::isCardCU() ||
                                 (GameHelper::isCardCT() && !GameHelper::isChannelCU()));
    GameHelper::addListenerLevel({this, &UIMainPackageHelper::OnLevel});
}
void UIMainPackageHelper::onRemoved() {
    // Takes the same object and method as in onWake(), so that the listener list doesn't keep a
    // call into a removed component.
    GameHelper::removeListenerLevel({this, &UIMainPackageHelper::OnLevel});
}

void UIMainPackageHelper::Refresh() {
    showWhileMissing(m_objectRole, heroes);
    showWhileMissing(m_objectMech, mechs);
}

void UIMainPackageHelper::OnLevel(int32_t itemID) {
    for (const int32_t pack : {heroes, wings, mechs, belt})
        if (PackageManager::instance().holdSame(itemID, pack)) return Refresh();
}

void UIMainPackageHelper::OnClickRole() {
    UIPackageRole::Show();
}

void UIMainPackageHelper::OnClickMech() {
    UIPackageMech::Show();
}

void UIMainPackageHelper::OnClickWing() {
    GameHelper::sendLogButton("选人界面", "超级觉醒", "");
    UIPackageWing::Show();
}

void UIMainPackageHelper::OnClickMonth() {
    // When both kinds of card are on, the CU one wins.
    GameHelper::isCardCU() ? UIPackageMonth::Show() : UIPackageMonthCT::Show();
}

void UIMainPackageHelper::OnClickStore() {
    StoreUI::Show();
}

}
