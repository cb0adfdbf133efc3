/*
 * Plays through the exit, rating and privacy dialogs as a player would, by clicking buttons found
 * by name, pressing the back key, or leaving the app and returning. The fixture loads the
 * interface layout into a fresh save folder, and its helpers let frames pass after each action so
 * that panels can open or close before they are asked about. The results are read from the panels,
 * the saved values and the device's quit flag.
 */
#include "game/core/values/player_utils.h"
#include "game/ui/dialogs/exit_ui.h"
#include "game/ui/dialogs/five_star_ui.h"
#include "game/ui/dialogs/user_privacy_ui.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

// What a tap leads to, through the buttons of the layouts.
struct Dialogs : testing::Test {
    void SetUp() override {
        // Comes before the interface is made, so that no answer saved by an earlier test is found.
        engine::files::useFreshPersistentFolder();
        clone(*engine::resources::loadTemplate("Managers/Interface"));
        seconds(0.1f);
    }
    static void seconds(float time) {
        // A remainder above zero still costs a whole frame: 0.12 s makes three frames.
        for (; time > 0; time -= 0.05f) engine::frame::advance(0.05f);
    }
    static bool isOpen(const char* panel) {
        // A panel that was not made yet counts as closed, just like a hidden one.
        const SceneObject* found = UIManager::instance->GetPanel(panel);
        return found && found->isActive();
    }
    static void tap(const char* panel, const char* button) {
        SceneObject* found = UIManager::instance->GetPanel(panel);
        // Neither the panel nor the button is checked for null, so the panel must have been shown
        // before.
        found->findDepthFirst(button)->get<engine::Button>()->click();
        seconds(1);
    }
    static void goBack() {
        // Press and release get frames of their own, so that the key is seen going down and then
        // up.
        for (const bool isDown : {true, false}) {
            engine::input::feedKey(engine::Key::Escape, isDown);
            seconds(0.05f);
        }
        seconds(1);
    }
};

}

TEST_F(Dialogs, OnlyASureYesEndsTheGame) {
    for (const char* no : {"No", "Close"}) {
        ExitUI::Show();
        tap(ExitUI::c_name, no);
        EXPECT_FALSE(isOpen(ExitUI::c_name));
    }
    ExitUI::Show();
    goBack();
    EXPECT_FALSE(isOpen(ExitUI::c_name));
    EXPECT_FALSE(engine::device().isQuitWanted);
    ExitUI::Show();
    tap(ExitUI::c_name, "Yes");
    EXPECT_TRUE(engine::device().isQuitWanted);
}

TEST_F(Dialogs, TheTermsWantAnAnswer) {
    UserPrivacyUI::Show();
    // Going back neither closes the terms nor stores an answer.
    goBack();
    EXPECT_TRUE(isOpen(UserPrivacyUI::Name));
    EXPECT_EQ(PlayerUtils::GetInt("isAgreePrivacy", 0), 0);
    tap(UserPrivacyUI::Name, "Agree");
    EXPECT_FALSE(isOpen(UserPrivacyUI::Name));
    EXPECT_EQ(PlayerUtils::GetInt("isAgreePrivacy", 0), 1);
}

// It closes once the player is back from the store, and asks again another time.
TEST_F(Dialogs, ARatingIsAskedForInOneStoreOnly) {
    const auto leaveAndReturn = [] {
        for (const bool isAway : {true, false}) engine::frame::notifyPaused(isAway);
        seconds(1);
    };
    engine::useProfile("domestic");
    FiveStarUI::Show();
    EXPECT_FALSE(isOpen(FiveStarUI::c_name));
    engine::useProfile("gp");
    for (int time = 0; time < 2; ++time) {
        FiveStarUI::Show();
        // Coming back to the app before Ok was tapped must leave the panel open; the same trip
        // after the tap closes it.
        leaveAndReturn();
        EXPECT_TRUE(isOpen(FiveStarUI::c_name));
        tap(FiveStarUI::c_name, "Ok");
        EXPECT_TRUE(isOpen(FiveStarUI::c_name));
        leaveAndReturn();
        EXPECT_FALSE(isOpen(FiveStarUI::c_name));
    }
}
