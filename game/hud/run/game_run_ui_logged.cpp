/*
 * Answers calls to the run display with one log line each and nothing else. No member is read or
 * changed, so the calls need no order and have no effect on the run. Some go out at the Error
 * level and the others at the Log level, which decides where to look for them in the log.
 */
#include "game/hud/run/game_run_ui.h"

#include "game/core/log/tobrin_log.h"

// What the game tells the display without anything to see.
namespace game {

void GameRunUI::switchRole() {
    TobrinLog::Error("switchRole");
}
// The parameter has no name because its value is not used; the line holds only the name of the
// call.
void GameRunUI::ShowWaterAnima(float) {
    TobrinLog::Error("ShowWaterAnima");
}
void GameRunUI::ShowTargetEnemy(int32_t) {
    TobrinLog::Error("ShowTargetEnemy");
}
void GameRunUI::PlayBingGanAni(const std::string&) {
    TobrinLog::Error("PlayBingGanAni");
}
void GameRunUI::ShowGold50(Ref<SceneObject>) {
    TobrinLog::Error("ShowGold50");
}
void GameRunUI::ShowRandomMissionAward(int32_t) {
    TobrinLog::Error("ShowRandomMissionAward");
}
void GameRunUI::ShowBlankView(float) {
    TobrinLog::Error("ShowBlankView");
}
void GameRunUI::ShowBlackView(float) {
    TobrinLog::Error("ShowBlackView");
}
void GameRunUI::SetTrail(Vector3, int32_t) {
    TobrinLog::Error("SetTrail");
}
void GameRunUI::PlayBoxAni() {
    TobrinLog::Error("PlayBoxAni");
}
void GameRunUI::HideCombo() {
    TobrinLog::Error("HideCombo");
}
void GameRunUI::SetPropInfo(const std::string&) {
    TobrinLog::Log("SetPropInfo");
}
void GameRunUI::SetEnemyShow(bool) {
    TobrinLog::Log("SetEnemyShow");
}
void GameRunUI::CreateClick(Vector3, int32_t, float) {
    TobrinLog::Log("CreateClick");
}
void GameRunUI::ClickTheItem(int32_t) {
    TobrinLog::Log("ClickTheItem");
}
void GameRunUI::showEndlessTargetRed(int32_t) {
    TobrinLog::Log("showEndlessTargetRed");
}
void GameRunUI::syncEndlessRed() {
    TobrinLog::Log("syncEndlessRed");
}
void GameRunUI::ShowUsePetSkill() {
    TobrinLog::Log("ShowUsePetSkill");
}
void GameRunUI::showUIPoint() {
    TobrinLog::Log("showUIPoint");
}
void GameRunUI::ShowEndlessTarget() {
    TobrinLog::Log("ShowEndlessTarget");
}
void GameRunUI::ShowBrokenSmoke() {
    TobrinLog::Log("ShowBrokenSmoke");
}
void GameRunUI::SetSkillBtnvisiable(bool) {
    TobrinLog::Log("SetSkillBtnvisiable");
}
void GameRunUI::SetBufferBtnVisiable(bool) {
    TobrinLog::Log("SetBufferBtnVisiable");
}

// This overload also writes its arguments, position first and distance second, in the order of the
// placeholders. The overload that takes a single number writes the bare name, so the two can be
// told apart in the log.
void GameRunUI::ShowTargetEnemy(Vector3 position, int32_t distance) {
    TobrinLog::Error("ShowTargetEnemy: {0} {1}", position, distance);
}

// Writes the flag as it was passed, so true stands for a request to hide.
void GameRunUI::HideProp(bool isHide) {
    TobrinLog::Log("HideProp hide {0}", isHide);
}

void GameRunUI::showEndlessTargetCalls(int32_t amount) {
    TobrinLog::Log("showEndlessTargetCalls {0}", amount);
}

}
