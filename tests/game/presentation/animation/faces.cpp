/*
 * Runs a face for 16 seconds at 60 frames a second, with a short and a longer idle, and counts the
 * frames that show closed eyes or the second set of eyes. Closed eyes may appear only while PlayID
 * is 1.
 */
#include "game/presentation/animation/human_face.h"

#include "engine/animation/clip_player.h"
#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

TEST(Faces, BlinkWhileTheyStandAndLookAboutInTheLongerIdle) {
    const auto texture = [] { return std::make_shared<engine::Texture>(1, 1); };
    const auto clip = [](const char* name, float length) {
        auto made = std::make_shared<engine::Clip>();
        made->setPath(name);
        made->length = length;
        return made;
    };
    SceneObject& person = SceneObject::create("Person");
    // Kept inactive until clips, frame ranges and textures are all in place, so the components
    // start with them.
    person.setActive(false);
    auto& player = person.add<engine::ClipPlayer>();
    auto& motion = person.add<HumanFaceAnim>();
    auto& face = person.add<HumanFace>();
    motion.idle_01 = clip("stand", 1);
    motion.idle_02 = clip("look", 2);
    player.clips = {motion.idle_01, motion.idle_02};
    player.autoplay = false;
    motion.totalFrame = 60;
    motion.configs = {{0, 29, 0, 0}, {30, 60, 1, 0}};
    face.Mat = std::make_shared<engine::Material>("World/Face");
    face.Eye_Close = texture();
    face.Eye = {{0.5f, {texture()}}, {0.5f, {texture(), texture()}}};
    face.Mouth = {{0.5f, {texture()}}};
    person.setActive(true);

    int blinks = 0, looks = 0;
    for (int i = 0; i < 60 * 16; ++i) {
        engine::frame::advance(1.0f / 60);
        const auto eyes = face.Mat->texture("_DecalTex1");
        if (eyes == face.Eye_Close) {
            ++blinks;
            EXPECT_EQ(motion.PlayID, 1);
        }
        looks += eyes == face.Eye[1].texs2D[0] || eyes == face.Eye[1].texs2D[1];
    }
    // Frames are counted, not blinks: four blinks, each keeping the eyes closed for CloseTime
    // seconds.
    EXPECT_NEAR(blinks, 4 * 60 * face.CloseTime, 12);
    EXPECT_GT(looks, 50);
}
