/*
 * Passes a key and an index on to the music manager's UI source without stopping what plays there;
 * the other two types have no behaviour.
 */
#include "game/presentation/sound/music_helper.h"

#include "game/presentation/sound/music_manager.h"

#include "engine/audio/audio_clip.h"

namespace game {

DESCRIBE(MusicHelper, Component, FIELDS(m_key) METHODS(PlayMusic))
DESCRIBE(MenuSounds, Component, FIELDS(roles))
DESCRIBE(GameCoinSoundTest, Component)

void MusicHelper::PlayMusic(int32_t index) {
    MusicManager::PlayOneShotUI(m_key, false, index);
}

}
