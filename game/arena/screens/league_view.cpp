/*
 * Shows the wins against s_progressMax both as a bar and as text: 7 of 10 sets the bar to 0.7 and
 * writes "7/10".
 */
#include "game/arena/screens/league_view.h"

#include "game/arena/screens/turn_based_data.h"
#include "game/core/helper/game_helper_objects.h"

#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

void showLeague(const Ref<engine::Image>& image, const std::string& badge, const Ref<engine::Slider>& bar,
                const Ref<engine::Text>& wins) {
    const int32_t progress = TurnBasedData::s_progress(), full = TurnBasedData::s_progressMax;
    // With an empty badge the image keeps the sprite it has.
    if (!badge.empty()) GameHelper::SetSpriteCustom(image, badge);
    // Whole numbers would divide to 0 until the bar is full.
    bar->setValue(static_cast<float>(progress) / static_cast<float>(full));
    wins->text = engine::str(progress, "/", full);
}

}
