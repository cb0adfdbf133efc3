/*
 * Carries ranking questions to one of two places. UCommonPVP_AND passes them as positional
 * arguments to a platform class, while UCommonPVP_Editor passes them as named texts to TestHelper.
 * URankModuleHelper::getImpl picks one at first use and keeps it. Platform calls name the method
 * that takes the answer; in the editor a callback hands the reply to CommonPVPRank, CommonRank or
 * a scene object found by name.
 */
#include "game/server/rank/i_common_rank.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/test_helper.h"
#include "game/server/rank/common_pvp_rank.h"
#include "game/server/rank/common_rank.h"

#include "engine/base/text.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"

namespace game {

namespace {

// Through the platform's class of that name. Answers come to "SDKLinkUI" where only a method is named.
class UCommonPVP_AND : public ICommonRank {
public:
    // The class name is not checked here but at each call, so a name without a class makes the
    // operations return false.
    explicit UCommonPVP_AND(std::string javaClass) : mJavaClass(std::move(javaClass)) {}

    // The last argument names the method that takes the answer. It is plain text, so renaming the
    // CommonPVPRank method the editor class points to also means changing the text here, and the
    // compiler won't notice if it is forgotten.
    bool SetPvpArchive(const std::string& jsonData) override {
        return call("setPvpArchiveT", jsonData, "OnSetPvpArchiveCallback");
    }
    bool GetPvpArchive(const std::string& rank_type) override {
        return call("getPvpArchiveT", rank_type, "OnGetPvpArchiveCallback");
    }
    bool GetPvpRank(const std::string& rank_type, int32_t startRank, int32_t endRank,
                    bool getOldRank) override {
        return call("getPvpRankT", rank_type, startRank, endRank, getOldRank, "OnGetPvpRankCallback");
    }
    bool SetPvpRank(const std::string& rank_type, float scoreChange) override {
        return call("setPvpRankT", rank_type, scoreChange, "OnSetPvpRankCallback");
    }
    bool GetPvpRival(const std::string& rank_type, const std::string& fuid) override {
        return call("getPvpRivalT", rank_type, fuid, "OnGetPvpRivalCallback");
    }
    // The answer arrives under the name of the near users, not that of this method.
    bool GetPvpUserList(const std::string& rank_type, float score) override {
        return call("getPvpNearUsersT", rank_type, score, "OnGetPvpNearUsersCallback");
    }
    bool getCommonPVPData(const std::string& action, const std::string& param) override {
        return call("getCommonDataT", action, param, "OnGetCommonPVPDataCallback");
    }
    // The method name is not passed on; the platform side gets the object's name alone. The editor
    // class uses both.
    bool checkCommonFilter(const std::string& type, const std::string& paramJson,
                           const std::string& objectName, const std::string&) override {
        return call("checkCommonFilterT", type, paramJson, objectName);
    }
    // Both SetRanks overloads call the same platform method, this one with six arguments and the
    // next with five. The rules text comes after userInfo, so the order matters.
    bool SetRanks(const std::string& rank_type, float score, float score_ext, const std::string& userInfo,
                  const std::string& blackExtRulesJson) override {
        return call("setRanksT", rank_type, score, score_ext, userInfo, blackExtRulesJson,
                    "OnSetRanksCallback");
    }
    bool SetRanks(const std::string& rank_type, float score, float score_ext,
                  const std::string& blackExtRulesJson) override {
        return call("setRanksT", rank_type, score, score_ext, blackExtRulesJson, "OnSetRanksCallback");
    }
    bool GetRanks(const std::string& rank_type, int32_t limit,
                  const std::string& blackExtRulesJson) override {
        return call("getRanksT", rank_type, limit, blackExtRulesJson, "OnGetRanksCallback");
    }
    // Here the caller chooses both the object and the method for the answer, and the names go
    // through unchanged.
    bool getR100(const std::string& rank_type, const std::string& callbackName,
                 const std::string& methodName) override {
        return call("getR100", rank_type, callbackName, methodName);
    }
    bool getNearRanks(const std::string& rank_type, int32_t count, const std::string& callbackName,
                      const std::string& methodName) override {
        return call("getNearRank", rank_type, count, callbackName, methodName);
    }

private:
    // False means the platform class is absent and nothing was sent. True says no more than that
    // the call was made; its outcome comes later through the named method.
    template <class... T> bool call(const char* method, const T&... arguments) const {
        if (!engine::bridge::hasClass(mJavaClass)) return false;
        engine::bridge::call(mJavaClass, method, arguments...);
        return true;
    }

    std::string mJavaClass;
};

// Adds nothing but the class name; the operations are all inherited.
class UCommonPVP_GP : public UCommonPVP_AND {
public:
    UCommonPVP_GP() : UCommonPVP_AND("com.vodur.id.sdks.account.rank.RankAPI") {}
};

// Through the optional test module.
class UCommonPVP_Editor : public ICommonRank {
public:
    bool SetPvpArchive(const std::string& jsonData) override {
        return invoke("commonpvp_setArchive", {{"data", jsonData}}, &CommonPVPRank::OnSetPvpArchiveCallback);
    }
    bool GetPvpArchive(const std::string& rank_type) override {
        return invoke("commonpvp_getArchive", {{"type", rank_type}}, &CommonPVPRank::OnGetPvpArchiveCallback);
    }
    // The test module takes texts, so the numbers are written out and getOldRank becomes "1" or
    // "0", where the platform call passes them as they are.
    bool GetPvpRank(const std::string& rank_type, int32_t startRank, int32_t endRank,
                    bool getOldRank) override {
        return invoke("commonpvp_getRank",
                      {{"startR", engine::str(startRank)},
                       {"endR", engine::str(endRank)},
                       {"type", rank_type},
                       {"old", getOldRank ? "1" : "0"}},
                      &CommonPVPRank::OnGetPvpRankCallback);
    }
    bool SetPvpRank(const std::string& rank_type, float scoreChange) override {
        return invoke("commonpvp_setRank", {{"value", engine::str(scoreChange)}, {"type", rank_type}},
                      &CommonPVPRank::OnSetPvpRankCallback);
    }
    bool GetPvpRival(const std::string& rank_type, const std::string& fuid) override {
        return invoke("commonpvp_getRival", {{"fuid", fuid}, {"type", rank_type}},
                      &CommonPVPRank::OnGetPvpRivalCallback);
    }
    bool GetPvpUserList(const std::string& rank_type, float score) override {
        return invoke("commonpvp_getNearUsers", {{"value", engine::str(score)}, {"type", rank_type}},
                      &CommonPVPRank::OnGetPvpNearUsersCallback);
    }
    // The action is copied into the callback because the reply can arrive after this method has
    // returned. It is added to the reply as actionCode, so the receiver can tell which question
    // was answered. A reply that can't be parsed is dropped and the receiver isn't called.
    bool getCommonPVPData(const std::string& action, const std::string& param) override {
        return ask("commonpvp_commonInterface", {{"action", action}, {"param", param}},
                   [action](const std::string& reply) {
                       engine::Json json = JsonHelper::ParseToJson(reply);
                       if (json.isNull()) return;
                       json["actionCode"] = action;
                       CommonPVPRank::Instance()->OnGetCommonPVPDataCallback(json.text());
                   });
    }
    bool checkCommonFilter(const std::string& type, const std::string& paramJson,
                           const std::string& objectName, const std::string& methodName) override {
        return ask("commonpvp_checkCommonFilter", {{"type", type}, {"param", paramJson}},
                   toObject(objectName, methodName));
    }
    bool SetRanks(const std::string& rank_type, float score, float score_ext, const std::string& userInfo,
                  const std::string& blackExtRulesJson) override {
        TestHelper::Datas datas{{"rank_type", rank_type},
                                {"black_ext_rules", blackExtRulesJson},
                                {"score", engine::str(score)},
                                {"score_ext", engine::str(score_ext)}};
        // The field is left out entirely when there is no user info, which is how the shorter
        // overload below asks.
        if (!userInfo.empty()) datas["info"] = userInfo;
        return invoke("ranks_setRanks", datas, &CommonRank::OnSetRanksCallback);
    }
    bool SetRanks(const std::string& rank_type, float score, float score_ext,
                  const std::string& blackExtRulesJson) override {
        return SetRanks(rank_type, score, score_ext, "", blackExtRulesJson);
    }
    bool GetRanks(const std::string& rank_type, int32_t limit,
                  const std::string& blackExtRulesJson) override {
        return invoke(
            "ranks_getRanks",
            {{"rank_type", rank_type}, {"black_ext_rules", blackExtRulesJson}, {"limit", engine::str(limit)}},
            &CommonRank::OnGetRanksCallback);
    }
    bool getR100(const std::string& rank_type, const std::string& callbackName,
                 const std::string& methodName) override {
        return ask("ranks_getR100", {{"rank_type", rank_type}}, toObject(callbackName, methodName));
    }
    bool getNearRanks(const std::string& rank_type, int32_t count, const std::string& callbackName,
                      const std::string& methodName) override {
        return ask("ranks_getNearRanks", {{"rank_type", rank_type}, {"count", engine::str(count)}},
                   toObject(callbackName, methodName));
    }

private:
    // mPlat is read for every question, so a change to it takes effect with the next one.
    static bool ask(const char* tag, const TestHelper::Datas& datas, const CallBack_Void_S& onReply) {
        return TestHelper::invoke(tag, engine::str(URankModuleHelper::mPlat), datas, onReply);
    }
    // Front is deduced from the member pointer: &CommonRank::OnSetRanksCallback makes it
    // CommonRank. Instance is called when the reply comes, not when the question goes out, so the
    // reply reaches whichever instance is current then.
    template <class Front>
    static bool invoke(const char* tag, const TestHelper::Datas& datas,
                       void (Front::*receive)(const std::string&)) {
        return ask(tag, datas, [receive](const std::string& reply) { (*Front::Instance().*receive)(reply); });
    }
    // The names are copied and the object is looked up when the reply comes. If it is gone by
    // then, the reply is dropped without a message.
    static CallBack_Void_S toObject(const std::string& name, const std::string& method) {
        return [=](const std::string& reply) {
            if (SceneObject* object = SceneObject::find(name)) object->send(method, reply);
        };
    }
};

}

ICommonRank& URankModuleHelper::getImpl() {
    // The static is set up once, so a later change of the editor flag has no effect. The first
    // branch is converted by hand because the two unique_ptr types have no common type for the
    // conditional to settle on.
    static const std::unique_ptr<ICommonRank> mCommonPVP =
        engine::device().editor ? std::unique_ptr<ICommonRank>(std::make_unique<UCommonPVP_Editor>())
                                : std::make_unique<UCommonPVP_GP>();
    return *mCommonPVP;
}

}
