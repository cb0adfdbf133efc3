/*
 * Checks what the player sees on a run: sun, sky, coins and an obstacle that would cover the
 * runner. The tests let the run get going, note the usual look, change something and compare
 * again. Where an object is used again later, they also check that switching it off brings its
 * look back.
 */
#include "tests/game/run/run_test.h"

#include "game/road/pieces/ground.h"

#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"

using namespace game;
using engine::sceneSettings;

TEST_F(RunTest, TheSunGoesAlongWithBends) {
    begin({2});
    frames(60 * 16); // the piece turns by 60 degrees on its way
    const float heading = player().object().eulerAngles().y;
    EXPECT_GT(std::abs(std::remainder(heading, 360.0f)), 40);
    // The remainder brings a difference of angles into -180 to 180, so headings of 350 and 10
    // count as 20 apart and not as 340.
    EXPECT_LT(std::abs(std::remainder(heading - sceneSettings().sunTurn, 360.0f)), 15);
}

TEST_F(RunTest, AThemeHasHoursOfItsOwn) {
    begin();
    const std::string town = sceneSettings().sky->path(), name = sceneSettings().sky->name();
    // Sets the theme on the piece he is on and gives the sky two frames to follow. Theme 2 must
    // change the folder but keep the name of the sky, while 3 falls back to the folder of 1.
    const auto theme = [](int32_t id) {
        GroundManager::Instance()->curGround->sceneID = id;
        frames(2);
        return sceneSettings().sky->path();
    };
    EXPECT_EQ(theme(2), "SkyBox/Theme2/" + name);
    EXPECT_EQ(theme(1), town);
    EXPECT_EQ(theme(3), town) << "one without skies takes the usual ones";
}

TEST_F(RunTest, AMissedCoinShrinksAndIsWholeWhenTakenAgain) {
    begin({1});
    frames(240); // up to speed
    const engine::Vector3 place =
        position() + player().object().forward() * 5 + player().object().right() * 3;
    // Put 3 to the side, so that he runs past without taking it.
    engine::SceneObject& coin = clone(*engine::resources::loadTemplate("Pickups/Coin"), place, {});
    coin.setActive(true);
    frames(10);
    EXPECT_EQ(coin.localScale().x, 1) << "still ahead";
    frames(20);
    EXPECT_LT(coin.localScale().x, 0.5f);
    // No frame passes before the check: switching off must itself restore the size.
    coin.setActive(false);
    EXPECT_EQ(coin.localScale().x, 1);
}

TEST_F(RunTest, ASignThatHeSlidesBelowHidesHimFromNobody) {
    begin({1});
    frames(240);
    engine::SceneObject& sign = clone(*engine::resources::loadTemplate("Obstacle/BarHigh"),
                                      position() + player().object().forward() * 12, {});
    sign.setActive(true);
    // Asked anew for each check, because fading exchanges the material. It has to find the
    // renderer even when the sign is switched off, as it is at the end.
    const auto material = [&] { return sign.getBelow<engine::Renderer>(true)->sharedMaterials().at(0); };
    const auto solid = material();
    frames(20);
    press(engine::Key::Down);
    EXPECT_EQ(material(), solid) << "seen from afar";
    while (dot(sign.position() - position(), player().object().forward()) > -1) frame();
    frames(3);
    EXPECT_LT(material()->number("_Alpha"), 0.3f);
    EXPECT_FALSE(player().IfDie);
    // The sign is switched off while the death camera is on, and it still must end up with its
    // solid material.
    player().StartDieCamera();
    frames(20);
    sign.setActive(false);
    player().ResumeDieCamera();
    EXPECT_EQ(material(), solid) << "as it was, for its next place";
}
