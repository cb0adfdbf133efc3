#include "game/scenes/openning_base.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(OpenningBase, Component, FIELDS(cam, anim) METHODS(_InnerStartCG))

}
