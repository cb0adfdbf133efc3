/*
 * Picks one record to sell, keeps it in m_payData and builds the model, buttons, name, grade and
 * sound around it. init runs Choose, which follows a fixed order on a special level and otherwise
 * picks at random, and then Refresh, which redraws from the record. The click handlers pay for
 * that same record, and OnLevel redraws once its item is reported. m_typeSpcailPush says which
 * offer of the record is meant and m_isRole whether it came from the heroes to unlock, so both
 * have to fit m_payData.
 */
#include "game/levels/page/model_level_push_helper.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/localisation/unescape.h"
#include "game/ui/panels/show.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(TypeSpecailPush, Role, Wing, Gold, Equipment, None)

// clang-format off
DESCRIBE(ModelLevelPushHelper, Component,
    FIELDS(m_isRole, m_typeSpcailPush, m_isPushCurrentEquipment, m_stringStart, m_model, m_helper, m_listObjectRole,
           m_listObjectRoleNot, m_buttonStart, m_buttonUnlockQuickUpgrade, m_stringUnlock, m_stringUnlockWing,
           m_stringUnlockGold, m_stringUnlockRole, m_stringQuickUpgrade, m_stringQuickReborn, m_stringUpgradeMax,
           m_textItemName, m_imageItemGrade)
    METHODS(Refresh, RefreshPayData, OnClickUnlockRole, OnClickUnlockPetEquipment, OnClickUnlockRoleCheck,
            OnClickUnlockPetEquipmentCheck, OnClickPreRole, OnClickNextRole))
// clang-format on

namespace {

constexpr int32_t specialHero = 106, logPage = 10000;
// Hero and wing ids are counted from these to get the index of their sound.
constexpr int32_t firstHero = static_cast<int32_t>(ItemIDCustom::Role1), firstWing = 1500;
constexpr char logName[] = "关卡详情界面";

std::shared_ptr<RoleAttr> currentHero() {
    return std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()));
}

void append(IManager::Records& list, const IManager::Records& more) {
    list.insert(list.end(), more.begin(), more.end());
}

// Shown at its next stage, which the player doesn't have yet.
int32_t nextStage(const std::shared_ptr<IPayData>& record) {
    if (!record) return 0;
    const int32_t stage = GameHelper::getRebornCount(*record);
    // With a maximum of 3, an owned record at stage 1 gives 2 and one at 3 stays at 3.
    return record->isGet() ? std::min(stage + 1, record->getRebornMaxCount()) : stage;
}

int32_t weaponStage(const std::shared_ptr<RoleAttr>& hero) {
    return hero ? nextStage(hero->equipmentConfig()) : 0;
}

void pay(const std::shared_ptr<IPayData>& record, DealReason reason) {
    GameHelper::dealPay(record, reason, {}, static_cast<int32_t>(PayPosCustom::AUTO), logPage);
}

void logPress(const char* button, int32_t item) {
    GameHelper::sendLogButton(logName, button, std::to_string(item));
}

}

void ModelLevelPushHelper::onEnabled() {
    // onDisabled has to name the same object and method to take this listener off again.
    GameHelper::addListenerLevel({this, &ModelLevelPushHelper::OnLevel});
}
void ModelLevelPushHelper::onDisabled() {
    GameHelper::removeListenerLevel({this, &ModelLevelPushHelper::OnLevel});
}

// The offer was paid for.
void ModelLevelPushHelper::OnLevel(int32_t itemID) {
    if (!m_payData) return;
    // The Gold offer pays for the extended item, not the record's own, so either id counts.
    const auto extended = std::dynamic_pointer_cast<IPayDataExtended>(m_payData);
    if (itemID == m_payData->Iitem()->itemId ||
        (extended && extended->IitemExtended() && itemID == extended->IitemExtended()->itemId))
        RefreshPayData();
}

void ModelLevelPushHelper::init(bool isRole, const std::string& stringStart, const CallBack_Void& callback) {
    object().setActive(true);
    m_isRole = isRole;
    m_stringStart = stringStart;
    m_callback = callback;
    // Comes before Refresh, which draws nothing without a record.
    Choose();
    Refresh();
}

bool ModelLevelPushHelper::isSpecailLevel() {
    return GameHelper::isSpecialLevel(ModelLevelManager::instance().CurLevelID());
}

// ---------------------------------------------------------------- what is offered

void ModelLevelPushHelper::Choose() {
    // ChooseSpecial leaves the type alone when it finds nothing to offer. None then passes the
    // choice on to ChooseAny.
    m_typeSpcailPush = TypeSpecailPush::None;
    if (isSpecailLevel()) ChooseSpecial();
    if (m_typeSpcailPush == TypeSpecailPush::None) ChooseAny();
}

void ModelLevelPushHelper::ChooseSpecial() {
    const auto hero = RoleManager::instance().getRoleAttrsByItemID(specialHero);
    if (!hero) return;
    const auto offer = [this](std::shared_ptr<IPayData> record, TypeSpecailPush type) {
        m_payData = std::move(record);
        m_typeSpcailPush = type;
    };
    const auto wing = hero->wingConfig();
    const auto weapon = hero->equipmentConfig();
    // The order matters: first the hero, then its wing, its extension and its weapon. Each is
    // offered only when those before it are owned, and a hero without a wing or weapon skips that
    // step.
    if (!hero->isGet()) return offer(hero, TypeSpecailPush::Role);
    if (wing && !wing->isGet()) return offer(wing, TypeSpecailPush::Wing);
    if (!hero->isGetExtened()) return offer(hero, TypeSpecailPush::Gold);
    if (weapon && !weapon->isGet()) offer(weapon, TypeSpecailPush::Equipment);
}

void ModelLevelPushHelper::ChooseAny() {
    if (m_isRole) {
        const IManager::Records heroes = GameHelper::getListAvailableUnlock(RoleManager::instance());
        if (!heroes.empty()) {
            m_payData = engine::random::pick(heroes);
            return;
        }
    }
    // What follows is no hero to unlock. Left set, the flag would make OnClickUnlockPetEquipment
    // refuse the offer and OnClickUnlockRole ask about it as a hero.
    m_isRole = false;
    const auto hero = currentHero();
    const std::shared_ptr<IPayData> weapon = hero ? hero->equipmentConfig() : nullptr;
    const std::shared_ptr<IPayData> wing = hero ? hero->wingConfig() : nullptr;
    IManager::Records offers = GameHelper::getListAvailableUnlock(PetManager::instance());
    // The current weapon may be offered although it is owned, until it reaches its maximum level.
    // The wing is offered only until it is owned.
    if (m_isPushCurrentEquipment && weapon && !GameHelper::isMaxLevel(*weapon)) offers.push_back(weapon);
    if (wing && !wing->isGet()) offers.push_back(wing);
    // Upgrades are a second choice, gathered only when the first list has nothing.
    if (offers.empty()) {
        append(offers, GameHelper::getListAvailableUpgrade(EquipmentManage::instance()));
        append(offers, GameHelper::getListAvailableUpgrade(PetManager::instance()));
    }
    // With nothing to offer, the current hero's weapon is still shown. Without a current hero this
    // is null, and Refresh leaves the panel as it is.
    m_payData = offers.empty() ? weapon : engine::random::pick(offers);
}

void ModelLevelPushHelper::RefreshPayData() {
    // On a usual level the record stays, so the player sees what was just paid for at its new
    // stage and not another random pick. A special level moves on to the next offer in its order.
    if (isSpecailLevel()) Choose();
    Refresh();
}

// ---------------------------------------------------------------- what it shows

void ModelLevelPushHelper::Refresh() {
    if (!m_payData) return;
    RefreshModel();
    RefreshObjects();
    RefreshButtons();
    RefreshItem();
}

void ModelLevelPushHelper::RefreshModel() {
    const int32_t item = m_payData->Iitem()->itemId;
    // m_model draws a shown hero and m_helper everything else, so only one of them gets the
    // record.
    m_helper->object().setActive(!isHeroShown());
    if (isHeroShown()) {
        m_model->init(m_payData->Iitem(), false, 0, true);
        m_model->SetParticalSystem(2);
        return;
    }
    m_model->init(std::shared_ptr<Item>(), false, 0, true);
    // The type of the record decides what m_helper gets. A weapon or wing goes in with its owner's
    // id, or -1 without an owner; a hero or wing also brings the stage of the hero's weapon. Any
    // other record goes in by its own item id and next stage.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_payData)) {
        const bool isGold = m_typeSpcailPush == TypeSpecailPush::Gold;
        m_helper->init(item, weaponStage(hero), -1, 0, -1, false, isGold, !isGold);
    } else if (const auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(m_payData)) {
        const auto owner = weapon->roleAttr();
        m_helper->init(owner ? owner->itemID : -1, nextStage(weapon), -1, 0, item, false, false, false);
    } else if (const auto wing = std::dynamic_pointer_cast<WingConfig>(m_payData)) {
        const auto owner = wing->roleAttr();
        m_helper->init(owner ? owner->itemID : -1, weaponStage(owner), -1, 0, -1, true, false, false);
    } else {
        m_helper->init(-1, -1, item, nextStage(m_payData), -1, false, false, false);
    }
}

void ModelLevelPushHelper::RefreshObjects() const {
    show(m_listObjectRole, isHeroShown());
    show(m_listObjectRoleNot, !isHeroShown());
}

void ModelLevelPushHelper::RefreshButtons() {
    // The buttons keep their test after this method ends. Capturing a local copy ties the test to
    // this record even when m_payData changes.
    const auto record = m_payData;
    if (isHeroShown()) {
        // For a hero the start button is also the one that buys, so it gets both labels and a test
        // of whether the hero is still to be unlocked.
        m_buttonStart->init(
            record->getPayConfigIDUnlock(), [record] { return !record->isGet(); }, m_stringUnlockRole,
            m_stringStart, TypeButtonPay::Unlock, 0);
        return;
    }
    // Here buying has a button of its own, so the start button gets a test that is always false.
    m_buttonStart->init(
        -1, [] { return false; }, "", m_stringStart, TypeButtonPay::None, 0);
    const CallBack_Bool_V always = [] { return true; };
    const auto offer = [&](int32_t price, const std::string& label) {
        m_buttonUnlockQuickUpgrade->init(price, always, label, "", TypeButtonPay::Unlock, 0);
    };
    // Gold sells the record's extension and needs the extension's price. The other special types
    // unlock the record itself and differ only in their label.
    switch (m_typeSpcailPush) {
    case TypeSpecailPush::None:
        return OfferUsual();
    case TypeSpecailPush::Gold:
        return offer(GameHelper::getPayConfigIDUnlockExtended(record), m_stringUnlockGold);
    case TypeSpecailPush::Wing:
        return offer(record->getPayConfigIDUnlock(), m_stringUnlockWing);
    case TypeSpecailPush::Role:
    case TypeSpecailPush::Equipment:
        return offer(record->getPayConfigIDUnlock(), m_stringUnlock);
    }
}

void ModelLevelPushHelper::OfferUsual() {
    const auto record = m_payData;
    ButtonPayConfig& button = *m_buttonUnlockQuickUpgrade;
    const CallBack_Bool_V always = [] { return true; };
    // A record passes through three states: not owned, owned below its last stage, and owned at
    // the last stage. With a maximum of 3, stage 1 offers the next stage and stage 3 the rise to
    // the maximum level. OnClickUnlockPetEquipment tells the states apart in the same way, so the
    // two must change together.
    if (!record->isGet())
        button.init(record->getPayConfigIDUnlock(), always,
                    record->Iitem()->tag == "Wing" ? m_stringUnlockWing : m_stringUnlock, "",
                    TypeButtonPay::Unlock, 0);
    else if (GameHelper::getRebornCount(*record) == record->getRebornMaxCount())
        button.init(
            record->getPayConfigIDQuickUpgrade(), [record] { return !GameHelper::isMaxLevel(*record); },
            m_stringQuickUpgrade, m_stringUpgradeMax, TypeButtonPay::QuickUpgrade, 0);
    else
        button.init(record->getPayConfigIDQuickReborn(), always, m_stringQuickReborn, "",
                    TypeButtonPay::QuickUpgrade, 0);
}

void ModelLevelPushHelper::RefreshItem() {
    // An owned record at stage 1 takes part 2 of its lists, and one not owned takes part 1, so
    // name and grade show what the purchase brings.
    const int32_t stage = GameHelper::getRebornCount(*m_payData) + (m_payData->isGet() ? 1 : 0);
    const auto part = [stage](const std::string& list) { return GameHelper::splitByIndex(list, stage, '|'); };
    std::string grade;
    // A wing has a single grade sprite, while the other types keep a list with one part for each
    // stage.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_payData))
        grade = part(hero->gradeSpriteName);
    else if (const auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(m_payData))
        grade = part(weapon->gradeSprite);
    else if (const auto wing = std::dynamic_pointer_cast<WingConfig>(m_payData))
        grade = wing->GradeSprite;
    else if (const auto pet = std::dynamic_pointer_cast<PetAttribute>(m_payData))
        grade = part(pet->m_Config->gradeSpriteName);
    GameHelper::SetSpriteCustom(m_imageItemGrade, grade);
    const bool isGold = m_typeSpcailPush == TypeSpecailPush::Gold;
    const auto extended = std::dynamic_pointer_cast<IPayDataExtended>(m_payData);
    // The Gold offer carries the name of the extension, since that is what is sold.
    m_textItemName->text = GameHelper::GetStrByCHS(isGold && extended ? extended->IitemExtended()->name
                                                                      : part(m_payData->Iitem()->name));
    // Part of each refresh, so turning to another hero or a redraw from OnLevel is heard too.
    Speak();
}

void ModelLevelPushHelper::Speak() const {
    const auto play = [](int32_t skill) {
        // A skill that isn't found stays silent.
        if (const auto found = SkillConfigManager::getSkill(skill))
            MusicManager::PlaySkillSound(found->itemID - 150);
    };
    // Sounds go by index, so a wing with the id 1503 plays number 3. An owned weapon is heard with
    // its evolved skill, the others with their first.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_payData))
        MusicManager::PlayerRoleSound(hero->itemID - firstHero, 0);
    else if (const auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(m_payData))
        play(weapon->isGet() ? weapon->skillIDEvolution : weapon->skillID);
    else if (const auto wing = std::dynamic_pointer_cast<WingConfig>(m_payData))
        MusicManager::PlayOneShotUI("wingSelect", true, wing->itemID - firstWing);
    else if (const auto pet = std::dynamic_pointer_cast<PetAttribute>(m_payData))
        play(pet->m_Config->m_SkillId);
}

// ---------------------------------------------------------------- the start

void ModelLevelPushHelper::OnClickUnlockRole() {
    // Only a hero who isn't owned yet holds the player up with a question. In all other cases,
    // also without a record, the callback runs at once.
    if (!m_isRole || !m_payData || m_payData->isGet()) return m_callback();
    GameHelper::sendLogButton(logName, "解锁", "");
    AskForHero();
}

void ModelLevelPushHelper::AskForHero() {
    const auto price = PayConfigManager::getPayConfig(m_payData->getPayConfigIDUnlock());
    // A price in coins goes before one in diamonds: 0 coins and 30 diamonds ask for 30 diamonds.
    // Without a price the question names 0 diamonds.
    const bool isCoins = price && price->priceInCoin >= 1;
    const int32_t amount = !price ? 0 : isCoins ? price->priceInCoin : price->priceInDiamond;
    const std::string currency = (isCoins ? GameHelper::s_itemCoin() : GameHelper::s_itemDiamond())->name;
    const std::string question =
        unescape(engine::format(GameHelper::GetStrByCHS("当前角色未购买\\n是否花费{0}{1}购买?"), amount,
                                GameHelper::GetStrByCHS(currency)));
    const Item& item = *m_payData->Iitem();
    // The hero is captured as the one asked about, since m_payData may have changed by the time
    // the answer comes.
    const CallBack_Void_B answered{this, [this, hero = m_payData](bool isWanted) {
                                       if (isWanted) {
                                           // Tested again because the hero may have been unlocked
                                           // while the question was open. The view is hidden by
                                           // the callback passed to dealPay, whichever result it
                                           // gets.
                                           if (!hero->isGet())
                                               GameHelper::dealPay(
                                                   hero, DealReason::Unlock,
                                                   [](bool) { UIUniversalView::Hide(); },
                                                   static_cast<int32_t>(PayPosCustom::AUTO), logPage);
                                           return;
                                       }
                                       UIUniversalView::Hide();
                                       // After a no the panel goes back to the current hero, so
                                       // the one turned down is no longer on sale.
                                       m_payData = currentHero();
                                       Refresh();
                                   }};
    UIUniversalView::Ask("提 示", question, GameHelper::splitByIndex(item.spriteName, 0, '|'), "购 买",
                         answered, GameHelper::splitByIndex(item.description, 0, '|'));
}

void ModelLevelPushHelper::OnClickUnlockRoleCheck() {
    if (PackageConfigUI::s_isBigButton()) OnClickUnlockRole();
}

// ---------------------------------------------------------------- the offer

void ModelLevelPushHelper::OnClickUnlockPetEquipment() {
    if (!m_payData) return;
    const int32_t item = m_payData->Iitem()->itemId;
    // These branches follow RefreshButtons and OfferUsual, so that a press pays for what the
    // button offers.
    if (m_typeSpcailPush == TypeSpecailPush::Gold) {
        // Gold must be set only together with a record that has an extension, as ChooseSpecial
        // does with the hero, because the cast is used directly.
        const auto extended = std::dynamic_pointer_cast<IPayDataExtended>(m_payData);
        logPress("解锁", extended->IitemExtended()->itemId);
        if (!extended->isGetExtened()) pay(m_payData, DealReason::UnlockExtended);
    } else if (m_typeSpcailPush != TypeSpecailPush::None) {
        // The press is logged even if the record is already owned and nothing is paid.
        logPress("解锁", item);
        if (!m_payData->isGet()) pay(m_payData, DealReason::Unlock);
    } else if (m_isRole || GameHelper::isMaxLevel(*m_payData)) {
        // A hero is bought through OnClickUnlockRole, and at the maximum level nothing is left to
        // pay for.
        return;
    } else if (m_payData->isGet()) {
        // Both cases are paid with the same reason, so the stage decides only the name in the log.
        const bool isLastStage = GameHelper::getRebornCount(*m_payData) == m_payData->getRebornMaxCount();
        logPress(isLastStage ? "一键满级" : "一键进化", item);
        pay(m_payData, DealReason::QuickUpgrade);
    } else {
        logPress("解锁", item);
        pay(m_payData, DealReason::Unlock);
    }
}

void ModelLevelPushHelper::OnClickUnlockPetEquipmentCheck() {
    if (PackageConfigUI::s_isBigButton()) OnClickUnlockPetEquipment();
}

// ---------------------------------------------------------------- other heroes

void ModelLevelPushHelper::TurnTo(int32_t showIndex) {
    // An index without a hero keeps the present record, which is then just drawn again.
    if (const auto hero = RoleManager::instance().getRoleAttrsByIndex(showIndex)) m_payData = hero;
    Refresh();
}

void ModelLevelPushHelper::OnClickNextRole() {
    const int32_t count = RoleManager::instance().getRoleCount();
    // Indexes start at 1. With 5 heroes, 2 leads to 3 and 5 goes round to 1.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_payData)) TurnTo(hero->showIndex % count + 1);
}

void ModelLevelPushHelper::OnClickPreRole() {
    const int32_t count = RoleManager::instance().getRoleCount();
    // Adding count keeps the left side of the remainder from going below zero. With 5 heroes, 1
    // gives 4 % 5 + 1 = 5, and 3 gives 6 % 5 + 1 = 2.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_payData))
        TurnTo((hero->showIndex + count - 2) % count + 1);
}

}
