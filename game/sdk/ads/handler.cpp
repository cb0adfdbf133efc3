#include "game/sdk/ads/handler.h"

namespace game {

DESCRIBE(Handler, Component)

}
