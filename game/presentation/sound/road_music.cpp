#include "game/presentation/sound/road_music.h"

#include "game/bosses/boss_presence.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/sequence/road_below.h"
#include "game/run/rules/master.h"

#include "engine/audio/audio_source.h"

#include <algorithm>

namespace game {

DESCRIBE(RoadMusic, Component, FIELDS(keys, fight))

// Who was called down from the rainbow has left its tune behind.
static bool isOnRainbow() {
    return isAboveRoad() || (RainbowManger::instance && RainbowManger::instance->isInRainbow);
}

void RoadMusic::onFrame() {
    const GroundManager* road = GroundManager::Instance();
    const Ref<MusicManager> music = MusicManager::instance;
    if (!road || !road->curGround || !music || !Master::IsGameRun() || music->isStartDofadeAudio) return;
    const bool isFight = !fight.empty() && isBossThere();
    const std::shared_ptr<engine::AudioClip>& clip = MusicManager::audioGame()->clip;
    if (road->curGround == heard_ && isFight == isFight_ && clip == clip_) return;
    heard_ = road->curGround;
    isFight_ = isFight;
    clip_ = clip;
    const auto theme = static_cast<size_t>(heard_->sceneID) - 1;
    if (theme >= keys.size()) return;
    const std::string& wanted = isFight ? fight : keys[theme];
    const auto isOn = [&](const std::string& key) { return MusicManager::isPlayingMusic(key); };
    const bool isOver = isOn("RainbowBgm") && !isOnRainbow();
    if (!isOn(wanted) && (std::ranges::any_of(keys, isOn) || isOn(fight) || isOver))
        MusicManager::FadeTo(wanted);
}

}
