/*
 * Defines each method that the header only declares, all in one pattern: the method passes its own
 * qualified name to engine::notBuilt and then, if it has a result, returns a value-initialised
 * one. Arguments are left unnamed and unread, no callback is run, and no static member of WQZSDK
 * is changed. Callers therefore link and get the same neutral answer for any input: false, 0, an
 * empty string or an empty pointer. Whether control reaches the return depends on
 * engine::notBuilt. A signature changed in the header must be changed here too.
 */
#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Yields an empty pointer for well-formed and broken text alike, so callers must test it before
// use.
std::shared_ptr<GameShowData> GameShowData::Parse(const std::string&) { engine::notBuilt("GameShowData::Parse"); return {}; }
std::shared_ptr<GameShowData> GameShowData::Parse(const engine::Json&) { engine::notBuilt("GameShowData::Parse"); return {}; }
// The fallback is not used either: with a default of "x" the result is still an empty string.
std::string GameShowData::TryGetForDic(const engine::Json&, const std::string&, const std::string&) { engine::notBuilt("GameShowData::TryGetForDic"); return {}; }
// The callback is taken by value and released when the call ends; mInf keeps the value it had, so
// code that tests it sees no change.
void WQZSDK::Init(std::shared_ptr<SDKCallback>) { engine::notBuilt("WQZSDK::Init"); }
UPlatType WQZSDK::SDKPlat() { engine::notBuilt("WQZSDK::SDKPlat"); return {}; }
// The handler is not stored, which leaves the matching remove call nothing to undo. The flag for
// an earlier refusal is not consulted.
void WQZSDK::addOnRefuseStoragePermissionEvent(const CallBack_Void&) { engine::notBuilt("WQZSDK::addOnRefuseStoragePermissionEvent"); }
void WQZSDK::removeOnRefuseStoragePermissionEvent(const CallBack_Void&) { engine::notBuilt("WQZSDK::removeOnRefuseStoragePermissionEvent"); }
void WQZSDK::checkObbStoragePermission(const std::string&, const std::string&) { engine::notBuilt("WQZSDK::checkObbStoragePermission"); }
// Returns without reporting a result, so a caller that pauses the game until resultCB runs would
// stay paused.
void WQZSDK::ShowAdAndVideo(int32_t, const AdResultCallback&) { engine::notBuilt("WQZSDK::ShowAdAndVideo"); }
void WQZSDK::ShowAdAndVideoWithEcpm(int32_t, const AdEcpmCallback&) { engine::notBuilt("WQZSDK::ShowAdAndVideoWithEcpm"); }
void WQZSDK::ShowFloatIcon(int32_t, int32_t, int32_t, const AdResultCallback&) { engine::notBuilt("WQZSDK::ShowFloatIcon"); }
void WQZSDK::closeFloatIcon() { engine::notBuilt("WQZSDK::closeFloatIcon"); }
// All three overloads report the same name, so the report alone does not show which one was
// called.
void WQZSDK::ShowBanner(int32_t, const CallBack_Void_B&) { engine::notBuilt("WQZSDK::ShowBanner"); }
void WQZSDK::ShowBanner(int32_t, bool, const CallBack_Void_B&) { engine::notBuilt("WQZSDK::ShowBanner"); }
void WQZSDK::ShowBanner(int32_t, const std::string&, bool, const CallBack_Void_B&) { engine::notBuilt("WQZSDK::ShowBanner"); }
// Gives 0 pixels, so a layout that lifts a button by the banner height leaves it in place: 40 + 0
// is 40.
int32_t WQZSDK::GetBannerHeight() { engine::notBuilt("WQZSDK::GetBannerHeight"); return {}; }
void WQZSDK::HideBanner() { engine::notBuilt("WQZSDK::HideBanner"); }
bool WQZSDK::HasBannerShow() { engine::notBuilt("WQZSDK::HasBannerShow"); return {}; }
// False for any position and type, while hasAdType in the header says true. A caller that requires
// both gets a no.
bool WQZSDK::canPlayToday(int32_t, PushType) { engine::notBuilt("WQZSDK::canPlayToday"); return {}; }
// This check and the next have no return value, and the callback stays silent, so "not ready" is
// not reported as false; the caller simply hears nothing.
void WQZSDK::checkIsVideoReady(const CallBack_Void_B&) { engine::notBuilt("WQZSDK::checkIsVideoReady"); }
void WQZSDK::checkIsScreenAdReady(int32_t, const CallBack_Void_B&) { engine::notBuilt("WQZSDK::checkIsScreenAdReady"); }
bool WQZSDK::checkCanDisplayVideoEnter(int32_t) { engine::notBuilt("WQZSDK::checkCanDisplayVideoEnter"); return {}; }
void WQZSDK::ShowNative(int32_t, int32_t, int32_t, int32_t, const CallBack_Void_B&, int32_t) { engine::notBuilt("WQZSDK::ShowNative"); }
void WQZSDK::ShowNativeHorizontalCenter(int32_t, int32_t, int32_t, const CallBack_Void_B&, int32_t) { engine::notBuilt("WQZSDK::ShowNativeHorizontalCenter"); }
// The log senders from here to sendCompletedTutorialEvent are void, so a caller cannot learn from
// them whether an event went out.
void WQZSDK::SendGPLog(const std::string&, const std::string&, const std::string&) { engine::notBuilt("WQZSDK::SendGPLog"); }
void WQZSDK::SendStreamEvent(const std::string&, const std::string&, bool) { engine::notBuilt("WQZSDK::SendStreamEvent"); }
void WQZSDK::SendStreamEventJson(const std::string&, const std::string&, bool) { engine::notBuilt("WQZSDK::SendStreamEventJson"); }
void WQZSDK::SetFirebaseUserProperty(const std::string&, const std::string&) { engine::notBuilt("WQZSDK::SetFirebaseUserProperty"); }
void WQZSDK::SendTiktok(int32_t, const std::string&) { engine::notBuilt("WQZSDK::SendTiktok"); }
void WQZSDK::SendStartGameLog() { engine::notBuilt("WQZSDK::SendStartGameLog"); }
void WQZSDK::SendGameOverLog(bool, int32_t, float, float, int32_t, int32_t) { engine::notBuilt("WQZSDK::SendGameOverLog"); }
void WQZSDK::SendConsumeLog(bool, int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("WQZSDK::SendConsumeLog"); }
void WQZSDK::SendPageLog(bool, const std::string&, const std::string&, const std::string&) { engine::notBuilt("WQZSDK::SendPageLog"); }
void WQZSDK::sendFBEvent(const std::string&) { engine::notBuilt("WQZSDK::sendFBEvent"); }
void WQZSDK::sendFBEvent(const std::string&, const std::map<std::string, std::string>&) { engine::notBuilt("WQZSDK::sendFBEvent"); }
void WQZSDK::sendFBEvent(const std::string&, double) { engine::notBuilt("WQZSDK::sendFBEvent"); }
void WQZSDK::sendCompleLevelEvent(int32_t) { engine::notBuilt("WQZSDK::sendCompleLevelEvent"); }
void WQZSDK::sendCompletedTutorialEvent() { engine::notBuilt("WQZSDK::sendCompletedTutorialEvent"); }
// The default is ignored: asking with a default of true still gives false.
bool WQZSDK::GetServerParamB(const std::string&, bool) { engine::notBuilt("WQZSDK::GetServerParamB"); return {}; }
// A default of 5 comes back as 0, so callers that divide by the result or use it as a limit must
// cope with zero. The float version behaves alike.
int32_t WQZSDK::GetServerParamI(const std::string&, int32_t) { engine::notBuilt("WQZSDK::GetServerParamI"); return {}; }
float WQZSDK::GetServerParamF(const std::string&, float) { engine::notBuilt("WQZSDK::GetServerParamF"); return {}; }
std::string WQZSDK::GetServerParamS(const std::string&, const std::string&) { engine::notBuilt("WQZSDK::GetServerParamS"); return {}; }
void WQZSDK::showComplaintDialog() { engine::notBuilt("WQZSDK::showComplaintDialog"); }
void WQZSDK::jumpToGP() { engine::notBuilt("WQZSDK::jumpToGP"); }
void WQZSDK::showGoogleReviewPage() { engine::notBuilt("WQZSDK::showGoogleReviewPage"); }
// An ordinary function with no noreturn mark, so code placed after a call to it may still run.
void WQZSDK::ExitGame() { engine::notBuilt("WQZSDK::ExitGame"); }
void WQZSDK::uploadRankScore(int32_t, const CallBack_Void_S&) { engine::notBuilt("WQZSDK::uploadRankScore"); }
void WQZSDK::getRankData(const CallBack_Void_S&) { engine::notBuilt("WQZSDK::getRankData"); }
void WQZSDK::ShareFacebook(const CallBack_Void_B&, const std::string&) { engine::notBuilt("WQZSDK::ShareFacebook"); }
void WQZSDK::ShareFacebookDynmic(const CallBack_Void_B&) { engine::notBuilt("WQZSDK::ShareFacebookDynmic"); }
void WQZSDK::jumpToFBPage(const std::string&) { engine::notBuilt("WQZSDK::jumpToFBPage"); }
void WQZSDK::sendGameRequest(const std::string&, const CallBack_Void_I&) { engine::notBuilt("WQZSDK::sendGameRequest"); }
void WQZSDK::sendJoinGroupPageShowLog() { engine::notBuilt("WQZSDK::sendJoinGroupPageShowLog"); }
bool WQZSDK::isInstallFB() { engine::notBuilt("WQZSDK::isInstallFB"); return {}; }
// Empty here, as in getLanguage, so a comparison with any real code fails and the caller takes its
// fallback branch.
std::string WQZSDK::getCountryCode() { engine::notBuilt("WQZSDK::getCountryCode"); return {}; }
std::string WQZSDK::getLanguage() { engine::notBuilt("WQZSDK::getLanguage"); return {}; }
void WQZSDK::showToast(const std::string&) { engine::notBuilt("WQZSDK::showToast"); }
void WQZSDK::showTestToast(const std::string&) { engine::notBuilt("WQZSDK::showTestToast"); }
void WQZSDK::requestPermission(const std::string&) { engine::notBuilt("WQZSDK::requestPermission"); }
void WQZSDK::SetParamJson(int32_t, int32_t, const std::string&) { engine::notBuilt("WQZSDK::SetParamJson"); }
bool WQZSDK::getActivityPage() { engine::notBuilt("WQZSDK::getActivityPage"); return {}; }
// Neither the clock nor any saved date is read; the answer is false on the first day as well.
bool WQZSDK::isFirstOpenDay() { engine::notBuilt("WQZSDK::isFirstOpenDay"); return {}; }
// The delegate is not called even with an empty list, so a page must not wait for it before it
// shows.
void WQZSDK::GetGamePromotionData(bool, int32_t, const engine::Delegate<void(const GameShowDatas&)>&) { engine::notBuilt("WQZSDK::GetGamePromotionData"); }

}
