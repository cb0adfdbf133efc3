/*
 * Describes two audio components by name and makes the MusicManager that woke last reachable
 * through the shared instance pointer. Code that goes through instance depends on onWake having
 * run first. A second manager that wakes takes the pointer over without a check, so only the later
 * one is reached from then on. Nothing here sets the pointer back when a manager goes away.
 */
#include "game/presentation/music_manager.h"

#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_source.h"

namespace game {

// The entries are the members' own identifiers, odd spellings such as Toogle, StopdDialogAudio and
// Playeddd included, so a rename has to be made here as well as in the class.
// MusicSoursTime::PlayOneShot is left out on purpose of its signature: it takes a clip. The same
// split holds in the list below, where the methods that take an audio source, a clip or a
// FadeVolume are absent, namely PlayBackgroundMusic, PlayOneShot, PlayOneShotNew,
// PlayBigWheelAudio and FadeOffAndInVolume. Their neighbours that take names, numbers, flags or a
// MusicType are listed.
DESCRIBE(MusicSoursTime, Component, FIELDS(m_source, m_time, m_clip) METHODS(initMusic, StopMusic, isStop))
DESCRIBE(MusicManager, Component,
         FIELDS(AudioBGMFadeTime, isStartDofadeAudio, curAudioFadeTime, curAudioName, targetVol, startVol,
                isUpgradeOrBuy, audioUI, _audioDialog, uiBigWheelAudio, _audioGame, m_listMusicTime)
             METHODS(audioGame, audioDialog, isMusic, setIsMusic, isMusicOn, Initialize, TurnVolumeOn,
                     TurnVolumeOff, Toogle, TurnOn, TurnOff, PlayBackgroundMusicGame, PlayBackgroundMusicUI,
                     isMenuBGM, SetMenuBGMVolume, PauseBackMusic, ContinueBackMusic, PauseGame, StopGame,
                     PauseBGM, StopBGM, DoFadeToRainbowBGM, DoFadeToGameBGM, FadeOffAndIn, PlayOneShotUI,
                     PlayOneShotGame, PlayAudioNew, PlayOneShotByTime, isPlayingUI, PauseUI, StopUI,
                     StopUIAudio, StopdDialogAudio, getAudioClip, GetAudioClipNew, test_findNotUse,
                     PlayMenuBGM, PlayStartBGM, PlaySpecialBGM, PlayBGM, PlayBGM1, PlayBGM2, PlayButtonClick,
                     PlayFail, PlayEquipmentAnimation, PlayGameShipUpgrade, PlayJumpPet, PlayAlert, PlayBomb,
                     PlayDuck, PlayCollection, PlayCoin, PlayEndTutorial, PlayEnger, PlayRiderGift,
                     PlayRoleGift, PlaySlide, PlayStore, PlaySpecialRight, PlayPackageCombine, PlayLoadingEnd,
                     PlayCGSound, PlayOneKeyKill, PlayQZSkin, PlayKWTSkin, PlayFishCoin, PlayDropCalls,
                     PlayGroundBomd, PlayShootFly, PlayShootEnemy, PlayAshcan, PlayBoxDropSound,
                     PlayBoxopenSoundmoney, PlayBoxopenSoundrole, PlayRaceStart, PlaySnivel, PlayBullet,
                     PlayBossTips, PlayShipUpgrade, PlayUniversalView, PlayTreasureBoxEffect, PlayGameOver,
                     PlayGetReward, PlayChangePage, PlayUpgradeMenu, PlayDownloadPet, PlayFishSuccess,
                     PlaySevendayReward, PlayMenuStart, PlayCompanionUpgrade, PlayHurt, PlayMissionSuccess,
                     PlayRoleEvolution, PlayFly, PlayerSendParcel, PlayerSendParcelOver, PlayLaught, PlayJump,
                     PlayDeath, PlayGameResult, PlayUIRoleEvolution, PlaySkipSound, PlaySpeak,
                     PlayLaughtPuzzle, PlayKillEnemy, PlayTouchEnemy, PlayTouchEnemyDie, PlayGameRunUIBtn,
                     PlayerLockRoleSound, PlayRolechange, PlayPackageOpen, PlayEnemyEnterByIndex,
                     PlayRoleSKill, PlayUpgradeRider, PlayerRiderByMecha, PlayUpgradeRole, PlayerFlySpeed,
                     PlayerBaseTimeSound, PlayRoleUnlock, PlayPetUnlock, PlayUpgradePet, PlaySelectPet,
                     PlayEquipmentUnlock, PlayEquipmentUpgrade, PlayEquipmentSelect, PlayBackpackUnlock,
                     PlayBackpackSelect, PlayCompanionUnlock, PlayCompanionSelect, PlaySkillSound,
                     PlaySharkOutoffWater, PlaySpringboardStart, PlaySpringboardEnd, PlayOpenLuckWheel,
                     PlayLuckWheelRotate, PlayPetGift, PlayShift, PlayOpenning, PlayRainbowEnter,
                     PlayBackButtonClick, PlayRideShark, PlayGiftBag, PlayEnterRainbow, PlayerScrollLeft,
                     PlayerScrollRight, PlayerScrollUp, PlayerScrollDown, PlayRoleEnter, PlayWin, PlayDefalt,
                     PlayThankyou, PlayHighScore, PlayRandomMenu, PlayRandominRuning, PlayerRoleSound,
                     PlayResurrect, PlayResurrectDelay, PlayerTransformToMecha, PlayMechaTransformToCar,
                     PlayerSound, PlayHelpMusic, playCoinDingDingDing, PlaySlogenDelay, PlayEnergy,
                     PlaySelectRider, PlayRaceSpeed, PlayBackpackUpgrade, Playeddd))

void MusicManager::onWake() { instance = this; }

}
