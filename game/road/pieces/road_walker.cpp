/*
 * Starts a run in the chosen mode and moves its object along the road without a player's help. The
 * first frame prepares the road and asks for the assets, and Begin, handed over as the callback,
 * starts the ground and sets isRunning. Until then onFrame does nothing. After that each frame
 * looks up the place on the path from the current position and steps on from there.
 */
#include "game/road/pieces/road_walker.h"

#include "game/core/tables/game_data_manager.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"

#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RoadWalker, Component, FIELDS(speed, lane, shift, distance))

void RoadWalker::onFirstFrame() {
    const std::string mode = engine::options::get("mode", "endless");
    const Ref<GroundManager> road = GroundManager::Instance();
    GameControl::instance->isLevelMode = mode == "level";
    if (mode == "level") {
        road->InitLevelModel(engine::parseInt(engine::options::get("level"), 1));
    } else if (mode == "pk") {
        GameDataManager::SetGameMode(5);
        road->InitPKModel();
    } else {
        // Modes other than "level" and "pk" end up here, misspelt ones too.
        road->InitEndlessModel();
    }
    AssetManager::instance->LoadAsset({this, &RoadWalker::Begin});
}

// The pools begin empty: what they lack they make when it is needed.
void RoadWalker::Begin(std::shared_ptr<PreloadingData> data) {
    if (const Ref<SpawnManager> pools = data ? SpawnManager::Instance() : nullptr) {
        pools->hasPreloadingData = true;
        for (const PreloadingBuildData& build : data->buildDataList) {
            // Names and templates are added in pairs, so an index means the same building in both
            // lists.
            pools->buildsName.push_back(build.buildName);
            pools->builds.emplace_back(engine::resources::loadTemplate("Build/" + build.buildName));
        }
    }
    // The building lists are complete before the ground is initialized, and frames count only
    // after that.
    GroundManager::Instance()->Initialize(false);
    Master::SetState(GameState::Running);
    isRunning = true;
}

void RoadWalker::onFrame() {
    if (!isRunning) return;
    // Lanes are -1, 0 and 1; a key pressed towards the outside in an outer lane changes nothing.
    if (engine::input::isDown(engine::Key::Left)) lane = std::max(lane - 1, -1);
    if (engine::input::isDown(engine::Key::Right)) lane = std::min(lane + 1, 1);
    SceneObject& self = object();
    const Ref<GroundManager> road = GroundManager::Instance();
    const auto place = road->GetMoveDirection(self.position(), true, PlayerControl::Instance());
    // Nobody beats a boss here: his roads are seen once.
    if (road->groundType == GroundType::Boss &&
        road->bossMapIndex + 1 >= static_cast<int32_t>(road->bossMapConfig.size()))
        road->groundType = GroundType::Normal;
    const float roadSpeed = road->curGround ? road->curGround->moveSpeed : 0;
    // A speed set by hand wins; otherwise the road's own counts, but at least 5, so the walker
    // moves even without a current piece. At 8 and a frame of 0.02 seconds the step is 0.16.
    const float step = (speed > 0 ? speed : std::max(roadSpeed, 5.0f)) * engine::frame::delta();
    distance += step;
    // Slides to the lane at 10 units a second instead of jumping: a lane 3 wide takes 0.3 seconds.
    shift = engine::moveTowards(shift, static_cast<float>(lane) * PlayerControl::Instance()->roadWidth,
                                10 * engine::frame::delta());
    const Vector3 right = cross(Vector3::up(), place->direct).normalized();
    // Built from the point on the path, not from the old position, so the sideways shift is not
    // added up frame by frame.
    self.setPosition(place->GetCurrentPosition() + right * shift + place->direct * step);
    const Quaternion ahead = Quaternion::lookRotation(place->direct);
    // Turns by a share of what is left, 12% at 0.02 seconds. The cap stops frames longer than a
    // sixth of a second from turning too far.
    self.setRotation(slerp(self.rotation(), ahead, std::min(6 * engine::frame::delta(), 1.0f)));
}

}
