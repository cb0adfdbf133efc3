/*
 * Declares the panel that shows a run and the static entry points through which other code reaches
 * it. Show brings it up and runs init, which stores the mode in m_type; initUI then works out from
 * mode and level which parts are visible. After that onFrame pulls the values that change
 * constantly, while coins and upgrades arrive as events. Flags such as iscollectEnergy and
 * isMissionCity decide which of the pulls still run.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/run/types.h"
#include "game/ui/localisation/auto_fit_language.h"

namespace engine {
class Animator;
class Camera;
class ClipPlayer;
class Slider;
class TweenAnimation;
}

namespace game {

// Named only, because the members hold these types through Ref or shared_ptr or take them by
// reference. A source file that uses one has to include its header.
class GameRunPropUI;
class GameRunRelay;
class GameRunSkillUI;
class GameRunWordUI;
class Item;
class ModelLevelMessage;
class RoleAttr;
class UILevelStar;
struct GameEvent;
struct Game_EquipmentProperty;
struct Quest;

// The display of a run, the panel "GameRunPanel": score, coins, health, quests, pause. It asks for its values
// itself.
class GameRunUI : public AutoFitLanguage {
    // Goes with the DESCRIBE list in game_run_ui.cpp, where members are entered by name.
    DESCRIBED(GameRunUI)
public:
    // Show, Hide and initBufferPool all pass this name to the UIManager, so it must match the
    // panel's.
    static constexpr char c_name[] = "GameRunPanel";
    // Null until the panel has woken for the first time.
    static inline Ref<GameRunUI> instance;
    // Static, so it can be set while there is no panel. Values below 1 mean arrived.
    static inline int32_t m_surplusDistance = 0; // to the delivery

    // init shows exactly one of the two: RaceUI in a PK race, otherwise NormalUI.
    Ref<SceneObject> NormalUI, RaceUI;
    // Each holds the distance run as a share of the road's length. The handles of the NPC sliders
    // carry the rivals' faces.
    Ref<engine::Slider> PlayerIconSlider, NPC1IconSlider, NPC2IconSlider; // of a PK race
    // At 0 the energy share stays 0 and the bar never counts as full.
    int32_t MaxCollectEnergy = 0;
    // Takes the place of energyBar once the energy is full, until OnclickSpeedUp swaps them back.
    Ref<SceneObject> FullEnergy;
    Ref<engine::Slider> energyBar;
    // True while energy is still being gathered. RefreshEnergyBar clears it at a full bar, which
    // stops the polling in onFrame; OnclickSpeedUp sets it again.
    bool iscollectEnergy = true;
    bool isRelay = false;
    Ref<GameRunPropUI> m_propUI;
    Ref<GameRunSkillUI> m_skillUI;
    Ref<SceneObject> m_objectUI;
    Ref<SceneObject> m_objectPause; // without it no pause
    Ref<engine::Text> m_textScore, m_textCoins;
    // Both are given the same count, so it does not matter which one the mode shows.
    Ref<UILevelStar> m_bloods, m_PKbloods;
    Ref<SceneObject> missionViewS, missionCollectViewS;
    // Set by init before initUI, which reads this and not the stored game mode.
    int32_t m_type = 0; // a GameModel
    Ref<SceneObject> m_objectBlackBackground;
    // Hidden in turn-based runs, shown in the other known modes.
    std::vector<Ref<SceneObject>> m_listObjectOther;
    Ref<engine::Animator> m_animatorPet;
    Ref<engine::Image> m_iamgeRole, m_PKiamgeRole;
    Ref<GameRunWordUI> m_gameRunWordUI;
    Ref<GameRunRelay> m_gameRunRelay;
    Ref<engine::TweenAnimation> BtnSkillPet, BtnSkillMech, BtnSkillSkill;
    Ref<SceneObject> missionTips;
    Ref<engine::Text> RunningDistance;
    Ref<SceneObject> RunningDistanceTitle;
    // Decided by ShowSurplusDistance. While it is true, onFrame rewrites the distance.
    bool isMissionCity = false;
    std::string NameKeyDelivered, NameKeyMeter;
    Ref<SceneObject> PauseBtn, m_objectParticle;
    bool m_isBack = true;
    // The cache behind m_roleAttr(). Read it through that method, or it may be null or belong to
    // the previous hero.
    std::shared_ptr<RoleAttr> _roleAttr;

    // --- run quests, chest boxes, fragments
    std::vector<std::shared_ptr<Quest>> curQuestPool;
    // May be null, and missionViewS is then hidden on enabling.
    std::shared_ptr<Quest> curQuest;
    Ref<engine::Text> questDesc, questSlider;
    Ref<engine::Slider> questShowSlider;
    float startValue = 0, curValue = 0;
    Ref<engine::Image> boxFly;
    Ref<SceneObject> boxInitPos, boxTargetTrans;
    float moveDura = 0;
    Ref<engine::TweenAnimation> DTBoxShow;
    std::vector<Ref<SceneObject>> BoxFlag;
    Ref<engine::Text> BoxNum;
    Ref<SceneObject> BoxEndValue, BoxStartValue;
    Ref<SceneObject> FlyBox;
    // Local coordinates, taken when the panel wakes.
    Vector3 flyboxInitPos;
    Color fullColor;
    Ref<engine::Image> FullChangeColor1, FullChangeColor2;
    Ref<SceneObject> CollectImg, targetBell;
    int32_t curFragmentCount = 0;
    Ref<engine::Text> curFragmentCountText;

    // --- the assisting hero, by index
    int32_t recordHelpRoleIndex = 0;
    Ref<engine::Image> helpRoleImage;
    Ref<engine::TweenAnimation> HelpRoleAnimation;
    std::vector<Ref<engine::TweenAnimation>> HelpRoleAnimationList;
    Ref<engine::ClipPlayer> testanimation;
    int32_t curGameHelpTimes = 0;
    int32_t testcurGameFirstHelpRoleIndex = -1;
    CallBack_Void m_callback;

    // Runs init each time, so the game mode must be set before the call.
    static void Show();
    static void Hide();
    // Makes the panel before the run.
    static void initBufferPool();

    static int32_t SurplusDistance() { return m_surplusDistance; }
    static void setSurplusDistance(int32_t value) { m_surplusDistance = value; }
    // Never none.
    static std::shared_ptr<Game_EquipmentProperty> s_equipmentProperty();
    static Ref<engine::Camera> UICamera();
    static bool s_isRunFirst();
    static void setS_isRunFirst(bool value);
    // May be null. The result follows the current role, so don't hold it across a change of hero.
    std::shared_ptr<RoleAttr> m_roleAttr();
    std::shared_ptr<ModelLevelMessage> m_levelMessage();
    float GetRoleAttrBlood();
    int32_t getType() const { return m_type; }

    void init();
    // Relies on m_type; called alone, it lays the panel out for the mode of the last init.
    void initUI();
    void Refresh() { RefreshBloods(-1); }
    // -1: all.
    void RefreshBloods(int32_t number);
    // Takes the health that is left, not the damage. Turn-based levels ignore it.
    void OnPlayerHurt(int32_t tcurLife);
    void RefreshCollectCoin();
    void RefreshEnergyBar();
    void OnclickSpeedUp();
    bool UseSkill();
    void SetMechaEndCDTime();
    // m_gameRunRelay must be assigned.
    void ShowRelay(CallBack_Void callBack);
    void SetWordMessage(const std::string& word);
    // True is only a wish: a PK race, a missing or finished task, or a road already delivered
    // keeps the distance hidden.
    void ShowSurplusDistance(bool isShow);
    void UpdateDistace();
    void UpdateScore();
    void setObjectUI(bool isActive);
    void SetPauseVisible(bool isCouldPause);
    void HidePauseUI();
    void HideAllUI();
    void HideAllUIExcludeTarget();
    // Out of sight, but not closed.
    void setVisibleForGame(bool isVisible);
    bool isVisibleForGame();
    // Calls back once the run has paused, if it can.
    void Pause(CallBack_Void callback);
    void PauseSimple(CallBack_Void callback);
    void OnClose();
    void objectShow(Ref<SceneObject> obj);
    void objectHide(Ref<SceneObject> obj);
    void OnClickSkillPetLog();
    void OnClickSkillMechLog();
    void OnCickSkillRoleLog();
    int32_t GetTaskCompleteNum();
    static int32_t getPassiveSkillID() { return -1; }
    // Either empty or nine values from 1 to 3 in random order.
    std::vector<int32_t> fromUI_getDropCalls();
    // Both handlers are registered in onEnabled. This one ignores its arguments and reads the
    // total anew; the other needs an ItemUpgradeEvent.
    void OnCollectionCoinEvent(const engine::Value& sender, const GameEvent& evt);
    void OnRoleUpgradeEvent(const engine::Value& sender, const GameEvent& evt);

    void NextQuest();
    static void SetMissionGroup();
    void ResetSomeValue();
    void InitVal();
    void RefreshCurQuestData();
    void ResetCurQuestStartData();
    // onFrame calls this with curQuest as it is, so quest can be null.
    void CheckQuestComplete(std::shared_ptr<Quest> quest, float value);
    void OnBoxStartFly();
    void ShowBoxProgress(bool isShow);
    void RefreshBox();
    void SetBoxFlag(int32_t number);
    void ShowBoxFull();
    void ShowBoxProgressOnComplete();
    void ResetFlyBox();
    void OnShowChrisShoesFly(Vector3 screenPosition);

    // Chooses who will assist.
    int32_t GetHelpRoleIndex();
    // Shows them; calls back with their index.
    void RandomHelpRole(engine::Delegate<void(int32_t)> callback);
    int32_t curGameFirstHelpRoleIndex() const { return testcurGameFirstHelpRoleIndex; }
    void setCurGameFirstHelpRoleIndex(int32_t value) { testcurGameFirstHelpRoleIndex = value; }
    void ResetHelpRoleData();
    void OnHelpRoleShown();
    void HideHelpRole();
    void game_showPetRelay(CallBack_Void callback);
    void callback_petRelay();
    void callback_petRelay1();

    // --- told by the game, and only logged
    void switchRole();
    void ShowWaterAnima(float time);
    void ShowTargetEnemy(int32_t distance);
    void ShowTargetEnemy(Vector3 position, int32_t distance);
    void PlayBingGanAni(const std::string& text);
    void ShowGold50(Ref<SceneObject> obj);
    void ShowRandomMissionAward(int32_t type);
    void ShowBlankView(float time);
    void ShowBlackView(float time);
    void SetTrail(Vector3 position, int32_t trailId);
    void PlayBoxAni();
    void HideCombo();
    void SetPropInfo(const std::string& spriteName);
    void SetEnemyShow(bool isShow);
    void CreateClick(Vector3 position, int32_t id, float time);
    void ClickTheItem(int32_t id);
    void showEndlessTargetRed(int32_t amount);
    void syncEndlessRed();
    void ShowUsePetSkill();
    void showUIPoint();
    void ShowEndlessTarget();
    void ShowBrokenSmoke();
    void SetSkillBtnvisiable(bool isVisible);
    void SetBufferBtnVisiable(bool isVisible);
    void HideProp(bool isHide);
    void showEndlessTargetCalls(int32_t amount);
    void ShowTargetPanel(bool) {}
    void ShowCombo(ComboType, int32_t, int32_t, int32_t) {}
    void refreshRedPaper() {}
    void InitCurGameQuestList() {}

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
    void onPaused(bool isPaused) override;

private:
    // Of the display; which of them a mode has is said in initUI alone.
    struct Parts {
        // All false by default, so ShowParts({}) hides everything and initUI names only what it
        // wants. A new part should start as false too.
        bool skills = false, props = false, top = false, pause = false;
    };
    void ShowParts(Parts parts);
    void ShowLearnedSkills();
    void ShowRace();
    // Takes references because OnRoleUpgradeEvent has already ruled out null for both.
    void TakeUpgrade(const Item& item, const RoleAttr& hero);
    void ShowFragments();
    Routine FlashBoxes();
    void CollectHelpRoleTweens();

    CallBack_Void m_callbackHelpRole; // the assistant comes
    bool m_isHelpRoleReady = false;
};

}
