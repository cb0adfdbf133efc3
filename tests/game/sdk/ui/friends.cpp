/*
 * Tests the panels that send players to other places: the group page with its reward, the share
 * panel, the gliding posters and the invitations with downloaded pictures. The fixture builds the
 * interface, the items and the SDK, and leaving the game is played by a pause followed by a
 * resume. Rewards are read from the diamond count, calls to the phone from the recorded list, and
 * posters from the positions of their cells.
 */
#include "game/core/tables/item_manager.h"
#include "game/menu/title/select_model_ui.h"
#include "game/sdk/ui/panel_banner_push.h"
#include "game/sdk/ui/push_mgr.h"
#include "game/sdk/ui/ui_facebook_group.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/panels/ui_manager.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/ui/scroll_view.h"
#include "engine/web/web.h"

using namespace game;

struct FriendsTest : PlatformTest {
    // The interface and the items are set up first because the tests reach UIManager::instance and
    // ItemManager::instance without a check; the frames give the new components time to start.
    FriendsTest() {
        engine::clone(*engine::resources::loadTemplate("Managers/Interface"));
        engine::SceneObject::create("Items").add<ItemManager>();
        WQZSDK::Init();
        frames(3);
    }
    static int32_t diamonds() { return ItemManager::instance->GetItem(ItemID::Diamond)->Count(); }
    // What the game notices when the player returns from another application: a pause, then its
    // end.
    static void comeBack() {
        engine::frame::notifyPaused(true);
        engine::frame::notifyPaused(false);
    }
};

TEST_F(FriendsTest, TheFirstVisitToTheGroupPays) {
    platform::setKnown("account", R"({"isInstallFB":false})");
    SelectModelUI::groupAddress = "";
    UIFacebookGroup::Show();
    EXPECT_FALSE(UIManager::instance->GetPanel(UIFacebookGroup::c_name)) << "nowhere to go";
    SelectModelUI::groupAddress = "https://example.com/groups/1";
    UIFacebookGroup::Show();
    const engine::Ref<UIFacebookGroup> panel = engine::SceneObject::findComponent<UIFacebookGroup>();
    ASSERT_TRUE(panel);
    EXPECT_TRUE(panel->FacebookGroup.at(0)->activeSelf());
    EXPECT_FALSE(panel->FacebookPage.at(0)->activeSelf());

    const int32_t before = diamonds();
    panel->onclickToFBGroup();
    comeBack();
    EXPECT_EQ(diamonds(), before) << "the application isn't there";
    platform::setKnown("account", R"({"isInstallFB":true})");
    // The application is there now, but the earlier click is not made good: a return pays only
    // after a click made while it is installed.
    comeBack();
    EXPECT_EQ(diamonds(), before) << "nobody went";
    // The first return after the first click pays 20. The second return, and the whole second
    // round, add nothing, so the sum stays at before + 20.
    for (int i = 0; i < 2; ++i) {
        panel->onclickToFBGroup();
        comeBack();
        comeBack();
        EXPECT_EQ(diamonds(), before + 20);
    }
    EXPECT_NE(takeCalls().find("jumpToFBPage(\"https://example.com/groups/1\")"), std::string::npos);
}

TEST_F(FriendsTest, ThePhoneLeadsToTheGroupAndBack) {
    frames(60); // its switches arrive
    // Read only after the frames above, since the address comes with the server's parameters.
    SelectModelUI::groupAddress = WQZSDK::GetServerParamS("group_address", "");
    UIFacebookGroup::Show();
    const engine::Ref<UIFacebookGroup> panel = engine::SceneObject::findComponent<UIFacebookGroup>();
    ASSERT_TRUE(panel);
    const int32_t before = diamonds();
    panel->onclickToFBGroup();
    frames();
    // Here the platform opens a letter in place of the other application, and the reward waits
    // until it is closed.
    EXPECT_EQ(diamonds(), before);
    closeLetter();
    EXPECT_EQ(diamonds(), before + 20);
}

TEST_F(FriendsTest, SharesFromOneStoreOnly) {
    engine::useProfile("domestic");
    UIShareFaceBook::Show("text");
    EXPECT_FALSE(UIShareFaceBook::instance);
    engine::useProfile("gp");
    UIShareFaceBook::Show("text");
    ASSERT_TRUE(UIShareFaceBook::instance);
    platform::setKnown("account", R"({"isInstallFB":false})");
    // Drops the calls made so far, so the text found below must come from the click.
    takeCalls();
    UIShareFaceBook::instance->OnclickShare();
    EXPECT_NE(takeCalls().find("Facebook分享按钮"), std::string::npos) << "also without the application";
}

struct PostersTest : FriendsTest {
    // Poster i gets the address ending in i, so an opened address can be traced to its poster.
    // ShowPanel comes first because it provides the instance that Init is called on.
    PanelBannerPush* open(size_t count) {
        UIManager::instance->ShowPanel("PanelBannerPushUI", 100);
        PanelBannerPush* const panel = PanelBannerPush::instance;
        PanelBannerPush::Posters posters;
        for (size_t i = 0; i < count; ++i) {
            posters.push_back(std::make_shared<InnerPushCombine>());
            posters.back()->iconTexture = std::make_shared<engine::Texture>(4, 4);
            posters.back()->pushContent = std::make_shared<LInnerPushModel>();
            posters.back()->pushContent->jumpAddress = engine::str("https://example.com/", i);
        }
        panel->Init(posters, {});
        frames();
        return panel;
    }
    static std::string places(const PanelBannerPush& panel) {
        // Positions are divided by 720 and rounded, so "1@-2" means that poster 1 stands two steps
        // to the left.
        std::string text;
        for (const auto& cell : panel.itemList)
            text += engine::str(cell->name(), "@", std::lround(cell->anchoredPosition().x / 720), " ");
        return text;
    }
};

TEST_F(PostersTest, GlideOnByThemselves) {
    PanelBannerPush* const panel = open(3);
    // Three posters fill six cells, each poster standing a second time three steps away: 0 also at
    // 3, 1 at -2 and 2 at -1. This leaves neighbours on both sides when the row glides.
    EXPECT_EQ(places(*panel), "0@0 1@1 2@2 0@3 1@-2 2@-1 ");
    // 600 frames of 0.02 seconds are 12 seconds of play.
    for (int i = 0; i < 600; ++i) frames();
    EXPECT_GT(panel->firstIndex, 0);
    // Static, because the opener stays set after the test ends and would otherwise write to a
    // variable that is gone.
    static std::string opened;
    engine::web::setOpener([](const std::string& address) { opened = address; });
    panel->itemList.front()->get<DrevanUIGamePushItem>()->OnDownload();
    // Which poster is in the front cell after gliding isn't fixed, so the number at the end is
    // left open.
    EXPECT_TRUE(opened.starts_with("https://example.com/"));
}

TEST_F(PostersTest, ASingleOneStays) {
    PanelBannerPush* const panel = open(1);
    EXPECT_EQ(places(*panel), "0@0 ");
    // Six seconds pass without a move: a lone poster gets no second cell and nothing to glide to.
    for (int i = 0; i < 300; ++i) frames();
    EXPECT_EQ(panel->mContentRect->anchoredPosition().x, 0);
    EXPECT_EQ(panel->mScrollRect->end, engine::ScrollEnd::Elastic);
}

TEST_F(FriendsTest, InvitationsCountOnceTheirPictureHasCome) {
    const std::string file = engine::files::persistentFolder() + "/icon.png";
    engine::files::write(file, engine::Texture(2, 2).toPng());
    engine::files::write(file + ".broken", "no picture");
    auto& invitations = engine::SceneObject::create("Push").add<PushMgr>();
    const auto model = [](const std::string& icon, const std::string& front) {
        const auto made = std::make_shared<LInnerPushModel>();
        made->mType = LInnerPushType::Banner;
        made->imgUrl = icon.empty() ? "" : "file://" + icon;
        made->jumpImgUrl = front.empty() ? "" : "file://" + front;
        return made;
    };
    // The icon decides whether an invitation counts. The first two have a good one and are kept,
    // the second without its front picture because that file is broken. The others drop out: a
    // broken icon, a missing file and an empty address.
    invitations.ActionListLInnerPushModel(
        std::nullopt,
        LInnerPushAPI::Models{model(file, file), model(file, file + ".broken"), model(file + ".broken", file),
                              model("/no/file", ""), model("", file)});
    // Several rounds, so that a picture requested only after an earlier one has arrived is waited
    // for as well.
    for (int i = 0; i < 3; ++i) {
        ASSERT_TRUE(engine::web::waitForAll(5));
        frames();
    }
    ASSERT_EQ(invitations.pushList.size(), 2u);
    EXPECT_TRUE(invitations.pushList[0]->jumpIconTexutur);
    EXPECT_FALSE(invitations.pushList[1]->jumpIconTexutur);
}
