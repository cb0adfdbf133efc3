#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// A hero comes down on the map, whose ground opens for him, or jumps away again while it closes.
class MapRoleAni : public Component {
    DESCRIBED(MapRoleAni)
public:
    Ref<engine::ClipPlayer> rlGroundOpen, rlGroundClose; // each with its one clip
    Ref<engine::ClipPlayer> rlRole;                      // "map_down", "map_jump"

    void Reset();
    void PlayGroundOpen();
    void PlayGroundClose();

private:
    void Play(const Ref<engine::ClipPlayer>& shown, const Ref<engine::ClipPlayer>& hidden, const char* clip);
};

}
