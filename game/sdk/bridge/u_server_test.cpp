#include "game/sdk/bridge/u_server_test.h"

namespace game {

DESCRIBE(UServerTest, Component, FIELDS(mSDKType, version, apiServer, overseasServer))

}
