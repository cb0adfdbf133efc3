/*
 * Lets effects, deaths, pauses and the robot hit a run in random order and then checks that the
 * runner, the camera and the game come back to how they were. atRest writes that state into a map
 * of texts, difference compares two such maps, and the test takes one map before the disorder and
 * a new one on each frame after it. A Pilot steers throughout. The test passes on the first frame
 * without a difference and otherwise fails with the last list of what remained.
 */
#include "game/core/helper/game_helper.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/pets/records/pet_manager.h"
#include "game/pickups/types.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/run/events.h"
#include "game/run/player/player_flags.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/ships_control.h"
#include "game/skills/assistant_player.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/base/typed_value.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

#include <map>

using namespace game;

namespace {

using Values = std::map<std::string, std::string>;

// Every flag of it.
void noteFlags(Values& values, engine::Component& component) {
    const engine::Class& type = component.classOf();
    type.eachField(type.fromObject(&component), [&](const engine::Member& member, void* owner) {
        if (member.type().kind != engine::Kind::Bool) return;
        bool value = false;
        engine::copyField(member, owner, &value);
        values[engine::str(type.name, ".", member.name)] = value ? "true" : "false";
    });
}

// Rounds to steps of 0.05, so that small drift is no difference: 1.12 becomes 1.1 and 1.13 becomes
// 1.15. Flags and enum values pass through unchanged.
template <class T> std::string rounded(T value) {
    return engine::str(std::round(value * 20) / 20);
}

// What a runner is who just runs.
Values atRest() {
    PlayerControl& player = *PlayerControl::instance;
    const CameraFollow& camera = *CameraFollow::Instance;
    Values values;
    noteFlags(values, *player.character);
    noteFlags(values, *player.skillControl);
    noteFlags(values, player);
    noteFlags(values, *CameraFollow::Instance);
    // These flags may differ between two moments of an ordinary run and would give false alarms.
    // Erasing a name that is not in the map does nothing, so a renamed flag is silently compared
    // again.
    for (const char* free :
         {"PlayerControl.isinit", "PlayerControl.isBuffProp", "PlayerControl.isInRoof",
          "SkillControl.isDriverCD", "CameraFollow.isTrackRecord", "CameraFollow.isFallGrounded",
          "Character.isAccUp", "CameraFollow.islock", "CameraFollow.isendFly_playRun",
          "Character.isCanShiftMove", "PlayerControl.isMechaCar", "Character.canCreateRainbow"})
        values.erase(free);
    values["double coins"] = rounded(player.flags->isDoubleCoin);
    values["state"] = rounded(static_cast<int>(Master::GameState()));
    values["mode"] = rounded(static_cast<int>(Master::gameMode));
    values["double attack"] = rounded(SkillManager::isDoubleAttack);
    // Adds two flags into one entry, so 0 means that neither kind of close-up is on.
    values["close-ups"] = rounded(SkillManager::isYiJiBiSha + SkillManager::isMechSkill);
    values["interface"] = rounded(SceneObject::find("UICamera")->get<engine::Camera>()->isEnabled());
    values["pace of the game"] = rounded(GameControl::gameTimeScale);
    values["near"] = rounded(camera.cam->near);
    values["covers"] = rounded(GameHelper::isCoverShow());
    values["time"] = rounded(engine::frame::timeScale());
    values["pace"] = rounded(CharacterState::speedMultiplier);
    // Compared as the distance from currentSpeed, because the running speed itself need not be the
    // same minutes later.
    values["speed"] = rounded(std::round(player.speed - player.currentSpeed));
    values["layers"] = engine::str(camera.cam->mask.bits);
    values["lens"] = rounded(std::round(camera.cam->fieldOfView));
    values["far"] = rounded(std::round(camera.cam->far));
    values["distance"] = rounded(camera.distance);
    values["height"] = rounded(camera.height);
    values["angle"] = rounded(camera.shiftAngle);
    values["aim"] = rounded(camera.targetPos.y);
    values["aim sideways"] = rounded(camera.targetPos.x);
    values["size"] = rounded(player.shipsContrl->PlayerContainer->localScale().y);
    values["pet"] = rounded(player.shipsContrl->PetContainer->localPosition().y);
    // The name of the parent tells whether the hero's boat hangs in its usual place or still on
    // something that carried him.
    values["hero's place"] = player.shipsContrl->Boat->parent()->name();
    return values;
}

// Goes by the entries of then, so erasing a key from the first map is enough to leave it out. A
// key missing in now makes at throw; atRest fills the same keys each time.
std::string difference(const Values& then, const Values& now) {
    std::string result;
    for (const auto& [name, value] : then)
        if (now.at(name) != value) result += engine::str(name, ": ", value, " -> ", now.at(name), "\n");
    return result;
}

}

struct EffectsMixed : RunTest, testing::WithParamInterface<int> {
    // One random step. Nothing is checked here and refusals are ignored, since a flight or a robot
    // asked for at a bad moment is part of the disorder.
    void actAtRandom() {
        SkillControl& effects = *player().skillControl;
        const auto take = [](PropSpawnType prop) {
            const CharacterGetPropEvent event(&player(), prop, 0, 3);
            GameEventDispatcher::dispatcherEvent({}, &event);
        };
        const auto use = [](TypeProp prop) {
            SkillManager::instance->UseProp(static_cast<int32_t>(prop), 4);
        };
        switch (engine::random::range(0, 27)) {
        case 0:
            return use(TypeProp::Magnet);
        case 1:
            return use(TypeProp::Shield);
        case 2:
            return use(TypeProp::DoubleCoin);
        case 3:
            return use(TypeProp::Double);
        case 4:
            return take(PropSpawnType::GrowUp);
        case 5:
            return take(PropSpawnType::Magnet);
        case 6:
            return take(PropSpawnType::Shield);
        case 7:
            return take(PropSpawnType::Flyer);
        case 8:
            return take(PropSpawnType::DriverTiger);
        case 9:
            return effects.SpeedUp(3);
        case 10:
            return effects.SnowBall(3);
        case 11:
            return effects.ObstacleToGold(true);
        // Flight and robot have two numbers each, which makes them twice as likely as the others.
        case 12:
        case 13:
            effects.StartFly(3, 0);
            return;
        case 14:
        case 15:
            player().StartChangeToMecha(5);
            return;
        case 16:
            player().ChangeCarToMecha();
            return;
        case 17:
            player().ChangeMechaToCar();
            return;
        case 18:
            return effects.endAllSkill();
        case 19:
            return Master::setGameState(GameState::Pause);
        case 22:
            // There need not be a rainbow road at the moment.
            if (RainbowManger::instance) RainbowManger::instance->EnterRainbowRoad(1);
            return;
        case 23:
            return use(TypeProp::Clear);
        case 24:
            SkillManager::instance->UseMechSkill(nullptr);
            return;
        case 25:
            return effects.TryEquip();
        case 26: {
            SceneObject& helper = clone(*engine::resources::loadTemplate("Players/Prefab/AssistantPlayer"));
            helper.setActive(true);
            return helper.get<AssistantPlayer>()->OnStart(4, {});
        }
        case 20: {
            const CharacterGetDeathEvent event(DeathType::普通陆地死亡);
            return GameEventDispatcher::dispatcherEvent({}, &event);
        }
        case 21: {
            const CharacterGetHurtEvent event(1);
            return GameEventDispatcher::dispatcherEvent({}, &event);
        }
        }
    }
    static void goOn() {
        // Death is asked about first, because a dead runner needs the revival; merely setting the
        // state to Running is for a pause.
        if (player().IfDie)
            player().Resurrection(true, true);
        else if (Master::GameState() == GameState::Pause)
            Master::setGameState(GameState::Running);
    }
};

TEST_P(EffectsMixed, LeaveNothingBehind) {
    begin({}, 20, static_cast<uint64_t>(GetParam()));
    // Odd samples run with a pet of the player's own, even ones start without.
    if (GetParam() % 2) {
        PetManager::instance().setCurPetItemID(31);
        player().shipsContrl->createPet(false, engine::Vector3::one());
        ASSERT_TRUE(player().shipsContrl->Pet);
    }
    frames(240);
    while (player().isRoadSpline || state().isAcc || !isGrounded()) frame(); // something may lie there
    Values before = atRest();
    if (GetParam() % 2 == 0) before.erase("PlayerControl.isHavePet"); // the road may lend one
    Pilot pilot;
    // 14400 frames with an action about every 70 make roughly two hundred actions. A stop lasts
    // some 90 frames on average, so further actions also fall into pauses and deaths.
    for (int frameNumber = 0; frameNumber < 60 * 240; ++frameNumber) {
        if (engine::random::range(0, 70) == 0) actAtRandom();
        if (!Master::IsGameRun() && engine::random::range(0, 90) == 0) goOn();
        if (Master::IsGameRun())
            if (const engine::Key key = pilot.decide(player(), frameNumber); key != engine::Key::None)
                press(key);
        frame();
    }
    std::string rest;
    for (int i = 0; i < 60 * 180; ++i) { // a journey ends where its road does
        if (!Master::IsGameRun() && i % 60 == 0) goOn();
        // Refilled each frame, so that hits on the way do not add up to a death while the effects
        // run out.
        state().healthy->setHealthyValue(5);
        if (Master::IsGameRun())
            if (const engine::Key key = pilot.decide(player(), i); key != engine::Key::None) press(key);
        frame();
        // Kept outside the loop's scope, so that after the 10800 frames the failure can name what
        // is still different.
        rest = difference(before, atRest());
        if (rest.empty()) return;
    }
    FAIL() << rest;
}

// The end is exclusive: samples 1 to 20, ten with a pet and ten without.
INSTANTIATE_TEST_SUITE_P(Samples, EffectsMixed, testing::Range(1, 21));
