#pragma once

#include "game/economy/types.h"
#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class ButtonPayConfig;
class IPayData;
class PayConfigItem;
class RewardItemUI;
class UIModelHelper;

// Unlocks or improves a record for fragments alone. The cells fill up as the player collects them.
class UIFragmentSynthesis : public Panel<UIFragmentSynthesis> {
    DESCRIBED(UIFragmentSynthesis)
public:
    static constexpr char c_name[] = "UIFragmentSynthesis";

    std::shared_ptr<IPayData> m_data;
    TypeButtonPay m_type = TypeButtonPay::None;
    std::shared_ptr<PayConfigItem> m_payItem;
    Ref<UIModelHelper> m_model; // what it's for
    std::vector<Ref<RewardItemUI>> m_listReward;
    Ref<ButtonPayConfig> m_button;
    std::string m_stringPay, m_stringGet; // the button's label while there is something to get, and after

    void init(const std::shared_ptr<IPayData>& payData, TypeButtonPay type);
    void Refresh();
    void OnClickGet();
    void OnLevel(int32_t itemID);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    int32_t priceRow() const;
    bool isPossible() const;
    void RefreshCells();
    void RefreshModel();
    void RefreshButton();
};

}
