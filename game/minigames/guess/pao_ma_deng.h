#pragma once

#include "game/minigames/ladder/lamp.h"

#include <map>

namespace game {

// A lamp of the guess game. It blinks while the player chooses; colours run forwards.
class PaoMaDeng : public Lamp {
    DESCRIBED(PaoMaDeng)
public:
    bool fromChoosedtoChoosing = false; // there was a guess: begin anew

protected:
    int32_t countColors() const override;
    Color colorAt(int32_t row) const override;
    int32_t colorAfter(int32_t row) const override { return (row + 1) % colorcount; }
    void onFirstFrame() override { fromChoosedtoChoosing = false; }
    void onFrame() override;
};

// Lets the lamps appear, from the last to the first: all dark, then every second one lit.
class PaoMaDengsBegin : public Component {
    DESCRIBED(PaoMaDengsBegin)
public:
    static inline Ref<PaoMaDengsBegin> instance;

    bool doingPaoMaDengsBegin = true;
    float BeginSpeed = 0.04f, LightSpeed = 0.04f;   // seconds a lamp
    std::map<int32_t, Ref<SceneObject>> PaoMaDengs; // "PMDeng_0" and so on

    static Ref<PaoMaDengsBegin> SharedPaoMaDengsBegin() { return instance; }

protected:
    void onWake() override { instance = this; }
    void onFirstFrame() override;

private:
    Routine begin();
};

}
