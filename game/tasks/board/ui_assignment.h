#pragma once

#include "game/ui/panels/panel.h"

namespace game {

struct Cost;

enum class PayType : int32_t { coin, diamond, ADS };
ENUM_NAMES(PayType)

// A price of the task board.
struct PayItemTask {
    DESCRIBED(PayItemTask)
public:
    PayType payType = PayType::coin;
    int32_t payprice = 0; // a video has none

    Cost cost() const;
};

// The task board, before the map of the deliveries: the next one can be made at once, each pays, others can
// be had, and from here the runner leaves.
//     UIAssignment::Show(startRun, true);
class UIAssignment : public Panel<UIAssignment> {
    DESCRIBED(UIAssignment)
public:
    static constexpr char c_name[] = "UIAssignment";

    static inline bool isTavikAnimationOver = false; // all deliveries are handed out
    static inline bool isNewday = false;             // the day's word about videos is due

    bool isShowStartButton = true;
    CallBack_Void startGameCallback;           // starts the run; without a start button: is told of the end
    std::vector<PayItemTask> payitemDelivered; // by deliveries made
    PayItemTask payRefresh;
    PayItemTask NoADSRefresh, NoADSDeliver; // without videos
    float initialIntervalTime = 10;         // seconds until something is said
    float _intervalTimes = 0;
    bool isPlayWaitSound = false; // the greeting is over

    Ref<engine::Text> lblStart;
    Ref<SceneObject> ObjRefreshMission, BtnRefresh, btnDelivered;
    Ref<engine::Image> deliveredImg, refreshImg;
    Ref<engine::Text> deliveredTxt, refreshTxt;
    Ref<SceneObject> deliveredADS, refreshADS;
    std::vector<Ref<SceneObject>> collectButtonList; // one for each delivery
    Ref<SceneObject> startButton, downloadDataButton;
    Ref<SceneObject> downPage; // offers the download, once
    Ref<engine::Text> downpageTextTip;
    Ref<SceneObject> collectTransParent; // over the list of cities

    static void Show(const CallBack_Void& callback, bool ShowStartButton);
    static int32_t getADSPos() { return -15; } // of its videos
    // The pack to offer who lacks so many coins (0) or diamonds.
    static int32_t GetrequestCountByCha(int32_t type, int32_t shortfall);
    void Refresh();
    void RefreshButton();
    void RefreshProgressBar();

    void OnClickStartGame();
    void OnClose();
    void OnclickRefreshTask();
    void OnclickComplete();
    void OnClickCollectScore1() { Collect(0); }
    void OnClickCollectScore2() { Collect(1); }
    void OnClickCollectScore3() { Collect(2); }
    void OnClickHaveToCity();
    void OnClickDownloadData();
    void OnclickDownAllData();
    void OnclickCloseDownPage();
    void SetisTavikAnimationOver() { isTavikAnimationOver = true; }

protected:
    void onEnabled() override;
    void onFrame() override;
    void onDisabled() override;

private:
    void init(const CallBack_Void& callback);
    static std::vector<std::string> missingPacks();
    void OfferDownload();
    Routine Appear();
    Routine Greet();
    void RefreshBtnPrice();
    bool isWaitingForTavik() const; // and says so
    void Pay(const PayItemTask& price, int32_t objectItem, void (UIAssignment::*then)());
    void RefreshCallback();
    void DeliveredCallback();
    void AfterPayment();
    void Collect(size_t task);
    void HideDownPage() { downPage->setActive(false); }

    bool isPaying = false; // the answer is awaited, or has just come
    void EndPayment() { isPaying = false; }
};

}
