/*
 * Shows one weapon with its model, bonuses, skills and prices, and starts the deals that unlock or
 * improve it. Show opens the panel, and init sets the weapon that the other methods read; Refresh
 * then redraws the page from it. A click on a price only starts a deal: the new level comes back
 * through onLevel and onLevelTrue, which redraw and animate. m_isPreview makes the page look one
 * stage ahead without changing the weapon, so the helpers for level, step and stage decide which
 * of the two is meant.
 */
#include "game/heroes/weapons/equipment_ui.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/ui_vip_get.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/ui_equipment_skill.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_fighting_number.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/models/ui_property.h"
#include "game/menu/models/upgrade_trail.h"
#include "game/pickups/cash/calls_manager.h"
#include "game/server/payment_sdk.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(EquipmentUI, ItemScreen,
    FIELDS(m_equipmentConfig, m_index, m_isPreview, m_listObjectUnlock, m_listObjectUpgrade, m_listPostion, m_listEvolutionNotShow,
           m_positionPoint)
    FIELDS(m_textName, m_textNameEvolution, m_imageGrade, m_imageItem, m_imageGradeEvolution, m_imageItemEvolution,
           m_textSkillName, m_textSkillNameEvolution, m_imageSkill, m_imageSkillEvolution, m_textBottomName,
           m_textBottomInfomation, m_textBottomInfomation1, m_imageBottomGrade)
    FIELDS(m_buttonUnlock, m_buttonQuickUpgrade, m_stringUnlock, m_stringUpgrade, m_stringUpgradeReborn,
           m_stringUpgradeMax, m_stringQuickUpgrade, m_stringQuickReborn, m_stringQuickUpgradeMax, m_vipGet,
           m_vipObjectNot)
    FIELDS(m_propertyCurrent, m_propertyNext, m_objectMax, m_sliderUpgradeProgress, m_textUpgradeProgress,
           m_objectUpgradeTrail, m_vec3UpgradeTrail, m_FFlyTime, m_FSliderTime)
    METHODS(Show, init, isGetPackage, Refresh, OnClickUnlockEquipment, OnClickQuickUpgrade, OnClickPreview, OnClickPreviousEquipment,
            OnClickNextEquipment, OnClickSkill, OnClickSkillEvolution, OnClose, onClickDownLoad, getPackageItemID,
            buyGift))
// clang-format on

namespace {

constexpr int32_t position = -3, logPage = 10000;
constexpr char page[] = "武器界面"; // of the button logs

}

void EquipmentUI::Show(const CallBack_Void& callback, const std::shared_ptr<EquipmentConfig>& ec) {
    UIModelShow::ShowBackground("equipment");
    open();
    instance->init(callback, ec);
}

void EquipmentUI::init(const CallBack_Void& callback, const std::shared_ptr<EquipmentConfig>& ec) {
    // An empty callback is allowed and sends OnClose back to the hub, but the weapon must be
    // there, as its index is read at once.
    m_callbackClose = callback;
    m_equipmentConfig = ec;
    m_index = ec->index;
    const bool isGrowing = ec->isGet() && !GameHelper::isRebornMax(*ec) && !GameHelper::isReborn(*ec);
    // About half of the visits open on the next stage, and only for an owned weapon that still has
    // a stage ahead and isn't reborn.
    m_isPreview = isGrowing && engine::random::value() < 0.5f;
    Refresh(true, true, true);
}

void EquipmentUI::onWake() {
    Panel::onWake();
    GameHelper::addTouchListener(this, {this, &EquipmentUI::OnClickPreviousEquipment},
                                 {this, &EquipmentUI::OnClickNextEquipment});
}

Ref<UIModelShow> EquipmentUI::m_model() {
    return UIModelShow::instance;
}

// ---------------------------------------------------------------- how far it is

int32_t EquipmentUI::level() const {
    // The preview stands on the first level after the present stage: if that stage ends at 5, this
    // gives 6, even while the weapon is at 2.
    return m_isPreview ? GameHelper::getRebornLevel(*m_equipmentConfig) + 1
                       : GameHelper::getLevel(*m_equipmentConfig);
}

int32_t EquipmentUI::stage() const {
    // The weapon's real stage, in the preview too, so callers add 1 themselves when they mean the
    // next.
    return GameHelper::getRebornCount(*m_equipmentConfig);
}

int32_t EquipmentUI::step() const {
    // Counts from 1, and for the previewed level while the preview is on.
    return EquipmentManage::instance().getEquipmentUpgradeCount(m_equipmentConfig->equipmentID, level());
}

int32_t EquipmentUI::steps() const {
    // At least 1, so that a missing or zero count can't give a level without steps.
    return std::max(1, valueOfLevel(m_equipmentConfig->upgradeCounts, level()));
}

// ---------------------------------------------------------------- what the page shows

void EquipmentUI::Refresh(bool isAnimation, bool isModel, bool isSlider) {
    // The buttons, texts and skills are redrawn at every call, while the flags spare the costly or
    // animated parts. After a payment isSlider is false, because the bar and the bonuses have to
    // wait for the trail that onLevel sends.
    RefreshButtons();
    if (isAnimation) restart(m_listPostion);
    RefreshState();
    if (isSlider) RefreshProperties();
    RefreshNames();
    if (isModel) RefreshModel();
    RefreshSlider(isSlider);
    RefreshSkills();
    // Shown only for an owned weapon that has a stage left to reach.
    show(m_listEvolutionNotShow, m_equipmentConfig->isGet() && !GameHelper::isRebornMax(*m_equipmentConfig));
    // Indices start at 1 and points at 0, so the first weapon lights point 0.
    m_positionPoint->init(m_index - 1, EquipmentManage::instance().getEquipmentCount());
}

void EquipmentUI::RefreshButtons() {
    const std::shared_ptr<EquipmentConfig> weapon = m_equipmentConfig;
    const auto offer = [this](int32_t price, const CallBack_Bool_V& isPriced, const std::string& label,
                              const std::string& labelNot, TypeButtonPay type, int32_t number) {
        for (const auto& button : m_buttonUnlock)
            button->init(price, isPriced, label, labelNot, type, number);
    };
    // Taken from the real level and not from level(), so the preview doesn't change the price of
    // the next upgrade.
    const int32_t own = GameHelper::getLevel(*weapon), upgrade = weapon->getUpgradePayConfigID(own);
    // Owned and below the top of its stage. At that top the quick button goes away, and the main
    // buttons offer the step into the next stage at the ordinary upgrade price.
    const bool isGrowing = weapon->isGet() && own < GameHelper::getRebornLevel(*weapon);
    m_buttonQuickUpgrade->object().setActive(isGrowing);
    if (!weapon->isGet()) {
        offer(weapon->unlockPayConfigId, always(), m_stringUnlock, "", TypeButtonPay::Unlock, 0);
    } else if (!isGrowing) {
        offer(upgrade, belowTop(weapon), m_stringUpgradeReborn, m_stringUpgradeMax, TypeButtonPay::Unlock, 0);
    } else {
        // The number is what is left to pay for this level: with 3 steps it is 3 before the first
        // payment and 1 before the last.
        offer(upgrade, belowTop(weapon), m_stringUpgrade, m_stringUpgradeMax, TypeButtonPay::Upgrade,
              steps() - step() + 1);
        // At the last stage the quick deal only fills up the levels; before it, the deal leads on
        // to the next stage. OnClickQuickUpgrade picks its reason by the same test, and the two
        // must agree or the price shown isn't the one paid.
        if (GameHelper::isRebornMax(*weapon))
            m_buttonQuickUpgrade->init(weapon->quickUpgradePayConfigId, belowTop(weapon),
                                       m_stringQuickUpgrade, m_stringQuickUpgradeMax, TypeButtonPay::None, 0);
        else
            m_buttonQuickUpgrade->init(weapon->quickEvolutionPayConfigId, always(), m_stringQuickReborn, "",
                                       TypeButtonPay::QuickReborn, 0);
    }
    // This has to follow the quick button's setup, because the main buttons copy its offer.
    // OnClickUnlockEquipment passes the click on in the same way.
    if (m_isPreview)
        for (const auto& button : m_buttonUnlock) button->init(*m_buttonQuickUpgrade);
    show(m_vipObjectNot, !m_vipGet->init(weapon));
}

void EquipmentUI::RefreshState() {
    const EquipmentConfig& weapon = *m_equipmentConfig;
    const bool isOffer = !weapon.isGet() || GameHelper::isRebornLevel(weapon) || m_isPreview;
    show(m_listObjectUnlock, isOffer);
    show(m_listObjectUpgrade, !isOffer);

    // At the top of a stage the texts already tell of the next one, as they do in the preview.
    const bool isNext = m_isPreview || GameHelper::getLevel(weapon) == GameHelper::getRebornLevel(weapon);
    const int32_t part = stage() + (isNext ? 1 : 0);
    // Stages are parted by | and the two lines of a stage by ; so "a;b|c;d" with part 1 gives "c"
    // and "d".
    const std::string lines = GameHelper::splitByIndex(weapon.Iitem()->description, part, '|');
    m_textBottomName->text = ofStage(weapon.Iitem()->name, part);
    m_textBottomInfomation->text = GameHelper::GetStrByCHS(GameHelper::splitByIndex(lines, 0, ';'));
    m_textBottomInfomation1->text = GameHelper::GetStrByCHS(GameHelper::splitByIndex(lines, 1, ';'));
    showPicture(m_imageBottomGrade, weapon.gradeSprite, part);
}

void EquipmentUI::RefreshProperties() {
    showLevels(m_propertyCurrent, m_propertyNext, m_objectMax, m_equipmentConfig, level(),
               GameHelper::isMaxLevel(*m_equipmentConfig));
}

void EquipmentUI::RefreshNames() {
    const Item& item = *m_equipmentConfig->Iitem();
    const auto write = [&](int32_t part, const Ref<engine::Text>& name, const Ref<engine::Image>& grade,
                           const Ref<engine::Image>& picture) {
        name->text = ofStage(item.name, part);
        showPicture(grade, m_equipmentConfig->gradeSprite, part);
        showPicture(picture, item.spriteName, part);
    };
    // Present and next stage stand side by side, and the preview doesn't swap them.
    write(stage(), m_textName, m_imageGrade, m_imageItem);
    write(stage() + 1, m_textNameEvolution, m_imageGradeEvolution, m_imageItemEvolution);
}

void EquipmentUI::RefreshModel() {
    const EquipmentConfig& weapon = *m_equipmentConfig;
    // With maxLevel 5 and maxEvolution 1, level 4 shows model 0, level 5 shows model 1, and level
    // 10 would give 2 but is held at 1. The inner limit of 1 keeps a zero maxLevel from dividing.
    const int32_t shown = std::min(weapon.maxEvolution, std::max(level(), 1) / std::max(1, weapon.maxLevel));
    m_model()->init(weapon.Iitem(), {}, false, true, shown);
    if (stage() == 1) m_model()->PlayEquipmentComplete();
}

void EquipmentUI::RefreshSlider(bool isSlider) {
    const bool isAtTop = GameHelper::isMaxLevel(*m_equipmentConfig);
    m_sliderUpgradeProgress->object().setActive(!isAtTop);
    // The bar is hidden or shown whatever the flag says, but its value is left alone without
    // isSlider, so that the trail can move it from where it stood.
    if (isAtTop || !isSlider) return;
    // A trail still under way is stopped first, or it could go on moving the bar after the new
    // value is set.
    UpgradeTrail::stop();
    m_sliderUpgradeProgress->setValue(progress());
    RefreshSteps();
}

void EquipmentUI::RefreshSteps() {
    // step() is the payment to come, so one less has been made: "0/3" before the first.
    m_textUpgradeProgress->text = engine::str(step() - 1, "/", steps());
}

void EquipmentUI::RefreshSkills() {
    const auto write = [](int32_t id, const Ref<engine::Image>& picture, const Ref<engine::Text>& name) {
        const auto skill = SkillConfigManager::getSkill(id);
        // An unknown skill leaves the picture and name as they are.
        if (!skill) return;
        GameHelper::SetSpriteCustom(picture, skill->Iitem()->spriteName);
        name->text = GameHelper::GetStrByCHS(skill->Iitem()->name);
    };
    write(m_equipmentConfig->skillID, m_imageSkill, m_textSkillName);
    write(m_equipmentConfig->skillIDEvolution, m_imageSkillEvolution, m_textSkillNameEvolution);
}

// ---------------------------------------------------------------- what has been paid

void EquipmentUI::onLevel(int32_t itemID) {
    // Levels of other items are reported here too, and perhaps before the page has had a weapon.
    if (!m_equipmentConfig || itemID != m_equipmentConfig->equipmentID) return;
    // Switched off before the redraw, since level(), step() and steps() would otherwise answer for
    // the previewed level.
    m_isPreview = false;
    Refresh(false, true, false);
    m_model()->PlayRoleUpgradeEffect();
    m_model()->playUpgradeAnimation();
    // Refresh has just hidden the bar if the weapon is at its top. No trail flies then, so the
    // bonuses are shown at once.
    if (!m_sliderUpgradeProgress->object().activeSelf()) return RefreshProperties();

    // A count of 1 after a payment means that a new level has begun. If a level takes 3, the first
    // payment leaves the count at 2 and the bar moves part of the way; the third raises the level,
    // and the bar fills up and drops to 0 once the trail is done.
    const bool isLevel = step() == 1;
    const UpgradeTrail trail{m_objectUpgradeTrail, m_vec3UpgradeTrail, m_FFlyTime, m_FSliderTime};
    trail.fly(*m_sliderUpgradeProgress, isLevel ? 1 : progress()).onComplete({this, [this, isLevel] {
                                                                                  if (isLevel)
                                                                                      m_sliderUpgradeProgress
                                                                                          ->setValue(0);
                                                                                  RefreshSteps();
                                                                                  RefreshProperties();
                                                                              }});
}

void EquipmentUI::onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t) {
    if (!m_equipmentConfig || itemID != m_equipmentConfig->equipmentID) return;
    const int32_t now = GameHelper::getLevel(*m_equipmentConfig);
    // An unlock from level 0 shows no number, and neither does a payment within a level, which
    // reports the level it already had.
    if (oldLevel >= 1 && oldLevel < now && fighting(*m_equipmentConfig, oldLevel) > 0)
        m_fightingNumber->init(fighting(*m_equipmentConfig, now));
}

// ---------------------------------------------------------------- what the player can do

void EquipmentUI::OnClickUnlockEquipment() {
    // The main button carries the quick offer during the preview, so it must start that deal.
    if (m_isPreview) return OnClickQuickUpgrade();
    if (GameHelper::isMaxLevel(*m_equipmentConfig) && m_equipmentConfig->isGet()) return;
    const DealReason reason = m_equipmentConfig->isGet() ? DealReason::Upgrade : DealReason::Unlock;
    GameHelper::dealPay(m_equipmentConfig, reason, {}, position, logPage);
}

void EquipmentUI::OnClickQuickUpgrade() {
    GameHelper::sendLogButton(page, "一键进化", "");
    // The click is logged before this test, so one that leads to no deal is logged as well.
    if (!m_equipmentConfig->isGet() || GameHelper::isMaxLevel(*m_equipmentConfig)) return;
    const DealReason reason =
        GameHelper::isRebornMax(*m_equipmentConfig) ? DealReason::QuickUpgrade : DealReason::QuickReborn;
    GameHelper::dealPay(m_equipmentConfig, reason, {}, position, logPage);
}

void EquipmentUI::turnTo(int32_t to) {
    m_index = to;
    m_isPreview = false;
    // The weapon found is used without a test, so the indices in the table have to run from 1 to
    // the count without a gap.
    m_equipmentConfig = EquipmentManage::instance().getEquipmentByIndex(m_index);
    Refresh(true, true, true);
}

void EquipmentUI::OnClickPreviousEquipment() {
    turnTo(pageBefore(m_index, EquipmentManage::instance().getEquipmentCount()));
}

void EquipmentUI::OnClickNextEquipment() {
    turnTo(pageAfter(m_index, EquipmentManage::instance().getEquipmentCount()));
}

void EquipmentUI::OnClickPreview(bool isPreview) {
    const EquipmentConfig& weapon = *m_equipmentConfig;
    // At the top of a stage there is nothing to switch, because the page already describes the
    // next one.
    if (isPreview == m_isPreview || !weapon.isGet() ||
        GameHelper::getLevel(weapon) == GameHelper::getRebornLevel(weapon))
        return;
    m_isPreview = isPreview;
    m_model()->init({});
    Refresh(false, true, true);
}

void EquipmentUI::openSkill(bool isEvolution) {
    // The model is hidden for the skill panel, which is handed ShowModel to bring it back.
    m_model()->HideModel();
    GameHelper::sendLogButton(page, isEvolution ? "进化后技能按钮" : "技能按钮", "");
    UIEquipmentSkill::Show(m_equipmentConfig,
                           isEvolution ? TypeEquipmentSkill::Evolution : TypeEquipmentSkill::None,
                           {m_model().get(), &UIModelShow::ShowModel});
}

void EquipmentUI::OnClickSkill() {
    openSkill(false);
}

void EquipmentUI::OnClickSkillEvolution() {
    openSkill(true);
}

void EquipmentUI::OnClose() {
    close();
    // A caller's callback takes the place of the hub. Without one the hub opens on the hero who
    // carries this weapon, or with -1 if there is none.
    if (m_callbackClose) return m_callbackClose();
    const auto hero = m_equipmentConfig->roleAttr();
    UIMain::Show(false, hero ? hero->showIndex : -1, RoleAni::Select, false, false);
}

void EquipmentUI::onClickDownLoad() {
    if (!PaymentSDK::isHaveInternet()) GameHelper::ShowAlertTip("网络异常，请检查网络");
}

int32_t EquipmentUI::getPackageItemID() {
    return CallsManager::instance().getQMRPackage();
}

}
