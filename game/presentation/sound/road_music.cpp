/*
 * Keeps the music in step with the road. Each frame it compares the current ground piece, the sky,
 * the boss state and the playing clip with what it noted last, and picks a tune only when one of
 * them has changed. Wanted chooses among the tunes by theme and sky, the fight tune outranks that
 * choice, and MusicManager does the fading. While a fade is running, nothing but the name of its
 * target may be altered.
 */
#include "game/presentation/sound/road_music.h"

#include "game/bosses/boss_presence.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/sequence/road_below.h"
#include "game/run/rules/master.h"

#include "engine/audio/audio_source.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"

#include <algorithm>

namespace game {

DESCRIBE(RoadTune, void, FIELDS(key, theme, skies))
DESCRIBE(RoadMusic, Component, FIELDS(tunes, fight))

// Who was called down from the rainbow has left its tune behind.
static bool isOnRainbow() {
    return isAboveRoad() || (RainbowManger::instance && RainbowManger::instance->isInRainbow);
}

std::string RoadMusic::Wanted(int32_t theme) const {
    const std::string sky = sky_ ? sky_->name() : "";
    // Order decides. With entries (theme 3, sky S), (theme 3, no skies) and (theme 0, no skies),
    // theme 3 under S takes the first, theme 3 under another sky the second, and theme 5 the
    // third.
    const auto tune = std::ranges::find_if(tunes, [&](const RoadTune& each) {
        return (each.theme == 0 || each.theme == theme) &&
               (each.skies.empty() || std::ranges::count(each.skies, sky) > 0);
    });
    return tune != tunes.end() ? tune->key : "";
}

void RoadMusic::onFrame() {
    const GroundManager* road = GroundManager::Instance();
    const Ref<MusicManager> music = MusicManager::instance;
    if (!road || !road->curGround || !music || !Master::IsGameRun()) return;
    const auto isOfRoad = [this](const std::string& key) {
        return std::ranges::count(tunes, key, &RoadTune::key) > 0;
    };
    const engine::Material* sky = engine::sceneSettings().sky.get();
    if (music->isStartDofadeAudio) {
        // The rainbow's end asks for the plain tune, wherever that is.
        if (music->targetVol != 0 || !isOfRoad(music->curAudioName)) return;
        // Wanted reads sky_, so this has to be set before the call.
        sky_ = sky;
        music->curAudioName = Wanted(road->curGround->sceneID);
        return;
    }
    const bool isFight = !fight.empty() && isBossThere();
    const std::shared_ptr<engine::AudioClip>& clip = MusicManager::audioGame()->clip;
    if (road->curGround == heard_ && sky == sky_ && isFight == isFight_ && clip == clip_) return;
    heard_ = road->curGround;
    sky_ = sky;
    isFight_ = isFight;
    // The clip is noted before the fade starts, so a clip that replaces it counts as a change and
    // the choice is checked once more.
    clip_ = clip;
    const std::string wanted = isFight ? fight : Wanted(heard_->sceneID);
    const auto isOn = [&](const std::string& key) { return MusicManager::isPlayingMusic(key); };
    const bool isOver = isOn("RainbowBgm") && !isOnRainbow();
    if (wanted.empty() || isOn(wanted)) return;
    if (std::ranges::any_of(tunes, isOn, &RoadTune::key) || isOn(fight) || isOver)
        MusicManager::FadeTo(wanted);
}

}
