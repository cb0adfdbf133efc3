/*
 * Fills the help screen's two texts: the player's number when it wakes, the help text in its first
 * frame.
 */
#include "game/ui/dialogs/ui_help.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/ui/localisation/unescape.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIHelp, AutoFitLanguage, FIELDS(m_uid, help) METHODS(Show, OnClose))

void UIHelp::onWake() {
    Panel::onWake();
    const auto server = QuorlinManager::Instance();
    // Without a server manager the label stands alone, with no number after it.
    if (m_uid)
        m_uid->text = GameHelper::GetStrByKey("KeyUserId") + (server ? server->quorlinSDK->getUid() : "");
}

// Unlike m_uid, help is used without a check, so it has to be set.
void UIHelp::onFirstFrame() {
    help->text = unescape(GameHelper::GetStrByKey("KeyHelp"));
}

}
