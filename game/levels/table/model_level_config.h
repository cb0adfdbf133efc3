/*
 * Holds the settings for selling stamina and the constants of the level screens. One shared record
 * is loaded on demand and replaced as a whole when its table changes, so callers should ask
 * getInstance() again instead of keeping the pointer.
 */
#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>

namespace game {

// "model_level_config": what stamina is sold for.
class ModelLevelConfig {
    DESCRIBED(ModelLevelConfig)
public:
    // Also the name that OnCfgUpgradeResult compares with, so news of other tables is ignored.
    static constexpr char c_name[] = "model_level_config";
    static constexpr int32_t physicPayConfigId = 42, endLessPayConfigId = 43; // some, and for ever
    static constexpr int32_t physicAdd = 10;

    static void Init() { LoadModelLevelCfg(); }
    static void LoadModelLevelCfg();
    static std::shared_ptr<ModelLevelConfig> getInstance();
    static void OnCfgUpgradeResult(const std::string& name);
    static void CreateDefaultConfig(); // writes a sample table

private:
    // Null until the first load, which getInstance() does itself if Init wasn't called.
    static inline std::shared_ptr<ModelLevelConfig> instance;
};

// Texts, sprites and prices of the level screens.
struct ConstType {
    // Chinese for "unlimited".
    static constexpr char PERMANENT_PHYSICAL[] = "无限";
    static constexpr char LIANG_STAR[] = "gq_liangxingxing", AN_STAR[] = "gq_anxingxing",
                          HEI_STAR[] = "gq_heixingxing"; // lit, dark, black
    static constexpr char WIN_SPRTENAME[] = "guanqiajiesuan_18", LOSE_SPRITENAME[] = "guanqiajiesuan_1",
                          c_lose_spriteName[] = "allstar_end_";
    static constexpr char VIP_LINGQU_NAME[] = "gq_viplingqutext", VIP_YILINGQU_NAME[] = "gq_vipyilingqutext";
    static constexpr int32_t physical_coin_price = 2500, physical_coin_number = 10,
                             physical_diamond_price = 70;
};

}
