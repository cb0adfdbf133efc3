/*
 * Checks that each model can do what AnimatorControl asks of it. The table of families lists, for
 * each group of models, the parts, the states and the calls with the state each must lead to.
 * Every model path becomes a test of its own, which clones the template, looks up the parts,
 * enters the states directly and then makes the calls one by one. Log messages of the graver kinds
 * are gathered all the while and fail the test at its end. A last test swaps in the controllers
 * for helpers.
 */
#include "game/presentation/animation/animator_control.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <algorithm>

// Heroes, robots, pets and rides: the game asks each model for states, parameters and parts by name.
using namespace game;

namespace {

using Control = AnimatorControl;

// A plain function pointer is enough, since the calls need nothing but the control handed to them.
struct Request {
    const char* state; // that it leads to
    void (*ask)(Control&);
};

// Pastes the call behind the control, so ASK("Roll", playRoll()) becomes the state "Roll" with a
// function that runs c.playRoll(). The lambda must capture nothing, or it would not convert to
// Request's pointer.
#define ASK(state, call)                                                                                     \
    {                                                                                                        \
        state, [](Control& c) { c.call; }                                                                    \
    }

// The path in models ends just before the number; all() appends 1 to count, so a new model of a
// family only needs a higher count. Parts, states and requests are demanded of every model in the
// family.
struct Family {
    const char* models;
    int count;
    std::vector<const char*> parts, states;
    std::vector<Request> requests;
};

const Family families[] = {
    {"Players/Model/Player_",
     6,
     {"body", "weaponParent", "motorcycle", "kaichang", "hurtEffect"},
     {"Run_Ani_1",
      "人变形",
      "飞机变形",
      "飞行",
      "SkillAni_1",
      "SkillAni_2",
      "SkillAni_Mech_Final",
      "Idle",
      "CarOpenning",
      "CarStand",
      "PersonStand",
      "DaBianShen",
      "LevelUp",
      "MechOpenning",
      "Mecha_Stand",
      "NoWeapon_Selected",
      "NoWeapon_Stand",
      "OpenningShow",
      "OpenningShow_FightBoss",
      "RaceOpening",
      "pkIdle",
      "车出场",
      "转场",
      "GameSkill",
      "Failure"},
     {ASK("Turn_Left", playTurnLeft(false)),
      ASK("Turn_Right", playTurnRight(false)),
      ASK("Jump_1", playJump(0)),
      ASK("Jump_2", playJump(1)),
      ASK("Roll", playRoll()),
      ASK("Hurt", playHurt()),
      ASK("Knock_Left", playKonockLeft()),
      ASK("Fall", playFall(true)),
      ASK("变形", playRiseToAir()),
      ASK("UseSkill", playSkillAni(1)),
      ASK("Skill", playSkill()),
      ASK("Ride", playRide(0)),
      ASK("Climb", playClimpUp(true)),
      ASK("Swim", playSwiming(true)),
      ASK("Tiger", playDriverTiger(true)),
      ASK("Throw", playThrowObj()),
      ASK("Scoff", playScoff()),
      ASK("MissionVictory", playMissionSuccess(0)),
      ASK("MissionFail", playMissionFailed(1)),
      ASK("WeaponSelect", playSelectRoleAni(2)),
      ASK("TurnSkill_1", PlayTurnSkill(1)),
      ASK("WingShow", playWingShowAni()),
      ASK("OpenStand_5", PlayRoleOpenStand(5)),
      ASK("SkillAni_Mech", PlayMechSkill()),
      ASK("Dead", playDead(0))}},
    {"Mech/Mech_",
     6,
     {"player"},
     {"车出场", "CarToMecha", "MechaToCar", "Attack1", "Attack2", "Jump", "CarOpenning", "CarStand",
      "CarToPerson", "PersonStand", "PersonToCar", "VipShowAni", "Idle"},
     {ASK("VipShowAni", SetTrigger("PreviewShow")), ASK("PersonToCar", SetTrigger("PreivewShowOut")),
      ASK("Skill", SetTrigger("ShowSkill")), ASK("CarToPerson", SetTrigger("GameRunButton"))}},
    {"Players/Pets/Pet_",
     8,
     {"shengji01", "shengji02"},
     {"Change", "Map", "UIPetShow"},
     {ASK("Turn_Left", playTurnLeft(false)), ASK("Turn_Right", playTurnRight(false)),
      ASK("Jump", playJump(1)), ASK("Roll", playRoll()), ASK("Rise", playRiseToAir()),
      ASK("SkillStart", playSkillAni(0)), ASK("Run_1", changeRunAni(1)), ASK("Happy", playMissionSuccess(0)),
      ASK("Idle", playIdle(0)), ASK("Touch", playTouch()), ASK("LevelUp", playLevelUp())}},
    {"Players/Driver/Driver_",
     3,
     {"driverBone", "lizi_pettrail", "trail_pet2"},
     {"Attack_Left", "Attack_Center", "Attack_Right"},
     {ASK("Ride", playRide(-1)), ASK("Turn_Left", playTurnLeft(false)),
      ASK("Turn_Right", playTurnRight(false)), ASK("Jump", playJump(1)), ASK("Fly", playHighJump(0)),
      ASK("Roll", playRoll()), ASK("SkillStart", playSkillAni(0))}},
};

class Figures : public testing::TestWithParam<std::string> {
protected:
    // Also serves as the key of the subscription: its address is what SetUp registers and TearDown
    // takes out again.
    std::string mistakes_;

    // Runs before the test body, so complaints from loading the template are caught as well. Info
    // and Game messages are let through; any other kind counts as a mistake.
    void SetUp() override {
        engine::subscribeLog(&mistakes_,
                             [](void* into, std::string_view text, std::string_view, engine::LogKind kind) {
                                 if (kind != engine::LogKind::Info && kind != engine::LogKind::Game)
                                     *static_cast<std::string*>(into) += std::string(text) + "\n";
                             });
    }
    void TearDown() override {
        // Must come before the fixture goes, as the subscriber writes into a string that goes with
        // it.
        engine::unsubscribeLog(&mistakes_);
        EXPECT_EQ(mistakes_, "");
    }
    // Compares only the folder, so Players/Pets/Download/Pet_9 falls under Players/Pets and is
    // held to the same demands as the other pets. The result is dereferenced unchecked: every path
    // in all() must lie below the folder of some family.
    static const Family& family() {
        return *std::find_if(std::begin(families), std::end(families), [](const Family& f) {
            const std::string_view path = f.models;
            return GetParam().starts_with(path.substr(0, path.rfind('/')));
        });
    }
    // Advances in whole frames until the time is used up, so a remainder, even one from rounding,
    // costs one more frame.
    static void step(float seconds) {
        for (; seconds > 0; seconds -= 0.02f) engine::frame::advance(0.02f);
    }
};

// 6 + 6 + 8 + 3 numbered models and one pet from another folder make 24 tests.
std::vector<std::string> all() {
    std::vector<std::string> paths;
    for (const Family& f : families)
        for (int n = 1; n <= f.count; ++n) paths.push_back(f.models + std::to_string(n));
    paths.emplace_back("Players/Pets/Download/Pet_9");
    return paths;
}

}

TEST_P(Figures, HaveAllThatTheGameAsksFor) {
    SceneObject& figure = clone(*engine::resources::loadTemplate(GetParam()));
    for (const char* part : family().parts) EXPECT_TRUE(figure.findDepthFirst(part)) << part;
    auto& control = figure.add<Control>();
    control.Init();
    // The loops below use the animator without asking, so the test stops here if it or its
    // controller is missing; a missing part or state only adds a failure and lets the rest be
    // checked.
    ASSERT_TRUE(control.animator);
    ASSERT_TRUE(control.animator->controller());
    for (const char* state : family().states) {
        control.Play(state);
        // An update of 0 seconds makes the state take effect without moving on in time, so a short
        // state can't be over before it is looked at.
        control.UpdateAnimator(0);
        EXPECT_TRUE(control.animator->isIn(state)) << state;
        EXPECT_GT(control.animator->stateLength(), 0) << state;
    }
    for (const Request& request : family().requests) {
        // Back to the start before every request, so that none depends on the state or the
        // parameters left by the one before. The step after it lets the model get going first.
        control.animator->rebind();
        step(0.1f);
        request.ask(control);
        control.UpdateAnimator(0);
        EXPECT_TRUE(control.animator->isIn(request.state))
            << "instead of " << request.state << " it is in " << control.animator->stateName();
        step(0.2f);
    }
}

// Names may hold only letters and digits here and must be unique: Mech/Mech_1 becomes Mech1. Two
// models with the same file name in different folders would clash.
INSTANTIATE_TEST_SUITE_P(All, Figures, testing::ValuesIn(all()), [](const auto& info) {
    std::string name = info.param.substr(info.param.rfind('/') + 1);
    std::erase(name, '_');
    return name;
});

// An assistant enters once, then flies on and on.
TEST(Helpers, EnterAndFly) {
    for (int n = 1; n <= 6; ++n) {
        SceneObject& hero =
            clone(*engine::resources::loadTemplate("Players/Model/Player_" + std::to_string(n)));
        EXPECT_EQ(hero.getAllBelow<engine::SkinnedMeshRenderer>().size(), 2u);
        auto& animator = *hero.get<engine::Animator>();
        animator.setController(engine::resources::load<engine::AnimatorController>(
            "AnimatorController/Game/Player" + std::to_string(n) + "GameHelp"));
        ASSERT_TRUE(animator.controller());
        EXPECT_GE(animator.controller()->clips().size(), 2u);
        animator.setTrigger("Start");
        // Zero seconds let the trigger take effect, so the entering state is seen at its very
        // beginning; it must not loop. After 100 frames, 2 seconds, the looping one must have
        // followed.
        animator.advance(0);
        EXPECT_FALSE(animator.stateLoops());
        for (int i = 0; i < 100; ++i) engine::frame::advance(0.02f);
        EXPECT_TRUE(animator.stateLoops());
    }
}
