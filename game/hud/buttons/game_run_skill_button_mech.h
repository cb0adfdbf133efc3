/*
 * Overrides what counts as owned and what a tap does, while cooldown, refusals and closing stay
 * the base's.
 */
#pragma once

#include "game/hud/buttons/game_run_skill_button.h"

namespace game {

// Only sells the mech.
class GameRunSkillButtonMech : public GameRunSkillButton {
    DESCRIBED(GameRunSkillButtonMech)
public:
    bool isGet() override;
    void RefreshSpecailModel() override;
    void OnClickSkill() override;

private:
    void showOffer() override;
};

}
