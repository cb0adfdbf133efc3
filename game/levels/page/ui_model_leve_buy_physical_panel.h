/*
 * The shop panel for stamina, whose text is kept current by a routine while the buttons lead to
 * the purchase handlers. An item listener, registered only while the panel is enabled, redraws it.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

class ButtonPayConfig;

// Sells stamina: some, or for ever.
class UI_ModelLeveBuyPhysicalPanel : public Panel<UI_ModelLeveBuyPhysicalPanel> {
    DESCRIBED(UI_ModelLeveBuyPhysicalPanel)
public:
    static constexpr char c_name[] = "ModelLevelBuyPhysicalPanel";

    Ref<engine::Text> m_textInfo; // "37/100"
    Ref<ButtonPayConfig> m_buttonAdd, m_buttonEndless;
    std::string m_stringAddFormat, m_stringEndless, m_stringEndlessPermanent;

    static void Show();
    void init() { Refresh(); }
    void Refresh();
    void OnClickBuyPhysical();
    // The same purchase under a second name; both names are listed in DESCRIBE.
    void buyPhysical() { OnClickBuyPhysical(); }
    void OnClickBuyPermanentPhysical();
    void OnClickVIP();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    Routine Count();
    void OnCount(int32_t itemID);
};

}
