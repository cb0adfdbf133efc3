#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// What bonuses added to a number of the result: nothing below 1.
void showBonus(const Ref<engine::Text>& label, int32_t bonus);

}
