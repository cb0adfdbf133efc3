/*
 * Registers the component and the empty method that it calls later by name.
 */
#include "game/presentation/scripts/music_close.h"

namespace game {

DESCRIBE(MusicClose, Component, METHODS(invoke_turnVolumeOff))

}
