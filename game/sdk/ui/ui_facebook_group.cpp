/*
 * Shows an invitation to a Facebook group or page and pays diamonds once when the player comes
 * back from it. Show checks the build and the address, and onEnabled then picks the texts and
 * pictures for the address and language. A click sets a flag through PlayerUtils, and onPaused
 * reads it on the return to the game to decide about the reward.
 */
#include "game/sdk/ui/ui_facebook_group.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/menu/title/select_model_ui.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIFacebookGroup, AutoFitLanguage,
         FIELDS(GroupInfoText, PageInfoText, ENGGroupInfoText, ENGPageInfoText, FacebookPage, FacebookGroup,
                ENGObj, CHObj, AutoFitT) METHODS(Show, onclickToFBGroup, OnClose))

namespace {

constexpr int32_t reward = 20;
constexpr char clickedKey[] = "isclickJoin", rewardedKey[] = "JoinFacebookGroupTimes";

}

void UIFacebookGroup::Show() {
    if (!GameHelper::IsGP()) return;
    if (SelectModelUI::groupAddress.empty()) return GameHelper::ShowAlertTipWithKey("FBGroupIsNull");
    openOnTop(200);
}

void UIFacebookGroup::onEnabled() {
    using engine::Language;
    const auto languages = languageManager::instance;
    // Without a language manager this falls back to English, which also keeps the two font lines
    // below from using the null reference.
    const Language language = languages ? languages->curLanguageType : Language::English;
    for (const auto& text : AutoFitT) {
        if (language == Language::ChineseTraditional) text->font = languages->CHTfont;
        if (language == Language::Japanese) text->font = languages->ArilFont;
    }
    const std::string& address = SelectModelUI::groupAddress;
    engine::logInfo("group_address is " + address);
    // The kind is read from the address itself: one that contains \"group\" is a group, and one
    // without it is shown as a page.
    const bool isGroup = engine::contains(address, "group"), isEnglish = language == Language::English;
    show(FacebookGroup, isGroup);
    show(FacebookPage, !isGroup);
    show(ENGGroupInfoText, isGroup && isEnglish);
    show(GroupInfoText, isGroup && !isEnglish);
    show(ENGPageInfoText, !isGroup && isEnglish);
    show(PageInfoText, !isGroup && !isEnglish);
    show(ENGObj, isEnglish);
    show(CHObj, !isEnglish);
}

void UIFacebookGroup::onclickToFBGroup() {
    if (!WQZSDK::isInstallFB()) return GameHelper::ShowAlertTipWithKey("UnInstallFBTip");
    WQZSDK::jumpToFBPage(SelectModelUI::groupAddress);
    setIsclickJoin(true);
}

void UIFacebookGroup::onPaused(bool isPaused) {
    if (isPaused || !isclickJoin()) return;
    // Clearing the flag first means that one click counts for one return only. On the first return
    // the reward key is 0, so 20 diamonds are added and 1 is saved; after a later click the key is
    // 1 and nothing is paid.
    setIsclickJoin(false);
    if (PlayerUtils::GetInt(rewardedKey, 0) != 0) return;
    ItemManager::instance->AddItem(ItemID::Diamond, reward);
    PlayerUtils::Save(rewardedKey, 1);
    GameHelper::ShowAlertTip("恭喜获得20钻石");
}

bool UIFacebookGroup::isclickJoin() {
    return PlayerUtils::GetInt(clickedKey, 0) == 1;
}
void UIFacebookGroup::setIsclickJoin(bool value) {
    PlayerUtils::Save(clickedKey, value ? 1 : 0);
}

}
