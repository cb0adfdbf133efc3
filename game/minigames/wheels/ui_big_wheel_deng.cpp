/*
 * Colours and blinks the lamps around the big wheel. A lamp reads the state, the frame counter and
 * the last result from the wheel's main panel, and its colours from the manager's table. The panel
 * advances that counter, so the lamps share one beat. Until the opening routine has shown the
 * lamps one after the other, its flag holds back their work in each frame.
 */
#include "game/minigames/wheels/ui_big_wheel_deng.h"

#include "game/minigames/wheels/ui_big_wheel_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"

#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIBigWheelDeng, Lamp, FIELDS(fromWheeled))
DESCRIBE(WheelDeng, void, FIELDS(BigWheelDengObj, dengSprite))
DESCRIBE(UIBigWheelDengsBegin, Component,
         FIELDS(doingBigWheelDengsBegin, BeginSpeed, LightSpeed, BigWheelDengList))

int32_t UIBigWheelDeng::countColors() const {
    return static_cast<int32_t>(UIBigWheelManager::instance->bwdColorsConfigList.size());
}

Color UIBigWheelDeng::colorAt(int32_t row) const {
    return UIBigWheelManager::instance->bwdColorsConfigList.at(static_cast<size_t>(row)).color();
}

void UIBigWheelDeng::onFrame() {
    const Ref<UIBigWheelMainPanel> wheel = UIBigWheelMainPanel::instance;
    if (!wheel || UIBigWheelDengsBegin::instance->doingBigWheelDengsBegin) return;
    // The counter runs from 0 up to the speed itself, so a beat lasts speed + 1 frames: with 8 a
    // lamp changes at count 7, once in nine frames, and with 2 once in three.
    const bool isDue = wheel->bigwheeldengcount == wheel->curBigWheelDengSpeed - 1;
    switch (wheel->bigWheelState) {
    case BigWheelState::Wheelstart:
        // Set during Wheelend and cleared here, so the reset runs once after a result and not in
        // every resting frame.
        if (!fromWheeled) return;
        fromWheeled = false;
        ChangeFlash(false);
        showStartColor();
        wheel->bigwheeldengcount = 0;
        break;
    case BigWheelState::Wheeling:
        if (isDue) change();
        break;
    case BigWheelState::Wheelend:
        fromWheeled = true;
        if (wheel->curResult < 0) {
            ChangeFlash(false);
            ResetColor();
        } else if (isDue) {
            change();
        }
        break;
    case BigWheelState::Refreshing:
        break;
    }
}

void UIBigWheelDengsBegin::onWake() {
    instance = this;
    startRoutine(begin());
}

Routine UIBigWheelDengsBegin::begin() {
    co_await engine::nextFrame();
    for (size_t i = 0; i < BigWheelDengList.size(); ++i) {
        SceneObject& lamp = *BigWheelDengList[i].BigWheelDengObj;
        lamp.setActive(false);
        lamp.get<UIBigWheelDeng>()->startAs(i);
    }
    co_await engine::nextFrame();
    for (const WheelDeng& place : BigWheelDengList) {
        place.BigWheelDengObj->setActive(true);
        place.BigWheelDengObj->get<UIBigWheelDeng>()->ChangeFlash(false);
        co_await engine::seconds(BeginSpeed);
    }
    doingBigWheelDengsBegin = false;
    co_await engine::nextFrame();
}

}
