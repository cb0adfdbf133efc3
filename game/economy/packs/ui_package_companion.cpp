/*
 * Opens the companions' pack, optionally together with a time reward and a level reward, and sells
 * it. Show() is the one way in: it puts the pack, the two rewards and the pay position into the
 * single instance and then calls Refresh(), which derives everything visible from these fields.
 * Opening from the store or by name passes no rewards. Paying ends in OnClose(), whatever the
 * result was.
 */
#include "game/economy/packs/ui_package_companion.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/ui_package_basic.h"
#include "game/levels/rewards/model_level_reward_button.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/timed/reward_time_item_button.h"
#include "game/ui/widgets/reward_reveal.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPackageCompanion, Component,
         FIELDS(m_listObjectIsNotGet, m_textIsGet, m_textPayfig, m_stringGet, m_stringGetNot,
                m_obejctRewardItem, m_objectRewardLevel, m_level, m_payPos, title, description, contents,
                price, stage, giftHeight) METHODS(Show, Refresh, OnClickBuy, OnClose, OpenedByName))

static void fromStore() {
    // Null rewards keep both reward buttons hidden and leave the stage at its full height.
    UIPackageCompanion::Show(PayPosCustom::商店界面, nullptr, nullptr, 0);
}
// Static objects, so the screen is registered before anything calls it by pack or by name.
static const PackPanels::Entry pack(UIPackageCompanion::c_pack, fromStore);
static const DeveloperScreens::Entry packageCompanionScreen(UIPackageCompanion::c_name, fromStore);

void UIPackageCompanion::onWake() {
    Panel::onWake();
    // Remembered before the first Refresh() changes it. Each refresh subtracts from this size and
    // not from the current one, so the stage doesn't get lower every time.
    if (stage) m_stageSize = stage->sizeDelta();
}

void UIPackageCompanion::OpenedByName() {
    fromStore();
}

// The pack is looked up before open(), so an unknown one logs an error and leaves no empty screen
// behind. Both rewards are overwritten even when they are null; otherwise a reused instance would
// show those of an earlier opening.
void UIPackageCompanion::Show(PayPosCustom payPos, const std::shared_ptr<RewardTimeItem>& timeReward,
                              const std::shared_ptr<ModelLevelReward>& levelReward, int32_t level) {
    const auto pack = PackageManager::instance().getPackConfigByItemID(c_pack);
    if (!pack) return engine::logError("There is no pack 121");
    open();
    UIPackageCompanion& screen = *instance;
    screen.m_config = pack;
    screen.m_payPos = payPos;
    screen.m_rewardTimeItem = timeReward;
    screen.m_levelReward = levelReward;
    screen.m_level = level;
    MusicManager::PlayPackageOpen(1);
    // Needed before Refresh(), which hands it to the price button.
    screen.m_payConfig = PayConfigManager::getPayConfig(screen.m_config->unlockPayID);
    screen.object().setLocalPosition(screen.object().localPosition() +
                                     Vector3(0, 0, UIPackageBasic::c_panelZ));
    if (screen.title) screen.title->text = GameHelper::GetStrByCHS(screen.m_config->Iitem()->name);
    if (screen.description)
        screen.description->text = GameHelper::GetStrByCHS(screen.m_config->Iitem()->description);
    if (screen.contents) screen.contents->Show(screen.m_config->listItemReward());
    screen.Refresh();
}

// Relies on the m_config that Show() has set. Can be repeated, since visibility, texts and sizes
// are set anew from the fields and not changed step by step.
void UIPackageCompanion::Refresh() {
    const bool isGet = m_config->isGet();
    for (const Ref<SceneObject>& object : m_listObjectIsNotGet) object->setActive(!isGet);
    const int32_t special = PackageConfigUI::s_isShowSpecialText();
    // Ownership wins over the special text. Of the special values just 1 and 2 give the text for
    // collecting; others leave the one for buying.
    m_textIsGet->text = GameHelper::GetStrByCHS(isGet                          ? m_stringGetNot
                                                : special == 1 || special == 2 ? "立即领取"
                                                                               : m_stringGet);
    if (m_obejctRewardItem) {
        // Hidden first when there is no reward, and init() runs only with a real one, so the
        // button isn't given null.
        m_obejctRewardItem->object().setActive(m_rewardTimeItem != nullptr);
        if (m_rewardTimeItem) m_obejctRewardItem->init(m_rewardTimeItem);
    }
    if (m_objectRewardLevel) {
        m_objectRewardLevel->object().setActive(m_levelReward != nullptr);
        if (m_levelReward) m_objectRewardLevel->init(m_levelReward, m_level);
    }
    const int gifts = (m_rewardTimeItem ? 1 : 0) + (m_levelReward ? 1 : 0);
    // With a height of 600 and a giftHeight of 80, one reward leaves 520 and two leave 440. The
    // width stays.
    if (stage) stage->setSizeDelta(m_stageSize - Vector2(0, giftHeight * static_cast<float>(gifts)));
    if (m_textPayfig) m_textPayfig->text = "";
    if (price)
        price->init(
            m_payConfig, [isGet] { return !isGet; }, m_stringGet, m_stringGetNot, TypeButtonPay::Unlock, 0);
}

// An owned pack is ignored without a tip. The result of the payment isn't looked at: the screen
// closes after a refusal as well.
void UIPackageCompanion::OnClickBuy() {
    if (m_config->isGet()) return;
    const auto done = [this](bool) { OnClose(); };
    GameHelper::dealPay(m_config, DealReason::Unlock, {this, done}, static_cast<int32_t>(PayPosCustom::AUTO),
                        static_cast<int32_t>(LogPageId::None));
}

void UIPackageCompanion::OnClose() {
    close();
    PackagePushManage::resetPayPos();
}

}
