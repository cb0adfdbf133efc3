/*
 * Declares static entry points to the platform: game identity, account and user pages, invitations
 * to other games, a package check and random strings. Some calls answer by return value, others
 * through a delegate handed in by the caller. For replies that come as text, a tag is paired with
 * a callback, and a typed variant turns the text into a T before the callback sees it.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/bridge/server_result.h"
#include "game/sdk/bridge/string_reply.h"
#include "game/sdk/types.h"

#include <memory>
#include <optional>

namespace game {

// Who the game is to the platform.
struct GameInfo {
    int32_t AppId = 0;
    std::string channelId;
    int32_t versionCode = 0;
    std::string device, uid;
};

// An invitation to another of our games.
struct LInnerPushModel {
    engine::Json jsonData;
    LInnerPushType mType = LInnerPushType::ICON;
    std::string imgUrl, jumpImgUrl, jumpAddress;
    int32_t sort = 0;
    int32_t dayPushTimes = 0; // shown so often a day
    std::string pushAppPkg;

    static std::shared_ptr<LInnerPushModel> parse(const engine::Json& json, LInnerPushType type);
};

struct LCommonAPI {
    DESCRIBED(LCommonAPI)

    static void AccountCancellation(const CallBack_Void_B& callback);
    // Read once.
    static const GameInfo& GetGameInfo();
    static std::string GetGameLicense();
    static void ShowPersionInfo(const std::string& nickname);
    static void ShowSDKInfo();
};

struct LInnerPushAPI {
    using Models = std::vector<std::shared_ptr<LInnerPushModel>>;
    // None is a build without such invitations.
    using Callback =
        engine::Delegate<void(const std::optional<Models>& icons, const std::optional<Models>& posters)>;
    // Icons and posters arrive together in one call; an empty list is a different answer from
    // None.
    static void getInnerPushConfig(const Callback& callback);
};

struct LSDKHelper {
    static bool IsInstalledPkg(const std::string& pkg);
};

struct UserJumpAPI {
    DESCRIBED(UserJumpAPI)

    static void jumpUserprivacyPage();
    static void jumpUserServerPage();
};

struct LSDKInterfaceUtils {
    // Holds 36 characters plus the closing zero, so sizeof gives 37; an index must stay within 0
    // to 35.
    static constexpr char letters[] = "abcdefghijklmnopqrstuvwxyz0123456789";

    static std::string getRndString(int32_t len);
};

class LSDKInterface_StringCallback : public StringReply {
    DESCRIBED(LSDKInterface_StringCallback)
public:
    // Returned by reference, so the caller doesn't own the object.
    static LSDKInterface_StringCallback& createCallback(const std::string& tag,
                                                        const CallBack_Void_S& callback);
    // T is deduced only from an engine::Delegate; with a bare lambda the caller has to name T.
    template <class T>
    static LSDKInterface_StringCallback& createCallback(const std::string& tag,
                                                        const engine::Delegate<void(const T&)>& callback) {
        // The lambda is no Delegate, so this picks the plain text overload and doesn't recurse. It
        // captures the callback by value, because the parameter is gone once this function
        // returns.
        return createCallback(tag,
                              [callback](const std::string& s) { ServerResultCall::Call<T>(s, callback); });
    }
};

}
