/*
 * Runs two independent timers that alternate between a waiting and a ready phase. The start and
 * kind of the phase are kept in the preferences and read back at each use, so nothing has to tick.
 * The two show methods call update first, which moves to the next phase if the stored one has run
 * out.
 */
#include "game/levels/map/ship_time_system.h"

#include "game/core/helper/game_helper_texts.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ShipTimeSystem, void, METHODS(showReadyTime, showAllTime))
DESCRIBE(BallonTimeSystem, void, METHODS(showReadyTime, showAllTime))

namespace {

std::string clock(int32_t seconds) {
    // 150 seconds give 02:30.
    return engine::format("{0:D2}:{1:D2}", seconds / 60, seconds % 60);
}

}

ShipTimeSystem& ShipTimeSystem::instance() {
    static ShipTimeSystem timer;
    return timer;
}

BallonTimeSystem& BallonTimeSystem::instance() {
    static BallonTimeSystem timer;
    return timer;
}

engine::DateTime PhaseTimer::start() const {
    return {engine::parseLong(engine::preferences().getText(key_), 0)};
}

bool PhaseTimer::isReady() const {
    return engine::preferences().getInt(key_ + "0") == 1;
}

void PhaseTimer::begin(bool isReady) const {
    const auto saved = engine::preferences().group();
    engine::preferences().setText(key_, std::to_string(engine::DateTime::now().ticks));
    engine::preferences().setInt(key_ + "0", isReady ? 1 : 0);
}

double PhaseTimer::elapsed() const {
    return engine::DateTime::now() - start();
}

void PhaseTimer::update() const {
    if (start().ticks == 0) return begin(false); // never begun, or unreadable
    if (elapsed() < 0) return begin(isReady());  // the clock was set back
    // The new phase starts now, not when the old one ran out, so one look after a long absence
    // moves on by a single phase.
    if (isReady() ? elapsed() >= ready : elapsed() >= waiting) begin(!isReady());
}

bool PhaseTimer::showReadyTime(const engine::Ref<engine::Text>& label) {
    // Must come first, since it may flip the phase that isReady and elapsed read.
    update();
    const bool isHere = isReady();
    if (label)
        label->text =
            isHere ? GameHelper::GetStrByCHS("可领取") : clock(waiting - static_cast<int32_t>(elapsed()));
    return isHere;
}

void PhaseTimer::showAllTime(const engine::Ref<engine::Text>& label) {
    // This starts a waiting phase even out of a ready one, whereas update would restart the same
    // kind.
    if (elapsed() < 0) begin(false); // the clock was set back
    update();
    if (label) label->text = clock((isReady() ? ready : waiting) - static_cast<int32_t>(elapsed()));
}

}
