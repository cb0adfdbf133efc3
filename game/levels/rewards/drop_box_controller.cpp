/*
 * Decides whether a present appears beside the map and what it holds, then places it and passes
 * its content to DropBoxUI when it is opened. Drop clears curDropType, lets TryDrop fill it in and
 * shows the box at a random spot if there is a result. OpenBox reads the same curDropType later,
 * so that field links the two steps.
 */
#include "game/levels/rewards/drop_box_controller.h"

#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rewards/drop_box_ui.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(DropBoxController, Component,
         FIELDS(box, minX, maxX, minY, maxY, coinRate, propRate, showRate)
             METHODS(TryDrop, OpenBox, Hide, getRandomPos))

void DropBoxController::TryDrop(int32_t enterMapTimes, bool isWin) {
    ModelLevelInterface& game = ModelLevelUIController::ModelLevelImpl();
    if (enterMapTimes == 1 || !game.DropBox()) return;
    if (const std::string rates = game.GetDropBoxRate(); !rates.empty()) {
        // Parts 2 and 3 of the text are skipped, so "35_5_x_x_50" sets coinRate 35, propRate 5 and
        // showRate 50. A part that is absent leaves its rate as it was.
        const std::vector<std::string> parts = engine::split(rates, "_");
        const auto read = [&](size_t i, int32_t& rate) {
            if (i < parts.size()) rate = engine::parseInt(parts[i], 0);
        };
        read(0, coinRate);
        read(1, propRate);
        read(4, showRate);
    }
    Hide();
    const bool isCertain = enterMapTimes == 2 || enterMapTimes == 3;
    if (!isCertain && engine::random::range(0, 100) < showRate) return;
    curDropType = CalcDropType(enterMapTimes, isWin);
}

void DropBoxController::Drop(int32_t enterMapTimes, bool isWin) {
    Hide();
    // TryDrop can return before it assigns curDropType. Without this reset, the result of an
    // earlier call would put the box out again.
    curDropType.reset();
    TryDrop(enterMapTimes, isWin);
    if (!curDropType || !box) return;
    box->setLocalPosition(getRandomPos());
    box->setActive(true);
}

std::optional<DropType> DropBoxController::CalcDropType(int32_t enterMapTimes, bool isWin) const {
    if (enterMapTimes == 2) return DropType::Coin;
    if (enterMapTimes == 3) return DropType::Prop;
    if (enterMapTimes >= 0) return {};
    const int32_t draw = engine::random::range(0, 100);
    // One draw settles both kinds, since the prop range sits right after the coin range. With
    // rates 35 and 5, a draw below 35 gives coins, 35 to 39 a prop, and 40 or more nothing.
    if (!isWin || draw >= coinRate + propRate) return {};
    return draw < coinRate ? DropType::Coin : DropType::Prop;
}

void DropBoxController::OpenBox() {
    if (curDropType) DropBoxUI::Show(*curDropType);
    Hide();
}

// Leaves curDropType alone, so hiding the box does not forget what was drawn.
void DropBoxController::Hide() {
    if (box) box->setActive(false);
}

Vector3 DropBoxController::getRandomPos() const {
    const float x = engine::random::range(minX, maxX);
    return {x, engine::random::range(minY, maxY), 0};
}

}
