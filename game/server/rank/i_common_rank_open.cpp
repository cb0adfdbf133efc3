/*
 * Defines getImpl to throw engine::Missing, so callers get no implementation.
 */
#include "game/server/rank/i_common_rank.h"

#include "engine/base/log.h"

namespace game {

ICommonRank& URankModuleHelper::getImpl() {
    throw engine::Missing("URankModuleHelper::getImpl isn't built");
}

}
