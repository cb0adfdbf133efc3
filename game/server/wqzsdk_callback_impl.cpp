/*
 * Passes the platform's callbacks on to the game's managers and keeps no state of its own. A
 * manager that does not exist yet is tolerated: a notice is dropped, and a question gets an empty
 * string or 0.
 */
#include "game/server/wqzsdk_callback_impl.h"

#include "game/core/tables/item_manager.h"
#include "game/server/log_sender.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/panels/ui_manager.h"

namespace game {

void WQZSDKCallbackImpl::OnMailCountChanged(int32_t) {
    // The count that came with the notice is ignored; the SDK is asked for the number instead.
    if (const auto manager = QuorlinManager::Instance()) manager->quorlinSDK->GetNeverReadMailNum();
}

void WQZSDKCallbackImpl::OnGotServerData(const std::string& data, const std::vector<GRewardItem>&) {
    // Only the raw data is handed on; the parsed items are not used.
    if (const auto manager = QuorlinManager::Instance()) manager->quorlinSDK->giveUserReward(data);
}

std::string WQZSDKCallbackImpl::GetUserData() {
    return ItemManager::instance ? ItemManager::instance->GetItemDataString() : "";
}

int32_t WQZSDKCallbackImpl::GetMaxScore() {
    return RankManager::instance ? RankManager::instance->highestScore : 0;
}

int32_t WQZSDKCallbackImpl::GetGameLevel(bool isMax) {
    // The one answer that does not depend on a manager instance being there.
    return isMax ? LogSender::MaxLevel() : LogSender::CurLevel();
}

void WQZSDKCallbackImpl::ShowTips(const std::string& tip) {
    if (UIManager::instance) UIManager::instance->showAlertTip(tip);
}

}
