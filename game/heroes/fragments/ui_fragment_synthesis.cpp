/*
 * Shows how far the player's fragments go towards one unlock or upgrade, and carries out the deal
 * when they are spent. init takes the record and the kind of deal, looks up the price row and
 * draws everything; Refresh works from those three fields. OnClickGet pays and hands the target
 * level to the record's dealSuccess, and OnLevel redraws when a new level is reported for that
 * record's item.
 */
#include "game/heroes/fragments/ui_fragment_synthesis.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/describe.h"
#include "engine/device/preferences.h"
#include "engine/ui/image.h"

#include <algorithm>

namespace game {

DESCRIBE(UIFragmentSynthesis, AutoFitLanguage,
         FIELDS(m_model, m_listReward, m_button, m_stringPay, m_stringGet)
             METHODS(Refresh, OnClickGet, OnClose))

static const DeveloperScreens::Entry fragmentSynthesisScreen(UIFragmentSynthesis::c_name, [] {
    UIFragmentSynthesis::openOnTop();
    UIFragmentSynthesis::instance->init(RoleManager::instance().getRoleAttr(101), TypeButtonPay::Unlock);
});

// Pairs with onDisabled, so the panel listens for level changes only while it is enabled.
void UIFragmentSynthesis::onEnabled() {
    GameHelper::addListenerLevel({this, &UIFragmentSynthesis::OnLevel});
}

void UIFragmentSynthesis::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIFragmentSynthesis::OnLevel});
}

void UIFragmentSynthesis::OnLevel(int32_t itemID) {
    if (m_data && m_data->Iitem()->itemId == itemID) Refresh();
}

void UIFragmentSynthesis::init(const std::shared_ptr<IPayData>& payData, TypeButtonPay type) {
    m_data = payData;
    m_type = type;
    // priceRow reads m_data and m_type, so both are set first.
    m_payItem = PayConfigManager::getPayConfig(priceRow());
    Refresh();
}

int32_t UIFragmentSynthesis::priceRow() const {
    switch (m_type) {
    case TypeButtonPay::Unlock:
        return m_data->getPayConfigIDUnlock();
    case TypeButtonPay::QuickUpgrade:
        return m_data->getPayConfigIDQuickUpgrade();
    case TypeButtonPay::QuickReborn:
        return m_data->getPayConfigIDQuickReborn();
    case TypeButtonPay::Upgrade:
    case TypeButtonPay::Reborn:
        return m_data->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*m_data));
    case TypeButtonPay::None:
        break;
    }
    return -1;
}

// Also serves as the button's condition, so its label and the check in OnClickGet follow the same
// rule.
bool UIFragmentSynthesis::isPossible() const {
    switch (m_type) {
    case TypeButtonPay::Unlock:
        return !m_data->isGet();
    case TypeButtonPay::QuickUpgrade:
    case TypeButtonPay::Upgrade:
    case TypeButtonPay::Reborn:
        return !GameHelper::isMaxLevel(*m_data);
    case TypeButtonPay::QuickReborn:
        return !GameHelper::isRebornMax(*m_data);
    case TypeButtonPay::None:
        break;
    }
    return true;
}

void UIFragmentSynthesis::Refresh() {
    RefreshCells();
    RefreshModel();
    RefreshButton();
}

void UIFragmentSynthesis::RefreshCells() {
    // An empty list has to stop here, as the price is divided by its size below.
    if (!m_payItem || m_listReward.empty()) return;
    const auto cells = static_cast<int32_t>(m_listReward.size());
    // Rounds up so that the cells together cover the price: 50 fragments in 4 cells give (50 + 3)
    // / 4 = 13 each.
    const int32_t perCell = (m_payItem->priceInFragment + cells - 1) / cells;
    const int32_t owned = ItemManager::instance->GetItem(m_payItem->buyInFragmentId)->Count();
    int32_t shown = 0;
    for (const Ref<RewardItemUI>& cell : m_listReward) {
        // With 30 owned and 13 a cell, the counts are 13, 13, 4 and 0; the last is 30 - 39 = -9,
        // raised to 0.
        const int32_t count = std::clamp(owned - shown, 0, perCell);
        const bool isFilled = shown < owned;
        cell->init(m_payItem->buyInFragmentId, count, isFilled ? "X{0}" : "", false);
        for (const auto& image : cell->object().getAllBelow<engine::Image>())
            image->color = isFilled ? Color::white() : Color(0.8f, 0.8f, 0.8f, 1);
        // Grows by a whole cell even if this one is part full: shown then passes owned, and the
        // later cells turn grey.
        if (isFilled) shown += perCell;
    }
}

void UIFragmentSynthesis::RefreshModel() {
    if (m_model && m_data) m_model->init(m_data->Iitem(), false, 0, true);
}

void UIFragmentSynthesis::RefreshButton() {
    if (m_button)
        m_button->init(m_payItem, {this, &UIFragmentSynthesis::isPossible}, m_stringPay, m_stringGet, m_type,
                       0);
}

void UIFragmentSynthesis::OnClickGet() {
    if (m_type == TypeButtonPay::None || !isPossible()) return;
    // Lives until the method returns, so it spans both the spending and the deal.
    const auto saved = engine::preferences().group();
    // UseItem comes last in the condition, so fragments are taken only with a price row and a
    // fragment ID. If it fails, nothing is granted.
    if (!m_payItem || m_payItem->buyInFragmentId == -1 ||
        !ItemManager::instance->UseItem(m_payItem->buyInFragmentId, m_payItem->priceInFragment))
        return;
    // A quick upgrade goes to this level and a quick rebirth one above it: 10 gives 10 and 11. A
    // single step goes by the present level instead.
    const int32_t top = GameHelper::getRebornLevel(*m_data);
    switch (m_type) {
    case TypeButtonPay::Unlock:
        return m_data->dealSuccess(DealReason::Unlock, m_data->getMinLevel());
    case TypeButtonPay::QuickUpgrade:
        return m_data->dealSuccess(DealReason::Upgrade, top);
    case TypeButtonPay::QuickReborn:
        return m_data->dealSuccess(DealReason::Upgrade, top + 1);
    case TypeButtonPay::Upgrade:
    case TypeButtonPay::Reborn:
        return m_data->dealSuccess(DealReason::Upgrade, GameHelper::getLevel(*m_data) + 1);
    case TypeButtonPay::None:
        break;
    }
}

}
