#pragma once

#include "game/engine.h"

namespace game {

// For the events of an opening's clips: its sounds and the effects of a boss.
class GameOpenningMusicPlayer : public Component {
    DESCRIBED(GameOpenningMusicPlayer)
public:
    void PlayOpenning0();
    void PlayOpenning1();
    void PlayOpenning2();
    void PlayOpenning3();
    void PlayOpenning4();
    void PlayOpenning5();
    void PlayOpenning6();
    void PlayOpenning7();
    void PlayOpenning8();
    void PlayOpenning9();
    void PlayOpenning10();
    void PlayOpenning11();
    void PlayOpenning12();
    void PlayOpenning13();
    void PlayOpenning14();
    void PlayOpenning15();
    void PlayEffect(int32_t index);
};

}
