/*
 * Sends the trimmed nickname to the user service and, once it is accepted, stores the flag
 * "isChangeName" and moves on to the rankings. The answer arrives through a callback, which looks
 * the screen up again through its instance instead of holding on to it. What Show was told about
 * the run's result waits in m_isClose until the rankings take it over.
 */
#include "game/arena/rank/ui_change_name.h"

#include "game/app/data_controller.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/player_utils.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/json.h"
#include "engine/base/text.h"
#include "engine/ui/input_field.h"

namespace game {

DESCRIBE(UIChangeNameP, AutoFitLanguage, FIELDS(inputText) METHODS(Show, SetUsrName, OnClose, onclose))

namespace {

void tell(const std::string& text) {
    UIManager::instance->showAlertTip(text);
}

// The screen may be gone by now.
void OnAnswer(bool isAccepted, const std::string& reply) {
    if (isAccepted) {
        PlayerUtils::Save("isChangeName", 1);
        const Ref<UIChangeNameP> screen = UIChangeNameP::instance;
        // The flag above is saved even if the screen has gone, but the rankings open only from a
        // screen still in use, so a late answer does not bring them up unasked.
        if (screen && screen->object().isActive()) UIChangeNameP::onclose();
    } else if (engine::Json::parse(reply).getText("status", "-1") == "0") {
        tell(GameHelper::GetStrByKey("KeySensitiveTip"));
    }
}

}

void UIChangeNameP::Show(bool isClose) {
    m_isClose = isClose;
    openOnTop();
}

void UIChangeNameP::onEnabled() {
    Panel::onEnabled();
    inputText->text.clear();
}

void UIChangeNameP::SetUsrName() {
    const std::string name(engine::trim(inputText->text));
    if (name.empty()) return tell(GameHelper::GetStrByKey("KeyIllegalName"));
    if (!DataController::instance->Cur_rankData) return tell("rankdata is null ,please try again");
    if (GameHelper::isAndroid()) return;
    WQZSDK::user->updateUserInfo(name, "", OnAnswer);
}

void UIChangeNameP::onclose() {
    close();
    // The false skips the nickname check in UIRank::Show; otherwise closing without a name would
    // lead straight back here.
    UIRank::Show(m_isClose, false);
}

}
