#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

// For developers, who put them into a scene by hand.
namespace game {

// Changes the player's models.
class Test : public Component {
    DESCRIBED(Test)
public:
    int32_t petId = 1, playerId = 1; // from 1
    bool driverStatus = false, curDriverStatus = false;
    bool isJoinNpc = false;
    Ref<SceneObject> npcInfo;

    void playerChange() const;
    void petChange() const;
    void driverChange();

protected:
    void onFirstFrame() override;
    void onGui() override;

private:
    Routine ReadIds();
};

// Lets whoever enters it grow.
class GrowupTest : public Component {
    DESCRIBED(GrowupTest)
public:
    float duration = 3;
    bool isTriggered = false;

protected:
    void onEnabled() override { isTriggered = false; }
    void onTriggerEnter(engine::Collider& other) override;
};

// Begins and ends a flight.
class SettingGUITest : public Component {
    DESCRIBED(SettingGUITest)
protected:
    void onWake() override;
    void onGui() override;
};

class TimeScaleGUITest : public Component {
    DESCRIBED(TimeScaleGUITest)
public:
    static constexpr int32_t SCREEN_WIDTH = 720, SCREEN_HEIGHT = 1280;
    float widthRate = 0, heightRate = 0;

protected:
    void onWake() override;
    void onGui() override;
};

// A curve that starts and ends like a sine and is straight in between.
class TobrinGameTestHelp : public Component {
    DESCRIBED(TobrinGameTestHelp)
public:
    float mt = 0, mx = 0, my = 0, me = 0, meqq = 0;

    void ShowTemp() { me = Ease(mt, mx, my); }
    static float Ease(float t, float k1, float k2);

protected:
    void onFrame() override { ShowTemp(); }
};

class TobrinPlayerTest : public Component {
    DESCRIBED(TobrinPlayerTest)
public:
    float timeCurr = 0;
    Ref<engine::Animator> anim;
};

}
