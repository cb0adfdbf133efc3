/*
 * Chooses a quality level from the device's memory, or from the screen's width if the memory reads
 * as negative, and applies it. setQuality sets the engine's level and the frame rate; levels
 * outside 2 to 5 also go through SetLowQuality, which raises the shared flags and shrinks the
 * listed textures.
 */
#include "game/presentation/effects/quality_manager.h"

#include "game/app/data_controller.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/input/screen.h"
#include "engine/render/scene_settings.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Texture2DSizeModifier, void, FIELDS(texture, maxSize) METHODS(CompressTexture))
DESCRIBE(QualityManager, Component,
         FIELDS(isLowTest, modifyTextures) METHODS(setQuality, SetLowQuality) STATICS(isLow, isResourceLow))

void QualityManager::onWake() {
    // Every scene that can be started by itself brings one.
    static Ref<QualityManager> first;
    if (first)
        engine::destroy(&object());
    else
        first = this;
    object().surviveSceneChange();
    engine::device().sleepTimeout = 0x7fffffff;
    // The test leaves before setQuality, so the engine's level and the frame rate stay as they
    // were.
    if (isLowTest) return SetLowQuality();
    const int32_t memory = engine::device().memory;
    engine::logInfo(engine::str("Memory: ", memory, " MB"));
    if (memory >= 0) {
        setQuality(memory < 1300 ? 0 : 3);
    } else {
        const float width = engine::screen::size().x;
        engine::logInfo(engine::str("Screen width: ", width));
        // A width of 720 gives level 2 and with it 40 frames a second; 1000 gives level 3 and 60.
        setQuality(width < 500 ? 0 : width < 1000 ? 2 : 3);
    }
    engine::logInfo(engine::str("Quality level ", engine::qualityLevel(), isLow ? ", low" : ""));
}

void QualityManager::setQuality(int32_t ql) {
    engine::setQualityLevel(ql);
    engine::logInfo(engine::str("Quality level set to ", ql));
    if (ql < 2 || ql > 5) {
        SetLowQuality();
        engine::frame::setTargetRate(30);
        return;
    }
    isLow = isResourceLow = DataController::isQualityLow = false;
    engine::frame::setTargetRate(ql == 2 ? 40 : 60);
}

void QualityManager::SetLowQuality() {
    isLow = isResourceLow = DataController::isQualityLow = true;
    engine::setShaderDetail(999);
    // In the editor the textures keep their size, though the flags and the shader detail are set.
    if (engine::device().editor) return;
    for (Texture2DSizeModifier& modifier : modifyTextures) modifier.CompressTexture();
}

void Texture2DSizeModifier::CompressTexture() {
    const auto size = static_cast<int32_t>(maxSize);
    // A texture that already has the wanted width is left alone, so a second call changes nothing.
    if (!texture || size == 0 || texture->width() == size) return;
    const float ratio = static_cast<float>(texture->width()) / static_cast<float>(size);
    // From 1024 to 256 the ratio is 4, and column 3 takes pixel 12. Rows use the width's ratio
    // too, which suits square textures.
    const auto nearest = [&](int32_t i) { return engine::toInt(ratio * static_cast<float>(i)); };
    std::vector<engine::Color32> pixels;
    pixels.reserve(static_cast<size_t>(size) * static_cast<size_t>(size));
    for (int32_t row = 0; row < size; ++row)
        for (int32_t column = 0; column < size; ++column)
            pixels.push_back(texture->pixel(nearest(column), nearest(row)));
    texture->setMipmaps(false);
    texture->resize(size, size);
    texture->setPixels(std::move(pixels));
}

}
