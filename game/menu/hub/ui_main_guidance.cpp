/*
 * Keeps a newcomer's progress in saved values and derives from them which pointer, finger or chest
 * box the hub shows. The setters only store; the display changes when OnRefreshTutorial,
 * refreshBoxTutorial or RefreshFingers reads the values again. The race comes before the upgrade:
 * the upgrade finger waits until the race button is known.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/records/role_attr.h"
#include "game/hud/death/tutorial_pointer.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/device/preferences.h"

// Where the hub points a new player.
namespace game {

int32_t UIMain::TutorialState() const {
    return PlayerUtils::GetInt("UIMainTutorialState", 0);
}

void UIMain::setTutorialState(int32_t value) {
    // The state only grows: after 2, a call with 1 is ignored, so a late caller can't bring back
    // finished steps.
    if (value > TutorialState()) PlayerUtils::Save("UIMainTutorialState", value);
}

bool UIMain::s_isGuid() {
    return PlayerUtils::GetInt("UIMain_guid_first_time", 1) == 1;
}

void UIMain::setIsGuid(bool value) {
    PlayerUtils::Save("UIMain_guid_first_time", value ? 1 : 0);
}

bool UIMain::isFirstUpgradeGuid() const {
    // Stored the other way round: 0, also the default for an absent key, means the first upgrade
    // is still ahead.
    return PlayerUtils::GetInt("isFirstUpgradeGuid", 0) == 0;
}

void UIMain::setIsFirstUpgradeGuid(bool value) {
    PlayerUtils::Save("isFirstUpgradeGuid", value ? 0 : 1);
}

// ---------------------------------------------------------------- the pointer

void UIMain::OnRefreshTutorial() {
    // While the tutorial runs and steps remain, neither branch is taken and the pointer keeps its
    // state.
    if (TutorialState() >= static_cast<int32_t>(UITutorialTarget.size()))
        HideUiPointer();
    else if (!KVUIInterface::instance->mInf->isInTurial())
        ShowUiPointer(UITutorialTarget.front(), {});
}

void UIMain::HideUiPointer() {
    _pointer->object().setActive(false);
}

void UIMain::ShowUiPointer(Ref<SceneObject>, Vector2) {
    _pointer->object().setActive(true);
}

void UIMain::OnSetTutorialPet(bool isShow) {
    // Switches the parent, so the pointer's own active flag survives hiding and returns with it.
    _pointer->object().parent()->setActive(isShow);
    if (isShow) MusicManager::PlayAudioNew("TutorialPetBtn", true, 0, true);
}

void UIMain::initGuid() {
    if (s_isGuid() && m_guid) m_guid->ShowNextStep();
}

// ---------------------------------------------------------------- chest box, PK race and upgrade

void UIMain::refreshBoxTutorial() {
    // A one-time gift from the second start on. The saved number becomes 1, so later refreshes
    // can't add another box.
    if (DataController::GetTutorialchestBoxNum() < 1 && DataController::TotalEnterGameTimes() > 1) {
        DataController::setGetTutorialchestBoxNum(1);
        GameHelper::setChestboxInGameCount(GameHelper::chestboxInGameCount() + 1);
    }
    show(BoxMask, false);
    const bool isKnown = DataController::isUIBoxTutorialEnd();
    show(BoxTutorialObj, !isKnown && GameHelper::chestboxInGameCount() > 0);
    show(BoxObj, isKnown);
}

void UIMain::RefreshFingers() {
    const bool hasPlayed = DataController::s_enterGameCount() > 0;
    const bool knowsRace = DataController::isPKClickTutorialEnd();
    show(PkTurialFinger, !knowsRace && TutorialState() > 0 && hasPlayed);
    const bool knowsUpgrade = engine::preferences().getInt("UpgradeGuidFingerInner") != 0;
    // True before the gift box is given as well as after its lesson, so only a box still waiting
    // holds the upgrade finger back.
    const bool knowsBox =
        DataController::GetTutorialchestBoxNum() < 1 || DataController::isUIBoxTutorialEnd();
    show(UpgradeGuidFinger, isKivo() && knowsRace && hasPlayed && !knowsUpgrade && knowsBox);
}

void UIMain::OnclickBoxMask() {
    UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyBoxMaskTip"));
}

void UIMain::UIBoxTutorialEnd() {
    show(BoxFinger, true);
    show(BoxObj, false);
}

void UIMain::OnclickTutotialBox() {
    ChestBoxPanel::Show();
    // Must be set before the refresh, which reads it to replace the lesson's box with the ordinary
    // one.
    DataController::setIsUIBoxTutorialEnd(true);
    refreshBoxTutorial();
}

void UIMain::OnClickPkButtonTutotial() {
    DataController::setIsPKClickTutorialEnd(true);
}

}
