#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>

namespace game {

// Something the player can own and count: a row of the table "items", with what is owned of it.
class Item {
    DESCRIBED(Item)
public:
    static constexpr char KEY_COUNT[] = "itemNum", KEY_LEVEL[] = "itemLevel";

    int32_t itemId = 0;
    std::string name = "物品名称"; // one for each stage, with | between; so is the sprite
    std::string spriteName = "xr_zuanshi";
    int32_t price = 0;
    std::string description = "描述信息";
    std::string commond = "custom function";
    std::string tag; // its family
    int32_t quality = 0;

    Item() = default;
    explicit Item(int32_t itemId) : itemId(itemId) {}
    virtual ~Item() = default;

    int32_t Count() const { return count; }
    void setCount(int32_t value) { count = value; }
    int32_t Level() const { return level; }
    void setLevel(int32_t value) { level = value; }

    // Reads the saved count and level.
    virtual void Init();
    // The same from the values of a very old version.
    virtual void InitOld();
    void Save() const;

private:
    int32_t count = 0, level = 0;
};

}
