/*
 * Gives User, ThirdUser and the two non-virtual methods of IUser bodies that do no work: each
 * reports its own name to engine::notBuilt and ignores its arguments. Where a result is due, a
 * value-initialised one follows: false, 0, an empty text or a null pointer. No member is read or
 * written here, so the calls have no order among themselves, and a callback passed in is neither
 * stored nor called.
 */
#include "game/sdk/user.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// User_Editor and User_GP both pass the platform's nickname reply here; its text is ignored, and
// mUpdateNicknameCallback isn't called.
void IUser::updateUserInfoResultCallback(const std::string&) { engine::notBuilt("IUser::updateUserInfoResultCallback"); }
void IUser::printNotImpl(const std::string&) { engine::notBuilt("IUser::printNotImpl"); }
void User::Init() { engine::notBuilt("User::Init"); }
// Gives an empty Ref rather than the member, so test it before using it.
Ref<SDKCallbackInf> User::getInf() const { engine::notBuilt("User::getInf"); return {}; }
void User::updateUserInfo(const std::string&, const std::string&, const NicknameCallback&) { engine::notBuilt("User::updateUserInfo"); }
void User::delMails(const std::string&, const NicknameCallback&) { engine::notBuilt("User::delMails"); }
// The false matters to WQZSDK::GetServerParamS and its siblings: they skip the remote getters and
// read serverDynamicData instead.
bool User::hasRemoteParam(const std::string&) { engine::notBuilt("User::hasRemoteParam"); return {}; }
// The default is unnamed and unused: a caller who passes "a" gets an empty text. WQZSDK asks
// hasRemoteParam first and so doesn't come here.
std::string User::getRemoteStringParam(const std::string&, const std::string&) { engine::notBuilt("User::getRemoteStringParam"); return {}; }
bool User::getRemoteBooleanParam(const std::string&, bool) { engine::notBuilt("User::getRemoteBooleanParam"); return {}; }
// A default of 5 gives 0 here, for the same reason.
int64_t User::getRemoteLongParam(const std::string&, int64_t) { engine::notBuilt("User::getRemoteLongParam"); return {}; }
double User::getRemoteDoubleParam(const std::string&, double) { engine::notBuilt("User::getRemoteDoubleParam"); return {}; }
std::string User::getCountryCode() { engine::notBuilt("User::getCountryCode"); return {}; }
std::string User::getLanguage() { engine::notBuilt("User::getLanguage"); return {}; }
std::string User::getNickName() { engine::notBuilt("User::getNickName"); return {}; }
std::string User::getChannelId() { engine::notBuilt("User::getChannelId"); return {}; }
std::string User::getUid() { engine::notBuilt("User::getUid"); return {}; }
void User::getAdPage() { engine::notBuilt("User::getAdPage"); }
void User::showMailDialog() { engine::notBuilt("User::showMailDialog"); }
int32_t User::getNeverReadMailNum() { engine::notBuilt("User::getNeverReadMailNum"); return {}; }
// Nothing arrives through the callback, so a caller must not make its next step depend on it.
void User::getMailList(const CallBack_Void_S&) { engine::notBuilt("User::getMailList"); }
std::string User::getHelp() { engine::notBuilt("User::getHelp"); return {}; }
std::string User::getAbout() { engine::notBuilt("User::getAbout"); return {}; }
void User::jumpToFBPage(const std::string&) { engine::notBuilt("User::jumpToFBPage"); }
void User::sendGameRequest(const std::string&, const CallBack_Void_I&) { engine::notBuilt("User::sendGameRequest"); }
void User::shareFackbook(const CallBack_Void_B&, const std::string&) { engine::notBuilt("User::shareFackbook"); }
void User::showActivityDialog() { engine::notBuilt("User::showActivityDialog"); }
void User::jumpToGP() { engine::notBuilt("User::jumpToGP"); }
void User::showGoogleReviewPage() { engine::notBuilt("User::showGoogleReviewPage"); }
void User::sendJoinGroupPageShow() { engine::notBuilt("User::sendJoinGroupPageShow"); }
bool User::isInstallFB() { engine::notBuilt("User::isInstallFB"); return {}; }
void User::exitGame() { engine::notBuilt("User::exitGame"); }
void User::uploadRankScore(int32_t, const CallBack_Void_S&) { engine::notBuilt("User::uploadRankScore"); }
void User::getRankData(const CallBack_Void_S&) { engine::notBuilt("User::getRankData"); }
void User::sendFBEvent(const std::string&) { engine::notBuilt("User::sendFBEvent"); }
void User::sendFBEvent(const std::string&, const Datas&) { engine::notBuilt("User::sendFBEvent"); }
void User::sendFBEvent(const std::string&, double) { engine::notBuilt("User::sendFBEvent"); }
void User::showToast(const std::string&) { engine::notBuilt("User::showToast"); }
void User::showTestToast(const std::string&) { engine::notBuilt("User::showTestToast"); }
void User::requestPermission(const std::string&) { engine::notBuilt("User::requestPermission"); }
void User::showTipsDialog(const std::string&) { engine::notBuilt("User::showTipsDialog"); }
void User::SetParamJson(int32_t, int32_t, const std::string&) { engine::notBuilt("User::SetParamJson"); }
bool User::getActivityPage() { engine::notBuilt("User::getActivityPage"); return {}; }
// The result is a null pointer, which a caller has to test for before reading a field.
std::shared_ptr<ThirdUser> ThirdUser::Parse(const std::string&) { engine::notBuilt("ThirdUser::Parse"); return {}; }
std::string ThirdUser::ToString() const { engine::notBuilt("ThirdUser::ToString"); return {}; }

}
