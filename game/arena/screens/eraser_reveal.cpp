/*
 * Rubs a mask away along the path of an animated eraser. Erase reads the eraser's position once a
 * frame as a point within the mask's surroundings; OnEraserMove shifts that point ahead, and
 * OnEraserMove1 turns it into a pixel of m_texRender and rubs there. That texture is made in
 * onWake if there is a mask image, and the rubbing and filling do nothing without it.
 */
#include "game/arena/screens/eraser_reveal.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/presentation/scripts/rubbed_picture.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(EraserReveal, AutoFitLanguage,
         FIELDS(m_objectEraser, m_animatiorEraser, m_texRender, m_maskRectTransform, m_maskImage,
                m_brushScale) METHODS(ResetA, OnEraserMove, OnEraserMove1))

void EraserReveal::onWake() {
    AutoFitLanguage::onWake();
    if (!m_maskImage) return;
    SceneObject* const around = m_maskImage->object().parent();
    // A parent with a rectangle replaces whatever the field held; otherwise the field stays as it
    // was.
    if (around && around->hasRect()) m_maskRectTransform = around;
    m_texRender = rubbedPicture::begin(*m_maskImage);
}

void EraserReveal::ResetA(float alpha) {
    if (!m_texRender) return;
    rubbedPicture::fill(*m_texRender, static_cast<uint8_t>(engine::toInt(alpha * 255)));
    rubbedPicture::show(*m_maskImage, m_texRender);
    m_maskImage->fade = alpha;
}

// Half a brush ahead of the eraser.
void EraserReveal::OnEraserMove(Vector2 previous, Vector2 current, Vector2 maskSize) {
    const Vector2 way = current - previous;
    const float distance = way.length();
    // A step of almost no length has no direction, and dividing by it would blow up. The point
    // then stays right under the eraser, as it does on the first frame, when previous and current
    // are equal.
    const Vector2 direction = distance > 0.00001f ? way * (1 / distance) : Vector2();
    OnEraserMove1(current + direction * (static_cast<float>(m_brushScale) * 0.5f), maskSize);
    if (m_maskImage) rubbedPicture::show(*m_maskImage, m_texRender);
}

void EraserReveal::OnEraserMove1(Vector2 point, Vector2 maskSize) {
    if (!m_texRender || maskSize.x <= 0 || maskSize.y <= 0) return;
    const Vector3 middle = m_maskImage->object().position();
    const Vector2 pixels = m_maskImage->preferredSize();
    // Measures from the mask's left edge and scales to pixels. With the middle at 0, a mask 200
    // wide and a picture of 100 pixels, a point at 50 gives (50 + 100) / 200 * 100 = 75.
    const float x = (point.x - (middle.x - maskSize.x * 0.5f)) / maskSize.x * pixels.x;
    const float y = (point.y - (middle.y - maskSize.y * 0.5f)) / maskSize.y * pixels.y;
    rubbedPicture::rub(*m_texRender, engine::toInt(x), engine::toInt(y), m_brushScale);
}

bool EraserReveal::eraserPoint(Vector2& point) const {
    const engine::Canvas* const canvas = GameHelper::UICanvas();
    if (!canvas || !canvas->camera || !m_maskRectTransform) return false;
    const Vector3 pixel = canvas->camera->worldToScreen(m_objectEraser->position());
    return engine::toRectangle(*m_maskRectTransform, *canvas->camera, {pixel.x, pixel.y}, point);
}

Routine EraserReveal::Erase() {
    constexpr float end = 0.99f;
    m_animatiorEraser->playAgain();
    // Applies the restart at once, so that the loop below does not see the end of an earlier run
    // and stop immediately.
    m_animatiorEraser->advance(0);
    const Vector2 maskSize = m_maskImage->object().rect().size();
    Vector2 previous;
    bool isMoving = false;
    while (m_animatiorEraser->normalizedTime() < end) {
        Vector2 point;
        if (eraserPoint(point)) {
            // The first point found has no predecessor and serves as its own.
            OnEraserMove(isMoving ? previous : point, point, maskSize);
            previous = point;
            isMoving = true;
        }
        co_await engine::nextFrame();
    }
    // Clears what the eraser's path did not touch.
    ResetA(0);
}

}
