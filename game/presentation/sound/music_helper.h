#pragma once

#include "game/engine.h"

namespace engine {
class AudioClip;
}

namespace game {

// Lets events of buttons and animations play a sound.
class MusicHelper : public Component {
    DESCRIBED(MusicHelper)
public:
    std::string m_key; // in the sound table

    void PlayMusic(int32_t index);
};

// These two only mark objects.
class MenuSounds : public Component {
    DESCRIBED(MenuSounds)
public:
    std::vector<std::shared_ptr<engine::AudioClip>> roles;
};

class GameCoinSoundTest : public Component {
    DESCRIBED(GameCoinSoundTest)
};

}
