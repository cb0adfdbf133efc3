/*
 * Asks for free rank boards, uploads scores and hands the parsed replies to callbacks. A request
 * makes a waiting object and passes its name to one of two senders, a Java class behind the bridge
 * or the editor's test module. The reply comes back to that object by name, is read into a result
 * and goes to the callback. Configs and boards fetched this way are also handed to
 * LCFreeRankCache, and board questions ask that cache first. When a sender refuses, the callback
 * gets a default result at once.
 */
#include "game/server/rank/free_rank_api.h"

#include "game/sdk/bridge/string_reply.h"
#include "game/sdk/bridge/test_helper.h"
#include "game/server/rank/common_rank.h"
#include "game/server/rank/free_rank_cache.h"

#include "engine/base/log.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(LCFreeRankAPI, void, METHODS(UploadRank, IncreaseRank, RandStr))

class LCFreeRankAndroid : public ILCFreeRank {
public:
    // The two names tell the Java side which object and which of its methods get the reply.
    bool GetRankConfig(const std::string& objectName, const std::string& methodName) override {
        return call("getConfig", objectName, methodName);
    }
    bool GetRanks(const std::string& rankType, int32_t startRank, int32_t limit,
                  const std::string& objectName, const std::string& methodName) override {
        return call("getRanksT", rankType, startRank, limit, objectName, methodName);
    }
    bool GetTop3AndNearRanks(const std::string& rankType, int32_t nearLimit, const std::string& objectName,
                             const std::string& methodName) override {
        return call("getNearRank", rankType, nearLimit, objectName, methodName);
    }
    bool UploadRanks(const std::string& rankType, int32_t score, const std::string& ext, int64_t time,
                     const std::string& nonce, const std::string& objectName,
                     const std::string& methodName) override {
        return call("submitScore", rankType, score, ext, time, nonce, objectName, methodName);
    }
    bool IncreaseRanks(const std::string& rankType, int32_t scoreAdd, const std::string& ext, int64_t time,
                       const std::string& nonce, const std::string& objectName,
                       const std::string& methodName) override {
        return call("increaseScore", rankType, scoreAdd, ext, time, nonce, objectName, methodName);
    }

private:
    template <class... T> static bool call(const char* method, const T&... arguments) {
        constexpr char FreeRankAPI[] = "com.vodur.id.sdks.FreeRankAPI";
        // Without the Java class nothing can be asked, so the caller gets false. True says that
        // the call was made, not that it succeeded.
        if (!engine::bridge::hasClass(FreeRankAPI)) return false;
        engine::bridge::call(FreeRankAPI, method, arguments...);
        return true;
    }
};

// Asks the editor's test module.
class LCFreeRankEditor : public ILCFreeRank {
public:
    bool GetRankConfig(const std::string& objectName, const std::string& methodName) override {
        return ask("freerank_getconfig", {}, objectName, methodName);
    }
    bool GetRanks(const std::string& rankType, int32_t startRank, int32_t limit,
                  const std::string& objectName, const std::string& methodName) override {
        return ask(
            "freerank_getranks",
            {{"type", rankType}, {"start", std::to_string(startRank)}, {"limit", std::to_string(limit)}},
            objectName, methodName);
    }
    bool GetTop3AndNearRanks(const std::string& rankType, int32_t nearLimit, const std::string& objectName,
                             const std::string& methodName) override {
        return ask("freerank_gettop3andnearranks", {{"type", rankType}, {"limit", std::to_string(nearLimit)}},
                   objectName, methodName);
    }
    bool UploadRanks(const std::string& rankType, int32_t score, const std::string& ext, int64_t time,
                     const std::string& nonce, const std::string& objectName,
                     const std::string& methodName) override {
        return ask("freerank_uploadranks", scoreDatas(rankType, score, ext, time, nonce), objectName,
                   methodName);
    }
    bool IncreaseRanks(const std::string& rankType, int32_t scoreAdd, const std::string& ext, int64_t time,
                       const std::string& nonce, const std::string& objectName,
                       const std::string& methodName) override {
        // Differs from UploadRanks in the tag alone: the amount to add goes under the same "score"
        // key as a full score.
        return ask("freerank_uploadranks_delay", scoreDatas(rankType, scoreAdd, ext, time, nonce), objectName,
                   methodName);
    }

private:
    static TestHelper::Datas scoreDatas(const std::string& rankType, int32_t score, const std::string& ext,
                                        int64_t time, const std::string& nonce) {
        return {{"type", rankType},
                {"score", std::to_string(score)},
                {"ext", ext},
                {"time", std::to_string(time)},
                {"nonce", nonce}};
    }
    static bool ask(const char* tag, const TestHelper::Datas& datas, const std::string& objectName,
                    const std::string& methodName) {
        // The names are copied into the handler, since the reply may come after this call has
        // returned. The object is looked up at that time, and a reply to one that is gone is
        // dropped.
        return TestHelper::redirect(tag, "GP", datas, [=](const std::string& reply) {
            if (const auto object = SceneObject::find(objectName)) object->send(methodName, reply);
        });
    }
};

namespace {

ILCFreeRank& impl() {
    // Chosen at the first use and kept for the rest of the run, so a later change of
    // device().editor has no effect.
    static const std::unique_ptr<ILCFreeRank> chosen =
        engine::device().editor ? std::unique_ptr<ILCFreeRank>(new LCFreeRankEditor)
                                : std::unique_ptr<ILCFreeRank>(new LCFreeRankAndroid);
    return *chosen;
}

// A fresh result for what is no JSON object; then `use` gets none.
template <class T, class Use>
void read(const std::string& text, const LCFreeRankAPI::Callback<T>& callback, Use use) {
    // What Parse returns is not looked at, so a partly read result reaches the callback too. The
    // callback runs before use, so a question it asks at once is not yet served from this reply.
    // The pointer is valid during use and no longer, as result is a local.
    T result;
    const engine::Json json = JsonHelper::ParseToJson(text);
    if (!json.isNull()) result.Parse(json);
    callback(result);
    use(json.isNull() ? nullptr : &result);
}

// The name of an object that reads a board and keeps what it brings.
std::string waitForList(const char* tag, const std::string& rankType,
                        const LCFreeRankAPI::Callback<LCFreeRankList>& callback) {
    // The rank type and the callback are captured by copy, because the reply can come after the
    // caller has returned. A reply that is no JSON object still calls AddCache, with a null list.
    return URankModule_StringCallback::newInstance(tag, [=](const std::string& reply) {
        read<LCFreeRankList>(reply, callback,
                             [&](const LCFreeRankList* list) { LCFreeRankCache::AddCache(rankType, list); });
    });
}

// An upload's reply goes to the callback alone and is not put in the cache here.
std::string waitForUpload(const char* tag, const LCFreeRankAPI::Callback<LCFreeRankUploadResult>& callback) {
    return URankModule_StringCallback::newInstance(tag, [callback](const std::string& reply) {
        ServerResultCall::Call<LCFreeRankUploadResult>(reply, callback);
    });
}

}

void LCFreeRankAPI::GetRankConfig(const Callback<LCFreeRankConfig>& callback) {
    // Without a callback nothing is asked, and so the cache gets no new config either.
    if (!callback) return;
    const std::string name = URankModule_StringCallback::newInstance(
        "URankModule_LCFreeRank_GetRankConfig", [callback](const std::string& reply) {
            read<LCFreeRankConfig>(reply, callback, LCFreeRankCache::OnGotServerConfig);
        });
    // A default config has no open boards and the server time 0.
    if (!impl().GetRankConfig(name, StringReply::METHOD)) callback({});
}

void LCFreeRankAPI::GetRanks(const std::string& rankType, int32_t startRank, int32_t limit,
                             const Callback<LCFreeRankList>& callback) {
    if (!callback) return;
    // A hit ends here: no waiting object is made and no sender is asked.
    if (const auto known = LCFreeRankCache::GetFromCache(rankType, startRank, limit)) {
        engine::logInfo("从缓存中获取排行榜信息");
        return ServerResultCall::Call<LCFreeRankList>(*known, callback);
    }
    const std::string name = waitForList("URankModule_LCFreeRank_GetRanks", rankType, callback);
    // After a refusal the caller gets a list without rows, its own rank at 99999.
    if (!impl().GetRanks(rankType, startRank, limit, name, StringReply::METHOD)) callback({});
}

void LCFreeRankAPI::GetTop3AndNearRanks(const std::string& rankType, int32_t nearLimit,
                                        const Callback<LCFreeRankList>& callback) {
    if (!callback) return;
    if (const auto known = LCFreeRankCache::GetTop3AndNearFromCache(rankType, nearLimit)) {
        engine::logInfo("从缓存中获取排行榜信息");
        return ServerResultCall::Call<LCFreeRankList>(*known, callback);
    }
    // The reply is offered to the cache under the rank type alone, just as in GetRanks; nearLimit
    // is not passed to AddCache.
    const std::string name = waitForList("URankModule_LCFreeRank_GetTop3AndNearRanks", rankType, callback);
    if (!impl().GetTop3AndNearRanks(rankType, nearLimit, name, StringReply::METHOD)) callback({});
}

void LCFreeRankAPI::UploadRank(const std::string& rankType, int32_t score, const std::string& ext,
                               const Callback<LCFreeRankUploadResult>& callback) {
    const std::string name = waitForUpload("URankModule_LCFreeRank_UploadRank", callback);
    // The upload carries the server time as the cache gives it and a text made by RandStr(8) for
    // this call. A refusal gives a result whose Reason is INVALID.
    if (!impl().UploadRanks(rankType, score, ext, LCFreeRankCache::CurrentServerTime(), RandStr(8), name,
                            StringReply::METHOD))
        callback({});
}

// Takes the path of UploadRank, but scoreAdd is an amount to add and goes to the sender's
// IncreaseRanks.
void LCFreeRankAPI::IncreaseRank(const std::string& rankType, int32_t scoreAdd, const std::string& ext,
                                 const Callback<LCFreeRankUploadResult>& callback) {
    const std::string name = waitForUpload("URankModule_LCFreeRank_IncreaseRank", callback);
    if (!impl().IncreaseRanks(rankType, scoreAdd, ext, LCFreeRankCache::CurrentServerTime(), RandStr(8), name,
                              StringReply::METHOD))
        callback({});
}

std::string LCFreeRankAPI::RandStr(int32_t len) {
    return LSDKInterfaceUtils::getRndString(len);
}

}
