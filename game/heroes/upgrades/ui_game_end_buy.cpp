/*
 * A variant of the strengthen screen with a panel and an instance of its own, opened and hidden by
 * name through UIManager. Button, texts and preview come from UIStrenthen, while the model and the
 * closing are replaced here.
 */
#include "game/heroes/upgrades/ui_game_end_buy.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIGameEndBuy, UIStrenthen, METHODS(Show, OnClickBuyLog))

static const DeveloperScreens::Entry gameEndBuyScreen(UIGameEndBuy::c_name1, [] {
    UIGameEndBuy::Show(EquipmentManage::instance().IData().at(0), {}, true);
});

void UIGameEndBuy::Show(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback,
                        bool other) {
    // The panel has to come first: init runs on the instance, which onWake sets.
    GameHelper::ShowPanelPoor(UIManager::instance, c_name1, 0);
    instance->init(payData, callback, other, -1);
}

void UIGameEndBuy::onWake() {
    // Separate from the instance that UIStrenthen::Show and Hide work with.
    instance = this;
    ItemScreen::onWake();
}

void UIGameEndBuy::RefreshModel() {
    // An owned record shows one stage ahead, up to the last: with a maximum of 3, stage 1 shows 2
    // and stage 3 stays 3. One not owned shows stage 0.
    const int32_t next = std::min(GameHelper::getRebornCount(*m_data) + 1, m_data->getRebornMaxCount());
    m_model->init(m_data->Iitem(), false, m_data->isGet() ? next : 0, true);
    m_model->SetParticalSystem(2);
}

void UIGameEndBuy::OnClose() {
    GameHelper::HidePanelPoor(UIManager::instance, c_name1, false);
    // The callback is taken out before it runs, so if it opens this screen again, the new callback
    // isn't wiped.
    std::exchange(m_callback, {})(false);
}

void UIGameEndBuy::OnClickBuyLog() {
    // Logs the label the button has at the click, which tells an unlock from an upgrade.
    GameHelper::sendLogButton("结算推送界面", m_buttonUnlockUpgrade->m_labelButton->text, "");
}

}
