#pragma once

#include "game/modes/special/cuter_property.h"

namespace game {

class CuterItem;
class ScreenLineRender;

// A place on the road from which a fruit flies at the runner, to be cut in slow motion.
class CutMelonControl : public Component {
    DESCRIBED(CutMelonControl)
public:
    Ref<SceneObject> playerTrans, mTrans;
    bool IsCanThrow = false;
    Ref<SceneObject> CuterPrefab, linerPrefab; // templates: the fruit, and the finger's trail
    CuterProperty cuterProperty;
    Ref<CuterItem> curWeapon;
    Ref<ScreenLineRender> liner;

    void throwWeapon();
    // Ends the play. Once more does no harm.
    void destroyObjs();
    void startDrawLine();
    void stopDrawLine();
    void onMelonDied() { destroyObjs(); }
    void onHitPlayer() { destroyObjs(); }

protected:
    void onWake() override;
    void onEnabled() override { IsCanThrow = true; }
    void onDisabled() override { IsCanThrow = false; }
    void onFrame() override;
};

}
