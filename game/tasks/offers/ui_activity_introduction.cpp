/*
 * Introduces one activity and starts it through the callback given to Show. init stores type and
 * callback and Refresh fills the page from m_type, with the reward rows for Shoot alone and the
 * tries and price for Fish alone. OnClickStartGame checks the level or takes a free try or the
 * price, while the VIP button asks for VIP instead; both end in start, which closes the panel and
 * runs the callback once. The count of used tries is kept by day through GameHelper, so it
 * outlives the panel.
 */
#include "game/tasks/offers/ui_activity_introduction.h"

#include "game/app/data_controller.h"
#include "game/bosses/fight/boss_system.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/vip_manager.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/menu/models/model_button.h"
#include "game/ui/animation/tween_pop.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIActivityIntroduction, AutoFitLanguage,
         FIELDS(m_type, m_textName, m_stringFish, m_stringShoot, m_stringRun, m_listObjectActivity,
                m_textFishCount, m_stringFishFormat, m_buttonFish, m_objectFishGame, m_objectFishVIP,
                m_vec3One, m_vec3Two, m_listRewardItem0, m_listRewardItem1, m_listRewardItem2,
                m_listRewardItem3, m_vec3Reward0, m_vec3Reward1, m_vec3Reward2, m_vec3Reward3, m_FOffset,
                m_tweenPop, advice)
             METHODS(Refresh, m_IFishCount, setM_IFishCount, m_IFishCountMax, OnClickStartGame,
                     OnClickStartGameVIPFish, OnEnablef, OnDisablef, OnClickBossLog, OnClose, OpenedByName,
                     Show, init, RefreshName, RefreshIntroduction, RefreshBossRewards, RefreshFishCount,
                     RefreshButton, getFishPayConfig) RECORDS(m_fishPayConfig, callback_showItem))

static const DeveloperScreens::Entry activityIntroductionScreen(UIActivityIntroduction::c_name, [] {
    UIActivityIntroduction::Show(TypeActivity::Fish, {});
});
static constexpr char triesKey[] = "UIActivity_introduction_freeCount";

void UIActivityIntroduction::onWake() {
    // The start positions are read here, before RefreshBossRewards can lay out the rows; read
    // later, they could already include a shift.
    Panel::onWake();
    m_vec3Reward0 = m_listRewardItem0.at(0)->object().localPosition();
    m_vec3Reward1 = m_listRewardItem1.at(0)->object().localPosition();
    m_vec3Reward2 = m_listRewardItem2.at(0)->object().localPosition();
    m_vec3Reward3 = m_listRewardItem3.at(0)->object().localPosition();
    advice->choose = {this, &UIActivityIntroduction::callback_showItem};
}

void UIActivityIntroduction::Show(TypeActivity type, const CallBack_Void& callback) {
    // The panel is opened first because init and the pop animation work on instance.
    open();
    instance->init(type, callback);
    instance->m_tweenPop->init();
}

void UIActivityIntroduction::OpenedByName() {
    // Uses the type the panel already has and an empty callback, as no caller is there to give
    // one.
    init(m_type, {});
    m_tweenPop->init();
}

void UIActivityIntroduction::init(TypeActivity type, const CallBack_Void& callback) {
    m_type = type;
    m_callback = callback;
    // A new opening may start again; without this the flag left by the last start would block both
    // buttons.
    hasStarted = false;
    Refresh();
}

void UIActivityIntroduction::Refresh() {
    RefreshName();
    RefreshIntroduction();
    RefreshBossRewards();
    RefreshFishCount();
    RefreshButton();
    // Comes last, when m_type is settled, because callback_showItem chooses by it.
    advice->init();
}

void UIActivityIntroduction::RefreshName() {
    // The order must follow TypeActivity: Fish 0, Shoot 1, Run 2.
    const std::string* names[] = {&m_stringFish, &m_stringShoot, &m_stringRun};
    m_textName->text = GameHelper::GetStrByCHS(*names[static_cast<size_t>(m_type)]);
}

void UIActivityIntroduction::RefreshIntroduction() {
    // Shows the one object whose index equals the type, so the list must keep the order of the
    // enum as well.
    for (size_t i = 0; i < m_listObjectActivity.size(); ++i)
        show(m_listObjectActivity[i], i == static_cast<size_t>(m_type));
}

void UIActivityIntroduction::RefreshBossRewards() {
    if (m_type != TypeActivity::Shoot) return;
    const struct {
        std::vector<Ref<RewardItemUI>>& cells;
        Vector3 start;
    } rows[] = {{m_listRewardItem0, m_vec3Reward0},
                {m_listRewardItem1, m_vec3Reward1},
                {m_listRewardItem2, m_vec3Reward2},
                {m_listRewardItem3, m_vec3Reward3}};
    const BossSystem& bosses = BossSystem::instance();
    // There are four rows on the page, so six rewards from BossSystem would fill four, and two
    // would fill the first two and leave the others untouched.
    const int32_t count = std::min(bosses.getRewardCount(), static_cast<int32_t>(std::size(rows)));
    for (int32_t i = 0; i < count; ++i) {
        // Put back to the start first, so that repeated refreshes lay the row out from the same
        // place and don't add up.
        rows[i].cells.at(0)->object().setLocalPosition(rows[i].start);
        showRewards(rows[i].cells, bosses.getRewardItem(i), m_FOffset);
    }
}

// ---------------------------------------------------------------- fishing

int32_t UIActivityIntroduction::m_IFishCount() {
    return GameHelper::getCountToday(triesKey, 0);
}
void UIActivityIntroduction::setM_IFishCount(int32_t count) {
    GameHelper::saveCountToday(triesKey, count);
}
int32_t UIActivityIntroduction::m_IFishCountMax() {
    return DataController::instance->GetFishCount();
}

std::shared_ptr<PayConfigItem> UIActivityIntroduction::m_fishPayConfig() {
    // Looked up on first use and kept with the panel; a lookup that gave nothing is tried again
    // next time.
    if (!_fishConfig) _fishConfig = PayConfigManager::getPayConfig(getFishPayConfig());
    return _fishConfig;
}

void UIActivityIntroduction::RefreshFishCount() {
    if (m_type != TypeActivity::Fish) return;
    const CallBack_Bool_V always = [] { return true; };
    const int32_t most = m_IFishCountMax();
    // With 3 tries a day and 1 used, the format gets 2 and 3. With 3 used, 3 < 3 fails, so the
    // text is emptied and the button below gets the price.
    m_textFishCount->text =
        isFree() ? engine::format(GameHelper::GetStrByCHS(m_stringFishFormat), most - m_IFishCount(), most)
                 : "";
    // A null config stands for a free try here.
    m_buttonFish->init(isFree() ? nullptr : m_fishPayConfig(), always, "捕鱼", "捕鱼", TypeButtonPay::None,
                       0);
}

void UIActivityIntroduction::RefreshButton() {
    if (m_type != TypeActivity::Fish) return;
    // The VIP button appears when the tries are used up, and the start button moves to its second
    // place at the same time.
    m_objectFishGame->setLocalPosition(isFree() ? m_vec3One : m_vec3Two);
    show(m_objectFishVIP, !isFree());
}

// ---------------------------------------------------------------- starting

void UIActivityIntroduction::OnClickStartGame() {
    // Checked before anything is paid; start has the same guard, but by then a second tap would
    // have cost another try or the price.
    if (hasStarted) return;
    // Opens from a count of 3. hasStarted stays false on this way out, so the button works again
    // later.
    if (m_type == TypeActivity::Shoot && ItemManager::instance->GetItem(ItemID::GameLevel)->Count() <= 2)
        return GameHelper::ShowAlertTip("通过关卡第三关后开启!");
    if (m_type == TypeActivity::Fish) {
        const auto price = m_fishPayConfig();
        if (isFree())
            setM_IFishCount(m_IFishCount() + 1);
        else if (!price || !Cost::inCurrency(*price).takeOrOfferMore())
            return;
    }
    start();
}

void UIActivityIntroduction::OnClickStartGameVIPFish() {
    // The VIP way uses neither a free try nor the price.
    if (!VIPManager::isVip()) return UIVIP::Show(-1, 500, {});
    start();
}

void UIActivityIntroduction::start() {
    if (std::exchange(hasStarted, true)) return;
    // Moved out before close, so the callback no longer depends on the panel's field and can't be
    // run from it again.
    const CallBack_Void callback = std::exchange(m_callback, {});
    close();
    callback();
}

void UIActivityIntroduction::OnEnablef() {
    m_tweenPop->init();
}

// Picks from the family that goes with the activity: companions for Run, equipment for Shoot,
// backpacks for Fish. Records that can be unlocked come first, then those that can be upgraded,
// and with neither the current role's record is given, so pick never sees an empty list.
std::shared_ptr<IPayData> UIActivityIntroduction::callback_showItem() const {
    IManager* family = m_type == TypeActivity::Run     ? static_cast<IManager*>(&CompanionManager::instance())
                       : m_type == TypeActivity::Shoot ? static_cast<IManager*>(&EquipmentManage::instance())
                                                       : static_cast<IManager*>(&BackpackManager::instance());
    IManager::Records records = GameHelper::getListAvailableUnlock(*family);
    if (records.empty()) records = GameHelper::getListAvailableUpgrade(*family);
    if (records.empty()) return GameHelper::getDataCurrent(RoleManager::instance());
    return engine::random::pick(records);
}

}
