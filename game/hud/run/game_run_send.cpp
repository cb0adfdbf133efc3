/*
 * Drives the delivery panel: a loading tip, then a welcome to the city, word of the delivery, the
 * day's count and the end. Each Set method fills in texts where it has any and gets a tween to
 * play forwards, at once or after a wait. The Do...Complete methods start routines that wait for
 * the tip's time and play it backwards, and the third also closes the panel. SetFirstTip stops the
 * routines still pending, so a new delivery starts without leftovers of the last.
 */
#include "game/hud/run/game_run_send.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/task_progress.h"
#include "game/tasks/deliveries/task_config.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/audio/audio_clip.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunSend, AutoFitLanguage,
         FIELDS(loadingObject, loadingTxt, firstObject, secondObject, thirdObject, reachTxt, reachTipTxt,
                rewardTxt, image, TaskProgressAni, progress, firstTime, secondTime, thirdTime, thirdEndTime)
             METHODS(Show, Hide, Init, PlayFirstBackwards, PlaySecondBackwards, PlayThirdBackwards,
                     PlayEndBackwards, SetSecondTip, SetTaskProgressTip, SetThirdTip, DoFirstComplete,
                     DoSecondComplete, DoThirdComplete, OnClose))

static const DeveloperScreens::Entry gameRunSendScreen(GameRunSend::c_name, [] {
    // open() comes first, because the next line uses instance without a check.
    GameRunSend::open();
    GameRunSend::instance->SetFirstTip(TaskManger::instance().DayMissions().at(0));
});

void GameRunSend::Show(bool isGame) {
    open();
    instance->Init(isGame);
}

// Whoever hides it ends what would have taken its tips away.
void GameRunSend::onDisabled() {
    for (const Tip& tip : {firstObject, secondObject, thirdObject, TaskProgressAni})
        if (tip) tip->rewind();
}

// Works without a panel too: the loading object is touched only if there is an instance, and
// close() is called either way.
void GameRunSend::Hide() {
    if (instance && instance->loadingObject) instance->loadingObject->setActive(false);
    close();
}

// Fills the loading tip only outside the game and outside a relay. Show(true) therefore opens the
// panel but leaves its texts as they were.
void GameRunSend::Init(bool isGame) {
    if (isGame || (GameRunUI::instance && GameRunUI::instance->isRelay)) return;
    if (const auto task = TaskManger::instance().GetTaskConfig(AssignmentSceneUI::cityId)) LoadTip(task);
}

// ---------------------------------------------------------------- the tips

void GameRunSend::LoadTip(std::shared_ptr<TaskConfig> cfg) {
    loadingTxt->text = engine::format(GameHelper::GetStrByKey("Key29"), GameHelper::GetStrByCHS(cfg->city));
    // Goes up by one with each loading tip. Init returns before this for a relay, so going on with
    // another hero is not counted again.
    DataController::setThroughScene(DataController::ThroughScene() + 1);
    loadingObject->setActive(true);
    const Vector3 place = firstObject->object().localPosition();
    // Only x is set; y and z stay as the scene has them.
    firstObject->object().setLocalPosition({-1300, place.y, place.z});
}

void GameRunSend::SetFirstTip(std::shared_ptr<TaskConfig> cfg) {
    // Stands before the check, so even a null or state 1 task ends the waits of earlier tips.
    stopRoutines();
    if (!cfg || cfg->state == 1) return;
    const std::string city = GameHelper::GetStrByCHS(cfg->city);
    reachTxt->text = engine::format(GameHelper::GetStrByKey("Key29"), city);
    reachTipTxt->text = engine::format(GameHelper::GetStrByKey("KeyPackDel"), city);
    // Without a reward the text and the image keep what they had.
    if (const auto& reward = cfg->s_Item()) {
        rewardTxt->text = engine::str("x", reward->Count());
        GameHelper::SetSpriteCustom(image, reward->spriteName);
    }
    firstObject->play();
    startRoutine(Welcome(cfg->taskId));
}

// Waits for the length of the welcome, so that the name of the city follows it and does not sound
// over it. Without a clip the name comes at once.
Routine GameRunSend::Welcome(int32_t taskId) {
    if (taskId == 6 || taskId == 7) co_return; // nobody has said these names
    MusicManager::PlayOneShotUI("welcomeToCity");
    const auto clip = MusicManager::getAudioClip("welcomeToCity", 0, false, false);
    if (clip) co_await engine::seconds(clip->length);
    MusicManager::PlayOneShotUI("cityName", false, taskId);
}

void GameRunSend::SetSecondTip() {
    startRoutine(TellOfDelivery());
}

// Voice and tip come together, 6.5 seconds after SetSecondTip. A SetFirstTip within that time
// stops both.
Routine GameRunSend::TellOfDelivery() {
    co_await engine::seconds(6.5f);
    MusicManager::PlayOneShotUI("missionComplete", false, engine::random::range(0, 2));
    secondObject->play();
}

// Shows the old count first and the new one when the tween has played: for num 3 the text reads 2,
// then 3. The number is kept in delivered_ because ShowDelivered takes no argument.
void GameRunSend::SetTaskProgressTip(int32_t num) {
    delivered_ = num;
    if (progress) progress->text = engine::str(num - 1);
    // Added for one call and before play(), so a later tip does not run handlers left from this
    // one.
    TaskProgressAni->onComplete.addOnce({this, &GameRunSend::ShowDelivered});
    TaskProgressAni->play();
}

void GameRunSend::ShowDelivered() {
    if (progress) progress->text = engine::str(delivered_);
    TaskProgress::SetProgressAni(delivered_, false);
    TaskProgressAni->playBackwards();
}

void GameRunSend::SetThirdTip() {
    thirdObject->play();
}

void GameRunSend::DoFirstComplete() {
    startRoutine(PlayBackwards(firstObject, firstTime));
}

// Only the tween waits for secondTime; the coins are refreshed at once.
void GameRunSend::DoSecondComplete() {
    startRoutine(PlayBackwards(secondObject, secondTime));
    if (GameRunUI::instance) GameRunUI::instance->RefreshCollectCoin();
}

// Stops a wait that is already running, so a second call starts the time afresh instead of leaving
// two routines to close the panel. The routine is named by a string, which must change along with
// the method.
void GameRunSend::DoThirdComplete() {
    stopRoutines("PlayEndBackwards");
    startRoutine("PlayEndBackwards");
}

// The tip is taken by value, since the routine goes on after its caller has returned.
Routine GameRunSend::PlayBackwards(Tip tw, float ts) {
    co_await engine::seconds(ts);
    tw->playBackwards();
}

// Starts nothing by itself: it passes on the routine of PlayBackwards, which the caller has to
// start. The next two do the same for their tips.
Routine GameRunSend::PlayFirstBackwards(float ts) {
    return PlayBackwards(firstObject, ts);
}

Routine GameRunSend::PlaySecondBackwards(float ts) {
    return PlayBackwards(secondObject, ts);
}

Routine GameRunSend::PlayThirdBackwards(float ts) {
    return PlayBackwards(thirdObject, ts);
}

// thirdEndTime leaves the tween time to run back before Hide, as closing rewinds it. With 1 and 1
// the panel closes after two seconds.
Routine GameRunSend::PlayEndBackwards() {
    co_await engine::seconds(thirdTime);
    thirdObject->playBackwards();
    co_await engine::seconds(thirdEndTime);
    Hide();
}

void GameRunSend::OnClose() {
    if (GameRunUI::instance) GameRunUI::instance->OnClose();
}

}
