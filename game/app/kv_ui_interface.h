#pragma once

#include "game/core/types.h"
#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine::scene {
struct Loading;
}

namespace game {

class UIInterface;

// Between the screens and the running game: the screens find the game's interface, the run's values, revivals
// and changes of scene here; the game reaches the run's display.
class KVUIInterface : public Component {
    DESCRIBED(KVUIInterface)
public:
    static inline Ref<KVUIInterface> instance;

    std::shared_ptr<UIInterface> mInf; // never none once this has come up
    int32_t SelectRoleId = 0;          // the hero's item
    int32_t loadScene = 1;             // 1 in the menus, 2 from a run's loading on
    std::shared_ptr<engine::scene::Loading> async;
    int32_t acquiredToyCardDistance = -1;
    int32_t disCheck = 1;
    bool isPre1000 = true;
    bool isTestPet = false;

    void SetUIInterface(std::shared_ptr<UIInterface> inf);
    int32_t AcquriedToyCardDistance() const { return acquiredToyCardDistance; }
    void setAcquriedToyCardDistance(int32_t value) { acquiredToyCardDistance = value; }
    int32_t DisCheck() const { return disCheck; }
    void setDisCheck(int32_t value) { disCheck = value; }
    bool IsPre1000() const { return isPre1000; }
    void setIsPre1000(bool value) { isPre1000 = value; }
    bool IsTestPet() const { return isTestPet; }
    void setIsTestPet(bool value) { isTestPet = value; }
    void ShowTestPetPanl();
    void SelectRole(int32_t roleId) { SelectRoleId = roleId; }
    int32_t GetSelectedRoleId() const { return SelectRoleId; }

    // --- changes of scene
    void GotoGameScene();
    void GoToLevelModelScene();
    // 0 the hero hub after a run, 1 the hub after a pause, 2 activities, 3 the title; others leave that to
    // the caller.
    void GotoMenuScene(int32_t menu_map_activity_select, bool PlayBGM);
    // At once, unless that scene is still on its way.
    void WhenInMenuScene(const CallBack_Void& action);
    float GetGameLoadProgress();
    float GetLevelLoadProgress();
    int32_t getLoadScene() const { return loadScene; }

    // --- the run's values; "WithAdd" is with the player's bonuses, "Add" is the bonus alone
    int32_t GetPlayerSingleRoundCurrency(ItemID type);
    int32_t GetPlayerSingleRoundCurrencyWithAdd(ItemID type);
    int32_t GetPlayerSingleRoundCurrencyAdd(ItemID type);
    int32_t GetPlayerSingleRoundCurrencyWithoutEncode(ItemID type);
    void AddPlayerSingleRoundCurrency(ItemID type, int32_t num);
    int32_t GetRuntime();
    std::string GetPlayerRunTime(); // "01:02:05"
    int32_t GetPlayerRunScore();
    int32_t GetPlayerRunDistance();
    int32_t GetPlayerRunScoreWithAdd();
    int32_t GetPlayerRunScoreAdd();
    int32_t GetPlayerDebris();
    int32_t GetItemTotalCount();
    int32_t GetNextCardDistance();

    // --- revivals
    bool CanFreeResurrect();
    bool isFirstFreeResurrect();
    int32_t getResurrectCost(); // diamonds
    // Once it is paid for, or free.
    void PayPlayerResurrection(bool force);
    void PlayerResurrection();

    // --- the run's state
    // Did it pause?
    bool PauseGame();
    void ResumeGame(bool isResumeMusic);
    // Leaves the display as it is.
    void ResumeGameSimple(bool isResumeMusic);
    void SaveGameStateAndPause();
    void ReverseGameState();
    bool IsGameRunState();
    bool IsGamePause();

    // --- for the game: the run's display
    void OnPlayerHurt(int32_t health);
    int32_t getRoleBlood(int32_t roleID);
    int32_t GetPlayerMaxHealth(int32_t roleId) { return getRoleBlood(roleId); }
    void SetEnemyPosition(Vector3 enemyPosition, int32_t distance);
    void SetEnemyPosition(int32_t distance);
    void SetIsShowEnemy(bool isShow);
    Vector3 GetEnemyPosition() const { return {}; }
    // A mark to tap, at a place in the world.
    void CreateClickItem(Vector3 createPosition, int32_t id, float lifeTime);
    void TapClickItem(int32_t id);
    void ShowBlankView(float time);
    void ShowBlackView(float time);
    void ShowWaterView(float time);
    void HidePropInGameRun();
    void UsePrivilege();
    void ShowTrail(Vector3 position, int32_t trailId);
    void SetPropInfo(const std::string& spriteName);

    // --- heroes, by index or item
    void StartRelay(int32_t id);
    void ResetRoleView(int32_t id);
    void UnlockRole(int32_t roleId, bool sendLog);
    bool IsRoleUnlock(int32_t roleId);
    bool IsAllRoleUnlock();
    int32_t GetRoleLevel(int32_t roleId);
    bool IsAllRoleUpgradeToMax();
    int32_t GetRoleMaxLevel() const { return 5; }
    int32_t GetRolesNum() const { return 5; }
    void UpgradeRole(int32_t roleId);
    void UpgradeMax(int32_t roleId);
    bool IsDrevan(); // not in the menus
    Ref<SceneObject> GetMaxRoleModel();
    Ref<SceneObject> GetBoatModelByLevel(int32_t level);

    bool ShowTipUI(bool IsWin);
    bool IsMute();
    void setIsMute(bool value);
    int32_t GetTopDepth();
    void PlayPlayerAni();
    Routine PlayPlayerAnim();
    void PlayPetAnim(int32_t petId);
    Routine doPlayIdleAni(int32_t petId);
    Routine PlayNeedPetAnim();
    void PayUnlockRole(int32_t, bool) {}

protected:
    void onWake() override;

private:
    Routine LoadGameScene();
    Routine LoadLevelScene();
    Routine ReturnToMenuScene();
    Routine AwaitMenuScene(CallBack_Void action);
    Routine ShowMenu(int32_t menu, bool withMusic);
    static void OpenMenu(int32_t menu);
    static void CountDeliveryReward();

    bool isReturning = false; // to the scene with the menus
};

}
