/*
 * Fills one panel in five modes: a weapon's skill before or after evolution, in the menus or in a
 * run, and the offer of the weapon's hero. Show opens it, init stores weapon, mode and callback,
 * and Refresh derives what is on screen from those and the weapon's level. RefreshButtons and
 * OnClickPay walk the same cases, one to set price and label and the other to choose the deal, so
 * a change to one needs a matching change in the other. A level change of the weapon refreshes the
 * panel, and close() runs the callback.
 */
#include "game/heroes/weapons/ui_equipment_skill.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/ui_equipment_to_unlock_role.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/skill_times.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(TypeEquipmentSkill, None, Evolution, UnlockRole, None_Game, Evolution_Game)

// clang-format off
DESCRIBE(UIEquipmentSkill, ItemScreen,
    FIELDS(m_equipmentConfig, m_type, m_buttonPay, m_stringNoting, m_stringQuickReborn, m_stringUpgrade, m_stringReborn, m_stringUnlock,
           m_textSkillName, m_textSkillDescirption, m_textEquipmentName, m_textFighting, m_textRole, m_imageEquipment,
           m_listImageGrade, m_listObjectUIShowEquipment, m_listObjectUIBuyRole, m_listObjectGame, m_objectToUnlockRole,
           hero, rest, lasts, m_helper, m_model)
    METHODS(Show, init, getType, OnClickPay, OnClose, close))
// clang-format on

namespace {

constexpr int32_t position = -3, logPage = 10000;

// Its form within a run.
const DeveloperScreens::Entry equipmentSkillScreen(UIEquipmentSkill::c_name, [] {
    UIEquipmentSkill::Show(EquipmentManage::instance().getEquipmentByIndex(1),
                           TypeEquipmentSkill::Evolution_Game, {});
});

void write(const std::vector<Ref<engine::Text>>& texts, const std::string& words) {
    for (const Ref<engine::Text>& text : texts) text->text = words;
}

}

void UIEquipmentSkill::Show(const std::shared_ptr<EquipmentConfig>& ec, TypeEquipmentSkill mode,
                            const CallBack_Void& callback) {
    openOnTop(600);
    instance->init(ec, mode, callback);
}

void UIEquipmentSkill::init(const std::shared_ptr<EquipmentConfig>& ec, TypeEquipmentSkill mode,
                            const CallBack_Void& callback) {
    m_equipmentConfig = ec;
    m_type = mode;
    m_callback = callback;
    // The hero's offer stays silent. The sound starts here and not in Refresh, so a level gained
    // while the panel is open doesn't play it again.
    if (const auto shown = skill(); !isHero() && shown) MusicManager::PlaySkillSound(shown->itemID - 150);
    Refresh();
}

bool UIEquipmentSkill::isEvolved() const {
    return m_type == TypeEquipmentSkill::Evolution || m_type == TypeEquipmentSkill::Evolution_Game;
}

bool UIEquipmentSkill::isInGame() const {
    return m_type == TypeEquipmentSkill::None_Game || m_type == TypeEquipmentSkill::Evolution_Game;
}

// With maxLevel 5, levels 0 to 4 give 0, 5 to 9 give 1 and 10 gives 2. The floor of 1 keeps a
// maxLevel of 0 from dividing by zero.
int32_t UIEquipmentSkill::stages() const {
    return GameHelper::getLevel(*m_equipmentConfig) / std::max(1, m_equipmentConfig->maxLevel);
}

std::shared_ptr<SkillV2> UIEquipmentSkill::skill() const {
    return SkillConfigManager::getSkill(isEvolved() ? m_equipmentConfig->skillIDEvolution
                                                    : m_equipmentConfig->skillID);
}

// The null check covers a level change that comes before init has stored a weapon. The hero's own
// level isn't watched here; his purchase closes the panel through OnClickPay.
void UIEquipmentSkill::onLevel(int32_t itemID) {
    if (m_equipmentConfig && itemID == m_equipmentConfig->equipmentID) Refresh();
}

// ---------------------------------------------------------------- what it shows

void UIEquipmentSkill::Refresh() {
    show(m_listObjectGame, isInGame());
    show(m_listObjectUIBuyRole, isHero());
    show(m_listObjectUIShowEquipment, !isInGame() && !isHero());
    RefreshButtons();
    show(m_objectToUnlockRole, isHero());
    RefreshTexts();
    RefreshPreview();
}

// The branches depend on their order. Where the one without a price tests isEvolved(), stages 0
// and 1 are already dealt with, so it means the evolved view from stage 2 on, or an owned weapon
// in the plain view that has completed its first stage.
void UIEquipmentSkill::RefreshButtons() {
    const EquipmentConfig& weapon = *m_equipmentConfig;
    const auto offer = [this](int32_t price, const std::string& label, const std::string& labelNot,
                              TypeButtonPay type) {
        for (const auto& button : m_buttonPay) button->init(price, always(), label, labelNot, type, 0);
    };
    constexpr int32_t none = -1;
    const int32_t reached = stages(), upgrade = weapon.getUpgradePayConfigID(GameHelper::getLevel(weapon));
    if (isHero()) {
        const auto owner = weapon.roleAttr();
        offer(owner ? owner->getPayConfigIDUnlock() : none, m_stringUnlock, m_stringUnlock,
              TypeButtonPay::Unlock);
    } else if (isEvolved() && reached == 0) {
        offer(weapon.quickUpgradePayConfigId, m_stringQuickReborn, "", TypeButtonPay::QuickUpgrade);
    } else if (isEvolved() && reached == 1) {
        if (GameHelper::isRebornLevel(weapon))
            offer(upgrade, m_stringReborn, "", TypeButtonPay::Reborn);
        else
            offer(upgrade, m_stringUpgrade, m_stringUpgrade, TypeButtonPay::Upgrade);
    } else if (isEvolved() || (weapon.isGet() && reached >= 1)) {
        offer(none, m_stringNoting, m_stringNoting, TypeButtonPay::None);
    } else if (weapon.isGet()) {
        offer(upgrade, m_stringUpgrade, "", TypeButtonPay::Upgrade);
    } else {
        offer(weapon.unlockPayConfigId, m_stringUnlock, m_stringUnlock, TypeButtonPay::Unlock);
    }
}

void UIEquipmentSkill::RefreshTexts() {
    const EquipmentConfig& weapon = *m_equipmentConfig;
    const int32_t part = isEvolved() ? 1 : 0;
    if (const auto shown = skill()) {
        write(m_textSkillName, GameHelper::GetStrByCHS(shown->Iitem()->name));
        write(m_textSkillDescirption, GameHelper::GetSentencesByCHS(shown->Iitem()->description));
        const int32_t level = GameHelper::getLevel(weapon);
        rest->text = skillTime("KeyCdTime", shown->getCDTimeByLevel(level));
        lasts->text = skillTime("KeyContinueTime", shown->getDurationByLevel(level));
    }
    write(m_textEquipmentName, ofStage(weapon.Iitem()->name, part));
    for (const auto& image : m_imageEquipment) showPicture(image, weapon.Iitem()->spriteName, part);

    const int32_t first = isEvolved() ? weapon.maxLevel + 1 : weapon.minLevel;
    const int32_t last = isEvolved() ? 2 * weapon.maxLevel : weapon.maxLevel;
    // This is the power within the stage on view, not always the present one. With minLevel 1 and
    // maxLevel 5 the plain view covers levels 1 to 5 and the evolved view 6 to 10, so a weapon at
    // level 3 shows level 6 there. The inner max keeps the upper bound from falling below the
    // lower, which std::clamp doesn't allow.
    const int32_t level = std::clamp(GameHelper::getLevel(weapon), first, std::max(first, last));
    write(m_textFighting, engine::str(fighting(weapon, level)));

    if (const auto owner = weapon.roleAttr()) {
        write(m_textRole, ofStage(owner->Iitem()->name, GameHelper::getRebornCount(*owner)));
        GameHelper::SetSpriteCustom(hero, owner->iconName);
    }
    for (const auto& image : m_listImageGrade)
        showPicture(image, weapon.gradeSprite, isHero() ? GameHelper::getRebornCount(weapon) : part);
}

void UIEquipmentSkill::RefreshPreview() {
    const int32_t part = isEvolved() ? 1 : 0;
    const auto owner = m_equipmentConfig->roleAttr();
    if (!isInGame() && !isHero() && owner)
        m_helper->init(owner->itemID, part, -1, 0, m_equipmentConfig->equipmentID, false, false, true);
    // Outside a run m_model is still initialised, but with no item, so that it doesn't keep one
    // from an earlier init.
    if (isInGame()) {
        m_model->init(m_equipmentConfig->Iitem(), false, part, true);
        m_model->SetParticalSystem(2);
    } else {
        m_model->init(nullptr, false, 0, true);
    }
}

// ---------------------------------------------------------------- what the player can do

void UIEquipmentSkill::logClick() const {
    // Read before the deal starts, since a new level relabels the buttons.
    const std::string label = m_buttonPay.empty() ? "" : m_buttonPay.front()->m_labelButton->text;
    if (isInGame())
        GameHelper::sendLogButton("运行界面", isEvolved() ? "右武器购买按钮" : "左武器购买按钮", "");
    else
        GameHelper::sendLogButton(isHero() ? "已拥有界面" : "武器技能展示", label, "");
}

void UIEquipmentSkill::OnClickPay() {
    logClick();
    // The deal is for the weapon except in the hero's mode, where the record is his. With nothing
    // left to buy, at stage 2 in the evolved view or stage 1 in the plain one, the button just
    // closes the panel.
    std::shared_ptr<IPayData> record = m_equipmentConfig;
    DealReason reason = DealReason::Upgrade;
    if (isHero()) {
        record = m_equipmentConfig->roleAttr();
        reason = DealReason::Unlock;
        if (!record) return close();
    } else if (isEvolved()) {
        if (stages() >= 2) return close();
        if (stages() == 0) reason = DealReason::QuickUpgrade;
    } else if (!m_equipmentConfig->isGet()) {
        reason = DealReason::Unlock;
    } else if (stages() >= 1) {
        return close();
    }
    // In the menus the panel stays open after the weapon is paid for, and onLevel refreshes it
    // with the next offer.
    const auto paid = [this](bool isPaid) {
        if (isPaid && (isHero() || isInGame())) close();
    };
    GameHelper::dealPay(record, reason, {this, paid}, position, logPage);
}

// Turning the hero down also hides the widgets that offer him; a payment goes straight to close()
// and leaves them alone.
void UIEquipmentSkill::OnClose() {
    if (isHero()) UIEquipmentToUnlockRole::ShowUnlockRole(false);
    close();
}

void UIEquipmentSkill::close() {
    MusicManager::StopUIAudio();
    Panel::close();
    // The callback leaves the member before it runs, so it can open the panel again with a new
    // callback, and a second close doesn't repeat it.
    std::exchange(m_callback, {})();
}

}
