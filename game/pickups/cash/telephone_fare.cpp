/*
 * Decides after how many road pieces the next sum lies, and books what was given out and
 * collected. The wait comes from the CallsManager through Reset, or directly from SetDistance.
 * OnCreated counts its calls against it and, once due, stays true until one of these sets a new
 * wait.
 */
#include "game/pickups/cash/telephone_fare.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/cash/calls_manager.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(TelephoneFare, Component,
         FIELDS(nextRoadCount, curRoadCount, money)
             METHODS(Init, Reset, OnCreated, GetMoney, SetDistance, GetDistance)
                 OVERLOAD(AddTelephoneFare, void(int32_t)))

void TelephoneFare::Init() {
    Reset(true);
}

void TelephoneFare::Reset(bool restart) {
    curRoadCount = 0;
    const auto next = engine::split(CallsManager::instance().getCallsInterValWithClear(restart), ",");
    const int32_t interval = engine::parseInt(next.at(0), -1), amount = engine::parseInt(next.at(1), 0);
    // An amount below 1 cancels the wait as well: "4,0" ends in -1 just like "-1,0".
    nextRoadCount = amount >= 1 && interval >= 0 ? interval : -1;
    if (nextRoadCount < 0) return;
    money = MD5Code::Encode(next[1]);
    // The sum counts as given out as soon as it is scheduled, before it lies on the road.
    AddTelephoneFare(amount);
}

bool TelephoneFare::OnCreated() {
    if (nextRoadCount < 0) return false;
    if (curRoadCount >= nextRoadCount) return true;
    ++curRoadCount;
    return false;
}

void TelephoneFare::AddTelephoneFare(int32_t amount) {
    GameDataManager::addVal(G_DataType::红包, 1, amount);
    GameDataManager::addVal(G_DataType::红包, 2, amount);
}

void TelephoneFare::AddTelephoneFare(const std::string& encoded) {
    const int32_t amount = engine::parseInt(MD5Code::Decode(encoded), 0);
    GameDataManager::addVal(G_DataType::红包, 0, amount);
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->showEndlessTargetCalls(amount);
}

void TelephoneFare::SetDistance(int32_t metres, int32_t amount) {
    curRoadCount = 0;
    // A piece stands for 100 metres, rounded down: 250 metres wait 2 pieces, and 99 are due at the
    // next call.
    nextRoadCount = metres < 0 || amount < 1 ? -1 : metres / 100;
    if (nextRoadCount < 0) return;
    money = MD5Code::Encode(engine::str(amount));
    // Built from entry 2 instead of added to entry 1, so a later call replaces the amount of the
    // one before: with 30 in entry 2, calls with 5 and then 8 leave 38, not 43.
    GameDataManager::setVal(G_DataType::红包, 1, GameDataManager::getVali(G_DataType::红包, 2) + amount);
}

// The extra 100 stands for the piece it lies on: a wait of 2 with 1 done gives 200.
int32_t TelephoneFare::GetDistance() const {
    return nextRoadCount < 0 ? -1 : (nextRoadCount - curRoadCount) * 100 + 100;
}

}
