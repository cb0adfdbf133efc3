#include "game/sdk/vex_ping.h"

namespace game {

DESCRIBE(VexPing, Component, FIELDS(dnsAddress, serverAddress, DNSTime, KVIPTime, IsStart, IsFinish))

}
