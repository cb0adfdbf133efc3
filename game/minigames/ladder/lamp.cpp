/*
 * Steps a lamp through a table of colours while its picture goes from lit to dark and back.
 * startAs works out the beginning from the lamp's place, onEnabled takes it up, and change moves
 * both on; derived classes supply the colours and their order.
 */
#include "game/minigames/ladder/lamp.h"

#include "game/ui/panels/image_util.h"

#include "engine/ui/image.h"

namespace game {

DESCRIBE(LampColor, void, FIELDS(colorid, r, g, b, a))
DESCRIBE(Lamp, Component,
         FIELDS(point, mStartColorId, mStartFlash, curColorId, colorcount, curFlash, oriColor)
             STATICS(altasname_flash, altasname_unflash)
                 METHODS(ChangeFlash, ChangeColor, ResetColor, getStartFlash))

Color LampColor::color() const {
    const auto part = [](int32_t value) { return static_cast<float>(value) / 255; };
    return {part(r), part(g), part(b), part(a)};
}

void Lamp::onWake() {
    oriColor = point->color;
}

void Lamp::onEnabled() {
    // The count is taken anew at each enabling; showStartColor and ChangeColor test it, so an
    // empty table is never read.
    colorcount = countColors();
    curFlash = mStartFlash;
    showStartColor();
}

void Lamp::startAs(size_t place) {
    const auto number = static_cast<int32_t>(place);
    // The test keeps % from dividing by zero. With 3 colours, place 4 starts at colour 1 and dark.
    mStartColorId = countColors() > 0 ? number % countColors() : 0;
    mStartFlash = number % 2 == 1;
}

void Lamp::showStartColor() {
    curColorId = mStartColorId;
    if (colorcount > 0) point->color = colorAt(curColorId);
}

void Lamp::ChangeFlash(bool lit) {
    ImageUtil::SetSprite(point, lit ? altasname_flash : altasname_unflash);
}

void Lamp::ChangeColor() {
    if (colorcount == 0) return;
    curColorId = colorAfter(curColorId);
    point->color = colorAt(curColorId);
}

void Lamp::ResetColor() {
    point->color = oriColor;
}

void Lamp::change() {
    curFlash = !curFlash;
    ChangeFlash(curFlash);
    ChangeColor();
}

}
