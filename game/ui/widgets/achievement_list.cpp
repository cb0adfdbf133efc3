/*
 * Scrolls a list by easing its local position toward targetPos, which OnDrag shifts. Once
 * isRegisterHeight is set, onFrame moves it a tenth of the remaining way, then has OnPress pull
 * the target back within bounds.
 */
#include "game/ui/widgets/achievement_list.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(AchievementList, Component,
         FIELDS(_trans, targetPos, maxHeight, panelHeight, isRegisterHeight, isFixed)
             METHODS(generalCollider, OnDrag, OnPress))

void AchievementList::onWake() {
    if (!_trans) _trans = &object();
}

Routine AchievementList::generalCollider(float height) {
    maxHeight = height;
    if (!object().get<engine::Collider>()) _trans->add<engine::BoxCollider>();
    co_await engine::nextFrame();
}

void AchievementList::OnPress(bool pressed) {
    if (pressed) return;
    // The list's own place is tested, not the target. With maxHeight 1000 and panelHeight 680 the
    // limit is 140, so at 150 the target becomes 140.
    const float limit = maxHeight - panelHeight - 180, place = _trans->localPosition().y;
    if (place < 0)
        targetPos.y = 0;
    else if (place > limit)
        targetPos.y = maxHeight < panelHeight ? 0 : limit;
}

void AchievementList::onFrame() {
    if (!isRegisterHeight) return;
    const Vector3 place = _trans->localPosition();
    _trans->setLocalPosition(place + (targetPos - place) * 0.1f);
    OnPress(false);
}

}
