#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Image;
class Slider;
class Text;
}

namespace game {

// The badge of the player's league and his wins.
void showLeague(const Ref<engine::Image>& image, const std::string& badge, const Ref<engine::Slider>& bar,
                const Ref<engine::Text>& wins);

}
