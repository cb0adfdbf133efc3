#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace engine {
class SceneObject;
}

namespace game {

struct GameUtil {
    static void SetSceneObjectLayer(engine::SceneObject* obj, int32_t layer);
    // The rates are ranges one after the other; gives the one that p lies in, 0 beyond them all.
    static int32_t GetIDByRateArray(const std::vector<int32_t>& rates, int32_t p);
    static bool isFirstEnterPage(std::string_view pageName);
    static void SaveEnterPage(std::string_view pageName);
};

}
