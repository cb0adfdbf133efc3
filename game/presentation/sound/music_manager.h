/*
 * Answers the game's calls for music, speech and short sounds. A caller uses a static method named
 * for the occasion, which hands a string key, and often an index, to one of the general players;
 * these work on separate sources for the music, the interface and speech. A key stands for a list
 * of clip names and the index picks one, commonly by hero or by item. The static methods share one
 * component through `instance`, whose routines carry what takes time, such as a delayed return of
 * the music. The music's source takes some short sounds as well, so clearing it for a sound also
 * ends the tune.
 */
#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

#include <unordered_map>

namespace engine {
class AudioClip;
class AudioSource;
}

namespace game {

// Repeats a sound for a while.
class MusicSoursTime : public Component {
    DESCRIBED(MusicSoursTime)
public:
    Ref<engine::AudioSource> m_source;
    float m_time = 0; // left
    // Shared ownership keeps the clip alive while this component still repeats it, even if the
    // manager's own map lets go of it.
    std::shared_ptr<engine::AudioClip> m_clip;

    void initMusic();
    void StopMusic();
    bool isStop();
    void PlayOneShot(std::shared_ptr<engine::AudioClip> clip, float time);

private:
    Routine Repeat();
};

// Everything that sounds. The table "Audios/MusicData" names the clips behind a key; an index beyond them is
// silence, and so is everything where there is no service: nobody needs to ask for it first.
class MusicManager : public Component {
    DESCRIBED(MusicManager)
public:
    // How the music makes room for a sound.
    struct FadeVolume {
        // The order differs from the constructor's, which takes the volume last: FadeVolume(0.6f,
        // 2, 0.3f) sets outTime 0.6, inTime 2 and volume 0.3. The initializer list follows the
        // order here, because members are initialized as they are declared.
        float volume = 0, outTime = 0, inTime = 0;

        FadeVolume(float outTime, float inTime, float volume)
            : volume(volume), outTime(outTime), inTime(inTime) {}
    };

    // Can be empty, so the named sounds test it before they start or stop a routine on it.
    static inline Ref<MusicManager> instance;
    static inline bool isUpgradeOrBuy = false; // the next greeting of a pet is left out

    float AudioBGMFadeTime = 1; // out, and in again
    bool isStartDofadeAudio = false;
    float curAudioFadeTime = 0;
    std::string curAudioName;
    float targetVol = 0, startVol = 0;
    Ref<engine::AudioSource> audioUI, _audioDialog, uiBigWheelAudio, _audioGame;
    // Clip names by key. The place of a name in its list is the index that callers pass, so a name
    // put in the middle shifts all variants behind it, and with them the voices chosen by hero.
    std::unordered_map<std::string, std::vector<std::string>> m_dictText;
    // A key that is absent and a key with an empty pointer mean different things. Look up with
    // find: operator[] would insert an empty pointer, and a clip that nobody has tried to load
    // would then count as missing.
    std::unordered_map<std::string, std::shared_ptr<engine::AudioClip>>
        allAudios; // none: known to be missing
    std::vector<Ref<MusicSoursTime>> m_listMusicTime;

    // For the music, for speech, and for all short sounds.
    static Ref<engine::AudioSource> audioGame();
    static Ref<engine::AudioSource> audioDialog();
    static Ref<engine::AudioSource> UISource();
    // The player's choice, kept.
    static bool isMusic();
    static void setIsMusic(bool value);
    // The sounds that go through playLoud ask this first, so with the music off they neither play
    // nor start a fade.
    static bool isMusicOn();

    void Initialize();
    static void TurnVolumeOn();
    static void TurnVolumeOff();
    static void Toogle();
    // This and TurnOff write the player's kept choice, so they are no passing mute: after TurnOff
    // the music stays off until the choice is set again.
    static void TurnOn() { setIsMusic(true); }
    static void TurnOff() { setIsMusic(false); }

    // isForse begins anew when music plays already.
    static void PlayBackgroundMusic(Ref<engine::AudioSource> sourse, const std::string& key, bool isLoop,
                                    bool isForse);
    static void PlayBackgroundMusicGame(const std::string& key, bool isLoop, bool isForse);
    static void PlayBackgroundMusicUI(const std::string& key, bool isLoop, bool isForse);
    static bool isMenuBGM();
    // From screen to screen, without a new beginning.
    static void KeepMenuBGM();
    static bool isPlayingMusic(const std::string& key);
    static void SetMenuBGMVolume(float volume);
    static void PauseBackMusic();
    static void ContinueBackMusic();
    static void PauseGame();
    static void StopGame();
    static void PauseBGM();
    static void StopBGM();
    static void FadeTo(const std::string& key);
    static void DoFadeToRainbowBGM();
    static void DoFadeToGameBGM();
    // Lowers the music to `volume` and brings it back.
    static void FadeOffAndIn(float outTime, float inTime, float volume);
    // Takes the fade by value, so that a coroutine holds its own copy while it is suspended. A
    // reference to a caller's temporary would dangle after the first wait.
    Routine FadeOffAndInVolume(FadeVolume fade);

    // isClear stops the source first.
    static void PlayOneShot(Ref<engine::AudioSource> sourse, const std::string& key, bool isClear,
                            int32_t index, bool isTavik);
    // The flag stands before the index, and a number turns into a bool without an error:
    // PlayOneShotUI("hurt", 2) would clear the source and play index 0. Write
    // PlayOneShotUI("hurt", false, 2) for the third variant.
    static void PlayOneShotUI(const std::string& key, bool isClear = false, int32_t index = 0,
                              bool isTavik = false);
    // Plays on the source that carries the music, so isClear ends the tune along with any earlier
    // sound there. Leave it false for a sound that should lie over the music.
    static void PlayOneShotGame(const std::string& key, bool isClear = false, int32_t index = 0);
    static void PlayOneShotNew(Ref<engine::AudioSource> sourse, const std::string& key, bool isClear,
                               int32_t index, bool isCommon);
    // Speech.
    static void PlayAudioNew(const std::string& audioKey, bool isClear = false, int32_t index = 0,
                             bool isStopUI = false, bool isCommon = false);
    // Over and over for so long.
    static void PlayOneShotByTime(const std::string& key, int32_t index, float time);
    static void PlayBigWheelAudio(std::shared_ptr<engine::AudioClip> clip);
    static bool isPlayingUI();
    static void PauseUI();
    static void StopUI();
    static void StopUIAudio();
    static void StopdDialogAudio();

    static std::shared_ptr<engine::AudioClip> getAudioClip(const std::string& key, int32_t index,
                                                           bool isTavik, bool isContainTalk);
    static std::shared_ptr<engine::AudioClip> GetAudioClipNew(const std::string& key, int32_t index,
                                                              bool isCommon);
    // Logs the clips that the table doesn't name.
    static void test_findNotUse();

    // Asks without force, unlike the five below, so music that plays already isn't begun again.
    // The others start their tune from the beginning each time.
    static void PlayMenuBGM();
    static void PlayStartBGM();
    static void PlaySpecialBGM();
    static void PlayBGM();
    static void PlayBGM1();
    static void PlayBGM2();

    // Once, over the music.
    static void PlayButtonClick();
    static void PlayFail();
    static void PlayEquipmentAnimation();
    static void PlayGameShipUpgrade();
    static void PlayJumpPet();
    static void PlayAlert();
    static void PlayBomb();
    static void PlayDuck();
    static void PlayCollection();
    static void PlayCoin();
    static void PlayEndTutorial();
    static void PlayEnger();
    static void PlayRiderGift();
    static void PlayRoleGift();
    static void PlaySlide();
    static void PlayStore();
    static void PlaySpecialRight();
    static void PlayPackageCombine();
    static void PlayLoadingEnd();
    static void PlayCGSound();
    static void PlayOneKeyKill();
    static void PlayQZSkin();
    static void PlayKWTSkin();
    static void PlayFishCoin();
    static void PlayDropCalls();
    static void PlayGroundBomd();
    static void PlayShootFly();
    static void PlayShootEnemy();
    static void PlayAshcan();
    static void PlayBoxDropSound();
    static void PlayBoxopenSoundmoney();
    static void PlayBoxopenSoundrole();
    static void PlayRaceStart();
    static void PlaySnivel();
    static void PlayBullet();
    static void PlayBossTips();
    static void PlayShipUpgrade();
    static void PlayUniversalView();

    // These cut what the interface plays.
    static void PlayTreasureBoxEffect();
    static void PlayGameOver();
    static void PlayGetReward();
    static void PlayChangePage();
    static void PlayUpgradeMenu();
    static void PlayDownloadPet();
    static void PlayFishSuccess();
    static void PlaySevendayReward();
    static void PlayMenuStart();
    static void PlayCompanionUpgrade(int32_t companionID);

    // In the voice of the current hero.
    static void PlayHurt();
    static void PlayMissionSuccess();
    static void PlayRoleEvolution();
    static void PlayFly();
    static void PlayerSendParcel();
    static void PlayerSendParcelOver();
    static void PlayLaught();
    static void PlayJump();
    static void PlayDeath();
    static void PlayGameResult();
    static void PlayUIRoleEvolution();
    static void PlaySkipSound();

    // The argument chooses the variant.
    static void PlaySpeak(int32_t id);
    static void PlayLaughtPuzzle(int32_t id);
    static void PlayKillEnemy(int32_t index);
    static void PlayTouchEnemy(int32_t index);
    static void PlayTouchEnemyDie(int32_t index);
    static void PlayGameRunUIBtn(int32_t index);
    static void PlayerLockRoleSound(int32_t roleId);
    static void PlayRolechange(int32_t id);
    static void PlayPackageOpen(int32_t index);
    static void PlayEnemyEnterByIndex(int32_t index);
    static void PlayRoleSKill(int32_t index);
    static void PlayUpgradeRider(int32_t riderId);
    static void PlayerRiderByMecha(int32_t roleId);
    // The id is used directly as a place in the key's list. PlayRoleUnlock takes 102 as the hero
    // at 2, but here 102 asks for place 102, so reduce such an id before the call.
    static void PlayUpgradeRole(int32_t roleId);
    static void PlayerFlySpeed(int32_t roleId);
    static void PlayerBaseTimeSound(int32_t roleId);

    // By id, or by index.
    static void PlayRoleUnlock(int32_t role);
    // Both forms reach the same clip: the pets' ids begin at 31, so 33 and 2 each play index 2.
    static void PlayPetUnlock(int32_t petID);
    static void PlayUpgradePet(int32_t petId);
    static void PlaySelectPet(int32_t petId);
    static void PlayEquipmentUnlock(int32_t equipID);
    static void PlayEquipmentUpgrade(int32_t quipID);
    // Takes a plain index and not an id of the 850 family, since the number is doubled to find a
    // pair of variants.
    static void PlayEquipmentSelect(int32_t equipID, int32_t rebornID);
    static void PlayBackpackUnlock(int32_t backpackID);
    static void PlayBackpackSelect(int32_t backpackID);
    static void PlayCompanionUnlock(int32_t companionID);
    static void PlayCompanionSelect(int32_t companionID);
    static void PlaySkillSound(int32_t skillID);

    // Where the music plays. The last one stops the music.
    static void PlaySharkOutoffWater();
    static void PlaySpringboardStart();
    static void PlaySpringboardEnd();
    static void PlayOpenLuckWheel();
    static void PlayLuckWheelRotate();
    static void PlayPetGift();
    static void PlayShift();
    static void PlayOpenning(int32_t index);
    static void PlayRainbowEnter();
    static void PlayBackButtonClick();

    // Most of these lower the music meanwhile.
    static void PlayRideShark();
    static void PlayGiftBag();
    static void PlayEnterRainbow();
    static void PlayerScrollLeft();
    static void PlayerScrollRight();
    static void PlayerScrollUp();
    static void PlayerScrollDown();
    static void PlayRoleEnter(int32_t roleId);
    static void PlayWin();
    static void PlayDefalt();
    // From here to PlayHelpMusic no method asks for a fade; the music keeps its volume under these
    // sounds.
    static void PlayThankyou();
    static void PlayHighScore();
    static void PlayRandomMenu();
    static void PlayRandominRuning();
    // Only roleId picks the voice, as a place in the list; skinId has no effect. It also calls off
    // a menu tune that PlaySlogenDelay still has pending.
    static void PlayerRoleSound(int32_t roleId, int32_t skinId);
    static void PlayResurrect();
    // PlayResurrect starts this on `instance`. It is a routine because the tune has to wait
    // without holding up the frame.
    static Routine PlayResurrectDelay(float duration);
    static void PlayerTransformToMecha(bool isClear);
    static void PlayMechaTransformToCar(bool isclear);
    // Reaches some of the keys that PlayGiftBag, PlayEnterRainbow and the scroll methods use, but
    // leaves the music as loud as it was.
    static void PlayerSound(MusicType type);
    static void PlayHelpMusic(int32_t index);
    // For the caller to start.
    static Routine playCoinDingDingDing();
    // Start it under the name "PlaySlogenDelay". PlayerRoleSound stops it by that name; under
    // another one the menu tune would still come in after a hero has been chosen.
    static Routine PlaySlogenDelay(float duration);

    static void PlayEnergy() {}
    static void PlaySelectRider(int32_t) {}
    static void PlayRaceSpeed(bool) {}
    // Only silences the interface.
    static void PlayBackpackUpgrade(int32_t backpackID);
    static void Playeddd();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void ReadTable();
};

}
