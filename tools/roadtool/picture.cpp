/*
 * Sets up a scene with one segment's road, the buildings of its first build plan, a sky, fog and a
 * camera, then saves what the camera sees to a file. The road and the buildings are made first,
 * then the camera is put on the road with the help of placeAt. Frames run last, so the scene has
 * had time to update before the picture is taken.
 */
#include "tools/roadtool/picture.h"

#include "tools/roadtool/scenery.h"

#include "game/track/data/building_records.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/render/scene_settings.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

namespace roadtool {

using namespace engine;

bool takePicture(game::SegmentSequence& segment, float distance, const std::string& sky,
                 const std::string& file) {
    clone(*resources::loadTemplate("Materials/Track/TrackMaterials"));
    game::SegmentGeneratorEditorBehavior::ShowSegment(segment, SceneObject::create("Road"));

    const auto show = [](const auto& records) {
        for (const auto& build : records)
            if (const SceneObject* source = resources::loadTemplate("Build/" + build->buildName))
                clone(*source, build->localPosition, Quaternion::euler(build->localRotation))
                    .setLocalScale(build->localScale);
            else
                logError("There is no template Build/" + build->buildName);
    };
    if (!segment.builds.empty()) {
        show(segment.builds[0]->buildList);
        show(segment.builds[0]->buildPathSelect);
        show(segment.builds[0]->buildHoleControl);
    }

    SceneSettings& look = sceneSettings();
    look.sky = resources::load<Material>(sky);
    look.hasFog = true;
    // Without a sky material the fog keeps the colour it had.
    look.fogColor = look.sky ? look.sky->color("_HorizonColor") : look.fogColor;
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.object().setTag("MainCamera");
    const game::TrackWaypoint place = placeAt(segment, distance);
    camera.object().setPosition(place.position + Vector3(0, 3.6f, 0));
    // The camera is 3.6 up and aims 1.4 above a point 9 ahead, so on a flat road it looks down 2.2
    // over 9, about 14 degrees.
    camera.object().lookAt(place.position + place.forward() * 9 + Vector3(0, 1.4f, 0));
    for (auto* chunk : SceneObject::findComponents<game::TrackChunkBehavior>())
        if (chunk->chunk->trackType == game::TrackMaterialType::River) chunk->AddGroundWave(&camera);
    // 60 steps of a 60th make one second.
    for (int i = 0; i < 60; ++i) frame::advance(1 / 60.0f);
    return graphics::savePicture(file);
}

}
