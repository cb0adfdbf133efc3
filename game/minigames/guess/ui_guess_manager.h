#pragma once

#include "game/minigames/ladder/lamp.h"
#include "game/minigames/ladder/winner_row.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// A prize of the guess game: a row of "GuessConfigList".
struct GuessConfig {
    DESCRIBED(GuessConfig)
    int32_t id = 0;                          // its place in the table
    int32_t use_itemid = 0, use_itemnum = 0; // the price of a guess
    int32_t rewarditem_id = 0;
    int32_t competition_version = 0;
    std::string imagepath;
    std::string chances; // of each star, in percent, with commas between
    std::string fromserver;
    std::string ifsavestars;                           // "Y": stars and losses are kept
    int32_t continue_itemid = 0, coutinue_itemnum = 0; // the price of going on after a loss
    std::string ifsingle;                              // "Y": it is won once

    bool savesStars() const { return ifsavestars == "Y"; }
    bool isOwned() const; // a prize that there is only one of
};

struct PaoMaDengColorsConfig : LampColor {
    DESCRIBED(PaoMaDengColorsConfig)
};

struct GuessBroadCastConfig : WinnerRow {
    DESCRIBED(GuessBroadCastConfig)
};

struct UIGuessInf {
    virtual ~UIGuessInf() = default;
    virtual void OpenShop() {}
    virtual std::string GetUserIdFromLocal() { return ""; }
    virtual bool GetGuessResultFromServer() { return false; }
    virtual void ConnectServerToGetGuessResult() {}
    virtual void DoGetBigReward() {}
    virtual void SendEmailToPlayer() {}
};

// The prizes of the guess game, and which one is to be won.
class UIGuessManager : public Component {
    DESCRIBED(UIGuessManager)
public:
    static inline Ref<UIGuessManager> instance;

    std::vector<GuessConfig> guessConfigList;
    std::vector<PaoMaDengColorsConfig> pmdColorsConfigList;
    std::vector<GuessBroadCastConfig> gBroadCastConfigList;
    int32_t curCompetition_version = 0;
    std::vector<GuessConfig> curcompetition_version_guessconfigList;
    int32_t guessCfgId = 0;
    bool isMusicOn = false;
    bool isUseBroadCast = false;
    int32_t BroadCast_MaxTime = 0;
    float allchance = 0;
    std::shared_ptr<UIGuessInf> mInf;

    static Ref<UIGuessManager> SharedUIGuessManager() { return instance; }

    void LoadConfigXml();
    void init(int32_t cv);
    void MakeCurCompetitionVersionGuessConfigList(int32_t cv);
    void RegisterInf(std::shared_ptr<UIGuessInf> inf) { mInf = std::move(inf); }
    static void CreateXml(); // for developers: tables with one row

    static std::string versionKey(int32_t version);
    static std::string starKey(int32_t id);
    static std::string lossKey(int32_t id, int32_t level);

protected:
    void onWake() override;
    void onFirstFrame() override;
};

}
