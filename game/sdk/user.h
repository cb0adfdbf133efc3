/*
 * Splits account matters into a front and a back: game code talks to User, whose calls largely
 * mirror those of IUser, the interface that the device and the editor each implement. Some
 * questions are answered by the return value; others take a callback, or an object and a method
 * name, to which the answer is sent. doInit gives the implementation the receiver for the
 * platform's messages. User and IUser aren't related by inheritance, so a call meant for both has
 * to be declared in both.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/sdk/types.h"

#include <map>

namespace game {

class SDKCallbackInf;

using NicknameCallback = engine::Delegate<void(bool isSuccess, const std::string& reply)>;

// The account side of the platform. Behind it is either the device or, in the editor, fixed answers.
class IUser {
public:
    using Datas = std::map<std::string, std::string>;

    // There is a single slot, and IUser::updateUserInfo takes no callback of its own, so one
    // nickname change at a time can be waited for.
    NicknameCallback mUpdateNicknameCallback;

    // Needed because the implementations are owned as std::unique_ptr<IUser> and destroyed through
    // this base.
    virtual ~IUser() = default;
    // The device's implementation sends nothing to the platform before this has run, so it belongs
    // ahead of the other calls.
    virtual void doInit(const Ref<SDKCallbackInf>& callback) = 0;
    virtual std::string getNickName() = 0;
    virtual std::string getChannelId() = 0;
    virtual void updateUserInfo(const std::string& nickname, const std::string& phone) = 0;
    virtual std::string getUid() = 0;
    virtual void getAdPage() = 0;
    virtual void showMailDialog() = 0;
    virtual int32_t getNeverReadMailNum() = 0;
    virtual void getMailList(const CallBack_Void_S& callback) = 0;
    // Takes the mail ids, then the names of the object and the method that get the reply. True
    // means that the request was passed on, not that the mails are gone; the false here stands for
    // an implementation without deletion.
    virtual bool delMail(const std::string&, const std::string&, const std::string&) { return false; }
    virtual std::string getHelp() = 0;
    virtual std::string getAbout() = 0;
    virtual void jumpToFBPage(const std::string& url) = 0;
    virtual void sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks) = 0;
    virtual void shareFackbook(const CallBack_Void_B& result, const std::string& imagePath) = 0;
    virtual void showActivityDialog() = 0;
    virtual void jumpToGP() = 0;
    virtual void showGoogleReviewPage() = 0;
    virtual void sendJoinGroupPageShow() = 0;
    virtual bool isInstallFB() = 0;
    virtual void exitGame() = 0;
    virtual void uploadRankScore(int32_t score, const CallBack_Void_S& callback) = 0;
    virtual void getRankData(const CallBack_Void_S& callback) = 0;
    // Both implementations hand back defaultVal when there is no platform to ask, so the caller's
    // default must be usable by itself.
    virtual std::string getRemoteStringParam(const std::string& key, const std::string& defaultVal) = 0;
    virtual bool getRemoteBooleanParam(const std::string& key, bool defaultVal) = 0;
    virtual int64_t getRemoteLongParam(const std::string& key, int64_t defaultVal) = 0;
    virtual double getRemoteDoubleParam(const std::string& key, double defaultVal) = 0;
    // The three overloads differ in the second argument alone; an integer there converts to double
    // and picks the last.
    virtual void sendFBEvent(const std::string& eventName) = 0;
    virtual void sendFBEvent(const std::string& eventName, const Datas& datas) = 0;
    virtual void sendFBEvent(const std::string& eventName, double value) = 0;
    virtual std::string getCountry() = 0;
    virtual std::string getLanguage() = 0;
    // The calls with a body are optional: without an override they do nothing, or answer false.
    virtual void showToast(const std::string&) {}
    virtual void showTestToast(const std::string&) {}
    virtual void showTipsDialog(const std::string&) {}
    virtual void requestPermission(const std::string&) {}
    virtual void SetParamJson(int32_t, int32_t, const std::string&) {}
    virtual bool getActivityPage() { return false; }

    void updateUserInfoResultCallback(const std::string& reply);
    void printNotImpl(const std::string& method);
};

// The facade's user object.
class User {
    DESCRIBED(User)
public:
    using Datas = IUser::Datas;

    // Makes the receiver "JavaCallback11" and starts the platform's account part.
    void Init();
    Ref<SDKCallbackInf> getInf() const;

    void updateUserInfo(const std::string& nickname, const std::string& phone,
                        const NicknameCallback& callback);
    void delMails(const std::string& mailIds, const NicknameCallback& callback);
    // WQZSDK asks this before its typed readers: true leads to the getters below, false to the
    // table of package values.
    bool hasRemoteParam(const std::string& key);
    std::string getRemoteStringParam(const std::string& key, const std::string& defaultVal);
    bool getRemoteBooleanParam(const std::string& key, bool defaultVal);
    int64_t getRemoteLongParam(const std::string& key, int64_t defaultVal);
    double getRemoteDoubleParam(const std::string& key, double defaultVal);
    std::string getCountryCode();
    std::string getLanguage();

    std::string getNickName();
    std::string getChannelId();
    std::string getUid();
    void getAdPage();
    void showMailDialog();
    int32_t getNeverReadMailNum();
    void getMailList(const CallBack_Void_S& callback);
    std::string getHelp();
    std::string getAbout();
    void jumpToFBPage(const std::string& url);
    void sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks);
    void shareFackbook(const CallBack_Void_B& result, const std::string& imagePath);
    void showActivityDialog();
    void jumpToGP();
    void showGoogleReviewPage();
    void sendJoinGroupPageShow();
    bool isInstallFB();
    void exitGame();
    void uploadRankScore(int32_t score, const CallBack_Void_S& callback);
    void getRankData(const CallBack_Void_S& callback);
    void sendFBEvent(const std::string& eventName);
    void sendFBEvent(const std::string& eventName, const Datas& datas);
    void sendFBEvent(const std::string& eventName, double value);
    void showToast(const std::string& msg);
    void showTestToast(const std::string& message);
    void requestPermission(const std::string& name);
    void showTipsDialog(const std::string& msg);
    void SetParamJson(int32_t score, int32_t levelMax, const std::string& itemStr);
    bool getActivityPage();

private:
    Ref<SDKCallbackInf> callback;
};

// Somebody's profile elsewhere.
struct ThirdUser {
    std::string id, name, gender, locale, avatar;
    int32_t score = 0;

    static std::shared_ptr<ThirdUser> Parse(const std::string& json);
    std::string ToString() const;
};

}
