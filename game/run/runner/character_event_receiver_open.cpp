#include "game/run/runner/character_event_receiver.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// A running boss's path mark that sends the runner onto its path; none from other senders.
Ref<PlebObstacle> CharacterEventReceiver::PathOf(const engine::Value&) const { engine::notBuilt("PlebObstacle"); return nullptr; }

}
