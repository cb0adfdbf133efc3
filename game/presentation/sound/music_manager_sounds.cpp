/*
 * Turns each named sound into a key, an index and a way of playing. Most methods go through one of
 * three helpers: play lays the sound over what the interface source already plays, playAlone stops
 * that source first, and playLoud lowers the music for a while. The index is fixed, given by the
 * caller, reduced from an item id, or taken from the current hero at the moment of the call.
 * Background tunes and a few sounds go to the music's source instead, and two routines bring a
 * tune back after a delay.
 */
#include "game/presentation/sound/music_manager.h"

#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/scene/frame.h"

// The game's sounds by name: what they play, from which place in the key's list.
namespace game {

namespace {

// Fills in the flag between key and index, so that an index can't slip into its place. Nothing is
// stopped, and quick repeats sound together.
void play(const char* key, int32_t index = 0) {
    MusicManager::PlayOneShotUI(key, false, index);
}

// Differs from play only in the flag. Moving a method from one helper to the other decides whether
// its sound mixes with the interface's other sounds or cuts them off.
void playAlone(const char* key, int32_t index = 0) {
    MusicManager::PlayOneShotUI(key, true, index);
}

void playLoud(const char* key, int32_t index, float outTime, float inTime, float volume) {
    // Without music there is nothing to lower, and the sound itself is left out too. Sounds that
    // go through play don't have this check here.
    if (!MusicManager::isMusicOn()) return;
    play(key, index);
    MusicManager::FadeOffAndIn(outTime, inTime, volume);
}

int32_t role() {
    // Read anew at each call, so a change of hero is heard with the next sound. The result is used
    // as a place in the list, which means that each list spoken by heroes has to keep their order.
    return GameDataManager::getCurrentRoleIndex();
}

// Of an item, whose family begins with `first`; lower numbers are indices already.
int32_t indexOf(int32_t id, int32_t first) {
    // With `first` at 100, 103 gives 3 and 3 stays 3. This holds only while a family's lists are
    // shorter than its first id: a pet index of 31 would be taken for an id and give 0. Numbers
    // below `first`, negative ones included, pass unchanged.
    return id >= first ? id - first : id;
}

}

// clang-format off
// Music.
void MusicManager::PlayMenuBGM() { PlayBackgroundMusicGame("MenuBGM", true, false); }
void MusicManager::PlayStartBGM() { PlayBackgroundMusicGame("StartBGM", true, true); }
void MusicManager::PlaySpecialBGM() { PlayBackgroundMusicGame("specialBG", true, true); }
void MusicManager::PlayBGM() { PlayBackgroundMusicGame("BGM", true, true); }
// The same key and flags as PlayBGM, so the two are interchangeable; a different tune comes only
// with "BGM2".
void MusicManager::PlayBGM1() { PlayBackgroundMusicGame("BGM", true, true); }
void MusicManager::PlayBGM2() { PlayBackgroundMusicGame("BGM2", true, true); }

// Over whatever the interface plays.
void MusicManager::PlayButtonClick() { play("buttonClick"); }
void MusicManager::PlayFail() { play("GameFail"); }
void MusicManager::PlayEquipmentAnimation() { play("m_equipmentanimation"); }
// Keys are matched as exact strings. An odd spelling like this one, or "riderGiftCliip" below, has
// to change here and in the table together, or the sound falls silent.
void MusicManager::PlayGameShipUpgrade() { play("gameShipUnpgrade"); }
void MusicManager::PlayJumpPet() { play("petJump"); }
void MusicManager::PlayAlert() { play("Alert"); }
void MusicManager::PlayBomb() { play("bomb"); }
void MusicManager::PlayDuck() { play("duck"); }
void MusicManager::PlayCollection() { play("collection"); }
void MusicManager::PlayCoin() { play("coin"); }
void MusicManager::PlayEndTutorial() { play("startGame2"); }
void MusicManager::PlayEnger() { play("enger"); }
void MusicManager::PlayRiderGift() { play("riderGiftCliip"); }
void MusicManager::PlayRoleGift() { play("roleGiftClip"); }
void MusicManager::PlaySlide() { play("slideSound"); }
void MusicManager::PlayStore() { play("store"); }
void MusicManager::PlaySpecialRight() { play("specialRight"); }
void MusicManager::PlayPackageCombine() { play("packageCombine"); }
void MusicManager::PlayLoadingEnd() { play("loadingEnd"); }
void MusicManager::PlayCGSound() { play("CGSound"); }
void MusicManager::PlayOneKeyKill() { play("oneKeyKill"); }
void MusicManager::PlayQZSkin() { play("clipQZSkin"); }
void MusicManager::PlayKWTSkin() { play("clipKWTSkin"); }
void MusicManager::PlayFishCoin() { play("fishCoin"); }
void MusicManager::PlayDropCalls() { play("clipDropCalls"); }
void MusicManager::PlayGroundBomd() { play("GameGroundBomd"); }
void MusicManager::PlayShootFly() { play("GameShootFly"); }
void MusicManager::PlayShootEnemy() { play("GameShootEnemy"); }
void MusicManager::PlayAshcan() { play("GameAshcan"); }
void MusicManager::PlayBoxDropSound() { play("boxDropSound"); }
void MusicManager::PlayBoxopenSoundmoney() { play("boxOpenSound1"); }
// The two box sounds are separate keys and not two places in one list, so both use index 0.
void MusicManager::PlayBoxopenSoundrole() { play("boxOpenSound2"); }
void MusicManager::PlayRaceStart() { play("raceStart"); }
void MusicManager::PlaySnivel() { play("GameSnivel"); }
void MusicManager::PlayBullet() { play("GameBullet"); }
void MusicManager::PlayBossTips() { play("bossTips"); }
void MusicManager::PlayShipUpgrade() { play("shipUpgradeButton"); }
void MusicManager::PlayUniversalView() { play("m_universalViewClip"); }

// Instead of what the interface plays.
void MusicManager::PlayTreasureBoxEffect() { playAlone("treasureBox"); }
void MusicManager::PlayGameOver() { playAlone("gameoverClip"); }
void MusicManager::PlayGetReward() { playAlone("getRewardClip"); }
void MusicManager::PlayChangePage() { playAlone("changePageClip"); }
void MusicManager::PlayUpgradeMenu() { playAlone("upgradeMenu"); }
void MusicManager::PlayDownloadPet() { playAlone("uiAduio"); }
void MusicManager::PlayFishSuccess() { playAlone("fishSuccess"); }
void MusicManager::PlaySevendayReward() { playAlone("DailySignIn"); }
void MusicManager::PlayMenuStart() { playAlone("clipMenuStart"); }
// The id is ignored: one clip serves all companions, while PlayCompanionUnlock and
// PlayCompanionSelect choose by id.
void MusicManager::PlayCompanionUpgrade(int32_t) { playAlone("companionUpgrade"); }

// In the hero's voice.
void MusicManager::PlayHurt() { play("hurt", role()); }
void MusicManager::PlayMissionSuccess() { play("missionSuccess", role()); }
void MusicManager::PlayRoleEvolution() { play("roleEvolution", role()); }
void MusicManager::PlayFly() { play("fly", role()); }
void MusicManager::PlayerSendParcel() { play("SendParcel", role()); }
void MusicManager::PlayerSendParcelOver() { play("parcelOver", role()); }
void MusicManager::PlayLaught() { play("laught", role()); }
void MusicManager::PlayJump() { play("jumpSound", role()); }
void MusicManager::PlayDeath() { play("death", role()); }
void MusicManager::PlayGameResult() { playAlone("gameResult", role()); }
// The same clips as PlayRoleEvolution, but whatever the interface plays is cut off first.
void MusicManager::PlayUIRoleEvolution() { playAlone("roleEvolution", role()); }
void MusicManager::PlaySkipSound() { playAlone("skipSound", role()); }

// The variant is given.
void MusicManager::PlaySpeak(int32_t id) { play("speak", id); }
// Draws on the list of PlayLaught, with the caller's number in place of the current hero.
void MusicManager::PlayLaughtPuzzle(int32_t id) { play("laught", id); }
void MusicManager::PlayKillEnemy(int32_t index) { play("killEnemy", index); }
void MusicManager::PlayTouchEnemy(int32_t index) { play("listTouchEnemy", index); }
void MusicManager::PlayTouchEnemyDie(int32_t index) { play("m_listTouchDie", index); }
void MusicManager::PlayGameRunUIBtn(int32_t index) { play("GameRunUIPetBtn", index); }
void MusicManager::PlayerLockRoleSound(int32_t roleId) { play("lockRoleSelect", roleId); }
void MusicManager::PlayRolechange(int32_t id) { playAlone("slideSound", id); }
void MusicManager::PlayPackageOpen(int32_t index) { playAlone("packageAudio", index); }
void MusicManager::PlayEnemyEnterByIndex(int32_t index) { playAlone("enemyEnter", index); }
void MusicManager::PlayRoleSKill(int32_t index) { playAlone("roleSkill", index); }
void MusicManager::PlayUpgradeRider(int32_t riderId) { playAlone("riderUpgrade", riderId); }
void MusicManager::PlayerRiderByMecha(int32_t roleId) { playAlone("riderMecha", roleId); }
void MusicManager::PlayUpgradeRole(int32_t roleId) { playAlone("upgrade", roleId); }
void MusicManager::PlayerFlySpeed(int32_t roleId) { playAlone("roleFly", roleId); }
void MusicManager::PlayerBaseTimeSound(int32_t roleId) { playAlone("timeSound", roleId); }

// By item id, or by index.
void MusicManager::PlayRoleUnlock(int32_t role) { playAlone("unlock", indexOf(role, 100)); }
void MusicManager::PlayPetUnlock(int32_t petID) { playAlone("petUnlock", indexOf(petID, 31)); }
void MusicManager::PlayUpgradePet(int32_t petId) { playAlone("petUpgrade", indexOf(petId, 31)); }
void MusicManager::PlaySelectPet(int32_t petId) { playAlone("petSelect", indexOf(petId, 31)); }
void MusicManager::PlayEquipmentUnlock(int32_t equipID) { playAlone("equipmentUpgrade", indexOf(equipID, 850)); }
void MusicManager::PlayEquipmentUpgrade(int32_t quipID) { playAlone("equipmentUpgrade", indexOf(quipID, 850)); }
void MusicManager::PlayBackpackUnlock(int32_t backpackID) { playAlone("backpackUnlock", indexOf(backpackID, 500)); }
void MusicManager::PlayBackpackSelect(int32_t backpackID) { playAlone("backpackSelect", indexOf(backpackID, 500)); }
void MusicManager::PlayCompanionUnlock(int32_t companionID) { playAlone("companionID", indexOf(companionID, 1400)); }
void MusicManager::PlayCompanionSelect(int32_t companionID) { playAlone("companionSelect", indexOf(companionID, 1400)); }
// Skill ids begin at 150, so 152 and 2 both play index 2.
void MusicManager::PlaySkillSound(int32_t skillID) { playAlone("skillAudio", indexOf(skillID, 150)); }
// The variants lie in pairs, one pair for each equipID: 3 with rebornID 0 gives 6, and with 1
// gives 7. A rebornID of 2 would already reach into the next pair.
void MusicManager::PlayEquipmentSelect(int32_t equipID, int32_t rebornID) { playAlone("equipmentSelect", equipID * 2 + rebornID); }
void MusicManager::PlayBackpackUpgrade(int32_t) { playAlone(""); }

// On the source of the music.
void MusicManager::PlaySharkOutoffWater() { PlayOneShotGame("SharkOutoffWater"); }
void MusicManager::PlaySpringboardStart() { PlayOneShotGame("SpringboardStart"); }
void MusicManager::PlaySpringboardEnd() { PlayOneShotGame("SpringboardEnd"); }
void MusicManager::PlayOpenLuckWheel() { PlayOneShotGame("LightPuzzleUI"); }
void MusicManager::PlayLuckWheelRotate() { PlayOneShotGame("luckWheelRotate"); }
void MusicManager::PlayPetGift() { PlayOneShotGame("petGiftClip"); }
void MusicManager::PlayShift() { PlayOneShotGame("shiftSound"); }
void MusicManager::PlayOpenning(int32_t index) { PlayOneShotGame("opennings", false, index); }
// Shares the "great" list with PlayHighScore, but sounds on the music's source and stops nothing.
void MusicManager::PlayRainbowEnter() { PlayOneShotGame("great", false, role()); }
// The flag clears the source that carries the music, so the tune doesn't come back by itself; one
// of the BGM methods has to start it again.
void MusicManager::PlayBackButtonClick() { PlayOneShotGame("backButtonClick", true); }

// The music makes room.
void MusicManager::PlayRideShark() { playLoud("rideShark", 0, 0.1f, 0.2f, 0.5f); }
// The numbers after the index are the time out, the time in and the lowered volume: the music goes
// to 0.3 within 0.6 and takes 2 to return.
void MusicManager::PlayGiftBag() { playLoud("giftBag", 0, 0.6f, 2, 0.3f); }
void MusicManager::PlayEnterRainbow() { playLoud("enterRainbow", 0, 0.6f, 3, 0.3f); }
void MusicManager::PlayerScrollLeft() { playLoud("scrollLeft", 0, 0.2f, 0.8f, 0.2f); }
void MusicManager::PlayerScrollRight() { playLoud("scrollRight", 0, 0.2f, 0.8f, 0.2f); }
void MusicManager::PlayerScrollUp() { playLoud("scrollUp", 0, 0.2f, 0.8f, 0.2f); }
void MusicManager::PlayerScrollDown() { playLoud("scrollDown", 0, 0.2f, 0.8f, 0.2f); }
// The only one of this group with a variant: 102 becomes index 2 before the list is asked.
void MusicManager::PlayRoleEnter(int32_t roleId) { playLoud("roleEnter", indexOf(roleId, 100), 0.2f, 0.8f, 0.2f); }
// clang-format on

void MusicManager::PlayWin() {
    // Not by way of playLoud, which would let earlier interface sounds run on under the result.
    playAlone("winResult", role());
    FadeOffAndIn(0.1f, 2.9f, 0.1f);
}

void MusicManager::PlayDefalt() {
    TobrinLog::Log("PlayDefalt");
    // Runs as PlayWin does, with the same fade, from the list for a lost round.
    playAlone("defaultResult", role());
    FadeOffAndIn(0.1f, 2.9f, 0.1f);
}

void MusicManager::PlayThankyou() {
    // The two kinds of Chinese are separate language values, so both are asked for. In other
    // languages nothing plays.
    if (GameHelper::judgeLanType(engine::Language::Chinese) ||
        GameHelper::judgeLanType(engine::Language::ChineseSimplified))
        play("thankyou");
}

void MusicManager::PlayHighScore() {
    // The language chooses the list and the hero the place in it, so both lists need an entry for
    // each hero.
    playAlone(GameHelper::judgeLanType(engine::Language::Chinese) ? "great" : "speed", role());
}

void MusicManager::PlayRandomMenu() {
    // The bounds are fixed here and don't follow the table: a clip added to "randomMenu" is heard
    // only once they are widened.
    play("randomMenu", engine::random::range(0, 2));
}

void MusicManager::PlayRandominRuning() {
    // The number drawn becomes a RunType, and the text that engine::str makes of it serves as the
    // key. The table has to use the same text, so a change to the enum can silence these sounds.
    const auto type = static_cast<RunType>(engine::random::range(1, 6));
    PlayOneShotUI(engine::str(type), false, role());
}

void MusicManager::PlayerRoleSound(int32_t roleId, int32_t) {
    // A menu tune may still be waiting in PlaySlogenDelay. Without this stop it would come in
    // while the chosen hero speaks.
    if (instance) instance->stopRoutines("PlaySlogenDelay");
    // Cuts the voice of the hero chosen before, so that quick browsing doesn't pile voices up.
    playAlone("roleSelect", roleId);
}

void MusicManager::PlayResurrect() {
    play("resurrect", role());
    // The voice starts at once and the tune follows after 1.8 seconds. Without an instance there
    // is nothing to run the routine, and the tune isn't started.
    if (instance) instance->startRoutine(PlayResurrectDelay(1.8f), "PlayResurrectDelay");
}

Routine MusicManager::PlayResurrectDelay(float duration) {
    co_await engine::seconds(duration);
    // Forced, so the tune begins at its start even if music has gone on meanwhile.
    PlayBGM();
}

Routine MusicManager::PlaySlogenDelay(float duration) {
    co_await engine::seconds(duration);
    // Not forced: music that is already playing by then isn't begun again.
    PlayMenuBGM();
}

void MusicManager::PlayerTransformToMecha(bool isClear) {
    PlayOneShotUI("playerTransformToMecha", isClear);
}

void MusicManager::PlayMechaTransformToCar(bool isclear) {
    PlayOneShotUI("mechaTransformToCar", isclear);
}

void MusicManager::PlayerSound(MusicType type) {
    // There is no default, so a compiler that checks enum switches can point out a new MusicType
    // without a case. At run time a value without one simply makes no sound.
    switch (type) {
    case MusicType::StartGame:
        return play("startGame1");
    case MusicType::ScrollLeft:
        return play("scrollLeft");
    case MusicType::ScrollRight:
        return play("scrollRight");
    case MusicType::ScrollUp:
        return play("scrollUp");
    case MusicType::ScrollDown:
        return play("scrollDown");
    case MusicType::Hurt:
        // Voices take the current hero's variant; the scrolls, the gift bag and the rainbow have
        // one clip for everybody.
        return play("hurt", role());
    case MusicType::GiftBag:
        return play("giftBag");
    case MusicType::Resurrect:
        return play("resurrect", role());
    case MusicType::Die:
        // The list "die" is not the one of PlayDeath, which plays from "death"; a change to one
        // leaves the other as it is.
        return play("die", role());
    case MusicType::EnterRainbow:
        return play("enterRainbow");
    case MusicType::Upgrade:
    case MusicType::UpgradeMax:
        // Both upgrades are silent here on purpose of the case itself, not by falling out of the
        // switch.
        return;
    }
}

void MusicManager::PlayHelpMusic(int32_t index) {
    // Only 2 makes a sound, and it is the third entry of "jumpSound" whoever the current hero is.
    // Any other index, such as 1 or 3, is silent.
    if (index == 2) play("jumpSound", 2);
}

Routine MusicManager::playCoinDingDingDing() {
    for (int i = 0; i < 15; ++i) {
        // PlayCoin stops nothing, so a clip longer than the gap rings on under the next one. The
        // 15 coins are 0.05 seconds apart, and with the wait after the last the routine takes
        // about 0.75 seconds.
        PlayCoin();
        co_await engine::seconds(0.05);
    }
}

void MusicManager::Playeddd() {
    PlayOneShotByTime("dfaf,1", 1, 999);
}

}
