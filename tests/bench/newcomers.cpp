// What new players meet in their first runs, from the first start on, as the menus lead them and with the
// lessons:
//     bench_newcomers [--runs 4] [SEED…]    1 to 12; a player for each seed, every second one a beginner
// Nothing is put in their way and nothing spared them: they die as they do, and go on once, when that is
// free. First come the metres of each run, a player a line: * had wings before him, ? never ended.
// It fails when a lesson holds somebody and doesn't show him what to do.
#include "game/core/values/dynamic_data.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/death/tutorial_ui.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/results/quest_reward_ui.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/ready/ui_ready.h"
#include "game/menu/title/select_model_ui.h"
#include "game/modes/special/play_look.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "tests/bench/player.h"

#include "engine/base/timer.h"
#include "engine/device/device.h"

#include <cstdio>
#include <span>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

constexpr size_t countries = 9, quests = 32, plays = 4;
constexpr int32_t longest = 900; // seconds from the way to a run to its end

struct Met {
    bool isOver = false; // the run came to its end
    float distance = 0;
    bool hasWings = false, isCarried = false; // before him; by a rainbow
    bool isDelivered = false;
    bool isHeld = false, isPuzzled = false; // by a lesson; he didn't see what it asks for
    std::array<bool, countries> travelled{};
    std::array<bool, quests> given{}, done{};
    std::array<bool, plays> played{};
};

// Taps what leads to the next run.
void goOn() {
    if (isShown(UIHighScore::instance)) return UIHighScore::instance->OnclickgetReward();
    if (isShown(QuestRewardUI::instance)) return QuestRewardUI::instance->OnClose();
    if (isShown(UIGameOver::instance)) return UIGameOver::instance->OnClose();
    if (isShown(UIAssignment::instance)) return UIAssignment::instance->OnClickStartGame();
    if (isShown(UIReady::instance)) return UIReady::instance->OnClickStartGame();
    if (isShown(UIMainBuyRole::instance)) return UIMainBuyRole::instance->OnClose();
    if (isShown(UIMain::instance)) return UIMain::instance->OnClickStartGame();
    if (isShown(SelectModelUI::instance)) return SelectModelUI::instance->OnClickAvantrue();
}

// He does what a lesson shows him.
void learn() {
    TutorialManager& lessons = *TutorialManager::instance;
    if (!lessons.isShowUI) return;
    switch (lessons.curGesture) {
    case Gesture::Left:
        return RunTest::press(Key::Left);
    case Gesture::Right:
        return RunTest::press(Key::Right);
    case Gesture::Up:
        return RunTest::press(Key::Up);
    case Gesture::Down:
        return RunTest::press(Key::Down);
    default:
        lessons.Answer(lessons.curGesture);
    }
}

// When it begins: who has understood one may see it go before he runs on.
void lookAtLesson(Met& met) {
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    const bool isHeld = lessons && lessons->isShowUI;
    if (std::exchange(met.isHeld, isHeld) || !isHeld) return;
    const Ref<TutorialUI> hints = lessons->tutorialUI;
    met.isPuzzled |= !(hints && hints->cur && hints->cur->isActive());
}

void answer(int32_t frame) {
    if (frame % 40 == 0 && TutorialManager::instance) learn();
    if (isShown(GameRunShootIntrodution::instance)) GameRunShootIntrodution::instance->OnClose();
    if (isShown(UIResurrection::instance) && UIResurrection::isFirstRevive())
        UIResurrection::instance->OnClickVideoBtn(); // else its time passes
    if (isShown(GameRetreatPanel::instance)) GameRetreatPanel::instance->OnClickClose();
}

void look(Met& met, std::shared_ptr<Quest>& asked, int32_t& done) {
    const GroundManager& road = *GroundManager::Instance();
    met.distance = DynamicData::RunDistance();
    for (const auto& pickup : present<PickupSpawn>())
        met.hasWings |= pickup->object().name().starts_with("Wings") &&
                        distance(pickup->object().position(), RunTest::position()) < 10;
    met.isCarried |= RunTest::state().isRainbowFly;
    met.isDelivered |= DataController::PackageisSucceed;
    if (road.isTimeTravel) met.travelled.at(static_cast<size_t>(road.subMapRandomID)) = true;
    for (const PlayLook* play : SceneObject::findComponents<PlayLook>())
        met.played.at(static_cast<size_t>(play->play)) |= play->isOn;
    const int32_t count = DataController::CompleteQuestCount();
    if (asked && count > done) met.done.at(static_cast<size_t>(asked->index)) = true;
    done = count;
    asked = GameRunUI::instance ? GameRunUI::instance->curQuest : nullptr;
    if (asked) met.given.at(static_cast<size_t>(asked->index)) = true;
}

void play(uint64_t seed, std::span<Met> runs) {
    engine::useSteppedTimers();
    engine::device().memory = 4000;
    engine::files::useFreshPersistentFolder();
    engine::options::set("lessons", "1");
    engine::random::seed(seed);
    engine::scene::load("Loading");
    Player hands;
    hands.who = seed % 2 ? Who::Newcomer : Who::Beginner;
    hands.chance.seed(seed);
    int32_t frame = 0;
    for (Met& met : runs) {
        std::shared_ptr<Quest> asked;
        int32_t done = 0;
        const int32_t end = frame + longest * 60;
        bool hasBegun = false;
        for (; frame < end && !met.isOver; ++frame) {
            engine::advanceTimers(RunTest::frameLength);
            RunTest::frame();
            const bool isRun = Master::IsGameRun() && PlayerControl::instance && GroundManager::Instance();
            if (hasBegun) lookAtLesson(met);
            if (hasBegun) answer(frame);
            if (isRun) {
                hands.act(frame);
                look(met, asked, done);
                hasBegun = true;
            } else if (hasBegun) {
                met.isOver = isShown(UIGameOver::instance) || isShown(UIHighScore::instance) ||
                             isShown(QuestRewardUI::instance);
                if (PlayerControl::instance) hands.act(frame); // lessons and fruit stop him
            } else if (frame % 60 == 0) {
                goOn();
            }
        }
    }
}

void tell(const std::string& what, std::span<const Met> runs, auto has) {
    std::printf("%4d  %s\n", static_cast<int32_t>(std::ranges::count_if(runs, has)), what.c_str());
}

}

int main(int count, char** words) {
    std::vector<uint64_t> seeds;
    size_t each = 4;
    for (int i = 1; i < count; ++i)
        if (words[i] == std::string_view("--runs") && i + 1 < count)
            each = static_cast<size_t>(engine::parseInt(words[++i], 4));
        else
            seeds.push_back(static_cast<uint64_t>(engine::parseInt(words[i], 1)));
    if (seeds.empty())
        for (uint64_t seed = 1; seed <= 12; ++seed) seeds.push_back(seed);
    if (!std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log

    constexpr size_t atOnce = 3;
    const size_t all = seeds.size() * each;
    auto* met = static_cast<Met*>(
        mmap(nullptr, all * sizeof(Met), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (size_t i = 0; i < seeds.size(); ++i) {
        if (i >= atOnce) wait(nullptr);
        if (fork() > 0) continue;
        play(seeds[i], {met + i * each, each});
        endRun();
    }
    while (wait(nullptr) > 0) {
    }

    const std::span<const Met> runs(met, all);
    for (size_t i = 0; i < all; ++i)
        std::printf("%s%5.0f%s", i % each ? " " : "\n", static_cast<double>(met[i].distance),
                    met[i].isOver ? (met[i].hasWings ? "*" : "") : "?");
    std::printf("\n\nOf %zu runs:\n", all);
    tell("came to their end", runs, &Met::isOver);
    tell("held without a hint", runs, &Met::isPuzzled);
    tell("wings", runs, &Met::hasWings);
    tell("rainbow", runs, &Met::isCarried);
    tell("parcel", runs, &Met::isDelivered);
    for (const auto play :
         {SpecialPlay::Balance, SpecialPlay::Boat, SpecialPlay::Swim, SpecialPlay::SnowBall})
        tell(engine::str(play), runs,
             [&](const Met& run) { return run.played.at(static_cast<size_t>(play)); });
    for (size_t country = 0; country < countries; ++country)
        tell(engine::str("journey to country ", country), runs,
             [&](const Met& run) { return run.travelled.at(country); });
    for (size_t quest = 0; quest < quests; ++quest) {
        const auto isGiven = [&](const Met& run) { return run.given.at(quest); };
        const auto isDone = [&](const Met& run) { return run.done.at(quest); };
        if (std::ranges::any_of(runs, isGiven))
            tell(engine::str("quest ", quest, ", done by ", std::ranges::count_if(runs, isDone)), runs,
                 isGiven);
    }
    return std::ranges::any_of(runs, &Met::isPuzzled);
}
