/*
 * Describes two data holders of a model and hands the paths of its animator controllers to the
 * parent object by message.
 */
#include "game/presentation/scripts/player_model_info.h"

#include "engine/animation/animator_controller.h"
#include "engine/audio/audio_clip.h"

namespace game {

DESCRIBE(ModelSoundControl, Component,
         FIELDS(selectSnd, upgradeSnd, maxLevelSnd, jumpSnd, hurtSnd, flySnd, resurrectSnd))
DESCRIBE(PlayerModelInfo, Component, FIELDS(normalControl, rideControl, soundControl) METHODS(Init))

void PlayerModelInfo::Init() const {
    // A controller that isn't set is sent as an empty path, so the parent gets both messages
    // either way.
    const auto pathOf = [](const auto& control) { return control ? control->path() : std::string(); };
    const auto parent = object().parent();
    parent->send("setNormalAniControl", pathOf(normalControl));
    parent->send("setRideAniControl", pathOf(rideControl));
}

}
