/*
 * Shows one mech's skill button during a run: Show activates the object, then init looks the mech
 * up by a fixed item id and hands the button its skill.
 */
#include "game/hud/buttons/game_run_mech_ui.h"

#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/run/game_run_ui.h"
#include "game/ui/panels/developer_screens.h"

namespace game {

DESCRIBE(GameRunMechUI, Component, FIELDS(m_skillButton) METHODS(Show, init, Hide))

// In a run.
static const DeveloperScreens::Entry part("GameRunMechUI", [] {
    GameRunUI::instance->object().getBelow<GameRunMechUI>(true)->Show();
});

void GameRunMechUI::Show() {
    object().setActive(true);
    init();
}

void GameRunMechUI::init() {
    constexpr int32_t firstMech = 1600;
    // When no mech is found, the button keeps what it held before.
    if (const auto mech = MechManage::instance().getMechByItemId(firstMech))
        m_skillButton->init(mech, mech->skillID, true);
}

void GameRunMechUI::Hide() {
    object().setActive(false);
}

}
