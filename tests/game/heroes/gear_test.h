/*
 * Gives the gear tests a world of items and four prices, and helpers that write tables as XML.
 * Rows are made by row() and wrapped by tableText(); table() ships them before the game opens, and
 * update() writes them over the installed file while it runs. The order is constructor, table(),
 * open(), then the managers.
 */
#pragma once

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/types.h"
#include "tests/game/core/table_test.h"

#include <initializer_list>

// A small world of tables: a test ships its rows, then asks the managers.
struct GearTest : TableTest {
    GearTest() {
        std::string items = "<ArrayOfItem>";
        // count() and level() go straight through GetItem(), so an id used with them belongs in
        // this list.
        for (int id : {1,   2,   32,  803, 100, 101, 102,  103,  104,  110, 200,
                       300, 850, 851, 852, 930, 931, 1500, 1501, 1600, 1601})
            items += engine::str("<Item><itemId>", id, "</itemId><name>n", id, "|m", id, "</name></Item>");
        ship("items", items + "</ArrayOfItem>");
        // Price 1 is 100 coins, 2 is 5 diamonds, 3 is 10 of item 300 and 4 costs nothing.
        ship("pay_config", R"(<ArrayOfPayConfigItem>
            <PayConfigItem><id>1</id><priceInCoin>100</priceInCoin><buyInFragmentId>-1</buyInFragmentId></PayConfigItem>
            <PayConfigItem><id>2</id><priceInDiamond>5</priceInDiamond><buyInFragmentId>-1</buyInFragmentId></PayConfigItem>
            <PayConfigItem><id>3</id><buyInFragmentId>300</buyInFragmentId><priceInFragment>10</priceInFragment></PayConfigItem>
            <PayConfigItem><id>4</id><buyInFragmentId>-1</buyInFragmentId></PayConfigItem></ArrayOfPayConfigItem>)");
    }
    // "<Item><id>3</id></Item>" for row("Item", "id", 3).
    template <class... T> static std::string row(std::string_view type, const T&... cells) {
        // Cells come as name and value in turn; a name without its value doesn't compile. Values
        // go in unescaped.
        std::string text = engine::str('<', type, '>');
        addCells(text, cells...);
        return text + engine::str("</", type, '>');
    }
    void table(const std::string& name, const std::string& type,
               std::initializer_list<std::string> rows) const {
        ship(name, tableText(type, rows));
    }
    // A newer table arrives while the game runs.
    void update(const std::string& name, const std::string& type,
                std::initializer_list<std::string> rows) const {
        // The file has to be in place before the reload.
        engine::files::write(installed(name), tableText(type, rows));
        game::FileUtil::ReloadConfig(name);
    }
    // Static, so a lambda without captures can open a game too.
    static game::ItemManager& open() {
        auto& items = engine::SceneObject::create("items").add<game::ItemManager>();
        game::PayConfigManager::Initialize();
        return items;
    }
    // On its own this would hide TableTest's count, which takes a text; the using line brings that
    // back.
    static int count(int item) { return game::ItemManager::instance->GetItem(item)->Count(); }
    static int level(int item) { return game::ItemManager::instance->GetItem(item)->Level(); }
    using TableTest::count;

private:
    static std::string tableText(const std::string& type, std::initializer_list<std::string> rows) {
        return engine::str("<ArrayOf", type, '>', engine::join(rows, ""), "</ArrayOf", type, '>');
    }
    template <class V, class... T>
    static void addCells(std::string& text, const char* name, const V& value, const T&... more) {
        text += engine::str('<', name, '>', value, "</", name, '>');
        if constexpr (sizeof...(more) > 0) addCells(text, more...);
    }
};
