#include "game/core/helper/game_helper.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/ui_vip_get.h"
#include "game/economy/types.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/screens/ui_pet.h"

// What the pets cost in coins and diamonds.
namespace game {

namespace {

constexpr int32_t position = -3, logPage = 10008;

}

// ---------------------------------------------------------------- the buttons

void UIPet::initUnlock(int32_t price, const CallBack_Bool_V& isPriced, const std::string& label,
                       const std::string& labelNot) {
    for (const auto& button : m_buttonUnlock)
        button->init(price, isPriced, label, labelNot, TypeButtonPay::Unlock, 0);
}

void UIPet::RefreshUnlockUpgradeButton() {
    if (pet()) return m_isPreview ? RefreshButton2() : RefreshButton1();
    initUnlock(package()->unlockPayID, always(), m_stringPackage);
    SetNewUnLockButton();
    m_buttonQuickUpgrade->object().setActive(false);
    show(m_objectUpgrade, false);
    m_objectUnlockVIP->object().setActive(false);
}

void UIPet::RefreshButton1() {
    const std::shared_ptr<PetAttribute> shown = pet();
    const PetConfig& row = *shown->m_Config;
    m_objectUnlockVIP->init(shown);
    if (std::exchange(m_isVIPAnimation, false)) restart(m_vipAnimation);
    show(m_objectUpgrade, false);
    if (!shown->isGet()) {
        initUnlock(row.unlockPayConfigId, always(), m_stringUnlock);
        SetNewUnLockButton();
        if (m_buttonVIP) m_buttonVIP->init(*m_buttonUnlock[0]);
        return m_buttonQuickUpgrade->object().setActive(false);
    }
    for (const auto& way : {fragmentUnlockPet, fragmentUnlockPet2, puzzleBtnObj, m_objectPayUnlock})
        show(way, false);

    const bool isDue = GameHelper::isReborn(*shown), isAtTop = GameHelper::isMaxLevel(*shown);
    if (GameHelper::isRebornLevel(*shown))
        m_buttonQuickUpgrade->object().setActive(false);
    else if (GameHelper::isRebornMax(*shown))
        m_buttonQuickUpgrade->init(row.quickPayItemId, belowTop(shown), m_stringQuickUpgrade,
                                   m_stringQuickUpgradeMax, TypeButtonPay::None, 0);
    else
        m_buttonQuickUpgrade->init(row.quickEvolutionPayConfig, always(), m_stringReborn, "",
                                   TypeButtonPay::None, 0);

    const int32_t own = GameHelper::getLevel(*shown), price = shown->getPayConfigIDUpgradeByLevel(own);
    if (isAtTop) return initUnlock(-1, always(), m_stringUnlockMax);
    // Who came for fragments grows by tokens, and is paid for at his evolutions only.
    initUnlock(
        price, [isDue] { return isDue; }, m_stringUpgradeReborn);
    if (row.fragmentCount > 0 || isDue) return;
    show(m_objectUpgrade, true);
    for (const auto& button : m_buttonUpgrade)
        button->init(price, belowTop(shown), m_stringUpgrade, m_stringUpgradeMax, TypeButtonPay::Upgrade,
                     row.getUpgradeCount(own) - shown->getUC() + 1);
    if (m_buttonVIP) m_buttonVIP->init(*m_buttonUpgrade[0]);
}

// The next stage has one price, whatever is pressed.
void UIPet::RefreshButton2() {
    const std::shared_ptr<PetAttribute> shown = pet();
    m_objectUnlockVIP->object().setActive(false);
    show(m_objectUpgrade, false);
    if (GameHelper::isRebornMax(*shown))
        m_buttonQuickUpgrade->init(shown->m_Config->quickPayItemId, belowTop(shown), m_stringQuickUpgrade,
                                   m_stringQuickUpgradeMax, TypeButtonPay::None, 0);
    else
        m_buttonQuickUpgrade->init(shown->m_Config->quickEvolutionPayConfig, always(), m_stringReborn, "",
                                   TypeButtonPay::None, 0);
    for (const auto& button : m_buttonUnlock) button->init(*m_buttonQuickUpgrade);
}

// Fragments, where a pet comes for them, take the place of the first price.
void UIPet::SetNewUnLockButton() {
    show(m_objectUnlockMax, false);
    const std::shared_ptr<PetAttribute> shown = pet();
    const bool isFragments = shown && shown->m_Config->fragmentCount > 0, isFirst = m_index == 1;
    if (!m_buttonUnlock.empty()) m_buttonUnlock[0]->object().setActive(!isFragments);
    show(fragmentUnlockPet, isFragments && isFirst);
    show(fragmentUnlockPet2, isFragments && !isFirst);
    const int32_t jigsaws = PuzzleManger::instance().getPuzzleCount(PuzzleType::pet);
    show(puzzleBtnObj, isFragments && !isFirst && m_index - 2 < jigsaws);
}

// ---------------------------------------------------------------- what is paid

void UIPet::OnClickUnlockPet() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) return GameHelper::dealPay(package(), DealReason::Unlock, {}, position, logPage);
    if (m_isPreview) return OnClickQuickUpgrade();
    if (!shown->isGet())
        GameHelper::dealPay(shown, DealReason::Unlock, {}, position, logPage);
    else if (GameHelper::isRebornLevel(*shown))
        GameHelper::dealPay(shown, DealReason::Upgrade, {}, position, logPage);
}

void UIPet::OnClickPackageCheck() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (PackageConfigUI::s_isBigButton() && !(shown && shown->isGet())) OnClickUnlockPet();
}

void UIPet::OnClickUpgradePet() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (shown && shown->isGet() && !GameHelper::isMaxLevel(*shown))
        GameHelper::dealPay(shown, DealReason::Upgrade, {}, position, logPage);
}

void UIPet::OnClickQuickUpgrade() {
    GameHelper::sendLogButton("宠物界面", "一键进化", "");
    const std::shared_ptr<PetAttribute> shown = pet();
    if (shown && shown->isGet() && !GameHelper::isMaxLevel(*shown))
        GameHelper::dealPay(shown, DealReason::QuickUpgrade, {}, position, logPage);
}

}
