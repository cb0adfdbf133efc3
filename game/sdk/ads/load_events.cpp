#include "game/sdk/ads/load_events.h"

namespace game {

DESCRIBE(LoadEvents, Component,
         METHODS(onLoadSuccess, onLoadFail, onStartShow, onClose, onPlaySuccess, onPlayFail))

}
