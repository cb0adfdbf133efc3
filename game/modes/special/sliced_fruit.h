#pragma once

#include "game/engine.h"

namespace game {

class CutMelonControl;

// What one sees of a thrown fruit: each cut sends off a slice, and the finger draws a line. It says when
// nothing is left of it. Who doesn't cut gets it at his head.
class SlicedFruit : public Component {
    DESCRIBED(SlicedFruit)
public:
    std::vector<Ref<SceneObject>> slices; // they look out backwards
    Ref<SceneObject> juice;               // template
    float patience = 6;                   // real seconds without a cut

protected:
    void onFrame() override;

private:
    void drawLine(CutMelonControl& play);
    void sendOffSlice();
    void splash();
    void fallOnRunner(CutMelonControl& play);

    int32_t cuts = 0; // seen
    float waited = 0; // real seconds since the last one
    bool isDrawing = false;
};

}
