/*
 * Shows what the VIP card would add to a level and offers the card for sale. init hands over the
 * level's message and Refresh draws from it; a purchase is noticed through the item count
 * listener, which plays the animation and then refreshes. The card is looked up anew each time and
 * may be missing.
 */
#include "game/levels/rewards/ui_reward_model_level_vip.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/levels/table/model_level_message.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIRewardModelLevelVIP, Component,
         FIELDS(m_textName, m_stringVIPFormat, m_listRewardVIP, m_Fduration, m_button, m_stringUnlockVIP,
                m_animation, m_FrefreshDelay) METHODS(Refresh, OnClickBuyVIP))

std::shared_ptr<VipMessage> UIRewardModelLevelVIP::card() {
    return GameHelper::getDataByItemID<VipMessage>(VIPManager::instance(), static_cast<int32_t>(ItemID::VIP));
}

// Listens while enabled, so the listener has to be removed again in onDisabled.
void UIRewardModelLevelVIP::onEnabled() {
    GameHelper::addListenerCount({this, &UIRewardModelLevelVIP::OnCount});
}

void UIRewardModelLevelVIP::onDisabled() {
    GameHelper::removeListenerCount({this, &UIRewardModelLevelVIP::OnCount});
}

void UIRewardModelLevelVIP::OnCount(int32_t itemID) {
    if (itemID != static_cast<int32_t>(ItemID::VIP)) return;
    if (m_animation) m_animation->restart();
    // The method is given by name, so renaming Refresh means changing this text too. The delay
    // gives the animation time before the texts and cells change.
    callLater("Refresh", m_FrefreshDelay);
}

void UIRewardModelLevelVIP::init(const std::shared_ptr<ModelLevelMessage>& message) {
    m_message = message;
    Refresh();
}

void UIRewardModelLevelVIP::Refresh() {
    // Reached when a purchase is reported before init has supplied a message.
    if (!m_message) return;
    const std::string name = ItemManager::instance->GetItem(ItemID::VIP)->name;
    m_textName->text =
        engine::format(GameHelper::GetStrByCHS(m_stringVIPFormat), GameHelper::GetStrByCHS(name));
    showRewards(m_listRewardVIP, m_message->getVIPRewardByVIPLevel(1), m_Fduration);
    // The button is optional; the name and rewards above are drawn without it.
    if (!m_button) return;
    const auto vip = card();
    // Hidden when there is no card to sell.
    m_button->object().setActive(vip != nullptr);
    // The callback holds its own reference to the card and asks isGet when it is called, so it
    // sees a purchase made after this point.
    if (vip)
        m_button->init(
            vip->getPayConfigIDUnlock(), [vip] { return !vip->isGet(); }, m_stringUnlockVIP, "已拥有",
            TypeButtonPay::Unlock, 0);
}

void UIRewardModelLevelVIP::OnClickBuyVIP() {
    // Asks again at the click, so a card that is already owned is not paid for twice.
    if (const auto vip = card(); vip && !vip->isGet())
        GameHelper::dealPay(vip, DealReason::Unlock, {}, static_cast<int32_t>(PayPosCustom::AUTO), 10000);
}

}
