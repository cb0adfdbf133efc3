/*
 * Logs a line on waking and another at each switching on, so the order of the two can be read from
 * the log.
 */
#include "game/presentation/aids/switch_tests.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(TestOnEnabel, Component)
DESCRIBE(DebugLogClose, Component, FIELDS(showLog))
DESCRIBE(MyTesting, Component, FIELDS(level))

void TestOnEnabel::onWake() {
    engine::logInfo("TestOnEnabel comes up");
}

void TestOnEnabel::onEnabled() {
    engine::logInfo("TestOnEnabel is on");
}

}
