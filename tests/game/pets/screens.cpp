// The screens of pets and eggs, with the game's own tables.
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/menu/models/scenes_preview.h"
#include "game/pets/eggs/egg_reward_ui.h"
#include "game/pets/eggs/open_egg_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet.h"
#include "game/pets/screens/ui_pet_buy.h"
#include "game/pets/screens/ui_pet_skill.h"
#include "platform/test_ad.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/base/random.h"
#include "engine/base/timer.h"
#include "engine/driver/script.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"
#include "engine/web/web.h"

#include <sstream>

using namespace game;

namespace {

constexpr int32_t diamond = 1, petToken = 22, timeToken = 23, upgradeToken = 24, hero = 101, fragment = 1047;

// Opens the pet screen on a given page and counts in closed how often its closing callback ran, so
// a test can tell one close from two. Stock is set with own(), and time is moved with pass().
struct PetScreens : ModelsTest {
    int closed = 0;

    PetScreens() { engine::useSteppedTimers(); }
    static std::shared_ptr<PetAttribute> pet(int32_t page) {
        return PetManager::instance().getPetAttributeByIndex(page);
    }
    static int32_t count(int32_t id) { return item(id)->Count(); }
    // Sets the stock to exactly amount by adding the difference, which is negative when there is
    // too much: with 12 tokens, own(petToken, 10) adds -2. A test can call it again midway to
    // start a new count.
    static void own(int32_t id, int32_t amount) { ItemManager::instance->AddItem(id, amount - count(id)); }
    static void own(const PetAttribute& one, int32_t level) {
        own(one.m_Config->m_PetId, 1);
        ItemManager::instance->UpgradeItemTo(one.m_Config->m_PetId, level);
    }
    // Moves timers and frames together in steps of a tenth, so pass(1) makes ten of each. The
    // bound lies slightly above zero because 0.1 isn't exact in binary, and a tiny rest would
    // otherwise cost one step more.
    static void pass(float time) {
        for (; time > 0.001f; time -= 0.1f) {
            engine::advanceTimers(0.1);
            engine::frame::advance(0.1f);
        }
    }
    // The video that was asked for, to its end or not.
    static void watch(bool isToItsEnd = true) {
        // Six seconds let the test video finish and two leave it broken off, which decides between
        // a reward and none. The second after closing gives the result time to reach the screen.
        pass(isToItsEnd ? 6 : 2);
        SceneObject::findComponent<platform::TestAd>()->Close();
        pass(1);
    }
    UIPet& open(int32_t page) {
        UIPet::Show({[this] { ++closed; }}, page);
        pass(11); // an advertisement may come first
        return *UIPet::instance;
    }
    static bool isShown(const Ref<SceneObject>& object) { return object->isActive(); }
    template <class T> static bool isShown(const Ref<T>& part) { return part->object().isActive(); }
};

}

TEST_F(PetScreens, PagesGoRoundAndLeadBack) {
    UIPet& screen = open(1);
    screen.OnClickPreviousPet();
    // Pages are numbered from 1 to 9, so going back from the first wraps to the last, and going on
    // wraps to 1.
    EXPECT_EQ(screen.m_index, 9);
    screen.OnClickNextpet();
    EXPECT_EQ(screen.m_index, 1);
    screen.OnClose();
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(isShown(&screen.object()));
}

TEST_F(PetScreens, AStrokeAnywhereAcrossThePetTurnsThePage) {
    UIPet& screen = open(1);
    // Two quick strokes to the left at different heights, with a second between them. Each must
    // turn one page, from 1 over 2 to 3.
    std::istringstream strokes("drag 480 300 240 300 0.2\nseconds 1\ndrag 480 580 240 580 0.2\nseconds 1");
    ASSERT_EQ(engine::runScript(strokes, "strokes", {[](float time) { engine::frame::advance(time); }, {}}),
              0);
    EXPECT_EQ(screen.m_index, 3);
}

TEST_F(PetScreens, WithoutAWishAPageOfSomebodyNewComes) {
    for (int32_t page = 1; page <= 9; ++page)
        if (page != 4) own(*pet(page), 1);
    std::array<int, 10> seen{};
    open(1);
    for (int i = 0; i < 200; ++i) {
        // A page of -1 stands for no wish. Either page 1 or the one missing pet comes, equally
        // often; for 200 such draws the standard deviation is about 7, so with a margin of 30
        // chance hardly ever fails the test.
        UIPet::instance->init({}, -1);
        ++seen[static_cast<size_t>(UIPet::instance->m_index)];
    }
    EXPECT_EQ(seen[1] + seen[4], 200);
    EXPECT_NEAR(seen[4], 100, 30);
}

TEST_F(PetScreens, APetComesForItsTokensOnce) {
    UIPet& screen = open(2);
    EXPECT_TRUE(isShown(screen.fragmentUnlockPet2));
    EXPECT_TRUE(isShown(screen.puzzleBtnObj));
    own(petToken, 4);
    screen.OnClickFragmentUnlock();
    EXPECT_TRUE(isShown(UIUniversalView::instance)) << "one is missing";
    UIUniversalView::instance->OnClickOK();
    // Accepting the offer starts a video. Broken off, it leaves the 4 tokens as they were; seen to
    // its end, it adds the fifth that the price asks for.
    watch(false);
    EXPECT_EQ(count(petToken), 4);
    EXPECT_FALSE(isShown(UIUniversalView::instance));
    screen.OnClickFragmentUnlock();
    UIUniversalView::instance->OnClickOK();
    watch();
    EXPECT_EQ(screen.fragmentPrice2->text, "5/5");

    // 12 tokens would pay for this pet twice. The second click must find it owned, so 12 - 5 = 7
    // stay and not 2.
    own(petToken, 12);
    screen.OnClickFragmentUnlock();
    screen.OnClickFragmentUnlock();
    EXPECT_EQ(count(petToken), 7);
    EXPECT_EQ(PetManager::instance().getCurPetItemID(), 32) << "it comes along at once";
    EXPECT_FALSE(isShown(screen.m_objectMax)) << "it has only begun";
    EXPECT_FALSE(isShown(screen.fragmentUnlockPet2));
    EXPECT_TRUE(isShown(screen.m_imageFight));
}

TEST_F(PetScreens, WhoRatherRunsLeavesTheScreen) {
    open(1).OnClickFragmentUnlock();
    UIUniversalView::instance->OncllickVideoBtn();
    UIUniversalView::instance->OncllickVideoBtn();
    EXPECT_EQ(closed, 1);
    pass(1);
    EXPECT_FALSE(isShown(UIUniversalView::instance));
}

TEST_F(PetScreens, TokensMakeTheSkillReadySooner) {
    own(*pet(1), 7);
    UIPet& screen = open(1);
    EXPECT_EQ(screen.skillCDDescriptionText->text, "28s——>26s");
    own(timeToken, 100);
    // Each click costs 9 tokens and makes one of three steps, and the third lifts the level from 7
    // to 8. That is 27 in all, so 73 are left.
    screen.OnClickUpGradeCd();
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 7) << "this level takes three steps";
    screen.OnClickUpGradeCd();
    screen.OnClickUpGradeCd();
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 8);
    EXPECT_EQ(count(timeToken), 100 - 3 * 9);
    EXPECT_EQ(screen.skillCDDescriptionText->text, "26s");
    EXPECT_FALSE(isShown(screen.cdUpgradeBtn));
    // The handler is called directly although its button is hidden, so it has to notice by itself
    // that level 8 is the last.
    screen.OnClickUpGradeCd();
    EXPECT_EQ(count(timeToken), 100 - 3 * 9) << "there is nothing left to pay for";
}

TEST_F(PetScreens, TokensMakeTheSkillLastLonger) {
    own(*pet(1), 1), own(*pet(6), 1);
    own(upgradeToken, 3);
    UIPet& screen = open(1);
    EXPECT_EQ(screen.skillKeepTimeDescriptionText->text, "60m——>70m");
    screen.OnClickUpGradeDuration();
    EXPECT_EQ(count(upgradeToken), 0);
    // The duration has a level of its own, kept on item 1031, so paying for it leaves the pet at
    // level 1.
    EXPECT_EQ(item(1031)->Level(), 2);
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 1);
    screen.OnClickNextpet();
    UIPet::ShowWhenOpen(6);
    EXPECT_EQ(screen.skillKeepTimeDescriptionText->text, "6s——>6.5s");
}

TEST_F(PetScreens, ADoubleTapPaysOnce) {
    UIPet& screen = open(2);
    own(diamond, 10000), own(petToken, 10), own(timeToken, 100), own(upgradeToken, 100);
    const auto tap = [](SceneObject& button) { button.get<engine::Button>()->click(); };
    tap(*screen.fragmentUnlockPet2);
    // No time passes between these taps, as in a double tap. Buying took 5 of the 10 tokens, and
    // none of the priced buttons below the screen may now take diamonds or more tokens.
    for (ButtonPayConfig* price : screen.object().getAllBelow<ButtonPayConfig>(true))
        tap(price->object()); // one of them lies where the tokens were
    EXPECT_EQ(count(petToken), 5);
    EXPECT_EQ(count(diamond), 10000);
    for (const auto& [button, token] :
         {std::pair{screen.cdUpgradeBtn, timeToken}, {screen.duraUpgradeBtn, upgradeToken}}) {
        // The wait separates this tap from those before it, so that it counts as a new one and
        // pays. The tap after it follows at once and must not.
        pass(1);
        tap(*button);
        const int32_t left = count(token);
        EXPECT_LT(left, 100);
        tap(*button);
        EXPECT_EQ(count(token), left);
    }
}

TEST_F(PetScreens, AVideoThatFailsImprovesNothing) {
    own(*pet(1), 1);
    UIPet& screen = open(1);
    screen.OnClickUpgradeCDVideoBtn();
    watch(false);
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 1);
    screen.OnClickUpgradeCDVideoBtn();
    watch();
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 2);
}

TEST_F(PetScreens, AnOwnedPetIsOfferedItsNextStage) {
    // Levels 3 and 8 end a stage: the evolution button takes the place of the quick upgrade and
    // its bar. At 8 the top mark is shown as well.
    struct {
        int32_t level;
        bool isQuick, isEvolution, isBar, isTop;
    } const cases[] = {{1, true, false, true, false},
                       {3, false, true, false, false},
                       {4, true, false, true, false},
                       {8, false, true, false, true}};
    UIPet& screen = open(1);
    for (const auto& c : cases) {
        SCOPED_TRACE(c.level);
        own(*pet(1), c.level);
        UIPet::ShowWhenOpen(1);
        EXPECT_EQ(isShown(screen.m_buttonQuickUpgrade), c.isQuick);
        EXPECT_EQ(isShown(screen.m_buttonUnlock.front()), c.isEvolution);
        EXPECT_EQ(isShown(screen.m_sliderUpgrade), c.isBar);
        EXPECT_EQ(isShown(screen.m_objectMax), c.isTop);
    }
    own(*pet(1), 1);
    own(diamond, 45);
    screen.OnClickPreview();
    EXPECT_TRUE(screen.m_isPreview);
    screen.OnClickUnlockPet();
    screen.OnClickUnlockPet();
    EXPECT_EQ(GameHelper::getLevel(*pet(1)), 4);
    EXPECT_FALSE(screen.m_isPreview);
}

TEST_F(PetScreens, AfterFiveMinutesAPetComesForAVideo) {
    // Must stay under 300 even if the eleven seconds of open() are added, or the offer would come
    // too early.
    DataController::gameRunningTime = 200;
    UIPet& screen = open(1);
    EXPECT_EQ(screen.tempVdieoPosIdex, -1);
    DataController::gameRunningTime = 300;
    UIPet::ShowWhenOpen(1);
    ASSERT_TRUE(screen.curVideoPet);
    const std::shared_ptr<PetAttribute> offered = screen.curVideoPet;
    EXPECT_LT(DataController::gameRunningTime, 1);
    EXPECT_FALSE(isShown(screen.unlockVideoBtn)) << "it isn't the first pet";
    UIPet::ShowWhenOpen(offered->m_Config->index);
    EXPECT_TRUE(isShown(screen.unlockVideoBtn));
    screen.OnClickUnlockVideoBtn();
    // The pet is gained in another way while the video runs, so the reward arrives for a pet that
    // is already owned.
    own(*offered, 5); // meanwhile
    watch();
    EXPECT_EQ(GameHelper::getLevel(*offered), 5) << "who is there keeps his level";
    EXPECT_FALSE(isShown(screen.unlockVideoBtn));
}

TEST_F(PetScreens, AModelIsDownloaded) {
    own(*pet(9), 1);
    UIPet& screen = open(9);
    EXPECT_TRUE(isShown(screen.m_objectDown));
    EXPECT_FALSE(isShown(screen.m_objectCarry));
    screen.OnClickDown();
    // pass() moves only the stepped time, so the transfer is waited for separately. The second
    // after it lets the screen take notice.
    ASSERT_TRUE(engine::web::waitForAll(10));
    pass(1);
    EXPECT_FALSE(isShown(screen.m_objectDown));
    EXPECT_TRUE(isShown(screen.m_imageFight) || isShown(screen.m_objectCarry));
}

TEST_F(PetScreens, ASkillSheetSaysWhatLevelsBring) {
    ScenesPreview::initPoor();
    engine::device().setLanguage("zh", "");
    engine::useProfile("domestic");
    const auto lines = [](int32_t page) {
        UIPetSkill::Show(pet(page), pet(page)->m_Config->m_SkillId);
        const UIPetSkill& sheet = *UIPetSkill::instance;
        return sheet.m_textCDTime->text + "|" + sheet.m_textDuraTime->text;
    };
    const std::string rest = GameHelper::GetStrByKey("KeyCdTime"), s = GameHelper::GetStrByKey("KeySecond"),
                      reach = GameHelper::GetStrByKey("PetSkillDistanceText"),
                      m = GameHelper::GetStrByKey("KeyMeter"),
                      lasts = GameHelper::GetStrByKey("PetSkillDurationText");
    // A pet that isn't owned shows the whole span from first to last level, 40 to 26 seconds. An
    // owned one shows its next step, 40 to 38.
    EXPECT_EQ(lines(1), rest + "：40" + s + " →" + rest + " ：26" + s + "|" + reach + "：60" + m + " →" +
                            reach + " ：130" + m);
    own(*pet(1), 1), own(*pet(6), 8);
    EXPECT_EQ(lines(1), rest + ":40s——>38s|" + reach + ":60m——>70m");
    // At level 8 the rest time has no next step and so no arrow, while the duration still stands
    // at its own first level.
    EXPECT_EQ(lines(6), rest + ":26s|" + lasts + "6s——>6.5s");
}

TEST_F(PetScreens, TheOfferInARunAnswersOnce) {
    std::string answers;
    const CallBack_Void_B answer = [&](bool isThere) { answers += isThere ? "yes " : "no "; };
    UIPetBuy::Show(pet(1), true, answer);
    UIPetBuy::instance->OnClose();
    UIPetBuy::Show(pet(1), true, answer);
    // One token is the price here, so two clicks must leave 5 of 6. The close that follows may not
    // add another answer.
    own(petToken, 6);
    UIPetBuy::instance->OnClickUnlock();
    UIPetBuy::instance->OnClickUnlock();
    UIPetBuy::instance->OnClose();
    EXPECT_EQ(answers, "no yes ");
    EXPECT_EQ(count(petToken), 5);
}

// ---------------------------------------------------------------- eggs

struct EggScreens : PetScreens {
    static OpenEggUI& egg() {
        OpenEggUI::Show({OpenEggFrom::Role_Fragment, hero, fragment, 100}, -1);
        return *OpenEggUI::instance;
    }
};

TEST_F(EggScreens, OneDrawIsFreeEveryFewHours) {
    own(2, 1500);
    OpenEggUI& screen = egg();
    screen.OnClickLotteryOne();
    // A draw may itself bring more of item 2, so a free one is recognised by a stock that hasn't
    // fallen.
    EXPECT_GE(count(2), 1500);
    EXPECT_FALSE(screen.isNormalFree());
    screen.OnClickLotteryOne();
    EXPECT_GE(count(2), 1500) << "the same tap once more";
    pass(1);
    own(2, 1500);
    EggRewardUI::instance->OnClickOne();
    EXPECT_LT(count(2), 1500);
}

TEST_F(EggScreens, TenDrawsArePaidOnceAndFragmentsBecomeAHero) {
    own(diamond, 200);
    own(fragment, 90); // the first pack holds twenty
    // Ten draws cost 60 and bring 5 back, so paying once leaves 200 - 60 + 5 = 145.
    egg().OnClickLotteryTen();
    egg().OnClickLotteryTen();
    EXPECT_EQ(count(diamond), 145) << "sixty are paid, and five were in the egg";
    EXPECT_EQ(count(hero), 0);
    EggRewardUI::instance->OnClose(); // in the middle of it
    EXPECT_TRUE(isShown(EggRewardUI::instance)) << "shows the rest first";
    // The 90 fragments and the 20 from the egg make 110. The hero takes 100 of them once the rest
    // is shown, and 10 remain.
    EXPECT_EQ(count(hero), 1);
    EXPECT_EQ(count(fragment), 10);
    EggRewardUI::instance->OnClose();
    pass(1);
    EXPECT_FALSE(isShown(EggRewardUI::instance));

    own(fragment, 100);
    egg().OnClickLotteryTen();
    pass(7);
    EXPECT_EQ(count(hero), 1);
    EXPECT_GT(count(fragment), 100) << "he is there already";
}

TEST_F(EggScreens, AMysteryEggPaysForTenDraws) {
    constexpr int32_t mysteryEgg = 1160;
    own(diamond, 60);
    own(mysteryEgg, 1);
    egg().OnClickLotteryTen();
    pass(7);
    EXPECT_EQ(count(mysteryEgg), 0);
    EXPECT_GE(count(diamond), 60);
    EXPECT_TRUE(isShown(EggRewardUI::instance));
    own(diamond, 60);
    EggRewardUI::instance->OnClickTen();
    EXPECT_LT(count(diamond), 60) << "the next ones cost diamonds";
}

TEST_F(EggScreens, WhoCannotPayDrawsNothing) {
    own(diamond, 59);
    egg().OnClickLotteryTen();
    pass(1);
    EXPECT_EQ(count(diamond), 59);
    // The reward screen may not have been created at all, so its instance is checked before it is
    // asked.
    EXPECT_FALSE(EggRewardUI::instance && isShown(EggRewardUI::instance));
}
