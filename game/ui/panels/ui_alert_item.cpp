/*
 * Plays one tip from start to end: showTip stores the text, times and positions, then startAnim
 * waits, lifts the tip, and lets it move on and fade out. The callback comes twice, at the top and
 * when the tip is gone.
 */
#include "game/ui/panels/ui_alert_item.h"

#include "engine/base/describe.h"
#include "engine/tween/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

namespace game {

// startAnim is listed because showTip starts it by its name.
DESCRIBE(UIAlertItem, Component, FIELDS(tipLabel) METHODS(startAnim))

void UIAlertItem::onWake() {
    if (!tipLabel) tipLabel = object().get<engine::Text>();
    object().setLastSibling();
}

void UIAlertItem::showTip(const std::string& tips, float delay, float duration, Vector3 from, Vector3 to,
                          Vector3 end, const OnAlertTipFinish& evt) {
    tipStr = tips;
    delayTime = delay;
    time = duration;
    fromPos = from;
    toPos = to;
    endPos = end;
    mEvt = evt;
    object().setLocalPosition(fromPos);
    object().setActive(true);
    tipLabel->text = tipStr;
    startRoutine("startAnim");
}

Routine UIAlertItem::startAnim() {
    constexpr float exitTime = 0.3f;
    // Half the given time goes into the rise, and the exit is fixed: a time of 3 rises for 1.5
    // seconds and is gone 0.3 seconds later.
    const float riseTime = time * 0.5f;
    co_await engine::seconds(delayTime);
    engine::tween::localPosition(object(), toPos, riseTime);
    co_await engine::seconds(riseTime);
    mEvt(this, true);
    engine::tween::localPosition(object(), endPos, exitTime);
    if (auto group = object().get<engine::CanvasGroup>()) engine::tween::alpha(*group, 0, exitTime);
    co_await engine::seconds(exitTime);
    object().setActive(false);
    // This stays the last step, as UIManager destroys the item's object in answer to it.
    mEvt(this, false);
}

}
