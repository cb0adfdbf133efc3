/*
 * Brings up the server client and keeps the screens, language and listener that the game
 * registers. On waking, the manager makes itself the shared instance, then starts QuorlinSDK and
 * after it LogSender, both taken from its own object.
 */
#include "game/server/quorlin_manager.h"

#include "game/server/language_inf.h"
#include "game/server/log_sender.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/log.h"
#include "engine/input/screen.h"

namespace game {

DESCRIBE(QuorlinManager, Component,
         FIELDS(quorlinSDK, logSender) STATICS(_dialogCount) METHODS(SDKDialogShow, isLandscape))

std::shared_ptr<LanguageInf> QuorlinManager::mLanguageInf = std::make_shared<LanguageInf>();

namespace {

EmptyGameDataInf noScreens;

}

Ref<QuorlinManager> QuorlinManager::Instance() {
    if (!instance) instance = SceneObject::findComponent<QuorlinManager>();
    return instance;
}

UIInf& QuorlinManager::mUIInf() {
    // A plain UIInf is used as it stands, but one that is also an Object only while uiInfOwner_
    // still refers to it. Without isOwned_, an ended owner would look like a plain one and uiInf_
    // would dangle.
    return uiInf_ && (!isOwned_ || uiInfOwner_) ? *uiInf_ : noScreens;
}

void QuorlinManager::RegisterUIInf(UIInf& inf) {
    uiInf_ = &inf;
    uiInfOwner_ = dynamic_cast<Object*>(&inf);
    isOwned_ = uiInfOwner_;
}
void QuorlinManager::RegisterLanguageInf(std::shared_ptr<LanguageInf> inf) {
    mLanguageInf = inf ? std::move(inf) : std::make_shared<LanguageInf>();
}
void QuorlinManager::RegisterSDKEvents(std::shared_ptr<SDKEvents> evt) {
    mEvents = std::move(evt);
}

void QuorlinManager::onWake() {
    instance = this;
    InitQuorlinManager(noScreens);
}

void QuorlinManager::InitQuorlinManager(UIInf& inf) {
    // Screens registered before waking are kept; inf only fills the gap.
    if (!uiInf_) RegisterUIInf(inf);
    object().surviveSceneChange();
    logSender = object().get<LogSender>();
    quorlinSDK = object().get<QuorlinSDK>();
    quorlinSDK->initSDK();
    logSender->Initialize();
}

void QuorlinManager::SDKDialogShow(const std::string& s) {
    engine::logInfo("SDKDialogShow >> " + s);
    const bool isShown = s == "1";
    // Changed before the events, so listeners get the new count: from 0, "1" sends (true, 1) and a
    // following "0" sends (false, 0).
    _dialogCount += isShown ? 1 : -1;
    OnSDKDialogShowEvent2(isShown, _dialogCount);
    OnSDKDialogShowEvent(isShown);
}

bool QuorlinManager::isLandscape() const {
    const Vector2 size = engine::screen::size();
    // A square screen counts as portrait.
    return size.x > size.y;
}

}
