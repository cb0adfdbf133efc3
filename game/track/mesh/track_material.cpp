/*
 * Gives each type of track its look and moves the waves on water. The factory searches its
 * object's children for a track material of the wanted type. Segment code gets its cross-section
 * spacing from the same search, through a function that the factory puts into SegmentSequence when
 * it initializes. Water shifts its materials by a clock, and keeps no state between frames.
 */
#include "game/track/mesh/track_material.h"

#include "game/track/data/segment.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

#include <map>

namespace game {

DESCRIBE(RoadShoulderTextureAttribute, void,
         FIELDS(textureRect, textureLen, shoulderWidth, angle, isFlipX, isFlipY))
DESCRIBE(TrackQuarter, void, FIELDS(decorations, material, otherMaterial))
DESCRIBE(TrackMaterial, engine::Component,
         FIELDS(WAYPOINT_INTERPOLATION_RESOLUTION, RIVER_MESH_WIDTH, type, material, otherMaterial,
                isOpenRoadMaterial, quarters, TextureWidth, TextureHeight, FloorTextureRect, FloorTextureLen,
                leftRoadShoulder, rightRoadShoulder, WallTextureRect, WallTextureLen, WallTextureMinHeight,
                CaveTextureRect, CaveTextureLen, CaveTextureWall, HillTextureRect, HillTextureLen,
                HillTextureMinHeight, BigCaveTextureRect, BigCaveTextureLen, BigCaveTextureWall))
DESCRIBE(TrackMaterialWater, TrackMaterial, FIELDS(WaterTextureLen, WaterTextureWidth, WaterSpeed))
DESCRIBE(TrackMaterialFactory, engine::Component)

engine::Vector2 RoadShoulderTextureAttribute::Extent() const {
    // A width of 10 at 30 degrees gives about 8.66 outwards and 5 up; at 0 degrees the strip is
    // flat and the whole width goes outwards.
    const float radians = angle * engine::degreesToRadians;
    return engine::Vector2{std::cos(radians), std::sin(radians)} * shoulderWidth;
}

// The offset comes from the time alone and nothing is added up, so it does no harm that several
// chunks call this in one frame.
void TrackMaterialWater::DynamicMaterial() {
    const auto at = [](float speed) {
        // One way up to 1 and back takes 2, so the remainder by 2 leaves the wave as it is and
        // keeps the number small before it becomes a float. A speed of 0.1 gives 0.5 after 5
        // seconds and again after 15.
        return engine::pingPong(static_cast<float>(std::fmod(speed * engine::frame::realtime(), 2)), 1);
    };
    const engine::Vector4 offset{at(WaterSpeed.x), at(WaterSpeed.y), 0, 0};
    if (material) material->setVector("_WaveOffset", offset);
    // The surface may be the only water.
    if (otherMaterial && otherMaterial->has("_WaveOffset")) otherMaterial->setVector("_WaveOffset", offset);
}

void TrackMaterialFactory::Initialize() {
    SegmentSequence::interpolationResolution = [](TrackMaterialType type) {
        // Looked up at each call, not once here. Asking IsAvailable first avoids the error that
        // GetMaterial logs without a factory; the 8 is also the default of the field.
        const TrackMaterial* material = IsAvailable() ? GetMaterial(type) : nullptr;
        return material ? material->WAYPOINT_INTERPOLATION_RESOLUTION : 8;
    };
}

TrackMaterial* TrackMaterialFactory::GetMaterial(TrackMaterialType materialType) {
    const TrackMaterialFactory* factory = Instance();
    if (!factory) {
        engine::logError("No TrackMaterialFactory found!!");
        return nullptr;
    }
    // Built anew for each call, so children added or changed later count, and a wrong child is
    // logged each time. Of two children with one type the first wins, as emplace leaves an entry
    // that is there.
    std::map<TrackMaterialType, TrackMaterial*> instances;
    for (const engine::SceneObject* child : factory->object().children()) {
        const auto material = child->get<TrackMaterial>();
        if (!material)
            engine::logError(
                engine::str("The child '", child->name(), "' doesn't contain an 'TrackMaterial' component"));
        else if (!instances.emplace(material->type, material).second)
            engine::logError(
                engine::str("Duplicated track material type '",
                            enumNames(&material->type).find(static_cast<int64_t>(material->type))->name,
                            "' in child '", child->name(), "'"));
    }
    const auto found = instances.find(materialType);
    return found == instances.end() ? nullptr : found->second;
}

}
