/*
 * Receives platform answers on one shared component and passes them on. Rewards and deductions go
 * to the SDKCallbackInf of the current user, rank answers to the two stored callbacks, and the
 * mail count to WQZSDK::mInf. The first component known as the instance stays the one in use.
 */
#include "game/sdk/bridge/sdk_link_ui.h"

#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/bridge/sdk_callback_inf.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(SDKLinkUI, Component,
         METHODS(giveUserReward, reduceUserItems, AddItem, getNeverReadMailNum,
                 OnUploadRankScoreResultReceiver, OnGetRankDataResultReceiver, RefuseStoragePermission))

Ref<SDKLinkUI> SDKLinkUI::Instance() {
    // Searches the scene only while no instance is known, and may still return none.
    if (!_instance) _instance = SceneObject::findComponent<SDKLinkUI>();
    return _instance;
}

void SDKLinkUI::CheckEnv() {
    if (Instance()) return;
    // Adds the component to an object of that name already in the scene; it creates no object, so
    // there may be no instance afterwards.
    if (SceneObject* object = SceneObject::find("SDKLinkUI")) object->add<SDKLinkUI>();
}

void SDKLinkUI::onWake() {
    // A later component stops here, so its object is neither renamed nor kept across scenes.
    if (_instance) return;
    _instance = this;
    // The platform addresses its answers by this object name.
    object().setName("SDKLinkUI");
    object().surviveSceneChange();
}

Ref<SDKCallbackInf> SDKLinkUI::inf() {
    // Asks the user until it gets a receiver, then keeps that one.
    if (!_inf) _inf = WQZSDK::user->getInf();
    return _inf;
}

void SDKLinkUI::giveUserReward(const std::string& data) {
    if (const auto receiver = inf()) receiver->giveUserReward(data);
}
void SDKLinkUI::reduceUserItems(const std::string& data) {
    if (const auto receiver = inf()) receiver->reduceUserItems(data);
}
void SDKLinkUI::getNeverReadMailNum() {
    // The count is read from the user at this moment; the message only triggers it.
    if (WQZSDK::mInf) WQZSDK::mInf->OnMailCountChanged(WQZSDK::user->getNeverReadMailNum());
}
void SDKLinkUI::OnUploadRankScoreResultReceiver(const std::string& data) {
    uploadRankCB(data);
}
void SDKLinkUI::OnGetRankDataResultReceiver(const std::string& data) {
    getRanksDataCB(data);
}

void SDKLinkUI::RefuseStoragePermission(const std::string&) {
    engine::logGame("RefuseStoragePermission>>>>");
    // With a listener the refusal is delivered at once and the flag stays untouched; without one
    // the flag remembers it.
    if (WQZSDK::_onRefuseStoragePermissionEvent)
        WQZSDK::_onRefuseStoragePermissionEvent();
    else
        WQZSDK::isAlreadyRefuseStoragePermission = true;
}

}
