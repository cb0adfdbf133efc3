/*
 * Describes the two deal interfaces to the engine: plain calls stand under METHODS, while those
 * that hand out records or lists, such as Iitem, IData and ICurrentIDs, stand under RECORDS.
 */
#include "game/economy/deals/i_manager.h"

#include "game/core/tables/item.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/types.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(IPayData, void,
         METHODS(dealSuccess, getPayConfigIDUnlock, getPayConfigIDUpgradeByLevel, getPayConfigIDQuickReborn,
                 getPayConfigIDQuickUpgrade, getMaxLevel, getMinLevel, isGet, getRebornMaxCount,
                 getMaxLevelOffset, isQuickUpgradeAndQuickReborn) RECORDS(Iitem))
DESCRIBE(IManager, void, METHODS(ICurrentID, setICurrentID) RECORDS(IData, ICurrentIDs))

}
