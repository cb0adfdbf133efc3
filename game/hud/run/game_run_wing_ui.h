/*
 * Declares a display that stores the score at the start of a flight and shows the difference from
 * it.
 */
#pragma once

#include "game/engine.h"

namespace game {

class UINumber;

// Counts the points of a flight.
class GameRunWingUI : public Component {
    DESCRIBED(GameRunWingUI)
public:
    Ref<SceneObject> m_objectScore;
    Ref<UINumber> m_textScore;
    int32_t m_Iscore = 0; // when it began

    void Show();
    void Hide();
    void ShowScore(bool isShow);
    int32_t getScore() const;
    int32_t getScoreMultiple() const { return 2; }

protected:
    void onFrame() override;

private:
    // State of the last frame, compared in onFrame to find take-off and landing.
    bool wasFlying_ = false;
};

}
