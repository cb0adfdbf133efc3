/*
 * Passes questions about player-versus-player boards to the rank module and brings the answers
 * back to the callers as raw text. A question stores its callback and is then sent; the answer
 * comes later through the matching On... method, which calls what was stored. A send that returns
 * false is answered at once instead. Plain questions have one slot per kind, so a newer question
 * takes over the answer to an older one. Questions with an action are kept by action, and the
 * filter check gets a reply object of its own.
 */
#include "game/server/rank/common_pvp_rank.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/server/rank/common_rank.h"
#include "game/server/rank/i_common_rank.h"
#include "game/server/rank/rank_front.h"

namespace game {

DESCRIBE(CommonPVPRank, Component,
         METHODS(SetPvpArchive, GetPvpArchive, GetPvpRank, SetPvpRank, GetPvpRival, GetPvpUserList,
                 checkCommonFilter, OnSetPvpArchiveCallback, OnGetPvpArchiveCallback, OnGetPvpRankCallback,
                 OnSetPvpRankCallback, OnGetPvpRivalCallback, OnGetPvpNearUsersCallback,
                 OnGetCommonPVPDataCallback))

namespace {

Ref<CommonPVPRank> instance;

ICommonRank& servers() {
    return URankModuleHelper::getImpl();
}

}

Ref<CommonPVPRank> CommonPVPRank::Instance() {
    return rankFront(instance);
}

// Callbacks wait in this component, so its object must outlive a scene change that falls between
// question and answer.
void CommonPVPRank::onWake() {
    object().surviveSceneChange();
}

// The slot is filled before sending, so an answer that comes during the call already finds it.
void CommonPVPRank::SetPvpArchive(const std::string& jsonData, const Callback& callback) {
    mSetPvpArchiveCallback = callback;
    if (!servers().SetPvpArchive(jsonData)) callback("");
}
void CommonPVPRank::GetPvpArchive(const std::string& rank_type, const Callback& callback) {
    mGetPvpArchiveCallback = callback;
    if (!servers().GetPvpArchive(rank_type)) callback("");
}
void CommonPVPRank::GetPvpRank(const std::string& rank_type, int32_t startRank, int32_t endRank,
                               bool getOldRank, const Callback& callback) {
    mGetPvpRankCallback = callback;
    if (!servers().GetPvpRank(rank_type, startRank, endRank, getOldRank)) callback("");
}
void CommonPVPRank::SetPvpRank(const std::string& rank_type, float scoreChange, const Callback& callback) {
    mSetPvpRankCallback = callback;
    if (!servers().SetPvpRank(rank_type, scoreChange)) callback("");
}
void CommonPVPRank::GetPvpRival(const std::string& rank_type, const std::string& fuid,
                                const Callback& callback) {
    mGetPvpRivalCallback = callback;
    if (!servers().GetPvpRival(rank_type, fuid)) callback("");
}
void CommonPVPRank::GetPvpUserList(const std::string& rank_type, float score, const Callback& callback) {
    mGetPvpNearUsersCallback = callback;
    if (!servers().GetPvpUserList(rank_type, score)) callback("");
}

// The action is the key that leads the answer back. A refusal is written as a reply that holds
// just actionCode, so it takes the normal path through OnGetCommonPVPDataCallback.
void CommonPVPRank::getCommonPVPData(const std::string& action, const std::optional<Params>& param,
                                     const Callback& callback) {
    getCommonPVPDataCallbacks[action] = callback;
    engine::Json json = engine::Json::object();
    if (param)
        for (const auto& [key, value] : *param) json[key] = value;
    // No param sends an empty text, while a map without entries sends the text of an empty object.
    if (servers().getCommonPVPData(action, param ? json.text() : "")) return;
    engine::Json reply = engine::Json::object();
    reply["actionCode"] = action;
    OnGetCommonPVPDataCallback(reply.text());
}

// The reply goes to a one-shot object by name, so several checks can wait at once.
void CommonPVPRank::checkCommonFilter(const std::string& type, const std::string& paramJson,
                                      const Callback& callback) {
    if (!URankModule_StringCallback::ask("checkCommonFilter", callback, [&](const std::string& name) {
            return servers().checkCommonFilter(type, paramJson, name, "OnResult");
        }))
        callback("");
}

void CommonPVPRank::OnSetPvpArchiveCallback(const std::string& data) {
    mSetPvpArchiveCallback(data);
}
void CommonPVPRank::OnGetPvpArchiveCallback(const std::string& data) {
    mGetPvpArchiveCallback(data);
}
void CommonPVPRank::OnGetPvpRankCallback(const std::string& data) {
    mGetPvpRankCallback(data);
}
void CommonPVPRank::OnSetPvpRankCallback(const std::string& data) {
    mSetPvpRankCallback(data);
}
void CommonPVPRank::OnGetPvpRivalCallback(const std::string& data) {
    mGetPvpRivalCallback(data);
}
// Answers GetPvpUserList, whose slot carries the near-users name.
void CommonPVPRank::OnGetPvpNearUsersCallback(const std::string& data) {
    mGetPvpNearUsersCallback(data);
}

// The entry stays in the map, so a later reply with the same action reaches the same callback. The
// copy is needed because asking again for that action would overwrite the stored callback while it
// runs.
void CommonPVPRank::OnGetCommonPVPDataCallback(const std::string& data) {
    const std::string action = JsonHelper::ParseToJson(data).getText("actionCode");
    const auto found = getCommonPVPDataCallbacks.find(action);
    if (action.empty() || found == getCommonPVPDataCallbacks.end()) return;
    const Callback callback = found->second; // it may ask again
    callback(data);
}

}
