/*
 * Offers the next step of one record, an unlock, an evolution or an upgrade, with a single button.
 * Show opens the panel and init stores the record and the callback; Refresh then fills in
 * everything from m_data. A click goes to OnClicUnlock, which works out the deal from the record's
 * state again, so its cases must agree with those in RefreshButton. When the shown item changes
 * level, onLevel refreshes the screen. The callback can hear true after a paid unlock and hears
 * false from OnClose.
 */
#include "game/heroes/upgrades/ui_strenthen.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/wings/wing_config.h"
#include "game/hud/death/push_manager.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/when_closed.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// clang-format off
DESCRIBE(UIStrenthen, ItemScreen,
    FIELDS(m_payPos, m_model, m_data, m_buttonUnlockUpgrade, m_stringUnlock, m_stringUnlockWing, m_stringUpgradeMax,
           m_stringQuickReborn, m_stringReborn, m_stringUpgrade, m_stringQuickUpgrade, m_textMessage, m_textName, m_textTitle, m_stringPet,
           m_stringWing, m_other, m_objectOther, m_objectGet, m_helper, m_picture)
    METHODS(Hide, init, getPayPosCustom, OnClicUnlock, OnClose) RECORDS(Show))
// clang-format on

static const DeveloperScreens::Entry strenthenScreen(UIStrenthen::c_name,
                                                     [] { UIStrenthen::Show({}, -1, {}, false); });

namespace {

// firstWing is subtracted from a wing's item id to number its sound.
constexpr int32_t position = -3, logPage = 10000, firstWing = 1500;

// A random pet that can be unlocked comes first, then a random one that can be upgraded. With both
// lists empty it is the current pet.
std::shared_ptr<IPayData> anyPet() {
    PetManager& pets = PetManager::instance();
    for (const auto& list :
         {GameHelper::getListAvailableUnlock(pets), GameHelper::getListAvailableUpgrade(pets)})
        if (!list.empty()) return engine::random::pick(list);
    return GameHelper::getDataCurrent(pets);
}

// These records get a name made from their stage by ofStage; others, wings among them, show the
// plain translated name.
bool hasStageNames(const std::shared_ptr<IPayData>& data) {
    return std::dynamic_pointer_cast<RoleAttr>(data) || std::dynamic_pointer_cast<PetAttribute>(data) ||
           std::dynamic_pointer_cast<EquipmentConfig>(data);
}

}

void UIStrenthen::Show(const std::shared_ptr<IPayData>& data, int32_t payPos, const CallBack_Void_B& callback,
                       bool other) {
    // The wrapped callback goes through init into m_callback, the member named here.
    const CallBack_Void_B closed = whenClosed<UIStrenthen>(&UIStrenthen::m_callback, callback);
    openOnTop();
    instance->init(data, closed, other, payPos);
}

void UIStrenthen::Hide() {
    // Goes through OnClose, so the callback hears false here as well. A closed panel is left
    // alone, and its callback isn't called.
    if (instance && instance->isOn()) instance->OnClose();
}

void UIStrenthen::init(std::shared_ptr<IPayData> data, const CallBack_Void_B& callback, bool other,
                       int32_t payPos) {
    m_payPos = payPos;
    m_other = other;
    m_callback = callback;
    // Must be set before Refresh, which reads m_data without a check.
    m_data = data ? std::move(data) : anyPet();
    Refresh();
}

void UIStrenthen::onLevel(int32_t itemID) {
    // Before the first init there is no record to compare with.
    if (m_data && m_data->Iitem()->itemId == itemID) Refresh();
}

// ---------------------------------------------------------------- what it shows

void UIStrenthen::Refresh() {
    // Virtual: UIGameEndBuy puts its own model in at this point and shares the rest.
    RefreshModel();
    RefreshButton();
    RefreshTexts();
    show(m_objectOther, m_other);
    RefreshPreview();
    show(m_objectGet, !m_data->isGet());
}

void UIStrenthen::RefreshModel() {
    // The model gets no item here, as pets and wings appear through m_helper and the rest through
    // m_picture.
    if (m_model) m_model->init(nullptr, false, 0, true);
}

void UIStrenthen::RefreshButton() {
    const auto offer = [this](int32_t price, const std::string& label, TypeButtonPay type) {
        m_buttonUnlockUpgrade->init(price, always(), label, "", type, 0);
    };
    const IPayData& data = *m_data;
    // The first case that fits wins, from not owned through the top level to the last stage. Below
    // that, a record at the end of its stage is offered the evolution at its level's price, and
    // one still on the way there a quick one. At the top the price is -1.
    if (!data.isGet())
        offer(data.getPayConfigIDUnlock(), data.Iitem()->tag == "Wing" ? m_stringUnlockWing : m_stringUnlock,
              TypeButtonPay::None);
    else if (GameHelper::isMaxLevel(data))
        offer(-1, m_stringUpgradeMax, TypeButtonPay::None);
    else if (GameHelper::isRebornMax(data))
        offer(data.getPayConfigIDQuickUpgrade(), m_stringQuickUpgrade, TypeButtonPay::QuickUpgrade);
    else if (GameHelper::isRebornLevel(data))
        offer(data.getPayConfigIDUpgradeByLevel(GameHelper::getLevel(data)), m_stringReborn,
              TypeButtonPay::Reborn);
    else
        offer(data.getPayConfigIDQuickUpgrade(), m_stringQuickReborn, TypeButtonPay::QuickReborn);
}

void UIStrenthen::RefreshTexts() {
    const Item& item = *m_data->Iitem();
    // A record not owned asks for its notice with level 0.
    const int32_t level = m_data->isGet() ? GameHelper::getLevel(*m_data) : 0;
    if (m_textMessage)
        m_textMessage->text = GameHelper::GetStrByKey(
            PushManager::getPushNotice(PushTypes::Random, item.itemId, level)->message);
    m_textName->text = hasStageNames(m_data) ? ofStage(item.name, GameHelper::getRebornCount(*m_data))
                                             : GameHelper::GetStrByCHS(item.name);
    // Everything but a wing gets the pet title.
    if (m_textTitle)
        m_textTitle->text = GameHelper::GetStrByCHS(
            std::dynamic_pointer_cast<WingConfig>(m_data) ? m_stringWing : m_stringPet);
}

void UIStrenthen::RefreshPreview() {
    const auto pet = std::dynamic_pointer_cast<PetAttribute>(m_data);
    const auto wing = std::dynamic_pointer_cast<WingConfig>(m_data);
    const auto owner = wing ? wing->roleAttr() : nullptr;
    // A wing is previewed on its hero, so one without a hero falls back to the picture. So does
    // every record when the panel has no helper.
    const bool isPreview = m_helper && (pet || owner);
    if (m_helper) m_helper->object().setActive(isPreview);
    if (m_picture) {
        m_picture->object().setActive(!isPreview);
        // Filled in even while hidden; only its visibility depends on the preview.
        showPicture(m_picture, m_data->Iitem()->spriteName, GameHelper::getRebornCount(*m_data));
    }
    if (!isPreview) return;
    if (pet) {
        if (const auto skill = SkillConfigManager::getSkill(pet->m_Config->m_SkillId))
            MusicManager::PlaySkillSound(skill->itemID);
        return m_helper->init(-1, -1, pet->Iitem()->itemId, GameHelper::getRebornCount(*pet), -1, false,
                              false, false);
    }
    // From here on it is a wing with an owner, since pets have returned above. Item 1502 asks for
    // sound 2.
    MusicManager::PlayOneShotUI("wingSelect", true, wing->itemID - firstWing);
    const auto weapon = owner->equipmentConfig();
    const int32_t reached = weapon ? GameHelper::getRebornCount(*weapon) : 0;
    // The hero appears with the weapon one stage ahead if it is owned: stage 1 of 3 gives 2, 3 of
    // 3 stays 3. A weapon not owned keeps the stage it has, and a hero without one gets 0.
    const int32_t stage =
        weapon && weapon->isGet() ? std::min(weapon->getRebornMaxCount(), reached + 1) : reached;
    m_helper->init(owner->itemID, stage, -1, 0, -1, true, false, false);
}

// ---------------------------------------------------------------- what the player can do

void UIStrenthen::OnClicUnlock() {
    if (!m_data->isGet()) {
        // An unpaid deal is passed over in silence. m_callback stays in place after true, so
        // closing still calls it with false.
        const CallBack_Void_B unlocked{this, [this](bool isPaid) {
                                           if (isPaid) m_callback(true);
                                       }};
        return GameHelper::dealPay(m_data, DealReason::Unlock, unlocked, position, logPage);
    }
    // The button stays on the screen at the top level with its own label, so a click there has to
    // end here.
    if (GameHelper::isMaxLevel(*m_data)) return;
    // The evolution case of RefreshButton. Both quick offers, to the next stage and within the
    // last, go out as QuickUpgrade.
    const bool isStep = !GameHelper::isRebornMax(*m_data) && GameHelper::isRebornLevel(*m_data);
    GameHelper::dealPay(m_data, isStep ? DealReason::Upgrade : DealReason::QuickUpgrade, {}, position,
                        logPage);
}

void UIStrenthen::OnClose() {
    close();
    // Emptied before the call, so a callback that shows this screen again can leave a new one
    // behind.
    std::exchange(m_callback, {})(false);
}

}
