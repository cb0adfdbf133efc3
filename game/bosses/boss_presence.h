#pragma once

namespace game {

// Of any kind, on the road or ahead.
bool isBossThere();

}
