/*
 * Adds one to LoadingTimes on waking; if that makes it 1, guide step 20030 is reported.
 */
#include "game/app/loading/test_log.h"

#include "game/app/data_controller.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(TestLog, Component)

void TestLog::onWake() {
    DataController::setLoadingTimes(DataController::LoadingTimes() + 1);
    if (DataController::LoadingTimes() == 1) DataController::SendGuideLog(20030);
    engine::logInfo("testlog awake");
}

}
