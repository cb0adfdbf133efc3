#pragma once

#include "game/app/types.h"
#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

#include <map>

namespace engine {
class Text;
class TweenAnimation;
}

namespace game {

class ButtonPayConfig;
class GuidManager;
class MapItemUISpecial;
class PackageConfigUI;
class RoleAttr;
class TutorialPointer;
class UIEquipmentToUnlockRole;
class UIMaskHide;
class UIModelShow;
class UIPackageHelper;
class UIPositionPoint;
class UIProperty;
class UITextAdd;
class UITimer;

// The hero hub: one hero a page, before their stage; from here they are unlocked, tried and improved, and
// runs begin.
//     UIMain::Show(true, -1, RoleAni::Select, true, false);
class UIMain : public Panel<UIMain, ItemScreen> {
    DESCRIBED(UIMain)
public:
    static constexpr char c_name[] = "UIMain";

    static inline CallBack_Void _MissionEndCallback; // called once, when the hub is next shown
    static inline RoleAni m_roleAni = RoleAni::None; // that the hub last asked for

    int32_t m_roleIndex = 1;              // the page; 0 is the hero's gift pack
    bool m_isUpgrade = false;             // the upgrade view is open
    bool m_isCancel = false;              // the hub changed the hero on its own
    std::map<int32_t, bool> adBoxTypeDic; // kinds of ad box on offer
    // Of each hero: when the controls come back, and when the hero speaks and laughs, as a share of the
    // entrance.
    std::vector<float> m_selectRoleTimes, m_selectRoleMusicRatio, m_jumpMusicRatio;

    // --- guidance
    Ref<TutorialPointer> _pointer;
    std::vector<Ref<SceneObject>> UITutorialTarget; // one a step
    Ref<GuidManager> m_guid;
    Ref<SceneObject> UpgradeGuidFinger, PkTurialFinger, UpgradeGuidFingerInner, BoxMask, BoxFinger,
        BoxTutorialObj, BoxObj, firstGameShowNode;
    std::vector<Ref<SceneObject>> firstObjectPackageHide; // until the first lesson is over
    std::vector<Ref<SceneObject>> m_listAfterLessons;     // until all of them are
    std::vector<Ref<SceneObject>> EngHideConmpoent;       // not in English

    Ref<MapItemUISpecial> m_mapSpecail;

    // --- pages
    Ref<UIPositionPoint> m_postionPoint;
    Ref<SceneObject> m_buttonSkipAni;
    std::vector<Ref<SceneObject>> m_ShowlistObj, m_ShowlistObjTutEnd; // hidden during the hero's entrance

    // --- prices
    std::string m_stringUnlock, m_stringQuickUpgrade, m_stringQuickReborn, m_stringUpgrade;
    Ref<ButtonPayConfig> m_buttonRoleUnlock, m_buttonIosUnlock, m_buttonUpgradeCenter, m_buttonUpgradeBottom,
        m_buttonQuickUpgrade;
    Ref<SceneObject> m_freeUseButton, m_objectUpgradeCenter, m_objectUpgradeBottom, m_objectUpgradeNormal;
    Ref<SceneObject> m_buttonSkill, m_buttonSkillSpecial;
    Ref<SceneObject> roleUpgradePay, roleUpgradeADIcon;
    Ref<SceneObject> GPTryUseBtn, AndroidTryuseBtn, btnJigsaw, m_useTip;

    // --- the upgrade view
    std::vector<Ref<engine::TweenAnimation>> m_listAniamtionToUpgrade, m_listAnimationToUnlock;
    std::vector<Ref<SceneObject>> m_listObjectToUpgrade,
        m_listObjectToUnlock; // shown while it is closed, open
    Ref<UIMaskHide> m_maskItem;

    // --- the hero
    Ref<UIProperty> m_property, m_propertyNext, m_propertyTop;
    Ref<SceneObject> m_objectMax;
    Ref<UIEquipmentToUnlockRole> m_equipmentToUnlockRole;
    std::vector<Ref<engine::Text>> m_textItemName, m_listAdditionDescritpion;
    std::vector<Ref<engine::Image>> m_imageItemGrade;
    Ref<SceneObject> m_objectFightingUpgrade, m_objectFightingUnlock;
    Ref<UITextAdd> m_textFighting;

    // --- packs and side offers
    std::vector<Ref<SceneObject>> m_objectPackageHide; // on heroes' pages only
    Ref<UITimer> m_timerPackage;
    std::vector<Ref<UIPackageHelper>> m_packageList; // one of them shows
    Ref<SceneObject> petBtn, pkRaceButton, luckWheelBtn, dailyAdButton, DownLoadBtn1, DownLoadBtn2,
        activeButton, shareButton;
    Ref<engine::Text> textTimeCount;
    Ref<SceneObject> CommonVideoBtn, CommonVideoBtnConner;

    // The page, or -1 for the current hero's. isShowUnlock: a hero who isn't owned may show up instead.
    static void Show(bool isShowUnlock, int32_t index, RoleAni roleAni, bool isSkipAnim, bool isUIGameover);
    static void Hide();
    static int32_t s_roleItemID(); // the hero on the page, else the current one

    void Refresh(bool isModel, bool isRefreshMusicLock);
    void SetTime(float time); // into the hero's entrance
    void close(const CallBack_Void& callback, bool isStopBroadCast);
    void RefreshModel();

    // --- doors
    void OnClickPreviousRole();
    void OnClickNextRole();
    void OnClickSkipSelectAni();
    void OnClose();
    void OnClickRoleChange();
    void OnClickWing();
    void OnClickEquipment();
    void OnClickSkill();
    void OnClickPet();
    void OnClickMechPlane();
    void OnClickBackpack();
    void OnClickCommpanioMain();
    void OnClickMech();
    void OnClickShip() {}
    void OnClickPackageRole() {}
    void SaveRoleData() {}
    void OnConfirmDownloadRoleCallBack(bool) {}

    // --- into a run
    void OnClickStartGame();
    void StartGameClick();
    void OnclickStartPKRun();
    void OnCllickTurnbased();
    void OnClickTask();
    void OnClickMap();
    // Calls back when the hero may run; else says why not, or shows another one.
    void checkRoleAvailable(const CallBack_Void& call);
    bool CheckRoleModel(int32_t mCurRoleID);
    void SaveRoleUIData();
    void SimpleStartGame();
    void StartGame();
    void StartPKGame();
    void RefreshLoadRole();
    static void callback_turnbased();

    // --- unlock, try, improve
    void RefreshRolePayButton();
    void RefreshUpgradeObject();
    void SetUpgrade(bool isUpgrade);
    void CloseUpgrade(); // the view, with its motion
    void RefreshObject();
    void RefreshMask(bool isShow);
    void invoke_showUnlock();
    void OnClickUnlock();
    void OnClickPackageCheck();
    void OnClickUnlockFragment();
    void OnClickPuzzle();
    void OnclickGptryUseVideoBtn();
    void OnclickIosTryUseVideobtn();
    void OnClickToUpgrade();
    void OnClickRoleUpgrade();
    void OnClickQuickUpgrade();
    void BuyCallback(bool isSuc);
    void callback_buyRole(bool isOK);
    void OnResult(bool isSuc); // of the video that pays for a trial

    // --- side offers
    void Offer(const CallBack_Void& show); // one after the other, whenever nothing lies over the hub
    void ShowADBoxUI();
    static void ShowDailyAdUI();
    static void ShowSevendayUI();
    void OnClickDailyAdReward();
    void OnClickLuckWheel();
    void OnClickActivePanel();
    void OnClickActivities();
    void OnClickshowTVVideo();
    void OnclickVideoBox();
    void OnclickIosFreeVideobtn();
    void OnclickGpFreeVideoBtn();
    void OnclickCommonFreeVideoBtn();
    void ShowSuperGift();
    void ShowUIShareFaceBook();
    void ShowFeedBack();
    void OnclickUIRank();
    void OnclickPkRank();
    void showHighScoreUI();
    void OnClickPackgeRoleLog();
    void OnClickPackgePembaLog();
    void OnClickPackgeTarroLog();
    void OnClickPackgeMechLog();
    void OnClickEquipmentToUnlockRoleLog() {}

    // --- guidance
    int32_t TutorialState() const;
    void setTutorialState(int32_t value); // only grows
    void OnRefreshTutorial();
    void OnSetTutorialPet(bool isShow);
    void HideUiPointer();
    void ShowUiPointer(Ref<SceneObject> target, Vector2 offset);
    void ShowPointer(Vector2) {}
    void refreshBoxTutorial();
    void RefreshFingers();
    void OnclickBoxMask();
    void UIBoxTutorialEnd();
    void OnclickTutotialBox();
    void OnClickPkButtonTutotial();
    void initGuid();
    static bool s_isGuid();
    static void setIsGuid(bool value);
    bool isFirstUpgradeGuid() const;
    void setIsFirstUpgradeGuid(bool value);

    // --- store packs
    bool isAnyDataNotDownload();
    void OnClickDownloadData();

    bool isKivo();
    static float s_randomShow();
    static std::string GetCountry();
    static Ref<UIModelShow> m_model();
    static bool isThirdDay();

    std::shared_ptr<RoleAttr> roleAttr();       // on the page; none on page 0
    std::shared_ptr<PackageConfigUI> package(); // the hero's gift pack
    void RefreshItemMask(bool isUpgrade);       // fighting power
    void ShowBanner();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
    void onLateFrame() override;
    void onLevel(int32_t itemID) override;
    void OnSlider(bool isBack) override { isBack ? OnClickPreviousRole() : OnClickNextRole(); }

private:
    void init(int32_t page, bool isSkipAnim);
    static int32_t RoadBox();
    static void AskForRating();
    void ShowNextOffers();
    static int32_t PageOfAssistant(); // of the last run, who isn't owned; else -1

    // --- what the page shows
    void RefreshProperties();
    void RefreshName();
    void RefreshDescription();
    void RefreshPackage();
    void ChoosePackage();
    void initTime();
    void TurnPage(int32_t page);
    void SwitchHero(int32_t page); // the stage follows
    void ShowHero(int32_t itemID); // the hub's own choice
    void OnCount(int32_t itemID);  // of any item
    void ShowGifts();              // on the stage

    // --- the hero's entrance
    void ShowObject() { ShowControls(true); }
    void HideObject() { ShowControls(false); }
    void ShowControls(bool isShown);
    void FollowEntrance();
    void DoubleClick();
    void Speak(bool isEntering);
    void RefreshActivity();

    // --- unlock, try, improve
    void BeginTrial(const std::shared_ptr<RoleAttr>& hero);
    void ShowUpgradeFace(bool isVideoReady); // what the next level takes: a video, or its price
    void UpgradeByOne(const std::shared_ptr<RoleAttr>& hero);
    void SwapFighting(); // the figure rolls in and out with the view

    std::shared_ptr<RoleAttr> _roleAttr;
    std::shared_ptr<PackageConfigUI> _package;
    std::vector<CallBack_Void> offers_; // that wait
    bool isSkipAnim = false;            // once
    bool isJustShow = false;
    bool hasGifts = false;                         // the stage doesn't show them yet
    int32_t newHero = 0;                           // among them
    float UIChangeTimer = 0;                       // since it was shown
    float m_time = 0;                              // into the entrance
    double t1 = 0;                                 // of the last press
    float m_waitTime = 0;                          // without anything happening
    bool m_musicLock = false, m_musicJump = false; // the hero has still to speak, to laugh
};

}
