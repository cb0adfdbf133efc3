/*
 * Answers IQuor by passing calls on to WQZSDK. Most of them go through WQZSDK::user, which has to
 * be set by then, so doInitQuor belongs before the rest.
 */
#include "game/server/quor_gp.h"

#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/wqzsdk_callback_impl.h"

namespace game {

void Quor_GP::doInitQuor(int32_t) {
    QuorlinSDK* const sdk = QuorlinManager::instance->quorlinSDK;
    // Subscribed before Init, so a package list that arrives while the platform starts isn't
    // missed.
    WQZSDK::OnGotPackageListDataEvent += {sdk, &QuorlinSDK::onGotPackageListData};
    WQZSDK::Init(std::make_shared<WQZSDKCallbackImpl>());
}

std::string Quor_GP::getUid() {
    return WQZSDK::user->getUid();
}
std::string Quor_GP::getChannelID() {
    return WQZSDK::user->getChannelId();
}
std::string Quor_GP::getNickName() {
    return WQZSDK::user->getNickName();
}
bool Quor_GP::UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                             const CallBack_Void_S& callback) {
    // The lambda drops the success flag and passes on just the reply. It holds its own copy of
    // callback, as the answer may come after this method has returned.
    WQZSDK::user->updateUserInfo(nickName, phoneNum,
                                 [callback](bool, const std::string& reply) { callback(reply); });
    return true;
}
int32_t Quor_GP::getUnReadMailNum() {
    return WQZSDK::user->getNeverReadMailNum();
}
void Quor_GP::showMailDialogT() {
    WQZSDK::user->showMailDialog();
}
void Quor_GP::SetParamJson(int32_t score, int32_t maxLv, const std::string& items) {
    WQZSDK::SetParamJson(score, maxLv, items);
}
bool Quor_GP::showActivityPage() {
    return WQZSDK::getActivityPage();
}

}
