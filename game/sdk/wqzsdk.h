/*
 * Declares a facade made of static members, so game code calls it without an object and its state
 * is shared by the whole program. Requests whose outcome comes later take a callback, while plain
 * queries return their value at once. Advertisements, logs, server values and social pages each
 * have their own group of methods, and a few of them have their whole body here, giving a fixed
 * answer or doing nothing. GameShowData is the record of one promoted game, handed around by
 * shared pointer in the lists that GetGamePromotionData delivers.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/types.h"

#include "engine/base/describe_macros.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {
// Forward declarations are enough for Json, since it appears below only as a const reference; a
// source file that reads one needs the full type.
struct Class;
struct Describe;
class Json;
}

namespace game {

// These stay incomplete here. A shared_ptr member may point to an incomplete type, but code that
// creates or dereferences one needs the real definition.
class Analystics;
class Push;
class SDKCallback;
class User;
class __LogSender;

// Compile-time constants only. Static constexpr members are implicitly inline, so no source file
// has to define them.
struct WQZSDK_Version {
    static constexpr int32_t version = 97;
    static constexpr char channel[] = "GP";
    static constexpr char desc[] = "所有平台广告入口， GP的所有功能集合";
    static constexpr int32_t vex = 4;
};

// Another of our games.
struct GameShowData {
    // An unfilled record has id 0, so 0 cannot be told apart from an id that was never set.
    int32_t id = 0;
    std::string title, icon, description, downloadUrl, img, banner, packageName;
    bool isHorizontal = false;
    std::string logoFilePath;
    CallBack_Void_I clickEvt;

    // Both overloads hand back a shared pointer that can be empty, so test it before reading a
    // field.
    static std::shared_ptr<GameShowData> Parse(const std::string& json);
    static std::shared_ptr<GameShowData> Parse(const engine::Json& json);
    static std::string TryGetForDic(const engine::Json& dic, const std::string& key, const std::string& def);
};

// The game's way to the platform: advertisements, logs, the server's switches, the player's account.
class WQZSDK {
    DESCRIBED(WQZSDK)
public:
    using GameShowDatas = std::vector<std::shared_ptr<GameShowData>>;

    // This pointer and the four after it are declared without inline, so each needs exactly one
    // definition in a source file. The members marked inline are defined by this header.
    static std::shared_ptr<SDKCallback> mInf; // set means started
    static std::shared_ptr<Push> push;
    static std::shared_ptr<Analystics> analys;
    static std::shared_ptr<User> user;
    static std::shared_ptr<__LogSender> log;
    static inline std::string serverControlData; // the last package list
    // The transparent std::less<> lets find() take a string literal or string_view without
    // building a std::string key first.
    static inline std::map<std::string, std::string, std::less<>> serverDynamicData;
    // Starts false in each process, being ordinary static memory.
    static inline bool isAlreadyRefuseStoragePermission = false;
    // Gets every package list as it came.
    static inline CallBack_Void_S OnGotPackageListDataEvent;
    static inline CallBack_Void _onRefuseStoragePermissionEvent;

    // Once; later calls change nothing.
    static void Init(std::shared_ptr<SDKCallback> callback = {});
    static UPlatType SDKPlat();
    // A refusal that nobody heard is told at once, to all.
    static void addOnRefuseStoragePermissionEvent(const CallBack_Void& handler);
    static void removeOnRefuseStoragePermissionEvent(const CallBack_Void& handler);
    static void checkObbStoragePermission(const std::string& testRes, const std::string& tips);

    // --- advertisements: a negative position is a video with a reward, any other an interstitial
    static void ShowAdAndVideo(int32_t position, const AdResultCallback& resultCB);
    static void ShowAdAndVideoWithEcpm(int32_t position, const AdEcpmCallback& resultCB);
    static void ShowFloatIcon(int32_t position, int32_t offsetX, int32_t offsetY,
                              const AdResultCallback& resultCB);
    static void closeFloatIcon();
    // The three overloads differ in their number of arguments, two, three or four, so a call
    // cannot be ambiguous between them. The callback comes last in each.
    static void ShowBanner(int32_t position, const CallBack_Void_B& resultCB);
    static void ShowBanner(int32_t position, bool bottom, const CallBack_Void_B& resultCB);
    static void ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                           const CallBack_Void_B& resultCB);
    static int32_t GetBannerHeight(); // in pixels
    static void HideBanner();
    static bool HasBannerShow();
    // Answers true for every PushType, so it says nothing about whether an advertisement is
    // loaded. The two readiness checks below answer through a callback instead.
    static bool hasAdType(PushType) { return true; }
    static bool canPlayToday(int32_t pos, PushType type);
    static void checkIsVideoReady(const CallBack_Void_B& callback);
    static void checkIsScreenAdReady(int32_t position, const CallBack_Void_B& callback);
    static bool checkCanDisplayVideoEnter(int32_t position);
    // Here the callback stands before bgColor, unlike in ShowBanner, where it is last. The four
    // leading integers are easy to swap without a compile error.
    static void ShowNative(int32_t position, int32_t xOfLeft, int32_t yOfBottom, int32_t sizeOfHeight,
                           const CallBack_Void_B& _callback, int32_t bgColor);
    static void ShowNativeHorizontalCenter(int32_t position, int32_t yOfBottom, int32_t sizeOfHeight,
                                           const CallBack_Void_B& _callback, int32_t bgColor);
    static void ShowNative2() {}
    static void HideNative() {}
    // The false goes with the empty startMoreGame below: a caller that asks first never offers an
    // entry that would do nothing. Change the two together.
    static bool canShowMoreGame() { return false; }
    static void startMoreGame() {}

    // --- logs
    static void SendGPLog(const std::string& category, const std::string& action, const std::string& label);
    static void SendStreamEvent(const std::string& eventName, const std::string& param, bool newUserEvent);
    static void SendStreamEventJson(const std::string& eventName, const std::string& json, bool newUserEvent);
    static void SetFirebaseUserProperty(const std::string& key, const std::string& value);
    static void SendTiktok(int32_t type, const std::string& value);
    static void SendStartGameLog();
    static void SendGameOverLog(bool isWin, int32_t revieveCount, float distance, float score,
                                int32_t gameTimeSeconds, int32_t coinCollection);
    // All arguments after the flag are int32_t, so the compiler accepts them in any order; check
    // each call against these names.
    static void SendConsumeLog(bool isBuyItem, int32_t costCount, int32_t coinOrDiamondId, int32_t itemIdFor,
                               int32_t consumePath);
    static void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                            const std::string& mark);
    static void sendFBEvent(const std::string& eventName);
    static void sendFBEvent(const std::string& eventName, const std::map<std::string, std::string>& data);
    // An integer second argument converts to double and lands here. So does an empty brace list,
    // which gives 0.0 rather than an empty map.
    static void sendFBEvent(const std::string& eventName, double value);
    static void sendCompleLevelEvent(int32_t level);
    static void sendCompletedTutorialEvent();

    // --- the server's switches; the default holds when it sent none, or one of another kind
    static bool GetServerParamB(const std::string& key, bool defaultVal);
    // The default is a required argument, so every call site states its own fallback and there is
    // no shared table of defaults.
    static int32_t GetServerParamI(const std::string& key, int32_t defaultVal);
    static float GetServerParamF(const std::string& key, float defaultVal);
    static std::string GetServerParamS(const std::string& key, const std::string& defaultVal);

    // --- pages and friends
    static void showComplaintDialog();
    static void jumpToGP();
    static void showGoogleReviewPage();
    static void ExitGame();
    static void uploadRankScore(int32_t score, const CallBack_Void_S& callback);
    static void getRankData(const CallBack_Void_S& callback);
    static void ShareFacebook(const CallBack_Void_B& result, const std::string& imagePath);
    static void ShareFacebookDynmic(const CallBack_Void_B& result);
    static void jumpToFBPage(const std::string& url);
    static void sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks);
    static void sendJoinGroupPageShowLog();
    static bool isInstallFB();
    static std::string getCountryCode();
    static std::string getLanguage();
    static void showToast(const std::string& message);
    static void showTestToast(const std::string& message);
    static void requestPermission(const std::string& name);
    static void SetParamJson(int32_t score, int32_t levelMax, const std::string& itemStr);
    static bool getActivityPage();

    // On the local day of the first start ever.
    static bool isFirstOpenDay();

    // There are none to promote.
    static void GetGamePromotionData(bool isOnlyForOne, int32_t positioin,
                                     const engine::Delegate<void(const GameShowDatas&)>& _onGotDatas);
    // Empty bodies here and in CallPushEvent: both accept their arguments and drop them, so a
    // caller needs no check before calling.
    static void SendGamePromotionLog(int32_t, int32_t) {}
    static void CallPushEvent(const std::shared_ptr<GameShowData>&, int32_t) {}
};

}
