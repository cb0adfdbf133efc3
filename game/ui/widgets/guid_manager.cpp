/*
 * Leads through the steps by rearranging the hierarchy. curStep holds the step to show next:
 * ShowNextStep raises it after showing one, and ShowStep sets it before going the same way. Hide
 * moves it past the end, while SetEnd only puts the shelter away and keeps the place.
 */
#include "game/ui/widgets/guid_manager.h"

#include "game/core/helper/game_helper_build.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(GuidStep, void,
         FIELDS(isForce, vec3Finger, transformParentFinger, transformParnetHighLight, listHighLight))
DESCRIBE(GuidManager, Component,
         FIELDS(spFinger, m_objectShelter, steps, curStep)
             METHODS(ShowNextStep, ShowStep, Hide, SetEnd, isGuidFinished, isCurStep, isGuiding))

namespace {

void putOnTop(SceneObject& object, SceneObject* parent, bool keepsPlace) {
    object.setParent(parent, keepsPlace);
    object.setLastSibling();
}

}

bool GuidManager::ShowNextStep() {
    if (isGuidFinished()) {
        Hide();
        return false;
    }
    const GuidStep& step = steps.at(static_cast<size_t>(curStep));
    m_objectShelter->setActive(true);
    // The shelter goes last among its siblings first, then the controls after it, so that they end
    // up above it.
    putOnTop(*m_objectShelter, step.transformParnetHighLight, true);
    for (const Ref<SceneObject>& control : step.listHighLight)
        if (control) putOnTop(*control, step.transformParnetHighLight, true);
    if (spFinger) {
        putOnTop(spFinger->object(), step.transformParentFinger, false);
        spFinger->object().setLocalPosition(step.vec3Finger);
    }
    ++curStep;
    if (curStep < count() && !steps[static_cast<size_t>(curStep)].isForce)
        m_objectShelter->setPosition({1000, 0, 0});
    return true;
}

bool GuidManager::ShowStep(int32_t step) {
    if (step >= count()) {
        Hide();
        return false;
    }
    curStep = step;
    ShowNextStep();
    return true;
}

void GuidManager::Hide() {
    curStep = count();
    SetEnd();
}

void GuidManager::SetEnd() {
    // Under the shelter, the finger disappears along with it.
    if (spFinger) spFinger->object().setParent(m_objectShelter);
    m_objectShelter->setActive(false);
}

bool GuidManager::isGuidFinished() const {
    // Unless isChannelMobile holds, the last step is left out: of four steps, curStep 3 is already
    // the end.
    return curStep >= (GameHelper::isChannelMobile() ? count() : count() - 1);
}

}
