#include "game/app/kv_ui_interface.h"

#include "game/app/test_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"

namespace game {

DESCRIBE(KVUIInterface, Component,
         FIELDS(mInf, SelectRoleId, loadScene, acquiredToyCardDistance, disCheck, isPre1000, isTestPet)
             METHODS(AcquriedToyCardDistance, setAcquriedToyCardDistance, DisCheck, setDisCheck, IsPre1000,
                     setIsPre1000, IsTestPet, setIsTestPet, ShowTestPetPanl, SelectRole, GetSelectedRoleId,
                     GotoGameScene, GoToLevelModelScene, GotoMenuScene, GetGameLoadProgress,
                     GetLevelLoadProgress, getLoadScene, GetPlayerSingleRoundCurrency,
                     GetPlayerSingleRoundCurrencyWithAdd, GetPlayerSingleRoundCurrencyAdd,
                     GetPlayerSingleRoundCurrencyWithoutEncode, AddPlayerSingleRoundCurrency, GetRuntime,
                     GetPlayerRunTime, GetPlayerRunScore, GetPlayerRunDistance, GetPlayerRunScoreWithAdd,
                     GetPlayerRunScoreAdd, GetPlayerDebris, GetItemTotalCount, GetNextCardDistance,
                     CanFreeResurrect, isFirstFreeResurrect, getResurrectCost, PayPlayerResurrection,
                     PlayerResurrection, PauseGame, ResumeGame, ResumeGameSimple, SaveGameStateAndPause,
                     ReverseGameState, IsGameRunState, IsGamePause, OnPlayerHurt, getRoleBlood,
                     GetPlayerMaxHealth, SetIsShowEnemy, GetEnemyPosition, CreateClickItem, TapClickItem,
                     ShowBlankView, ShowBlackView, ShowWaterView, HidePropInGameRun, UsePrivilege, ShowTrail,
                     SetPropInfo, StartRelay, ResetRoleView, UnlockRole, IsRoleUnlock, IsAllRoleUnlock,
                     GetRoleLevel, IsAllRoleUpgradeToMax, GetRoleMaxLevel, GetRolesNum, UpgradeRole,
                     UpgradeMax, IsDrevan, GetMaxRoleModel, GetBoatModelByLevel, ShowTipUI, IsMute, setIsMute,
                     GetTopDepth, PlayPlayerAni, PlayPlayerAnim, PlayPetAnim, doPlayIdleAni, PlayNeedPetAnim,
                     PayUnlockRole) OVERLOAD(SetEnemyPosition, void(Vector3, int32_t))
                 OVERLOAD(SetEnemyPosition, void(int32_t)))

void KVUIInterface::SetUIInterface(std::shared_ptr<UIInterface> inf) {
    mInf = std::move(inf);
}

void KVUIInterface::onWake() {
    GameDataManager::Initialize();
    mInf = std::make_shared<TestUIInterface>();
    instance = this;
}

}
