/*
 * Checks the shipped tables: the ids of the items, the sprites they name, and that each wrapped
 * file still holds the text of its XML source.
 */
#include "game/core/tables/item_manager.h"
#include "game/core/tables/l_tool.h"
#include "game/ui/panels/image_util.h"
#include "tests/game/core/world.h"

#include "engine/base/text.h"

using namespace game;

using ContentTables = CoreTest;

TEST_F(ContentTables, HoldTheFamiliesOfItemsWithoutGaps) {
    ItemManager& items = engine::SceneObject::create("items").add<ItemManager>();
    // The number is the id of the family's first item, and the others must follow one by one in
    // order: the third pet has to be 33. A gap, a duplicate or a swapped pair fails.
    const std::pair<const char*, int> families[] = {{"role", 100},  {"pet", 31},    {"equipment", 850},
                                                    {"rider", 930}, {"Mech", 1600}, {"weapon", 1100},
                                                    {"card", 201}};
    for (const auto& [tag, first] : families) {
        const ItemManager::Items& family = items.getItemsByTag(tag);
        EXPECT_FALSE(family.empty()) << tag;
        for (size_t i = 0; i < family.size(); ++i)
            EXPECT_EQ(family[i]->itemId, first + static_cast<int>(i)) << tag;
    }
    for (const int id : {1, 2, 3, 4, 5, 11, 20, 21, 1150}) EXPECT_TRUE(items.getItems().contains(id)) << id;
    // A spriteName may hold several names with "|" between them, and each must lead to a sprite.
    for (const auto& [id, item] : items.getItems())
        for (const std::string& sprite : engine::split(item->spriteName, "|"))
            EXPECT_TRUE(ImageUtil::GetSprite(sprite)) << id << sprite;
    EXPECT_EQ(count("two rows"), 0);
}

TEST_F(ContentTables, WrappedOnesAreThoseOfTheirSources) {
    for (const std::string& name : engine::files::list("tools/tables")) {
        if (!name.ends_with(".xml")) continue;
        // Cutting four characters removes ".xml", so "a.xml" belongs to "content/data/a.bytes".
        const std::string shipped = "content/data/" + name.substr(0, name.size() - 4) + ".bytes";
        EXPECT_EQ(LTool::DecryptFile(shipped), engine::files::read("tools/tables/" + name))
            << "run: build/tables wrap tools/tables/*.xml content/data";
    }
}
