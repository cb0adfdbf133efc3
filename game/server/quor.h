/*
 * Sets out what the game can ask of a platform's servers: identity, rankings, mail, sharing and
 * pages to open. A platform must supply the pure virtual methods; the others have bodies that do
 * nothing or give an empty answer, so it can leave those out.
 */
#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/value.h"

namespace game {

// The servers behind QuorlinSDK: through the platform on a device, by themselves in the editor.
class IQuor {
public:
    virtual ~IQuor() = default;
    virtual void doInitQuor(int32_t appId) = 0;
    virtual engine::Value GetSDKJavaClass() { return {}; }
    virtual void initLogFlag(const CallBack_Void_S&) {}
    virtual void getPackageListData() {}
    virtual void openKefu() {}
    virtual std::string getUid() = 0;
    // This default drops the callback, so on a platform that doesn't override it the caller gets
    // no answer at all.
    virtual void getGameRank(const CallBack_Void_S&) {}
    virtual void addRankData(const std::string&) {}
    virtual void getBeatRat(int32_t, const CallBack_Void_S&) {}
    virtual std::string getChannelID() = 0;
    virtual std::string getNickName() = 0;
    // True means that the request was handed on, not that the name was accepted. The reply comes
    // through callback.
    virtual bool UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                                const CallBack_Void_S& callback) = 0;
    virtual void shareWeiXin(int32_t, const CallBack_Void_S&) {}
    virtual bool IsCanShareWX() { return false; }
    virtual void showInitAd() {}
    virtual void SetParamJson(int32_t, int32_t, const std::string&) {}
    virtual void openOldRank(const std::string&, const std::string&, const std::string&) {}
    virtual int32_t getUnReadMailNum() = 0;
    virtual void showMailDialogT() = 0;
    virtual bool showActivityPage() { return false; }
    virtual void ShowLotteryPage() {}
    virtual void ShareToWechat(bool, const std::string&, const std::string&, const std::string&,
                               const std::string&, const CallBack_Void&, const CallBack_Void&) {}
    virtual void jumpUserServerPage() {}
    virtual void jumpUserprivacyPage() {}
};

}
