#pragma once

#include "engine/render/texture.h"
#include "engine/ui/graphic.h"

namespace engine {

enum class ImageKind : int32_t {
    Sliced, // keeps the sprite's borders as they are; without borders it is stretched
    Simple, // stretched
    Tiled,
    Filled, // shows a part of it
};
ENUM_NAMES(ImageKind)
enum class FillKind : int32_t { Horizontal, Vertical, Quarter, Half, Circle };
ENUM_NAMES(FillKind)
// Where the filling begins; a quarter begins in a corner. What doesn't fit the kind means its first one.
enum class FillStart : int32_t { Left, Right, Bottom, Top, BottomLeft, TopLeft, TopRight, BottomRight };
ENUM_NAMES(FillStart)

// Shows a sprite, or a plain rectangle without one.
class Image : public Graphic {
    DESCRIBED(Image)
public:
    std::shared_ptr<Sprite> sprite;
    ImageKind kind = ImageKind::Sliced;
    bool keepsAspect = false;
    FillKind fillKind = FillKind::Horizontal;
    FillStart fillStart = FillStart::Left;
    float fillAmount = 1;
    bool isClockwise = true;

    // The sprite's own size.
    Vector2 preferredSize() const override;
    const Texture* texture() const override;

protected:
    void describeLook(Signature& look) const override;
    void build(CanvasMesh& mesh, const Rect& rect) override;

private:
    std::shared_ptr<Sprite> built_; // keeps the texture of the mesh alive
};

// Shows a whole texture or a part of it, also one that a camera draws into.
class RawImage : public Graphic {
    DESCRIBED(RawImage)
public:
    std::shared_ptr<Texture> picture;
    Rect part{0, 0, 1, 1};

    Vector2 preferredSize() const override;
    const Texture* texture() const override { return picture.get(); }

protected:
    void describeLook(Signature& look) const override;
    void build(CanvasMesh& mesh, const Rect& rect) override;
};

}
