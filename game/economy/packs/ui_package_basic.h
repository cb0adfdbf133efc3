#pragma once

#include "game/core/values/callbacks.h"
#include "game/economy/packs/pack_panels.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/panel.h"
#include "game/ui/panels/when_closed.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

class PackageConfigUI;
class PayConfigItem;
class RewardReveal;
class UIModelHelper;

// Base of the packs' screens: what is in a pack, its price, and the button that buys it. Layouts begin with
// `UI/Theme/Pack`.
class UIPackageBasic : public AutoFitLanguage {
    DESCRIBED(UIPackageBasic)
public:
    static constexpr int32_t c_panelZ = -3000;

    std::shared_ptr<PackageConfigUI> m_config;
    std::shared_ptr<PayConfigItem> m_payConfigItem;
    Ref<engine::Text> m_textButton;
    Ref<engine::Text> m_textButtonNoCharge; // in its place where the currency has a picture
    Ref<engine::Text> m_textPayfig;         // the price once more
    Ref<SceneObject> PriceIcon;
    std::string m_stringGet = "立即购买", m_stringGetNot = "已购买";
    std::string m_stringFormatDiomand = "花费{0}钻石即可获得", m_stringFormatCoin = "花费{0}金币即可获得";
    bool m_isBuy = false; // since it was opened
    CallBack_Void_B m_callback;
    std::string m_name;
    bool m_isAutoClose = true;
    bool m_isFirstTime = true;
    int32_t m_IFontRMB = 0; // the size of prices
    Ref<engine::Text> title, description;
    Ref<RewardReveal> contents;
    std::vector<Ref<UIModelHelper>> models; // of the first things in it

    virtual void init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback, bool hasSound,
                      bool isAutoClose);
    virtual void Refresh();
    virtual void RefreshButton();
    virtual void OnClose();
    virtual void OpenedByName() {}
    virtual void sendLogBuy() {}
    virtual void OnClickBuy();
    void RefreshPrice();
    void PlayMusic();
    void StopMusic();
    void addPosition(float z);
    void OnClickBuyCheck(); // the large area around the button

protected:
    virtual void showThings();
    void bought();

private:
    void takeParts();
    void UpdatePrice();
    float priceSize(const engine::Text& label);
    void offerDownload(const std::vector<std::string>& packs);
};

// One pack's screen: it says which pack it shows, and where it differs from the others. Its `Entry` tells
// PackPanels of it, and the developers' list, which asks for no build or SIM.
template <class T, class Base = UIPackageBasic> class PackagePanel : public Panel<T, Base> {
public:
    static constexpr bool hasSound = true, isAutoClose = true;
    static constexpr bool isTranslated = true; // its layout has texts of its own
    static int32_t depth() { return 0; }
    static int32_t top() { return UIManager::instance->GetTopPanelZ(); }

    struct Entry {
        Entry() {
            PackPanels::Entry(T::c_pack, [] { T::Show(); });
            DeveloperScreens::Entry(T::c_name, [] { PackagePanel::Show(); });
        }
    };

    static void Show(const CallBack_Void_B& callback = {}) {
        const CallBack_Void_B closed = whenClosed<T>(&T::m_callback, callback);
        T::open(T::depth());
        T::instance->init(T::c_pack, T::c_name, closed, T::hasSound, T::isAutoClose);
    }
    void OnClose() override { Base::OnClose(); }
    void OpenedByName() override { this->init(T::c_pack, T::c_name, {}, T::hasSound, T::isAutoClose); }

protected:
    void onWake() override {
        if (T::isTranslated) return Panel<T, Base>::onWake();
        T::instance = static_cast<T*>(this);
    }
};

}
