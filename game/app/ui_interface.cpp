/*
 * Describes UIInterface to the engine by listing methods under their names. The class has no data
 * and no method bodies of its own, so this description is the only thing defined here.
 * TestUIInterface names UIInterface as its base in a description of its own.
 */
#include "game/app/ui_interface.h"

namespace game {

// The list is kept by hand: a method added to the class does not appear here by itself, and a
// renamed one must be renamed here too. MechUIExit, OnGetNpc, setAcquiredToyCard, CanUseSkill,
// both UseSkill overloads, UsePetSkill, UseMechSkill and LoadAssetBundleResources are declared in
// the class but have no entry. The bare name UseSkill would not tell its two overloads apart.
DESCRIBE(UIInterface, void,
         METHODS(normalizedTime, OnClickMechChange, OnClickRoleChange, BackToCoverUI, isFly, isTransform,
                 setIsTransform, isChangeToMecha, SkipDoCameraEffect, SelectSceneCameraChange,
                 ShowMechModelUI, GetCityInfoUIPos, ShowMainModelUI, ShowSelectScene, SetSelectBGScene,
                 isUISelect, CreatePet, CreateMech, PlayRoleAni, ChangeAnimatorControl, CreatRole,
                 SetHighScoreSceneActive, SetGameOverResultScActive, StartTask, EndTask, StartLoadGame,
                 DestroyAllNpc, GetPlayerTrans, GetNpcPos, EndGame, SetNPCShaderAlpha, getPlayerItemDropAdd,
                 getIsDrevan, setMiboDistance, getStartTime, isTutorial, addPet, getDistance, UseRoleSkill,
                 isDoubleCoin, isPowerUpShark, InitPKRun, InitEndless, isPowerUpDophin, getPowerUpItemNum,
                 getRideSharkPropNum, getRideDolphinPropNum, overCg, getObstacleName, getPlayerRunTime,
                 getPlayerScore, createRoadAndRole, Resurrection, getLoadAssetPercent, isAssetLoading,
                 PlayHumanAnima, playHumanHello, getSingleRoundCoin,
                 getPlayerSingleRoundCurrencyWithoutEncode, addCoin, setDoubleCoin, acquiredToyCardDistance,
                 setAcquiredToyCardDistance, costItem, acquiredToyCard, disCheck, setDisCheck, setIsPre1000,
                 isPre1000, OnRide, PauseGame, getCurNum, ReverseGameState, SaveGameStateAndPause,
                 IsGameRunState, IsGamePause, ResumeGame, UseProp, SetPlayerPKReadyAni, SetMainCameraEnable,
                 SetPkopeningActive, OnPlayerEnergySpeedUp, PkRunShield, ClearPkShield, OnStartPKRunCamera_1,
                 OnCameraBackToControl, GetNPC1RunDis, GetNPC2RunDis, GetNPCRunTime, CameraMoveToBehind,
                 PlayChoiceAnima, PlayRoleChoiceAnima, PlayNeedPetAni, getSkillItemId, GetSkillCDTime,
                 PlayRoleFailAnim, UseBufferProp, UseRedPaperProp, UseDriverSkill, GetIsAllToturialFinish,
                 isEndmechaToturial, isInTurial, isEndFlyTurial, OnClickRetreat, setCallsAndDistance,
                 getRankInfo, setRelay, IsIdlePlaying, playIdleAni, isTouchPetAvilable, isShoot,
                 isTouchEnemyUI, isRun, UsePlayerTurnBasedSkill, isCouldPlayerTurnBasedSkill,
                 PreviewMechaInit, PreviewMechaClose, ShowSelectLevelUpEffect, PlayPetSkillAni))

}
