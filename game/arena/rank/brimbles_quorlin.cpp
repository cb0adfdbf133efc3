/*
 * Passes a ranking on to whoever asked for it last. A request stores its callback in a static and
 * makes sure that "SDKLinkUI" has the receiving component, which calls it when onGotRankInfoData
 * arrives.
 */
#include "game/arena/rank/brimbles_quorlin.h"

#include "game/server/quorlin_sdk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(BrimblesQuorlinCallBack, Component, METHODS(onGotRankInfoData))

void BrimblesQuorlinCallBack::onWake() {
    instance = this;
}

void BrimblesQuorlinCallBack::onGotRankInfoData(const std::string& data) {
    OnGameRankCallBack(data);
}

const std::string BrimblesQuorlinExtendsion::getRankStr_editor =
    R"({"status":"1","showNum":1,"nextTime":1000000000,"data":[{"uid":"1","nickname":"玩家1","score":100,"rank":1}],"myRank":{}})";

void BrimblesQuorlinExtendsion::ToGetGameRank(QuorlinSDK&, int32_t, const CallBack_Void_S& callback) {
    const bool isEditor = engine::device().editor;
    if (!isEditor && !QuorlinSDK::IsHaveInternet()) return;
    // It is stored before the editor's sample is sent below, as that message ends in this
    // callback. A new request replaces the previous one's.
    BrimblesQuorlinCallBack::OnGameRankCallBack = callback;
    SceneObject* const receiver = SceneObject::find("SDKLinkUI");
    if (!receiver) return;
    // Asking repeatedly still leaves one receiver on the object.
    receiver->getOrAdd<BrimblesQuorlinCallBack>();
    if (isEditor) receiver->send("onGotRankInfoData", getRankStr_editor);
}

void BrimblesQuorlinExtendsion::submitScore(QuorlinSDK&, int32_t score) {
    engine::logGame(engine::str("submitScore ", score));
}

}
