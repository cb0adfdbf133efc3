#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/server/quorlin_user_info.h"

namespace game {

class QuorlinManager;

// The player's bests of the day.
class RankManager : public Component {
    DESCRIBED(RankManager)
public:
    using OnHandlePlayerScoreOnDieCallback = CallBack_Void_S;
    using OnServiceCallback = CallBack_Void;

    static inline Ref<RankManager> instance;

    int32_t highestScore = 0, highestDistance = 0;
    Ref<QuorlinManager> quorlinManger;
    std::string overTime, userCount, imageUrl;
    QuorlinUserInfo mUserInfo;
    std::vector<QuorlinUserInfo> rankUsersInfo;
    OnHandlePlayerScoreOnDieCallback handleScoreCallback;
    std::string detail;
    OnServiceCallback getGameRankCallback;

    // True for a new best.
    bool SaveScore(int32_t score);
    bool SaveDistance(int32_t dis);
    // At the end of every run: keeps a new best and tells the server.
    void HandlePlayerScoreOnGameOver(int32_t score);
    // Score and distance of an endless run; a level's count for nothing here.
    static void KeepBestsOfRun();
    static float MaxScore();
    static void setMaxScore(float value);
    static float MaxDistance();
    static void setMaxDistance(float value);

    void HandlePlayerScoreOnDie(const OnHandlePlayerScoreOnDieCallback& callBack);
    static float getBeatInfo(int32_t score); // in percent
    static void setBeatInfo(int32_t percent, int32_t leaveScore);
    void onGotBeatOver(const std::string& info);

    void GetGameRank(const OnServiceCallback& callBack);
    void onGotRankInfo(const std::string& data);
    static std::string GetTimeFormatStr(int32_t time);

protected:
    void onWake() override;
    void onFirstFrame() override;
};

// Brings the end of a run to the rankings.
class SDKLevelFunction : public Component {
    DESCRIBED(SDKLevelFunction)
public:
    void GPSetRanks(const std::string& name, int32_t score);

protected:
    void onWake() override;
};

}
