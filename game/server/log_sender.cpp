#include "game/server/log_sender.h"

namespace game {

DESCRIBE(LogSender, Component)

}
