/*
 * Starts a run, gives the hero a pet or a ride through ShipsControl, and reads back parents,
 * animator states and flags. pet() and ride() choose a companion by number, have it created and
 * return its controller; reaches() then plays frames until an animation state appears. The tests
 * follow the companions through jumps, skills, the change into a robot, getting off and the next
 * run. The hero's container is moved below the ride's bone and back, so several tests keep
 * references to objects and compare their parents. The last test needs no run and looks at
 * DriverManager alone.
 */
#include "tests/game/run/run_test.h"

#include "game/app/events.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/riders/driver_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/road/triggers/driver_stop_trigger.h"
#include "game/run/player/player_date.h"
#include "game/scenes/driver_model_controller.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

using namespace game;

namespace {

struct Companions : RunTest {
    static ShipsControl& ships() { return *player().shipsContrl; }
    // The number must be set before createPet(), which builds the pet from it. The result is
    // dereferenced without a check, so this helper suits just those cases where a pet is expected.
    static PetModelController& pet(int32_t itemID = 31) {
        PetManager::instance().setM_OnBoatPetId(itemID);
        ships().createPet(false, Vector3::one());
        return *ships().petModelCtrl;
    }
    // The state is tested before each frame, so a model that is already there costs no time. With
    // within = 3 at most three frames are played, which also makes it a check of how promptly
    // something happens.
    static bool reaches(const Ref<AnimatorControl>& model, const std::string& state, int within = 60) {
        while (within-- > 0 && !model->animator->isIn(state)) frame();
        return model->animator->isIn(state);
    }
    static DriverModelController& ride(int32_t index) {
        state().isInvicinble = true; // obstacles throw the rider off
        // driverId has to be set first, since ShowShip() takes no number of its own.
        ships().driverId = index;
        ships().ShowShip();
        return *ships().driverModelCtrl;
    }
};

}

TEST_F(Companions, ThePetDoesAsItsHero) {
    begin({1});
    EXPECT_FALSE(ships().isHavePet) << "a new player has none";
    const Ref<AnimatorControl> model = pet().aniControl;
    EXPECT_TRUE(ships().isHavePet && player().isHavePet);
    // Taking a pet along for the run leaves the stored Pet_ID at 0.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), 0);
    frames(10);
    press(engine::Key::Left);
    EXPECT_TRUE(reaches(model, "Turn_Left", 3));
    EXPECT_TRUE(reaches(model, "Fly"));
    press(engine::Key::Up);
    EXPECT_TRUE(reaches(model, "Jump", 3));
    // The jump gets time to end, so that the roll is seen from a settled state.
    frames(60);
    press(engine::Key::Down);
    EXPECT_TRUE(reaches(model, "Roll", 3));
}

TEST_F(Companions, TheRunsModelsAreGoneBeforeTheFrameIsDrawn) {
    begin({1});
    pet();
    const Ref<SceneObject> hero = ships().Boat, follower = ships().Pet;
    ships().Reset();
    // No frame is played after Reset(). The references are still followed here, so the models must
    // be switched off at once, while their objects yet exist.
    EXPECT_FALSE(hero->isActive() || follower->isActive());
}

TEST_F(Companions, APetBusyWithItsSkillHearsNothingElse) {
    begin({1});
    PetModelController& follower = pet();
    follower.PlaySkillAnim();
    EXPECT_TRUE(reaches(follower.aniControl, "SkillStart"));
    press(engine::Key::Left);
    EXPECT_FALSE(reaches(follower.aniControl, "Turn_Left", 20));
    // Ending the skill clears isSkilling and lets the animation run on to SkillEnd.
    player().skillControl->endSkill(SkillType::MAGNET);
    EXPECT_FALSE(follower.isSkilling);
    EXPECT_TRUE(reaches(follower.aniControl, "SkillEnd"));

    // With the ride as launcher, PlaySkillAnim() must leave the pet as it is.
    player().skillControl->skillLauncher = SkillLauncher::Driver;
    follower.PlaySkillAnim();
    EXPECT_FALSE(follower.isSkilling) << "while the ride uses its own";
}

TEST_F(Companions, APetWearsTheDressOfItsLevel) {
    begin({1});
    // Gives one digit for each dress, '1' for a visible one; an empty slot counts as '0'. The
    // controller is looked up at each call because pet() may have replaced it.
    const auto worn = [] {
        std::string levels;
        for (const Ref<SceneObject>& dress : ships().petModelCtrl->petDress)
            levels += dress && dress->activeSelf() ? '1' : '0';
        return levels;
    };
    // Level 1 shows the first dress and level 2 the second, while 0 and 3 show none. The level is
    // stored before pet(), which must pick it up as it builds the model.
    for (const auto& [level, expected] : {std::pair(0, "00"), {1, "10"}, {2, "01"}, {3, "00"}}) {
        GameDataManager::setVal(G_DataType::Skin_Index, 2, level);
        pet();
        EXPECT_EQ(worn(), expected);
    }
    ships().petModelCtrl->UpdatePetDressUI(1);
    ships().petModelCtrl->updatePetDress(-1);
    EXPECT_EQ(worn(), "10") << "-1 changes nothing";
}

TEST_F(Companions, NobodyRacesWithAPet) {
    begin({1});
    pet();
    GameDataManager::setVal(G_DataType::Game_Mode, 5);
    // createPet() is called directly because pet() would follow a controller that may not exist
    // here. The pet made before the mode changed has to go as well.
    ships().createPet(false, Vector3::one());
    EXPECT_FALSE(ships().isHavePet || ships().Pet);
}

TEST_F(Companions, TheHeroWearsTheWingsThatHeOwns) {
    // The search starts from the current Boat at each call, so it also holds after a second
    // begin(). A model without a "back" counts as one without wings.
    const auto wings = [] {
        const auto back = PlayerModelController::FindChildByName(ships().Boat, "back");
        return back && back->child("Wings");
    };
    begin({1});
    EXPECT_FALSE(wings());
    ItemManager::instance->AddItem(1500, 1);
    const GameDataChangeEventUI bought;
    // The item is already owned at this point; the event is what tells the model to put the wings
    // on during the run.
    GameEventDispatcher::dispatcherEvent({}, &bought);
    EXPECT_TRUE(wings()) << "at once";
    // A new run must find the wings from the owned item alone, with no event.
    begin({1});
    EXPECT_TRUE(wings());
}

TEST_F(Companions, TheHeroSitsOnHisRideUntilHeGetsOff) {
    begin({1});
    // The original parent is kept so that getting off can be compared with it.
    const Ref<SceneObject> hero = ships().PlayerContainer, place = hero->parent();
    const Ref<AnimatorControl> model = player().Animator();
    for (const int32_t index : {0, 1, 2}) {
        const DriverModelController& carrier = ride(index);
        EXPECT_EQ(hero->parent(), carrier.playerDriverBoneTrans.get());
        EXPECT_TRUE(state().isRide);
        EXPECT_TRUE(reaches(model, "Ride"));
        press(engine::Key::Up);
        // If Fall doesn't show up, reaches() has played its five frames, so the second half tells
        // that he has left the Ride state by then. He must neither fall nor remain seated while he
        // jumps.
        EXPECT_FALSE(reaches(model, "Fall", 5) || model->animator->isIn("Ride"));
        EXPECT_TRUE(reaches(model, "Ride", 90)) << "again, after the jump";
        // Getting off must put everything back, since the next ride in the loop starts from here.
        ships().HideShip();
        EXPECT_EQ(hero->parent(), place.get());
        EXPECT_FALSE(state().isRide || ships().isHaveDriver || ships().Driver);
        EXPECT_TRUE(reaches(model, "Run_Ani_Normal"));
    }
}

TEST_F(Companions, ARideWaitsUnseenWhileTheRobotRuns) {
    begin({1});
    const SceneObject& carrier = ride(0).object();
    // The same renderer is read before and after the robot's time, so the ride has to be hidden
    // and not built anew.
    const auto& looks = *carrier.getBelow<engine::SkinnedMeshRenderer>(true);
    EXPECT_EQ(player().StartChangeToMecha(2), "OK");
    frames(100);
    EXPECT_FALSE(looks.isEnabled());
    EXPECT_TRUE(ships().Boat->getBelow<engine::SkinnedMeshRenderer>()->isEnabled());
    // Waits for the robot's time to run out, for 600 frames at most.
    for (int i = 0; i < 600 && state().isChangeToMecha; ++i) frame();
    EXPECT_TRUE(looks.isEnabled());
    EXPECT_TRUE(reaches(player().Animator(), "Ride"));
}

// Growth doesn't add up, and the clip's events are heard.
TEST_F(Companions, ARideGrowsForItsSkill) {
    begin({1});
    DriverModelController& carrier = ride(0);
    // The second round shows that the scale is set and not multiplied: it stays 1.5, where growing
    // on top of the old size would give 2.25.
    for (int i = 0; i < 2; ++i) {
        carrier.OnAnimatorEvent(AnimatorEventType::Use_Skill, 1);
        EXPECT_TRUE(reaches(carrier.aniControl, "SkillStart"));
        frames(2);
        EXPECT_EQ(ships().DriverContainer->localScale(), Vector3::one() * 1.5f);
        EXPECT_TRUE(carrier.skillParticle->activeSelf());
        frames(60);
        EXPECT_TRUE(carrier.normalParticle->activeSelf());
        carrier.onSkillEnd();
        frames(90);
    }
    // Getting off must return the container to its plain size, as the container outlives the ride.
    ships().HideShip();
    EXPECT_EQ(ships().DriverContainer->localScale(), Vector3::one());
}

TEST_F(Companions, TheNextRunBeginsOnFoot) {
    begin({1});
    pet();
    ride(0);
    const Ref<SceneObject> hero = ships().PlayerContainer;
    GameControl::instance->ExitGame();
    frame();
    GameControl::instance->StartGame();
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
    ASSERT_TRUE(Master::IsGameRun());
    // These are followed in the next lines, so the test stops here if either is gone.
    ASSERT_TRUE(hero && ships().Boat);
    EXPECT_EQ(ships().Boat->parent(), hero.get());
    EXPECT_FALSE(state().isRide || ships().isHaveDriver);
    EXPECT_TRUE(ships().isHavePet);
    // Exactly one child means that the pet of the old run was removed before the new one came.
    EXPECT_EQ(ships().PetContainer->children().size(), 1u);
}

TEST_F(Companions, TheFirstRideLandsWhereNobodyMayRide) {
    begin({1});
    SceneObject& gate = SceneObject::create("Gate");
    auto& stop = gate.add<DriverStopTrigger>();
    auto& volume = gate.add<engine::BoxCollider>();
    volume.setTrigger(true);
    volume.setSize({20, 20, 1});
    // Sets the kind of gate before moving it four units ahead, so that he meets the right kind. It
    // waits until isRideStop is true for Enter or false for Exit, for 60 frames at most.
    const auto meet = [&](DriverStopTrigger::DriverStopType type) {
        stop.driverStopType = type;
        gate.setPosition(position() + player().object().forward() * 4);
        for (int i = 0; i < 60 && state().isRideStop != (type == DriverStopTrigger::DriverStopType::Enter);
             ++i)
            frame();
    };
    // Ride 1 goes on flying through the gate, while ride 0 loses its flight; both get the mark and
    // lose it again at the exit.
    for (const int32_t index : {1, 0}) {
        ships().HideShip();
        ride(index);
        player().skillControl->StartFly(20, 0);
        frames(60);
        ASSERT_TRUE(state().isFly);
        meet(DriverStopTrigger::DriverStopType::Enter);
        EXPECT_TRUE(state().isRideStop);
        EXPECT_EQ(state().isFly, index == 1) << "others are only marked";
        meet(DriverStopTrigger::DriverStopType::Exit);
        EXPECT_FALSE(state().isRideStop);
    }
}

TEST_F(Companions, TheLionLetsItsRiderGoOnOnce) {
    begin({1});
    PlayerDate& runner = *player().characterData;
    EXPECT_FALSE(runner.isCanGoOnWhenDied());
    ride(0);
    EXPECT_FALSE(runner.isCanGoOnWhenDied());
    for (int i = 0; i < 2; ++i) {
        ships().HideShip();
        ride(2);
        // The question itself uses up the chance: the first call says yes and the second no. That
        // is why the two lines look alike and their order matters.
        EXPECT_TRUE(runner.isCanGoOnWhenDied());
        EXPECT_FALSE(runner.isCanGoOnWhenDied());
    }
    // This chance is left unused, to show that it goes with the ride and isn't kept on foot.
    ships().HideShip();
    ride(2);
    ships().HideShip();
    EXPECT_FALSE(runner.isCanGoOnWhenDied()) << "on foot again";
}

TEST(DriverManager, TheFirstStaysAndKnowsTheRides) {
    const Ref<DriverManager> first = &SceneObject::create("Rides").add<DriverManager>();
    const Ref<DriverManager> second = &SceneObject::create("Rides").add<DriverManager>();
    // The second manager is removed within one frame; until then both may exist.
    engine::frame::advance(0.02f);
    EXPECT_FALSE(second);
    ASSERT_EQ(DriverManager::instance, first);
    // The size is asserted before index 2 is read.
    ASSERT_EQ(first->driverConfigList.size(), 3u);
    EXPECT_EQ(first->driverConfigList[2].driverSkillType, 5);
}
