#pragma once

#include "game/modes/special/cuter_property.h"

#include "engine/base/curve.h"

namespace game {

class CutMelonControl;

// The fruit that flies at the runner. Near him time slows down, and a held finger that sweeps over it cuts
// it.
class CuterItem : public Component {
    DESCRIBED(CuterItem)
public:
    engine::Curve aniCurve{.keys = {{0, 0}, {0.8f, 1.5f}, {1, 1}}};
    int32_t curCutCount = 0;
    bool isPress = false; // a finger is down
    Ref<CutMelonControl> target;
    Ref<SceneObject> mTrans, playerTrans;
    bool isCanMove = false, isCanCut = false;
    std::shared_ptr<CuterProperty> cuterProperty;
    std::vector<Ref<SceneObject>> coinList;
    bool isShowToturial = false; // this fruit's hint was shown
    float fixTime = 0;           // seconds in which it could be cut
    Vector2 startPos;

    void init(Ref<CutMelonControl> control, const CuterProperty& settings);
    // Gives the runner his coins and his legs back.
    void destroyThis();
    void collectAllCoin();
    void onCut();
    Routine doThrow();

protected:
    void onFrame() override;
    void onDisabled() override;

private:
    void fly(float startDistance);
    void slowDown(float away, float startDistance);
    void followFinger();
    bool isUnder(Vector2 pixel) const;
    void dropCoin(float radius, int32_t angle);

    bool isInPlay = false;   // between init and clean-up
    bool isFingerOn = false; // the fruit, when last looked at
};

}
