/*
 * Reports each call on ADChargeCallback through engine::notBuilt; newInstance gives an empty Ref,
 * so a caller must test it before use.
 */
#include "game/sdk/ads/ad_callbacks.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Ref<ADChargeCallback> ADChargeCallback::newInstance() { engine::notBuilt("ADChargeCallback::newInstance"); return {}; }
void ADChargeCallback::showAd() { engine::notBuilt("ADChargeCallback::showAd"); }
void ADChargeCallback::onWake() { engine::notBuilt("ADChargeCallback::onWake"); }

}
