/*
 * Counts road pieces until an invitation is due. Init picks the row of config for a country and
 * draws a first wait; CheckInvitationCreated then measures its calls against that wait and has
 * Reset draw a new one after a hit, until maxCount is reached.
 */
#include "game/pickups/cash/invitation.h"

#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"

#include <algorithm>

namespace game {

DESCRIBE(InvitationInfo, void, FIELDS(id, minRange, maxRange, maxCount))
DESCRIBE(Invitation, Component,
         FIELDS(config, curRange, targetRange, curCount, curConfig, countryId)
             METHODS(Init, Reset, CheckInvitationCreated, AddInvitation) RECORDS(GetCurrentInfo))

void Invitation::Init(int32_t country) {
    curCount = 0;
    countryId = country;
    curConfig = GetCurrentInfo(country);
    Reset();
}

void Invitation::Reset() {
    curRange = 0;
    // Without a row for the country the wait is 0, which stays unused because
    // CheckInvitationCreated tests curConfig first.
    targetRange = curConfig ? engine::random::range(curConfig->minRange, curConfig->maxRange + 1) : 0;
}

std::shared_ptr<InvitationInfo> Invitation::GetCurrentInfo(int32_t id) const {
    const auto found = std::ranges::find(config, id, [](const auto& info) { return info->id; });
    return found == config.end() ? nullptr : *found;
}

// With a targetRange of 2 the answers are false, false, true: the call that finds the wait over
// starts the next one.
bool Invitation::CheckInvitationCreated() {
    if (!curConfig || curCount >= curConfig->maxCount) return false;
    if (curRange < targetRange) {
        ++curRange;
        return false;
    }
    ++curCount;
    Reset();
    return true;
}

void Invitation::AddInvitation() {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowEndlessTarget();
    GameDataManager::addVal(G_DataType::红包, 1);
}

}
