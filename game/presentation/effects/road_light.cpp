/*
 * Late in each frame turns the sun towards the runner's heading and picks the sky for the theme of
 * the current ground. Both results go straight into the shared scene settings.
 */
#include "game/presentation/effects/road_light.h"

#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"

#include "engine/base/text.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RoadLight, Component, FIELDS(turnDamping))

void RoadLight::onLateFrame() {
    if (const Ref<PlayerControl> runner = PlayerControl::Instance())
        FollowRoad(runner->object().eulerAngles().y);
    const GroundManager* road = GroundManager::Instance();
    if (road && road->curGround) TakeSkyOfTheme(road->curGround->sceneID);
}

void RoadLight::FollowRoad(float heading) const {
    float& turn = engine::sceneSettings().sunTurn;
    // Shadows rest between the bends.
    if (std::abs(std::remainder(heading - turn, 360.0f)) > 0.5f)
        turn = engine::lerpAngle(turn, heading, turnDamping * engine::frame::delta());
}

void RoadLight::TakeSkyOfTheme(int32_t newTheme) {
    std::shared_ptr<engine::Material>& shown = engine::sceneSettings().sky;
    if (!shown || (shown == sky && newTheme == theme)) return;
    theme = newTheme;
    const std::string own = engine::str("SkyBox/Theme", theme, "/", shown->name()),
                      usual = "SkyBox/" + shown->name();
    auto wanted = engine::resources::load<engine::Material>(own);
    if (!wanted) wanted = engine::resources::load<engine::Material>(usual);
    if (wanted) shown = wanted;
    // Remembered even if neither material was found, so the search isn't repeated each frame for
    // the same sky and theme.
    sky = shown;
}

}
