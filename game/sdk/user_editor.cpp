/*
 * Plays the account side in the editor, so that the game runs without a device. Plain questions
 * get constants, requests for sharing and ranking call their callback before they return, and
 * remote parameters give the caller's default. Only nickname changes, the mail list and mail
 * deletion leave the class: they go through TestHelper::invoke with the platform's name, and their
 * answers come back through a lambda or the caller's callback.
 */
#include "game/sdk/bridge/test_helper.h"
#include "game/sdk/user.h"
#include "game/sdk/wqz_control.h"

namespace game {

// Fixed answers; some questions go to the editor's test module.
class User_Editor : public IUser {
public:
    void doInit(const Ref<SDKCallbackInf>&) override {}
    std::string getNickName() override { return "pc"; }
    std::string getChannelId() override { return "9999999"; }
    std::string getUid() override { return "123456789"; }
    std::string getHelp() override { return "help_pc"; }
    std::string getAbout() override { return "about_pc"; }
    std::string getCountry() override { return "CN"; }
    std::string getLanguage() override { return "ZH"; }
    int32_t getNeverReadMailNum() override { return 1; }
    bool isInstallFB() override { return true; }

    void getAdPage() override {}
    void showMailDialog() override {}
    void jumpToFBPage(const std::string&) override {}
    void showActivityDialog() override {}
    void jumpToGP() override {}
    void showGoogleReviewPage() override {}
    void sendJoinGroupPageShow() override {}
    void exitGame() override {}
    void sendFBEvent(const std::string&) override {}
    void sendFBEvent(const std::string&, const Datas&) override {}
    void sendFBEvent(const std::string&, double) override {}

    // Answers inside the call, so the caller must have its state ready before asking.
    void sendGameRequest(const std::string&, const CallBack_Void_I& callbacks) override { callbacks(1); }
    void shareFackbook(const CallBack_Void_B& result, const std::string&) override { result(true); }
    void uploadRankScore(int32_t, const CallBack_Void_S& callback) override { callback(""); }
    void getRankData(const CallBack_Void_S& callback) override { callback(""); }

    std::string getRemoteStringParam(const std::string&, const std::string& defaultVal) override {
        return defaultVal;
    }
    bool getRemoteBooleanParam(const std::string&, bool defaultVal) override { return defaultVal; }
    int64_t getRemoteLongParam(const std::string&, int64_t defaultVal) override { return defaultVal; }
    double getRemoteDoubleParam(const std::string&, double defaultVal) override { return defaultVal; }

    void updateUserInfo(const std::string& nickname, const std::string& phone) override {
        // The phone is added only when given: nickname "Ann" with an empty phone sends the
        // nickname alone.
        Datas datas{{"nickname", nickname}};
        if (!phone.empty()) datas["phone"] = phone;
        // The lambda holds this, so the object must outlive the request; WQZControl keeps it in a
        // function static.
        TestHelper::invoke("updateUser", WQZControl::platName(), datas,
                           [this](const std::string& reply) { updateUserInfoResultCallback(reply); });
    }
    void getMailList(const CallBack_Void_S& callback) override {
        TestHelper::invoke("getMailList", WQZControl::platName(), {}, callback);
    }
    bool delMail(const std::string& mailIds, const std::string& objectName,
                 const std::string& methodName) override {
        // The lambda copies the names and looks the object up when the reply comes, because it may
        // have been destroyed by then; in that case the reply is dropped.
        TestHelper::invoke("delMails", WQZControl::platName(), {{"mailIds", mailIds}},
                           [=](const std::string& reply) {
                               if (SceneObject* object = SceneObject::find(objectName))
                                   object->send(methodName, reply);
                           });
        // Only says that the request was made; its result goes to the object's method.
        return true;
    }
};

std::unique_ptr<IUser> makeUser_Editor() {
    return std::make_unique<User_Editor>();
}

}
