/*
 * Asks two questions in turn, then swaps the answer buttons for a text field and writes the
 * entered words to the log. The same two buttons serve both questions, because wire exchanges
 * their handlers. Either answer leads on, and which one was given is not kept. init restores the
 * first question each time the panel is shown.
 */
#include "game/menu/settings/feed_back_ui.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/ui/localisation/unescape.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/ui/control.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(FeedBackUI, AutoFitLanguage,
         FIELDS(commentTip, okButton, noButton, uploadButton, inputText, yijian)
             METHODS(Show, init, CollectString, OnclickOk1, OnclickNo1, OnclickOk2, OnclickNo2, OnClickUpload,
                     OnClose))

void FeedBackUI::Show() {
    if (!GameHelper::IsGP()) return;
    openOnTop(500);
    instance->init();
}

void FeedBackUI::onWake() {
    Panel::onWake();
    // Added on waking and not in init, which runs at every Show and would add it again.
    inputText->onEndEdit += {this, [this](const std::string&) { CollectString(); }};
}

void FeedBackUI::init() {
    wire(true);
    inputText->text.clear();
    yijian.clear();
    showInput(false);
    ask("FeedBackAdText");
}

void FeedBackUI::wire(bool isFirst) {
    const auto answer = [&](engine::Button& button, const CallBack_Void& first, const CallBack_Void& second) {
        // The other question's handler has to go first, or one click would answer both questions.
        button.onClick -= isFirst ? second : first;
        button.onClick.addOnce(isFirst ? first : second);
    };
    answer(*okButton, {this, &FeedBackUI::OnclickOk1}, {this, &FeedBackUI::OnclickOk2});
    answer(*noButton, {this, &FeedBackUI::OnclickNo1}, {this, &FeedBackUI::OnclickNo2});
}

void FeedBackUI::ask(const std::string& key) {
    commentTip->text = unescape(GameHelper::GetStrByKey(key));
}

void FeedBackUI::askSecond() {
    wire(false);
    ask("FeedBackDifficultyText");
}

void FeedBackUI::showInput(bool isShown) {
    okButton->object().setActive(!isShown);
    noButton->object().setActive(!isShown);
    uploadButton->object().setActive(isShown);
    inputText->object().setActive(isShown);
    // The question is cleared, since the field takes over from here.
    if (isShown) commentTip->text = "";
}

void FeedBackUI::CollectString() {
    yijian = inputText->text;
}

void FeedBackUI::OnClickUpload() {
    // Reads the field once more, so the log gets the current text even if the end of editing was
    // not reported.
    CollectString();
    engine::logGame("上传的意见为" + yijian);
    close();
}

}
