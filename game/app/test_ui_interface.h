/*
 * Implements the whole UIInterface with simple answers, so that screens can call it while no run
 * exists. Commands mostly do nothing, queries return constants or empty values, and some calls end
 * in notImplemented, which throws. No state connects the methods except cardDistance, so a command
 * such as PauseGame leaves later answers as they were. Distance and score differ from the rest in
 * that they are taken from DynamicData.
 */
#pragma once

#include "game/app/ui_interface.h"

namespace game {

// Answers the screens until the game has installed its own interface: always the same.
class TestUIInterface : public UIInterface {
    DESCRIBED(TestUIInterface)
public:
    // The one value that can change here: setAcquiredToyCardDistance writes it and
    // acquiredToyCardDistance reads it back, starting from 100.
    int32_t cardDistance = 100;

    float normalizedTime() override { return 0; }
    void MechUIExit(CallBack_Void) override {}
    void OnClickMechChange() override {}
    // Throws std::logic_error, although OnClickMechChange beside it quietly does nothing; a screen
    // that offers this change needs the game's own interface.
    void OnClickRoleChange() override { notImplemented("OnClickRoleChange"); }
    void BackToCoverUI() override {}
    bool isFly() override { return false; }
    bool isTransform() override { return false; }
    void setIsTransform() override {}
    bool isChangeToMecha() override { return false; }
    void SkipDoCameraEffect() override {}
    void SelectSceneCameraChange(bool) override {}
    void ShowMechModelUI() override {}
    Vector3 GetCityInfoUIPos() override { return {}; }
    void ShowMainModelUI(RoleAni) override {}
    void ShowSelectScene(bool, CameraType, bool) override {}
    void SetSelectBGScene(bool) override {}
    bool isUISelect() override { return true; }
    void CreatePet() override {}
    void CreateMech() override {}
    void PlayRoleAni(RoleAni) override {}
    void ChangeAnimatorControl() override {}
    void CreatRole() override;
    void SetHighScoreSceneActive(bool) override {}
    void SetGameOverResultScActive(bool) override {}
    void StartTask() override { notImplemented("StartTask"); }
    void EndTask() override { notImplemented("EndTask"); }
    void StartLoadGame() override;
    // Clears the caller's name too, so text left from an earlier call cannot be taken for a
    // rival's. The returned Ref is empty for every index.
    Ref<SceneObject> OnGetNpc(int32_t, std::string& name) override {
        name.clear();
        return {};
    }
    void DestroyAllNpc() override {}
    Ref<SceneObject> GetPlayerTrans() override { return {}; }
    // The list is empty, so a caller must check its size before taking a place from it.
    std::vector<Vector3> GetNpcPos(Ref<SceneObject>, int32_t) override { return {}; }
    void EndGame() override {}
    void SetNPCShaderAlpha(float) override {}
    int32_t getPlayerItemDropAdd() override { return 0; }
    bool getIsDrevan() override { return true; }
    void setMiboDistance(int32_t) override {}
    std::string getStartTime() override { return "0"; }
    // Answers for every step, -1 included, that no lesson is still to come.
    bool isTutorial(int32_t) override { return false; }
    void addPet() override {}
    int32_t getDistance() override;
    // The role skill is refused here, as is the driver skill in UseDriverSkill, while UseSkill and
    // UseProp accept.
    bool UseRoleSkill(int32_t, bool) override { return false; }
    bool isDoubleCoin() override { return false; }
    bool isPowerUpShark() override { return false; }
    void InitPKRun() override {}
    void InitEndless() override {}
    bool isPowerUpDophin() override { return false; }
    int32_t getPowerUpItemNum() override { return 0; }
    int32_t getRideSharkPropNum() override { return 0; }
    int32_t getRideDolphinPropNum() override { return 0; }
    void overCg() override;
    std::string getObstacleName() override { return "ObstacleName"; }
    std::string getPlayerRunTime() override { return {}; }
    int32_t getPlayerScore() override;
    void createRoadAndRole(bool) override {}
    void Resurrection() override {}
    // Stays at 0.6 while isAssetLoading stays true, so a loop that waits on this object for the
    // end of loading would not finish.
    float getLoadAssetPercent() override { return 0.6f; }
    bool isAssetLoading() override { return true; }
    void PlayHumanAnima(Ref<SceneObject>) override {}
    void playHumanHello(Ref<SceneObject>) override {}
    // Both coin totals are 100, and addCoin and setDoubleCoin leave them there.
    int32_t getSingleRoundCoin() override { return 100; }
    int32_t getPlayerSingleRoundCurrencyWithoutEncode() override { return 100; }
    void addCoin(int32_t) override {}
    void setDoubleCoin(bool) override {}
    int32_t acquiredToyCardDistance() override { return cardDistance; }
    void setAcquiredToyCardDistance(int32_t value) override { cardDistance = value; }
    // Returns a new empty map on each call; what a caller puts into it is lost.
    std::map<int32_t, std::shared_ptr<Item>> costItem() override { return {}; }
    // The card is dropped, and acquiredToyCard goes on returning a null pointer.
    void setAcquiredToyCard(std::shared_ptr<Item>) override {}
    std::shared_ptr<Item> acquiredToyCard() override { return {}; }
    // Stays at 1000 whatever setDisCheck is given, and setIsPre1000 likewise leaves isPre1000 at
    // false.
    int32_t disCheck() override { return 1000; }
    void setDisCheck(int32_t) override {}
    void setIsPre1000(bool) override {}
    bool isPre1000() override { return false; }
    void OnRide() override {}
    // Reports success but changes nothing: IsGameRunState still answers true and IsGamePause false
    // afterwards.
    bool PauseGame() override { return true; }
    float getCurNum() override { notImplemented("getCurNum"); }
    void ReverseGameState() override {}
    void SaveGameStateAndPause() override {}
    bool IsGameRunState() override { return true; }
    bool IsGamePause() override { return false; }
    void ResumeGame() override {}
    bool UseProp(TypeProp, float) override { return true; }
    void SetPlayerPKReadyAni() override {}
    void SetMainCameraEnable(bool) override {}
    void SetPkopeningActive(bool) override {}
    void OnPlayerEnergySpeedUp(float) override {}
    void PkRunShield() override {}
    void ClearPkShield() override {}
    void OnStartPKRunCamera_1(bool) override {}
    void OnCameraBackToControl() override {}
    float GetNPC1RunDis() override { return 0; }
    float GetNPC2RunDis() override { return 0; }
    float GetNPCRunTime(int32_t) override { return 0; }
    void CameraMoveToBehind() override {}
    // Writes 20 to duration whatever the skill and level, so a caller that sees true also has a
    // time to work with.
    bool UseSkill(int32_t, int32_t, float& duration) override {
        duration = 20;
        return true;
    }
    void PlayChoiceAnima(int32_t) override;
    void PlayRoleChoiceAnima(int32_t) override;
    void PlayNeedPetAni() override {}
    int32_t getSkillItemId(int32_t) override { return 11; }
    float GetSkillCDTime(int32_t, int32_t) override { return 0; }
    void PlayRoleFailAnim() override {}
    void UseBufferProp() override;
    void UseRedPaperProp() override {}
    bool UseDriverSkill(int32_t) override { return false; }
    bool GetIsAllToturialFinish() override { return false; }
    // By the meaning UIInterface gives this question, false says that the mech's lesson is no
    // longer to come.
    bool isEndmechaToturial() override { return false; }
    bool isInTurial() override { return false; }
    bool isEndFlyTurial() override { return false; }
    void OnClickRetreat() override {}
    void setCallsAndDistance(int32_t, int32_t) override {}
    std::vector<std::vector<int32_t>> getRankInfo() override { return {}; }
    bool setRelay(bool) override { return false; }
    bool IsIdlePlaying(Ref<SceneObject>) override { return false; }
    void playIdleAni(Ref<SceneObject>, int32_t) override {}
    bool isTouchPetAvilable(Ref<SceneObject>) override { return true; }
    // "OK" is the answer for success; other text would count as a message to show. The skill is
    // not looked at, so a null pointer gets the same answer.
    std::string CanUseSkill(std::shared_ptr<SkillV2>) override { return "OK"; }
    std::string UseSkill(std::shared_ptr<SkillV2>) override { return "OK"; }
    std::string UsePetSkill(std::shared_ptr<SkillV2>) override { return "OK"; }
    // Throws, unlike the three skill calls above, so a mech skill cannot be tried out on this
    // object.
    bool UseMechSkill(std::shared_ptr<SkillV2>) override { notImplemented("UseMechSkill"); }
    bool isShoot(int32_t) override { notImplemented("isShoot"); }
    bool isTouchEnemyUI() override { return false; }
    bool isRun() override { notImplemented("isRun"); }
    bool UsePlayerTurnBasedSkill(int32_t) override { notImplemented("UsePlayerTurnBasedSkill"); }
    bool isCouldPlayerTurnBasedSkill(int32_t) override { notImplemented("isCouldPlayerTurnBasedSkill"); }
    void PreviewMechaInit(Ref<SceneObject>, int32_t) override { notImplemented("PreviewMechaInit"); }
    void PreviewMechaClose(Ref<SceneObject>) override { notImplemented("PreviewMechaClose"); }
    void ShowSelectLevelUpEffect() override { notImplemented("ShowSelectLevelUpEffect"); }
    // A silent return would let the caller take the resources for loaded, so this throws.
    void LoadAssetBundleResources(const std::string&, const std::vector<Ref<SceneObject>>&) override {
        notImplemented("LoadAssetBundleResources");
    }
    void PlayPetSkillAni() override {}

private:
    // The [[noreturn]] promise lets overrides with a bool or float result consist of this call
    // alone. The body must therefore leave by an exception and never return normally.
    [[noreturn]] static void notImplemented(const char* operation);
};

}
