#pragma once

#include "game/track/data/scene_component_singleton.h"
#include "game/track/data/types.h"

#include "engine/render/material.h"

namespace game {

// A strip beside the road. Rectangles lie in the material's texture: x, y, width and height in its pixels,
// from the top left.
struct RoadShoulderTextureAttribute {
    DESCRIBED(RoadShoulderTextureAttribute)
    engine::Rect textureRect;
    float textureLen = 32; // of one repeat along the road
    float shoulderWidth = 0;
    float angle = 0; // degrees upwards
    bool isFlipX = false, isFlipY = false;

    // From its inner to its outer edge: outwards and up.
    engine::Vector2 Extent() const;
};

// The look of a type of track beside some of the decorations, whose numbers begin with 1. Without a material,
// as usual.
struct TrackQuarter {
    DESCRIBED(TrackQuarter)
    std::vector<int32_t> decorations;
    std::shared_ptr<engine::Material> material, otherMaterial;
};

// How one type of track looks.
class TrackMaterial : public engine::Component {
    DESCRIBED(TrackMaterial)
public:
    int32_t WAYPOINT_INTERPOLATION_RESOLUTION = 8; // target spacing of cross-sections
    float RIVER_MESH_WIDTH = 2;                    // of a river's squares
    TrackMaterialType type = TrackMaterialType::Snow;
    std::shared_ptr<engine::Material> material;
    // The surface takes this one instead, with the whole texture.
    std::shared_ptr<engine::Material> otherMaterial;
    bool isOpenRoadMaterial = false;
    std::vector<TrackQuarter> quarters;

    // Where in the texture the parts are, and how far along the road one way through them takes.
    float TextureWidth = 1024, TextureHeight = 1024;
    engine::Rect FloorTextureRect{0, 32, 512, 64};
    float FloorTextureLen = 32;
    std::vector<RoadShoulderTextureAttribute> leftRoadShoulder, rightRoadShoulder; // from the road outwards
    engine::Rect WallTextureRect{0, 257, 254, 256};
    float WallTextureLen = 128;
    float WallTextureMinHeight = 200; // lower walls show only the upper part
    engine::Rect CaveTextureRect{0, 160, 512, 64};
    float CaveTextureLen = 32;
    float CaveTextureWall = 0.25f; // share of each wall; the roof has the rest
    engine::Rect HillTextureRect{257, 273, 254, 94};
    float HillTextureLen = 128;
    float HillTextureMinHeight = 200;
    engine::Rect BigCaveTextureRect{0, 160, 512, 64};
    float BigCaveTextureLen = 32;
    float BigCaveTextureWall = 0.25f;

    const std::shared_ptr<engine::Material>& SurfaceMaterial() const {
        return isOpenRoadMaterial ? otherMaterial : material;
    }
    // Called in each frame by every chunk that shows it.
    virtual void DynamicMaterial() {}
};

class TrackMaterialWater : public TrackMaterial {
    DESCRIBED(TrackMaterialWater)
public:
    float WaterTextureLen = 64, WaterTextureWidth = 64;
    engine::Vector2 WaterSpeed{0.1f, 0.05f};

    void DynamicMaterial() override;
};

// Its children are the track materials of the scene, one for each type in use.
class TrackMaterialFactory : public SceneComponentSingleton<TrackMaterialFactory> {
    DESCRIBED(TrackMaterialFactory)
public:
    // Of the scene's factory; none for a type that no child serves.
    static TrackMaterial* GetMaterial(TrackMaterialType materialType);

protected:
    void Initialize() override;
};

}
