#pragma once

#include "engine/render/material.h"
#include "engine/scene/component.h"
#include "engine/tween/tintable.h"
#include "engine/ui/canvas_mesh.h"

namespace engine {

class Signature;

// Whatever a canvas draws. Set the fields as you like: a change is noticed before the next drawing.
class Graphic : public Component, public Tintable {
    DESCRIBED(Graphic)
public:
    Color color = Color::white();
    float fade = 1; // alpha apart from the colour, for appearing and vanishing
    bool takesTaps = true;
    std::shared_ptr<Material> material; // its "_MainTex" is what the graphic shows

    // The size it would like to have.
    virtual Vector2 preferredSize() const { return object().rect().size(); }
    // Takes that size.
    void useNativeSize() { object().setSize(preferredSize()); }
    // Builds the mesh anew before the next drawing, for what can't be seen from the fields.
    void markDirty() { built_ = 0; }

    Color stateColor = Color::white(); // by the control it belongs to

    Color tint() const override { return color; }
    void setTint(Color value) override { color = value; }

    // --- for the canvas
    const CanvasMesh& mesh();
    const Rect& meshBounds() const { return bounds_; }
    virtual const Texture* texture() const { return nullptr; }
    // Is it to be moved to whole pixels?
    virtual bool isSharp() const { return false; }

protected:
    void onWake() override;

    // Everything the mesh depends on, besides the colour and the rectangle.
    virtual void describeLook(Signature&) const {}
    virtual void build(CanvasMesh&, const Rect&) {}
    // What lies under it, as an outline. Modifiers change it the same way.
    virtual void buildUnder(CanvasMesh&, const Rect&) {}

private:
    uint64_t look(const Rect& rect) const;
    void rebuild(const Rect& rect);
    void modify(CanvasMesh& mesh);

    CanvasMesh mesh_;
    Rect bounds_;
    uint64_t built_ = 0;
};

// Draws nothing and still takes the taps.
class TapArea : public Graphic {
    DESCRIBED(TapArea)
};

}
