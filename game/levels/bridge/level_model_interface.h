/*
 * Binds the requests of ModelLevelInterface to this game. Longer answers are defined in the
 * source, while the bodies written here either pass on to a sibling or settle the request on the
 * spot. GameOver ends in OnGameOver, both ways back end in ShowUIMain, and ShowUpgradeAll ends in
 * UpdatePlayer, so a change to one of those targets reaches its callers too. The class adds no
 * fields, so one call leaves nothing behind in the object for the next.
 */
#pragma once

#include "game/levels/bridge/model_level_interface.h"

namespace game {

// Answers from the screens, the bonuses and the run. Keeps nothing itself.
class LevelModelInterface : public ModelLevelInterface {
    DESCRIBED(LevelModelInterface)
public:
    void EnterModelLevel() override;
    void EndEndless() override;
    // The 1 leads to the hub as after a pause; a caller who wants another place uses OnGameOver
    // itself.
    void GameOver() override { OnGameOver(1); }
    void OnGameOver(int32_t menu_map_activity) override;
    void UpdatePlayer(bool isFirstTime) override;
    // Not part of ModelLevelInterface, so it can't be reached through ModelLevelImpl.
    void UpdatePlayer() { UpdatePlayer(false); }
    void ContinueGame() override;
    void ChallengeZeroStar() override;
    // Levels are told not to show help, whatever their state.
    bool shouldShowHelp() override { return false; }
    void GamePanelOnClose() override;
    void SendGameOverLog(bool result) override;
    void StopBGMWhenModelLevelGameOver() override;
    // Brings up the main screen, not a list of levels as the name suggests.
    void BackModelLevelListAndShow() override { ShowUIMain(); }
    void PlayGameResultVoice() override;
    void PlayMusic(PlayMusicID type) override;
    void OnReachStar(int32_t star) override;
    // The method is pure in the interface, so it needs a body even though nothing happens here.
    void ShowPropUI() override {}
    int32_t GetCoinAdd(bool withAdd) override;
    void BackToMenu() override { ShowUIMain(); }
    // Not virtual and not in the interface; the DESCRIBE list in the source names it.
    void OnMenuLoaded();

    bool ShowFingerInButton() override;
    bool ShowUpgradeBtnInLevelDesc(int32_t level) override;
    // Opens the upgrade of the current hero alone, with isFirstTime false.
    void ShowUpgradeAll() override { UpdatePlayer(false); }
    bool DropBox() override;
    std::string GetDropBoxRate() override;
    float getRewardNumic() override;
    float getRewardRate() override;
    float getLettryFreeNumic() override;
    ItemID getRoleItemID() override;
    void setRoleItemID(ItemID v) override;
    void startSpeak(int32_t speakId, CallBack_Void_B c) override;
    bool isSpeak(int32_t speakId) override;
    void clearAllStar() override;
    // The callback is dropped without a call, so no step that has to happen may wait for it.
    void ShowNotice(const std::string&, const std::string&, CallBack_Void_B) override {}
    std::shared_ptr<Item> GetCardVipReward() override;
    std::string GetPayItemAnnotate(std::shared_ptr<PayConfigItem> payItem) override;
    void showSecondGame() override {}
    int32_t getCurRoleID() override;

    void setGameBuyShow(bool bl) override;
    bool isGameBuyShow() override;
    void ShowGameBuy(int32_t, int32_t) override {}
    int32_t getGameBuyID() override;
    void setGameBuyID(int32_t id) override;
    void ShowGameBuyRole(int32_t, int32_t) override {}
    // The false is the whole answer: nothing opens and the callback isn't called, so callers go on
    // by the result.
    bool ShowBallonPackage(CallBack_Void_B) override { return false; }
    void ShowUIMain() override;
    void ShowVIP(PayPosCustom payPos, int32_t l, int32_t d) override;
    void ShowCompanion(bool isGame, CallBack_Void callback) override;
    void HideGameRun() override;
    void RefreshResultButton(ButtonPayConfig& b1, ButtonPayConfig& b2, Vector3 b1Start, Vector3 b1One,
                             const std::string& b2S) override;
    float CalcRewardResult(float rewardNum) override;
    float CalcScoreResult() override;
    int32_t CalcLuckyResult() override;
    void treasureOpen(SceneObject* obj, CallBack_Void callback, bool isStop, bool isParticle) override;
    void tresureInit(SceneObject* obj) override;
    float CalcDropPrababityResult(float v) override;
    int32_t CalcDropAddResult(int32_t v) override;
    // Touches neither of the two objects, so they stay as the caller left them.
    bool isShowFragment(const Items&, SceneObject*, SceneObject*) override { return false; }
    void PlayGameFishAudio(bool isSuccess) override;
    bool isGuiding(SceneObject* obj) override;
    void ShowGuidNextStep(SceneObject* obj) override;
    void showPackage(SceneObject* obj, float f) override;
    void clearFishData() override;
    void RefreshModelButton(SceneObject* obj) override;
    bool isShoot(int32_t level) override;
    void ShowFishGame() override {}
    void ShowResultUnlockUpgrade(int32_t index) override;
    void ShowRoleCompaionPet(std::shared_ptr<ModelLevelReward> reward, int32_t level) override;
    bool isShowStrenth() override;
    void ShowStrenth(CallBack_Void first, CallBack_Void second) override;
    void initModel(SceneObject* obj, std::shared_ptr<Item> itemID) override;
    void setParticle(SceneObject* obj, int32_t layer) override;
    void HideSpeak() override;
    void modelLevelPushHlper(SceneObject* obj, bool isRole, const std::string& start,
                             CallBack_Void callback) override;
    bool isTouchEnmey() override;
    void ShowPackageRole() override;
    void HideMain() override;
    void StopUIAudio() override;
    bool isRun() override;
    void ShowPushpackage() override {}
    void ShowRandomPackage() override;
    void ShowTurnBased(CallBack_Void callback) override;
    void SaveDataMain() override;
};

}
