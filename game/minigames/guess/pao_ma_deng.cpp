/*
 * Drives the ring of lamps around the guess game. PaoMaDengsBegin first numbers the lamps and
 * reveals them; until it clears doingPaoMaDengsBegin, no lamp runs its own frame logic. After that
 * each lamp reads the main panel's state and frame counter, so all of them change in step.
 */
#include "game/minigames/guess/pao_ma_deng.h"

#include "game/minigames/guess/ui_guess_main_panel.h"
#include "game/minigames/guess/ui_guess_manager.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(PaoMaDeng, Lamp, FIELDS(fromChoosedtoChoosing))
DESCRIBE(PaoMaDengsBegin, Component, FIELDS(doingPaoMaDengsBegin, BeginSpeed, LightSpeed))

int32_t PaoMaDeng::countColors() const {
    return static_cast<int32_t>(UIGuessManager::instance->pmdColorsConfigList.size());
}

Color PaoMaDeng::colorAt(int32_t row) const {
    return UIGuessManager::instance->pmdColorsConfigList.at(static_cast<size_t>(row)).color();
}

void PaoMaDeng::onFrame() {
    const Ref<UIGuessMainPanel> game = UIGuessMainPanel::instance;
    if (!game || PaoMaDengsBegin::instance->doingPaoMaDengsBegin) return;
    // True for one value of the shared counter: with a speed of 12, when it stands at 11.
    const bool isDue = game->paomadengcount + 1 == game->PaoMaDengSpeed;
    switch (game->guessState) {
    case GuessState::ChooseStart:
    case GuessState::Choosing:
        // The first frame after a guess puts the lamp back to its starting flash and colour, so
        // the pattern begins evenly again.
        if (fromChoosedtoChoosing) {
            fromChoosedtoChoosing = false;
            ChangeFlash(mStartFlash);
            showStartColor();
            game->paomadengcount = 0;
        }
        if (isDue) change();
        break;
    case GuessState::Choosed:
        // Stays lit after a win and goes dark after a loss. The flag set below makes the next
        // choosing phase start anew.
        ChangeFlash(game->guessResult != GuessResult::Lose);
        if (game->guessResult == GuessResult::Lose) ResetColor();
        fromChoosedtoChoosing = true;
        break;
    case GuessState::Refreshing:
        break;
    }
}

void PaoMaDengsBegin::onFirstFrame() {
    startRoutine(begin());
}

Routine PaoMaDengsBegin::begin() {
    co_await engine::nextFrame();
    const int32_t count = object().childCount();
    for (int32_t i = 0; i < count; ++i)
        if (const auto lamp = object().child(engine::str("PMDeng_", i))) {
            PaoMaDengs[i] = lamp;
            lamp->setActive(false);
            lamp->get<PaoMaDeng>()->startAs(static_cast<size_t>(i));
        }
    co_await engine::nextFrame();
    // PaoMaDengs.at throws on a gap, so the children must be named from PMDeng_0 up to count - 1.
    // At 0.04 seconds a lamp, 20 lamps take 0.8 seconds for this pass and as long again for the
    // next.
    for (int32_t i = count; i-- > 0;) {
        PaoMaDengs.at(i)->setActive(true);
        PaoMaDengs.at(i)->get<PaoMaDeng>()->ChangeFlash(false);
        co_await engine::seconds(BeginSpeed);
    }
    for (int32_t i = count; i-- > 0;) {
        const auto lamp = PaoMaDengs.at(i)->get<PaoMaDeng>();
        lamp->ChangeFlash(lamp->getStartFlash());
        co_await engine::seconds(LightSpeed);
    }
    doingPaoMaDengsBegin = false;
}

}
