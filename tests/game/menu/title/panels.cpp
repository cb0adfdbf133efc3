// Settings, opinions, and the shortcuts that any screen can put on its buttons.
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/types.h"
#include "game/menu/hub/channel_button.h"
#include "game/menu/hub/ui_helper.h"
#include "game/menu/settings/feed_back_ui.h"
#include "game/menu/settings/setting_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/dialogs/five_star_ui.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/ui/control.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

struct MenuPanels : TitleTest {
    // Both forms take an empty reference as not shown, so a panel that was never made can be asked
    // about too. A reference to an object picks this one; the template serves components and looks
    // at the object they sit on.
    static bool isShown(const Ref<SceneObject>& object) { return object && object->isActive(); }
    template <class T> static bool isShown(const Ref<T>& part) { return part && part->object().isActive(); }

    // All packs but one.
    static void ownPacksBut(int32_t missing) {
        // Completes each deal directly, with no payment. Leaving out -1, which is meant as no
        // pack's id, makes the player own them all.
        for (const auto& pack : GameHelper::getListAvailableUnlock(PackageManager::instance()))
            if (pack->Iitem()->itemId != missing) pack->dealSuccess(DealReason::Unlock, 1);
    }
    static std::string openPack() {
        // Looks at the topmost panel alone: a pack under another panel, no panel at all, or one of
        // another kind gives an empty name.
        const SceneObject* top = UIManager::instance->GetTopPanel();
        return top && top->name().starts_with("UIPackage") ? UIManager::GetPanelPrefabName(top) : "";
    }
};

}

TEST_F(MenuPanels, TheSettingsNameWhatAPressDoes) {
    begin("domestic");
    SettingUI::Show();
    // Held while the panel is closed and read again after the second Show, so the test relies on
    // the panel being kept and not built anew.
    const Ref<engine::Text> label = SettingUI::instance->MusicBtnText;
    const bool isOn = MusicManager::isMusic();
    // The words are the opposite of the state: while music is on, the button offers to turn it
    // off.
    EXPECT_EQ(label->text, GameHelper::GetStrByCHS(isOn ? "音乐：关" : "音乐：开"));
    SettingUI::instance->OnClickAboutBtn();
    EXPECT_TRUE(isShown(AboutUI::instance));
    EXPECT_NE(AboutUI::instance->other->text, "");

    AboutUI::instance->OnClose();
    SettingUI::instance->OnClose();
    seconds(0.5f);
    // Changed while the panel is closed, so the label is right afterwards only if Show reads the
    // setting again.
    MusicManager::setIsMusic(!isOn); // as the title's loudspeaker does
    SettingUI::Show();
    EXPECT_EQ(label->text, GameHelper::GetStrByCHS(isOn ? "音乐：开" : "音乐：关"));
}

TEST_F(MenuPanels, WhoWasAskedForStarsMaySayWhatIsWrongEachTime) {
    begin();
    // The passes answer yes then no, and no then yes; both ways must lead to the text field. The
    // second pass also shows that the panel starts over, with the first question back and the
    // words typed before gone.
    for (const bool isYes : {true, false}) {
        FiveStarUI::Show();
        FiveStarUI::instance->OnClose();
        seconds(0.5f);
        FeedBackUI& panel = *FeedBackUI::instance;
        ASSERT_TRUE(isShown(FeedBackUI::instance));
        const std::string first = panel.commentTip->text;
        EXPECT_TRUE(isShown(panel.okButton));
        EXPECT_FALSE(isShown(panel.inputText));
        (isYes ? panel.okButton : panel.noButton)->onClick();
        // The first answer swaps the question in place; the same two buttons then serve the second
        // one.
        EXPECT_NE(panel.commentTip->text, first);
        EXPECT_TRUE(isShown(panel.okButton)) << "there are two questions";
        (isYes ? panel.noButton : panel.okButton)->onClick();
        EXPECT_TRUE(isShown(panel.inputText));
        EXPECT_TRUE(isShown(panel.uploadButton));
        EXPECT_EQ(panel.inputText->text, "");
        panel.inputText->text = "more cats";
        panel.OnClickUpload();
        EXPECT_EQ(panel.yijian, "more cats");
        seconds(1);
        EXPECT_FALSE(isShown(FeedBackUI::instance));
    }
}

TEST_F(MenuPanels, ARandomPackIsOneThatIsMissing) {
    begin();
    // With nothing left to buy, neither the call with false nor the online button may open a pack.
    ownPacksBut(-1);
    UIHelper::ShowRandomPackage(false);
    UIHelper::OnClickRandomPackageOnline();
    seconds(0.1f);
    EXPECT_EQ(openPack(), "");
    UIHelper::ShowRandomPackage(true);
    seconds(0.1f);
    // With true something has to open even so. The check accepts any panel, not just a pack.
    EXPECT_NE(UIManager::instance->GetTopPanel(), nullptr);
}

TEST_F(MenuPanels, OneStoresPlayersLogInThereOnceAStart) {
    begin("domestic");
    SceneObject& holder = SceneObject::create("Buttons");
    std::vector<SceneObject*> buttons;
    // The order matters: below, the first of each pair is the button for Type360 and the second
    // the one for Type4399.
    for (const TypeChannel type : {TypeChannel::Type360, TypeChannel::Type4399}) {
        buttons.push_back(&SceneObject::create("Button", &holder));
        buttons.back()->add<ChannelButton>().m_type = type;
    }
    // Refreshes first, then reads both buttons, so that one comparison covers the pair and a wrong
    // button shows up beside the right one.
    const auto shown = [&] {
        ChannelButton::RefreshButton();
        return std::pair(buttons[0]->activeSelf(), buttons[1]->activeSelf());
    };
    ActivitysInterface& store = SceneObject::create("Store").add<ActivitysInterface>();
    EXPECT_EQ(shown(), std::pair(false, false)) << "sold elsewhere";
    // The saved channel and the device's channel id are both set before the buttons are asked
    // again; the first button appears, the second still does not.
    GameDataManager::setVal(G_DataType::GAME_CHANNEL, static_cast<int32_t>(GameChannel::QIHOO));
    engine::device().channelId = "0001062";
    EXPECT_EQ(shown(), std::pair(true, false)) << "the server must allow the second";
    store.LoginQHSuccess();
    // Read without a refresh, so the login itself must hide the button.
    EXPECT_FALSE(buttons[0]->activeSelf());
    // A second store object stands for a new start of the program: the earlier login no longer
    // counts.
    SceneObject::create("Store").add<ActivitysInterface>();
    EXPECT_EQ(shown(), std::pair(true, false)) << "asked anew at each start";
    engine::destroyNow(&holder);
    // Nothing is checked after this; the refresh has to get by with the buttons already destroyed.
    ChannelButton::RefreshButton();
}
