/*
 * Pairs the hero's clip with one of two ground animations, of which one is visible at a time.
 * Reset shows the opening ground without starting a clip and leaves the hero alone.
 */
#include "game/menu/models/map_role_ani.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(MapRoleAni, Component,
         FIELDS(rlGroundOpen, rlGroundClose, rlRole) METHODS(Reset, PlayGroundOpen, PlayGroundClose))

void MapRoleAni::Reset() {
    rlGroundClose->object().setActive(false);
    rlGroundOpen->object().setActive(true);
}

void MapRoleAni::Play(const Ref<engine::ClipPlayer>& shown, const Ref<engine::ClipPlayer>& hidden,
                      const char* clip) {
    // The objects are switched on before their clips are started, since the hero or the ground may
    // still be inactive from before.
    rlRole->object().setActive(true);
    shown->object().setActive(true);
    hidden->object().setActive(false);
    shown->play();
    rlRole->play(clip);
}

void MapRoleAni::PlayGroundOpen() {
    Play(rlGroundOpen, rlGroundClose, "map_down");
}

void MapRoleAni::PlayGroundClose() {
    Play(rlGroundClose, rlGroundOpen, "map_jump");
}

}
