/*
 * Declares the class that lets the screens drive and question a game through UIInterface, without
 * including the game's own headers. Most groups follow a screen's path: the menus' stage, a run's
 * start and end, the PK race, skills, lessons. Many of the last members answer with constants
 * written in place, and their setters change nothing. Since the class has no fields, what one call
 * leaves for the next is kept in the game's singletons, such as Master's state.
 */
#pragma once

#include "game/app/ui_interface.h"

namespace game {

// The running game, for the screens. Holds nothing: any number of these are alike.
class DrevanUIGameInterface : public UIInterface {
    DESCRIBED(DrevanUIGameInterface)
public:
    // --- the stage behind the menus
    float normalizedTime() override;
    void MechUIExit(CallBack_Void callback) override;
    void OnClickMechChange() override;
    void OnClickRoleChange() override;
    void BackToCoverUI() override;
    void SkipDoCameraEffect() override;
    void SelectSceneCameraChange(bool isState) override;
    void ShowMechModelUI() override;
    Vector3 GetCityInfoUIPos() override;
    void ShowMainModelUI(RoleAni ani) override;
    void ShowSelectScene(bool isShow, CameraType type, bool isStrightShowTavik) override;
    void SetSelectBGScene(bool isShow) override;
    bool isUISelect() override;
    void CreatePet() override;
    void CreateMech() override;
    void PlayRoleAni(RoleAni ani) override;
    void ChangeAnimatorControl() override;
    void CreatRole() override;
    void SetHighScoreSceneActive(bool active) override;
    void SetGameOverResultScActive(bool active) override;
    void StartTask() override;
    void EndTask() override;
    // Accepted without effect, so a screen may call it for any object, null included.
    void PlayHumanAnima(Ref<SceneObject>) override {}
    void playHumanHello(Ref<SceneObject>) override {}
    void PlayChoiceAnima(int32_t petId) override;
    void PlayRoleChoiceAnima(int32_t aniId) override;
    void PlayNeedPetAni() override;
    void PlayRoleFailAnim() override;
    bool IsIdlePlaying(Ref<SceneObject> pet) override;
    void playIdleAni(Ref<SceneObject> obj, int32_t idle) override;
    bool isTouchPetAvilable(Ref<SceneObject> obj) override;
    void PreviewMechaInit(Ref<SceneObject> mecha, int32_t roleID) override;
    void PreviewMechaClose(Ref<SceneObject> mecha) override;
    void ShowSelectLevelUpEffect() override;
    void LoadAssetBundleResources(const std::string& packName,
                                  const std::vector<Ref<SceneObject>>& sceneObjects) override;

    // --- start, state and end of a run
    void StartLoadGame() override;
    void InitPKRun() override;
    void InitEndless() override;
    void overCg() override;
    // The definition ignores bl; callers can't choose between two behaviours with it.
    void createRoadAndRole(bool bl) override;
    // The number comes straight from the AssetManager, with no rounding or clamping on the way.
    float getLoadAssetPercent() override;
    // A constant, so a screen that waits for loading to end by asking this goes on at once.
    // Progress is told by getLoadAssetPercent.
    bool isAssetLoading() override { return false; }
    // Needs a GameControl, and in PK mode a GameOpenning too. The mode is read during the call, so
    // don't switch it before the run has ended.
    void EndGame() override;
    void OnClickRetreat() override;
    // Keep the answer: only after true does the pause belong to the caller, who should then be the
    // one to end it with ResumeGame.
    bool PauseGame() override;
    void ResumeGame() override;
    // Goes with ReverseGameState, one for one. Unlike PauseGame it pauses from any state and
    // reports nothing.
    void SaveGameStateAndPause() override;
    void ReverseGameState() override;
    bool IsGameRunState() override;
    bool IsGamePause() override;
    void Resurrection() override;
    bool setRelay(bool flag) override;

    // --- a PK race
    Ref<SceneObject> OnGetNpc(int32_t index, std::string& name) override;
    // EndGame calls this for a PK race, before the ready screen is closed.
    void DestroyAllNpc() override;
    Ref<SceneObject> GetPlayerTrans() override;
    std::vector<Vector3> GetNpcPos(Ref<SceneObject> npc, int32_t trackid) override;
    // The alpha is dropped, so fading the racers through this call leaves them as they are.
    void SetNPCShaderAlpha(float) override {}
    void SetPlayerPKReadyAni() override;
    void SetMainCameraEnable(bool isenable) override;
    void SetPkopeningActive(bool isactive) override;
    void OnPlayerEnergySpeedUp(float time) override;
    void PkRunShield() override;
    void ClearPkShield() override;
    void OnStartPKRunCamera_1(bool isreverse) override;
    void OnCameraBackToControl() override;
    float GetNPC1RunDis() override;
    float GetNPC2RunDis() override;
    float GetNPCRunTime(int32_t id) override;
    void CameraMoveToBehind() override;
    // Returned by value, so the caller may sort or change the lists without touching the race.
    std::vector<std::vector<int32_t>> getRankInfo() override;

    // --- skills and props
    bool isFly() override;
    bool isTransform() override;
    void setIsTransform() override;
    bool isChangeToMecha() override;
    bool UseProp(TypeProp type, float duration) override;
    std::string CanUseSkill(std::shared_ptr<SkillV2> skill) override;
    std::string UseSkill(std::shared_ptr<SkillV2> skill) override;
    std::string UsePetSkill(std::shared_ptr<SkillV2> skill) override;
    bool UseMechSkill(std::shared_ptr<SkillV2> skill) override;
    void PlayPetSkillAni() override;
    // The float reference is left as it was, so a caller must set it beforehand and not read it as
    // a result. The overload that takes a SkillV2 is a separate method and answers with text.
    bool UseSkill(int32_t, int32_t, float&) override { return false; }
    bool UseRoleSkill(int32_t, bool) override { return false; }
    bool UseDriverSkill(int32_t skillID) override;
    int32_t getSkillItemId(int32_t skillId) override;
    float GetSkillCDTime(int32_t petid, int32_t evoLevel) override;
    void UseBufferProp() override;
    void UseRedPaperProp() override;
    bool UsePlayerTurnBasedSkill(int32_t skillID) override;
    bool isCouldPlayerTurnBasedSkill(int32_t skillID) override;
    // A ride, for developers.
    bool UseDriver(int32_t driverId);

    // --- lessons and the level's goal
    bool isTutorial(int32_t tutorialStep) override;
    bool GetIsAllToturialFinish() override;
    bool isEndmechaToturial() override;
    bool isInTurial() override;
    bool isEndFlyTurial() override;
    float getCurNum() override;
    // levelType makes no difference, so two calls with different types agree within the same
    // level.
    bool isShoot(int32_t levelType) override;
    bool isTouchEnemyUI() override;
    bool isRun() override;

    // --- nobody asks for most of these
    bool isDoubleCoin() override;
    // The first number is handed on as a distance, although it is called count here. Keep the
    // order of the two: both are int32_t and the compiler won't notice a swap.
    void setCallsAndDistance(int32_t count, int32_t money) override;
    // A fixed 1, whatever the player owns or wears.
    int32_t getPlayerItemDropAdd() override { return 1; }
    bool getIsDrevan() override { return true; }
    void setMiboDistance(int32_t) override {}
    // Text, not a number: a caller that wants to reckon with it has to convert it.
    std::string getStartTime() override { return "0"; }
    void addPet() override {}
    // Not tied to the road: it is 1111 before, during and after a run.
    int32_t getDistance() override { return 1111; }
    bool isPowerUpShark() override { return false; }
    bool isPowerUpDophin() override { return false; }
    int32_t getPowerUpItemNum() override { return 0; }
    int32_t getRideSharkPropNum() override { return 0; }
    int32_t getRideDolphinPropNum() override { return 0; }
    std::string getObstacleName() override { return "ObstacleName"; }
    // Empty text, so a caller that parses it must be ready for no digits.
    std::string getPlayerRunTime() override { return {}; }
    int32_t getPlayerScore() override { return 2000; }
    int32_t getSingleRoundCoin() override { return 100; }
    int32_t getPlayerSingleRoundCurrencyWithoutEncode() override { return 100; }
    void addCoin(int32_t) override {}
    // Has no influence on isDoubleCoin, which reads the player's flags: after setDoubleCoin(true)
    // the answer is still whatever those flags say.
    void setDoubleCoin(bool) override {}
    // The setter below doesn't feed this: after setting 250 it still answers 100.
    int32_t acquiredToyCardDistance() override { return 100; }
    void setAcquiredToyCardDistance(int32_t) override {}
    // A new empty map on each call; what a caller puts into it is gone with the copy.
    std::map<int32_t, std::shared_ptr<Item>> costItem() override { return {}; }
    void setAcquiredToyCard(std::shared_ptr<Item>) override {}
    // Null even after setAcquiredToyCard was given an item, so test the result before using it.
    std::shared_ptr<Item> acquiredToyCard() override { return {}; }
    // Stays at 1000 whatever setDisCheck was told.
    int32_t disCheck() override { return 1000; }
    void setDisCheck(int32_t) override {}
    void setIsPre1000(bool) override {}
    bool isPre1000() override { return false; }
    void OnRide() override {}

private:
    // The stage behind the menus: the box that offers a video, and the camera's way into a run and back.
    static void ShowVideoBox(bool isShown);
    // Static like its two neighbours, as it needs no object. StartLoadGame calls it last, when the
    // video box is hidden and the opening is chosen.
    static void EnterRun();
    // The way back from EnterRun. EndGame calls it in every mode, straight after GameControl has
    // left the run.
    static void LeaveRun();
};

}
