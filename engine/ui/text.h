#pragma once

#include "engine/ui/graphic.h"
#include "engine/ui/text_layout.h"

namespace engine {

// Writes in any script that the fonts know.
class Text : public Graphic {
    DESCRIBED(Text)
public:
    std::string text;
    std::shared_ptr<Font> font; // none: the standard font
    float size = 32;
    Alignment alignment = Alignment::Center;
    bool wraps = true;
    bool isName = false; // wraps at blanks only, in Chinese and Japanese, too
    float lineSpacing = 1;
    // Takes the largest whole size between these with which all of it fits into the rectangle.
    bool fits = false;
    float minSize = 10, maxSize = 60;
    Color outlineColor{0.14f, 0.14f, 0.36f, 1};
    float outlineWidth = 0;

    // The width of the longest line without wrapping, and the height as the rectangle's width makes it.
    Vector2 preferredSize() const override;
    // As it stands in its rectangle.
    const TextLayout& layout() const;
    float usedSize() const { return layout().fontSize; }
    // The pen's place on the baseline before a letter (or behind the last), around the pivot.
    Vector2 penAt(size_t letter) const;

    const Texture* texture() const override { return sheet_.get(); }
    bool isSharp() const override { return true; }

protected:
    void describeLook(Signature& look) const override;
    void build(CanvasMesh& mesh, const Rect& rect) override;
    void buildUnder(CanvasMesh& mesh, const Rect& rect) override;

private:
    void describeText(Signature& text) const;
    TextStyle style(float size, float width) const;
    float sharpness() const;

    mutable TextLayout layout_;
    mutable uint64_t laidOut_ = 0, measured_ = 0;
    mutable Vector2 preferred_;
    std::shared_ptr<Texture> sheet_;
};

}
