/*
 * Takes hits on a boss's weak point and sends "BreakAttack" upwards from its parent once, when
 * Health runs out.
 */
#include "game/bosses/fight/weak_point.h"

#include "game/ui/panels/show.h"

namespace game {

DESCRIBE(WeakPoint, Component, FIELDS(Health, hurtEffect) METHODS(OnHurt, HideHurtEffect))

void WeakPoint::OnHurt(int32_t damage) {
    if (Health < 1) return;
    Health -= damage;
    if (hurtEffect) {
        hurtEffect->setActive(true);
        // Each hit gives the effect a full second again.
        cancelCalls("HideHurtEffect");
        callLater("HideHurtEffect", 1);
    }
    if (Health >= 1) return;
    Health = 0;
    if (SceneObject* parent = object().parent()) parent->sendUpwards("BreakAttack");
}

void WeakPoint::HideHurtEffect() {
    show(hurtEffect, false);
}

}
