/*
 * Gives LoadEvents' methods bodies that report their name through engine::notBuilt. No delegate is
 * called, so listeners hear nothing, and parse returns an event with its default values: empty
 * texts, type AD, code and price 0.
 */
#include "game/sdk/ads/load_events.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LoadEvents::onLoadSuccess(const std::string&) { engine::notBuilt("LoadEvents::onLoadSuccess"); }
void LoadEvents::onLoadFail(const std::string&) { engine::notBuilt("LoadEvents::onLoadFail"); }
void LoadEvents::onStartShow(const std::string&) { engine::notBuilt("LoadEvents::onStartShow"); }
void LoadEvents::onClose(const std::string&) { engine::notBuilt("LoadEvents::onClose"); }
void LoadEvents::onPlaySuccess(const std::string&) { engine::notBuilt("LoadEvents::onPlaySuccess"); }
void LoadEvents::onPlayFail(const std::string&) { engine::notBuilt("LoadEvents::onPlayFail"); }
EventData LoadEvents::parse(const std::string&) { engine::notBuilt("LoadEvents::parse"); return {}; }

}
