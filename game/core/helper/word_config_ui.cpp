/*
 * Walks through an award list entry by entry, adding each readable one to the ItemManager at once
 * and collecting its message.
 */
#include "game/core/helper/word_config_ui.h"

#include "game/core/tables/item_manager.h"

#include "engine/base/text.h"

namespace game {

std::string WordConfigUI::GiveAward(std::string_view awardStr) {
    std::vector<std::string> lines;
    for (const std::string& entry : engine::split(awardStr, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const std::string code = engine::trim(parts.front());
        const auto count = parts.size() > 1 ? engine::parseInt(parts[1]) : std::nullopt;
        // Entries such as "3_7" (another code) or "1" (no count) are passed over without a
        // message, and the rest is still given.
        if (!count || (code != "1" && code != "2")) continue;
        const bool isDiamond = code == "1";
        ItemManager::instance->AddItem(isDiamond ? ItemID::Diamond : ItemID::Coin, *count);
        lines.push_back(engine::str(isDiamond ? "恭喜您获得钻石x" : "恭喜您获得金币x", *count));
    }
    return engine::join(lines, "\n");
}

}
