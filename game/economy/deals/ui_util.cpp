/*
 * Chooses the wording of buttons that sell by whether the server's SDK answers IsCMMM(); the
 * unlock text is the same in both cases.
 */
#include "game/economy/deals/ui_util.h"

#include "game/core/helper/word_config_ui.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

namespace game {

namespace {

// Without a manager or an SDK the answer is false, so the buttons then take the second wording.
bool isSoldOpenly() {
    const Ref<QuorlinManager> server = QuorlinManager::Instance();
    return server && server->quorlinSDK && server->quorlinSDK->IsCMMM();
}

}

std::string UIUtil::getBuyBtnText() {
    return isSoldOpenly() ? WordConfigUI::BTN_CONTENT_BUY_2 : WordConfigUI::BTN_CONTENT_OWNER_2;
}
std::string UIUtil::getPushBuyBtnText() {
    return isSoldOpenly() ? WordConfigUI::BTN_CONTENT_BUY : "立即拥有";
}
std::string UIUtil::getUnlockBtnText() {
    return WordConfigUI::BTN_CONTETN_UNLOCK;
}

}
