#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/ui/panels/panel.h"

#include <string>

namespace game {

enum class DealReason : int32_t;

// For developers: everything that can be bought and improved, with its next price.
class UIDeals : public Panel<UIDeals> {
    DESCRIBED(UIDeals)
public:
    static constexpr char c_name[] = "UIDeals";

    Ref<SceneObject> rowTemplate, rows;
    std::string answers; // of all deals: + for done, - for refused

    // By item id, as the row's button does.
    void Buy(int32_t itemId);
    void Deal(int32_t itemId, DealReason reason);

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void addRow(const std::shared_ptr<IPayData>& record);
    void refresh(SceneObject& row, const std::shared_ptr<IPayData>& record) const;
    void onItem(int32_t) { isOld = true; }

    IManager::Records records; // one for each row
    bool isOld = true;
};

}
