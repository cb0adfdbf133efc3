#include "game/app/quick_start.h"

#include "game/app/data_controller.h"

namespace game {

DESCRIBE(QuickStart, Component)

void QuickStart::onFirstFrame() {
    DataController& data = *DataController::instance;
    if (data.hasStarted) return;
    data.initData();
    data.initRender();
    data.SaveGameData(false, false, false);
}

}
