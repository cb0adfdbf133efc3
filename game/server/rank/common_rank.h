#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/sdk/bridge/string_reply.h"

#include "engine/base/json.h"

#include <deque>
#include <functional>
#include <optional>

namespace game {

// A row of a board.
struct CommonRankItem {
    std::string uid, nickname;
    int32_t rankNum = 0;
    float score = 0, scoreExt = 0;
    std::string info;

    void Parse(const engine::Json& json);
    std::string ToString() const;
};

// A board as the server sent it.
struct CommonRankData {
    std::optional<CommonRankItem> myRank;
    std::vector<CommonRankItem> ranks;
    int32_t period = 0;
    int64_t nextSettleTime = 0;
    std::string data; // the whole answer
};

// The boards "BR_RunScore2019", "BR_RunDistance" and "Brimble_PKSco". Answers come in the order of the
// questions; what nobody asked for goes to the last one who asked.
class CommonRank : public Component {
    DESCRIBED(CommonRank)
public:
    using SetRanksCallback = engine::Delegate<void(float score, float scoreExt, const std::string& reply)>;
    using GetRanksCallback = engine::Delegate<void(const CommonRankData&)>;

    SetRanksCallback mSetRanksCallback;
    GetRanksCallback mGetRanksCallback;

    static Ref<CommonRank> Instance();

    void SetRanks(const std::string& rank_type, float score, const std::string& blackExtRulesJson,
                  const SetRanksCallback& callback);
    void SetRanks(const std::string& rank_type, float score, float score_ext,
                  const std::string& blackExtRulesJson, const SetRanksCallback& callback);
    void SetRanks(const std::string& rank_type, float score, float score_ext, const std::string& userInfo,
                  const std::string& blackExtRulesJson, const SetRanksCallback& callback);
    void GetRanks(const std::string& rank_type, int32_t limit, const std::string& blackExtRulesJson,
                  const GetRanksCallback& callback);
    void GetRankR100(const std::string& rank_type, const std::string& blackExtRulesJson,
                     const GetRanksCallback& callback);
    void getNearRanks(const std::string& rank_type, int32_t count, const GetRanksCallback& callback);

    void OnSetRanksCallback(const std::string& data);
    void OnGetRanksCallback(const std::string& data);
    static CommonRankData ParseCommonRankData(const std::string& data);

protected:
    void onWake() override;

private:
    std::deque<SetRanksCallback> waitingForScore_;
    std::deque<GetRanksCallback> waitingForBoard_;

    void submit(const SetRanksCallback& callback, const std::function<bool()>& send);
};

class URankModule_StringCallback : public StringReply {
    DESCRIBED(URankModule_StringCallback)
public:
    // The name of the object that waits; empty without a callback.
    static std::string newInstance(const std::string& tag, const CallBack_Void_S& callback);
    // Sends a question with that name. Says whether it was handed over; otherwise nobody waits.
    static bool ask(const std::string& tag, const CallBack_Void_S& callback,
                    const std::function<bool(const std::string& name)>& send);
};

}
