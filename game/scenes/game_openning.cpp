#include "game/scenes/game_openning.h"

#include "game/scenes/openning_base.h"

namespace game {

DESCRIBE(GameOpenning, Component,
         FIELDS(isPlayCG, openning, normalopenning, Pkopenning)
             METHODS(LoadResource, SetCurOpening, StartCG, gameStart, waitHidePKOpenning,
                     OncameraBackToControl, OnCameraAniLookNPC, OnCameraAniStartPk, SetCurOpeningF,
                     HidePKOpenning))

void GameOpenning::onWake() { instance = this; }

}
