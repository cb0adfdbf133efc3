/*
 * Carries the game's requests for mail, names, pages and sharing to the interface that quor()
 * returns, and brings the answers back to the game's screens and callbacks. Pages that depend on
 * the player's progress call SetParamJson first, so the library has the current score, levels and
 * items when it opens them. JumpIntoGameType goes the other way: a message opens one of the game's
 * own panels. The logo code joins an image registered by the game with a picture file reported
 * separately.
 */
#include "game/core/log/log.h"
#include "game/core/tables/item_manager.h"
#include "game/core/tables/path_config.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/server/language_inf.h"
#include "game/server/quor.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/rank/rank_manager.h"
#include "game/server/server_data.h"
#include "game/server/server_lib_control.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"

#include <cstring>

// Mail, the player's name, pages of the platform and friends.
namespace game {

namespace {

IQuor& quor() {
    return ServerLibControl::getQuor();
}
// QuorlinManager::instance must exist by the time any tip or panel is shown.
UIInf& screens() {
    return QuorlinManager::instance->mUIInf();
}

// Counts the GameLevel item, or gives 0 before there is an ItemManager. The rewards file has its
// own function of this name, with another job.
int32_t openLevels() {
    return ItemManager::instance ? ItemManager::instance->GetItem(ItemID::GameLevel)->Count() : 0;
}
std::string ownedItems() {
    return ItemManager::instance ? ItemManager::instance->GetItemDataString() : "";
}

}

// --- mail

void QuorlinSDK::GetNeverReadMailNum() {
    // The count goes in first, because the listeners are handed a pointer to this same event.
    mMailCountEvent.curCount = getUnReadMailNum();
    GameEventDispatcher::dispatcherEvent(OnMailCountChangeEvent::EVT_TAG, &mMailCountEvent);
}
int32_t QuorlinSDK::getUnReadMailNum() {
    return quor().getUnReadMailNum();
}
void QuorlinSDK::showMailDialogT(const std::string&) {
    SetParamJson();
    quor().showMailDialogT();
}

// --- name

bool QuorlinSDK::UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                                const CallBack_Void_B& callback) {
    // Offline, the callback is neither stored nor called; false and the tip are the whole answer.
    if (!IsHaveInternet()) {
        screens().ShowAlertTip(getLangugae()->getNetErrorTip());
        return false;
    }
    // Stored before the request goes out, so even an answer that comes at once finds it.
    mUpdateNicknameCallback = callback;
    return quor().UpdateNickName(nickName, phoneNum, {this, &QuorlinSDK::IsNameOK});
}

// Status 1 calls back with true. Status 0 shows the tip about the word and calls back with false,
// and a status that can't be read gives false without a tip. Any other number, such as 2, leaves
// the caller without an answer. With no callback set, even the tip is left out.
void QuorlinSDK::IsNameOK(const std::string& res) {
    Log::d("IsNameOK___" + res);
    if (!mUpdateNicknameCallback) return;
    const auto status = engine::parseInt(JsonHelper::ParseToJson(res).getText("status"));
    if (status == 0) screens().ShowAlertTip(getLangugae()->getSensitivewordTip());
    if (!status || *status == 0 || *status == 1) mUpdateNicknameCallback(status == 1);
}

// --- pages

void QuorlinSDK::SetParamJson() {
    // Score, levels and items count as 0 or empty while their managers don't exist yet, so this
    // may be called early.
    quor().SetParamJson(RankManager::instance ? RankManager::instance->highestScore : 0, openLevels(),
                        ownedItems());
}

void QuorlinSDK::showInitAd() {
    SetParamJson();
    quor().showInitAd();
}

void QuorlinSDK::openOldRank(const std::string& data, const std::string& linkType) {
    if (!IsHaveInternet()) {
        screens().showNotePanel(NOTE_FROM::OPEN_RANK, NOTE_REASON::NO_NET, "");
        return;
    }
    SetParamJson();
    quor().openOldRank(data, linkType, getParamJson(linkType));
}

// Distance and score go out as texts but level as a number:
// {"distance":"1200","score":"5000","level":3}, together with the items and the link type. Whoever
// reads it depends on these kinds.
std::string QuorlinSDK::getParamJson(const std::string& linkType) {
    const auto ranks = RankManager::instance;
    engine::Json data = engine::Json::object();
    data["distance"] = engine::str(ranks ? ranks->highestDistance : 0);
    data["score"] = engine::str(ranks ? ranks->highestScore : 0);
    data["dropCount"] = ownedItems();
    data["level"] = openLevels();
    data["linkType"] = linkType;
    const std::string text = data.text();
    Log::d("openOldRank:" + text);
    return text;
}

bool QuorlinSDK::showActivityPage(bool autoAlertTip) {
    SetParamJson();
    const bool isShown = quor().showActivityPage();
    // The tip tells an activity that isn't open yet from a missing connection. Without
    // autoAlertTip the caller has only the return value to go by.
    if (!isShown && autoAlertTip)
        screens().ShowAlertTip(IsHaveInternet() ? "活动暂未开启，敬请期待" : "数据异常，请检查你的网络");
    return isShown;
}

void QuorlinSDK::ShowLotteryPage() {
    quor().ShowLotteryPage();
}
bool QuorlinSDK::IsShowLottery() {
    return ServerData::GetBoolParam("ShowCjGifts", false);
}
void QuorlinSDK::jumpUserServerPage() {
    quor().jumpUserServerPage();
}
void QuorlinSDK::jumpUserprivacyPage() {
    quor().jumpUserprivacyPage();
}

// Every check comes before ShowPanel, so a faulty message opens nothing.
// {"pageName":"Shop","depth":2} opens the panel at depth 2 and sends it nothing, since there is no
// method.
void QuorlinSDK::JumpIntoGameType(const std::string& data) {
    Log::d("listen data is" + data);
    const engine::Json json = JsonHelper::ParseToJson(data);
    if (!json.has("pageName")) return;
    const std::string pageName = json.getText("pageName"), method = json.getText("method");
    const engine::Json& param = json["param"];
    if (json.has("vector") && !engine::parseInt(json.getText("vector"))) {
        engine::logError("JumpIntoGameType::--vector is no whole number");
        return;
    }
    if (json.has("param") && !param.isObject()) {
        engine::logError("JumpIntoGameType::--param is no object");
        return;
    }
    engine::TextMap arguments;
    for (const auto& [key, value] : param.members()) {
        if (key.empty()) continue;
        // Values are flattened to text, so the panel has to parse numbers itself.
        arguments[key] = value.toText();
        engine::logGame("key : " + key);
    }
    // A depth that is missing or no number becomes 0.
    screens().ShowPanel(pageName, engine::parseInt(json.getText("depth"), 0));
    const auto panel = screens().getPanel(pageName);
    // The panel is looked up only after it was opened, and may still be absent. The method is sent
    // only together with at least one argument.
    if (!panel || arguments.empty() || method.empty()) return;
    engine::logInfo(engine::str("method ", method, "  ", param.text()));
    panel->send(method, arguments);
}

// --- the activity's logo

namespace {

constexpr int logoSize = 4;

// Bare pixels; none when the file is too short.
std::shared_ptr<engine::Texture> readLogo(const std::string& path) {
    // 4 × 4 makes 16 pixels; with a Color32 of four bytes that is 64 bytes. A longer file is
    // accepted and only its start is read.
    std::vector<engine::Color32> pixels(logoSize * logoSize);
    const size_t size = pixels.size() * sizeof pixels[0];
    const auto bytes = engine::files::readPart(path, 0, static_cast<int64_t>(size));
    if (!bytes || bytes->size() < size) return {};
    // The bytes are copied as they are, so the file must hold its pixels in the memory layout of
    // Color32.
    std::memcpy(pixels.data(), bytes->data(), size);
    auto logo = std::make_shared<engine::Texture>(logoSize, logoSize);
    logo->setPixels(std::move(pixels));
    return logo;
}

// Does nothing until both halves are there, so either side can call it without checking the other.
void show(const Ref<engine::RawImage>& image, const std::shared_ptr<engine::Texture>& logo, bool isFitted) {
    if (!image || !logo) return;
    image->picture = logo;
    if (isFitted) image->object().setSize(image->preferredSize());
}

}

void QuorlinSDK::RegisterActLogo(const Ref<engine::RawImage>& texture, bool autoFit,
                                 const CallBack_Void_B& onLoadResult) {
    texActLogo = texture;
    isAutoFitActLogo = autoFit;
    OnActLogoLoadResult = onLoadResult;
    // With no picture yet, the callback waits for activityIconPath; otherwise it is answered right
    // away below.
    if (!mTexLogoRes) return;
    show(texActLogo, mTexLogoRes, isAutoFitActLogo);
    OnActLogoLoadResult(true);
}

// A missing file is passed over: the old logo stays and no callback is run.
void QuorlinSDK::activityIconPath(const std::string& imgPath) {
    if (!engine::files::exists(imgPath)) return;
    // A failed read sets this to null, so an image registered afterwards waits for the next
    // picture.
    mTexLogoRes = readLogo(imgPath);
    // Only what was downloaded for the game is deleted.
    const bool isOurs =
        imgPath.starts_with(PathConfig::PATH_DIR_EXTERN() + "/") && !engine::contains(imgPath, "..");
    // A path with ".." may lead out of the folder although it begins with it, so it doesn't count
    // as ours. The "/" keeps out a neighbouring folder whose name merely starts the same.
    if (!mTexLogoRes && isOurs) engine::files::remove(imgPath);
    // After a failed read this leaves the image with the picture it had.
    show(texActLogo, mTexLogoRes, isAutoFitActLogo);
    OnActLogoLoadResult(mTexLogoRes != nullptr);
}

// --- friends

void QuorlinSDK::shareWeiXin(int32_t, const CallBack_Void_B& OnShareResult) {
    // Only the callback is kept here; ShareoWXCallback answers it.
    mOnShareResult = OnShareResult;
}
// Only "1" is a success; text that is no number counts as 0 and so as a failure.
void QuorlinSDK::ShareoWXCallback(const std::string& data) {
    mOnShareResult(engine::parseInt(data, 0) == 1);
}
// Brings its own two callbacks and leaves mOnShareResult alone.
void QuorlinSDK::ShareToWechat(bool isShareFriend, const std::string& title, const std::string& desc,
                               const std::string& iconUrl, const std::string& shareUrl,
                               const CallBack_Void& successBack, const CallBack_Void& failBack) {
    quor().ShareToWechat(isShareFriend, title, desc, iconUrl, shareUrl, successBack, failBack);
}
bool QuorlinSDK::IsCanShareWX() {
    return quor().IsCanShareWX();
}

// "1" means logged in; anything else, unreadable text too, is reported as false.
void QuorlinSDK::LeShiLoginStatus(const std::string& status) {
    OnChannelLoginListener(engine::parseInt(status, 0) == 1);
}
void QuorlinSDK::LoginQHSuccess() {
    OnChannelLoginListener(true);
}
void QuorlinSDK::LoginAZSuccess() {
    OnChannelLoginListener(true);
}

}
