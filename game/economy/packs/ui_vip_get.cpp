/*
 * Decides whether an item wears a VIP badge, by comparing it with what the first available VIP
 * level brings, and opens the VIP panel on a tap.
 */
#include "game/economy/packs/ui_vip_get.h"

#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIVIPGet, Component, METHODS(OnClickVIP))

bool UIVIPGet::init(const std::shared_ptr<IPayData>& payData) {
    const auto levels = GameHelper::getListAvailableUnlock(VIPManager::instance());
    // The order matters: the list is tested for being empty before its first entry is read. An
    // item the player owns gets no badge.
    const bool isShown =
        !payData->isGet() && !levels.empty() &&
        std::static_pointer_cast<VipMessage>(levels[0])->bindItemId == payData->Iitem()->itemId;
    object().setActive(isShown);
    return isShown;
}

void UIVIPGet::OnClickVIP() {
    UIVIP::Show(-1, 0, {});
}

}
