/*
 * Tells whether a boss is present by asking three sources in turn, and stops at the first that
 * says yes.
 */
#include "game/bosses/boss_presence.h"

#include "game/bosses/fight/boss_control.h"
#include "game/bosses/road/boss_manager.h"
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"

#include <algorithm>

namespace game {

bool isBossThere() {
    const Ref<PlebManager> ahead = PlebManager::instance;
    return BossControl::instance || (BossManager::instance && BossManager::instance->activeBoss) ||
           (ahead && std::ranges::any_of(ahead->plebList, [](const Ref<PlebControl>& boss) {
                // Entries that are null, inactive or out of HP don't count.
                return boss && boss->object().isActive() && boss->m_HP > 0;
            }));
}

}
