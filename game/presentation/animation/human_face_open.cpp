/*
 * Hands the label "Animations::AnimID" to engine::notBuilt and does nothing else, so no face state
 * changes here.
 */
#include "game/presentation/animation/human_face.h"

#include "engine/base/log.h"

namespace game {

void HumanFace::FollowAnimations() {
    engine::notBuilt("Animations::AnimID");
}

}
