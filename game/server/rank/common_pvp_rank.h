/*
 * Declares the component that asks for player-versus-player boards, with the callbacks it keeps
 * until the answers come. A question pairs with an On... method that takes the reply text, except
 * checkCommonFilter, whose reply goes to an object of its own.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <map>

namespace game {

// Boards of players against players. Every callback gets the answer as it came.
class CommonPVPRank : public Component {
    DESCRIBED(CommonPVPRank)
public:
    using Callback = CallBack_Void_S;
    using Params = std::map<std::string, std::string>;

    // One slot per kind of question: asking again before the answer comes replaces the earlier
    // callback.
    Callback mSetPvpArchiveCallback, mGetPvpArchiveCallback, mGetPvpRankCallback, mSetPvpRankCallback,
        mGetPvpRivalCallback, mGetPvpNearUsersCallback;
    // An entry is kept after its answer and replaced by the next question with that action.
    std::map<std::string, Callback> getCommonPVPDataCallbacks; // by action

    static Ref<CommonPVPRank> Instance();

    void SetPvpArchive(const std::string& jsonData, const Callback& callback);
    void GetPvpArchive(const std::string& rank_type, const Callback& callback);
    void GetPvpRank(const std::string& rank_type, int32_t startRank, int32_t endRank, bool getOldRank,
                    const Callback& callback);
    void SetPvpRank(const std::string& rank_type, float scoreChange, const Callback& callback);
    void GetPvpRival(const std::string& rank_type, const std::string& fuid, const Callback& callback);
    void GetPvpUserList(const std::string& rank_type, float score, const Callback& callback);
    // Without param the module gets an empty text. The reply must name the action in actionCode to
    // find its callback.
    void getCommonPVPData(const std::string& action, const std::optional<Params>& param,
                          const Callback& callback);
    void checkCommonFilter(const std::string& type, const std::string& paramJson, const Callback& callback);

    void OnSetPvpArchiveCallback(const std::string& data);
    void OnGetPvpArchiveCallback(const std::string& data);
    void OnGetPvpRankCallback(const std::string& data);
    void OnSetPvpRankCallback(const std::string& data);
    void OnGetPvpRivalCallback(const std::string& data);
    void OnGetPvpNearUsersCallback(const std::string& data);
    void OnGetCommonPVPDataCallback(const std::string& data);

protected:
    void onWake() override;
};

}
