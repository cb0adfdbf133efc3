/*
 * Checks for a network, rewards the player once for going online and then starts the operator's
 * services. With a network, Show() starts them at once and goes on to the pack offer; without one
 * it opens the panel, and the offer waits until the panel closes. OnClickGet() leaves the start to
 * NetworkHelper, which lives on its own object and so outlasts the panel.
 */
#include "game/server/ui_network_link.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/server/payment_sdk.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(UINetworkLink, AutoFitLanguage,
         FIELDS(m_stringGetF, m_stringGotG, itemID, itemCount)
             METHODS(Show, OnClickGet, OnClose, close, init, m_isGetNetLink))
DESCRIBE(NetworkHelper, Component, FIELDS(m_isNet, m_time))

namespace {

constexpr char isTaken[] = "UINetworkLink_isGetNetLink";
constexpr float operatorDelay = 3;

void showPackOffer() {
    PackagePushManage::Show(TypePos::loading到封面);
}

}

bool UINetworkLink::m_isGetNetLink() {
    // Stored the other way round: 0, also the default, means the reward is still to be had, and 1
    // means it was taken.
    return PlayerUtils::GetInt(isTaken, 0) == 0;
}
void UINetworkLink::setM_isGetNetLink(bool value) {
    PlayerUtils::Save(isTaken, value ? 0 : 1);
}

void UINetworkLink::Show() {
    if (GameHelper::IsGP()) return;
    if (PaymentSDK::isHaveInternet()) {
        PaymentSDK::InitOperator();
        showPackOffer();
    } else {
        open(1000);
    }
}

void UINetworkLink::OnClickGet() {
    if (m_isGetNetLink()) {
        const auto items = ItemManager::instance;
        const std::string name = items->GetItem(itemID)->name;
        // Marked as taken before the items are added, so a second click ends in the other branch.
        setM_isGetNetLink(false);
        items->AddItem(itemID, itemCount);
        GameHelper::ShowAlertTipStright(
            engine::format(GameHelper::GetStrByCHS(m_stringGetF), itemCount, GameHelper::GetStrByCHS(name)));
    } else {
        GameHelper::ShowAlertTip(m_stringGotG);
    }
    PaymentSDK::SetMobileNet(true);
    // Services start about three seconds after this, not at once as in OnClose().
    NetworkHelper::instance()->openNet();
    close();
}

void UINetworkLink::OnClose() {
    PaymentSDK::InitOperator();
    close();
}

// Hides the base class's close(), so the pack offer follows on both ways out of the panel.
void UINetworkLink::close() {
    Panel::close();
    showPackOffer();
}

Ref<NetworkHelper> NetworkHelper::instance() {
    if (!s_instance) {
        SceneObject& object = SceneObject::create("NetWorkHelper");
        object.surviveSceneChange();
        s_instance = &object.add<NetworkHelper>();
    }
    return s_instance;
}

void NetworkHelper::openNet() {
    // A second call while the wait is running does not restart it, since m_time is left alone.
    m_isNet = true;
}

void NetworkHelper::onFrame() {
    if (!m_isNet) return;
    m_time += engine::frame::delta();
    if (m_time < operatorDelay) return;
    PaymentSDK::InitOperator();
    m_isNet = false;
    // Forgotten before the object is destroyed, so the next instance() makes a new helper with its
    // time at zero.
    s_instance = nullptr;
    destroy(&object());
}

}
