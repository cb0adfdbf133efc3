#include "game/run/rules/tutorial_manager.h"

#include "game/hud/death/tutorial_ui.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(TutorialManager, Component,
         FIELDS(isEnableInput, isTutorial, isShowUI, curGesture, inputGesture, slowTime, playerSpeed, isSkip,
                tutorialUI)
             METHODS(IsTutorial, setIsTutorial, IsFlyTutorial, setIsFlyTutorial, IsMechaTutorial,
                     setIsMechaTutorial, IsEnemyTutorial, setIsEnemyTutorial, IsEndAllTutorial, Init, Logic,
                     hideCurTutorialTip, ShowTutorialTip, EndTutorial, EndTutorialNotSave))

void TutorialManager::onWake() {
    instance = this;
}

}
