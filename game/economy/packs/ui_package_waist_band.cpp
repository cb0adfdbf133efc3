/*
 * Plays a film to its end and then brings on the object behind it. init() starts the film and
 * hides that object; the routine waits for the film's length before it shows the object and
 * restarts the tweens.
 */
#include "game/economy/packs/ui_package_waist_band.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(UIPackageWaistBand, UIPackageBasic,
         FIELDS(m_animatorMovie, m_animatorAfter, m_objectMoviveAfter, m_listTween) METHODS(Show))

static const UIPackageWaistBand::Entry pack;

void UIPackageWaistBand::init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback,
                              bool hasSound, bool isAutoClose) {
    PackagePanel::init(itemID, name, callback, hasSound, isAutoClose);
    m_animatorMovie->play("zhenrenshipin", 0);
    // Enters the state now, so that film() measures this clip and not the one before it.
    m_animatorMovie->advance(0);
    m_objectMoviveAfter->setActive(false);
    // A panel opened again drops the old wait, which would reveal the object too early.
    stopRoutines("film");
    startRoutine(film(), "film");
}

Routine UIPackageWaistBand::film() {
    co_await engine::seconds(m_animatorMovie->stateLength());
    m_objectMoviveAfter->setActive(true);
    m_animatorAfter->play("kapaixuanzhuan", 0);
    for (const Ref<engine::TweenAnimation>& tween : m_listTween) tween->restart();
}

}
