/*
 * Plays numbered race levels and checks how the level's result follows from places, money or a
 * catch. RaceLevel::play writes mode and level into the engine options, begins the run and fetches
 * the CharacterManager; lead then moves the rivals by hand. The tests read the outcome from the
 * LevelModelManager singleton, a few frames after each change. The options outlive a test, so
 * TearDown empties them again.
 */
#include "tests/game/run/run_test.h"

#include "game/core/tables/game_data_manager.h"
#include "game/enemies/npc_control.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/modes/prop_race/race_money.h"
#include "game/pickups/cash/reward_item.h"
#include "game/run/player/player_date.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"

#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"
#include "engine/ui/world_text.h"

using namespace game;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;

// Levels of the map that have rivals.
struct RaceLevel : RunTest {
    // Filled by play, which a test has to call before lead or anything else that reads it.
    Ref<CharacterManager> race;

    void play(int32_t level) {
        // Both options have to be set before begin, which starts the run that reads them.
        engine::options::set("mode", "level");
        engine::options::set("level", engine::str(level));
        begin({}, 20, 5);
        race = CharacterManager::instance;
        state().healthy->setHealthyValue(1000);
        frames(30);
    }
    void TearDown() override {
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
    static LevelModelManager& level() { return *LevelModelManager::Instance; }
    static size_t rivals() { return SceneObject::findComponents<NPCControl>().size(); }
    // All rivals run so far ahead, one behind the other.
    void lead(float way) {
        // The runner keeps his place. Adding rewardId spreads the rivals: with a way of 10, the
        // one whose rewardId is 2 is put 12 ahead on z, and with -10 he is 8 behind.
        for (const Ref<CharacterControl>& racer : race->characters)
            if (!racer->IsPlayer())
                racer->object().setPosition(position() +
                                            Vector3{0, 0, way + static_cast<float>(racer->rewardId)});
        frames(8);
    }
};

TEST_F(RaceLevel, ThreeRivalsStartUnderTheirPlaces) {
    play(17);
    // The runner is in this list too, so three rivals make four.
    ASSERT_EQ(race->characters.size(), 4u);
    for (const Ref<CharacterControl>& racer : race->characters) {
        ASSERT_TRUE(racer->rankLabel);
        EXPECT_NE(racer->rankLabel->text.find(engine::str(racer->curRank)), std::string::npos);
    }
    RunScope::end();
    frame();
    EXPECT_EQ(rivals(), 0u);
}

TEST_F(RaceLevel, StarsAreForRivalsBeaten) {
    play(37);
    lead(-10);
    // The two ends of the scale: with the rivals behind him the result is 3, with them ahead it is
    // 0 and the level isn't complete.
    EXPECT_EQ(level().Result(), 3);
    EXPECT_TRUE(level().IsLevelComplete());
    EXPECT_GT(level().showNum, 1500) << "the way to the line";
    lead(10);
    EXPECT_EQ(level().Result(), 0);
    EXPECT_FALSE(level().IsLevelComplete());
    // Who gives up there has won nothing, however short the way was.
    GameRetreatPanel::Show();
    // The number of characters is also the number of the last place, which the panel has to name.
    EXPECT_NE(GameRetreatPanel::instance->m_textInfo->text.find(engine::str(race->characters.size())),
              std::string::npos);
    EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 0);
}

TEST_F(RaceLevel, WhereTheRoadPaysTheRichestWins) {
    play(27);
    ASSERT_TRUE(raceMoney::isPaid());
    lead(10);
    // The first argument says who is paid, 0 being the runner. The rivals are ahead on the road,
    // yet his 50 alone give the full result.
    raceMoney::payer()->AddRewardItem(0, 50, false);
    frames(8);
    EXPECT_EQ(level().Result(), 3);
    // One rival now has 60 against 50, so a single place is lost and the result falls from 3 to 2.
    raceMoney::payer()->AddRewardItem(2, 60, false);
    frames(8);
    EXPECT_EQ(level().Result(), 2);
}

TEST_F(RaceLevel, LeavingEndsShieldAndSaucer) {
    play(17);
    lead(-10);
    const auto prop = std::make_shared<BuffPropInfo>();
    // Long enough that neither effect runs out by itself during the test.
    prop->buffKeepDuration = 60;
    prop->buffCatser = &player();
    race->useBuffShild(prop);
    // A copy of its own, so that the new caster doesn't change the shield's prop as well.
    const auto saucer = std::make_shared<BuffPropInfo>(*prop);
    saucer->buffCatser = race->characters[1];
    player().characterData->isBuffProtect = false; // it would hold the saucer off
    state().healthy->SetInvincible(0, false);
    const float speed = player().currentSpeed;
    race->throwUFO(saucer);
    EXPECT_FLOAT_EQ(player().currentSpeed, speed / 2);
    // The flag was cleared by hand above; it is set again so that letGo has something to end.
    player().characterData->isBuffProtect = true;
    RunScope::letGo(Until::End);
    EXPECT_FALSE(player().characterData->isBuffProtect);
    EXPECT_FLOAT_EQ(player().currentSpeed, speed);
}

TEST_F(RaceLevel, SomebodyTeasesRunsAwayAndIsCaught) {
    play(22);
    EXPECT_FALSE(level().isLevelStart);
    // Waits 1800 frames at most, thirty seconds at sixty a second. npcControl may still be empty
    // at first, so it is tested before its state is read.
    for (int i = 0; i < 1800 && !(race->npcControl && race->npcControl->scoffState == 3); ++i) frame();
    ASSERT_TRUE(race->npcControl);
    EXPECT_TRUE(level().isLevelStart);
    EXPECT_GT(race->npcObj->position().z, position().z + 20);
    EXPECT_FALSE(level().IsLevelComplete());
    // Being passed counts as a catch: three behind the runner is enough.
    race->npcObj->setPosition(position() - Vector3{0, 0, 3});
    frames(5);
    EXPECT_TRUE(level().IsLevelComplete());
    // On this level the result is a time, and it has to stand still once the catch is made.
    const float time = level().Result();
    frames(120);
    EXPECT_EQ(level().Result(), time) << "the rest of the way doesn't count";
    EXPECT_EQ(rivals(), 0u);
}
