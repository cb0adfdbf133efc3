/*
 * Asks the player for a rating and leads on to the store, a complaint dialog or the feedback
 * panel. Show works only where IsGP() holds. The trip to the store is remembered in a saved flag,
 * which onPaused reads when the game resumes.
 */
#include "game/ui/dialogs/five_star_ui.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/player_utils.h"
#include "game/menu/settings/feed_back_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/localisation/unescape.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(FiveStarUI, AutoFitLanguage,
         FIELDS(commentTip) METHODS(Show, init, OnclickOk, OnclickAdvic, OnClose, ClosePanel))

namespace {

constexpr char clickedKey[] = "isclickFiveStar"; // the player is in the store

}

void FiveStarUI::Show() {
    if (!GameHelper::IsGP()) return;
    openOnTop(500);
    // Needs the panel open, as it goes through instance.
    instance->init();
    MusicManager::PlayAudioNew("FiveStarUI", true, 0, true);
}

void FiveStarUI::init() {
    commentTip->text = unescape(GameHelper::GetStrByKey("KeyCommentText"));
}

void FiveStarUI::OnclickOk() {
    // Saved before the jump, so the flag is already there when the game resumes.
    PlayerUtils::Save(clickedKey, 1);
    if (!GameHelper::IsGP()) return;
    WQZSDK::jumpToGP();
    GameHelper::SendGPFirebaseLog("GP_COMMNOT_JumpGp", "好评界面好评按钮", false);
}

void FiveStarUI::OnclickAdvic() {
    GameHelper::SendGPFirebaseLog("GP_COMMONT_Complaint", "好评界面意见按钮", false);
    if (GameHelper::IsGP()) WQZSDK::showComplaintDialog();
}

void FiveStarUI::OnClose() {
    close();
    FeedBackUI::Show();
}

void FiveStarUI::onPaused(bool isPaused) {
    if (isPaused || PlayerUtils::GetInt(clickedKey, 0) != 1) return;
    // Cleared before closing, so that one trip to the store closes the panel once and later pauses
    // leave it alone.
    PlayerUtils::Save(clickedKey, 0);
    ClosePanel();
}

}
