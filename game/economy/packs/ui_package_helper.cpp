/*
 * Keeps a button visible only while its pack isn't owned, and can pick one button out of several
 * for a screen to offer. Each button refreshes itself on waking and then follows the changes of
 * counts and levels until it is removed.
 */
#include "game/economy/packs/ui_package_helper.h"

#include "game/core/helper/game_helper_items.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(UIPackageHelper, Component, FIELDS(m_itemID, m_ratio, m_close) METHODS(isGet, Refresh, OnClick))

void UIPackageHelper::onWake() {
    Refresh();
    GameHelper::addListenerCount({this, &UIPackageHelper::OnCount});
    GameHelper::addListenerLevel({this, &UIPackageHelper::OnCount});
}
void UIPackageHelper::onRemoved() {
    // Must name the same object and method as in onWake(), so that no listener is left pointing to
    // a removed button.
    GameHelper::removeListenerCount({this, &UIPackageHelper::OnCount});
    GameHelper::removeListenerLevel({this, &UIPackageHelper::OnCount});
}

// A pack that can't be found counts as owned, so its button stays hidden. A failed lookup isn't
// remembered and is tried again at the next call.
bool UIPackageHelper::isGet() {
    if (!m_config)
        m_config = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), m_itemID);
    return !m_config || m_config->isGet();
}

void UIPackageHelper::Refresh() {
    if (!m_close) object().setActive(!isGet());
}

// A change to the pack itself may show or hide the button; a change to something else can only
// hide it.
void UIPackageHelper::OnCount(int32_t itemID) {
    if (PackageManager::instance().holdSame(itemID, m_itemID)) return Refresh();
    if (!m_close && isGet()) object().setActive(false); // the last of its things came singly
}

void UIPackageHelper::OnClick() {
    PackPanels::open(m_itemID);
}

bool UIPackageHelper::ShowOne(const std::vector<Ref<UIPackageHelper>>& buttons) {
    std::vector<Ref<UIPackageHelper>> offers;
    float all = 0;
    for (const Ref<UIPackageHelper>& button : buttons) {
        // Hidden first, whatever m_close says, so that at most one of them is visible at the end.
        button->object().setActive(false);
        if (button->isGet()) continue;
        offers.push_back(button);
        all += button->m_ratio;
    }
    if (offers.empty()) return false;
    // The ratios are weights. With 1 and 3 the draw lies between 0 and 4: 0.5 picks the first,
    // while 2.5 passes it, leaves 1.5 and picks the second. The last offer is taken without a
    // comparison, so a draw at the upper end still finds one.
    float draw = engine::random::range(0.f, all);
    size_t chosen = 0;
    while (chosen + 1 < offers.size() && draw >= offers[chosen]->m_ratio) draw -= offers[chosen++]->m_ratio;
    offers[chosen]->object().setActive(true);
    return true;
}

}
