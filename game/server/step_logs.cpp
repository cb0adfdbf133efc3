#include "game/server/step_logs.h"

namespace game {

DESCRIBE(StepLoggerManager, Component, FIELDS(version, appId, printSendData, channelId, imei))
DESCRIBE(LogPage, Component, FIELDS(pageId, CN_Name))
DESCRIBE(LogPageManager, Component, FIELDS(curTopPage))

}
