/*
 * Runs the page that shows one mech at a time, with its name, skill, prices, level figures and
 * progress bar, and its model on the hub's stage. m_index is the page. Refresh() finds the mech
 * for it and redraws from that, so turning a page, a new level and a package all lead there.
 * Unlocking and paid upgrades go through GameHelper::dealPay(), while a watched video raises the
 * level through ItemManager. onLevel() then runs the bar from where it stood to its new value.
 */
#include "game/heroes/mechs/ui_mech.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/ui_package_mech.h"
#include "game/economy/packs/ui_package_team.h"
#include "game/economy/packs/ui_vip_get.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_property.h"
#include "game/menu/models/upgrade_trail.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(UIMech, ItemScreen,
    FIELDS(m_index, mechConfig, m_mechSkill, hasVideoReady, m_ObjectPuzzle, m_ObjectUnlock, m_ObjectUpgrade, m_textName, m_imageGrade,
           m_positionPoint, m_useTip)
    FIELDS(m_buttonUnlock, m_buttonUnlockVIP, m_buttonkUpgrade, m_buttonQuickUpgrade, m_stringUnlock, m_stringUpgrade,
           m_stringQuickUpgrade, m_vipGet, m_vipObjectNot, mechaUpgradePay, mechaUpgradeADIcon)
    FIELDS(m_imageSkill, m_imageBottomGrade, m_textSkillName, m_textBottomName, m_textBottomInfomation,
           m_textBottomInfomation1, m_propertyCurrent, m_propertyNext, m_objectMax)
    FIELDS(m_sliderUpgradeProgress, m_textUpgradeProgress, m_objectUpgradeTrail, m_vec3UpgradeTrail, m_FFlyTime,
           m_FSliderTime)
    METHODS(Show, init, Refresh, OnSlider, OnClickPreviousMech, OnClickNextMech, OnClickUnlock, OnClickQuickUpgrade, OnClickSkill, OnClickMechChage,
            OnClickPuzzle, OnClickPackageIronvale, OnClickPackageMech, OnClickVipLog, OnClose)
    RECORDS(m_mechConfig, m_mechItem))
// clang-format on

namespace {

constexpr int32_t position = -3, logPage = static_cast<int32_t>(LogPageId::机甲界面);
constexpr int32_t openingAdvert = 4, levelVideo = -33;
constexpr int32_t withoutJigsaw = 4;
constexpr int32_t buttonPage = 3; // of the button logs

// Asked for anew at each use and not kept. KVUIInterface::instance and its mInf have to exist by
// then.
UIInterface& stage() {
    return *KVUIInterface::instance->mInf;
}

}

void UIMech::Show(int32_t roleIndex) {
    stage().ShowSelectScene(true, CameraType::机甲, false);
    stage().SelectSceneCameraChange(true);
    // The panel has to be open before the next line, which reaches it through instance.
    open();
    instance->init(roleIndex);
}

// Draws everything first and only then asks for a video. The answer comes by callback, so the
// upgrade button's face may change after the page is up.
void UIMech::init(int32_t roleIndex) {
    m_index = roleIndex;
    Refresh(false, true, true);
    RefreshUpgradeType();
}

void UIMech::onEnabled() {
    ItemScreen::onEnabled();
    // Taken back in onDisabled(), so that a page switched off no longer redraws when items change.
    GameHelper::addListenerCount({this, &UIMech::OnItemCountChangeEvent});
    // Runs at each switching on of the page, not just the first.
    UniversalVideoManager::PlayVideo(openingAdvert, 0, 0);
}

void UIMech::onDisabled() {
    ItemScreen::onDisabled();
    GameHelper::removeListenerCount({this, &UIMech::OnItemCountChangeEvent});
}

std::shared_ptr<Item> UIMech::m_mechItem() const {
    // Valid only once Refresh() has found a mech.
    return mechConfig->Iitem();
}

// ---------------------------------------------------------------- what the page shows

void UIMech::Refresh(bool, bool isModel, bool isSlider) {
    // The row is looked up again only when the page has changed. After a deal the same row stays,
    // and its ownership and level are asked anew below. m_index has to be that of a row, since the
    // next step already uses mechConfig.
    if (!mechConfig || mechConfig->index != m_index)
        mechConfig = MechManage::instance().getMechByIndex(m_index);
    RefreshButtons();
    const bool isOwned = mechConfig->isGet();
    // The mech with index 4 has no jigsaw, so its page doesn't offer the puzzle even while it is
    // locked.
    show(m_ObjectPuzzle, !isOwned && m_index != withoutJigsaw);
    show(m_ObjectUnlock, !isOwned);
    show(m_ObjectUpgrade, isOwned);
    show(m_useTip, MechManage::instance().isFreeUse(mechConfig->itemID));
    RefreshTexts();
    const bool isAtTop = GameHelper::isMaxLevel(*mechConfig);
    // isSlider covers the figures of this level and the next as well as the bar.
    if (isSlider)
        showLevels(m_propertyCurrent, m_propertyNext, m_objectMax, mechConfig,
                   GameHelper::getLevel(*mechConfig), isAtTop);
    if (isModel) RefreshModel();
    // At the top level there are no steps left to count, so the bar is hidden and not filled.
    m_sliderUpgradeProgress->object().setActive(!isAtTop);
    if (isSlider && !isAtTop) RefreshBar();
    // Pages count from 1 and the points from 0: page 3 passes 2.
    m_positionPoint->init(m_index - 1, MechManage::instance().getMechCount());
}

void UIMech::RefreshButtons() {
    // The conditions below capture this pointer and not the page, so a button that asks later
    // still asks about the mech it was set up for.
    const std::shared_ptr<MechConfig> mech = mechConfig;
    const bool isOfVip = m_vipGet->init(mech);
    for (const auto& button : {m_buttonUnlock, m_buttonUnlockVIP})
        button->init(
            mech->unlockPayConfigId, [mech] { return !mech->isGet(); }, m_stringUnlock, "",
            TypeButtonPay::Unlock, 0);
    // Shared by both upgrade buttons. Ownership and level are read when the condition is run, so a
    // change since this set-up counts.
    const CallBack_Bool_V isGrowing = [mech] { return mech->isGet() && !GameHelper::isMaxLevel(*mech); };
    // The price goes by the level the mech has now, not by the one it will reach: at level 2 it is
    // the second id in the list.
    m_buttonkUpgrade->init(mech->getUpgradePayConfigID(GameHelper::getLevel(*mech)), isGrowing,
                           m_stringUpgrade, "", TypeButtonPay::Upgrade, 0);
    m_buttonQuickUpgrade->init(mech->quickUpgradePayConfigId, isGrowing, m_stringQuickUpgrade, "",
                               TypeButtonPay::QuickUpgrade, 0);
    if (!mech->isGet()) show(m_vipObjectNot, !isOfVip);
}

void UIMech::RefreshTexts() {
    const Item& item = *mechConfig->Iitem();
    // Looked up at each redraw, since another page means another skill.
    m_mechSkill = SkillConfigManager::getSkill(mechConfig->skillID);
    if (m_mechSkill) {
        m_textSkillName->text = GameHelper::GetStrByCHS(m_mechSkill->Iitem()->name);
        GameHelper::SetSpriteCustom(m_imageSkill, m_mechSkill->Iitem()->spriteName);
    }
    m_textName->text = m_textBottomName->text = GameHelper::GetStrByCHS(item.name);
    m_textBottomInfomation->text = GameHelper::GetStrByCHS(mechConfig->heroName);
    m_textBottomInfomation1->text = GameHelper::GetStrByCHS(item.description);
    for (const auto& image : {m_imageGrade, m_imageBottomGrade})
        GameHelper::SetSpriteCustom(image, mechConfig->gradeSprite);
}

void UIMech::RefreshModel() {
    MusicManager::PlayerRiderByMecha(m_index - 1);
    MusicManager::PlayerTransformToMecha(false);
    stage().ShowMechModelUI();
}

// The steps paid for the next level.
UIMech::Steps UIMech::steps() const {
    // The count from EquipmentManage is one more than the steps done, so one is taken off: a count
    // of 3 where 4 are needed gives 2 of 4, half the bar. An empty upgradeCounts yields 0 needed
    // steps, which is raised to 1 because share() divides by it.
    const int32_t level = GameHelper::getLevel(*mechConfig);
    return {EquipmentManage::instance().getEquipmentUpgradeCount(mechConfig->itemID, level) - 1,
            std::max(1, valueOfLevel(mechConfig->upgradeCounts, level))};
}

void UIMech::RefreshBar() {
    // Ends a trail still in flight first, so that the value set next is the one that stays.
    UpgradeTrail::stop();
    const Steps now = steps();
    m_sliderUpgradeProgress->setValue(now.share());
    m_textUpgradeProgress->text = engine::str(now.done, "/", now.all);
}

// Hands back the tween, so that the caller can add what follows the flight, as onLevel() does.
engine::TweenHandle UIMech::RefreshSliderAnimation(float toValue) {
    const UpgradeTrail trail{m_objectUpgradeTrail, m_vec3UpgradeTrail, m_FFlyTime, m_FSliderTime};
    return trail.fly(*m_sliderUpgradeProgress, toValue);
}

// ---------------------------------------------------------------- what has been paid

void UIMech::onLevel(int32_t itemID) {
    // News about another mech is ignored, and so is any that comes before the first Refresh().
    if (!mechConfig || itemID != mechConfig->itemID) return;
    // Has to be read before Refresh(), which sets the bar to its new value at once.
    const float before = m_sliderUpgradeProgress->value();
    Refresh(false, false, true);
    stage().ShowSelectLevelUpEffect();
    // Refresh() has hidden the bar at the top level, so there is nothing to animate.
    if (GameHelper::isMaxLevel(*mechConfig)) return;
    // Puts the bar back where it stood, or the animation would start at its own end.
    m_sliderUpgradeProgress->setValue(before);
    const Steps now = steps();
    // No steps done means that a level has just been completed. The bar then runs to full, and
    // RefreshBar() sets it to 0 for the next level. With 2 of 4 done it runs to 0.5 and stays
    // there.
    const bool isLevel = now.done == 0;
    RefreshSliderAnimation(isLevel ? 1 : now.share()).onComplete({this, &UIMech::RefreshBar});
}

void UIMech::OnItemCountChangeEvent(int32_t itemID) {
    // Of all the items whose count may change, only those tagged "package" lead to a redraw, and
    // the model on the stage is left alone.
    if (mechConfig && ItemManager::instance->GetItem(itemID)->tag == "package") Refresh(false, false, true);
}

// ---------------------------------------------------------------- pages

void UIMech::turnTo(int32_t page) {
    // The page is set before Refresh(), which chooses the mech by it. Heroes count from 0 and
    // pages from 1, so page 3 sets hero 2.
    m_index = page;
    DataController::SetHeroID(0, m_index - 1);
    Refresh(false, true, true);
    stage().ShowSelectScene(true, CameraType::机甲, false);
}

void UIMech::OnClickPreviousMech() {
    turnTo(pageBefore(m_index, MechManage::instance().getMechCount()));
}

void UIMech::OnClickNextMech() {
    turnTo(pageAfter(m_index, MechManage::instance().getMechCount()));
}

// ---------------------------------------------------------------- deals

void UIMech::RefreshUpgradeType() {
    WQZSDK::checkIsVideoReady({this, &UIMech::showUpgradeFace});
}

void UIMech::showUpgradeFace(bool isVideoReady) {
    // Kept for OnClickUnlock(), so that what the button shows and what a click on it does go by
    // the same answer.
    hasVideoReady = isVideoReady;
    show(mechaUpgradeADIcon, isVideoReady);
    show(mechaUpgradePay, !isVideoReady);
}

// One click handler for three states: a mech not owned is bought, an owned one goes up a level by
// video or by payment, and one at its top level does nothing.
void UIMech::OnClickUnlock() {
    if (!mechConfig->isGet()) return Unlock();
    if (GameHelper::isMaxLevel(*mechConfig)) return;
    hasVideoReady ? WatchForLevel() : Upgrade();
}

// Who can't see one pays the next time.
void UIMech::WatchForLevel() {
    // The callback holds the mech itself, since the page may have been turned or closed by the
    // time the video ends. For the same reason instance is checked before use.
    UniversalVideoManager::PlayVideo(levelVideo, 0, 0, [mech = mechConfig](bool isSeen) {
        if (!isSeen && instance) instance->showUpgradeFace(false);
        // The level is read after the video and not before, so a mech that got to its top in the
        // meantime isn't raised beyond it.
        if (isSeen && !GameHelper::isMaxLevel(*mech))
            ItemManager::instance->UpgradeItemTo(mech->itemID, GameHelper::getLevel(*mech) + 1);
    });
}

void UIMech::Upgrade() {
    GameHelper::dealPay(mechConfig, DealReason::Upgrade, {}, position, logPage);
}

void UIMech::Unlock() {
    // Sharing is offered only after a successful purchase and where IsGP() holds. The mech is
    // captured, so the name is right even if the page has been turned.
    const auto share = [mech = mechConfig](bool isBought) {
        if (isBought && GameHelper::IsGP())
            UIShareFaceBook::Show(engine::format(GameHelper::GetStrByKey("KeyShareText03"),
                                                 GameHelper::GetStrByCHS(mech->Iitem()->name)));
    };
    GameHelper::dealPay(mechConfig, DealReason::Unlock, share, position, logPage);
}

void UIMech::OnClickQuickUpgrade() {
    // The same two conditions as isGrowing in RefreshButtons(), asked again at the moment of the
    // click.
    if (mechConfig->isGet() && !GameHelper::isMaxLevel(*mechConfig))
        GameHelper::dealPay(mechConfig, DealReason::QuickUpgrade, {}, position,
                            GameHelper::IsGP() ? logPage : 10000);
}

// ---------------------------------------------------------------- doors

void UIMech::OnClickSkill() {
    DebugLog::SendButtonLog(buttonPage, 0, "");
    UIMechSkillPush::Show(m_index, {});
}

void UIMech::OnClickMechChage() {
    stage().OnClickMechChange();
}

void UIMech::OnClickPuzzle() {
    TobrinLog::Log(engine::str("机甲索引=", m_index - 1));
    // The puzzle counts mechs from 0. Its callback redraws all but the model, so a change in
    // ownership shows at once.
    LightPuzzleUI::Show(m_index - 1, PuzzleType::mecha, {this, [this] { Refresh(false, false, true); }},
                        false);
}

void UIMech::OnClickPackageIronvale() {
    DataController::instance->SendBtnClickLog(logPage, 11003);
    UIPackageIronvale::Show();
}

void UIMech::OnClickPackageMech() {
    DataController::instance->SendBtnClickLog(logPage, 11005);
    DebugLog::SendButtonLog(buttonPage, 0, "");
    UIPackageMech::Show();
}

void UIMech::OnClickVipLog() {
    // Only logs the click and opens nothing by itself.
    DebugLog::SendButtonLog(buttonPage, 0, "");
}

void UIMech::OnClose() {
    // The page closes only when the stage calls back. If it has been switched off by then, the
    // callback stops, so that the main page isn't opened a second time.
    stage().MechUIExit({this, [this] {
                            if (!object().isActive()) return;
                            close();
                            // The main page gets the current role, counted from 1, and not the
                            // page last looked at here.
                            UIMain::Show(false, GameDataManager::getCurrentRoleIndex() + 1, RoleAni::Select,
                                         false, false);
                            TobrinLog::Log(engine::str("人物id人物id", m_index));
                        }});
}

}
