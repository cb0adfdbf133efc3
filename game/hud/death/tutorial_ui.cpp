/*
 * Switches on the panel for one gesture at a time and, separately, shows a tip in words that runs
 * out by itself. Show clears the old hint through Hide and then picks the method for the gesture,
 * which sets cur. Say borrows the text of that hint, and Hide gives it back. The tip has its own
 * clock in onFrame and is not touched by Hide.
 */
#include "game/hud/death/tutorial_ui.h"

#include "game/bosses/boss_presence.h"
#include "game/core/helper/game_helper.h"

#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(TutorialUI, AutoFitLanguage,
         FIELDS(leftPanel, rightPanel, upPanel, downPanel, riderPanel, darkPanel, cur, duration, mainCamera,
                contentLabel, showClick, type, path, showTip, showTipTime, tipHeight, bossTipHeight, clickPos)
             METHODS(Show, ShowWithDuration, Hide, ShowTip, ShowLeft, ShowRight, ShowUp, ShowDown, ShowDark,
                     ShowRiver, ShowSlingshot, ShowClick, ShowMeshRoom, SetData))

void TutorialUI::onEnabled() {
    mainCamera = engine::Camera::main();
    showClick = false;
    // Hints and tip start hidden, whatever state the panels were left in.
    Hide();
    hideTip();
}

void TutorialUI::Hide() {
    for (const Ref<SceneObject>& hint : {leftPanel, rightPanel, upPanel, downPanel, riderPanel, darkPanel})
        if (hint) hint->setActive(false);
    // The label gets its own words back before it is forgotten; otherwise the next plain hint on
    // the same panel would show the slingshot's words.
    if (spoken) spoken->text = ownWords;
    spoken = nullptr;
}

void TutorialUI::show(const Ref<SceneObject>& hint) {
    // cur is set even when the panel is missing, so that Say finds no label instead of writing on
    // the previous hint.
    cur = hint;
    if (hint) hint->setActive(true);
}

void TutorialUI::Show(Gesture id) {
    Hide();
    switch (id) {
    case Gesture::Left:
        return ShowLeft();
    case Gesture::Right:
        return ShowRight();
    case Gesture::Up:
        return ShowUp();
    case Gesture::SlingShot_2:
        return ShowSlingshot(2);
    case Gesture::Down:
        return ShowDown();
    case Gesture::Slingshot_1:
        return ShowSlingshot(1);
    case Gesture::Dark:
        return ShowDark();
    case Gesture::River:
        return ShowRiver();
    case Gesture::Click:
        return ShowClick();
    default:
        return;
    }
}

void TutorialUI::ShowWithDuration(Gesture id, Ref<SceneObject>, float time) {
    duration = time;
    Show(id);
}

void TutorialUI::ShowSlingshot(int32_t step) {
    if (step == 2) ShowUp();
    if (step == 1) ShowDown();
    // Has to follow ShowUp or ShowDown, because Say looks for the label below cur. Step 1 is the
    // pull on the down panel, step 2 the release on the up panel; another step shows nothing.
    if (step == 1 || step == 2) Say(step == 1 ? "向后拉弹弓，或按 ↓" : "松手起飞，或按 ↑");
}

void TutorialUI::SetData(int32_t newType, int32_t newPath) {
    type = newType;
    path = newPath;
}

// ---------------------------------------------------------------- a tip in words

void TutorialUI::ShowTip(const std::string& tipString, float time) {
    showTip = true;
    showTipTime = tipLeft = time;
    if (!contentLabel) return;
    contentLabel->text = GameHelper::GetStrByCHS(tipString);
    contentLabel->object().setAnchoredPosition({0, isBossThere() ? bossTipHeight : tipHeight});
    contentLabel->object().setActive(true);
}

void TutorialUI::Say(const std::string& words) {
    SceneObject* label = cur ? cur->child("Text") : nullptr;
    spoken = label ? label->get<engine::Text>() : nullptr;
    if (!spoken) return;
    // Coming through Show, Hide has already restored the label, so what is saved here is the
    // hint's own text.
    ownWords = spoken->text;
    spoken->text = GameHelper::GetStrByCHS(words);
}

void TutorialUI::hideTip() {
    showTip = false;
    if (contentLabel) contentLabel->object().setActive(false);
}

void TutorialUI::onFrame() {
    // The time runs only while a tip is shown. A tip of zero seconds is gone at the next frame.
    if (showTip && (tipLeft -= engine::frame::delta()) <= 0) hideTip();
}

}
