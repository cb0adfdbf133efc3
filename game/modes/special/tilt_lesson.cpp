#include "game/modes/special/tilt_lesson.h"

#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"

#include <cmath>

namespace game {

DESCRIBE(TiltLesson, ModeVolume,
         FIELDS(isTutorial, curHoriz, shakeCount) METHODS(isFirstBalance, setIsFirstBalance))

namespace {

// Who neither tilts nor has keys wipes with a finger: from -1 at the left edge to 1.
float tilt() {
    if (const float sensor = engine::input::tilt(); sensor != 0) return sensor * 2;
    if (const float keys = engine::input::axis("Horizontal"); keys != 0) return keys;
    if (!engine::input::isPointerHeld()) return 0;
    return 2 * engine::input::pointer().x / engine::screen::size().x - 1;
}

// The runner goes on.
void endHint() {
    const Ref<TutorialManager> hints = TutorialManager::instance;
    if (!hints) return;
    hints->Answer(Gesture::River);
    hints->hideCurTutorialTip();
}

}

bool TiltLesson::isFirstBalance() const {
    return engine::preferences().getInt(SavedKey()) == 0;
}

void TiltLesson::setIsFirstBalance(bool value) {
    engine::preferences().setInt(SavedKey(), value ? 0 : 1);
}

void TiltLesson::onEnabled() {
    ModeVolume::onEnabled();
    isTutorial = false;
    shakeCount = 0;
}

void TiltLesson::Change(PlayerControl& player) {
    Begin(player);
    const Ref<TutorialManager> hints = TutorialManager::instance;
    if (hints && isFirstBalance()) {
        hints->ShowTutorial(Gesture::River, {});
        curHoriz = tilt();
        setIsFirstBalance(false);
        isTutorial = true;
    }
    if (!IsBegin()) endHint();
}

void TiltLesson::onFrame() {
    if (!isTutorial || !Master::IsGameRun()) return;
    const float now = tilt();
    if (std::abs(now - curHoriz) <= 0.2f) return;
    curHoriz = now;
    if (++shakeCount < 3 || !TutorialManager::instance) return;
    endHint();
    isTutorial = false;
}

}
