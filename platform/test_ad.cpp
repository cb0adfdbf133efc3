/*
 * Counts a clip down by real time and closes it once patience runs out. onWake fixes the end,
 * onFrame derives the display from the time left, and Close tells the listener whether the end was
 * reached.
 */
#include "platform/test_ad.h"

#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <cmath>

namespace platform {

DESCRIBE(TestAd, Page, FIELDS(length, patience, countdown, ring, watched) METHODS(Close))

void TestAd::onWake() {
    Page::onWake();
    end_ = engine::frame::realtime() + static_cast<double>(length);
}

double TestAd::left() const {
    return end_ - engine::frame::realtime();
}

void TestAd::onFrame() {
    const double seconds = left();
    // Rounded up, so 4.2 seconds show as 5 and the last one shows as 1, not 0.
    if (countdown) countdown->text = seconds > 0 ? std::to_string(static_cast<int>(std::ceil(seconds))) : "";
    if (ring)
        ring->fillAmount = static_cast<float>(std::clamp(seconds / static_cast<double>(length), 0.0, 1.0));
    if (watched && watched->activeSelf() != (seconds <= 0)) watched->setActive(seconds <= 0);
    if (seconds <= static_cast<double>(-patience)) Close();
}

void TestAd::Close() {
    // A second call does nothing, so onClosed is called once.
    if (isClosed_) return;
    isClosed_ = true;
    engine::destroy(&object());
    onClosed(left() <= 0);
}

}
