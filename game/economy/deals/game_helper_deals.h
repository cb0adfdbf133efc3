#pragma once

#include "game/core/values/callbacks.h"

#include <cstdint>
#include <memory>

namespace game {

class IPayData;
class PayConfigItem;
enum class DealReason : int32_t;

// Paying for what can be unlocked and improved:
//     GameHelper::dealPay(hero, DealReason::Upgrade, [](bool isPaid) { … }, 0, logPage);
// The record has what was paid for when the callback hears true. A refused deal changes nothing; on the
// domestic build and for missing fragments it ends with a message and without an answer.
namespace GameHelper {

using Record = std::shared_ptr<IPayData>;
using Price = std::shared_ptr<PayConfigItem>;
using GPDOCharge =
    engine::Delegate<void(DealReason reason, const Record& payData, int32_t isBuyItem, int32_t itemId,
                          int32_t consumePath, const CallBack_Void_B& callback, int32_t logpageid)>;
using SaveUpgradeItemId = engine::Delegate<void(DealReason reason, int32_t itemId, int32_t level)>;

inline GPDOCharge evtGPDocharge; // the deal of the world's stores, for what has no price in coins or diamonds
inline SaveUpgradeItemId delSaveUpgradeItemId;

// The last request of the shared deal.
inline Price s_payItem;
inline Record s_payData;
inline int32_t s_toLevel = 0;
inline DealReason s_reason{};
inline CallBack_Void_B s_callback; // until it is called

void dealPay(const Record& payData, DealReason reason, const CallBack_Void_B& callback, int32_t pos,
             int32_t logpageid);
// The step that differs from build to build.
void dealPay(const Record& payData, DealReason reason, int32_t payID, int32_t toLevel,
             const CallBack_Void_B& callback, int32_t pos, int32_t logpageid);
// The shared deal: fragments if there are enough, else coins, else diamonds.
void dealPay(const Price& payItem, const Record& payData, int32_t toLevel, DealReason reason,
             const CallBack_Void_B& callback, bool force, int32_t count, int32_t Logpageid);
// For those whose button names fragments as soon as there are enough; false if there aren't.
bool unlockForFragments(const Record& payData, const CallBack_Void_B& callback, int32_t logpageid);
// Without a record; the caller hands over what was bought when it hears true.
void dealPay(int32_t itemID, int32_t payID, int32_t payPos, const CallBack_Void_B& callback, int32_t payCount,
             int32_t payLogWantedItemID);
void dealPay(int32_t itemID, const Price& payItem, int32_t payPos, const CallBack_Void_B& callback,
             int32_t payCount, int32_t payLogWantedItemID);
void dealPay(const Price& payItem, int32_t itemID, int32_t payLog1, int32_t payLog2, int32_t reason,
             int32_t payPos, const CallBack_Void_B& callback);

// The price of that deal, none if it has none.
Price GetPaycopnfigByPaydata(const Record& payData, DealReason reason);
int32_t getPayConfigIDUnlockExtended(const Record& payData);

// Who wants to know of levels reached in the shared deal. Adding a known callback again changes nothing.
void addListenerLevelChange(const Callback_V_III& callback);
void removeListenerLevelChange(const Callback_V_III& callback);
void RegisterSaveUpgradeItemId(const SaveUpgradeItemId& callback);

// --- too few coins or diamonds: videos that give some

int32_t DiamondInsufficientTimes(); // videos since the last bonus, which comes with the tenth
void setDiamondInsufficientTimes(int32_t count);
int32_t CoinInsufficientTimes();
void setCoinInsufficientTimes(int32_t count);

void CostNullCallback(int32_t itemId, int32_t requestCount, const CallBack_Void_B& callback = {});
// How much to offer for what is missing; type 0 is coins.
int32_t GetrequestCountByCha(int32_t type, int32_t D_Value);

}

}
