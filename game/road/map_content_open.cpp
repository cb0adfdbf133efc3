#include "game/road/map_content.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The text is not parsed, so the fields keep their defaults.
MapContent::MapContent(const std::string&) { engine::notBuilt("MapContent::MapContent"); }

}
