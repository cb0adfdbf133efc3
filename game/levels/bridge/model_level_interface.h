/*
 * Separates levels from the screens, the shop and the run, which they reach through one abstract
 * class. An implementation is handed to ModelLevelUIController once, and levels then ask it
 * through ModelLevelImpl. Enter goes the other way, from a menu into a level: it stores the choice
 * and lets the implementation open the scene. Answers come back as return values or, where a
 * screen has to finish first, through callbacks.
 */
#pragma once

#include "game/core/types.h"
#include "game/core/values/callbacks.h"
#include "game/economy/types.h"
#include "game/engine.h"
#include "game/levels/types.h"

namespace game {

// With the int32_t stated, the enum can be passed by value here without its list of values.
enum class GameModel : int32_t;
// Declarations are enough for these classes, because they appear only in references and shared
// pointers; callers who look inside need the full headers.
class ButtonPayConfig;
class Item;
class ModelLevelReward;
class PayConfigItem;

// What levels ask of the rest of the game.
class ModelLevelInterface {
    DESCRIBED(ModelLevelInterface)
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    // Lets an implementation be destroyed through a pointer to this class.
    virtual ~ModelLevelInterface() = default;

    // --- into a level and back
    virtual void EnterModelLevel() = 0;
    virtual void EndEndless() = 0;
    virtual void GameOver() = 0;
    // 0 the hero hub after a run, 1 the hub after a pause, 2 activities, 3 the title.
    virtual void OnGameOver(int32_t menu_map_activity) = 0;
    virtual void UpdatePlayer(bool isFirstTime) = 0;
    // Brings the player back into the run he lost, where OnGameOver leaves it.
    virtual void ContinueGame() = 0;
    virtual void ChallengeZeroStar() = 0;
    virtual bool shouldShowHelp() = 0;
    // Closing the panel of a level leads to a pause, not to the end of the run.
    virtual void GamePanelOnClose() = 0;
    virtual void SendGameOverLog(bool result) = 0;
    virtual void StopBGMWhenModelLevelGameOver() = 0;
    virtual void BackModelLevelListAndShow() = 0;
    virtual void PlayGameResultVoice() = 0;
    virtual void PlayMusic(PlayMusicID type) = 0;
    virtual void OnReachStar(int32_t star) = 0;
    virtual void ShowPropUI() = 0;
    virtual int32_t GetCoinAdd(bool withAdd) = 0; // else the bonus alone
    virtual void BackToMenu() = 0;

    // --- switches of the server, bonuses and the hero
    virtual bool ShowFingerInButton() = 0;
    virtual bool ShowUpgradeBtnInLevelDesc(int32_t level) = 0;
    virtual void ShowUpgradeAll() = 0;
    virtual bool DropBox() = 0;
    virtual std::string GetDropBoxRate() = 0;
    virtual float getRewardNumic() = 0;
    virtual float getRewardRate() = 0;
    virtual float getLettryFreeNumic() = 0;
    // Names the same hero as getCurRoleID, only as an ItemID.
    virtual ItemID getRoleItemID() = 0;
    virtual void setRoleItemID(ItemID v) = 0;
    // True when the dialogue has played, false when it was known.
    virtual void startSpeak(int32_t speakId, CallBack_Void_B c) = 0;
    virtual bool isSpeak(int32_t speakId) = 0;
    virtual void clearAllStar() = 0;
    virtual void ShowNotice(const std::string& message, const std::string& payAnnotate,
                            CallBack_Void_B onPageResult) = 0;
    virtual std::shared_ptr<Item> GetCardVipReward() = 0;
    virtual std::string GetPayItemAnnotate(std::shared_ptr<PayConfigItem> payItem) = 0;
    virtual void showSecondGame() = 0;
    virtual int32_t getCurRoleID() = 0;

    // --- offers and screens
    virtual void setGameBuyShow(bool bl) = 0;
    // False until setGameBuyShow has saved a true.
    virtual bool isGameBuyShow() = 0;
    virtual void ShowGameBuy(int32_t id, int32_t type) = 0;
    // Gives 0 as long as no id was saved.
    virtual int32_t getGameBuyID() = 0;
    virtual void setGameBuyID(int32_t id) = 0;
    virtual void ShowGameBuyRole(int32_t id, int32_t type) = 0;
    virtual bool ShowBallonPackage(CallBack_Void_B c) = 0;
    virtual void ShowUIMain() = 0;
    virtual void ShowVIP(PayPosCustom payPos, int32_t l, int32_t d) = 0;
    virtual void ShowCompanion(bool isGame, CallBack_Void callback) = 0;
    virtual void HideGameRun() = 0;
    // Both buttons come as references, so they have to exist. b1Start is for a hero who can still
    // rise, b1One for one who can't.
    virtual void RefreshResultButton(ButtonPayConfig& b1, ButtonPayConfig& b2, Vector3 b1Start, Vector3 b1One,
                                     const std::string& b2S) = 0;
    virtual float CalcRewardResult(float rewardNum) = 0;
    virtual float CalcScoreResult() = 0;
    virtual int32_t CalcLuckyResult() = 0;
    virtual void treasureOpen(SceneObject* obj, CallBack_Void callback, bool isStop, bool isParticle) = 0;
    // Shows the model at rest; treasureOpen does this by itself before it plays.
    virtual void tresureInit(SceneObject* obj) = 0;
    virtual float CalcDropPrababityResult(float v) = 0;
    virtual int32_t CalcDropAddResult(int32_t v) = 0;
    virtual bool isShowFragment(const Items& list, SceneObject* normal, SceneObject* fragment) = 0;
    virtual void PlayGameFishAudio(bool isSuccess) = 0;
    virtual bool isGuiding(SceneObject* obj) = 0;
    virtual void ShowGuidNextStep(SceneObject* obj) = 0;
    // f is the chance of showing, from 0 to 1. The object is switched on or off on each call.
    virtual void showPackage(SceneObject* obj, float f) = 0;
    virtual void clearFishData() = 0;
    virtual void RefreshModelButton(SceneObject* obj) = 0;
    virtual bool isShoot(int32_t level) = 0;
    virtual void ShowFishGame() = 0;
    // 0 limits the offers to backpacks and equipment; other values add pets and a hero.
    virtual void ShowResultUnlockUpgrade(int32_t index) = 0;
    virtual void ShowRoleCompaionPet(std::shared_ptr<ModelLevelReward> reward, int32_t level) = 0;
    // Ask this before ShowStrenth, which opens its panel without checking whether there is
    // something to offer.
    virtual bool isShowStrenth() = 0;
    // Exactly one of the two follows an answer of the panel: first after a purchase, second
    // without one.
    virtual void ShowStrenth(CallBack_Void first, CallBack_Void second) = 0;
    virtual void initModel(SceneObject* obj, std::shared_ptr<Item> itemID) = 0;
    virtual void setParticle(SceneObject* obj, int32_t layer) = 0;
    virtual void HideSpeak() = 0;
    virtual void modelLevelPushHlper(SceneObject* obj, bool isRole, const std::string& start,
                                     CallBack_Void callback) = 0;
    virtual bool isTouchEnmey() = 0;
    virtual void ShowPackageRole() = 0;
    virtual void HideMain() = 0;
    virtual void StopUIAudio() = 0;
    virtual bool isRun() = 0;
    virtual void ShowPushpackage() = 0;
    virtual void ShowRandomPackage() = 0;
    virtual void ShowTurnBased(CallBack_Void callback) = 0;
    virtual void SaveDataMain() = 0;
};

// Holds the one implementation for the whole program. All members are static, so no object of this
// class is needed.
class ModelLevelUIController {
    DESCRIBED(ModelLevelUIController)
public:
    // Installed at the start. Ask each time.
    static ModelLevelInterface& ModelLevelImpl();
    // Replacing an implementation may destroy the earlier one, and references to it then dangle;
    // that is why none should be kept. After a null, ModelLevelImpl throws.
    static void setModelLevelImpl(std::shared_ptr<ModelLevelInterface> value) { impl = std::move(value); }
    // Chooses the level and begins it.
    static void Enter(int32_t level, GameModel mode);

private:
    // Being inline, it is one shared pointer for all sources that include this header. It is null
    // until something is installed.
    static inline std::shared_ptr<ModelLevelInterface> impl;
};

}
