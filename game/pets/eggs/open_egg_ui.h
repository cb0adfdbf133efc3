#pragma once

#include "game/core/values/callbacks.h"
#include "game/pets/eggs/egg_records.h"
#include "game/ui/panels/panel.h"

#include "engine/base/date.h"

namespace game {

class ButtonPayConfig;
class GiftController;
class PetModelCtrl;

// Offers one draw of an egg, free every few hours, or ten.
//     OpenEggUI::Show({OpenEggFrom::Role_Fragment, 101, 1047, 100}, -1);
class OpenEggUI : public Panel<OpenEggUI> {
    DESCRIBED(OpenEggUI)
public:
    static constexpr char c_name[] = "OpenEggPanel";

    Ref<ButtonPayConfig> m_buttonOne, m_buttonTen;
    std::string m_stringOneFree = "免费抽一次", m_stringOneBuy = "抽一次", m_stringTenFree = "免费抽十次",
                m_stringTenBuy = "抽十次";
    int32_t m_hours = 4; // between free draws
    Ref<engine::Text> m_labelTime;
    std::string m_stringTime = "{0}:{1}:{2}"; // until the next one
    Ref<PetModelCtrl> egg;                    // cracks further with each quarter of the fragments
    Ref<GiftController> dream;                // who is in it
    Ref<engine::Text> fragments;

    // Below 0: above all others.
    static void Show(const OpenEggParam& param, int32_t depth);
    void init(const OpenEggParam& param);
    void Refresh();
    void OnClickLotteryOne();
    void OnClickLotteryTen();
    void openOne() { openEgg(EggType::Normal); }
    void openTen() { openEgg(EggType::Advanced); }
    bool isNormalFree() const { return engine::DateTime::now() > m_timeFree; }
    static bool isSuperFree() { return false; }

protected:
    void onWake() override;
    void onEnabled() override;

private:
    void openEgg(EggType type);
    void pay(EggType type);
    const OpenEggInfo& info() const;
    void RefreshEgg();
    Routine UpdateTime();

    OpenEggParam m_eggParam;
    engine::DateTime m_timeFree;
};

}
