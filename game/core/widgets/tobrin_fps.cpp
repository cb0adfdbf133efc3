/*
 * Counts frames in windows of half a second and draws the rate in a corner box, with a row of time
 * scale buttons below while speedBln is set. onWake derives both layouts from the screen size,
 * onFrame counts and passes presses to countPress, and countPress flips speedBln, which onGui and
 * GetSpeedLab read.
 */
#include "game/core/widgets/tobrin_fps.h"

#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"
#include "engine/ui/gui.h"

namespace game {

namespace frame = engine::frame;
namespace gui = engine::gui;

DESCRIBE(TobrinFPS, engine::Component, FIELDS(labRec, fontColor, fpsNum, speedArr, speedBln))

void TobrinFPS::onWake() {
    object().surviveSceneChange();
    const engine::Vector2 screen = engine::screen::size();
    const bool isLandscape = screen.x > screen.y;
    const float width = screen.x * (isLandscape ? 0.18f : 0.21f);
    labRec = {width / 16, width / 16, width, width / 4};
    fontSize = static_cast<float>(engine::roundToInt(width * 12 / 50));
    // Five speeds on a screen 1600 wide give 1600 / 8 = 200 a button. The row starts at 400 and
    // steps by 220, so it ends at 1480.
    const int buttonWidth = static_cast<int>(screen.x) / static_cast<int>(speedArr.size() + 3);
    speedRect = {static_cast<float>(buttonWidth * 2), static_cast<float>(static_cast<int>(screen.y) / 3),
                 static_cast<float>(buttonWidth),
                 static_cast<float>(static_cast<int>(screen.y) / (isLandscape ? 10 : 20))};
}

std::string TobrinFPS::GetSpeedLab() const {
    return speedBln ? engine::str("\nTS:", frame::timeScale()) : "";
}

void TobrinFPS::onFrame() {
    ++count;
    // Unscaled time keeps the rate right while the buttons slow or speed up the game.
    time += frame::unscaledDelta();
    if (time >= 0.5f) {
        // 30 frames in half a second show as 60. The surplus time is carried over, so a window
        // closed at 0.52 leaves 0.02 for the next.
        fpsNum = static_cast<float>(count) * 2;
        count = 0;
        time -= 0.5f;
    }
    if (engine::input::isPointerDown()) countPress();
}

// The third of quick taps on the label counts; the first of them only begins the row.
void TobrinFPS::countPress() {
    const double now = frame::realtime();
    const bool isQuick = now - speedTime <= 0.5;
    speedTime = now;
    if (!isQuick) return;
    const engine::Vector2 press = engine::input::pointer();
    // The pointer's y grows upwards while the label hangs from the top, hence the subtraction. The
    // area reaches to twice the label's far edges, which makes it easier to hit.
    const bool isOnLabel = press.x < 2 * (labRec.x + labRec.width) &&
                           press.y > engine::screen::size().y - 2 * (labRec.y + labRec.height);
    touchNum = isOnLabel ? touchNum + 1 : 0;
    if (touchNum < 3) return;
    touchNum = 0;
    speedBln = !speedBln;
}

void TobrinFPS::onGui() {
    gui::style() = {fontSize, fontColor, {0, 0, 0, 1}};
    gui::box(labRec, engine::str("FPS:", engine::roundToInt(fpsNum), GetSpeedLab()));
    if (!speedBln) return;
    engine::Rect place = speedRect;
    for (const float speed : speedArr) {
        if (gui::button(place, engine::str(speed))) frame::setTimeScale(speed);
        place.x += 1.1f * speedRect.width;
    }
}

}
