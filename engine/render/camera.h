#pragma once

#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/scene/component.h"

namespace engine {

enum class ClearMode : int32_t {
    Sky, // the scene's sky, or the colour without one
    Color,
    Depth,
    Nothing
};
ENUM_NAMES(ClearMode)

// Draws the scene from its object's place, looking along z. Cameras draw in order, lower ones first. Screen
// points are pixels of its picture (or target texture) from the bottom left, with the distance as z.
class Camera : public Component {
    DESCRIBED(Camera)
public:
    // The first active one tagged "MainCamera".
    static Camera* main();
    // Active ones in drawing order.
    static std::vector<Camera*> all();

    float order = 0;
    float fieldOfView = 60; // vertical, degrees
    float near = 0.3f, far = 1000;
    bool isOrthographic = false;
    float orthographicSize = 5; // half the height
    ClearMode clearMode = ClearMode::Sky;
    Color background{0.43f, 0.78f, 1, 1};
    LayerMask mask;
    Rect viewport{0, 0, 1, 1}; // of the picture
    std::shared_ptr<RenderTexture> target;
    // A sky whose hour of the day lights what it shows, whatever the scene's is.
    std::shared_ptr<Material> hour;
    // The finished picture is drawn through it, as its "_MainTex".
    std::shared_ptr<Material> effect;
    // Everything of the same "RenderType" is drawn with this shader, and nothing else is.
    std::shared_ptr<Shader> replacement;

    // It shows an interface and nothing else: only renderers below an object with a rectangle, by drawModels.
    bool hasCanvas = false;

    bool sees(int layer) const { return mask.has(layer); }
    void setSees(int layer, bool sees);

    // Of the whole picture or target, and of the camera's part of it.
    Vector2 screenSize() const;
    Rect screenRect() const;
    Vector3 worldToScreen(Vector3 point) const;
    Vector3 screenToWorld(Vector3 point) const;
    Vector3 worldToViewport(Vector3 point) const; // 0 to 1
    Vector3 viewportToWorld(Vector3 point) const;
    // Starts at the near plane.
    Ray screenRay(Vector2 pixel) const;
    // Distance along the camera's z.
    float depthOf(Vector3 point) const;

    Matrix view() const;
    Matrix projection() const;
    // Draws now, into its target or the picture.
    void draw();

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
