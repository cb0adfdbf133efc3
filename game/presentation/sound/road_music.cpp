#include "game/presentation/sound/road_music.h"

#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/rules/master.h"

#include <algorithm>

namespace game {

DESCRIBE(RoadMusic, Component, FIELDS(keys))

void RoadMusic::onFrame() {
    const GroundManager* road = GroundManager::Instance();
    const Ref<MusicManager> music = MusicManager::instance;
    if (!road || !road->curGround || road->curGround == heard_ || !music || !Master::IsGameRun() ||
        music->isStartDofadeAudio)
        return;
    heard_ = road->curGround;
    const auto theme = static_cast<size_t>(heard_->sceneID) - 1;
    if (theme >= keys.size() || music->isPlayingMusic(keys[theme])) return;
    if (std::any_of(keys.begin(), keys.end(),
                    [&](const std::string& key) { return music->isPlayingMusic(key); }))
        music->FadeTo(keys[theme]);
}

}
