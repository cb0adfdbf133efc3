#pragma once

#include "engine/base/math.h"
#include "engine/scene/component.h"

#include <string>
#include <vector>

namespace game {

// Frames per second in the corner. Quick taps on it bring buttons that change the pace of the game.
class TobrinFPS : public engine::Component {
    DESCRIBED(TobrinFPS)
public:
    engine::Rect labRec{10, 10, 100, 32};
    engine::Color fontColor{1, 0, 0, 1};
    float fpsNum = 0;
    std::vector<float> speedArr{0.2f, 0.5f, 1, 2, 3};
    bool speedBln = false; // the buttons are there

    std::string GetSpeedLab() const;

protected:
    void onWake() override;
    void onFrame() override;
    void onGui() override;

private:
    void countPress();

    int count = 0;
    float time = 0;
    engine::Rect speedRect; // size of the buttons, and where they begin
    float fontSize = 0;
    int touchNum = 0;
    double speedTime = 0;
};

}
