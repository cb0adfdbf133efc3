/*
 * Gives the methods of QuorlinSDK bodies that do no work: each passes its own name to
 * engine::notBuilt and, where a result is due, returns an empty one. The arguments are unnamed
 * because nothing reads them, and no field, listener or callback is touched. Other files of this
 * folder define some of the same methods with working bodies, and a program can link only one
 * definition of each. A change to a signature in the header therefore has to be made in both
 * places.
 */
#include "game/server/quorlin_sdk.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The name is a plain string that the compiler doesn't check against the method, so renaming a
// method means changing it by hand too.
void QuorlinSDK::initSDK() { engine::notBuilt("QuorlinSDK::initSDK"); }
void QuorlinSDK::initAPI() { engine::notBuilt("QuorlinSDK::initAPI"); }
void QuorlinSDK::getPackageListData() { engine::notBuilt("QuorlinSDK::getPackageListData"); }
// The braces give the return type's empty value: here an empty string, further down false, 0 or a
// null pointer.
std::string QuorlinSDK::getChannelID() { engine::notBuilt("QuorlinSDK::getChannelID"); return {}; }
std::string QuorlinSDK::getUid() { engine::notBuilt("QuorlinSDK::getUid"); return {}; }
std::string QuorlinSDK::getNickName() { engine::notBuilt("QuorlinSDK::getNickName"); return {}; }
// Callers that ask for a connection first will take their offline branch.
bool QuorlinSDK::IsHaveInternet() { engine::notBuilt("QuorlinSDK::IsHaveInternet"); return {}; }
// The callback isn't run, so code that waits for its data waits on.
void QuorlinSDK::initLogFlag(const OnGetServiceData&) { engine::notBuilt("QuorlinSDK::initLogFlag"); }
void QuorlinSDK::openKefu() { engine::notBuilt("QuorlinSDK::openKefu"); }
// A null pointer: callers have to test it before they use -> on the result.
std::shared_ptr<LanguageInf> QuorlinSDK::getLangugae() { engine::notBuilt("QuorlinSDK::getLangugae"); return {}; }
// isSDKInitialized keeps its value and OnGotPackageListData isn't raised, so nothing that hangs on
// the list is started.
void QuorlinSDK::onGotPackageListData(const std::string&) { engine::notBuilt("QuorlinSDK::onGotPackageListData"); }
// The reference has to outlive the call, hence the static vector. It is shared by all callers and
// empty, so its size must be checked before an index is used.
const std::vector<float>& QuorlinSDK::getLotteryProbebility() { engine::notBuilt("QuorlinSDK::getLotteryProbebility"); static std::vector<float> none; return none; }
void QuorlinSDK::addRankData(int32_t) { engine::notBuilt("QuorlinSDK::addRankData"); }
void QuorlinSDK::getGameRank(const OnGetServiceData&) { engine::notBuilt("QuorlinSDK::getGameRank"); }
void QuorlinSDK::onGotRankInfo(const std::string&) { engine::notBuilt("QuorlinSDK::onGotRankInfo"); }
void QuorlinSDK::getBeatRat(int32_t) { engine::notBuilt("QuorlinSDK::getBeatRat"); }
void QuorlinSDK::onGotBeatRat(const std::string&) { engine::notBuilt("QuorlinSDK::onGotBeatRat"); }
// No item changes and no tip is shown; addUserItem and AddItem below don't go through here but
// name themselves.
void QuorlinSDK::giveUserReward(const std::string&) { engine::notBuilt("QuorlinSDK::giveUserReward"); }
void QuorlinSDK::addUserItem(const std::string&) { engine::notBuilt("QuorlinSDK::addUserItem"); }
void QuorlinSDK::AddItem(const std::string&) { engine::notBuilt("QuorlinSDK::AddItem"); }
void QuorlinSDK::reduceUserItems(const std::string&) { engine::notBuilt("QuorlinSDK::reduceUserItems"); }
void QuorlinSDK::GetNeverReadMailNum() { engine::notBuilt("QuorlinSDK::GetNeverReadMailNum"); }
int32_t QuorlinSDK::getUnReadMailNum() { engine::notBuilt("QuorlinSDK::getUnReadMailNum"); return {}; }
void QuorlinSDK::showMailDialogT(const std::string&) { engine::notBuilt("QuorlinSDK::showMailDialogT"); }
// False with the callback neither kept nor called: the return value is all the caller gets.
bool QuorlinSDK::UpdateNickName(const std::string&, const std::string&, const CallBack_Void_B&) { engine::notBuilt("QuorlinSDK::UpdateNickName"); return {}; }
void QuorlinSDK::IsNameOK(const std::string&) { engine::notBuilt("QuorlinSDK::IsNameOK"); }
void QuorlinSDK::SetParamJson() { engine::notBuilt("QuorlinSDK::SetParamJson"); }
void QuorlinSDK::showInitAd() { engine::notBuilt("QuorlinSDK::showInitAd"); }
void QuorlinSDK::openOldRank(const std::string&, const std::string&) { engine::notBuilt("QuorlinSDK::openOldRank"); }
std::string QuorlinSDK::getParamJson(const std::string&) { engine::notBuilt("QuorlinSDK::getParamJson"); return {}; }
// False reads as "not shown", and no tip appears even when autoAlertTip is true.
bool QuorlinSDK::showActivityPage(bool) { engine::notBuilt("QuorlinSDK::showActivityPage"); return {}; }
void QuorlinSDK::ShowLotteryPage() { engine::notBuilt("QuorlinSDK::ShowLotteryPage"); }
bool QuorlinSDK::IsShowLottery() { engine::notBuilt("QuorlinSDK::IsShowLottery"); return {}; }
void QuorlinSDK::jumpUserServerPage() { engine::notBuilt("QuorlinSDK::jumpUserServerPage"); }
void QuorlinSDK::jumpUserprivacyPage() { engine::notBuilt("QuorlinSDK::jumpUserprivacyPage"); }
void QuorlinSDK::JumpIntoGameType(const std::string&) { engine::notBuilt("QuorlinSDK::JumpIntoGameType"); }
// The image isn't remembered, so texActLogo and mTexLogoRes stay as they were.
void QuorlinSDK::RegisterActLogo(const Ref<engine::RawImage>&, bool, const CallBack_Void_B&) { engine::notBuilt("QuorlinSDK::RegisterActLogo"); }
void QuorlinSDK::activityIconPath(const std::string&) { engine::notBuilt("QuorlinSDK::activityIconPath"); }
void QuorlinSDK::shareWeiXin(int32_t, const CallBack_Void_B&) { engine::notBuilt("QuorlinSDK::shareWeiXin"); }
void QuorlinSDK::ShareoWXCallback(const std::string&) { engine::notBuilt("QuorlinSDK::ShareoWXCallback"); }
// Neither successBack nor failBack is called.
void QuorlinSDK::ShareToWechat(bool, const std::string&, const std::string&, const std::string&, const std::string&, const CallBack_Void&, const CallBack_Void&) { engine::notBuilt("QuorlinSDK::ShareToWechat"); }
bool QuorlinSDK::IsCanShareWX() { engine::notBuilt("QuorlinSDK::IsCanShareWX"); return {}; }
// OnChannelLoginListener isn't raised by this or the two login methods after it.
void QuorlinSDK::LeShiLoginStatus(const std::string&) { engine::notBuilt("QuorlinSDK::LeShiLoginStatus"); }
void QuorlinSDK::LoginQHSuccess() { engine::notBuilt("QuorlinSDK::LoginQHSuccess"); }
void QuorlinSDK::LoginAZSuccess() { engine::notBuilt("QuorlinSDK::LoginAZSuccess"); }
// Every channel question from here to the end answers false, so code that branches on the channel
// falls through to its default case.
bool QuorlinSDK::IsCMMM() { engine::notBuilt("QuorlinSDK::IsCMMM"); return {}; }
bool QuorlinSDK::IsCM() { engine::notBuilt("QuorlinSDK::IsCM"); return {}; }
bool QuorlinSDK::IsCU() { engine::notBuilt("QuorlinSDK::IsCU"); return {}; }
bool QuorlinSDK::IsCX() { engine::notBuilt("QuorlinSDK::IsCX"); return {}; }
bool QuorlinSDK::getIs360Channel() { engine::notBuilt("QuorlinSDK::getIs360Channel"); return {}; }
bool QuorlinSDK::isBaiduChannel() { engine::notBuilt("QuorlinSDK::isBaiduChannel"); return {}; }
bool QuorlinSDK::IsOppoChannel() { engine::notBuilt("QuorlinSDK::IsOppoChannel"); return {}; }
bool QuorlinSDK::IsHuaweiChannel() { engine::notBuilt("QuorlinSDK::IsHuaweiChannel"); return {}; }
bool QuorlinSDK::IsVIVOChannel() { engine::notBuilt("QuorlinSDK::IsVIVOChannel"); return {}; }
bool QuorlinSDK::is4399() { engine::notBuilt("QuorlinSDK::is4399"); return {}; }
bool QuorlinSDK::isPPS() { engine::notBuilt("QuorlinSDK::isPPS"); return {}; }
bool QuorlinSDK::IsAliOS() { engine::notBuilt("QuorlinSDK::IsAliOS"); return {}; }
bool QuorlinSDK::isOperators() { engine::notBuilt("QuorlinSDK::isOperators"); return {}; }

}
