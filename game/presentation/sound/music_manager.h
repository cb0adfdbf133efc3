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
    std::shared_ptr<engine::AudioClip> m_clip;

    void initMusic();
    void StopMusic();
    bool isStop();
    void PlayOneShot(std::shared_ptr<engine::AudioClip> clip, float time);

private:
    Routine Repeat();
};

// Everything that sounds. The table "Audios/MusicData" names the clips behind a key; an index beyond them is
// silence. Static operations also work where there is no service.
class MusicManager : public Component {
    DESCRIBED(MusicManager)
public:
    // How the music makes room for a sound.
    struct FadeVolume {
        float volume = 0, outTime = 0, inTime = 0;

        FadeVolume(float outTime, float inTime, float volume)
            : volume(volume), outTime(outTime), inTime(inTime) {}
    };

    static inline Ref<MusicManager> instance;

    float AudioBGMFadeTime = 1; // out, and in again
    bool isStartDofadeAudio = false;
    float curAudioFadeTime = 0;
    std::string curAudioName;
    float targetVol = 0, startVol = 0;
    bool isUpgradeOrBuy = false; // the next greeting of a pet is left out
    Ref<engine::AudioSource> audioUI, _audioDialog, uiBigWheelAudio, _audioGame;
    std::unordered_map<std::string, std::vector<std::string>> m_dictText;
    std::unordered_map<std::string, std::shared_ptr<engine::AudioClip>>
        allAudios; // none: known to be missing
    std::vector<Ref<MusicSoursTime>> m_listMusicTime;

    // For the music, for speech, and for all short sounds.
    Ref<engine::AudioSource> audioGame();
    Ref<engine::AudioSource> audioDialog();
    Ref<engine::AudioSource> UISource();
    // The player's choice, kept.
    static bool isMusic();
    static void setIsMusic(bool value);
    static bool isMusicOn();

    void Initialize();
    void TurnVolumeOn();
    void TurnVolumeOff();
    void Toogle();
    void TurnOn() { setIsMusic(true); }
    void TurnOff() { setIsMusic(false); }

    // isForse begins anew when music plays already.
    void PlayBackgroundMusic(Ref<engine::AudioSource> sourse, const std::string& key, bool isLoop,
                             bool isForse);
    static void PlayBackgroundMusicGame(const std::string& key, bool isLoop, bool isForse);
    static void PlayBackgroundMusicUI(const std::string& key, bool isLoop, bool isForse);
    bool isMenuBGM();
    bool isPlayingMusic(const std::string& key);
    void SetMenuBGMVolume(float volume);
    void PauseBackMusic();
    void ContinueBackMusic();
    static void PauseGame();
    static void StopGame();
    void PauseBGM();
    void StopBGM();
    void FadeTo(const std::string& key);
    void DoFadeToRainbowBGM();
    void DoFadeToGameBGM();
    // Lowers the music to `volume` and brings it back.
    void FadeOffAndIn(float outTime, float inTime, float volume);
    Routine FadeOffAndInVolume(FadeVolume fade);

    // isClear stops the source first.
    static void PlayOneShot(Ref<engine::AudioSource> sourse, const std::string& key, bool isClear,
                            int32_t index, bool isTavik);
    static void PlayOneShotUI(const std::string& key, bool isClear, int32_t index, bool isTavik);
    static void PlayOneShotGame(const std::string& key, bool isClear, int32_t index);
    void PlayOneShotNew(Ref<engine::AudioSource> sourse, const std::string& key, bool isClear, int32_t index,
                        bool isCommon);
    // Speech.
    void PlayAudioNew(const std::string& audioKey, bool isClear, int32_t index, bool isStopUI, bool isCommon);
    // Over and over for so long.
    static void PlayOneShotByTime(const std::string& key, int32_t index, float time);
    void PlayBigWheelAudio(std::shared_ptr<engine::AudioClip> clip);
    static bool isPlayingUI();
    static void PauseUI();
    static void StopUI();
    void StopUIAudio();
    void StopdDialogAudio();

    static std::shared_ptr<engine::AudioClip> getAudioClip(const std::string& key, int32_t index,
                                                           bool isTavik, bool isContainTalk);
    std::shared_ptr<engine::AudioClip> GetAudioClipNew(const std::string& key, int32_t index, bool isCommon);
    // Logs the clips that the table doesn't name.
    void test_findNotUse();

    void PlayMenuBGM();
    void PlayStartBGM();
    void PlaySpecialBGM();
    void PlayBGM();
    void PlayBGM1();
    void PlayBGM2();

    // Once, over the music.
    void PlayButtonClick();
    void PlayFail();
    void PlayEquipmentAnimation();
    void PlayGameShipUpgrade();
    void PlayJumpPet();
    void PlayAlert();
    void PlayBomb();
    void PlayDuck();
    void PlayCollection();
    void PlayCoin();
    void PlayEndTutorial();
    void PlayEnger();
    void PlayRiderGift();
    void PlayRoleGift();
    void PlaySlide();
    void PlayStore();
    void PlaySpecialRight();
    void PlayPackageCombine();
    void PlayLoadingEnd();
    void PlayCGSound();
    void PlayOneKeyKill();
    void PlayQZSkin();
    void PlayKWTSkin();
    void PlayFishCoin();
    void PlayDropCalls();
    void PlayGroundBomd();
    void PlayShootFly();
    void PlayShootEnemy();
    void PlayAshcan();
    void PlayBoxDropSound();
    void PlayBoxopenSoundmoney();
    void PlayBoxopenSoundrole();
    void PlayRaceStart();
    void PlaySnivel();
    void PlayBullet();
    void PlayBossTips();
    void PlayShipUpgrade();
    void PlayUniversalView();

    // These cut what the interface plays.
    void PlayTreasureBoxEffect();
    void PlayGameOver();
    void PlayGetReward();
    void PlayChangePage();
    void PlayUpgradeMenu();
    void PlayDownloadPet();
    void PlayFishSuccess();
    void PlaySevendayReward();
    void PlayMenuStart();
    void PlayCompanionUpgrade(int32_t companionID);

    // In the voice of the current hero.
    void PlayHurt();
    void PlayMissionSuccess();
    void PlayRoleEvolution();
    void PlayFly();
    void PlayerSendParcel();
    void PlayerSendParcelOver();
    void PlayLaught();
    void PlayJump();
    void PlayDeath();
    void PlayGameResult();
    void PlayUIRoleEvolution();
    void PlaySkipSound();

    // The argument chooses the variant.
    void PlaySpeak(int32_t id);
    void PlayLaughtPuzzle(int32_t id);
    void PlayKillEnemy(int32_t index);
    void PlayTouchEnemy(int32_t index);
    void PlayTouchEnemyDie(int32_t index);
    void PlayGameRunUIBtn(int32_t index);
    void PlayerLockRoleSound(int32_t roleId);
    void PlayRolechange(int32_t id);
    void PlayPackageOpen(int32_t index);
    void PlayEnemyEnterByIndex(int32_t index);
    void PlayRoleSKill(int32_t index);
    void PlayUpgradeRider(int32_t riderId);
    void PlayerRiderByMecha(int32_t roleId);
    void PlayUpgradeRole(int32_t roleId);
    void PlayerFlySpeed(int32_t roleId);
    void PlayerBaseTimeSound(int32_t roleId);

    // By id, or by index.
    void PlayRoleUnlock(int32_t role);
    void PlayPetUnlock(int32_t petID);
    void PlayUpgradePet(int32_t petId);
    void PlaySelectPet(int32_t petId);
    void PlayEquipmentUnlock(int32_t equipID);
    void PlayEquipmentUpgrade(int32_t quipID);
    void PlayEquipmentSelect(int32_t equipID, int32_t rebornID);
    void PlayBackpackUnlock(int32_t backpackID);
    void PlayBackpackSelect(int32_t backpackID);
    void PlayCompanionUnlock(int32_t companionID);
    void PlayCompanionSelect(int32_t companionID);
    void PlaySkillSound(int32_t skillID);

    // Where the music plays. The last one stops the music.
    void PlaySharkOutoffWater();
    void PlaySpringboardStart();
    void PlaySpringboardEnd();
    void PlayOpenLuckWheel();
    void PlayLuckWheelRotate();
    void PlayPetGift();
    void PlayShift();
    void PlayOpenning(int32_t index);
    void PlayRainbowEnter();
    void PlayBackButtonClick();

    // Most of these lower the music meanwhile.
    void PlayRideShark();
    void PlayGiftBag();
    void PlayEnterRainbow();
    void PlayerScrollLeft();
    void PlayerScrollRight();
    void PlayerScrollUp();
    void PlayerScrollDown();
    void PlayRoleEnter(int32_t roleId);
    void PlayWin();
    void PlayDefalt();
    void PlayThankyou();
    void PlayHighScore();
    void PlayRandomMenu();
    void PlayRandominRuning();
    void PlayerRoleSound(int32_t roleId, int32_t skinId);
    void PlayResurrect();
    Routine PlayResurrectDelay(float duration);
    void PlayerTransformToMecha(bool isClear);
    void PlayMechaTransformToCar(bool isclear);
    void PlayerSound(MusicType type);
    static void PlayHelpMusic(int32_t index);
    // For the caller to start.
    Routine playCoinDingDingDing();
    Routine PlaySlogenDelay(float duration);

    void PlayEnergy() {}
    void PlaySelectRider(int32_t) {}
    void PlayRaceSpeed(bool) {}
    // Only silences the interface.
    void PlayBackpackUpgrade(int32_t backpackID);
    void Playeddd();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void ReadTable();

    int32_t coinNote = 0; // of the last coin
    double lastCoin = -1;
};

}
