#pragma once

#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// An offer: so many of one item for another.
struct ExchangeModel {
    std::shared_ptr<Item> exchangeItem, debrisItem; // what it gives, what it costs
    int32_t exchangeNum = 0;
    bool isExchangeAgain = false; // gives one each time; the others unlock a hero
};

// Fragments for props.
class ExchangePanelUI : public Panel<ExchangePanelUI, Component> {
    DESCRIBED(ExchangePanelUI)
public:
    static constexpr char c_name[] = "ExchangePanel";

    // "given|paid|how many|1 for again and again", ids of items.
    std::vector<std::string> exchangeConfig{"20|1040|10|1", "3|1041|10|1", "4|1042|10|1"};
    std::vector<ExchangeModel> modelArr; // button 1 belongs to the first
    std::vector<Ref<SceneObject>> items; // the offers: "Button1" and so on
    Ref<SceneObject> goodsReward;        // the way to the toy cards

    void SetData() {}
    void parseConfig();
    static std::shared_ptr<Item> GetItemById(const std::string& itemID);
    void OnClickButton(SceneObject* obj);
    void OnGoodsReward();

protected:
    void onWake() override;
    void onEnabled() override;
};

}
