/*
 * Teaches tilting once per saved preference. Change runs the subclass's Begin and, while the
 * preference still reads 0, shows the tip, remembers the present lean and arms isTutorial. From
 * then on onFrame counts clear changes of lean while the game runs, and the third one answers the
 * hint and disarms the lesson.
 */
#include "game/modes/special/tilt_lesson.h"

#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/lean.h"

#include "engine/device/preferences.h"

#include <cmath>

namespace game {

DESCRIBE(TiltLesson, ModeVolume,
         FIELDS(isTutorial, curHoriz, shakeCount) METHODS(isFirstBalance, setIsFirstBalance))

namespace {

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
        curHoriz = leaning();
        // Saved as soon as the tip shows, so a player who leaves halfway doesn't get it again.
        setIsFirstBalance(false);
        isTutorial = true;
    }
    if (!IsBegin()) endHint();
}

void TiltLesson::onFrame() {
    if (!isTutorial || !Master::IsGameRun()) return;
    const float now = leaning();
    // Measured from the last counted lean: 0, 0.3, -0.1, 0.2 makes three counts.
    if (std::abs(now - curHoriz) <= 0.2f) return;
    curHoriz = now;
    if (++shakeCount < 3 || !TutorialManager::instance) return;
    endHint();
    isTutorial = false;
}

}
