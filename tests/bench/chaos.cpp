// Plays runs in which much happens at once, and tells where the hero is lost:
//     bench_chaos [--minutes 60] [--tell] [SEED…]    from 1 on; --tell says what happened before, and draws
//     the finding as chaos.png
// Flights, robots, rainbows, skills, props and pauses begin at any moment, by the buttons and wings that a
// player has, and who dies is revived. In each frame he must be on the road, in the picture and free to
// steer, unless something holds him. A finding ends its run; its seed repeats it.
#include "game/arena/pk/pk_game_over.h"
#include "game/arena/pk/pk_run_start_panel.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/hud/buttons/game_run_prop_button.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/special/sling_shot_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/triggers/lock_track_trigger.h"
#include "game/run/rules/level_model_manager.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/bench/player.h"

#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/ui/canvas.h"

#include <cstdio>
#include <ctime>
#include <functional>
#include <map>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

bool tells = false;
constexpr int32_t longest = 240; // seconds of a run

// Null while the display is missing or hidden, so callers can test one pointer before they press
// anything.
GameRunUI* display() {
    return isShown(GameRunUI::instance) ? GameRunUI::instance.get() : nullptr;
}

// ---------------------------------------------------------------- what may begin

void tap(Ref<GameRunSkillButton> GameRunSkillUI::*button) {
    GameRunUI* const shown = display();
    if (!shown || !shown->m_skillUI || !isShown(shown->m_skillUI.get()->*button)) return;
    GameRunSkillButton& skill = *(shown->m_skillUI.get()->*button);
    // Adds one of whatever item the button is tied to, so that the run doesn't depend on what the
    // fresh save owns.
    if (skill.m_config) ItemManager::instance->AddItem(skill.m_config->Iitem()->itemId, 1);
    if (skill.m_skill) ItemManager::instance->AddItem(skill.m_skill->itemID, 1);
    skill.setTimeCD(0); // he has waited long enough
    if (skill.isGet()) skill.OnClickSkill();
}

// A place beyond the buttons on show does nothing, so the events can ask for a third prop when
// there are fewer.
void useProp(size_t place) {
    GameRunUI* const shown = display();
    if (!shown || !isShown(shown->m_propUI) || place >= shown->m_propUI->m_listButton.size()) return;
    GameRunPropButton& prop = *shown->m_propUI->m_listButton[place];
    ItemManager::instance->AddItem(prop.m_itemID, 1);
    prop.m_time = 0;
    prop.OnClickProp();
}

// The name is for the reports. begin may find nothing to press and then has no effect, but the
// event still counts as the latest one.
struct Event {
    const char* name;
    std::function<void()> begin;
};

const Event events[] = {
    {"flight", [] { tap(&GameRunSkillUI::m_buttonSkill); }},
    {"robot", [] { tap(&GameRunSkillUI::m_buttonSkillMech); }},
    {"pet", [] { tap(&GameRunSkillUI::m_buttonSkkillPet); }},
    // The next line of coins that may have them ends with wings.
    {"wings", [] { GroundManager::Instance()->curFlyPropCreatePoint = -1e6f; }},
    {"first prop", [] { useProp(0); }},
    {"second prop", [] { useProp(1); }},
    {"third prop", [] { useProp(2); }},
    {"speed",
     [] {
         if (display() && !DataController::isPkMode()) display()->OnclickSpeedUp();
     }},
    {"pause",
     [] {
         if (display()) display()->OnClose();
     }},
};

// ---------------------------------------------------------------- what he may expect

// Why he can't steer now, if that is right.
const char* holder() {
    // Gives the first reason that applies, or null if he should be able to steer. Watch tests only
    // for null, so a new reason added here also excuses him from standing still.
    const PlayerControl& runner = RunTest::player();
    const Character& state = RunTest::state();
    const GroundManager& road = *GroundManager::Instance();
    if (state.isTimeTravel) return "a portal";
    if (runningLevel::is(LevelType::Fish)) return "the fishing";
    if (runner.isMechaStart || SkillManager::isMechSkill) return "he gets into the robot";
    for (const auto* sling : SceneObject::findComponents<SlingShotControl>())
        if (sling->playerTrans) return "a slingshot";
    if (SceneObject::findComponent<CuterItem>()) return "a melon";
    if (const auto level = LevelModelManager::Instance; level && level->isComplete) return "the level's end";
    if (GameHelper::isPkEnd) return "the race's end";
    // A road holds him only while he runs on it: with a flying object he is above it, and its lock
    // doesn't count.
    if (road.curGround && !runner.curFlyingObject &&
        (road.curGround == road.parcelRoad || road.curGround->object().getBelow<LockTrackTrigger>()))
        return "the road";
    return nullptr;
}

bool canSteer() {
    const PlayerControl& runner = RunTest::player();
    return runner.isEnabled() && runner.EnableInput && runner.characterState->canControl &&
           runner.character->isCanControl;
}

// Neither a road nor a pit that ends his fall, nor the way through a portal.
bool hasNothingBelow() {
    // The ray starts one unit above his position, so that ground level with his feet is still hit,
    // and reaches 400 units down. At most 32 hits are looked at.
    std::array<engine::physics::Hit, 32> hits;
    const engine::Ray down{RunTest::position() + Vector3::up(), -Vector3::up()};
    const int count = engine::physics::raycastAll(down, 400, hits);
    return std::none_of(hits.begin(), hits.begin() + count, [](const auto& hit) {
        const SceneObject& thing = hit.collider->object();
        return thing.tag() == "Dead" || thing.layer() == engine::layers::find("Ground") ||
               thing.get<TimeTravelTrigger>();
    });
}

// A boss introduces himself on a road and with a camera of his own.
bool isShow() {
    // While either camera shows a boss, Watch leaves out the checks of place and picture, since
    // neither his height nor the view follows the usual rules then.
    const BossControl* boss = BossControl::instance;
    return !CameraFollow::Instance->cam->isOn() || (boss && boss->closeUpCam && boss->closeUpCam->isOn());
}

// The viewport runs from 0 to 1 both ways, and a positive z means in front of the camera. The
// point tested lies one unit above his position.
bool isInPicture() {
    const engine::Camera* camera = engine::Camera::main();
    if (!camera) return false;
    const Vector3 place = camera->worldToViewport(RunTest::position() + Vector3::up());
    return place.z > 0 && place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
}

class Watch {
public:
    // What is wrong with him, if anything.
    const char* look() {
        // Call this once after each frame, because the limits are counted in frames. It returns
        // the first fault that has lasted too long, and null otherwise.
        if (!Master::IsGameRun()) {
            // Outside a run these checks make no sense, so their counts start afresh. Only the
            // waiting is counted, up to 1800 frames, or 30 seconds.
            below_ = away_ = held_ = 0;
            return ++waiting_ > 60 * 30 ? "the game stands still" : nullptr;
        }
        waiting_ = 0;
        // Counts wrong frames in a row; one good frame sets the count back to 0. With 30 allowed,
        // the 31st wrong frame reports, so a short flicker passes.
        const auto lasts = [](int32_t& frames, bool isWrong, int32_t allowed) {
            frames = isWrong ? frames + 1 : 0;
            return frames > allowed;
        };
        if (lasts(below_, !isShow() && !RunTest::isTravelling() && hasNothingBelow(), 30))
            return "below the world";
        if (lasts(away_, !isShow() && !isInPicture(), 30)) return "out of the picture";
        // Measured from the start of the track he is on, not from zero, because roads may lie at
        // different heights. More than 50 units up or down is too far.
        const float above = RunTest::position().y - RunTest::running().groundTrackInfo->start.y;
        if (lasts(strayed_, !RunTest::isTravelling() && !isShow() && std::abs(above) > 50, 20))
            return "far from his road";
        if (lasts(held_, !canSteer() && !holder(), 30)) return "can't be steered";
        const Vector3 place = RunTest::position();
        // Less than 0.01 units since the last frame counts as standing, unless he was stopped or
        // held. It takes more than 180 such frames, or 3 seconds, to report.
        const bool isStanding =
            distance(place, last_) < 0.01f && !RunTest::player().isStopRun && !holder() && !isShow();
        last_ = place;
        if (lasts(still_, isStanding, 180)) return "stands still";
        return nullptr;
    }

private:
    int32_t waiting_ = 0, below_ = 0, strayed_ = 0, away_ = 0, held_ = 0, still_ = 0;
    Vector3 last_;
};

// ---------------------------------------------------------------- a run

std::string begin(uint64_t seed) {
    // A fresh folder for each run keeps saved progress from leaking into the next, so that the
    // seed alone decides the run.
    engine::files::useFreshPersistentFolder();
    // Every fifth seed plays without the lessons learnt, so that they come up during the run.
    if (seed % 5 > 0) RunTest::knowLessons();
    std::string kind = "endless";
    // The remainder by 4 chooses the mode: seed 7 gives a race, seed 5 a level, and seeds 4 and 6
    // the endless road.
    if (seed % 4 == 3) {
        kind = "race";
        engine::options::set("mode", "pk");
    } else if (seed % 4 == 1) {
        // Seed 5 gives 5 / 4 % 42 + 1 = level 2. The 42 results are levels 1 to 40 and two special
        // ones: seed 161 gives 41 and so level 502, seed 165 gives 42 and so level 600.
        auto level = static_cast<int32_t>(seed / 4 % 42 + 1);
        if (level > 40) level = level == 41 ? 502 : 600;
        kind = engine::str("level ", level);
        engine::options::set("mode", "level");
        engine::options::set("level", engine::str(level));
        engine::preferences().setInt("plebTutorial", 0);
    }
    // Seeded before the scene loads, so that whatever is drawn at random while it is built repeats
    // as well.
    engine::random::seed(seed);
    engine::scene::load("Game");
    return kind;
}

// Not while it closes.
bool takesTaps(const auto& panel) {
    return isShown(panel) && !engine::CanvasGroup::bars(panel->object());
}

// Closes what a player would close. False once the run is over.
bool answer(int32_t frame, int32_t& resume) {
    if (isShown(UIHighScore::instance) || isShown(UIGameOver::instance)) return false;
    if (isShown(PKGameOver::instance)) return false;
    // The test by 60 presses at most once a second, which leaves a panel time to react before the
    // next press.
    if (isShown(PKRunStartPanel::instance) && frame % 60 == 0) PKRunStartPanel::instance->OnClickStartGame();
    if (isShown(GameRunShootIntrodution::instance)) GameRunShootIntrodution::instance->OnClose();
    // A pause lasts until the frame drawn for it in isFine, so it can be closed at once or after a
    // second and a half.
    if (takesTaps(PauseUI::instance) && frame >= resume) PauseUI::instance->OnClose();
    if (isShown(UIResurrection::instance) && frame % 60 == 0) UIResurrection::instance->OnResurrection();
    if (isShown(GameRetreatPanel::instance) && frame % 60 == 0) {
        // Filled up before each press, so that a long run doesn't use up the free ones.
        GameRetreatPanel::instance->m_privilegeFreeCount = 99;
        GameRetreatPanel::instance->OnClickRetreat();
    }
    return true;
}

// Plays one run and returns false at the first finding. Reaching 240 seconds or a closing panel of
// the game counts as fine.
bool isFine(uint64_t seed) {
    // The events draw from a source of their own, so choosing them doesn't shift the numbers that
    // the game or the hands draw.
    engine::RandomSource chance(seed + 1000);
    const auto below = [&](int32_t count) { return chance.range(0, count); };
    Player hands;
    // Seeds 2 and 3 play as a beginner, 6 and 7 as a newcomer, and 0, 1, 4 and 5 as a good player.
    // Dividing by 2 first keeps the player from being tied to the mode, which goes by the
    // remainder by 4.
    hands.who = std::array{Who::Good, Who::Beginner, Who::Good, Who::Newcomer}.at(seed / 2 % 4);
    hands.chance.seed(seed);
    const std::string kind = begin(seed);
    Watch watch;
    std::string before;
    int32_t next = 120, resume = 0;
    for (int32_t i = 0; i < longest * 60 && answer(i, resume); ++i) {
        if (PlayerControl::instance) hands.act(i);
        // An event that falls due while he is dead or the game isn't running waits, and begins in
        // the first frame that allows it.
        if (i >= next && Master::IsGameRun() && !RunTest::player().IfDie) {
            const Event& event = events[below(std::size(events))];
            // Two times in three the next event comes 1 to 6 seconds later. Otherwise it comes
            // within 40 frames, so that events overlap.
            next = i + (below(3) ? 60 + below(300) : below(40));
            // Drawn for every event, though only a pause uses it. Drawing it just for pauses would
            // change the later numbers and so what a seed plays.
            resume = i + 1 + below(90);
            before = event.name;
            // Printed before the event begins, so that after a crash within it the last line names
            // it.
            if (tells) std::printf("%6.2f %s\n", i / 60.0, event.name);
            event.begin();
        }
        RunTest::frame();
        if (const char* wrong = watch.look()) {
            const Vector3 place = RunTest::position();
            std::printf("seed %d, %s, %.1f s: %s, after %s, at %.0f %.0f %.0f on %s\n",
                        static_cast<int32_t>(seed), kind.c_str(), i / 60.0, wrong, before.c_str(),
                        static_cast<double>(place.x), static_cast<double>(place.y),
                        static_cast<double>(place.z), Scout::place().c_str());
            if (tells) engine::graphics::savePicture("chaos.png");
            return false;
        }
    }
    return true;
}

}

int main(int count, char** words) {
    std::vector<uint64_t> seeds;
    int32_t minutes = 60;
    for (int i = 1; i < count; ++i) {
        if (words[i] == std::string_view("--tell"))
            tells = true;
        else if (words[i] == std::string_view("--minutes") && i + 1 < count)
            minutes = engine::parseInt(words[++i], 60);
        else
            seeds.push_back(static_cast<uint64_t>(engine::parseInt(words[i], 1)));
    }
    if (!tells && !std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log
    // Written out line by line, so that no unfinished text is waiting in the buffer at a fork,
    // where the child would inherit and print it again.
    std::setvbuf(stdout, nullptr, _IOLBF, 0);

    // Each run in a process of its own.
    constexpr size_t atOnce = 3;
    const std::time_t end = std::time(nullptr) + minutes * 60;
    size_t begun = 0, findings = 0;
    std::map<pid_t, uint64_t> running;
    // Waits for one run to end, and is false when none is left. A crash counts as a finding, just
    // like a status other than 0.
    const auto await = [&] {
        int status = 0;
        const pid_t ended = wait(&status);
        if (ended <= 0) return false;
        findings += status != 0;
        if (WIFSIGNALED(status))
            std::printf("seed %d ends by signal %d\n", static_cast<int32_t>(running[ended]),
                        WTERMSIG(status));
        running.erase(ended);
        return true;
    };
    // Given seeds are each played once, whatever the time. Without them, new seeds start until the
    // time is up, and those already running are played to their end.
    for (; seeds.empty() ? std::time(nullptr) < end : begun < seeds.size(); ++begun) {
        // The first three start at once. From then on one has to end before the next starts, so no
        // more than three run together.
        if (begun >= atOnce) await();
        const uint64_t seed = seeds.empty() ? begun + 1 : seeds[begun];
        if (const pid_t run = fork(); run > 0) {
            running[run] = seed;
            continue;
        }
        // The child has to end here. If it went on with the loop, it would start runs of its own.
        endRun(!isFine(seed));
    }
    // Collects the last runs, so that the totals include them.
    while (await()) {
    }
    std::printf("%zu runs, %zu findings\n", begun, findings);
    return findings > 0;
}
