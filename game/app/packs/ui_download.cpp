/*
 * Shows one item's model being downloaded, with its picture, a progress bar and a sign for a lost
 * network. Show checks that the download is possible, fills the static s_ fields and opens the
 * panel; init starts the download and the two refreshing routines. GameModelHelper reports the end
 * to OnDownloaded, which closes the panel, and closing runs the caller's callback.
 */
#include "game/app/packs/ui_download.h"

#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/pets/records/pet_manager.h"
#include "game/server/payment_sdk.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIDownload, Component,
         FIELDS(m_sliderProgress, m_imageItem, m_objectNet) METHODS(Refresh, OnClickClose, OnClose))

namespace {

// Ties an item tag to the id that selects its model helper and to the manager of its records. The
// manager is reached through a function, so it is fetched when a panel is shown, not while static
// data is set up.
struct Family {
    const char* tag;
    ItemIDCustom first;
    IManager& (*records)();
};
const Family families[] = {
    {"role", ItemIDCustom::Role1, []() -> IManager& { return RoleManager::instance(); }},
    {"pet", ItemIDCustom::Pet, []() -> IManager& { return PetManager::instance(); }},
    {"equipment", ItemIDCustom::Equip_Start, []() -> IManager& { return EquipmentManage::instance(); }},
};

}

static const DeveloperScreens::Entry downloadScreen(UIDownload::c_name, [] {
    constexpr int32_t notShipped = static_cast<int32_t>(ItemIDCustom::Pet) + 8;
    UIDownload::Show(notShipped, {});
});

void UIDownload::Show(int32_t itemID, const CallBack_Void& callback) {
    if (!PaymentSDK::isHaveInternet()) return GameHelper::ShowAlertTip("下载失败,请检查网络连接!");
    const std::shared_ptr<Item> item = ItemManager::instance->GetItem(itemID);
    const auto family =
        std::ranges::find_if(families, [&](const Family& one) { return item && item->tag == one.tag; });
    // An unknown item ends here too, since the search matches nothing when item is null.
    if (family == std::end(families))
        return engine::logError(engine::str("Item ", itemID, " has no model to download"));
    GameModelHelper* const models = GameModelHelper::getGameModelHelperByItemIDStart(family->first);
    if (!models) return;
    if (models->HasModel(itemID)) return GameHelper::ShowAlertTip("已经拥有模型!");
    // These must be set before init, which uses the helper and the item without checking them.
    s_item = item;
    s_modelHelper = models;
    s_payData = GameHelper::getDataByItemID(family->records(), itemID);
    open();
    instance->init(itemID, callback);
}

void UIDownload::init(int32_t, const CallBack_Void& callback) {
    m_callback = callback;
    s_modelHelper->DownloadAsset(s_item->itemId);
    Refresh();
}

void UIDownload::onEnabled() {
    GameModelHelper::addListener({this, &UIDownload::OnDownloaded});
}

void UIDownload::onDisabled() {
    GameModelHelper::removeListener({this, &UIDownload::OnDownloaded});
    // The callback is taken out before it runs, so it runs once per init, and one that shows this
    // panel again does not lose the new callback. It also runs when the player closes early, so it
    // is no proof that the model has arrived.
    std::exchange(m_callback, {})();
}

void UIDownload::OnDownloaded(int32_t itemID) {
    // Reports about other items must not close this panel.
    if (!s_item || s_item->itemId != itemID) return;
    // Ends the loop in RefreshProgress1, which runs while the helper is set.
    s_modelHelper = nullptr;
    close();
}

// ---------------------------------------------------------------- what it shows

void UIDownload::Refresh() {
    RefreshProgress();
    RefreshItem();
    RefreshNet();
}

void UIDownload::RefreshProgress() {
    // Stopped by name first, so that repeated refreshes leave one loop running rather than
    // several.
    stopRoutines("RefreshProgress1");
    startRoutine(RefreshProgress1(), "RefreshProgress1");
}
void UIDownload::RefreshNet() {
    stopRoutines("RefreshNet1");
    startRoutine(RefreshNet1(), "RefreshNet1");
}

void UIDownload::RefreshItem() {
    // The reborn count picks one of the sprite names separated by '|'; an item without pay data
    // uses 0.
    const int32_t stage = s_payData ? GameHelper::getRebornCount(*s_payData) : 0;
    GameHelper::SetSpriteCustom(m_imageItem, GameHelper::splitByIndex(s_item->spriteName, stage, '|'));
}

Routine UIDownload::RefreshProgress1() {
    while (s_modelHelper) {
        m_sliderProgress->setValue(s_modelHelper->ProgressWWW());
        co_await engine::nextFrame();
    }
}

Routine UIDownload::RefreshNet1() {
    // Has no end of its own. The sign can lag behind the network by about three seconds.
    while (true) {
        m_objectNet->setActive(!PaymentSDK::isHaveInternet());
        co_await engine::seconds(3);
    }
}

}
