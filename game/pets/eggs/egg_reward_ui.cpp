/*
 * Shows what a draw brought and, after ten, turns fragments into the wanted item. Show copies the
 * draw into the panel, and init takes one of two paths: a single reward is filled in at once,
 * while ten go to m_reveal and wait for callback_shown. isShowingTen and readyTime hold the
 * progress, and isRevealing reads both so that OpenEggUI can hold back further draws. The buttons
 * lead back to OpenEggUI, and onDisabled runs the callback that Show was given.
 */
#include "game/pets/eggs/egg_reward_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/stage_name.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/eggs/open_egg_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_reveal.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(EggRewardUI, AutoFitLanguage,
         FIELDS(m_listObjectOne, m_listObjectTen, m_objectFinalShow, m_buttonOne, m_buttonTen, m_stringOneBuy,
                m_stringOneFree, m_stringTenFree, m_stringTenBuy, m_spriteOne, m_labelOne, m_reveal, m_model,
                m_stringLack, m_listGet, m_listGetNot, m_labelLack)
             METHODS(isRevealing, OnClickOne, OnClickTen, Refresh, OnClose, callback_shown, playMusicDanChou))

namespace {

constexpr double oneTime = 0.4;

}

void EggRewardUI::Show(const OpenEggParam& param, const OpenEggInfo& info, const Items& rewards, EggType type,
                       const CallBack_Void& callback) {
    openOnTop();
    EggRewardUI& panel = *instance;
    panel.m_eggParam = param;
    panel.m_eggInfo = info;
    panel.m_eggRewards = rewards;
    panel.m_eggType = type;
    panel.m_callback = callback;
    panel.init();
    panel.Refresh();
}

bool EggRewardUI::isRevealing() {
    // A single reward shown at 10.0 seconds counts as appearing until 10.4; ten count for as long
    // as isShowingTen is set.
    return instance && instance->object().isActive() &&
           (instance->isShowingTen || engine::frame::realtime() < instance->readyTime);
}

void EggRewardUI::init() {
    const bool isOne = m_eggType == EggType::Normal;
    show(m_objectFinalShow, false);
    show(m_listObjectOne, isOne);
    show(m_listObjectTen, !isOne);
    // Set before m_reveal starts, because callback_shown does nothing while this is false.
    isShowingTen = !isOne;
    if (!isOne) return m_reveal->Show(m_eggRewards);
    readyTime = engine::frame::realtime() + oneTime;
    // Needs at least one reward; OpenEggUI::openEgg doesn't call Show with an empty list.
    const Item& reward = *m_eggRewards[0];
    GameHelper::SetSpriteCustom(m_spriteOne, GameHelper::splitByIndex(reward.spriteName, 0, '|'));
    m_labelOne->text = engine::str(GameHelper::GetStrByCHS(stageName(reward)), " × ", reward.Count());
    MusicManager::PlayOneShotUI("getRewardClip");
}

void EggRewardUI::Refresh() {
    const CallBack_Bool_V isPriced = [] { return true; };
    m_buttonOne->init(m_eggInfo.configNormalId, isPriced, m_stringOneBuy, m_stringOneFree,
                      TypeButtonPay::None, 0);
    m_buttonTen->init(m_eggInfo.configSuperId, isPriced, m_stringTenBuy, m_stringTenFree, TypeButtonPay::None,
                      0);
}

// ---------------------------------------------------------------- after the ten

void EggRewardUI::callback_shown() {
    // Clearing the flag while testing it lets the exchange run once for each ten, even if this is
    // called again.
    if (!std::exchange(isShowingTen, false)) return;
    show(m_listObjectTen, false);
    show(m_objectFinalShow, true);
    RefreshExchange();
}

// Fragments wait for somebody who isn't there yet.
void EggRewardUI::RefreshExchange() {
    ItemManager& items = *ItemManager::instance;
    const std::shared_ptr<Item> fragment = items.GetItem(m_eggParam.fragmentId),
                                wanted = items.GetItem(m_eggParam.requireItemId);
    const int32_t lack = m_eggParam.fragmentCout - fragment->Count();
    // With a price of 100, 130 held gives a lack of -30 and the exchange goes ahead; 63 held gives
    // 37, the number put into the text. Once the item is owned, the fragments are left alone.
    const bool isOwned = wanted->Count() > 0, isGet = !isOwned && lack <= 0;
    if (isGet) {
        // Taking the fragments and giving the item share one preferences group, held to the end of
        // this block.
        const auto saved = engine::preferences().group();
        items.UseItem(m_eggParam.fragmentId, m_eggParam.fragmentCout);
        items.AddItem(m_eggParam.requireItemId, 1);
    }
    show(m_listGet, isGet);
    show(m_listGetNot, !isGet);
    m_labelLack->text = isOwned ? GameHelper::GetStrByCHS("已拥有")
                                : engine::format(GameHelper::GetStrByCHS(m_stringLack), lack,
                                                 GameHelper::GetStrByCHS(fragment->name));
    m_model->init(wanted, false, 0, true);
}

// ---------------------------------------------------------------- what the player can do

void EggRewardUI::OnClickOne() {
    engine::logInfo("OnClickOne ");
    // Goes through the egg panel, so its check for a running reveal, its free draw and its price
    // apply here as well.
    OpenEggUI::instance->OnClickLotteryOne();
}

void EggRewardUI::OnClickTen() {
    engine::logInfo("OnClickTen  ");
    OpenEggUI::instance->OnClickLotteryTen();
}

void EggRewardUI::playMusicDanChou() {
    engine::logInfo("playMusicDanChou");
}

void EggRewardUI::OnClose() {
    isShowingTen ? m_reveal->Finish() : close();
}

void EggRewardUI::onDisabled() {
    isShowingTen = false;
    // Empties m_callback before calling it, so none runs twice and a callback that opens this
    // panel again can store a new one.
    std::exchange(m_callback, {})();
}

}
