/*
 * Lets the player rub away a picture with the pointer. The first frame makes a texture from the
 * mask image and fills it; after that each pointer move while isMove is set rubs a spot, adds to
 * curPixel and compares the share with completePercent. The helpers in rubbedPicture change the
 * texture, and Apply hands it to the image. An empty texRender marks the control as not ready, and
 * Reset and onFrame then return at once.
 */
#include "game/presentation/scripts/eraser_control.h"

#include "game/presentation/scripts/rubbed_picture.h"
#include "game/run/player/developer_keys.h"

#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/ui/canvas.h"
#include "engine/ui/gui.h"
#include "engine/ui/image.h"

namespace game {

using engine::toInt;

DESCRIBE(EraserControl, Component,
         FIELDS(canvas, maskImage, brushScale, completePercent, texRender, maskRectTransform, allPixel,
                curPixel, isMove, lastPosition, isComplete) METHODS(Reset, Clear, CheckPercent))

void EraserControl::onFirstFrame() {
    // An image set beforehand wins over the object's own. The rectangle used for the pointer is
    // still that of this object.
    if (!maskImage) maskImage = object().get<engine::Image>();
    if (!maskImage) return;
    maskRectTransform = &object();
    texRender = rubbedPicture::begin(*maskImage);
    // The whole by which CheckPercent divides: 256 by 256 gives 65536. Set before any rubbing can
    // happen.
    allPixel = texRender->width() * texRender->height();
    Reset();
}

void EraserControl::Reset() {
    if (!texRender) return;
    rubbedPicture::fill(*texRender, 255);
    Apply();
}

void EraserControl::Apply() const {
    if (maskImage) rubbedPicture::show(*maskImage, texRender);
}

void EraserControl::Clear() {
    // Enough to stop Reset and onFrame. The texture itself lives on if the image still holds it.
    texRender = nullptr;
    canvas = nullptr;
    maskImage = nullptr;
}

void EraserControl::onFrame() {
    if (!isMove || !maskImage || !texRender) return;
    const Vector2 position = engine::input::pointer();
    // A resting pointer costs no rubbing and no new upload.
    if (position == lastPosition) return;
    lastPosition = position;
    Rub(position);
    if (CheckPercent()) OnPercentComplete();
}

void EraserControl::Rub(Vector2 pixel) {
    Vector2 point;
    if (!engine::toRectangle(*maskRectTransform, pixel, point)) point = {};
    const engine::Rect rect = maskRectTransform->rect();
    // Keeps the divisions below from dividing by zero when the rectangle has no size.
    if (rect.width <= 0 || rect.height <= 0) return;
    // Subtracting rect.x moves the origin to the left edge. With x -100, width 200 and a texture
    // 400 wide, a point at 50 gives (50 + 100) / 200 * 400 = 300. The result isn't clamped, so a
    // point outside gives a column outside the texture.
    const int column = toInt((point.x - rect.x) / rect.width * static_cast<float>(texRender->width()));
    const int row = toInt((point.y - rect.y) / rect.height * static_cast<float>(texRender->height()));
    // What rub returns is taken as the number of pixels it cleared, and the share rests on that.
    curPixel += rubbedPicture::rub(*texRender, column, row, brushScale);
    Apply();
}

bool EraserControl::CheckPercent() const {
    // The casts matter, as whole numbers would give 0 until the end. completePercent is a share of
    // 1: at 0.5, 32768 of 65536 pixels are enough.
    return allPixel > 0 && static_cast<float>(curPixel) / static_cast<float>(allPixel) >= completePercent;
}

void EraserControl::OnPercentComplete() const {
    engine::logInfo("scratched off");
}

void EraserControl::onGui() {
    // The keys are tested first, so without them the button isn't even drawn. Its label means
    // reset.
    if (hasDeveloperKeys() && engine::gui::button({0, 0, 200, 100}, "重置")) Reset();
}

}
