/*
 * Offers one mech for sale, either by itself or in the pack that holds it. Show() opens the panel,
 * init() settles what is sold, and a click leads through buy() to OnPaid(). With m_autoClose a
 * purchase closes the panel and answers the caller, and without it the panel stays and its button
 * is redrawn.
 */
#include "game/heroes/mechs/ui_mech_buy.h"

#include "game/core/tables/item.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/presentation/sound/music_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

#include <algorithm>

namespace game {

DESCRIBE(UIMechBuy, Offer, FIELDS(m_autoClose) METHODS(Show, OnClickUnlock, OnClose))

static const DeveloperScreens::Entry mechBuyScreen(UIMechBuy::c_name, [] {
    // The table is asked only when this screen is opened, not when the static entry is made at
    // start-up.
    UIMechBuy::Show(MechManage::instance().getMechByIndex(2), true, {});
});

namespace {

constexpr int32_t mechPack = 126, logPage = 10000;

std::shared_ptr<IPayData> soldWith(const std::shared_ptr<MechConfig>& mech) {
    const auto pack = PackageManager::instance().getPackConfigByItemID(mechPack);
    // A pack already owned can't be the offer, so the mech is then sold alone even if the pack
    // holds it.
    if (!pack || pack->isGet()) return mech;
    const auto things = pack->listItemReward();
    const bool holdsIt =
        std::ranges::any_of(things, [&](const auto& item) { return item->itemId == mech->itemID; });
    // Both arms need a common type, and a pointer to a pack doesn't turn into one to a mech, so
    // this one is cast to the shared base.
    return holdsIt ? std::static_pointer_cast<IPayData>(pack) : mech;
}

}

void UIMechBuy::Show(const std::shared_ptr<MechConfig>& payData, bool autoClose,
                     const CallBack_Void_B& callback) {
    open();
    instance->init(payData, autoClose, callback);
}

void UIMechBuy::init(const std::shared_ptr<MechConfig>& payData, bool autoClose,
                     const CallBack_Void_B& callback) {
    m_autoClose = autoClose;
    MusicManager::PlayOneShotUI("packageAudio", true, 6);
    offer(payData, soldWith(payData), callback);
    // Without a skill the offer still stands, just with no description from here.
    if (const auto skill = SkillConfigManager::getSkill(payData->skillID)) describe(*skill->Iitem());
}

void UIMechBuy::OnClickUnlock() {
    // The panel can stay open after a purchase, so a click may come when the thing is already
    // owned.
    if (!m_payData->isGet()) buy({this, &UIMechBuy::OnPaid}, logPage);
}

void UIMechBuy::OnPaid(bool isPaid) {
    // A failed payment leaves the panel as it was, ready for another try.
    if (!isPaid) return;
    if (!m_autoClose) return RefreshButton();
    // Closed first, so the caller's callback runs with this panel out of the way.
    close();
    answer(true);
}

void UIMechBuy::OnClose() {
    close();
    answer(false);
}

}
