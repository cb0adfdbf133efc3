/*
 * Fills a pack's screen, keeps its button and price in step with ownership, and carries out the
 * purchase. init() looks the pack up, binds the parts of the layout, writes the texts and ends in
 * the virtual Refresh(), so a derived screen's own refresh runs on opening too. A successful
 * payment goes through bought(), which marks the purchase and then closes the screen or refreshes
 * it. OnClose() reports that mark to the callback given to init(). m_config and m_payConfigItem
 * are shared by these steps, so init() must have run before a refresh or a click.
 */
#include "game/economy/packs/ui_package_basic.h"

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/ready/ui_ready.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/widgets/reward_reveal.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// m_config and m_payConfigItem are described as NotStored; init() looks them up again on each
// opening.
DESCRIBE(UIPackageBasic, AutoFitLanguage,
         FIELDS(m_textButton, m_textButtonNoCharge, m_textPayfig, PriceIcon, m_stringGet, m_stringGetNot,
                m_stringFormatDiomand, m_stringFormatCoin, m_isBuy, m_name, m_isAutoClose, m_isFirstTime,
                m_IFontRMB, title, description, contents, models)
             FIELD_AS("m_config", m_config, engine::NotStored)
                 FIELD_AS("m_payConfigItem", m_payConfigItem, engine::NotStored)
                     METHODS(Refresh, RefreshButton, OnClose, OpenedByName, sendLogBuy, OnClickBuy,
                             RefreshPrice, PlayMusic, StopMusic, addPosition, OnClickBuyCheck))

namespace {

constexpr int32_t heroPack = 120, firstPack = 120, crossoverPack = 133, petPack = 1003, petPackTwin = 122;

// The Chinese text itself is the key of the lookup, so the strings in the header serve as keys and
// not as finished labels.
std::string translated(const std::string& chinese) {
    return GameHelper::GetStrByCHS(chinese);
}

// The pets' pack is sold under its twin's name: its own item is something else.
const Item& nameOf(const PackageConfigUI& pack) {
    return *ItemManager::instance->GetItem(pack.itemID == petPack ? petPackTwin : pack.itemID);
}

// The store's packs with the models of the heroes that this one brings.
std::vector<std::string> modelPacks(int32_t itemID) {
    // These names serve both as bundle names and as asset names in offerDownload(). A pack that
    // isn't listed gives an empty list, which means there is nothing to offer.
    if (itemID == heroPack) return {"player3", "player4", "player5", "player6"};
    if (itemID == crossoverPack) return {"player3"};
    return {};
}

}

// Whatever a layout leaves open is where `UI/Theme/Pack` has it.
void UIPackageBasic::takeParts() {
    // A part that the layout has already set is kept. If nothing is found under the path the part
    // stays null, which is why the code below tests the labels before it uses them.
    const auto take = [this]<class T>(Ref<T>& part, const char* path) {
        const Ref<SceneObject> found = part ? nullptr : object().child(path);
        if (found) part = found->get<T>();
    };
    take(m_textButton, "Window/Area/Buy/Label");
    take(m_textButtonNoCharge, "Window/Area/Buy/NoCharge/Amount");
    take(title, "Window/Title/Label");
    take(description, "Window/About");
    take(contents, "Window/Contents");
    // The order matters: showThings() gives reward i to model i, so the first reward stands in the
    // middle, the second on the left and the third on the right. A list that the layout has filled
    // is left as it is, without additions.
    if (models.empty())
        for (const char* place : {"Middle", "Left", "Right"})
            if (const Ref<SceneObject> found = object().child(engine::str("Window/Stage/", place)))
                models.emplace_back(found->getBelow<UIModelHelper>(true));
    if (!PriceIcon) PriceIcon = object().child("Window/Area/Buy/NoCharge/Icon");
}

// Must come after the panel has been opened, as PackagePanel::Show does it. An unknown pack hides
// the panel again and throws, so nothing below has to test m_config.
void UIPackageBasic::init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback,
                          bool hasSound, bool isAutoClose) {
    m_config = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), itemID);
    if (!m_config) {
        GameHelper::HidePanelPoor(UIManager::instance, name, false);
        throw std::invalid_argument(engine::str("there is no pack ", itemID));
    }
    takeParts();
    // The screen can be opened more than once, so the mark of an earlier purchase is cleared;
    // otherwise OnClose() would report it again.
    m_isBuy = false;
    // Comes before Refresh(), which reads the price from it. It may be null, and the price is then
    // shown as 0 coins.
    m_payConfigItem = PayConfigManager::getPayConfig(m_config->unlockPayID);
    m_isAutoClose = isAutoClose;
    m_callback = callback;
    m_name = name;
    addPosition(c_panelZ);
    if (hasSound) PlayMusic();
    const Item& pack = nameOf(*m_config);
    if (title) title->text = translated(pack.name);
    if (description) description->text = translated(pack.description);
    if (contents) contents->Show(m_config->listItemReward());
    showThings();
    Refresh();
}

// Goes through the models and not the rewards: with three models and two rewards the third gets
// nullptr instead of keeping what an earlier pack put there. Rewards beyond the number of models
// aren't shown here.
void UIPackageBasic::showThings() {
    const auto& rewards = m_config->listItemReward();
    for (size_t i = 0; i < models.size(); ++i) {
        const bool isThere = i < rewards.size();
        models[i]->init(isThere ? ItemManager::instance->GetItem(rewards[i]->itemId) : nullptr, false, 0,
                        true);
        models[i]->SetParticalSystem(2);
    }
}

// The shift is relative to the present position: two calls with -3000 and no new placement in
// between move the screen by -6000.
void UIPackageBasic::addPosition(float z) {
    object().setLocalPosition(object().localPosition() + Vector3(0, 0, z));
}

// The other packs share one sound name and pass their distance from pack 120, so pack 123 passes
// 3. The pets' pack is far outside that row and has a sound of its own.
void UIPackageBasic::PlayMusic() {
    const int32_t id = m_config->itemID;
    if (id == petPack)
        MusicManager::PlayOneShotUI("packagePet", true);
    else
        MusicManager::PlayOneShotUI("packageAudio", true, id - firstPack);
}

void UIPackageBasic::StopMusic() {
    MusicManager::StopUI();
}

// ---------------------------------------------------------------- the button

void UIPackageBasic::Refresh() {
    RefreshButton();
}

// Ownership is asked first, then the special text, and the price comes last, so an owned pack
// doesn't show a price. The call is virtual: the month cards replace it with labels of their own.
void UIPackageBasic::RefreshButton() {
    if (!m_textButton) return;
    const bool isNoCharge = DataController::instance && DataController::instance->isNoCharge;
    // The two labels take turns in one place; isNoCharge decides which is seen.
    m_textButton->object().setActive(!isNoCharge);
    if (m_textButtonNoCharge) m_textButtonNoCharge->object().setActive(isNoCharge);
    if (m_config->isGet()) {
        m_textButton->text = translated(m_stringGetNot);
        if (m_textButtonNoCharge) {
            m_textButtonNoCharge->text = m_textButton->text;
            // The icon beside this label is hidden below, and the label gets a fixed place for the
            // text without it.
            m_textButtonNoCharge->object().setLocalPosition({30, 18, 0});
        }
        if (PriceIcon) PriceIcon->setActive(false);
    } else if (PackageConfigUI::s_isShowSpecialText() != 0) {
        m_textButton->text = GameHelper::GetStrByKey("KeyCollect");
    } else {
        UpdatePrice();
    }
}

// Diamonds take precedence: a price of at least 1 diamond is used even if a coin price is set as
// well. With 60 diamonds and 500 coins the button asks for 60 diamonds; with 0 diamonds it asks
// for 500 coins.
void UIPackageBasic::UpdatePrice() {
    const bool isNoCharge = DataController::instance && DataController::instance->isNoCharge,
               isDiamond = m_payConfigItem && m_payConfigItem->priceInDiamond >= 1;
    const int32_t price = !m_payConfigItem ? 0
                          : isDiamond      ? m_payConfigItem->priceInDiamond
                                           : m_payConfigItem->priceInCoin;
    if (PriceIcon) {
        PriceIcon->setActive(isNoCharge);
        ImageUtil::SetSprite(PriceIcon->get<engine::Image>(), isDiamond ? "diamond" : "cion");
    }
    // Taken before the label is changed, because the first call remembers the size that the layout
    // gave it.
    const auto size = priceSize(*m_textButton);
    if (isNoCharge && m_textButtonNoCharge)
        m_textButtonNoCharge->text = engine::str("X", price);
    else
        m_textButton->text = translated(
            engine::format(translated(isDiamond ? m_stringFormatDiomand : m_stringFormatCoin), price));
    // maxSize is set along with size so that the upper limit of the fitting follows the chosen
    // size.
    m_textButton->size = m_textButton->maxSize = size;
}

// Fills the second price label, for layouts that have one. Refresh() of this class doesn't call
// it; a derived screen that wants it does so itself, as the month cards do.
void UIPackageBasic::RefreshPrice() {
    if (!m_textPayfig) return;
    const auto size = priceSize(*m_textPayfig);
    const bool isDiamond = m_payConfigItem && m_payConfigItem->priceInDiamond >= 1;
    if (m_config->isGet()) {
        m_textPayfig->text = "";
        return;
    }
    // Only the value 2 empties this label. With 1 the button has its special text while the price
    // still stands here.
    if (PackageConfigUI::s_isShowSpecialText() == 2)
        m_textPayfig->text = "";
    else if (isDiamond)
        m_textPayfig->text =
            engine::format(translated(m_stringFormatDiomand), m_payConfigItem->priceInDiamond);
    else
        m_textPayfig->text = engine::format(translated(m_stringFormatCoin),
                                            m_payConfigItem ? m_payConfigItem->priceInCoin : 0);
    m_textPayfig->size = m_textPayfig->maxSize = size;
}

// The size is read from a label once, at the first call, and shared by both price labels. Later
// calls start from the remembered number, so repeated refreshes don't shrink the text further: 40
// becomes 25 where small prices are wanted, and stays 25. A remembered 10 would give 0, not a
// negative size.
float UIPackageBasic::priceSize(const engine::Text& label) {
    if (std::exchange(m_isFirstTime, false)) m_IFontRMB = engine::toInt(label.size);
    return static_cast<float>(ButtonPayConfig::s_isRMBSmall() ? std::max(0, m_IFontRMB - 15) : m_IFontRMB);
}

// ---------------------------------------------------------------- buying

void UIPackageBasic::OnClickBuyCheck() {
    // The large area takes part only where big buttons are switched on; otherwise a click there
    // does nothing.
    if (PackageConfigUI::s_isBigButton()) OnClickBuy();
}

// The click is logged before ownership is tested, so clicks on an owned pack are logged too. After
// that there are two ways to pay, which differ when the payment fails: dealPay() closes the
// screen, GpitemCharge() leaves it open for another try.
void UIPackageBasic::OnClickBuy() {
    sendLogBuy();
    if (m_config->isGet()) return GameHelper::ShowAlertTip(m_stringGetNot);
    if (!GameHelper::IsGP()) {
        const auto paid = [this](bool isPaid) { isPaid ? bought() : OnClose(); };
        return GameHelper::dealPay(m_config, DealReason::Unlock, {this, paid},
                                   static_cast<int32_t>(PayPosCustom::礼包界面),
                                   static_cast<int32_t>(LogPageId::None));
    }
    const auto paid = [this](bool isPaid) {
        if (!isPaid) return;
        UIShareFaceBook::Show(
            engine::format(GameHelper::GetStrByKey("KeyShareText03"), translated(nameOf(*m_config).name)));
        // On this way the callback itself hands over the pack, and does so before bought(), so
        // that a refresh there already finds the new state.
        m_config->dealSuccess(DealReason::Unlock, 1);
        // Worked out before bought(), which may close the screen.
        const std::vector<std::string> models = modelPacks(m_config->itemID);
        bought();
        offerDownload(models);
    };
    GPChargeManager::GpitemCharge(DealReason::Unlock, m_config, 1, m_config->itemID, 1, {this, paid},
                                  static_cast<int32_t>(LogPageId::None));
}

void UIPackageBasic::bought() {
    // Set before OnClose(), which passes it to the callback; the other way round, the opener would
    // be told that nothing was bought.
    m_isBuy = true;
    m_isAutoClose ? OnClose() : Refresh();
}

// One bundle that isn't on the device is enough for the offer, and the size and the download are
// then asked for the whole list. An empty list counts as having none to fetch, so packs without
// models end here.
void UIPackageBasic::offerDownload(const std::vector<std::string>& packs) {
    const auto isMissing = [](const std::string& pack) {
        return !AppBundleAgent::HasAssetInLocal(pack, pack);
    };
    if (std::none_of(packs.begin(), packs.end(), isMissing)) return;
    // The screen is closed by then.
    const auto load = [packs] {
        AppBundleAgent::LoadAssetBundles<SceneObject>(DataController::instance.get(), packs, packs, true,
                                                      false, {}, {});
    };
    UIUniversalViewDownload::Show("DownloadInfo1", AppBundleAgent::GetAssetSize(false, packs), load, {});
}

void UIPackageBasic::OnClose() {
    PackagePushManage::resetPayPos();
    GameHelper::HidePanelPoor(UIManager::instance, m_name, false);
    // The callback is moved out before it is called. If it opens this screen again, the callback
    // set by that opening isn't wiped afterwards.
    const CallBack_Void_B closed = std::exchange(m_callback, {});
    closed(m_isBuy);
    // Comes after the callback, so the ready screen updates its buttons with whatever the callback
    // has changed.
    if (UIReady::instance && UIReady::instance->object().isActive()) UIReady::instance->ControlButton();
}

}
