/*
 * Runs the quests of a run and shows its chest boxes and fragments. NextQuest draws a quest and
 * stores the counter's present value in startValue; RefreshCurQuestData reads the counter into
 * curValue, and CheckQuestComplete measures a value against startValue and draws the next quest
 * when the target is reached. Boxes and fragments are independent of that cycle and are mostly
 * tweens, whose completion handlers carry out the following step. Tweens of one object share it as
 * their id, so a restart can reach the earlier ones.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/quests/run_quest_controller.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/tween/tween.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <functional>

// Quests of the run, chest boxes and fragments.
namespace game {

// ---------------------------------------------------------------- quests

namespace {

constexpr int32_t delivery = 0, skills = 4, tunnels = 5, places = 7;
constexpr char buildings[] = "build"; // the pack with the tunnels

bool knowsSkills() {
    // Either a finished tutorial or the end of the flying lesson is enough.
    UIInterface& run = *KVUIInterface::instance->mInf;
    return run.GetIsAllToturialFinish() || run.isEndFlyTurial();
}

// Weak devices show one place only, skills have a lesson first.
bool isPossible(const Quest& quest) {
    if (quest.type == skills && !knowsSkills()) return false;
    // Tunnels are already ruled out on this path, so the pack is looked up only on stronger
    // devices.
    if (QualityManager::isLow) return quest.type != tunnels && quest.type != places;
    return quest.type != tunnels || AppBundleAgent::HasAssetInLocal(buildings, buildings);
}

// The range has to match the cases in count. Type 0, the delivery, has no counter and is completed
// by a flag.
bool hasCounter(const Quest& quest) {
    return quest.type >= 1 && quest.type <= 9;
}

float count(const Quest& quest) {
    KVUIInterface& run = *KVUIInterface::instance;
    // The lambda has no declared return type, so all its returns must have the same one. That is
    // why the roof time is turned into an integer before it leaves the switch.
    const auto read = [&] {
        switch (quest.type) {
        case 1:
            return GameDataManager::getVali(G_DataType::Coin_Collection);
        case 2:
            return run.GetPlayerRunDistance();
        case 3:
            return run.GetRuntime();
        case 4:
            return DataController::UseSkillQuest();
        case 5:
            return DataController::EnterTunnelTimes();
        case 6:
            return DataController::RollThroughObstacle();
        case 7:
            return DataController::ThroughScene();
        case 8:
            return engine::toInt(DataController::RoofRunTime());
        case 9:
            return DataController::JumpThroughObstacle();
        default:
            return 0;
        }
    };
    return static_cast<float>(read());
}

}

// Draws at random without putting back, so a quest does not return until the pool is filled again.
// The pool is refilled when it is empty or holds nothing possible at the moment.
void GameRunUI::NextQuest() {
    const auto isLeft = [](const auto& quest) { return isPossible(*quest); };
    if (std::ranges::none_of(curQuestPool, isLeft) && RunQuestController::instance)
        curQuestPool = RunQuestController::instance->questList;
    // Filtered after the refill, because the full list can contain quests this device or player
    // cannot do yet.
    std::erase_if(curQuestPool, std::not_fn(isLeft));
    if (curQuestPool.empty()) {
        // Without a quest the refresh and reset methods do nothing.
        curQuest = nullptr;
        return;
    }
    const int32_t drawn = engine::random::place(curQuestPool);
    curQuest = curQuestPool[static_cast<size_t>(drawn)];
    // Erased only after curQuest has taken the entry, since the erase moves the later ones to
    // other places.
    curQuestPool.erase(curQuestPool.begin() + drawn);
    curQuest->isStart = true;
    if (questDesc) questDesc->text = GameHelper::GetStrByCHS(curQuest->description);
    if (questSlider) questSlider->text = engine::str("0/", curQuest->targetValue);
    // Progress starts at the present count, so what was done before the draw does not help the new
    // quest.
    ResetCurQuestStartData();
}

void GameRunUI::SetMissionGroup() {
    instance->NextQuest();
    if (instance->missionViewS) instance->missionViewS->setActive(true);
    if (instance->missionCollectViewS)
        instance->missionCollectViewS->setActive(DataController::isActivityShow);
}

void GameRunUI::ResetSomeValue() {
    InitVal();
    // Jumps are counted on from run to run.
    startValue = curQuest && curQuest->type == 9 ? count(*curQuest) : 0;
}

void GameRunUI::InitVal() {
    DataController::setUseSkillQuest(0);
    DataController::setEnterTunnelTimes(0);
    DataController::setRollThroughObstacle(0);
    DataController::setThroughScene(0);
    DataController::setRoofRunTime(0);
    // The number is shown again right away, so the text does not keep the fragments of the last
    // run.
    curFragmentCount = 0;
    ShowFragments();
}

void GameRunUI::RefreshCurQuestData() {
    // The raw count; CheckQuestComplete takes startValue off.
    if (curQuest) curValue = count(*curQuest);
}

void GameRunUI::ResetCurQuestStartData() {
    if (curQuest) startValue = count(*curQuest);
}

// With a start of 120, a value of 150 and a target of 50, 30 is done and the bar stands at 0.6. At
// 170 the target is reached: the box flies, the completed count rises and a new quest is drawn.
void GameRunUI::CheckQuestComplete(std::shared_ptr<Quest> quest, float value) {
    if (!quest) return;
    const float done = hasCounter(*quest) ? value - startValue : 0;
    const float target = quest->targetValue;
    if (questSlider)
        if (std::string text = engine::str(done, "/", target); questSlider->text != text)
            questSlider->text = std::move(text);
    // A target of 0 would divide by zero, so the bar is shown full.
    if (questShowSlider) questShowSlider->setValue(target > 0 ? done / target : 1);
    // A delivery ends as soon as the package flag is set, whatever its target. Other types go by
    // the number alone.
    if (!(quest->type == delivery && DataController::PackageisSucceed) && target > done) return;
    OnBoxStartFly();
    DataController::setCompleteQuestCount(DataController::CompleteQuestCount() + 1);
    NextQuest();
    MusicManager::PlayAudioNew("MissionFinish", true);
}

void GameRunUI::OnBoxStartFly() {
    if (!boxFly || !boxInitPos || !boxTargetTrans) return;
    SceneObject& box = boxFly->object();
    // An earlier flight is halted first, or it would go on moving and fading the box that is put
    // back here.
    engine::tween::pause(&box);
    // The last flight faded the picture to 0.
    boxFly->color.a = 1;
    box.setPosition(boxInitPos->position());
    engine::tween::sequence()
        .then(engine::tween::position(box, boxTargetTrans->position(), moveDura))
        .then(engine::tween::alpha(*boxFly, 0, 0.5f))
        .id(&box);
}

// ---------------------------------------------------------------- chest boxes

void GameRunUI::ShowBoxProgress(bool isShow) {
    if (DTBoxShow) isShow ? DTBoxShow->play() : DTBoxShow->playBackwards();
}

void GameRunUI::RefreshBox() {
    // The count may exceed three: with 5 boxes the text says 3/3, while SetBoxFlag receives the 5.
    const int32_t boxes = GameHelper::chestboxInGameCount();
    SetBoxFlag(boxes);
    if (BoxNum) BoxNum->text = engine::str(std::min(boxes, 3), "/3");
}

void GameRunUI::SetBoxFlag(int32_t number) {
    for (size_t i = 0; i < BoxFlag.size(); ++i) BoxFlag[i]->setActive(static_cast<int32_t>(i) < number);
    // Only the newest flag pops. With three flags, 2 lights the first two and pops the second; 5
    // lights all of them and pops none.
    if (number < 1 || number > static_cast<int32_t>(BoxFlag.size())) return;
    if (const auto pop = BoxFlag[static_cast<size_t>(number - 1)]->get<engine::TweenAnimation>())
        pop->restart();
}

// Moves the row to its end place, flashes it there and lets FlashBoxes bring it home. Tweens and
// routine are both stopped first, so a repeated call starts over instead of running two shows on
// one row.
void GameRunUI::ShowBoxFull() {
    if (!DTBoxShow || !BoxEndValue) return;
    SceneObject& row = DTBoxShow->object();
    engine::tween::pause(&row);
    stopRoutines("FlashBoxes");
    engine::tween::localPosition(row, BoxEndValue->localPosition(), 1.2f)
        .id(&row)
        .onComplete({this, [this] { startRoutine(FlashBoxes(), "FlashBoxes"); }});
}

Routine GameRunUI::FlashBoxes() {
    SceneObject& row = DTBoxShow->object();
    for (int i = 0; i < 3; ++i) {
        engine::tween::scale(row, 1.2f, 0.2f).id(&row);
        engine::tween::color(*FullChangeColor2, fullColor, 0.2f).id(&row);
        // Only this tween has a handler, and it starts the way back for the scale and both
        // colours.
        engine::tween::color(*FullChangeColor1, fullColor, 0.2f)
            .id(&row)
            .onComplete({this, [this] {
                             SceneObject& shown = DTBoxShow->object();
                             engine::tween::scale(shown, 1, 0.2f).id(&shown);
                             engine::tween::color(*FullChangeColor1, Color::white(), 0.2f).id(&shown);
                             engine::tween::color(*FullChangeColor2, Color::white(), 0.2f).id(&shown);
                         }});
        co_await engine::seconds(0.4f);
    }
    engine::tween::localPosition(row, BoxStartValue->localPosition(), 1.2f).id(&row);
}

namespace {

void shrink(SceneObject& object) {
    object.setLocalScale(Vector3::zero());
}

}

void GameRunUI::ShowBoxProgressOnComplete() {
    // The first three boxes fly; from the fourth on there is no flight.
    if (GameHelper::chestboxInGameCount() > 3 || !FlyBox) return;
    // Shrunk before it is switched on, so it does not appear at its former size.
    shrink(*FlyBox);
    FlyBox->setActive(true);
    for (engine::TweenAnimation* tween : FlyBox->getAll<engine::TweenAnimation>()) tween->restart();
}

void GameRunUI::ResetFlyBox() {
    if (!FlyBox) return;
    shrink(*FlyBox);
    FlyBox->setActive(false);
    // Put back to its first place while hidden, ready for the next flight.
    FlyBox->setLocalPosition(flyboxInitPos);
    ShowBoxProgress(false);
}

// ---------------------------------------------------------------- fragments

void GameRunUI::ShowFragments() {
    if (curFragmentCountText) curFragmentCountText->text = engine::str(curFragmentCount);
}

void GameRunUI::OnShowChrisShoesFly(Vector3 screenPosition) {
    if (!CollectImg || !targetBell) return;
    // The target is a local position on the canvas, so the screen point has to be converted; z is
    // passed on as it came.
    const Vector2 place = engine::screen::toCanvas({screenPosition.x, screenPosition.y});
    CollectImg->setLocalPosition({place.x, place.y, screenPosition.z});
    CollectImg->setActive(true);
    engine::tween::scale(*CollectImg, 0.6f, moveDura);
    engine::tween::localPosition(*CollectImg, targetBell->localPosition(), moveDura)
        .onComplete({this, [this] {
                         // The fragment counts on arrival, not when the flight starts.
                         ++curFragmentCount;
                         ShowFragments();
                         // The flight left the picture at 0.6, so it gets its full size back for
                         // the next one.
                         CollectImg->setLocalScale(Vector3::one());
                         CollectImg->setActive(false);
                     }});
}

}
