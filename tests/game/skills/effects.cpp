/*
 * Checks how long effects on the runner last, what they protect him from and how they get in each
 * other's way. Effects start through SkillManager, through SkillControl or through a dispatched
 * event as if something had been picked up; then frames are stepped and the flags of the runner
 * are read. Times are chosen just before and just after an expected end, so a changed duration
 * shows up at once. Pauses, deaths, the robot and the tiger are mixed in to see that a flag
 * neither outlives its effect nor goes with somebody else's.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/pickups/types.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/events.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/master.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/weapon_control.h"
#include "tests/game/run/run_test.h"

#include "engine/ui/text.h"

#include <set>

using namespace game;

// On a straight, empty road.
struct EffectsTest : RunTest {
    void SetUp() override { begin({1}); }
    static SkillControl& effects() { return *player().skillControl; }
    static bool useProp(TypeProp prop, float seconds) {
        return SkillManager::instance->UseProp(static_cast<int32_t>(prop), seconds);
    }
    // The event is a local that handlers get by address, so it is valid only during the dispatch.
    // The third argument stays 0 here; the pet test needs an id there and therefore builds its own
    // event.
    static void take(PropSpawnType prop, float seconds, CharacterControl* runner = &player()) {
        const CharacterGetPropEvent event(runner, prop, 0, seconds);
        GameEventDispatcher::dispatcherEvent({}, &event);
    }
    // Rounds to the nearest frame, since a division that ends just below a whole number would
    // otherwise lose one.
    static void pass(float seconds) { frames(static_cast<int>(std::lround(seconds / frameLength))); }
    static void getHurt() {
        const CharacterGetHurtEvent event(1);
        GameEventDispatcher::dispatcherEvent({}, &event);
    }
    // Frames until it holds.
    template <class Condition> static int until(Condition condition, int most = 1200) {
        int count = 0;
        for (; count < most && !condition(); ++count) frame();
        return count;
    }
};

TEST_F(EffectsTest, WorkForTheirTimeAndEnd) {
    struct Case {
        const char* name;
        // Plain function pointers suffice because the lambdas capture nothing and reach the runner
        // through static functions.
        void (*start)();
        bool (*works)();
    };
    const Case cases[] = {
        {"magnet", [] { useProp(TypeProp::Magnet, 3); }, [] { return state().isMagnet; }},
        {"shield", [] { useProp(TypeProp::Shield, 3); }, [] { return state().isShield; }},
        {"double coins", [] { useProp(TypeProp::DoubleCoin, 3); },
         [] { return player().flags->isDoubleCoin; }},
        {"double attack", [] { useProp(TypeProp::Double, 3); }, [] { return SkillManager::isDoubleAttack; }},
        {"speed", [] { effects().SpeedUp(3); }, [] { return state().isSpeedUp; }},
        {"growing", [] { take(PropSpawnType::GrowUp, 3); },
         [] { return state().isGrowUp && state().isInvicinble; }},
        {"snowball", [] { effects().SnowBall(3); }, [] { return state().isSnowing && state().isInvicinble; }},
    };
    for (const Case& effect : cases) {
        SCOPED_TRACE(effect.name);
        effect.start();
        pass(1);
        // Of the 3 seconds, 1 runs before the pause and 1.9 after it, so at 2.9 the effect still
        // works and at 3.1 it is over. The 5 paused seconds would have ended it long before if
        // they counted.
        Master::setGameState(GameState::Pause);
        pass(5);
        Master::setGameState(GameState::Running);
        pass(1.9f);
        EXPECT_TRUE(effect.works()) << "a pause takes nothing of it";
        pass(0.2f);
        EXPECT_FALSE(effect.works());
        // Growing and the snowball bring invincibility along, which has to end with them.
        EXPECT_FALSE(state().isInvicinble);
        pass(5);
    }
}

TEST_F(EffectsTest, PropsActOnWhoTookThem) {
    CharacterControl& other = SceneObject::create("Other").add<CharacterControl>();
    take(PropSpawnType::Magnet, 5, &other);
    EXPECT_FALSE(state().isMagnet);
    // A duration of 0 stands for the default, checked at 9.9 and at 10.1 seconds.
    take(PropSpawnType::Magnet, 0);
    pass(9.9f);
    EXPECT_TRUE(state().isMagnet) << "without a duration it is ten seconds";
    pass(0.2f);
    EXPECT_FALSE(state().isMagnet);
}

TEST_F(EffectsTest, AShieldTakesOneHit) {
    useProp(TypeProp::Shield, 10);
    // The first hit costs the shield and leaves the health at 5. The second comes in the same
    // frame and is ignored, and only the third, 3.1 seconds later, takes a point.
    getHurt();
    EXPECT_FALSE(state().isShield);
    EXPECT_EQ(state().healthy->HealthyValue(), 5);
    getHurt();
    EXPECT_EQ(state().healthy->HealthyValue(), 5) << "for a moment nothing hurts";
    pass(3.1f);
    getHurt();
    EXPECT_EQ(state().healthy->HealthyValue(), 4);
    effects().EquipShield(10);
    // The lost shield would have had about 6.9 of its 10 seconds left. The new one must show
    // exactly 10, neither shortened nor lengthened by that rest.
    EXPECT_FLOAT_EQ(effects().TimeLeft(SkillType::SHIELD), 10) << "the lost one no longer counts";
}

TEST_F(EffectsTest, ASecondShieldEndsWithTheFirst) {
    effects().EquipShield(10);
    pass(4);
    // While a shield is up, another one does not extend it: 9.9 seconds after the first, 0.1 is
    // left and not the 4.1 that the second alone would have.
    effects().EquipShield(10);
    pass(5.9f);
    EXPECT_TRUE(state().isShield);
    EXPECT_NEAR(effects().TimeLeft(SkillType::SHIELD), 0.1f, 0.05f);
    pass(0.2f);
    EXPECT_FALSE(state().isShield);
}

TEST_F(EffectsTest, WhoeverGrewIsHimselfAgain) {
    const CameraFollow& camera = *CameraFollow::Instance;
    const float distance = camera.targetDisMulti;
    take(PropSpawnType::GrowUp, 3);
    pass(1.5f);
    // Halfway through the 3 seconds the container has reached its full scale and the camera has
    // moved back. At 4.5 seconds the scale is 1.1 again, and the camera factor must equal the old
    // one exactly.
    EXPECT_NEAR(player().shipsContrl->PlayerContainer->localScale().y, effects().scaleSize, 0.01f);
    EXPECT_GT(camera.targetDisMulti, distance);
    pass(3);
    EXPECT_NEAR(player().shipsContrl->PlayerContainer->localScale().y, 1.1f, 0.01f);
    EXPECT_EQ(camera.targetDisMulti, distance);
}

TEST_F(EffectsTest, TheDisplayCountsDownTheLatest) {
    SceneObject& display = SceneObject::create("Display");
    display.setActive(false);
    auto& ui = display.add<GameRunUI>();
    auto& props = display.add<GameRunPropUI>();
    auto& tips = SceneObject::create("Tips").add<GameRunPropTipsUI>();
    tips.m_textName = &SceneObject::create("Name").add<engine::Text>();
    tips.m_textTime = &SceneObject::create("Time").add<engine::Text>();
    ui.m_propUI = &props;
    props.m_propTips = &tips;
    // Set last, when the display already leads to its prop panel and the panel to its tips.
    GameRunUI::instance = &ui;

    // The name is searched for within the text, so the label may say more than the name. The
    // seconds must match as a whole.
    const auto shows = [&](int32_t itemID, const char* seconds) {
        const auto name = GameHelper::GetStrByCHS(ItemManager::instance->GetItem(itemID)->name);
        return tips.object().isActive() && tips.m_textTime->text == seconds &&
               tips.m_textName->text.find(name) != std::string::npos;
    };
    useProp(TypeProp::Magnet, 8);
    pass(0.5f);
    // Seconds are cut, not rounded: 7.5 left of the magnet's 8 reads "7", and 2.5 left of the
    // double coins' 3 reads "2". After 4.3 seconds the coins are over and the magnet's 3.7 reads
    // "3"; after 8.3 nothing is shown.
    EXPECT_TRUE(shows(7, "7"));
    useProp(TypeProp::DoubleCoin, 3);
    pass(0.5f);
    EXPECT_TRUE(shows(6, "2"));
    pass(3.3f);
    EXPECT_TRUE(shows(7, "3")) << "what works longer is back";
    pass(4);
    EXPECT_FALSE(tips.object().isActive());
}

// ---------------------------------------------------------------- flights

TEST_F(EffectsTest, AFlightStartsOverTheMiddle) {
    press(engine::Key::Left);
    pass(0.5f);
    ASSERT_EQ(state().trackId, -1);
    effects().targetFlyHeight = effects().flyHeight;
    EXPECT_EQ(effects().StartFly(5, 0), "OK");
    // The flight does not begin at once. After 0.25 seconds it is still pending, the paused half
    // second adds nothing, and 0.1 more is enough to start it. By then the runner has been brought
    // from lane -1 back to the middle.
    pass(0.25f);
    Master::SetState(GameState::Pause);
    pass(0.5f);
    EXPECT_FALSE(state().isFly);
    Master::SetState(GameState::Running);
    pass(0.1f);
    EXPECT_TRUE(state().isFly) << "a pause only puts it off";
    EXPECT_EQ(state().trackId, 0);
    EXPECT_EQ(Master::gameMode, GameMode::Fly);
    pass(4);
    EXPECT_NEAR(heightOfFeet(), effects().flyHeight, 0.5f);
    EXPECT_NEAR(offset(), 0, 0.2f);

    // The tutorial entry is written when the flight ends, not when it begins.
    EXPECT_EQ(PlayerUtils::GetInt("LogTutorialId4", 0), 0);
    until([] { return !state().isFly; });
    EXPECT_EQ(PlayerUtils::GetInt("LogTutorialId4", 0), 1);
    // From here on the covers lie over the pits and the runner is protected by the god state of
    // his health, as isInvicinble has gone with the flight. Ten seconds after the landing the
    // covers are gone too.
    EXPECT_TRUE(GameHelper::isCoverShow());
    EXPECT_TRUE(state().healthy->IsGod());
    EXPECT_FALSE(state().isInvicinble);
    EXPECT_EQ(Master::gameMode, GameMode::NormalRun);
    EXPECT_LT(until([] { return isGrounded(); }), 90);
    pass(10);
    EXPECT_FALSE(GameHelper::isCoverShow());
    EXPECT_FALSE(state().isTransform || state().isJustEndFly || state().isFall);
}

TEST_F(EffectsTest, PitsOpenAfterTheLatestCover) {
    ASSERT_EQ(effects().StartFly(5, 0), "OK");
    until([] { return state().isFly; });
    effects().EndFly();
    pass(8);
    ASSERT_EQ(player().StartChangeToMecha(20), "OK");
    pass(5);
    // Thirteen seconds after the flight ended its own cover would be gone, but the robot began 5
    // seconds ago and holds it. The same is repeated with the robot and the revival: an older
    // cover that runs out must not take away a newer one.
    EXPECT_TRUE(GameHelper::isCoverShow()) << "the flight's time is over, the robot's isn't";
    player().ForceEndMecha();
    pass(8);
    player().Resurrection(false, true);
    pass(5);
    EXPECT_TRUE(GameHelper::isCoverShow()) << "the robot's time is over, the revival's isn't";
    pass(6);
    // Eleven seconds after the revival, with nothing newer to hold the cover.
    EXPECT_FALSE(GameHelper::isCoverShow());
}

TEST_F(EffectsTest, WhatKeepsTheRunnerDownIsToldInOrder) {
    const std::string none = effects().StartFly(5, 0);
    ASSERT_EQ(none, "OK");
    frames(3);
    const std::string already = effects().StartFly(5, 0);
    effects().EndFly();
    // The flags pile up on purpose. isFlyClosed is still set when isBounce is added, so getting
    // the bounce message shows that bouncing is asked about first.
    effects().isFlyClosed = true;
    const std::string closed = effects().StartFly(5, 0);
    state().isBounce = true;
    EXPECT_EQ(effects().StartFly(5, 0), "当前为弹跳状态，飞行技能不可用！");
    state().isChangeToMecha = true;
    const std::string asMech = effects().StartFly(5, 0);
    state().isBounce = state().isChangeToMecha = false;
    EXPECT_EQ(std::set<std::string>({none, already, closed, asMech}).size(), 4u);
    // Bouncing and the robot have been cleared, so isFlyClosed alone holds the flight back until
    // Reset lifts it.
    EXPECT_FALSE(effects().CheckStartFly());
    effects().Reset();
    EXPECT_TRUE(effects().CheckStartFly());
}

TEST_F(EffectsTest, ADeathOnTheWayUpEndsTheFlight) {
    press(engine::Key::Left);
    pass(0.5f);
    effects().StartFly(5, 0);
    // Strikes before a frame has passed, while the flight is still pending. The second that
    // follows is longer than a start takes, so a flight that had not been cancelled would show.
    state().healthy->SetDead(DeathType::普通陆地死亡);
    pass(1);
    EXPECT_FALSE(state().isFly || state().isInvicinble);
}

TEST_F(EffectsTest, ATigerCarriesTheHeroOnItsBack) {
    take(PropSpawnType::DriverTiger, 0);
    pass(0.5f);
    ASSERT_TRUE(state().isDriverTiger);
    ASSERT_TRUE(effects().tiger);
    SceneObject& model = player().characterModelCtrl->aniControl->object();
    // The hips belong to the hero's model and are read again after the ride; the driver bone
    // belongs to the tiger and is not.
    const auto hips = model.findDepthFirst("hips"), back = effects().tiger->findDepthFirst("driverBone");
    ASSERT_TRUE(hips && back);
    EXPECT_GT(hips->position().y, model.position().y + 0.7f);
    EXPECT_LT((hips->position() - back->position()).length(), 0.3f);
    // 1200 is also the limit of until, so reaching it means that he never got off.
    EXPECT_LT(until([] { return !state().isDriverTiger; }), 1200);
    pass(0.5f);
    EXPECT_LT(hips->position().y, model.position().y + 0.7f) << "on his own feet again";
}

TEST_F(EffectsTest, AGiantStaysProtectedWhenASkillEnds) {
    effects().GrowUp(9);
    SkillManager::instance->CreateClearSkill();
    // Looks the skill up anew on each call, because its object may be gone when it ends.
    const auto isClearing = [] {
        const auto skill = SceneObject::findComponent<Skill>();
        return skill && skill->playSkill;
    };
    ASSERT_TRUE(isClearing());
    EXPECT_LT(until([&] { return !isClearing(); }), 480);
    // Both the growing and the clearing skill protect the runner. The end of the skill must leave
    // the flag alone until the growing, which lasts 9 seconds, is over as well.
    EXPECT_TRUE(state().isInvicinble);
    until([] { return !state().isGrowUp; });
    EXPECT_FALSE(state().isInvicinble);
}

TEST_F(EffectsTest, NobodyRidesATigerInHisRobot) {
    take(PropSpawnType::DriverTiger, 0);
    pass(0.5f);
    ASSERT_EQ(player().StartChangeToMecha(2), "OK");
    // The robot ends the ride at once, and a tiger taken while it is there is ignored.
    EXPECT_FALSE(state().isDriverTiger);
    take(PropSpawnType::DriverTiger, 0);
    EXPECT_FALSE(state().isDriverTiger);
}

TEST_F(EffectsTest, APetFromTheRoadComesAlongForThisRun) {
    const CharacterGetPropEvent event(&player(), PropSpawnType::PetItem, 31, 0);
    GameEventDispatcher::dispatcherEvent({}, &event);
    frame();
    EXPECT_TRUE(player().isHavePet);
    ASSERT_TRUE(player().shipsContrl->Pet);
    EXPECT_EQ(PetManager::instance().getCurPetItemID(), -1) << "it isn't the player's";
}

TEST_F(EffectsTest, APistolArmsTheHeroThenItFiresHisSkill) {
    // Marks the introduction as not yet seen, so the first pistol stops the game to show it. The
    // run goes on only after OnClose.
    PlayerUtils::Save("ShootIntrodution", 0);
    take(PropSpawnType::手枪, 0);
    EXPECT_TRUE(Master::GameState() == GameState::Pause) << "he is told what it is for";
    GameRunShootIntrodution::instance->OnClose();
    EXPECT_EQ(ItemManager::instance->GetItem(850)->Count(), 1) << "who has none keeps it";
    EXPECT_LT(until([] { return WeaponControl::instance->hasWeapon; }), 300);
    pass(1);
    ASSERT_TRUE(Master::IsGameRun());
    // Now that he has a weapon, the same pickup starts a skill instead of arming him.
    take(PropSpawnType::手枪, 0);
    EXPECT_TRUE(SkillManager::instance->playSkill);
}
