/*
 * Connects levels with whatever implementation of ModelLevelInterface was installed, and starts
 * levels through it. Both classes are described here so that scripts can reach them by name.
 * Setting an implementation has to come before the first ModelLevelImpl or Enter.
 */
#include "game/levels/bridge/model_level_interface.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rules/model_level_manager.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/scene/scene_object.h"

namespace game {

// GetCardVipReward stands apart under RECORDS; it is the one method here that returns a shared
// pointer to a record.
DESCRIBE(ModelLevelInterface, void,
         METHODS(EnterModelLevel, EndEndless, GameOver, OnGameOver, UpdatePlayer, ContinueGame,
                 ChallengeZeroStar, shouldShowHelp, GamePanelOnClose, SendGameOverLog,
                 StopBGMWhenModelLevelGameOver, BackModelLevelListAndShow, PlayGameResultVoice, PlayMusic,
                 OnReachStar, ShowPropUI, GetCoinAdd, BackToMenu, ShowFingerInButton,
                 ShowUpgradeBtnInLevelDesc, ShowUpgradeAll, DropBox, GetDropBoxRate, getRewardNumic,
                 getRewardRate, getLettryFreeNumic, getRoleItemID, setRoleItemID, startSpeak, isSpeak,
                 clearAllStar, ShowNotice, GetPayItemAnnotate, showSecondGame, getCurRoleID, setGameBuyShow,
                 isGameBuyShow, ShowGameBuy, getGameBuyID, setGameBuyID, ShowGameBuyRole, ShowBallonPackage,
                 ShowUIMain, ShowVIP, ShowCompanion, HideGameRun, CalcRewardResult, CalcScoreResult,
                 CalcLuckyResult, treasureOpen, tresureInit, CalcDropPrababityResult, CalcDropAddResult,
                 PlayGameFishAudio, isGuiding, ShowGuidNextStep, showPackage, clearFishData,
                 RefreshModelButton, isShoot, ShowFishGame, ShowResultUnlockUpgrade, ShowRoleCompaionPet,
                 isShowStrenth, ShowStrenth, initModel, setParticle, HideSpeak, modelLevelPushHlper,
                 isTouchEnmey, ShowPackageRole, HideMain, StopUIAudio, isRun, ShowPushpackage,
                 ShowRandomPackage, ShowTurnBased, SaveDataMain) RECORDS(GetCardVipReward))
// Scripts know it by the name that code uses.
DESCRIBE(ModelLevelUIController, void, ::engine::detail::staticMember("ModelLevelImpl", &Self::impl), )

ModelLevelInterface& ModelLevelUIController::ModelLevelImpl() {
    // Throwing here lets callers use the reference without a check, and a forgotten
    // setModelLevelImpl shows at the first request.
    if (!impl) throw engine::Missing("ModelLevelUIController: nothing is installed");
    return *impl;
}

// The order matters: level and mode are stored before EnterModelLevel asks for the scene. With
// nothing installed the call throws only after these values are written.
void ModelLevelUIController::Enter(int32_t level, GameModel mode) {
    GameDataManager::setVal(G_DataType::Game_Level, level);
    GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(mode));
    // The level is kept in two places, GameDataManager and ModelLevelManager; change both together
    // or they disagree.
    ModelLevelManager::instance().setCurLevelID(level);
    ModelLevelImpl().clearFishData();
    ModelLevelImpl().EnterModelLevel();
}

}
