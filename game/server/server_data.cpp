#include "game/server/server_data.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(ServerData, void,
         STATICS(isShowResurrectCloseBtn) METHODS(GetBoolParam, GetIntParam, GetFloatParam, GetStringParam))

}
