/*
 * Checks the buttons for the flight, mech and pet skills in a run: when they rest, why they refuse
 * and what happens if the skill isn't owned. A tap first has to pass the button's own checks, then
 * reaches the fake run, whose answer decides whether the rest begins. The rest counts down only
 * while the run is going on. Skills can also be bought in the middle of a run, which halts it
 * until the sheet is closed, or be lent by the road without being owned.
 */
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/menu/heroes/ui_role_skill.h"
#include "game/menu/models/scenes_preview.h"
#include "game/skills/skill_v2.h"
#include "tests/game/hud/buttons/buttons_test.h"

namespace {

constexpr int32_t firstPet = 31, firstMech = 1600, firstFlight = 150;

struct SkillButtons : ButtonsTest {
    GameRunSkillUI* panel = nullptr;
    GameRunSkillButton *fly = nullptr, *mech = nullptr, *pet = nullptr;

    void SetUp() override {
        ButtonsTest::SetUp();
        // The items are granted before the panel opens, since a tap on a skill that isn't owned
        // would lead to its sale instead of its use.
        for (const int32_t item : {firstPet, firstMech, firstFlight}) own(item);
        panel = show<GameRunSkillUI>("UI/Run/Skills");
        GameRunUI::instance->m_skillUI = panel;
        fly = panel->m_buttonSkill;
        mech = panel->m_buttonSkillMech;
        pet = panel->m_buttonSkkillPet;
    }
    std::string tap(GameRunSkillButton* button) {
        button->OnClickSkill();
        return taken() + tips();
    }
};

}

TEST_F(SkillButtons, RestAfterAUseOnlyWhileTheRunGoesOn) {
    EXPECT_EQ(tap(fly), "skill ");
    const float rest = fly->m_skill->cdTime();
    ASSERT_GT(rest, 1);
    EXPECT_EQ(fly->m_time, rest);
    EXPECT_EQ(DataController::UseSkillQuest(), 1);
    run->isRunning = false;
    seconds(5);
    // Time passed, but the run was halted, so the rest didn't get shorter.
    EXPECT_EQ(fly->m_time, rest);
    run->isRunning = true;
    seconds(rest / 2);
    // The image shows the share that is left. The tolerance covers the rounding to whole frames,
    // and the text is rounded to the nearest second.
    EXPECT_NEAR(fly->m_imageCD->fillAmount, 0.5f, 0.02f);
    EXPECT_EQ(fly->m_textCD->text, std::to_string(std::lround(fly->m_time)));
    EXPECT_EQ(tap(fly), cooling);
    seconds(rest / 2 + 0.1f);
    EXPECT_EQ(fly->m_time, 0);
    EXPECT_EQ(fly->m_textCD->text, "");
    EXPECT_EQ(tap(fly), "skill ");
}

TEST_F(SkillButtons, SayWhyTheyRefuse) {
    const std::string flying = "飞行中，技能暂时不可用！", transforming = "机甲变身中，请稍后再试!";
    run->isFlying = true;
    for (auto* button : {fly, mech, pet}) EXPECT_EQ(tap(button), flying);
    run->isFlying = false;
    run->isLanding = true; // only the pet has to wait for that
    EXPECT_EQ(tap(pet), flying);
    EXPECT_TRUE(run->isLanding);
    EXPECT_EQ(tap(fly), "skill ");
    // Using the flight skill ends the landing state through setIsTransform; the pet's refusal
    // before had left it untouched.
    EXPECT_FALSE(run->isLanding);
    // The button has just been used and is set up anew, so that the mech state and not its rest is
    // the reason for the next refusal.
    fly->init(fly->m_config, fly->m_skill->skillID, true);
    run->isMech = true;
    EXPECT_EQ(tap(fly), transforming);
    EXPECT_EQ(tap(pet), transforming);
    // The mech state holds back the other two buttons, but not the mech's own.
    EXPECT_EQ(tap(mech), "skill ");
    run->isMech = false;
    GameDataManager::setVal(G_DataType::Tutorial, 1);
    EXPECT_EQ(tap(pet), "技能暂时不可用!");
    GameDataManager::setVal(G_DataType::Tutorial, 0);
    run->answer = "当前为弹跳状态，宠物技能不可用！";
    // Here the run was asked and refused, so its note comes first and the tip after it. A refused
    // use must not start the rest.
    EXPECT_EQ(tap(pet), "pet " + run->answer);
    EXPECT_EQ(pet->m_time, 0);
    run->isRunning = false;
    EXPECT_EQ(tap(pet), "");
}

TEST_F(SkillButtons, TheMechRestsWhenItsTimeIsOver) {
    EXPECT_EQ(tap(mech), "skill ");
    // Using the mech starts a rest of just one second. It keeps the change of form from following
    // at once; the skill's full rest begins when SetMechaEndCDTime reports that the mech's time is
    // over.
    EXPECT_EQ(mech->m_time, 1);
    EXPECT_FALSE(mech->SliderUseSkill());
    EXPECT_EQ(tips(), cooling);
    seconds(1.1f);
    EXPECT_TRUE(mech->SliderUseSkill()); // changes its form
    mech->SetMechaEndCDTime();
    EXPECT_EQ(mech->m_time, mech->m_skill->cdTime());
}

TEST_F(SkillButtons, AGuidedTapLetsTheRunGoOn) {
    panel->m_guid = guide();
    // The guide has halted the run, and a halted run ignores taps. The guided tap must therefore
    // resume it first, and the rest begins as usual.
    EXPECT_EQ(tap(fly), "skill ");
    EXPECT_TRUE(run->isRunning);
    EXPECT_FALSE(panel->m_guid->isGuiding());
    EXPECT_EQ(fly->m_time, fly->m_skill->cdTime());
}

TEST_F(SkillButtons, AnythingBetterMakesAllReadyAgain) {
    tap(fly);
    // Raising the hero's level ends the rest that the tap began. RefreshButton does the same for
    // the pet below.
    ItemManager::instance->UpgradeItemTo(fly->m_config->Iitem()->itemId, 2);
    EXPECT_EQ(fly->m_time, 0);
    tap(pet);
    panel->RefreshButton(false);
    EXPECT_EQ(pet->m_time, 0);
}

// Whoever reads a skill's values elsewhere doesn't change those of the button.
TEST_F(SkillButtons, AHerosBonusesShortenTheRestAlsoWithinARun) {
    const AdditionManager& bonuses = AdditionManager::instance();
    const float plain = fly->m_skill->cdTime(), hurt = fly->m_skill->hurt();
    EXPECT_EQ(fly->curCDTime, plain);
    const int32_t hero = fly->m_config->Iitem()->itemId;
    ItemManager::instance->UpgradeItemTo(hero, 10); // 10 % shorter
    // The shortened rest is kept in the button's curCDTime, while the skill keeps its plain value:
    // 20 seconds would become 18.
    EXPECT_FLOAT_EQ(fly->curCDTime, plain * 0.9f);
    tap(fly);
    EXPECT_FLOAT_EQ(fly->m_time, plain * 0.9f);
    // The values are worked out for another level here. The skill object held by the button must
    // not take them over.
    bonuses.CalcSKillAddition(fly->m_skill->skillID, 0);
    EXPECT_EQ(fly->m_skill->hurt(), hurt);
    EXPECT_EQ(fly->m_skill->cdTime(), plain);
}

TEST_F(SkillButtons, WhatIsMissingIsSoldAndUsedAtOnce) {
    ScenesPreview::initPoor();
    // This takes away the only one the fixture granted, so the flight skill is no longer owned.
    ItemManager::instance->UseItem(firstFlight, 1);
    run->answer = "当前为弹跳状态，飞行技能不可用！";
    // The run is asked before anything is offered for sale, so nobody pays for a skill that can't
    // be used at that moment.
    EXPECT_EQ(tap(fly), run->answer) << "before anybody has paid";
    EXPECT_TRUE(run->isRunning);
    run->answer = "OK";
    EXPECT_EQ(tap(fly), "");
    EXPECT_FALSE(run->isRunning);
    // Closing the sheet without buying lets the run go on and uses nothing.
    UIRoleSkill::instance->OnClose();
    EXPECT_TRUE(run->isRunning);
    EXPECT_EQ(taken(), "");
    seconds(1);
    tap(fly);
    UIRoleSkill::instance->OnClickUnlock();
    EXPECT_EQ(count(firstFlight), 1);
    // After a purchase the skill is used on closing, once the run goes on again, and not at the
    // moment of paying.
    UIRoleSkill::instance->OnClose();
    EXPECT_TRUE(run->isRunning);
    EXPECT_EQ(taken(), "skill ");
}

// Taken from the road: once for free, and its button comes into view.
TEST_F(SkillButtons, TheRoadLendsSkills) {
    const float home = panel->m_skillFlyPos.x;
    ItemManager::instance->UseItem(firstFlight, 1);
    panel->ShowSkillButtonFly(false);
    // The button of a skill that isn't owned is parked out of view.
    EXPECT_EQ(panel->m_flyBtn->anchoredPosition().x, 1000);
    panel->ShowGamePush(1);
    EXPECT_EQ(taken(), "skill ");
    EXPECT_EQ(GameRunEquipmentUI::s_isShowStrenthID, 1);
    // A lent skill is used at once and starts no rest.
    EXPECT_EQ(fly->m_time, 0);
    panel->ShowPushFlyIcon(1);
    EXPECT_TRUE(panel->m_flyIcon->activeSelf());
    // The icon first changes its size and then flies to the button's place; only after both times
    // is it gone and the button at home.
    seconds(panel->m_ScaleTime + panel->m_flyTime + 0.2f);
    EXPECT_FALSE(panel->m_flyIcon->activeSelf());
    EXPECT_EQ(panel->m_flyBtn->anchoredPosition().x, home);

    panel->ShowGamePush(2);
    EXPECT_EQ(taken(), "skill ");
    EXPECT_EQ(mech->m_time, 1);
    // The pet's skill isn't used at once like the other two; its id is only kept, to be read
    // through getSkillIDPush.
    panel->ShowGamePush(3);
    EXPECT_EQ(taken(), "");
    EXPECT_EQ(panel->getSkillIDPush(), pet->m_skill->skillID);
}
