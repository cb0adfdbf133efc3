/*
 * Declares the panels for two packs that pay out over many days. Both rest on one base class,
 * which holds the texts of the claim button and asks the derived class how many claims there are.
 * The second panel adds an info click, and the file ends with a small panel of its own that takes
 * two texts and a callback from whoever opens it.
 */
#pragma once

#include "game/economy/packs/ui_package_equipment.h"

namespace game {

// A card that hands out its pack once a day.
class UIPackageMonthCard : public UIPackageEquipment {
    DESCRIBED(UIPackageMonthCard)
public:
    Ref<engine::Text> m_textGetCould; // how often it was used
    std::string m_stringGetCould = "领取今日奖励";
    // {0} is the days claimed, {1} the total and {2} the days left; a new wording may move them
    // but must keep these roles.
    std::string m_stringCouldFormat = "已领取{0}/{1}天，还剩{2}天";

    void Refresh() override;
    void RefreshButton() override;
    void OnClickBuy() override;

protected:
    // Pure, so that a new card has to state its own total; the two below answer 30 and 31.
    virtual int32_t claims() const = 0; // in all
    void buy();
};

// For those who telephone with China Unicom.
class UIPackageMonth : public PackagePanel<UIPackageMonth, UIPackageMonthCard> {
    DESCRIBED(UIPackageMonth)
public:
    static constexpr char c_name[] = "UIPackageMonth";
    static constexpr int32_t c_pack = 127;
    static constexpr bool isAutoClose = false, isTranslated = false;

    static void Show(const CallBack_Void_B& callback = {});

protected:
    int32_t claims() const override { return 30; }
};

// And with China Telecom, who are asked once more.
class UIPackageMonthCT : public PackagePanel<UIPackageMonthCT, UIPackageMonthCard> {
    DESCRIBED(UIPackageMonthCT)
public:
    static constexpr char c_name[] = "UIPackageMonthCT";
    static constexpr int32_t c_pack = 131;
    static constexpr bool isAutoClose = false, isTranslated = false;

    static void Show(const CallBack_Void_B& callback = {});
    void OnClickInfo();

protected:
    int32_t claims() const override { return 31; }

private:
    void answered(bool isSure);
};

class UIPackageMonthCTInfo : public Panel<UIPackageMonthCTInfo, Component> {
    DESCRIBED(UIPackageMonthCTInfo)
public:
    static constexpr char c_name[] = "UIPackageMonthCTInfo";

    CallBack_Void_B m_callback;
    Ref<engine::Text> m_textPay, m_textButton;

    static void Show(const CallBack_Void_B& callback, const std::string& pay, const std::string& button);
    void OnClickBuy();
    void OnClose();
};

}
