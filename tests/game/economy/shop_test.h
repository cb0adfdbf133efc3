/*
 * Gives economy tests a fresh save folder, an item table, a charge manager and the interface,
 * together with a record that can be bought and improved. A test sets balances and price rows,
 * lets a deal run on the record, and then reads counts, the level, the collected answers and the
 * tips on the screen. The record keeps neither its count nor its level itself: both live in the
 * item table, so the fixture and the code under test see the same state. Price rows go into a
 * shared table and stay there until they are replaced.
 */
#pragma once

#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/types.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

#include <functional>

namespace economy_test {

using namespace game;

constexpr int32_t coin = 2, diamond = 1, fragment = 1040, thing = 850;

// Something with levels whose prices are the rows 1 (unlock), 2 (upgrade), 3 (quick upgrade), 4 (quick
// rebirth).
struct Thing : IPayData {
    int32_t maxLevel = 5, minLevel = 1, reborns = 0;
    bool isAlternating = false;
    // Runs before the deal changes the item, so a test can look at the state at that moment. It
    // may be left empty.
    std::function<void()> onDeal;

    // An unlock adds the item first and then sets its level; other reasons change only the level.
    // Thus an unlock to level 1 ends with one more item, at level 1.
    void dealSuccess(DealReason reason, int32_t toLevel) override {
        if (onDeal) onDeal();
        if (reason == DealReason::Unlock) ItemManager::instance->AddItem(thing, 1);
        ItemManager::instance->UpgradeItemTo(thing, toLevel);
    }
    int32_t getPayConfigIDUnlock() const override { return 1; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t) const override { return 2; }
    int32_t getPayConfigIDQuickUpgrade() const override { return 3; }
    int32_t getPayConfigIDQuickReborn() const override { return 4; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    bool isGet() const override { return Iitem()->Count() > 0; }
    int32_t getRebornMaxCount() const override { return reborns; }
    int32_t getMaxLevelOffset() const override { return 0; }
    bool isQuickUpgradeAndQuickReborn() const override { return isAlternating; }
    // Looked up anew at each call, so the record follows the current item table. That table must
    // exist before the record is asked anything.
    std::shared_ptr<Item> Iitem() const override { return ItemManager::instance->GetItem(thing); }
};

struct ShopTest : testing::Test {
    ItemManager* items = nullptr;
    std::shared_ptr<Thing> record = std::make_shared<Thing>();
    std::string answers; // "+" for yes, "-" for no

    void SetUp() override {
        // Comes before the managers are made, so that they don't find what an earlier test saved.
        engine::files::useFreshPersistentFolder();
        items = &SceneObject::create("Items").add<ItemManager>();
        items->object().add<GPChargeManager>();
        clone(*engine::resources::loadTemplate("Managers/Interface"));
    }
    // In Chinese, whatever the build.
    static void play(const char* profile) {
        engine::useProfile(profile);
        engine::frame::advance(0.02f);
        // Set after the frame under the new profile, so that this choice is the last one. The
        // tests compare Chinese texts.
        languageManager::instance->curLanguageType = engine::Language::Chinese;
    }
    CallBack_Void_B hear() {
        // The callback holds the fixture itself and must not be called after the test has ended.
        return [this](bool isPaid) { answers += isPaid ? '+' : '-'; };
    }
    // Sets a balance by adding the difference: with 5 in hand, owning 2 adds -3. What was there
    // before doesn't matter.
    void own(int32_t id, int32_t count) const { items->AddItem(id, count - items->GetItem(id)->Count()); }
    int32_t count(int32_t id) const { return items->GetItem(id)->Count(); }
    int32_t level() const { return record->Iitem()->Level(); }

    static std::shared_ptr<PayConfigItem> price(int32_t id, int32_t coins, int32_t diamonds,
                                                int32_t fragments = 0, float money = 0) {
        auto row = std::make_shared<PayConfigItem>();
        row->id = id;
        row->priceInCoin = coins;
        row->priceInDiamond = diamonds;
        row->priceInMoney = money;
        // Without a price in fragments the row names no item for it, shown by -1.
        row->buyInFragmentId = fragments > 0 ? fragment : -1;
        row->priceInFragment = fragments;
        // Replaces a row of the same number. The caller gets the very row that is in the table, so
        // later changes to it count too.
        PayConfigManager::configs[id] = row;
        return row;
    }
    // What was said since the last time, one after the other.
    static std::string tips() {
        std::string said;
        for (SceneObject* tip : UIManager::instance->AlertTipPanel->children()) {
            // A tip that was read is only marked for removal and may still hang on the panel.
            // Skipping it keeps its text from being told twice.
            if (tip->isCondemned()) continue;
            for (const auto* text : tip->getAllBelow<engine::Text>(true)) said += text->text;
            engine::destroy(tip);
        }
        return said;
    }
};

}
