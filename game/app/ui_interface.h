/*
 * Defines the calls by which screens steer and question a run without knowing the classes behind
 * it. Nothing is stored here, and apart from the destructor the calls are pure virtual, so an
 * implementation is exchanged as a whole. TestUIInterface is one such implementation, and a method
 * added here must be added there as well before that class can be created again. Its answers also
 * show which empty or constant results a screen has to cope with while no run exists.
 */
#pragma once

#include "game/app/types.h"
#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/pickups/types.h"

#include <map>

namespace game {

// Forward declarations are enough because both classes appear here only inside std::shared_ptr;
// code that uses the objects needs their full definitions.
class Item;
class SkillV2;

// What the screens ask of the running game, through KVUIInterface::instance->mInf. Skills answer "OK" or the
// message to show.
class UIInterface {
    DESCRIBED(UIInterface)
public:
    // Lets an implementation be deleted through a UIInterface pointer with its own members
    // destroyed.
    virtual ~UIInterface() = default;

    // --- the stage behind the menus
    virtual float normalizedTime() = 0; // of the hero's animation
    // TestUIInterface drops the callback without calling it, so a screen that waits for it would
    // not go on there.
    virtual void MechUIExit(CallBack_Void callback) = 0;
    virtual void OnClickMechChange() = 0;
    virtual void OnClickRoleChange() = 0;
    virtual void BackToCoverUI() = 0;
    virtual bool isFly() = 0;
    virtual bool isTransform() = 0;
    // Clears it.
    virtual void setIsTransform() = 0;
    virtual bool isChangeToMecha() = 0;
    virtual void SkipDoCameraEffect() = 0;
    virtual void SelectSceneCameraChange(bool isState) = 0;
    virtual void ShowMechModelUI() = 0;
    virtual Vector3 GetCityInfoUIPos() = 0;
    virtual void ShowMainModelUI(RoleAni ani) = 0;
    virtual void ShowSelectScene(bool isShow, CameraType type, bool isStrightShowTavik) = 0;
    virtual void SetSelectBGScene(bool isShow) = 0;
    virtual bool isUISelect() = 0;
    virtual void CreatePet() = 0;
    virtual void CreateMech() = 0;
    virtual void PlayRoleAni(RoleAni ani) = 0;
    virtual void ChangeAnimatorControl() = 0;
    virtual void CreatRole() = 0;
    virtual void SetHighScoreSceneActive(bool active) = 0;
    virtual void SetGameOverResultScActive(bool active) = 0;
    // Stands among the menu calls but needs a running game: in TestUIInterface both this and
    // EndTask throw.
    virtual void StartTask() = 0;
    virtual void EndTask() = 0;

    // --- start and end of a run, and the rivals of a PK race
    virtual void StartLoadGame() = 0;
    // Gives two results, the object and, through the reference, the name. An empty Ref has to be
    // expected, and text already in name may be overwritten.
    virtual Ref<SceneObject> OnGetNpc(int32_t index, std::string& name) = 0;
    virtual void DestroyAllNpc() = 0;
    // Can be an empty Ref, as in TestUIInterface, so check it before use.
    virtual Ref<SceneObject> GetPlayerTrans() = 0;
    // Puts the rival on that lane; the places are those of both rivals.
    virtual std::vector<Vector3> GetNpcPos(Ref<SceneObject> npc, int32_t trackid) = 0;
    virtual void EndGame() = 0;
    virtual void SetNPCShaderAlpha(float alpha) = 0;
    virtual int32_t getPlayerItemDropAdd() = 0;
    virtual bool getIsDrevan() = 0;
    virtual void setMiboDistance(int32_t distance) = 0;
    // The time is text and not a number; TestUIInterface answers "0" here but an empty string in
    // getPlayerRunTime.
    virtual std::string getStartTime() = 0;
    // Steps 1 to 3 and -1: is one of the first, the first two, or all three lessons still to come?
    virtual bool isTutorial(int32_t tutorialStep) = 0;
    virtual void addPet() = 0;
    // A whole number: TestUIInterface converts DynamicData::RunDistance() to an integer, and does
    // the same for the score.
    virtual int32_t getDistance() = 0;
    virtual bool UseRoleSkill(int32_t skillID, bool release) = 0;
    virtual bool isDoubleCoin() = 0;
    virtual bool isPowerUpShark() = 0;
    virtual void InitPKRun() = 0;
    virtual void InitEndless() = 0;
    virtual bool isPowerUpDophin() = 0;
    virtual int32_t getPowerUpItemNum() = 0;
    virtual int32_t getRideSharkPropNum() = 0;
    virtual int32_t getRideDolphinPropNum() = 0;
    virtual void overCg() = 0;
    virtual std::string getObstacleName() = 0;
    virtual std::string getPlayerRunTime() = 0;
    virtual int32_t getPlayerScore() = 0;
    virtual void createRoadAndRole(bool bl) = 0;
    virtual void Resurrection() = 0;
    // Belongs with isAssetLoading, which tells whether loading still goes on; TestUIInterface
    // keeps answering 0.6 and true.
    virtual float getLoadAssetPercent() = 0;
    virtual bool isAssetLoading() = 0;
    virtual void PlayHumanAnima(Ref<SceneObject> player) = 0;
    virtual void playHumanHello(Ref<SceneObject> player) = 0;

    // --- values of the run; the screens rather read GameDataManager
    virtual int32_t getSingleRoundCoin() = 0;
    virtual int32_t getPlayerSingleRoundCurrencyWithoutEncode() = 0;
    virtual void addCoin(int32_t num) = 0;
    virtual void setDoubleCoin(bool bl) = 0;
    // Works on the same value as setAcquiredToyCardDistance: in TestUIInterface, storing 250 makes
    // this return 250 until the next write.
    virtual int32_t acquiredToyCardDistance() = 0;
    virtual void setAcquiredToyCardDistance(int32_t value) = 0;
    // The map is returned by value, so adding or removing entries does not reach the run. The
    // items themselves are shared, and a change to one is seen by its other holders.
    virtual std::map<int32_t, std::shared_ptr<Item>> costItem() = 0;
    virtual void setAcquiredToyCard(std::shared_ptr<Item> value) = 0;
    // Null is a possible answer, so test the pointer before use.
    virtual std::shared_ptr<Item> acquiredToyCard() = 0;
    virtual int32_t disCheck() = 0;
    virtual void setDisCheck(int32_t value) = 0;
    virtual void setIsPre1000(bool value) = 0;
    virtual bool isPre1000() = 0;
    virtual void OnRide() = 0;

    // --- its state
    // Did it pause?
    virtual bool PauseGame() = 0;
    // TestUIInterface throws here instead of answering, so this may be asked only once the game's
    // own interface is in place.
    virtual float getCurNum() = 0; // of the level's goal
    virtual void ReverseGameState() = 0;
    virtual void SaveGameStateAndPause() = 0;
    virtual bool IsGameRunState() = 0;
    virtual bool IsGamePause() = 0;
    virtual void ResumeGame() = 0;
    virtual bool UseProp(TypeProp type, float duration) = 0;

    // --- a PK race
    virtual void SetPlayerPKReadyAni() = 0;
    virtual void SetMainCameraEnable(bool isenable) = 0;
    virtual void SetPkopeningActive(bool isactive) = 0;
    virtual void OnPlayerEnergySpeedUp(float time) = 0;
    virtual void PkRunShield() = 0;
    virtual void ClearPkShield() = 0;
    virtual void OnStartPKRunCamera_1(bool isreverse) = 0;
    virtual void OnCameraBackToControl() = 0;
    // The distances have one method for each rival, while GetNPCRunTime tells the rivals apart by
    // id.
    virtual float GetNPC1RunDis() = 0;
    virtual float GetNPC2RunDis() = 0;
    virtual float GetNPCRunTime(int32_t id) = 0;
    virtual void CameraMoveToBehind() = 0;

    // --- skills and looks
    virtual bool UseSkill(int32_t skillId, int32_t skillLevel, float& duration) = 0;
    virtual void PlayChoiceAnima(int32_t petId) = 0;
    virtual void PlayRoleChoiceAnima(int32_t aniId) = 0;
    virtual void PlayNeedPetAni() = 0;
    virtual int32_t getSkillItemId(int32_t skillId) = 0;
    virtual float GetSkillCDTime(int32_t petid, int32_t evoLevel) = 0;
    virtual void PlayRoleFailAnim() = 0;
    virtual void UseBufferProp() = 0;
    virtual void UseRedPaperProp() = 0;
    virtual bool UseDriverSkill(int32_t skillID) = 0;
    virtual bool GetIsAllToturialFinish() = 0;
    // Is the mech's lesson still to come?
    virtual bool isEndmechaToturial() = 0;
    virtual bool isInTurial() = 0;
    virtual bool isEndFlyTurial() = 0;
    virtual void OnClickRetreat() = 0;
    virtual void setCallsAndDistance(int32_t count, int32_t money) = 0;
    // Returns a list of rows by value, and it may hold none, so check the size before indexing.
    virtual std::vector<std::vector<int32_t>> getRankInfo() = 0;
    virtual bool setRelay(bool flag) = 0;
    virtual bool IsIdlePlaying(Ref<SceneObject> pet) = 0;
    virtual void playIdleAni(Ref<SceneObject> obj, int32_t idle) = 0;
    virtual bool isTouchPetAvilable(Ref<SceneObject> obj) = 0;
    // Compare the answer with "OK": a refusal is text as well, so testing for a non-empty string
    // would not tell the two apart.
    virtual std::string CanUseSkill(std::shared_ptr<SkillV2> skill) = 0;
    virtual std::string UseSkill(std::shared_ptr<SkillV2> skill) = 0;
    virtual std::string UsePetSkill(std::shared_ptr<SkillV2> skill) = 0;
    // Answers with a bool, so unlike the three calls before it there is no message to show when it
    // refuses.
    virtual bool UseMechSkill(std::shared_ptr<SkillV2> skill) = 0;
    virtual bool isShoot(int32_t levelType) = 0;
    virtual bool isTouchEnemyUI() = 0;
    // Throws in TestUIInterface, as do isShoot, the two turn-based calls, the two mech previews
    // and ShowSelectLevelUpEffect. A screen that can open without a run has to avoid them.
    virtual bool isRun() = 0;
    virtual bool UsePlayerTurnBasedSkill(int32_t skillID) = 0;
    virtual bool isCouldPlayerTurnBasedSkill(int32_t skillID) = 0;
    virtual void PreviewMechaInit(Ref<SceneObject> mecha, int32_t roleID) = 0;
    virtual void PreviewMechaClose(Ref<SceneObject> mecha) = 0;
    virtual void ShowSelectLevelUpEffect() = 0;
    // Both arguments are references to the caller's objects, so an implementation that goes on
    // working after it returns must keep copies of its own.
    virtual void LoadAssetBundleResources(const std::string& packName,
                                          const std::vector<Ref<SceneObject>>& sceneObjects) = 0;
    virtual void PlayPetSkillAni() = 0;
};

}
