/*
 * Lays out a row of rewards and adds them to the player's items when they are collected. Show
 * stores the rewards with their rate and number, then Refresh fills the cells. OnCollect adds the
 * amounts that the cells show, since both come from countOf, and then runs the callback. The cells
 * are in a static list, so they are reused from one showing to the next.
 */
#include "game/levels/page/level_over_reward_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(LevelRewardItemUI, Component, FIELDS(spLogo, labNums, tran, autoFitPicture))
DESCRIBE(LevelOverRewardUI, AutoFitLanguage,
         FIELDS(objRewardModel, tranRwardContainer, anima, btnVIP, btnGet, colliderFull, itemWidth, m_rate,
                m_number, isFinal, showWord, lastTime) METHODS(OnCollect, OnVIP, OnClose))

static const DeveloperScreens::Entry levelOverRewardScreen(LevelOverRewardUI::c_name, [] {
    const auto& items = ItemManager::instance;
    LevelOverRewardUI::Show({items->CloneItem(2, 100), items->CloneItem(1, 5), items->CloneItem(23, 2)}, {},
                            true, 1, 0, 0, true);
});

void LevelRewardItemUI::onWake() {
    tran = &object();
}

void LevelRewardItemUI::Show(const std::string& spriteName, int32_t nums, float x, float y, float z) {
    tran->setLocalPosition({x, y, z});
    object().setActive(true);
    GameHelper::SetSpriteCustom(spLogo, spriteName);
    // The size is taken from the sprite, so the sprite has to be set first.
    if (autoFitPicture && spLogo->sprite) spLogo->useNativeSize();
    labNums->text = engine::str("X", nums);
}

void LevelOverRewardUI::Show(const std::vector<std::shared_ptr<Item>>& drops, const CallBack_Void& evt,
                             bool final, float rat, float num, int32_t, bool showWord) {
    openOnTop(1000);
    LevelOverRewardUI& page = *instance;
    page.m_rate = rat;
    page.m_number = num;
    page.isFinal = final;
    page.onCloseEvt = evt;
    show(page.colliderFull, true);
    show(page.btnVIP, false);
    page.btnGet->setLocalPosition({});
    page.rewards = drops;
    page.lastTime = 0;
    // The panel's state can outlast one showing, so each Show makes collecting possible again.
    page.isTaken = false;
    page.Refresh();
    page.showWord = showWord;
}

int32_t LevelOverRewardUI::countOf(const Item& item) const {
    // A count of 5 with a rate of 2 and a number of 3 gives 13.
    return engine::toInt(m_number + m_rate * static_cast<float>(item.Count()));
}

void LevelOverRewardUI::Refresh() {
    // The static list can outlive the cells themselves. Dead ones are dropped before the loop uses
    // the list by index.
    std::erase_if(scripts, [](const Ref<LevelRewardItemUI>& cell) { return !cell; });
    // Centres the row on 0: at a width of 160, three rewards stand at -160, 0 and 160, and two at
    // -80 and 80.
    const float middle = (static_cast<float>(rewards.size()) - 1) / 2;
    for (size_t i = 0; i < rewards.size(); ++i) {
        // A cell is copied only when the list is too short, so a later and shorter row needs no
        // new ones.
        if (i == scripts.size()) {
            SceneObject& cell = clone(*objRewardModel, tranRwardContainer);
            cell.setActive(true);
            cell.setLocalScale({1, 1, cell.localScale().z});
            scripts.emplace_back(cell.get<LevelRewardItemUI>());
        }
        const auto item = ItemManager::instance->GetItem(rewards[i]->itemId);
        scripts[i]->Show(GameHelper::splitByIndex(item->spriteName, 0, '|'), countOf(*rewards[i]),
                         (static_cast<float>(i) - middle) * itemWidth, 0, 0);
    }
    // Cells left from a longer row would otherwise still show their old rewards.
    for (size_t i = rewards.size(); i < scripts.size(); ++i) scripts[i]->object().setActive(false);
}

void LevelOverRewardUI::OnCollect() {
    // A second press would add the items again.
    if (std::exchange(isTaken, true)) return;
    std::string tip;
    {
        const auto saved = engine::preferences().group();
        for (const auto& reward : rewards) {
            const auto item = ItemManager::instance->GetItem(reward->itemId);
            ItemManager::instance->AddItem(reward->itemId, countOf(*reward));
            tip += engine::str(GameHelper::GetStrByCHS("获得"), GameHelper::GetStrByCHS(stageName(*item)),
                               " x ", countOf(*reward), '\n');
        }
    }
    if (!tip.empty() && showWord) GameHelper::ShowAlertTipStright(tip);
    if (!anima) close();
    // The callback is taken out before it runs, so it may call Show and set another one.
    std::exchange(onCloseEvt, {})();
}

void LevelOverRewardUI::OnVIP() {
    ModelLevelUIController::ModelLevelImpl().ShowVIP(PayPosCustom::VIP界面, -1, -1);
}

}
