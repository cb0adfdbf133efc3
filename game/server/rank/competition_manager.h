/*
 * Declares the competition's data, the interface that sends its requests and the component that
 * links both to callers. A request returns true when it was sent, and the reply then comes to the
 * component as text.
 */
#pragma once

#include "game/engine.h"
#include "game/server/quorlin_user_info.h"

#include "engine/base/delegate.h"

#include <optional>

namespace game {

struct CompetitionData {
    std::string id, title;
    int32_t overTime = 0; // seconds left
    std::vector<QuorlinUserInfo> otherRankInfos;
    // Empty when the reply has no row for the player.
    std::optional<QuorlinUserInfo> mRankInfo;
    std::string imgURL, bannerURL;
};
using GetCompetitionDataCallback = engine::Delegate<void(const std::shared_ptr<CompetitionData>&)>;

namespace ServerLib_Competition {

// Each says whether it was sent.
class ICompetition {
public:
    virtual ~ICompetition() = default;
    // A sender that overrides nothing refuses both requests, so callers get an empty pointer at
    // once.
    virtual bool getCompetitionData() { return false; }
    virtual bool addCompetitionData(const std::string&) { return false; }
};

class Competition_Editor : public ICompetition {
public:
    bool getCompetitionData() override { return false; }
    bool addCompetitionData(const std::string& data) override;
};

}

// The running score competition. No server answers it yet.
class CompetitionManager : public Component {
    DESCRIBED(CompetitionManager)
public:
    static inline Ref<CompetitionManager> instance;
    // One slot for each kind of request; a newer request replaces the callback of one still
    // waiting.
    GetCompetitionDataCallback comptitionCallback, onCallbackForUpload;

    static Ref<CompetitionManager> Instance();
    void getCompetitionData(const GetCompetitionDataCallback& comptitionCallback);
    void addCompetitionData(const GetCompetitionDataCallback& comptitionCallback, float expAdd, float petAdd,
                            float vipAdd);
    void onGotCompetitionData(const std::string& data);
    void onGotRankDataAfterUpload(const std::string& data);
};

}
