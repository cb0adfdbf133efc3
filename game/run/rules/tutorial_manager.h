#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class TutorialUI;

// The guided first run, and the guides that follow it: flight, mech, enemies.
class TutorialManager : public Component {
    DESCRIBED(TutorialManager)
public:
    static inline Ref<TutorialManager> instance;

    bool isEnableInput = false; // waits for curGesture
    bool isTutorial = false;    // the guided run goes on
    bool isShowUI = false;
    Ref<TutorialUI> tutorialUI;
    Gesture curGesture = Gesture::Left, inputGesture = Gesture::None; // shown, and made
    float slowTime = 1;
    float playerSpeed = 0; // while a hint holds the runner
    bool isSkip = true;    // no guide at all

    // Still to come. The setters save it.
    bool IsTutorial() const;
    void setIsTutorial(bool value);
    bool IsFlyTutorial() const;
    void setIsFlyTutorial(bool value);
    bool IsMechaTutorial() const;
    void setIsMechaTutorial(bool value);
    bool IsEnemyTutorial() const;
    void setIsEnemyTutorial(bool value);
    bool IsEndAllTutorial() const { return !IsMechaTutorial() && !IsFlyTutorial(); }

    void Init();
    // Holds the runner until the gesture is made.
    void ShowTutorial(Gesture gesture, Ref<SceneObject> target);
    // The player has made a gesture. True if it is the one that the hint shows: the runner goes on.
    bool Answer(Gesture gesture);
    // The same for one that stands in inputGesture.
    void Logic();
    void hideCurTutorialTip();
    void ShowTutorialTip(const std::string& tipString, float time);
    void EndTutorial();
    void EndTutorialNotSave();

protected:
    void onWake() override;

private:
    bool isRunnerHeld = false; // by a hint, not by somebody else

    TutorialUI* Panel(); // none before it was made
    TutorialUI* OpenPanel();
    void HideHint();
    void HoldRunner();
    void ReleaseRunner();
    void ShowDisplay();
};

}
