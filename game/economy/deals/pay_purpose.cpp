/*
 * Builds the log entry for one spending and leaves it in LogSender::curPayLog in place of the one
 * before.
 */
#include "game/economy/deals/pay_purpose.h"

#include "game/core/tables/item.h"
#include "game/core/types.h"
#include "game/economy/types.h"
#include "game/server/log_sender.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

PayReason reasonOf(const Item& item, DealReason reason) {
    const bool isLevel = item.itemId == static_cast<int32_t>(ItemID::GameLevel);
    // Tested first, so a game level is logged as an unlock whatever the deal's reason is.
    if (isLevel) return PayReason::Unlock_Level;
    if (reason == DealReason::Unlock || reason == DealReason::UnlockExtended || reason == DealReason::Other)
        return PayReason::Buy;
    // Only improvements get here; whatever isn't tagged as equipment counts as a role.
    return item.tag == "equipment" ? PayReason::Upgrade_Weapon : PayReason::Upgrade_Role;
}

// Both lists name their screens alike, but number them apart.
PayPos pathOf(int32_t pos) {
    // Goes from number to name in one list and from name to number in the other; a screen missing
    // from either gives UnDefine.
    const auto* screen = enumNames(static_cast<PayPosCustom*>(nullptr)).find(pos);
    const auto* path = screen ? enumNames(static_cast<PayPos*>(nullptr)).find(screen->name) : nullptr;
    return path ? static_cast<PayPos>(path->value) : PayPos::UnDefine;
}

}

void recordPurpose(const Item& item, DealReason reason, int32_t level, int32_t pos) {
    LogSender::curPayLog = std::make_shared<PayLogInfo>(
        PayLogInfo{static_cast<int32_t>(reasonOf(item, reason)), item.itemId, level, pos, "",
                   static_cast<int32_t>(engine::frame::realtime()), pathOf(pos)});
}

}
