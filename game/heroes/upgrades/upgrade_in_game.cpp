/*
 * Shows one record with its properties before and after an upgrade, and sells its unlock, a single
 * level or a quick upgrade. Show opens the panel and init chooses the record, refreshes the screen
 * and starts the model's animation. The click handlers only start deals; the screen changes when
 * onLevel reports the shown item, which can also move the guide on. Refresh derives everything
 * from m_payData, so that must be set before it runs. OnClose takes the guide past its second step
 * and hides the banner that Show put up.
 */
#include "game/heroes/upgrades/upgrade_in_game.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/economy/types.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_property_equipment.h"
#include "game/menu/models/ui_property_pet.h"
#include "game/menu/models/ui_property_role.h"
#include "game/pets/records/pet_attribute.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/record_results.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// clang-format off
DESCRIBE(UpgradeInGame, ItemScreen,
    FIELDS(m_buttonUpgrade, m_buttonUnlock, m_buttonQuickUpgrade, m_vec3OneUpgrade, m_vec3TwoUpgrade, m_vec3OneQuickUpgrade,
           m_vec3TwoQuickUpgrade, m_stringUnlock, m_stringUpgrade, m_stringUpgradeMax, m_stringQuickUpgrade,
           m_stringQuickReborn)
    FIELDS(m_obejectFinger, m_objectMax, m_guid, m_model, m_textName, m_payData, m_listPropertyBefore, m_listPropertyAfter,
           m_objectEquipment, m_objectPet, m_objectRole)
    METHODS(OnClickUnlcok, OnClickUpgrade, OnClickQuickUpgrade, OnClickVIP, OnClose, PlayModelAni)
    RECORDS(Show, init))
// clang-format on

static const DeveloperScreens::Entry upgradeInGameScreen(UpgradeInGame::c_name,
                                                         [] { UpgradeInGame::Show({}, false); });

namespace {

// A mech's item id less firstMech plus firstHero gives the hero id that its model is shown with.
constexpr int32_t position = -3, logPage = 10000, firstMech = 1600, firstHero = 100;

}

void UpgradeInGame::Show(const std::shared_ptr<IPayData>& payData, bool isGuid) {
    open(3000);
    // The record has to follow the opening, as init works on the panel's instance.
    instance->init(payData, isGuid);
    UniversalVideoManager::ShowBanner(1, false);
}

void UpgradeInGame::init(const std::shared_ptr<IPayData>& payData, bool isGuid) {
    // Without a record the current hero is shown, so Refresh has one to read.
    m_payData = payData ? payData : GameHelper::getDataCurrent(RoleManager::instance());
    if (isGuid && m_guid) m_guid->ShowNextStep();
    MusicManager::PlayEnger();
    Refresh();
    // Comes after Refresh, which gives m_model the item whose animator the routine looks for.
    startRoutine(PlayModelAni(), "PlayModelAni");
}

// Moves the guide only from the step named: a level gained counts for step 1 and closing for step
// 2. Without a guide, or at another step, nothing happens.
void UpgradeInGame::goOn(int32_t step) {
    if (m_guid && m_guid->isGuiding() && m_guid->isCurStep(step)) m_guid->ShowNextStep();
}

void UpgradeInGame::onLevel(int32_t itemID) {
    // Levels of other items, or one that arrives before init, don't concern this screen.
    if (!m_payData || m_payData->Iitem()->itemId != itemID) return;
    goOn(1);
    Refresh();
}

// ---------------------------------------------------------------- what it shows

void UpgradeInGame::Refresh() {
    const IPayData& data = *m_payData;
    const bool isAtTop = GameHelper::isMaxLevel(data);
    show(m_obejectFinger, isAtTop);
    // Mechs and pets compare with the end of their stage, capped at the top level. With a top of
    // 20 and a reborn level of 10, a mech at 7 shows 7 against 10.
    const int32_t stageEnd = std::min(GameHelper::getMaxLevelLogic(data), GameHelper::getRebornLevel(data));
    RefreshCards<MechConfig, UIPropertyEquipment>(m_objectEquipment, stageEnd);
    // Each call also hides its group when the record is of another kind, so all three have to run
    // to clear what the last record showed.
    RefreshCards<PetAttribute, UIPropertyPet>(m_objectPet, stageEnd);
    // A hero compares with just the next level: 7 shows against 8, and at a top of 20 it stays 20.
    RefreshCards<RoleAttr, UIPropertyRole>(
        m_objectRole, std::min(GameHelper::getMaxLevelLogic(data), GameHelper::getLevel(data) + 1));
    show(m_objectMax, isAtTop);
    m_textName->text = ofStage(data.Iitem()->name, GameHelper::getRebornCount(data));
    RefreshButtons();
    RefreshModel();
}

// The two card lists are shared by all kinds of record, and the cast to Card picks those that fit
// this one. Cards of other kinds are left as they are, since their group is hidden by its own
// call.
template <class Record, class Card>
void UpgradeInGame::RefreshCards(const Ref<SceneObject>& group, int32_t next) {
    const auto record = std::dynamic_pointer_cast<Record>(m_payData);
    show(group, record != nullptr);
    if (!record) return;
    const int32_t level = GameHelper::getLevel(*record);
    const bool isAtTop = GameHelper::isMaxLevel(*record);
    for (const auto& card : m_listPropertyBefore)
        if (dynamic_cast<Card*>(card.get())) card->init(record, level, -1);
    for (const auto& card : m_listPropertyAfter) {
        if (!dynamic_cast<Card*>(card.get())) continue;
        // At the top there is no later level to compare with, so the second set of cards
        // disappears and the first stays.
        card->object().setActive(!isAtTop);
        if (!isAtTop) card->init(record, level, next);
    }
}

// Shows a button only when it has an offer. Not owned: unlock. At the top: the upgrade button,
// with the label for the maximum. A pet below the top: quick upgrade alone. Any other record:
// upgrade and quick upgrade together.
void UpgradeInGame::RefreshButtons() {
    const IPayData& data = *m_payData;
    const bool isOwned = data.isGet(), isAtTop = GameHelper::isMaxLevel(data);
    const bool isPet = std::dynamic_pointer_cast<PetAttribute>(m_payData) != nullptr;
    const bool isLastStage = GameHelper::isRebornMax(data);
    const std::string& quick = isLastStage ? m_stringQuickUpgrade : m_stringQuickReborn;
    const auto offer = [](const Ref<ButtonPayConfig>& button, int32_t price, const std::string& label,
                          TypeButtonPay type,
                          int32_t number) { button->init(price, always(), label, "", type, number); };
    m_buttonUnlock->object().setActive(!isOwned);
    m_buttonUpgrade->object().setActive(isOwned && (isAtTop || !isPet));
    m_buttonQuickUpgrade->object().setActive(isOwned && !isAtTop);
    // A button that stands alone takes its "One" place, and a pair the two "Two" places. At the
    // top the upgrade button is alone; for a pet the quick one is.
    m_buttonUpgrade->object().setLocalPosition(isAtTop ? m_vec3OneUpgrade : m_vec3TwoUpgrade);
    m_buttonQuickUpgrade->object().setLocalPosition(isPet ? m_vec3OneQuickUpgrade : m_vec3TwoQuickUpgrade);
    if (!isOwned) {
        offer(m_buttonUnlock, data.getPayConfigIDUnlock(), m_stringUnlock, TypeButtonPay::Unlock, 0);
    } else if (isAtTop) {
        offer(m_buttonUpgrade, -1, m_stringUpgradeMax, TypeButtonPay::None, 0);
    } else if (isPet) {
        // A pet in its last stage pays the price of a quick upgrade, an earlier one that of a
        // quick evolution.
        offer(m_buttonQuickUpgrade,
              isLastStage ? data.getPayConfigIDQuickUpgrade() : data.getPayConfigIDQuickReborn(), quick,
              TypeButtonPay::None, 0);
    } else {
        // At least 1, as the remainder below divides by it.
        const int32_t level = GameHelper::getLevel(data), levels = std::max(1, data.getMaxLevel());
        offer(m_buttonQuickUpgrade, data.getPayConfigIDQuickUpgrade(), quick, TypeButtonPay::QuickUpgrade, 0);
        // The last number is the levels left in the present block: with 5 to a block, level 7
        // leaves 5 - 7 % 5 = 3, and level 10 starts a new block with 5.
        offer(m_buttonUpgrade, data.getPayConfigIDUpgradeByLevel(level), m_stringUpgrade,
              TypeButtonPay::Upgrade, levels - level % levels);
    }
}

void UpgradeInGame::RefreshModel() {
    const auto item = m_payData->Iitem();
    if (item->tag == "Mech") {
        // Mech 1602 goes with hero 102.
        m_model->init(item->itemId, false, false, item->itemId - firstMech + firstHero);
    } else {
        // What is owned shows its next stage, at most the last, so the player sees what the
        // upgrade leads to. What isn't owned shows stage 0.
        const int32_t next =
            std::min(GameHelper::getRebornCount(*m_payData) + 1, m_payData->getRebornMaxCount());
        m_model->init(item, true, m_payData->isGet() ? next : 0, true);
    }
    m_model->SetParticalSystem(2);
}

// The model comes with the next frame.
Routine UpgradeInGame::PlayModelAni() {
    co_await engine::nextFrame();
    co_await engine::nextFrame();
    // Looked up only after the waits, because the animator belongs to the model that arrives
    // meanwhile. Without one the routine just ends.
    const auto animator = m_model->object().getBelow<engine::Animator>();
    if (!animator || !m_payData) co_return;
    const std::string tag = m_payData->Iitem()->tag;
    // The tags are compared letter by letter: "role" is small and "Mech" has a capital. Other
    // records get no animation from here.
    if (tag == "role") animator->setTrigger("IsRoleIdle");
    if (tag == "Mech") animator->play("CarToPerson");
}

// ---------------------------------------------------------------- what the player can do

void UpgradeInGame::pay(DealReason reason) {
    // No callback goes along; the screen relies on onLevel to show the result.
    GameHelper::dealPay(m_payData, reason, {}, position, logPage);
}

void UpgradeInGame::OnClickUnlcok() {
    if (!m_payData->isGet()) pay(DealReason::Unlock);
}

void UpgradeInGame::OnClickUpgrade() {
    // At the top this button is still visible with the label for the maximum, and the check keeps
    // a click from starting a deal.
    if (!GameHelper::isMaxLevel(*m_payData)) pay(DealReason::Upgrade);
}

void UpgradeInGame::OnClickQuickUpgrade() {
    // Also serves the quick evolution of a pet: the label and price differ there, but the deal's
    // reason is the same.
    if (!GameHelper::isMaxLevel(*m_payData)) pay(DealReason::QuickUpgrade);
}

void UpgradeInGame::OnClickVIP() {
    // Sells a VIP level instead of the shown record, and does nothing when there is none to offer.
    if (const auto level = VIPManager::getBuyMessage())
        GameHelper::dealPay(level, DealReason::Unlock, {}, position, logPage);
}

void UpgradeInGame::OnClose() {
    // The guide moves on while the panel is still open.
    goOn(2);
    Refresh();
    close();
    UniversalVideoManager::HideBanner();
}

}
