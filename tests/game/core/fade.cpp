/*
 * Moves time forward in fixed steps and checks how far the screen fade covers the picture, when
 * its callbacks run and what it draws. The fixture holds the shared instance; a test starts a
 * fade, calls advance and then reads the alpha, the text that the callbacks appended, or a saved
 * picture.
 */
#include "game/core/widgets/tobrin_camera_fade.h"

#include "engine/base/files.h"
#include "engine/input/screen.h"
#include "engine/render/graphics.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;
using engine::frame::advance;

struct ScreenFade : testing::Test {
    TobrinCameraFade& fade = TobrinCameraFade::Instance();
    std::string heard;
    // The cast is unchecked, so it holds only while the current action is a TobrinCameraFadeAlpha.
    float alpha() const { return static_cast<TobrinCameraFadeAlpha&>(fade.FadeAction()).alpha; }
    CallBack_Void hear(const char* text) {
        return [this, text] { heard += text; };
    }
};

TEST_F(ScreenFade, CoversAndUncovers) {
    EXPECT_FALSE(fade.isEnabled());
    fade.FadeIn(hear("in"));
    // Without a given time the fade takes 0.5 s, so 0.1 s adds 0.2; at 0.8 the callback is still
    // waiting for full cover.
    for (const float expected : {0.2f, 0.4f, 0.6f, 0.8f}) {
        advance(0.1f);
        EXPECT_NEAR(alpha(), expected, 1e-5f);
    }
    EXPECT_EQ(heard, "");
    for (int i = 0; i < 3; ++i) {
        advance(0.1f);
        EXPECT_EQ(alpha(), 1.0f);
        EXPECT_EQ(heard, "in");
        EXPECT_TRUE(fade.isEnabled()) << "it stays covered";
    }
    fade.FadeOut(0.05f, hear(" out"));
    // The frame that reaches alpha 0 leaves the fade enabled; the next one switches it off.
    advance(0.1f);
    EXPECT_EQ(alpha(), 0.0f);
    EXPECT_TRUE(fade.isEnabled());
    advance(0.1f);
    EXPECT_FALSE(fade.isEnabled());
    EXPECT_EQ(heard, "in out");
}

TEST_F(ScreenFade, OneFollowsTheOther) {
    fade.FadeInOut(0.1f, hear("covered "), hear("clear"));
    advance(0.1f);
    EXPECT_EQ(heard, "covered ");
    advance(0.05f);
    EXPECT_NEAR(alpha(), 0.5f, 1e-5f);
    advance(0.05f);
    EXPECT_EQ(heard, "covered clear");
    fade.FadeOut(0.1f);
    EXPECT_EQ(alpha(), 1.0f) << "white at once";
    // The second FadeIn takes over before a frame has run, so the callback of the first is lost.
    fade.FadeIn(0.1f, hear(" dropped"));
    fade.FadeIn(0.1f, hear(" kept"));
    advance(0.1f);
    EXPECT_EQ(heard, "covered clear kept");
}

TEST_F(ScreenFade, IsDrawnOverTheWholePicture) {
    engine::files::useFreshPersistentFolder();
    const std::string file = engine::files::persistentFolder() + "/picture.png";
    engine::screen::setWindowSize(360, 640);
    auto action = std::make_shared<TobrinCameraFadeAlpha>();
    action->SetTexture(engine::Color{1, 0, 0, 1});
    fade.setFadeAction(action);
    fade.FadeIn(1);
    for (int i = 0; i < 6; ++i) advance(0.1f);
    ASSERT_TRUE(engine::graphics::savePicture(file));
    const auto picture = engine::Texture::decode(*engine::files::read(file));
    ASSERT_TRUE(picture);
    for (const auto& [x, y] : {std::pair(0, 0), {359, 639}, {180, 320}}) {
        // After 0.6 s of a one-second fade pure red has an alpha of 0.6, and 0.6 * 255 = 153.
        EXPECT_NEAR(picture->pixel(x, y).r, 153, 3);
        EXPECT_EQ(picture->pixel(x, y).g, 0);
    }
}
