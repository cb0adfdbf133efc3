/*
 * Checks the helper functions that game code calls for build flavour, server parameters, saved
 * values, text splitting, pooled objects, pictures, item labels and rewards. The first tests need
 * no interface: they set the shared device, the clock or the server's parameters and read the
 * answer back. The later ones build on an interface fixture that adds a small item table, an item
 * manager, the object pool and a template, and they advance frames where a result takes time. Much
 * of the code pins down edge cases, such as missing keys, indices out of range and objects already
 * destroyed.
 */
#include "game/core/helper/game_helper.h"
#include "game/core/helper/word_config_ui.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/types.h"
#include "game/server/server_data.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/panels/ui_buffer_helper.h"
#include "game/ui/widgets/auto_hide.h"
#include "game/ui/widgets/item_listener.h"
#include "game/ui/widgets/reward_item_ui.h"
#include "tests/game/ui/panels/interface.h"

#include "engine/device/device.h"
#include "engine/input/screen.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;
using engine::DateTime;

TEST(Build, IsOneOfThree) {
    engine::Device& device = engine::device();
    // Sets all three fields each time, because the device is shared and an old value would leak
    // into the next case. The sum of the three answers must be 1, so the flavours exclude each
    // other and one of them always holds.
    const auto flavour = [&](bool editor, engine::Platform platform, const char* channel) {
        device.editor = editor;
        device.platform = platform;
        device.channel = channel;
        EXPECT_EQ(GameHelper::IsGP() + GameHelper::IsIos() + GameHelper::isAndroid(), 1);
        return GameHelper::IsGP() ? "gp" : GameHelper::IsIos() ? "ios" : "domestic";
    };
    using engine::Platform;
    // Outside the editor the platform decides first: iOS is ios whatever the channel says, and
    // Android is gp for the channel GP. In the editor the channel alone decides, and there it is
    // the lower-case gp that counts.
    EXPECT_STREQ(flavour(false, Platform::Android, "GP"), "gp");
    EXPECT_STREQ(flavour(false, Platform::Android, "ios"), "domestic");
    EXPECT_STREQ(flavour(false, Platform::IOS, "gp2"), "ios");
    EXPECT_STREQ(flavour(true, Platform::Other, "gp"), "gp");
    EXPECT_STREQ(flavour(true, Platform::Other, "GP"), "domestic");
    EXPECT_STREQ(flavour(true, Platform::Android, "ios"), "ios");
}

TEST(Build, KnowsItsSellersAndPhones) {
    engine::Device& device = engine::device();
    device.channelId = "0001582";
    EXPECT_TRUE(GameHelper::isChannelMobile() && !GameHelper::isChannelCU() && !GameHelper::isOPPO());
    device.channelId = "9999999";
    EXPECT_FALSE(GameHelper::isChannelMobile());
    device.networkOverride = engine::Network::None;
    EXPECT_FALSE(GameHelper::isInternet());
    device.model = "iPhone11,8";
    engine::screen::setWindowSize(1370, 2436); // as wide as the picture of that height
    // This model loses 88 of the screen's height. With a height of 2436 the share would be 2348 /
    // 2436, about 0.964; the other model keeps the whole height.
    EXPECT_FLOAT_EQ(GameHelper::IhopneHeight(), (engine::screen::size().y - 88) / engine::screen::size().y);
    device.model = "iPhone10,1";
    EXPECT_EQ(GameHelper::IhopneHeight(), 1);
}

TEST(Build, KnowsSpecialLevels) {
    for (const auto& [level, isTurnBased] :
         {std::pair(502, false), {503, true}, {507, true}, {508, false}, {520, true}, {600, false}})
        EXPECT_EQ(GameHelper::isTurnBased(level), isTurnBased) << level;
}

// The fixture is built anew for each test, so each begins with nothing saved and at the same fixed
// moment. The dates inside expected keys and texts rely on that clock.
struct Values : testing::Test {
    Values() {
        engine::files::useFreshPersistentFolder();
        engine::setClock(DateTime::of(2024, 3, 7, 9, 5));
    }
};

TEST_F(Values, ParametersOfTheServerHaveDefaults) {
    ServerData::Dynamicparams = {{"empty", ""}, {"half", "1.5"}, {"less", " -3 "}, {"word", "on"}};
    EXPECT_EQ(GameHelper::GetIntParamNet("none", 5), 5);
    EXPECT_EQ(GameHelper::GetIntParamNet("empty", 5), 5);
    // 1.5 is not a whole number, so the default is given instead of a rounded value, while the
    // float reader below accepts it. Spaces around a number do no harm: " -3 " is read as -3.
    EXPECT_EQ(GameHelper::GetIntParamNet("half", 5), 5);
    EXPECT_EQ(GameHelper::GetIntParamNet("less", 5), -3);
    EXPECT_EQ(GameHelper::GetFloatParamNet("half", 5), 1.5f);
    EXPECT_EQ(GameHelper::GetFloatParamNet("word", 5), 5);
    EXPECT_EQ(GameHelper::GetStringParamNet("empty", "x"), "");
    EXPECT_EQ(GameHelper::GetStringParamNet("none", "x"), "x");
}

TEST_F(Values, CountsBeginAnewEachDay) {
    GameHelper::saveCountToday("draws", 3);
    EXPECT_EQ(GameHelper::getCountToday("draws", 0), 3);
    // The day is part of the key, written without leading zeros. On the next day the key is a
    // different one, nothing is stored under it, and the caller's default of -1 comes back.
    EXPECT_EQ(PlayerUtils::GetInt("2024-3-7 draws", 0), 3);
    engine::setClock(DateTime::of(2024, 3, 8));
    EXPECT_EQ(GameHelper::getCountToday("draws", -1), -1);
}

TEST_F(Values, TheFirstTimeIsKept) {
    const DateTime first = DateTime::of(2024, 3, 7, 9, 5).plusSeconds(0.75);
    // The time is saved as text in whole seconds, so the 0.75 is lost in what is returned as well
    // as in what is stored.
    EXPECT_EQ(GameHelper::getTimeByKey("gift", first), DateTime::of(2024, 3, 7, 9, 5));
    EXPECT_EQ(PlayerUtils::GetString("gift", ""), "2024-3-7 9:5:0");
    EXPECT_EQ(GameHelper::getTimeByKey("gift", first.plusDays(2)), DateTime::of(2024, 3, 7, 9, 5));
    const DateTime earlier = DateTime::of(2023, 1, 1); // the clock was set back
    // The stored time of 2024 lies after both times given here, so it is dropped and 2 January
    // 2023 takes its place. The next call finds that one and ignores its own later time.
    EXPECT_EQ(GameHelper::getTimeByKey("gift", earlier, earlier.plusDays(1)), earlier.plusDays(1));
    EXPECT_EQ(GameHelper::getTimeByKey("gift", earlier.plusDays(2)), earlier.plusDays(1));
    // Text that cannot be read as a time counts as nothing stored, and the time passed in is
    // returned.
    PlayerUtils::Save("gift", "soon");
    EXPECT_EQ(GameHelper::getTimeByKey("gift", DateTime::of(2025, 1, 1)), DateTime::of(2025, 1, 1));
}

TEST(Texts, AreTakenApart) {
    // An index outside the list is moved to the nearest end: 7 becomes the last part and -2 the
    // first.
    EXPECT_EQ(GameHelper::splitByIndex("a,b,c", 7, ','), "c");
    EXPECT_EQ(GameHelper::splitByIndex("a,b,c", -2, ','), "a");
    EXPECT_EQ(GameHelper::splitByIndex("", 3, ','), "");
    EXPECT_EQ(GameHelper::splitByIndex("1_2|3_4", 1, 0, '|', '_'), "3");
    // The outer index 9 is moved to the last group, "3_4", whose second part is 4. The inner index
    // is not moved: asking for part 2 of "1_2" gives -1, as does a part that is no number.
    EXPECT_EQ(GameHelper::getIntFromString("1_2|3_4", 9, 1, '|', '_'), 4);
    EXPECT_EQ(GameHelper::getIntFromString("1_2|3_4", 0, 2, '|', '_'), -1);
    EXPECT_EQ(GameHelper::getIntFromString("5_x", 0, 0, '_'), 5);
    EXPECT_EQ(GameHelper::getIntFromString("5_x", 1, 0, '_'), -1);
    EXPECT_EQ(GameHelper::getIntFromString("", 0, 0, '_'), -1);
}

TEST(Hooks, SayNoUntilSomebodyAnswers) {
    EXPECT_FALSE(GameHelper::isposHasADS(3));
    GameHelper::ShowIOSCommentView("");
    // Must come after the first question, which checks the answer while nobody listens.
    GameHelper::_evtIsHasADS += [](int32_t pos) { return pos == 3; };
    EXPECT_TRUE(GameHelper::isposHasADS(3));
    EXPECT_EQ(GameHelper::getStringSendLogPos([](const std::vector<std::string>&) { return 14; }),
              "商店界面");
    // A position without a name comes back as its number in text.
    EXPECT_EQ(GameHelper::getStringSendLogPos([](const std::vector<std::string>&) { return 77; }), "77");
}

// ---------------------------------------------------------------- things that need the interface

struct Helper : InterfaceTest {
    SceneObject* templateObject = nullptr;

    void SetUp() override {
        InterfaceTest::SetUp();
        // Written before the item manager is made, so that it is there when the manager loads its
        // items. Item 100 lists two sprites, parted by a bar, and the table has no item 3; tests
        // below lean on both.
        write("data/items.xml", R"(<ArrayOfItem><Item><itemId>1</itemId></Item><Item><itemId>2</itemId></Item>
            <Item><itemId>100</itemId><spriteName>hero|hero2</spriteName></Item></ArrayOfItem>)");
        SceneObject::create("Items").add<ItemManager>();
        SceneObject::create("Buffer").add<UIBufferHelper>();
        templateObject = &SceneObject::createPrototype("Cell");
        step();
    }
    void TearDown() override { engine::destroyNow(templateObject); }
};

TEST_F(Helper, UsesParkedObjectsAgain) {
    SceneObject* cells[3];
    SceneObject& list = SceneObject::create("List");
    for (SceneObject*& cell : cells) {
        cell = GameHelper::InstantiateObject(templateObject);
        cell->setParent(&list);
    }
    for (SceneObject* cell : cells) GameHelper::DestroyObject(cell, templateObject);
    EXPECT_EQ(cells[0]->parent(), GameHelper::getBufferTransform());
    EXPECT_FALSE(cells[0]->isActive());
    // The pool hands out the object parked last, so of 0, 1 and 2 it is 2 that returns first.
    EXPECT_EQ(GameHelper::InstantiateObject(templateObject), cells[2]);
    // A parked object may be destroyed elsewhere. The pool must pass over it and go on to cell 0.
    engine::destroy(cells[1]);
    EXPECT_EQ(GameHelper::InstantiateObject(templateObject), cells[0]);
    EXPECT_TRUE(cells[0]->isActive());

    SceneObject& hidden = SceneObject::create("Hidden", &list);
    hidden.setActive(false);
    // An object that is already hidden is not parked and stays under its parent.
    GameHelper::DestroyObject(&hidden, templateObject);
    EXPECT_EQ(hidden.parent(), &list);
    EXPECT_EQ(GameHelper::InstantiateObject(templateObject, &list)->name(), "Cell(Clone)"); // another pool

    // Here the list, not the template, names the pool, and parking waits for the delay, so the
    // cell remains active at first. Once it is parked, the pool can serve it even with no template
    // to copy.
    GameHelper::DestroyObject(cells[2], &list, 0.1f);
    step(4);
    EXPECT_TRUE(cells[2]->isActive());
    step(4);
    EXPECT_FALSE(cells[2]->isActive());
    EXPECT_EQ(GameHelper::InstantiateObject(nullptr, &list), cells[2]);
}

TEST_F(Helper, MakesObjectsAsTold) {
    int made = 0;
    const Callback_SceneObject_V make = [&] { return ++made, &SceneObject::create("Made"); };
    SceneObject* first = GameHelper::InstantiateObject(templateObject, nullptr, make);
    EXPECT_EQ(first->name(), "Made");
    GameHelper::DestroyObject(first, templateObject);
    // The last argument set to false passes by the pool although first is parked there, so make
    // runs a second time. The call after it uses the pool again and gets first, which leaves the
    // count at 2.
    EXPECT_NE(GameHelper::InstantiateObject(templateObject, nullptr, make, false), first);
    EXPECT_EQ(GameHelper::InstantiateObject(templateObject, nullptr, make), first);
    EXPECT_EQ(made, 2);
}

TEST_F(Helper, FitsPictures) {
    SceneObject& object = SceneObject::create("Icon");
    object.setLayout({});
    auto& image = object.add<engine::Image>();
    // Without a sprite there are no proportions to keep, and the image takes the whole box.
    GameHelper::setScaleBySize(&image, {100, 100});
    EXPECT_EQ(object.rect().size(), Vector2(100, 100));
    auto sprite = std::make_shared<engine::Sprite>();
    sprite->rect = {0, 0, 200, 100};
    // The sprite is given to the button but ends up on the image of the same object.
    GameHelper::SetSpriteCustom(Ref<engine::Button>(&object.add<engine::Button>()), sprite);
    EXPECT_EQ(image.sprite, sprite);
    // The sprite of 200 x 100 shrinks by the smaller of the two ratios. In a box of 100 x 100 that
    // is 0.5, giving 100 x 50; in 100 x 20 it is 0.2, giving 40 x 20.
    GameHelper::setScaleBySize(&image, {100, 100});
    EXPECT_EQ(object.rect().size(), Vector2(100, 50));
    GameHelper::setScaleBySize(&image, {100, 20});
    EXPECT_EQ(object.rect().size(), Vector2(40, 20));
    GameHelper::SetSpriteCustom(Ref<engine::Image>(&image), "");
    EXPECT_FALSE(image.isEnabled());
    EXPECT_TRUE(GameHelper::isOnEnable(object.get<engine::Button>()));
    // A button scaled to nothing counts as off, though its object is still active.
    object.setLocalScale({0, 0, 0});
    EXPECT_FALSE(GameHelper::isOnEnable(object.get<engine::Button>()));
}

TEST_F(Helper, LabelsFollowTheirItem) {
    auto& label = SceneObject::create("Coins").add<engine::Text>();
    GameHelper::addItemListener(ItemID::Coin, &label);
    // The label is filled when it is joined to the item, before any change is announced.
    EXPECT_EQ(label.text, "0");
    ItemManager::instance->AddItem(ItemID::Coin, 5);
    ItemManager::instance->AddItem(ItemID::Diamond, 9);
    EXPECT_EQ(label.text, "5");
    label.object().setActive(false);
    // A hidden label keeps its old text and catches up when it is shown: 5 + 2 = 7.
    ItemManager::instance->AddItem(ItemID::Coin, 2);
    EXPECT_EQ(label.text, "5");
    label.object().setActive(true);
    EXPECT_EQ(label.text, "7");
}

TEST_F(Helper, RewardsShowWhatTheirCellHas) {
    auto sprite = std::make_shared<engine::Sprite>();
    ImageUtil::AddSprite("hero", sprite);
    SceneObject& cell = SceneObject::create("Cell");
    auto& reward = cell.add<RewardItemUI>();
    // Runs before any field is set, since a cell may lack its label, icons or mark and init() has
    // to skip them.
    reward.init(100, 5, "x{0}", true); // nothing there
    reward.m_labNum = &cell.add<engine::Text>();
    reward.m_icon = &SceneObject::create("Icon", &cell).add<engine::Image>();
    reward.m_image = &SceneObject::create("Image", &cell).add<engine::Image>();
    reward.canGet = &SceneObject::create("Mark", &cell);
    reward.init(100, 5, "x{0}", true);
    EXPECT_EQ(reward.m_labNum->text, "x5");
    EXPECT_EQ(reward.m_icon->sprite, sprite); // of its first stage
    EXPECT_FALSE(reward.m_image->isEnabled());
    reward.initDailyAdReward(*ItemManager::instance->CloneItem(100, 2), "{0}!", false, true, false);
    EXPECT_EQ(reward.m_labNum->text, "2!");
    EXPECT_FALSE(reward.canGet->isActive());
    // Given a sprite name instead of an item, the picture goes to m_image, which the item version
    // had switched off, and the text is taken as it stands, without filling in {0}.
    reward.init("hero", "{0}", false, "hero");
    EXPECT_EQ(reward.m_labNum->text, "{0}");
    EXPECT_TRUE(reward.m_image->isEnabled());
}

TEST_F(Helper, AwardsAreGivenAndTold) {
    // Entries are item and count, parted by commas, and a space before one does no harm. Item 3 is
    // not in the table, 1_x has no number and 2 has no count, so these three are passed over
    // without a line of text.
    EXPECT_EQ(WordConfigUI::GiveAward("1_5, 2_100,3_1,1_x,2"), "恭喜您获得钻石x5\n恭喜您获得金币x100");
    EXPECT_EQ(WordConfigUI::GiveAward(""), "");
    EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Diamond)->Count(), 5);
    EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Coin)->Count(), 100);
}

TEST_F(Helper, HidesWhatIsShownForAWhile) {
    SceneObject& tip = SceneObject::create("Tip");
    auto& hide = tip.add<AutoHide>();
    // The tip goes somewhere between frame 96 and frame 105. Being shown again starts the wait
    // from the beginning, so 50 more frames do not hide it.
    step(95);
    EXPECT_TRUE(tip.isActive());
    step(10);
    EXPECT_FALSE(tip.isActive());
    tip.setActive(true);
    step(50);
    EXPECT_TRUE(tip.isActive());
    const Ref<SceneObject> coin = &tip;
    // After setVal() the object is destroyed at the end of the time, not just hidden, which is why
    // it is watched through a Ref.
    hide.setVal(0.1f);
    step(7);
    EXPECT_FALSE(coin);
}
