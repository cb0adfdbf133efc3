#pragma once

#include "engine/render/renderer.h"
#include "engine/ui/canvas_mesh.h"
#include "engine/ui/text.h"

namespace engine {

// A text that stands in the world, seen from both sides.
class WorldText : public Renderer {
    DESCRIBED(WorldText)
public:
    std::string text;
    std::shared_ptr<Font> font; // none: the standard font
    float size = 0.5f;          // height of a line's letters, in units of the world
    Color color = Color::white();
    Alignment alignment = Alignment::Center;
    Color outlineColor{0.14f, 0.14f, 0.36f, 1};
    float outlineWidth = 0; // as a share of the size

    Bounds bounds() const override;
    void emit(const Camera& camera) const override;
    const Material* plainMaterial() const override;
    bool isRestless() const override { return true; }

private:
    const TextLayout& layout() const;
    void build() const;

    mutable TextLayout layout_;
    mutable uint64_t laidOut_ = 0, built_ = 0;
    mutable CanvasMesh mesh_;
    mutable std::shared_ptr<Texture> sheet_;
};

}
