#pragma once

#include "game/engine.h"

namespace game {

// Moves its object up and down with the finger, between minY and 0.
class MapScroller : public Component {
    DESCRIBED(MapScroller)
public:
    static inline Ref<MapScroller> instance;

    Vector3 targetPos;
    float minY = 0, panelHeight = 680, maxHeight = 800;
    bool isDragLocked = false, isRegisterHeight = false; // the second: there is something to scroll
    bool scroller = false;                               // on its way by itself
    float rate = 0.1f;                                   // of the way left, a frame

    void OnPress(bool isPressed);
    void OnDrag(Vector2 delta);
    void ScrollTo(Vector3 pos);
    void Reset(Vector3 pos);
    void LockDrag(bool locked) { isDragLocked = locked; }
    Routine generalCollider(float minY, float maxY);

protected:
    void onWake() override;
    void onFrame() override;

private:
    void Limit();
};

}
