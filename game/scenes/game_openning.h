#pragma once

#include "game/engine.h"

namespace game {

class OpenningBase;

// Chooses and plays the show before a run, then hands the run over.
class GameOpenning : public Component {
    DESCRIBED(GameOpenning)
public:
    static inline Ref<GameOpenning> instance;

    bool isPlayCG = true;
    Ref<OpenningBase> openning, normalopenning, Pkopenning; // the current one is one of the others

    void LoadResource();
    void SetCurOpening(bool isPkMode);
    void StartCG();
    void gameStart();
    Routine waitHidePKOpening();
    // Moves of the camera before a PK race.
    void OncameraBackToControl();
    void OnCameraAniLookNPC(bool isResverse);
    void OnCameraAniStartPk();
    void SetCurOpeningF(bool isactive);
    void HidePKOpenning();

protected:
    void onWake() override;
};

}
