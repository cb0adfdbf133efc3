/*
 * Keeps an item's count and level as saved values, under keys made of a prefix and the item id.
 * Init reads back what Save wrote, both through MD5Code, while InitOld reads plain integers under
 * the same keys.
 */
#include "game/core/tables/item.h"

#include "game/core/tables/md5_code.h"
#include "game/core/values/player_utils.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(Item, void,
         FIELDS(itemId, name, spriteName, price, description, commond, tag, quality) PROPERTY(Count)
             PROPERTY(Level) METHODS(Save))

namespace {

int32_t readSaved(const std::string& key, int32_t otherwise) {
    // The default is encoded too, so a missing key takes the same way through Decode as a saved
    // one.
    const std::string text =
        MD5Code::Decode(PlayerUtils::GetString(key, MD5Code::Encode(std::to_string(otherwise))));
    const std::optional<int32_t> value = engine::parseInt(text);
    if (!value) engine::logError(engine::str("The saved ", key, " is no number, it's ", otherwise, " now"));
    return value.value_or(otherwise);
}

}

// An item that was never saved starts with none owned, at level 1.
void Item::Init() {
    count = readSaved(engine::str(KEY_COUNT, itemId), 0);
    level = readSaved(engine::str(KEY_LEVEL, itemId), 1);
}

void Item::InitOld() {
    count = engine::preferences().getInt(engine::str(KEY_COUNT, itemId), 0);
    level = engine::preferences().getInt(engine::str(KEY_LEVEL, itemId), 1);
}

void Item::Save() const {
    PlayerUtils::Save(engine::str(KEY_COUNT, itemId), MD5Code::Encode(std::to_string(count)));
    PlayerUtils::Save(engine::str(KEY_LEVEL, itemId), MD5Code::Encode(std::to_string(level)));
}

}
