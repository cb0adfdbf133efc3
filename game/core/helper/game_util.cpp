/*
 * Sets layers, picks an index by rates and remembers entered pages; a page counts as new until
 * SaveEnterPage is called for it.
 */
#include "game/core/helper/game_util.h"

#include "game/core/values/player_utils.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

namespace game {

void GameUtil::SetSceneObjectLayer(engine::SceneObject* obj, int32_t layer) {
    if (obj) obj->setLayer(layer, true);
}

int32_t GameUtil::GetIDByRateArray(const std::vector<int32_t>& rates, int32_t p) {
    // In 64 bits, so large rates don't overflow the sum.
    int64_t end = 0;
    for (size_t i = 0; i < rates.size(); ++i) {
        end += rates[i];
        // Rates 10, 20, 70 end at 10, 30 and 100: p = 10 gives 1, p = 99 gives 2, p = 100 falls
        // through to 0.
        if (p < end) return static_cast<int32_t>(i);
    }
    return 0;
}

bool GameUtil::isFirstEnterPage(std::string_view pageName) {
    return PlayerUtils::GetInt(engine::str("enter_", pageName), 0) == 0;
}
void GameUtil::SaveEnterPage(std::string_view pageName) {
    PlayerUtils::Save(engine::str("enter_", pageName), 1);
}

}
