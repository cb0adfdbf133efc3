#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/minigames/puzzle/box_puzzle_manger.h"
#include "game/minigames/puzzle/box_puzzle_ui.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/ui/panels/image_util.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

namespace {

struct Puzzle : TitleTest {
    int closings = 0;

    // The callback counts closings in the fixture, which shows whether a second close reports
    // again.
    void open(int32_t index, PuzzleType type = PuzzleType::role) {
        engine::device().editor = true; // videos end at once
        LightPuzzleUI::Show(
            index, type, [this] { ++closings; }, false);
    }
    // The device outlives the fixture, so the flag is cleared here, also when an assertion ended
    // the test early.
    ~Puzzle() override { engine::device().editor = false; }
    static LightPuzzleUI& screen() { return *LightPuzzleUI::instance; }
    static int32_t count(int32_t item) { return ItemManager::instance->GetItem(item)->Count(); }
    // Hands out pieces from the front, so 8 of 9 leave just the last one missing. More than
    // groupItems holds would read past its end.
    static void give(const PuzzleConfig& jigsaw, size_t pieces) {
        for (size_t i = 0; i < pieces; ++i) ItemManager::instance->AddItem(jigsaw.groupItems[i], 1);
    }
};

}

TEST_F(Puzzle, EachHasNinePiecesOfItsOwn) {
    begin();
    const PuzzleManger& jigsaws = PuzzleManger::instance();
    std::set<int32_t> pieces;
    size_t amount = 0;
    for (const PuzzleType type : {PuzzleType::role, PuzzleType::mecha, PuzzleType::pet})
        for (const auto& jigsaw : jigsaws.UnacquiredPuzzleItemList(type)) {
            EXPECT_EQ(jigsaw->groupItems.size(), 9u);
            EXPECT_EQ(jigsaw->ItemMaxs.size(), 9u);
            amount += jigsaw->groupItems.size();
            pieces.insert(jigsaw->groupItems.begin(), jigsaw->groupItems.end());
            for (const int32_t piece : jigsaw->groupItems)
                EXPECT_TRUE(ImageUtil::HasImage(ItemManager::instance->GetItem(piece)->spriteName)) << piece;
        }
    // Five for heroes, five for robots and six for pets make 16, or 144 pieces. The set drops
    // duplicates, so equal sizes prove that no piece belongs to two jigsaws.
    EXPECT_EQ(amount, 16u * 9);
    EXPECT_EQ(pieces.size(), amount);
    EXPECT_EQ(jigsaws.getPuzzleCount(PuzzleType::role), 5);
    EXPECT_EQ(jigsaws.getAttrByIndex(3, PuzzleType::mecha), nullptr);
    EXPECT_EQ(jigsaws.getAttrByIndex(1, static_cast<PuzzleType>(3)), nullptr);
}

TEST_F(Puzzle, AHeroOnlyStandsInForARobot) {
    begin();
    RoleManager& heroes = RoleManager::instance();
    heroes.setCurRoleID(100);
    open(4, PuzzleType::mecha);
    EXPECT_EQ(heroes.curRoleID(), 105);
    EXPECT_EQ(engine::preferences().getInt("role_currents_id", 100), 100) << "the game may end here";
    screen().OnClose();
    EXPECT_EQ(heroes.curRoleID(), 100);
}

TEST_F(Puzzle, TheLastPieceBringsTheHero) {
    begin();
    const auto jigsaw = PuzzleManger::instance().getAttrByIndex(2, PuzzleType::role);
    const int32_t last = jigsaw->groupItems.back();
    give(*jigsaw, 8);
    open(2);
    EXPECT_EQ(screen().m_progressLab->text, "8/9");
    EXPECT_EQ(screen().totalJigsaw, 8);
    EXPECT_EQ(count(102), 0);
    // The video ends at once and brings the ninth piece. That completes the jigsaw within the same
    // call: hero 102 is added and the pieces are taken away.
    screen().ConclickGpFreevideo();
    EXPECT_EQ(count(102), 1);
    EXPECT_EQ(count(last), 0) << "the pieces are used up";
    EXPECT_TRUE(jigsaw->isGet());
    EXPECT_EQ(screen().m_progressLab->text, "9/9");
    EXPECT_FALSE(screen().m_videoBtn->activeSelf());
    screen().ConclickGpFreevideo();
    EXPECT_EQ(count(102), 1);
    EXPECT_EQ(count(last), 0) << "there is nothing left to collect";
    seconds(1);
}

TEST_F(Puzzle, AVideoBringsTheLastMissingPiece) {
    begin();
    const auto jigsaw = PuzzleManger::instance().getAttrByIndex(0, PuzzleType::pet);
    open(0, PuzzleType::pet);
    EXPECT_EQ(screen().m_scrollbar->size, 0);
    // Videos fill the jigsaw from its end: places 8, 7 and 6 here, which leaves 6 of 9 open.
    for (int32_t place = 8; place > 5; --place) {
        screen().ConclickGpFreevideo();
        EXPECT_EQ(count(jigsaw->groupItems[static_cast<size_t>(place)]), 1);
    }
    EXPECT_EQ(screen().totalJigsaw, 3);
    EXPECT_EQ(screen().m_progressLab->text, "3/9");
    EXPECT_EQ(jigsaw->UnacquiredPuzzlePieceList().size(), 6u);
}

TEST_F(Puzzle, TurnsFromOneToTheNext) {
    begin();
    // Each list holds the index expected before each click. Robots have no jigsaw 3, so 2 is
    // followed by 4. Hero 1 can be opened, but turning passes over it: 2 comes after 5, and 5
    // before 2.
    const struct {
        PuzzleType type;
        std::vector<int32_t> forwards, backwards;
    } cases[] = {
        {PuzzleType::role, {1, 2, 3, 4, 5, 2}, {1, 5, 4, 3, 2, 5}},
        {PuzzleType::mecha, {0, 1, 2, 4, 5, 0}, {5, 4, 2, 1, 0, 5}},
        {PuzzleType::pet, {0, 1, 2, 3, 4, 5, 0}, {5, 4, 3, 2, 1, 0, 5}},
    };
    for (const auto& c : cases) {
        open(c.forwards[0], c.type);
        for (const int32_t index : c.forwards) {
            EXPECT_EQ(screen().m_puzzleIndex, index);
            screen().OnClickNextRole();
        }
        // Opens over the screen that is still there, so Show must also set a new index and type
        // without a close in between.
        open(c.backwards[0], c.type);
        for (const int32_t index : c.backwards) {
            EXPECT_EQ(screen().m_puzzleIndex, index);
            screen().OnClickPreviousRole();
        }
    }
}

TEST_F(Puzzle, GivesTheCurrentHeroBack) {
    begin();
    RoleManager& heroes = RoleManager::instance();
    heroes.setICurrentID(100);
    open(2, PuzzleType::mecha);
    // The second opening finds 105 as the current hero. If it noted that as the one to give back,
    // closing would not return to 100.
    open(2, PuzzleType::mecha); // two taps in one frame
    screen().OnClickNextRole();
    EXPECT_EQ(heroes.ICurrentID(), 105);
    screen().OnClose();
    screen().OnClose();
    EXPECT_EQ(heroes.ICurrentID(), 100);
    EXPECT_EQ(closings, 1);
    open(0); // nobody has cut a jigsaw of the first hero
    EXPECT_TRUE(screen().noJigsaw->activeSelf());
    EXPECT_FALSE(screen().m_videoBtn->activeSelf());
    screen().ConclickGpFreevideo();
    screen().OnClickNextRole();
    EXPECT_EQ(screen().m_puzzleIndex, 2);
}

TEST_F(Puzzle, ABoxFromTheRoadOpensOnce) {
    begin();
    const auto read = [](const char* content) {
        BoxPuzzleCfg box;
        box.content = content;
        box.Init();
        return box.puzzleRewards.size();
    };
    // Of the four entries only the first and last count: x is no number, and 4 lacks its other two
    // parts.
    EXPECT_EQ(read("2_100_100,x_1_5,4,1_3_20"), 2u);
    auto& row = *BoxPuzzleManger::instance().getAttrByIndex(BoxPuzzleManger::instance().MaxRewardCount());
    // Each reward is item, number and chance in percent. The diamond with chance 0 must not come
    // and the others surely do, which makes three nodes.
    row.puzzleRewards = {{2, 10, 100}, {1, 1, 0}, {7, 1, 100}, {4, 1, 100}};
    GameDataManager::setVal(G_DataType::Box, 7);
    const int32_t coins = count(2), diamonds = count(1);
    BoxPuzzleUI::Show();
    BoxPuzzleUI& box = *BoxPuzzleUI::instance;
    box.m_nodeInterval = 50, box.m_onlyRowHight = 10;
    box.OnClickBox();
    EXPECT_EQ(count(2), coins + 10);
    EXPECT_EQ(count(1), diamonds);
    ASSERT_EQ(box.m_listNode.size(), 3u);
    for (size_t i = 0; i < 3; ++i) {
        // Three nodes with an interval of 50 stand at -50, 0 and 50, so the row is centred.
        EXPECT_EQ(box.m_listNode[i]->localPosition().x, 50 * (static_cast<float>(i) - 1));
        EXPECT_EQ(box.m_listNode[i]->localPosition().y, 10);
    }
    seconds(5);
    EXPECT_TRUE(box.object().isActive()) << "it stays until the next tap";
    box.OnClickBox();
    seconds(1);
    EXPECT_FALSE(box.object().isActive());
    BoxPuzzleUI::Show();
    // The first opening used up the box, so this tap pays nothing although the panel is shown
    // anew.
    BoxPuzzleUI::instance->OnClickBox();
    EXPECT_EQ(count(2), coins + 10);
    GameDataManager::setVal(G_DataType::Box, 7);
    BoxPuzzleUI::instance->OnClose(); // who doesn't wait for it has it as well
    // The first close pays the 10 coins of the new box, the second finds it empty. With the 10
    // from before that makes 20.
    BoxPuzzleUI::instance->OnClose();
    EXPECT_EQ(count(2), coins + 20);
}
