#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Image;
}

namespace game {

// What the player is to press next, and where the finger points.
struct GuidStep {
    DESCRIBED(GuidStep)
    bool isForce = true; // nothing else can be pressed
    Vector3 vec3Finger;  // its place in transformParentFinger
    Ref<SceneObject> transformParentFinger;
    Ref<SceneObject> transformParnetHighLight; // holds the shelter and what is lifted above it
    std::vector<Ref<SceneObject>> listHighLight;
};

// Leads the player through some taps: a shelter covers the screen, what is to be pressed lies above it, and a
// finger points there. The screen says when to go on.
class GuidManager : public Component {
    DESCRIBED(GuidManager)
public:
    Ref<engine::Image> spFinger;
    Ref<SceneObject> m_objectShelter;
    std::vector<GuidStep> steps;
    int32_t curStep = 0; // the next one

    // False when there is none left.
    bool ShowNextStep();
    bool ShowStep(int32_t step);
    void Hide();
    void SetEnd(); // for now
    // The last step is only for games sold by a phone company.
    bool isGuidFinished() const;
    bool isCurStep(int32_t step) const { return step == curStep; }
    bool isGuiding() const { return m_objectShelter && m_objectShelter->activeSelf(); }

private:
    int32_t count() const { return static_cast<int32_t>(steps.size()); }
};

}
