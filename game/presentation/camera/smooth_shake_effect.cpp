/*
 * Moves shakeTarget through a list of points around its rest position, for a number of rounds.
 * ShowEffect picks an entry of shakeList and its first point; onLateFrame moves towards the
 * present point and on arrival takes the next step or round, until StopEffect puts the target
 * back. The points are based on m_originalPos, so it must be set before a shake starts.
 */
#include "game/presentation/camera/smooth_shake_effect.h"

#include "game/core/log/tobrin_log.h"
#include "game/run/rules/master.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SmoothShakeAttribute, void, FIELDS(shakeDirect, shakeSpeed, shakeOffset))
DESCRIBE(SmoothShakeInfo, void, FIELDS(shakeAttributes, loopTimer))
DESCRIBE(SmoothShakeEffect, Component,
         FIELDS(shakeTarget, shakeList, m_originalPos, isShowEffect, curShakeInfo, timer, index, shakePoint)
             METHODS(ShowEffect, StopEffect, SetOriginalPos, GetCenterPoint))

void SmoothShakeEffect::SetOriginalPos() {
    // Not to be called during a shake: the displaced position would become the rest position.
    if (shakeTarget) m_originalPos = shakeTarget->localPosition();
}

void SmoothShakeEffect::ShowEffect(int32_t shakeId) {
    if (!shakeTarget || !shakeTarget->parent()) return TobrinLog::Error("未找到震动对象父结点");
    if (shakeId < 1 || shakeId > static_cast<int32_t>(shakeList.size()))
        return TobrinLog::Error(engine::str("震屏shakeId=", shakeId, "不存在"));
    curShakeInfo = shakeList[static_cast<size_t>(shakeId - 1)];
    if (curShakeInfo.loopTimer <= 0) return TobrinLog::Error("震屏循环次数必须大于0");
    // Puts the target of a running shake back to rest before the new one starts.
    StopEffect();
    if (curShakeInfo.shakeAttributes.empty()) return;
    timer = index = 0;
    isShowEffect = true;
    shakePoint = GetShakePoint(curShakeInfo.shakeAttributes.front());
}

Vector3 SmoothShakeEffect::GetShakePoint(const SmoothShakeAttribute& attribute) const {
    const SceneObject& target = *shakeTarget;
    const float way = attribute.shakeOffset;
    // Offsets count from rest, not from the last point: Left 10 followed by Right 10 crosses 20.
    switch (attribute.shakeDirect) {
    case SmoothShakeDirect::Left:
        return m_originalPos - target.right() * way;
    case SmoothShakeDirect::Right:
        return m_originalPos + target.right() * way;
    case SmoothShakeDirect::Up:
        return m_originalPos + target.up() * way;
    case SmoothShakeDirect::Down:
        return m_originalPos - target.up() * way;
    case SmoothShakeDirect::Front:
        return m_originalPos + target.forward() * way;
    case SmoothShakeDirect::Back:
        return m_originalPos - target.forward() * way;
    case SmoothShakeDirect::Center:
        break;
    }
    return m_originalPos;
}

void SmoothShakeEffect::onLateFrame() {
    if (!isShowEffect || Master::GameState() != GameState::Start || !shakeTarget) return;
    const std::vector<SmoothShakeAttribute>& steps = curShakeInfo.shakeAttributes;
    const float reach = steps[static_cast<size_t>(index)].shakeSpeed * engine::frame::delta();
    shakeTarget->setLocalPosition(engine::moveTowards(shakeTarget->localPosition(), shakePoint, reach));
    // The next step needs exact arrival, so a step with a shakeSpeed of 0 ends only if the target
    // is already at its point.
    if (!(shakeTarget->localPosition() == shakePoint)) return;
    if (++index >= static_cast<int32_t>(steps.size())) {
        // Two steps and a loopTimer of 3 make six arrivals; after the sixth the target is set to
        // rest at once, without easing.
        if (++timer >= curShakeInfo.loopTimer) return StopEffect();
        index = 0;
    }
    shakePoint = GetShakePoint(steps[static_cast<size_t>(index)]);
}

void SmoothShakeEffect::StopEffect() {
    if (!isShowEffect) return;
    isShowEffect = false;
    shakeTarget->setLocalPosition(m_originalPos);
}

}
