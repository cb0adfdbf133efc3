/*
 * Lists the records of eight managers as rows with picture, name, level and next price, and lets a
 * developer buy or improve each. Rows are built when there are none yet; after that, item events
 * only set isOld, and the next frame redraws them all. The child of rows at index i belongs to
 * records[i], so both must grow together. A row's button goes through Buy, which picks the step,
 * to Deal, which pays and notes the answer.
 */
#include "game/economy/deals/ui_deals.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/types.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIDeals, AutoFitLanguage, FIELDS(rowTemplate, rows, answers) METHODS(Buy, Deal, OnClose))

static const DeveloperScreens::Entry dealsScreen(UIDeals::c_name, [] { UIDeals::openOnTop(); });

// Listeners and isOld come before the early return because each enabling needs them again, while
// the rows are kept.
void UIDeals::onEnabled() {
    GameHelper::addListenerLevel({this, &UIDeals::onItem});
    GameHelper::addListenerCount({this, &UIDeals::onItem});
    isOld = true;
    if (!records.empty()) return;
    // Loads the tables only if no prices are there yet, and does so before the managers are asked
    // for their records.
    if (PayConfigManager::configs.empty() && DataController::instance) DataController::instance->initData();
    IManager* const families[] = {&RoleManager::instance(),    &EquipmentManage::instance(),
                                  &MechManage::instance(),     &WingManager::instance(),
                                  &PetManager::instance(),     &CompanionManager::instance(),
                                  &PackageManager::instance(), &VIPManager::instance()};
    for (IManager* family : families)
        for (const std::shared_ptr<IPayData>& record : family->IData()) addRow(record);
}

// Changes made while the screen is disabled go unheard; onEnabled makes up for it by marking the
// rows as old.
void UIDeals::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIDeals::onItem});
    GameHelper::removeListenerCount({this, &UIDeals::onItem});
}

void UIDeals::onFrame() {
    // Lowers the flag before redrawing: several events in one frame cost one redraw, and an event
    // raised during it is kept for the next frame.
    if (!std::exchange(isOld, false)) return;
    // The index fits only while rows has no other children in front of the clones.
    for (size_t i = 0; i < records.size(); ++i) refresh(*rows->child(static_cast<int>(i)), records[i]);
}

void UIDeals::addRow(const std::shared_ptr<IPayData>& record) {
    const int32_t id = record->Iitem()->itemId;
    SceneObject& row = clone(*rowTemplate, rows);
    row.setName(engine::str(id));
    GameHelper::SetSpriteCustom(row.child("Icon")->get<engine::Image>(),
                                GameHelper::splitByIndex(record->Iitem()->spriteName, 0, '|'));
    // Keeps the id alone, so whether to unlock or upgrade is decided at the press, not when the
    // row was made.
    row.child("Button")->get<engine::Button>()->onClick += {this, [this, id] { Buy(id); }};
    records.push_back(record);
}

void UIDeals::refresh(SceneObject& row, const std::shared_ptr<IPayData>& record) const {
    const bool isOwned = record->isGet();
    row.child("Name")->get<engine::Text>()->text = GameHelper::GetStrByCHS(stageName(*record->Iitem()));
    row.child("Level")->get<engine::Text>()->text =
        isOwned ? engine::str("Lv ", GameHelper::getLevel(*record)) : "";
    const DealReason next = isOwned ? DealReason::Upgrade : DealReason::Unlock;
    // Copies what it needs, so it can outlive this call. isOwned stays as it was at this refresh,
    // while the level is read anew each time.
    const auto canGoOn = [=] { return !isOwned || !GameHelper::isMaxLevel(*record); };
    // At the highest level there is no next price, so none is looked up and the button gets null.
    row.child("Button")->get<ButtonPayConfig>()->init(
        canGoOn() ? GameHelper::GetPaycopnfigByPaydata(record, next) : nullptr, canGoOn,
        isOwned ? "升级" : "购买", "", isOwned ? TypeButtonPay::Upgrade : TypeButtonPay::Unlock, 0);
}

void UIDeals::Buy(int32_t itemId) {
    // The first record with this id is taken; an unknown id does nothing.
    for (const std::shared_ptr<IPayData>& record : records)
        if (record->Iitem()->itemId == itemId)
            return Deal(itemId, record->isGet() ? DealReason::Upgrade : DealReason::Unlock);
}

void UIDeals::Deal(int32_t itemId, DealReason reason) {
    // Takes the reason as given, without comparing it with the record's state. Two paid deals and
    // then a refusal leave "++-" in answers.
    for (const std::shared_ptr<IPayData>& record : records)
        if (record->Iitem()->itemId == itemId)
            return GameHelper::dealPay(
                record, reason, [this](bool isPaid) { answers += isPaid ? '+' : '-'; }, 0, 0);
}

}
