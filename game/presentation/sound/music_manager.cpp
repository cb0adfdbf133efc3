/*
 * Plays music and sounds through a few audio sources owned by one service instance. A table read
 * on waking turns a key and an index into a clip name, and language and build then decide which
 * file is loaded. Music is a source's own clip and can fade from one track to the next in onFrame,
 * while short sounds are played on top as one-shots. The static methods work on the instance that
 * onWake sets, and the saved music setting decides whether playback starts.
 */
#include "game/presentation/sound/music_manager.h"

#include "game/core/helper/game_helper.h"
#include "game/core/values/player_utils.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/run/rules/master.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/audio/audio_source.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <set>

namespace game {

DESCRIBE(MusicSoursTime, Component, FIELDS(m_source, m_time, m_clip) METHODS(initMusic, StopMusic, isStop))
DESCRIBE(MusicManager, Component,
         FIELDS(AudioBGMFadeTime, isStartDofadeAudio, curAudioFadeTime, curAudioName, targetVol, startVol,
                audioUI, _audioDialog, uiBigWheelAudio, _audioGame, m_listMusicTime) STATICS(isUpgradeOrBuy)
             METHODS(audioGame, audioDialog, isMusic, setIsMusic, isMusicOn, Initialize, TurnVolumeOn,
                     TurnVolumeOff, Toogle, TurnOn, TurnOff, PlayBackgroundMusicGame, PlayBackgroundMusicUI,
                     isMenuBGM, KeepMenuBGM, SetMenuBGMVolume, PauseBackMusic, ContinueBackMusic, PauseGame,
                     StopGame, PauseBGM, StopBGM, DoFadeToRainbowBGM, DoFadeToGameBGM, FadeOffAndIn,
                     PlayOneShotUI, PlayOneShotGame, PlayAudioNew, PlayOneShotByTime, isPlayingUI, PauseUI,
                     StopUI, StopUIAudio, StopdDialogAudio, getAudioClip, GetAudioClipNew, test_findNotUse,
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

using engine::AudioClip;
using engine::AudioSource;
using engine::Language;

// ---------------------------------------------------------------- the service

// It lives as long as the game. Every scene may bring one, to work when started by itself; the first one
// stays.
void MusicManager::onWake() {
    if (instance && instance != this) {
        // The whole object goes, with whatever else is on it, before it could read the table or
        // replace the instance.
        engine::destroy(&object());
        return;
    }
    instance = this;
    object().surviveSceneChange();
    ReadTable();
}

void MusicManager::ReadTable() {
    const auto file = engine::resources::load<engine::TextFile>("Audios/MusicData");
    if (!file) return;
    // A line reads "key:clip|clip". Carriage returns go first, or they would end up in the name of
    // a line's last clip.
    for (const std::string& line : engine::split(engine::replaceAll(file->text(), "\r", ""), "\n")) {
        if (line.empty()) continue;
        // "hurt:a|b" gives the key hurt the clips a at index 0 and b at index 1. Nothing after the
        // colon gives an empty list, a line without a colon is logged, and of two lines with the
        // same key try_emplace keeps the first.
        const std::vector<std::string> parts = engine::split(line, ":");
        if (parts.size() < 2)
            engine::logError(engine::str("Audios/MusicData: no clips in \"", line, '"'));
        else
            m_dictText.try_emplace(parts[0], parts[1].empty() ? std::vector<std::string>()
                                                              : engine::split(parts[1], "|"));
    }
}

void MusicManager::onFirstFrame() {
    // A surplus instance that onWake gave up for destruction must leave the shared sources alone.
    if (instance != this) return;
    // Asked only once. Without a wheel at this moment uiBigWheelAudio stays empty, which
    // PlayBigWheelAudio allows for.
    if (UIBigWheelManager::instance)
        uiBigWheelAudio = UIBigWheelManager::instance->object().get<AudioSource>();
    Initialize();
}

void MusicManager::Initialize() {
    engine::logInfo(engine::str("MusicManager Initialize ", isMusic() ? "True" : "False"));
    // Brings the mute flags and volumes in line with the saved setting, and starts both sources if
    // it is on.
    isMusic() ? TurnVolumeOn() : TurnVolumeOff();
}

namespace {

Ref<AudioSource> sourceOf(SceneObject* object) {
    return object ? &object->getOrAdd<AudioSource>() : nullptr;
}

}

Ref<AudioSource> MusicManager::audioGame() {
    if (!instance) return nullptr;
    // Looked up once and then kept. The source is added if the object has none, so callers need to
    // check only the instance.
    if (!instance->_audioGame) instance->_audioGame = sourceOf(&instance->object());
    return instance->_audioGame;
}

Ref<AudioSource> MusicManager::audioDialog() {
    if (!instance) return nullptr;
    // Dialog has the source of the first child, apart from the music's, so stopping one leaves the
    // other playing.
    if (!instance->_audioDialog) instance->_audioDialog = sourceOf(instance->object().child(0));
    return instance->_audioDialog;
}

// The screens' source goes with their scene. Where there are no screens it is one of our own.
Ref<AudioSource> MusicManager::UISource() {
    if (!instance) return nullptr;
    Ref<AudioSource>& source = instance->audioUI;
    // Empty again once the source has gone with its scene; the next call then finds or makes
    // another.
    if (!source) {
        const Ref<UIManager> screens = UIManager::instance;
        source = sourceOf(screens ? &screens->object() : &SceneObject::create("UI", &instance->object()));
        // A new source knows nothing of the setting, since TurnVolumeOff only reached the one
        // before it.
        source->isMuted = !isMusic();
    }
    return source;
}

bool MusicManager::isMusic() {
    // The saved number is inverted: 0 or nothing saved means on, 1 means off.
    return PlayerUtils::GetInt("MusicIsMute", 0) == 0;
}

void MusicManager::setIsMusic(bool value) {
    PlayerUtils::Save("MusicIsMute", value ? 0 : 1);
}

bool MusicManager::isMusicOn() {
    // Covers the instance too, so whoever gets true here can use the sources without a further
    // check.
    return instance && isMusic();
}

void MusicManager::TurnVolumeOn() {
    if (!isMusicOn()) return;
    for (const Ref<AudioSource>& source : {UISource(), audioGame()}) {
        source->isMuted = false;
        source->volume = 1;
        // Starts the clip that PlayBackgroundMusic may have stored while music was off.
        source->play();
    }
}

void MusicManager::TurnVolumeOff() {
    if (!instance) return;
    for (const Ref<AudioSource>& source : {UISource(), audioGame()}) {
        // Nothing is stopped here: a source that is playing goes on unheard.
        source->isMuted = true;
        source->volume = 0;
    }
}

void MusicManager::Toogle() {
    if (!instance) return;
    // Must come before the volume calls, as TurnVolumeOn does nothing while the setting says off.
    setIsMusic(!isMusic());
    if (!isMusic()) {
        // FadeOffAndInVolume would otherwise go on adding to the volume that is set to 0 next.
        instance->stopRoutines();
        TurnVolumeOff();
        return;
    }
    TurnVolumeOn();
    if (isMenuBGM()) PlayMenuBGM();
}

// ---------------------------------------------------------------- clips

namespace {

std::shared_ptr<AudioClip> load(const std::string& path) {
    return engine::resources::load<AudioClip>(path);
}

// Empty for an unknown key, an index beyond its list, or none.
std::string clipName(const MusicManager& service, const std::string& key, int32_t index) {
    const auto found = service.m_dictText.find(key);
    if (found == service.m_dictText.end() || index < 0 || index >= static_cast<int32_t>(found->second.size()))
        return {};
    return found->second[static_cast<size_t>(index)];
}

}

// Finds the clip for a key, or null. Chinese outside IsGP() takes the plain name; other cases try
// the "_en" file first and fall back on the plain one unless isContainTalk forbids it. For a clip
// named "jump" that means "Audios/ENGAudios/jump_en", then "Audios/jump".
std::shared_ptr<AudioClip> MusicManager::getAudioClip(const std::string& key, int32_t index, bool isTavik,
                                                      bool isContainTalk) {
    if (!instance) return nullptr;
    const std::string name = clipName(*instance, key, index);
    if (name.empty()) return nullptr;
    auto& known = instance->allAudios;
    const std::string folder = isTavik ? "Tavik/" : "";
    if (GameHelper::IsGP()) {
        // These two tracks are the same in every language here, so they skip the "_en" lookup.
        if (name == "gamebg" || name == "Rainbow_BGM") return load("Audios/" + name);
    } else {
        if (const auto found = known.find(name); found != known.end()) return found->second;
        if (GameHelper::judgeLanType(Language::Chinese)) return known[name] = load("Audios/" + folder + name);
        if (name == "gamebg") return load("Audios/" + name);
    }
    const std::string english = name + "_en";
    if (const auto found = known.find(english); found != known.end()) return found->second;
    std::shared_ptr<AudioClip> clip = load("Audios/ENGAudios/" + folder + english);
    if (!clip && !isContainTalk) clip = load("Audios/" + folder + name);
    // A failed load is kept as null too, so a missing file is searched for only once.
    return known[english] = clip;
}

std::shared_ptr<AudioClip> MusicManager::GetAudioClipNew(const std::string& key, int32_t index,
                                                         bool isCommon) {
    if (!instance) return nullptr;
    const std::string name = clipName(*instance, key, index);
    if (name.empty()) return nullptr;
    const bool isChinese = !GameHelper::IsGP() && (GameHelper::judgeLanType(Language::Chinese) ||
                                                   GameHelper::judgeLanType(Language::ChineseSimplified));
    // A common clip has one file for all languages. Unlike getAudioClip, this never falls back
    // from a missing "_en" file to the plain one.
    const std::string path = isCommon || isChinese ? "Audios/" + name : "Audios/ENGAudios/" + name + "_en";
    // Shared with getAudioClip, whose entries are bare names; the whole path as the key keeps the
    // two apart.
    auto& known = instance->allAudios;
    if (const auto found = known.find(path); found != known.end()) return found->second;
    const std::shared_ptr<AudioClip> clip = load(path);
    // Only successes are kept, so a missing file is tried again at the next call.
    if (clip) known[path] = clip;
    return clip;
}

void MusicManager::test_findNotUse() {
    if (!instance) return;
    // Collected over all keys first, so a clip counts as used if any line of the table names it.
    std::set<std::string> used;
    for (const auto& [key, names] : instance->m_dictText) used.insert(names.begin(), names.end());
    for (const std::shared_ptr<AudioClip>& clip : engine::resources::loadAll<AudioClip>("Audios"))
        if (!used.contains(clip->name())) engine::logError("无用文件: " + clip->name());
}

// ---------------------------------------------------------------- music

void MusicManager::PlayBackgroundMusic(Ref<AudioSource> sourse, const std::string& key, bool isLoop,
                                       bool isForse) {
    // Also null without an instance, which is why instance can be used below. As isContainTalk is
    // true, a missing "_en" file isn't replaced by the plain one, and the old music stays.
    const std::shared_ptr<AudioClip> clip = getAudioClip(key, 0, false, true);
    if (!clip) return;
    if (instance->isStartDofadeAudio && sourse == audioGame()) { // the later wish counts
        instance->isStartDofadeAudio = false;
        sourse->volume = 1;
    }
    // Asked before the clip is exchanged, so that it tells of the old music.
    const bool isPlaying = sourse->isPlaying();
    sourse->clip = clip;
    // The clip is stored by now even if nothing starts, so TurnVolumeOn or ContinueBackMusic can
    // play it later. Without isForse a source that is already playing isn't restarted.
    if (!isMusic() || (!isForse && isPlaying)) return;
    sourse->stop();
    sourse->loops = isLoop;
    sourse->volume = 1;
    sourse->play();
}

void MusicManager::PlayBackgroundMusicGame(const std::string& key, bool isLoop, bool isForse) {
    PlayBackgroundMusic(audioGame(), key, isLoop, isForse);
}

void MusicManager::PlayBackgroundMusicUI(const std::string& key, bool isLoop, bool isForse) {
    PlayBackgroundMusic(UISource(), key, isLoop, isForse);
}

bool MusicManager::isMenuBGM() {
    return isPlayingMusic("MenuBGM");
}

void MusicManager::KeepMenuBGM() {
    // Starting it anew would throw the menu track back to its beginning.
    if (isMenuBGM() && audioGame()->isPlaying()) return;
    // Paused first, since PlayBackgroundMusic passes over a playing source unless it is forced.
    PauseBGM();
    PlayMenuBGM();
}

bool MusicManager::isPlayingMusic(const std::string& key) {
    if (!instance || !audioGame()->clip) return false;
    const std::string name = clipName(*instance, key, 0);
    // The clip may be the plain or the "_en" file, depending on the language it was loaded for.
    return audioGame()->clip->name() == name || audioGame()->clip->name() == name + "_en";
}

void MusicManager::SetMenuBGMVolume(float volume) {
    // With any other track than the menu's the source goes to 0, whatever volume was asked for.
    if (isMusicOn()) audioGame()->volume = isMenuBGM() ? volume : 0;
}

void MusicManager::PauseBackMusic() {
    if (isMusicOn()) audioGame()->pause();
}

void MusicManager::ContinueBackMusic() {
    if (isMusicOn()) audioGame()->play();
}

void MusicManager::PauseGame() {
    // Works with the music setting off too, unlike PauseBackMusic.
    if (instance) audioGame()->pause();
}

void MusicManager::StopGame() {
    if (instance) audioGame()->stop();
}

void MusicManager::PauseBGM() {
    engine::logInfo("PauseBGM");
    PauseGame();
}

void MusicManager::StopBGM() {
    StopGame();
}

void MusicManager::FadeTo(const std::string& key) {
    if (!instance) return;
    // Only notes the wish; onFrame does the fading. A call during a fade starts from the volume
    // reached so far, so there is no jump.
    instance->isStartDofadeAudio = true;
    instance->startVol = audioGame()->volume;
    instance->targetVol = instance->curAudioFadeTime = 0;
    instance->curAudioName = key;
}

void MusicManager::DoFadeToRainbowBGM() {
    FadeTo("RainbowBgm");
}

void MusicManager::DoFadeToGameBGM() {
    FadeTo("BGM");
}

// Fades in two halves, told apart by targetVol: 0 while the old track goes out, 1 while the new
// one comes in. With AudioBGMFadeTime 2 and a start at 0.6, one second gives part 0.5 and volume
// 0.3; after two seconds the track changes, and two more bring it up to 1.
void MusicManager::onFrame() {
    if (!isStartDofadeAudio) return;
    if (!Master::IsGameRun() && !audioGame()->isPlaying()) return; // a pause silenced it
    curAudioFadeTime += engine::frame::delta();
    // A fade time of 0 counts as done at once instead of dividing by zero.
    const float part = AudioBGMFadeTime > 0 ? curAudioFadeTime / AudioBGMFadeTime : 1;
    audioGame()->volume = engine::lerp(startVol, targetVol, part);
    if (part < 1) return;
    // The second half has ended: the new track is at its volume.
    if (targetVol != 0) {
        isStartDofadeAudio = false;
        return;
    }
    curAudioFadeTime = startVol = 0;
    targetVol = 1;
    // If the clip isn't found, the old track stays and simply fades back in.
    PlayBackgroundMusic(audioGame(), curAudioName, true, true);
    // PlayBackgroundMusic has taken the running fade for an outdated one, cleared the flag and set
    // the volume to 1, so both have to be set after that call.
    isStartDofadeAudio = true; // in again
    audioGame()->volume = 0;
}

void MusicManager::FadeOffAndIn(float outTime, float inTime, float volume) {
    if (!instance) return;
    // Two of these at once would both add their steps to the same volume.
    instance->stopRoutines("FadeOffAndInVolume");
    instance->startRoutine(instance->FadeOffAndInVolume({outTime, inTime, volume}), "FadeOffAndInVolume");
}

// Takes the music to fade.volume and then to 1, each in 50 equal steps. From 1 to 0.5 in 2
// seconds, a step is -0.01 every 0.04 seconds.
Routine MusicManager::FadeOffAndInVolume(FadeVolume fade) {
    constexpr int steps = 50;
    const Ref<AudioSource> music = audioGame();
    float left = 0; // of the last frame: several steps may be due in one
    for (const auto& [volume, time] : {std::pair(fade.volume, fade.outTime), std::pair(1.0f, fade.inTime)}) {
        // Measured from the volume reached, so the second half starts where the first ended.
        const float step = (volume - music->volume) / steps;
        for (int i = 0; i < steps; ++i) {
            music->volume += step;
            // Holds frame time not yet used up. With 0.04 a step and frames of 0.1, the first step
            // waits one frame and leaves 0.06, the second takes 0.04 of that without waiting, and
            // the third waits again. The total thus hardly depends on the frame rate, and a time
            // of 0 adds no wait.
            for (left -= time / steps; left < 0; left += engine::frame::delta()) co_await engine::nextFrame();
        }
    }
    // Removes the rounding errors of the added steps.
    music->volume = 1;
}

// ---------------------------------------------------------------- sounds

namespace {

// Low memory silences the sounds that ask here, but not the background music. A false answer also
// means that there is an instance, which the callers rely on.
bool isSilent() {
    return GameHelper::s_isLowRAM || !MusicManager::isMusicOn();
}

}

void MusicManager::PlayOneShot(Ref<AudioSource> sourse, const std::string& key, bool isClear, int32_t index,
                               bool isTavik) {
    // Has to come before the source is touched: without an instance sourse is null.
    if (isSilent()) return;
    // Stops the source even if no clip is found afterwards. On the game source that ends the music
    // as well.
    if (isClear) sourse->stop();
    if (const std::shared_ptr<AudioClip> clip = getAudioClip(key, index, isTavik, true))
        sourse->playOneShot(clip);
}

void MusicManager::PlayOneShotUI(const std::string& key, bool isClear, int32_t index, bool isTavik) {
    PlayOneShot(UISource(), key, isClear, index, isTavik);
}

void MusicManager::PlayOneShotGame(const std::string& key, bool isClear, int32_t index) {
    PlayOneShot(audioGame(), key, isClear, index, false);
}

void MusicManager::PlayOneShotNew(Ref<AudioSource> sourse, const std::string& key, bool isClear,
                                  int32_t index, bool isCommon) {
    if (isSilent()) return;
    if (isClear) sourse->stop();
    // Differs from PlayOneShot in the lookup: isCommon chooses the file, and a clip that failed to
    // load is tried again.
    if (const std::shared_ptr<AudioClip> clip = GetAudioClipNew(key, index, isCommon))
        sourse->playOneShot(clip);
}

void MusicManager::PlayAudioNew(const std::string& audioKey, bool isClear, int32_t index, bool isStopUI,
                                bool isCommon) {
    // Silences the screens even if the new sound then turns out not to play.
    if (isStopUI) StopUI();
    PlayOneShotNew(audioDialog(), audioKey, isClear, index, isCommon);
}

void MusicManager::PlayBigWheelAudio(std::shared_ptr<AudioClip> clip) {
    // isMusicOn comes first, because it rules out the missing instance that the next term would
    // use.
    if (!isMusicOn() || !instance->uiBigWheelAudio || !clip) return;
    instance->uiBigWheelAudio->stop();
    instance->uiBigWheelAudio->playOneShot(clip);
}

bool MusicManager::isPlayingUI() {
    return instance && UISource()->isPlaying();
}

void MusicManager::PauseUI() {
    if (instance) UISource()->pause();
}

void MusicManager::StopUI() {
    if (instance) UISource()->stop();
}

void MusicManager::StopUIAudio() {
    StopUI();
}

void MusicManager::StopdDialogAudio() {
    if (instance) audioDialog()->stop();
}

// ---------------------------------------------------------------- sounds that last

void MusicManager::PlayOneShotByTime(const std::string& key, int32_t index, float time) {
    // With no time to fill, Repeat would end without a sound, so no player is taken up.
    if (isSilent() || time <= 0) return;
    const std::shared_ptr<AudioClip> clip = getAudioClip(key, index, false, true);
    if (!clip) return;
    // A pool of players: one whose source is silent is used again, and only if all are sounding is
    // another made. Two sounds that overlap thus get a player each.
    auto& players = instance->m_listMusicTime;
    auto free = std::find_if(players.begin(), players.end(),
                             [](const Ref<MusicSoursTime>& player) { return player->isStop(); });
    if (free == players.end()) {
        MusicSoursTime& player =
            SceneObject::create("MusicSoursTime", &instance->object()).add<MusicSoursTime>();
        // Creates the source that isStop and PlayOneShot use, so it has to come before either.
        player.initMusic();
        // insert returns the place of the new player; the old end can't be relied on once the list
        // has grown.
        free = players.insert(players.end(), &player);
    }
    (*free)->PlayOneShot(clip, time);
}

void MusicSoursTime::initMusic() {
    m_source = &object().add<AudioSource>();
    // StopMusic uses m_source, so the source has to exist first.
    StopMusic();
}

void MusicSoursTime::StopMusic() {
    stopRoutines();
    m_time = 0;
    m_clip = nullptr;
    m_source->stop();
}

bool MusicSoursTime::isStop() {
    return !m_source->isPlaying();
}

void MusicSoursTime::PlayOneShot(std::shared_ptr<AudioClip> clip, float time) {
    m_clip = std::move(clip);
    m_time = time;
    // The routine of an earlier sound may still be counting; two of them would use up m_time twice
    // as fast.
    stopRoutines();
    startRoutine(Repeat());
}

Routine MusicSoursTime::Repeat() {
    // Starts the clip again whenever the source has fallen silent and time is left. A clip of 2
    // seconds with a time of 5 starts at about 0, 2 and 4; the last one isn't cut off and ends at
    // about 6.
    while (m_time > 0) {
        m_time -= engine::frame::delta();
        if (isStop()) m_source->playOneShot(m_clip);
        co_await engine::nextFrame();
    }
    m_clip = nullptr;
}

}
