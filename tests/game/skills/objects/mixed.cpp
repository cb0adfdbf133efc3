/*
 * Plays three random minutes for each parameter and checks that no skill, no hold on the runner
 * and no exception is left over. While a Pilot steers, act() throws in skills, pauses, deaths and
 * flights, and goOn() gets a stopped run moving again. A quiet stretch follows in which nothing
 * new is started, and only then are the leftovers counted.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/skills/skill_control.h"
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/base/log.h"

using namespace game;

// All skills at any moment of a run: bends, hills, flights, pauses, deaths.
struct SkillsMixed : SkillObjects, testing::WithParamInterface<int> {
    std::string exceptions;

    void SetUp() override {
        begin({}, 20, static_cast<uint64_t>(GetParam()));
        // The callback captures nothing and gets the fixture as self. TearDown() has to
        // unsubscribe with the same pointer, or the log would go on calling a fixture that is
        // gone.
        engine::subscribeLog(this,
                             [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                                 if (kind == engine::LogKind::Exception)
                                     static_cast<SkillsMixed*>(self)->exceptions += std::string(text) + "\n";
                             });
    }
    void TearDown() override { engine::unsubscribeLog(this); }

    static void act() {
        // Pet and hero skills have two cases each, so they come twice as often as a clear skill, a
        // pause, a death or a flight.
        switch (engine::random::range(0, 8)) {
        case 0:
        case 1:
            GameDataManager::setVal(G_DataType::Pet_ID, engine::random::range(0, 9));
            return skills().TryPetSkill();
        case 2:
        case 3:
            // The hero changes only between hero skills, never under one that is playing.
            if (!skills().playSkill) skills().InitSkillPrefab(engine::random::range(0, 6));
            return skills().TryHeroSkill();
        case 4:
            return skills().CreateClearSkill();
        case 5:
            return Master::setGameState(GameState::Pause);
        case 6: {
            const CharacterGetDeathEvent event(DeathType::普通陆地死亡);
            return GameEventDispatcher::dispatcherEvent({}, &event);
        }
        case 7:
            player().skillControl->StartFly(3, 0);
        }
    }
    static void goOn() {
        // Death comes before the pause: a call that revives the runner doesn't touch the game
        // state itself.
        if (player().IfDie)
            player().Resurrection(true, true);
        else if (Master::GameState() == GameState::Pause)
            Master::setGameState(GameState::Running);
    }
};

TEST_P(SkillsMixed, ComeToAnEnd) {
    Pilot pilot;
    for (int frameNumber = 0; frameNumber < 60 * 180; ++frameNumber) {
        // About one frame in 70 acts, which makes some 150 acts in 10800 frames.
        if (engine::random::range(0, 70) == 0) act();
        if (!Master::IsGameRun() && engine::random::range(0, 90) == 0) goOn();
        if (Master::IsGameRun())
            if (const engine::Key key = pilot.decide(player(), frameNumber); key != engine::Key::None)
                press(key);
        frame();
    }
    // Ten seconds without act(). A stopped run is set going before each frame, so that the skills'
    // time can run out.
    for (int i = 0; i < 600; ++i) {
        if (!Master::IsGameRun()) goOn();
        frame();
    }
    EXPECT_EQ(SceneObject::findComponents<Skill>().size(), 0u);
    EXPECT_FALSE(skills().playSkill || skills().playPetSkill);
    EXPECT_FALSE(player().isStopRun);
    EXPECT_EQ(exceptions, "");
    // Looks through all pools, passing over empty entries. The bound fails if objects pile up
    // there instead of being used again.
    size_t pooled = 0;
    for (const auto& [name, pool] : SpawnManager::Instance()->objectDicPool)
        for (const auto& object : pool)
            if (object && object->get<Skill>()) ++pooled;
    EXPECT_LT(pooled, 120u);
}

// Range() leaves out its end, so the parameters are 1 to 8.
INSTANTIATE_TEST_SUITE_P(Samples, SkillsMixed, testing::Range(1, 9));
