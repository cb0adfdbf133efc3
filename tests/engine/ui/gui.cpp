/*
 * Draws a small console with immediate gui calls and checks that its buttons, text field and
 * scroll area answer input, and that they come before a canvas button lying behind them. Console
 * repeats its calls in onGui and keeps the lasting state, the filter and the scroll place, in its
 * own fields. The test feeds taps and text, runs frames and then reads those fields.
 */
#include "engine/ui/gui.h"
#include "engine/render/graphics.h"
#include "engine/render/texture.h"
#include "engine/ui/control.h"
#include "tests/engine/ui/stage.h"

#include <cstdlib>

using namespace engine;

namespace {

class Console : public Component {
    DESCRIBED(Console)
public:
    int resets = 0, fasts = 0;
    std::string filter = "find";
    Vector2 scroll;
    void onGui() override {
        gui::style().size = 28;
        // The call both places the button and returns whether it was tapped, so a tap is counted
        // inside onGui, while a frame runs.
        if (gui::button({0, 0, 200, 100}, "重置")) ++resets;
        gui::textField({220, 0, 200, 40}, filter);
        gui::stackFrom({10, 120});
        gui::label("Time scale");
        gui::beginRow();
        gui::style().back = {0.95f, 0.33f, 0.36f, 1};
        for (const char* speed : {"0.2X", "1X", "3X"})
            if (gui::button(speed)) ++fasts;
        gui::endRow();
        gui::style().alignment = Alignment::TopLeft;
        gui::style().text = {1, 0, 0, 1};
        // The fields are passed by reference and changed in place. This area is 200 high with 600
        // of content, so scroll.y can reach 600 - 200 = 400.
        gui::beginScroll({10, 300, 400, 200}, {380, 600}, scroll);
        gui::box({0, 0, 380, 600});
        gui::label({10, 10, 360, 580}, "A log line that is long enough to wrap, and 中文");
        gui::endScroll();
        // Static, so the texture is made at the first call and not again in later ones.
        static const Texture sign(2, 2, {255, 200, 0, 255});
        gui::texture({500, 300, 100, 100}, sign, {1, 1, 1, 0.5f});
    }
};
DESCRIBE(Console, Component)

TEST(Gui, AnswersTapsAndKeys) {
    auto& console = SceneObject::create("Console").add<Console>();
    // Turns gui places, counted from the top left of 720 by 1280, into Stage places around the
    // centre with y upwards: (100, 50) becomes (-260, 590).
    const auto tap = [](float x, float y) { Stage::tap({x - 360, 640 - y}), Stage::step(); };
    Stage::step(2);
    tap(100, 50);
    EXPECT_EQ(console.resets, 1);
    tap(600, 50);
    EXPECT_EQ(console.resets, 1);
    // What lies behind is only reached where there is no button.
    Stage stage;
    auto& button = stage.add("Game", {}, {720, 1280}).object().add<Button>();
    static int clicks = 0;
    button.onClick += [] { ++clicks; };
    tap(100, 50);
    EXPECT_EQ(console.resets, 2);
    EXPECT_EQ(clicks, 0);
    tap(600, 50);
    EXPECT_EQ(clicks, 1);
    // With the covering button gone, the tap at (400, 20) is left to the text field, which spans
    // 220 to 420.
    button.object().setActive(false);
    tap(400, 20);
    input::feedText("er");
    Stage::step(2);
    EXPECT_EQ(console.filter, "finder");
    console.scroll = {0, 150};
    Stage::step(3);
    EXPECT_EQ(console.scroll.y, 150);
    // A place beyond the end is brought back to the last one that still fills the area.
    console.scroll = {0, 5000};
    Stage::step(3);
    EXPECT_EQ(console.scroll.y, 400);
    if (const char* file = std::getenv("GUI_PICTURE")) graphics::savePicture(file);
}

}
