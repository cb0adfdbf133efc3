/*
 * Bodies for Handler and GHandler that report their name through engine::notBuilt and do no work:
 * actions are dropped, callbacks never run, and Instance returns an empty reference.
 */
#include "game/sdk/ads/handler.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Ref<Handler> Handler::Instance() { engine::notBuilt("Handler::Instance"); return {}; }
void Handler::ExecuteOnMainThread(const CallBack_Void&) { engine::notBuilt("Handler::ExecuteOnMainThread"); }
void Handler::onWake() { engine::notBuilt("Handler::onWake"); }
void Handler::onFrame() { engine::notBuilt("Handler::onFrame"); }
void Handler::onPaused(bool) { engine::notBuilt("Handler::onPaused"); }
engine::Timer GHandler::WaitForMillSeconds(int64_t, const CallBack_Void&) { engine::notBuilt("GHandler::WaitForMillSeconds"); return {}; }

}
