/*
 * Gathers in one component what the game asks of its servers and how their text replies come back
 * in. Requests such as UpdateNickName and shareWeiXin keep the caller's callback in a field, and a
 * separate method, IsNameOK or ShareoWXCallback, later reads the reply and calls it. Each such
 * field has room for one callback, so a new request takes the place of the one before. The
 * listeners and the mail event are static and therefore shared by every instance.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/server/mail_events.h"

#include "engine/base/json.h"

namespace engine {
// Used here only through Ref and shared_ptr, so a declaration is enough; code that touches their
// members includes the image header itself.
class RawImage;
class Texture;
}

namespace game {

class LanguageInf;

// What the game asks of its servers, and what they send: switches, rewards, mail, rankings, pages.
class QuorlinSDK : public Component {
    DESCRIBED(QuorlinSDK)
public:
    using OnGetServiceData = CallBack_Void_S;

    // Raised after each package list; the values are in ServerData and in the blackboard by then.
    static inline CallBack_Void OnGotPackageListData;
    // Gets true for a login that worked; LeShiLoginStatus can also report false.
    static inline CallBack_Void_B OnChannelLoginListener;
    // One object reused for each dispatch: a listener that keeps the pointer will see later counts
    // in it.
    static inline OnMailCountChangeEvent mMailCountEvent;

    int32_t appId = 0;
    std::string chanelId;                     // of the editor
    std::string testParamKey, testParamValue; // a switch for the editor
    // Set as soon as a list with status 1 or more arrives, before its tables are applied, so it
    // stays true even if reading them fails halfway.
    bool isSDKInitialized = false;
    OnGetServiceData getRankDataCallBack;
    CallBack_Void_B mUpdateNicknameCallback, mOnShareResult, OnActLogoLoadResult;
    // The image and the loaded picture may come in either order; whichever is first waits in these
    // fields for the other.
    Ref<engine::RawImage> texActLogo;
    bool isAutoFitActLogo = false;
    std::shared_ptr<engine::Texture> mTexLogoRes;

    // --- start
    void initSDK();
    void initAPI();
    void getPackageListData();
    std::string getChannelID();
    std::string getUid();
    std::string getNickName();
    engine::Value GetSDKJavaClass(); // none: nobody offers it any more
    static bool IsHaveInternet();
    void initLogFlag(const OnGetServiceData& callback);
    void openKefu();
    std::shared_ptr<LanguageInf> getLangugae();

    // --- package list
    void onGotPackageListData(const std::string& data);
    const std::vector<float>& getLotteryProbebility();

    // --- rankings
    void addRankData(int32_t score);
    void getGameRank(const OnGetServiceData& callBack);
    void onGotRankInfo(const std::string& data);
    void getBeatRat(int32_t score);
    void onGotBeatRat(const std::string& data);

    // --- rewards: {"status":"1","data":["1_2_100"]} with type, id and number
    void giveUserReward(const std::string& data);
    void addUserItem(const std::string& data);
    void AddItem(const std::string& data);
    void reduceUserItems(const std::string& value);

    // --- mail and name
    void GetNeverReadMailNum();
    int32_t getUnReadMailNum();
    void showMailDialogT(const std::string& linkType);
    // The return value only tells whether the request went out; the verdict on the name comes
    // through the callback.
    bool UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                        const CallBack_Void_B& callback);
    void IsNameOK(const std::string& res);

    // --- pages
    void SetParamJson();
    void showInitAd();
    void openOldRank(const std::string& data, const std::string& linkType);
    std::string getParamJson(const std::string& linkType);
    bool showActivityPage(bool autoAlertTip);
    void ShowLotteryPage();
    bool IsShowLottery();
    int32_t GetSignedDay() { return -1; }
    void myGoods() {}
    void jumpUserServerPage();
    void jumpUserprivacyPage();
    // {"pageName":…,"depth":…,"method":…,"param":{…}}
    void JumpIntoGameType(const std::string& data);
    void RegisterActLogo(const Ref<engine::RawImage>& texture, bool autoFit,
                         const CallBack_Void_B& onLoadResult);
    void activityIconPath(const std::string& imgPath);

    // --- friends and channels
    void shareWeiXin(int32_t score, const CallBack_Void_B& OnShareResult);
    void ShareoWXCallback(const std::string& data);
    void ShareToWechat(bool isShareFriend, const std::string& title, const std::string& desc,
                       const std::string& iconUrl, const std::string& shareUrl,
                       const CallBack_Void& successBack, const CallBack_Void& failBack);
    bool IsCanShareWX();
    void LeShiLoginStatus(const std::string& status);
    void LoginQHSuccess();
    void LoginAZSuccess();
    bool IsCMMM();
    bool IsCM();
    bool IsCU();
    bool IsCX();
    bool getIs360Channel();
    bool isBaiduChannel();
    bool IsOppoChannel();
    bool IsHuaweiChannel();
    bool IsVIVOChannel();
    bool is4399();
    bool isPPS();
    bool IsAliOS();
    bool isOperators();
};

}
