/*
 * Fills a level's page and decides what happens when the player presses start. Show passes the
 * level and an optional callback to init, which takes the message of ModelLevelManager's current
 * level and draws everything through Refresh. Pressing start either runs the callback or asks the
 * manager whether entry is allowed, and then leaves the page. Closing goes through OnClose, which
 * brings back the map stars that init hid and may use up the shared s_isShowRole flag.
 */
#include "game/levels/page/ui_model_level_show_panel.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/vip_manager.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/page/ui_model_leve_buy_physical_panel.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/levels/rewards/ui_reward_model_level_vip.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// clang-format off
DESCRIBE(UI_ModelLevelShowPanel, AutoFitLanguage,
    FIELDS(level, canClickEnterGameButton, m_tileLevel, targetLabel, m_textLevel, m_imageGoal, m_listRewardItem0, m_listRewardItem1,
           m_listRewardItem2, m_listTextStar, m_listObjectStar, m_stringRewardFormat, m_intervalX, m_listRewardItemDropProbality, m_textDrop,
           m_stringDropNormal, m_stringDropSpecial, m_rewardVIP, m_textPhysical, m_objectPhysical, m_stringPhysicalFormat,
           m_stringStart1, m_stringStart2, m_stringStart3, m_objectPushHelper, m_guid, startLook)
    STATICS(s_isShowRole)
    METHODS(setShowRole, Refresh, OnClickStartGame, OnClose, ShowUpgrade, ChooseCompanions, OnClickShowVIPButton, OnClickRondomPackage,
            OnClickModelButtonLog, SetUnLockButton, getSpecialLevel, isShowProp))
// clang-format on

namespace {

ModelLevelInterface& game() {
    return ModelLevelUIController::ModelLevelImpl();
}

int32_t progress() {
    return LevelMapUI::s_itemGameLevel()->Count();
}

// Does nothing when the map doesn't exist or is inactive, so the page can also be opened away from
// the map.
void showStars(bool isVisible) {
    if (LevelMapUI::instance && LevelMapUI::instance->object().isActive())
        LevelMapUI::instance->setStarVisible(isVisible);
}

}

// ---------------------------------------------------------------- opening

void UI_ModelLevelShowPanel::Show(int32_t level, const CallBack_Void& callback) {
    open();
    instance->init(level, callback);
}

void UI_ModelLevelShowPanel::init(int32_t level, const CallBack_Void& callback) {
    this->level = level;
    m_callback = callback;
    // Must precede Refresh, which reads both message and levelInfo. The message comes from the
    // manager's current level, not from the argument.
    message = ModelLevelManager::instance().getLevelShowMessage();
    levelInfo = message->Full_Message;
    showStars(false);
    // Shown only to a player with no progress who opens level 1.
    show(m_guid, progress() == 0 && level == 1);
    Refresh();
}

void UI_ModelLevelShowPanel::onEnabled() {
    GameHelper::addListenerCount({this, &UI_ModelLevelShowPanel::OnCount});
}
void UI_ModelLevelShowPanel::onDisabled() {
    GameHelper::removeListenerCount({this, &UI_ModelLevelShowPanel::OnCount});
}
void UI_ModelLevelShowPanel::OnCount(int32_t itemID) {
    // The listener is registered on enabling, which can come before init has set levelInfo;
    // Refresh would dereference an empty row.
    if (itemID == static_cast<int32_t>(ItemID::VIP) && levelInfo) Refresh();
}

// ---------------------------------------------------------------- what it shows

void UI_ModelLevelShowPanel::Refresh() {
    // Every redraw makes the start clickable again, undoing the lock set by an earlier start or
    // close.
    canClickEnterGameButton = true;
    m_tileLevel->text = GameHelper::GetStrByCHS(levelInfo->titleInfo);
    if (m_textLevel) {
        m_textLevel->text = std::to_string(level);
        // Switches the parent, so whatever surrounds the number disappears with it on special
        // levels.
        m_textLevel->object().parent()->setActive(!GameHelper::isSpecialLevel(level));
    }
    targetLabel->text = engine::format(message->target, levelInfo->number, levelInfo->getStartCondition(1),
                                       levelInfo->getStartCondition(2), levelInfo->getStartCondition(3));
    GameHelper::SetSpriteCustom(m_imageGoal, levelInfo->iconSpriteName);
    RefreshRewards();
    if (m_rewardVIP) m_rewardVIP->init(levelInfo);
    m_textPhysical->text = engine::format(m_stringPhysicalFormat, levelInfo->physicalConsumption);
    // A start through the callback skips the stamina check, so its cost is not shown.
    show(m_objectPhysical, !m_callback);
    RefreshStart();
    m_textDrop->text =
        GameHelper::GetStrByCHS(GameHelper::isSpecialLevel(level) ? m_stringDropSpecial : m_stringDropNormal);
}

void UI_ModelLevelShowPanel::RefreshRewards() {
    size_t star = 0;
    for (auto* cells : {&m_listRewardItem0, &m_listRewardItem1, &m_listRewardItem2}) {
        // With only two reward groups, the third star's cells are given an empty list instead of
        // reading past the end.
        const bool hasGroup = star < message->Star_Reward.size();
        showRewards(*cells, hasGroup ? message->Star_Reward[star] : ModelLevelMessage::Items(), m_intervalX,
                    m_stringRewardFormat);
        ++star;
    }
    // Star thresholds are written only when the description contains an "X", and only for stars
    // still to be earned. With starNumber 1, the first star shows its object and no text, while
    // the second and third show conditions 2 and 3.
    const bool isCounted = engine::contains(levelInfo->targetDescription, "X");
    for (int32_t i = 0; i < std::ssize(m_listTextStar); ++i) {
        const bool isEarned = i < message->starNumber;
        m_listTextStar[static_cast<size_t>(i)]->text =
            isCounted && !isEarned ? std::to_string(levelInfo->getStartCondition(i + 1)) : "";
        show(m_listObjectStar.at(static_cast<size_t>(i)), isEarned);
    }
    const std::vector<DropItem>& drops = levelInfo->getDropItemIDs();
    ModelLevelMessage::Items items;
    for (const DropItem& drop : drops) items.push_back(drop.item);
    showRewards(m_listRewardItemDropProbality, items, m_intervalX);
    m_textDrop->object().parent()->setActive(!drops.empty());
    // Runs after showRewards to give each cell its own drop's background, which the plain item
    // list doesn't carry. The shorter of the two lists sets the bound.
    for (size_t i = 0; i < std::min(drops.size(), m_listRewardItemDropProbality.size()); ++i)
        m_listRewardItemDropProbality[i]->init(*drops[i].item, "X{0}", false, drops[i].background);
}

void UI_ModelLevelShowPanel::RefreshStart() {
    const int32_t passed = progress();
    // With 5 levels passed, levels 1 to 5 get m_stringStart1, level 6 gets m_stringStart2 and
    // level 7 onwards m_stringStart3. Special levels take m_stringStart2 whatever the progress.
    const std::string& start = GameHelper::isSpecialLevel(level) || level == passed + 1 ? m_stringStart2
                               : level - 1 < passed                                     ? m_stringStart1
                                                                                        : m_stringStart3;
    // Compares addresses, not texts, so start has to stay a reference to the member: a copy would
    // never match, and closed levels would get the green button.
    if (startLook)
        GameHelper::SetSpriteCustom(startLook, &start == &m_stringStart3 ? "button-grey" : "button-green");
    // The helper gets the start handler as its callback, so its start button ends up in
    // OnClickStartGame.
    game().modelLevelPushHlper(m_objectPushHelper, s_isShowRole && isRoleLevel(), start,
                               {this, &UI_ModelLevelShowPanel::OnClickStartGame});
}

// Levels at which the player is shown a hero.
bool UI_ModelLevelShowPanel::isRoleLevel() const {
    // The first three levels are excluded even if the parameter lists them.
    if (level >= 1 && level <= 3) return false;
    // Matched as text against the comma-separated list: with the default, level 6 is found and
    // level 7 is not.
    const auto chosen =
        engine::split(GameHelper::GetStringParamNet("ModelLevelShowRole", "4,6,8,12,15"), ",");
    return std::find(chosen.begin(), chosen.end(), engine::str(level)) != chosen.end();
}

// ---------------------------------------------------------------- buttons

void UI_ModelLevelShowPanel::OnClickStartGame() {
    if (!canClickEnterGameButton || !object().isActive()) return;
    if (m_callback) {
        // Locked before the callback runs, so a further click during it can't start the level
        // twice. The callback goes before Leave because OnClose empties it.
        canClickEnterGameButton = false;
        m_callback();
        return Leave();
    }
    // Only Success locks the button and leaves; after a refusal the page stays open and can be
    // tried again.
    const int32_t answer = ModelLevelManager::instance().CheckCanGame(true, levelInfo->physicalConsumption);
    switch (static_cast<EnterGameResult>(answer)) {
    case EnterGameResult::Success:
        canClickEnterGameButton = false;
        Leave();
        return Enter();
    case EnterGameResult::Last_Level_Not_Complete:
        return GameHelper::ShowAlertTip("该关卡尚未开启!");
    case EnterGameResult::Lock_Physical:
        UI_ModelLeveBuyPhysicalPanel::Show();
        return GameHelper::ShowAlertTip("体力不足，无法进入关卡！");
    case EnterGameResult::Lock_Star:
        return;
    }
}

void UI_ModelLevelShowPanel::Leave() {
    LevelMapUI::Hide();
    OnClose();
}

void UI_ModelLevelShowPanel::Enter() {
    // A level of -1 enters nothing.
    if (level != -1) ModelLevelUIController::Enter(level, GameModel::冒险模式);
}

void UI_ModelLevelShowPanel::OnClose() {
    canClickEnterGameButton = false;
    // The flag is static, so closing one hero level turns the offer off for later pages too, until
    // setShowRole turns it on again. Closing other levels leaves it alone.
    if (isRoleLevel()) s_isShowRole = false;
    m_callback = {};
    close();
    game().StopUIAudio();
    showStars(true);
}

void UI_ModelLevelShowPanel::ShowUpgrade() {
    game().ShowUpgradeAll();
}

void UI_ModelLevelShowPanel::ChooseCompanions() {
    game().ShowCompanion(false, {this, &UI_ModelLevelShowPanel::OnClickStartGame});
}

void UI_ModelLevelShowPanel::OnClickShowVIPButton() {
    // Goes to the main VIP screen call only while a higher VIP level remains; at the top level
    // ShowVIP is used.
    if (VIPManager::hasNextLevel(VIPManager::getVipLevel()))
        game().ShowUIMain();
    else
        game().ShowVIP(PayPosCustom::VIP界面, -1, -1);
}

bool UI_ModelLevelShowPanel::isShowProp() {
    const int32_t skips = GameDataManager::getVali(G_DataType::SKIP_PROP_PAGE);
    // Only 0 gives true. A negative value returns false at once, while a positive one first writes
    // today's stored number back, or 0 if there is none.
    if (skips <= 0) return skips == 0;
    const std::string day = engine::DateTime::now().text("y_M_d");
    PlayerUtils::Save(day, PlayerUtils::GetInt(day, 0));
    return false;
}

}
