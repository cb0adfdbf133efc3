#pragma once

#include "game/economy/deals/offer.h"
#include "game/ui/panels/panel.h"

namespace game {

class RoleAttr;

// Offers the hero who could take over the run; once bought he does.
class UIUniversalViewRole : public Panel<UIUniversalViewRole, Offer> {
    DESCRIBED(UIUniversalViewRole)
public:
    static constexpr char c_name[] = "UIUniversalViewRole";

    int32_t m_roleItemID = 0;
    Ref<engine::Text> m_text, m_textOK, m_textJigsaw;

    // As far above the top panel, -1 for below all others. The callback hears that the player closed it.
    static void Show(const std::shared_ptr<RoleAttr>& payData, int32_t roleItemID,
                     const CallBack_Void& callBack, int32_t depth);
    static void Hide() { close(); }
    void OnClickOK();
    void OnClickShowPuzzle();
    void OnClose();

private:
    void OnPaid(bool isPaid);
    void OnPuzzleClosed();
    void StartRelay();

    std::shared_ptr<RoleAttr> hero;
};

}
