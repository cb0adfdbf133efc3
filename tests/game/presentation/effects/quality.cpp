/*
 * Sets the memory and the window width of the device, adds a QualityManager and reads back at once
 * what it has chosen; no frame is needed in between. The second case asks for a level directly and
 * looks at what becomes of the listed textures.
 */
#include "game/app/data_controller.h"
#include "game/presentation/effects/quality_manager.h"

#include "engine/device/device.h"
#include "engine/input/screen.h"
#include "engine/render/scene_settings.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

TEST(DeviceQuality, FollowsMemoryThenScreen) {
    const struct {
        int memory, width, level, rate;
        bool isLow;
    } cases[] = {{1299, 2000, 0, 30, true}, {1300, 100, 3, 60, false}, {-1, 499, 0, 30, true},
                 {-1, 500, 2, 40, false},   {-1, 999, 2, 40, false},   {-1, 1000, 3, 60, false}};
    for (const auto& device : cases) {
        engine::device().memory = device.memory;
        engine::screen::setWindowSize(device.width, device.width * 2);
        SceneObject::create("Quality").add<QualityManager>();
        EXPECT_EQ(engine::qualityLevel(), device.level) << device.memory << " " << device.width;
        EXPECT_EQ(engine::frame::targetRate(), device.rate);
        EXPECT_EQ(QualityManager::isLow, device.isLow);
        EXPECT_EQ(QualityManager::isResourceLow, device.isLow);
        EXPECT_EQ(DataController::isQualityLow, device.isLow);
    }
    engine::frame::advance(0.02f); // there is only one in the end
}

TEST(DeviceQuality, WeakDevicesGetSmallerTextures) {
    QualityManager& quality = SceneObject::create("Quality").add<QualityManager>();
    const auto texture = std::make_shared<engine::Texture>(64, 64);
    // Halving the texture takes this pixel from (2, 4) to (1, 2). Its neighbour there keeps the
    // 255 of an untouched texture.
    texture->setPixel(2, 4, {9, 9, 9, 9});
    // The second entry names no size and must leave the texture alone, or the width wouldn't be 32
    // afterwards.
    quality.modifyTextures = {{texture, TextureSizeType::size_32}, {texture, TextureSizeType{}}};
    quality.setQuality(1);
    EXPECT_EQ(texture->width(), 32);
    EXPECT_EQ(texture->pixel(1, 2).r, 9);
    EXPECT_EQ(texture->pixel(2, 2).r, 255);
}
