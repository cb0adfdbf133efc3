/*
 * Answers the calls on MusicSoursTime and MusicManager by handing the called method's qualified
 * name to engine::notBuilt. The bodies read no argument and change no field, so no state passes
 * from one call to the next and no order of calls matters here. Methods with a result then give
 * its empty value: false, an empty Ref or a null clip. The ones that return a Routine end with
 * co_return instead. No method calls another, so the name that is reported is that of the method
 * the caller used.
 */
#include "game/presentation/music_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The text is typed by hand and not derived from the function, so the compiler won't notice when
// the two differ. Whoever renames a method has to change its string too, or the report names a
// method that no longer exists.
void MusicSoursTime::initMusic() { engine::notBuilt("MusicSoursTime::initMusic"); }
void MusicSoursTime::StopMusic() { engine::notBuilt("MusicSoursTime::StopMusic"); }
// For a bool the empty braces mean false, so a caller that waits here for true would go on
// waiting.
bool MusicSoursTime::isStop() { engine::notBuilt("MusicSoursTime::isStop"); return {}; }
// The clip comes by value, so this call shares its ownership while it runs and gives that share up
// on return. Nothing keeps the clip alive afterwards.
void MusicSoursTime::PlayOneShot(std::shared_ptr<engine::AudioClip>, float) { engine::notBuilt("MusicSoursTime::PlayOneShot"); }
// Gives an empty Ref, not a silent source, so a caller has to test it before it reaches through
// it. The same goes for audioDialog.
Ref<engine::AudioSource> MusicManager::audioGame() { engine::notBuilt("MusicManager::audioGame"); return {}; }
Ref<engine::AudioSource> MusicManager::audioDialog() { engine::notBuilt("MusicManager::audioDialog"); return {}; }
bool MusicManager::isMusic() { engine::notBuilt("MusicManager::isMusic"); return {}; }
// The flag isn't stored, so isMusic gives false after setIsMusic(true) just as before it. Code
// that sets the flag and then reads it back must not count on seeing its own value.
void MusicManager::setIsMusic(bool) { engine::notBuilt("MusicManager::setIsMusic"); }
bool MusicManager::isMusicOn() { engine::notBuilt("MusicManager::isMusicOn"); return {}; }
void MusicManager::Initialize() { engine::notBuilt("MusicManager::Initialize"); }
void MusicManager::TurnVolumeOn() { engine::notBuilt("MusicManager::TurnVolumeOn"); }
void MusicManager::TurnVolumeOff() { engine::notBuilt("MusicManager::TurnVolumeOff"); }
void MusicManager::Toogle() { engine::notBuilt("MusicManager::Toogle"); }
// This form takes the source to play on, while the Game and UI forms below take only the name and
// the two flags. The flags have the same type and stand side by side, so the compiler accepts them
// in either order.
void MusicManager::PlayBackgroundMusic(Ref<engine::AudioSource>, const std::string&, bool, bool) { engine::notBuilt("MusicManager::PlayBackgroundMusic"); }
void MusicManager::PlayBackgroundMusicGame(const std::string&, bool, bool) { engine::notBuilt("MusicManager::PlayBackgroundMusicGame"); }
void MusicManager::PlayBackgroundMusicUI(const std::string&, bool, bool) { engine::notBuilt("MusicManager::PlayBackgroundMusicUI"); }
bool MusicManager::isMenuBGM() { engine::notBuilt("MusicManager::isMenuBGM"); return {}; }
// The volume is dropped, and the fields targetVol and startVol keep what they had.
void MusicManager::SetMenuBGMVolume(float) { engine::notBuilt("MusicManager::SetMenuBGMVolume"); }
void MusicManager::PauseBackMusic() { engine::notBuilt("MusicManager::PauseBackMusic"); }
void MusicManager::ContinueBackMusic() { engine::notBuilt("MusicManager::ContinueBackMusic"); }
void MusicManager::PauseGame() { engine::notBuilt("MusicManager::PauseGame"); }
void MusicManager::StopGame() { engine::notBuilt("MusicManager::StopGame"); }
void MusicManager::PauseBGM() { engine::notBuilt("MusicManager::PauseBGM"); }
void MusicManager::StopBGM() { engine::notBuilt("MusicManager::StopBGM"); }
void MusicManager::DoFadeToRainbowBGM() { engine::notBuilt("MusicManager::DoFadeToRainbowBGM"); }
void MusicManager::DoFadeToGameBGM() { engine::notBuilt("MusicManager::DoFadeToGameBGM"); }
// Takes three floats in a row, so swapped arguments compile without a word. FadeOffAndInVolume
// takes a single FadeVolume instead, whose type at least tells it from other arguments.
void MusicManager::FadeOffAndIn(float, float, float) { engine::notBuilt("MusicManager::FadeOffAndIn"); }
// The co_return makes this a coroutine, though it awaits nothing. Without it this would be a plain
// function that runs off its end without returning a Routine, which is undefined behaviour.
// FadeVolume is taken by value, and a coroutine keeps its own copy of such a parameter, so the
// caller's object may go away while the routine lives. A reference would not give that.
Routine MusicManager::FadeOffAndInVolume(FadeVolume) { engine::notBuilt("MusicManager::FadeOffAndInVolume"); co_return; }
// A number stands between two flags, and C++ turns bool and int32_t into each other silently. An
// argument that slips by one place therefore still compiles: true in the number's place becomes 1,
// and 3 in a flag's place becomes true.
void MusicManager::PlayOneShot(Ref<engine::AudioSource>, const std::string&, bool, int32_t, bool) { engine::notBuilt("MusicManager::PlayOneShot"); }
void MusicManager::PlayOneShotUI(const std::string&, bool, int32_t, bool) { engine::notBuilt("MusicManager::PlayOneShotUI"); }
// Has no flag after the number, unlike PlayOneShotUI, so a call with four arguments can't be moved
// from one to the other unchanged.
void MusicManager::PlayOneShotGame(const std::string&, bool, int32_t) { engine::notBuilt("MusicManager::PlayOneShotGame"); }
void MusicManager::PlayOneShotNew(Ref<engine::AudioSource>, const std::string&, bool, int32_t, bool) { engine::notBuilt("MusicManager::PlayOneShotNew"); }
// Takes no source, unlike PlayOneShotNew, and has one flag more at the end.
void MusicManager::PlayAudioNew(const std::string&, bool, int32_t, bool, bool) { engine::notBuilt("MusicManager::PlayAudioNew"); }
// The whole number comes before the float. Swapped, a time of 0.5 would be cut to 0 on its way
// into the number, and at most a warning would tell.
void MusicManager::PlayOneShotByTime(const std::string&, int32_t, float) { engine::notBuilt("MusicManager::PlayOneShotByTime"); }
// Takes the clip itself and not a name, so the caller must have it at hand, and getAudioClip plays
// no part in this call.
void MusicManager::PlayBigWheelAudio(std::shared_ptr<engine::AudioClip>) { engine::notBuilt("MusicManager::PlayBigWheelAudio"); }
// Gives false whatever PlayOneShotUI was asked before, as neither keeps a record of the other.
bool MusicManager::isPlayingUI() { engine::notBuilt("MusicManager::isPlayingUI"); return {}; }
void MusicManager::PauseUI() { engine::notBuilt("MusicManager::PauseUI"); }
void MusicManager::StopUI() { engine::notBuilt("MusicManager::StopUI"); }
void MusicManager::StopUIAudio() { engine::notBuilt("MusicManager::StopUIAudio"); }
void MusicManager::StopdDialogAudio() { engine::notBuilt("MusicManager::StopdDialogAudio"); }
// The empty result is a null pointer, not a clip without sound. Callers have to test it before
// they read from it or pass it on to code that does.
std::shared_ptr<engine::AudioClip> MusicManager::getAudioClip(const std::string&, int32_t, bool, bool) { engine::notBuilt("MusicManager::getAudioClip"); return {}; }
// Has one flag fewer than getAudioClip, and its result is null in the same way.
std::shared_ptr<engine::AudioClip> MusicManager::GetAudioClipNew(const std::string&, int32_t, bool) { engine::notBuilt("MusicManager::GetAudioClipNew"); return {}; }
void MusicManager::test_findNotUse() { engine::notBuilt("MusicManager::test_findNotUse"); }
void MusicManager::PlayMenuBGM() { engine::notBuilt("MusicManager::PlayMenuBGM"); }
void MusicManager::PlayStartBGM() { engine::notBuilt("MusicManager::PlayStartBGM"); }
void MusicManager::PlaySpecialBGM() { engine::notBuilt("MusicManager::PlaySpecialBGM"); }
void MusicManager::PlayBGM() { engine::notBuilt("MusicManager::PlayBGM"); }
void MusicManager::PlayBGM1() { engine::notBuilt("MusicManager::PlayBGM1"); }
void MusicManager::PlayBGM2() { engine::notBuilt("MusicManager::PlayBGM2"); }
void MusicManager::PlayButtonClick() { engine::notBuilt("MusicManager::PlayButtonClick"); }
void MusicManager::PlayFail() { engine::notBuilt("MusicManager::PlayFail"); }
void MusicManager::PlayEquipmentAnimation() { engine::notBuilt("MusicManager::PlayEquipmentAnimation"); }
void MusicManager::PlayGameShipUpgrade() { engine::notBuilt("MusicManager::PlayGameShipUpgrade"); }
void MusicManager::PlayJumpPet() { engine::notBuilt("MusicManager::PlayJumpPet"); }
void MusicManager::PlayAlert() { engine::notBuilt("MusicManager::PlayAlert"); }
void MusicManager::PlayBomb() { engine::notBuilt("MusicManager::PlayBomb"); }
void MusicManager::PlayDuck() { engine::notBuilt("MusicManager::PlayDuck"); }
void MusicManager::PlayCollection() { engine::notBuilt("MusicManager::PlayCollection"); }
void MusicManager::PlayCoin() { engine::notBuilt("MusicManager::PlayCoin"); }
void MusicManager::PlayEndTutorial() { engine::notBuilt("MusicManager::PlayEndTutorial"); }
void MusicManager::PlayEnger() { engine::notBuilt("MusicManager::PlayEnger"); }
void MusicManager::PlayRiderGift() { engine::notBuilt("MusicManager::PlayRiderGift"); }
void MusicManager::PlayRoleGift() { engine::notBuilt("MusicManager::PlayRoleGift"); }
void MusicManager::PlaySlide() { engine::notBuilt("MusicManager::PlaySlide"); }
void MusicManager::PlayStore() { engine::notBuilt("MusicManager::PlayStore"); }
void MusicManager::PlaySpecialRight() { engine::notBuilt("MusicManager::PlaySpecialRight"); }
void MusicManager::PlayPackageCombine() { engine::notBuilt("MusicManager::PlayPackageCombine"); }
void MusicManager::PlayLoadingEnd() { engine::notBuilt("MusicManager::PlayLoadingEnd"); }
void MusicManager::PlayCGSound() { engine::notBuilt("MusicManager::PlayCGSound"); }
void MusicManager::PlayOneKeyKill() { engine::notBuilt("MusicManager::PlayOneKeyKill"); }
void MusicManager::PlayQZSkin() { engine::notBuilt("MusicManager::PlayQZSkin"); }
void MusicManager::PlayKWTSkin() { engine::notBuilt("MusicManager::PlayKWTSkin"); }
void MusicManager::PlayFishCoin() { engine::notBuilt("MusicManager::PlayFishCoin"); }
void MusicManager::PlayDropCalls() { engine::notBuilt("MusicManager::PlayDropCalls"); }
void MusicManager::PlayGroundBomd() { engine::notBuilt("MusicManager::PlayGroundBomd"); }
void MusicManager::PlayShootFly() { engine::notBuilt("MusicManager::PlayShootFly"); }
void MusicManager::PlayShootEnemy() { engine::notBuilt("MusicManager::PlayShootEnemy"); }
void MusicManager::PlayAshcan() { engine::notBuilt("MusicManager::PlayAshcan"); }
void MusicManager::PlayBoxDropSound() { engine::notBuilt("MusicManager::PlayBoxDropSound"); }
void MusicManager::PlayBoxopenSoundmoney() { engine::notBuilt("MusicManager::PlayBoxopenSoundmoney"); }
void MusicManager::PlayBoxopenSoundrole() { engine::notBuilt("MusicManager::PlayBoxopenSoundrole"); }
void MusicManager::PlayRaceStart() { engine::notBuilt("MusicManager::PlayRaceStart"); }
void MusicManager::PlaySnivel() { engine::notBuilt("MusicManager::PlaySnivel"); }
void MusicManager::PlayBullet() { engine::notBuilt("MusicManager::PlayBullet"); }
void MusicManager::PlayBossTips() { engine::notBuilt("MusicManager::PlayBossTips"); }
void MusicManager::PlayShipUpgrade() { engine::notBuilt("MusicManager::PlayShipUpgrade"); }
void MusicManager::PlayUniversalView() { engine::notBuilt("MusicManager::PlayUniversalView"); }
void MusicManager::PlayTreasureBoxEffect() { engine::notBuilt("MusicManager::PlayTreasureBoxEffect"); }
void MusicManager::PlayGameOver() { engine::notBuilt("MusicManager::PlayGameOver"); }
void MusicManager::PlayGetReward() { engine::notBuilt("MusicManager::PlayGetReward"); }
void MusicManager::PlayChangePage() { engine::notBuilt("MusicManager::PlayChangePage"); }
void MusicManager::PlayUpgradeMenu() { engine::notBuilt("MusicManager::PlayUpgradeMenu"); }
void MusicManager::PlayDownloadPet() { engine::notBuilt("MusicManager::PlayDownloadPet"); }
void MusicManager::PlayFishSuccess() { engine::notBuilt("MusicManager::PlayFishSuccess"); }
void MusicManager::PlaySevendayReward() { engine::notBuilt("MusicManager::PlaySevendayReward"); }
void MusicManager::PlayMenuStart() { engine::notBuilt("MusicManager::PlayMenuStart"); }
// The number has no name and isn't read, so no range is checked: zero and negative values take the
// same path as others. This holds for the other methods here that take one int32_t.
void MusicManager::PlayCompanionUpgrade(int32_t) { engine::notBuilt("MusicManager::PlayCompanionUpgrade"); }
void MusicManager::PlayHurt() { engine::notBuilt("MusicManager::PlayHurt"); }
void MusicManager::PlayMissionSuccess() { engine::notBuilt("MusicManager::PlayMissionSuccess"); }
void MusicManager::PlayRoleEvolution() { engine::notBuilt("MusicManager::PlayRoleEvolution"); }
void MusicManager::PlayFly() { engine::notBuilt("MusicManager::PlayFly"); }
void MusicManager::PlayerSendParcel() { engine::notBuilt("MusicManager::PlayerSendParcel"); }
void MusicManager::PlayerSendParcelOver() { engine::notBuilt("MusicManager::PlayerSendParcelOver"); }
void MusicManager::PlayLaught() { engine::notBuilt("MusicManager::PlayLaught"); }
void MusicManager::PlayJump() { engine::notBuilt("MusicManager::PlayJump"); }
void MusicManager::PlayDeath() { engine::notBuilt("MusicManager::PlayDeath"); }
void MusicManager::PlayGameResult() { engine::notBuilt("MusicManager::PlayGameResult"); }
void MusicManager::PlayUIRoleEvolution() { engine::notBuilt("MusicManager::PlayUIRoleEvolution"); }
void MusicManager::PlaySkipSound() { engine::notBuilt("MusicManager::PlaySkipSound"); }
void MusicManager::PlaySpeak(int32_t) { engine::notBuilt("MusicManager::PlaySpeak"); }
void MusicManager::PlayLaughtPuzzle(int32_t) { engine::notBuilt("MusicManager::PlayLaughtPuzzle"); }
void MusicManager::PlayKillEnemy(int32_t) { engine::notBuilt("MusicManager::PlayKillEnemy"); }
void MusicManager::PlayTouchEnemy(int32_t) { engine::notBuilt("MusicManager::PlayTouchEnemy"); }
void MusicManager::PlayTouchEnemyDie(int32_t) { engine::notBuilt("MusicManager::PlayTouchEnemyDie"); }
void MusicManager::PlayGameRunUIBtn(int32_t) { engine::notBuilt("MusicManager::PlayGameRunUIBtn"); }
void MusicManager::PlayerLockRoleSound(int32_t) { engine::notBuilt("MusicManager::PlayerLockRoleSound"); }
void MusicManager::PlayRolechange(int32_t) { engine::notBuilt("MusicManager::PlayRolechange"); }
void MusicManager::PlayPackageOpen(int32_t) { engine::notBuilt("MusicManager::PlayPackageOpen"); }
void MusicManager::PlayEnemyEnterByIndex(int32_t) { engine::notBuilt("MusicManager::PlayEnemyEnterByIndex"); }
void MusicManager::PlayRoleSKill(int32_t) { engine::notBuilt("MusicManager::PlayRoleSKill"); }
void MusicManager::PlayUpgradeRider(int32_t) { engine::notBuilt("MusicManager::PlayUpgradeRider"); }
void MusicManager::PlayerRiderByMecha(int32_t) { engine::notBuilt("MusicManager::PlayerRiderByMecha"); }
void MusicManager::PlayUpgradeRole(int32_t) { engine::notBuilt("MusicManager::PlayUpgradeRole"); }
void MusicManager::PlayerFlySpeed(int32_t) { engine::notBuilt("MusicManager::PlayerFlySpeed"); }
void MusicManager::PlayerBaseTimeSound(int32_t) { engine::notBuilt("MusicManager::PlayerBaseTimeSound"); }
void MusicManager::PlayRoleUnlock(int32_t) { engine::notBuilt("MusicManager::PlayRoleUnlock"); }
void MusicManager::PlayPetUnlock(int32_t) { engine::notBuilt("MusicManager::PlayPetUnlock"); }
void MusicManager::PlayUpgradePet(int32_t) { engine::notBuilt("MusicManager::PlayUpgradePet"); }
void MusicManager::PlaySelectPet(int32_t) { engine::notBuilt("MusicManager::PlaySelectPet"); }
void MusicManager::PlayEquipmentUnlock(int32_t) { engine::notBuilt("MusicManager::PlayEquipmentUnlock"); }
void MusicManager::PlayEquipmentUpgrade(int32_t) { engine::notBuilt("MusicManager::PlayEquipmentUpgrade"); }
// Both numbers have the same type, so nothing but the caller's care keeps their order. A swap
// would compile and leave no trace in the report, which holds the method's name but no arguments.
void MusicManager::PlayEquipmentSelect(int32_t, int32_t) { engine::notBuilt("MusicManager::PlayEquipmentSelect"); }
void MusicManager::PlayBackpackUnlock(int32_t) { engine::notBuilt("MusicManager::PlayBackpackUnlock"); }
void MusicManager::PlayBackpackSelect(int32_t) { engine::notBuilt("MusicManager::PlayBackpackSelect"); }
void MusicManager::PlayCompanionUnlock(int32_t) { engine::notBuilt("MusicManager::PlayCompanionUnlock"); }
void MusicManager::PlayCompanionSelect(int32_t) { engine::notBuilt("MusicManager::PlayCompanionSelect"); }
void MusicManager::PlaySkillSound(int32_t) { engine::notBuilt("MusicManager::PlaySkillSound"); }
void MusicManager::PlaySharkOutoffWater() { engine::notBuilt("MusicManager::PlaySharkOutoffWater"); }
void MusicManager::PlaySpringboardStart() { engine::notBuilt("MusicManager::PlaySpringboardStart"); }
void MusicManager::PlaySpringboardEnd() { engine::notBuilt("MusicManager::PlaySpringboardEnd"); }
void MusicManager::PlayOpenLuckWheel() { engine::notBuilt("MusicManager::PlayOpenLuckWheel"); }
void MusicManager::PlayLuckWheelRotate() { engine::notBuilt("MusicManager::PlayLuckWheelRotate"); }
void MusicManager::PlayPetGift() { engine::notBuilt("MusicManager::PlayPetGift"); }
void MusicManager::PlayShift() { engine::notBuilt("MusicManager::PlayShift"); }
void MusicManager::PlayOpenning(int32_t) { engine::notBuilt("MusicManager::PlayOpenning"); }
void MusicManager::PlayRainbowEnter() { engine::notBuilt("MusicManager::PlayRainbowEnter"); }
void MusicManager::PlayBackButtonClick() { engine::notBuilt("MusicManager::PlayBackButtonClick"); }
void MusicManager::PlayRideShark() { engine::notBuilt("MusicManager::PlayRideShark"); }
void MusicManager::PlayGiftBag() { engine::notBuilt("MusicManager::PlayGiftBag"); }
void MusicManager::PlayEnterRainbow() { engine::notBuilt("MusicManager::PlayEnterRainbow"); }
void MusicManager::PlayerScrollLeft() { engine::notBuilt("MusicManager::PlayerScrollLeft"); }
void MusicManager::PlayerScrollRight() { engine::notBuilt("MusicManager::PlayerScrollRight"); }
void MusicManager::PlayerScrollUp() { engine::notBuilt("MusicManager::PlayerScrollUp"); }
void MusicManager::PlayerScrollDown() { engine::notBuilt("MusicManager::PlayerScrollDown"); }
void MusicManager::PlayRoleEnter(int32_t) { engine::notBuilt("MusicManager::PlayRoleEnter"); }
void MusicManager::PlayWin() { engine::notBuilt("MusicManager::PlayWin"); }
void MusicManager::PlayDefalt() { engine::notBuilt("MusicManager::PlayDefalt"); }
void MusicManager::PlayThankyou() { engine::notBuilt("MusicManager::PlayThankyou"); }
void MusicManager::PlayHighScore() { engine::notBuilt("MusicManager::PlayHighScore"); }
void MusicManager::PlayRandomMenu() { engine::notBuilt("MusicManager::PlayRandomMenu"); }
void MusicManager::PlayRandominRuning() { engine::notBuilt("MusicManager::PlayRandominRuning"); }
// Two numbers of one type again, with the same need for care about their order.
void MusicManager::PlayerRoleSound(int32_t, int32_t) { engine::notBuilt("MusicManager::PlayerRoleSound"); }
void MusicManager::PlayResurrect() { engine::notBuilt("MusicManager::PlayResurrect"); }
// A coroutine only through its co_return. The float is not awaited, so the body adds no wait of
// its own, whatever delay is passed.
Routine MusicManager::PlayResurrectDelay(float) { engine::notBuilt("MusicManager::PlayResurrectDelay"); co_return; }
void MusicManager::PlayerTransformToMecha(bool) { engine::notBuilt("MusicManager::PlayerTransformToMecha"); }
void MusicManager::PlayMechaTransformToCar(bool) { engine::notBuilt("MusicManager::PlayMechaTransformToCar"); }
// Takes a MusicType where its neighbours take an int32_t. If that is a scoped enumeration a bare
// number won't compile here, so a call can't be switched between them blindly.
void MusicManager::PlayerSound(MusicType) { engine::notBuilt("MusicManager::PlayerSound"); }
void MusicManager::PlayHelpMusic(int32_t) { engine::notBuilt("MusicManager::PlayHelpMusic"); }
// With no co_await in the body there is just one stretch of work: the report, then the end.
Routine MusicManager::playCoinDingDingDing() { engine::notBuilt("MusicManager::playCoinDingDingDing"); co_return; }
// Like PlayResurrectDelay, it finishes without waiting for the time it is given.
Routine MusicManager::PlaySlogenDelay(float) { engine::notBuilt("MusicManager::PlaySlogenDelay"); co_return; }
void MusicManager::PlayBackpackUpgrade(int32_t) { engine::notBuilt("MusicManager::PlayBackpackUpgrade"); }
void MusicManager::Playeddd() { engine::notBuilt("MusicManager::Playeddd"); }
void MusicManager::onFirstFrame() { engine::notBuilt("MusicManager::onFirstFrame"); }
// Moves no fade forward: curAudioFadeTime and isStartDofadeAudio stay as they are, however many
// frames pass.
void MusicManager::onFrame() { engine::notBuilt("MusicManager::onFrame"); }

}
