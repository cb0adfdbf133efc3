#pragma once

#include "game/levels/table/model_level_views.h"

#include "engine/base/ordered_map.h"

#include <map>
#include <utility>

namespace game {

// Where taps and pages of the levels could be counted.
struct ModelLeveLDebugLog {
    static void SendButtonLog(int32_t) {}
    static void SendPageLog(int32_t) {}
};

// All levels, the one that is shown or played, and what a run in it brings.
class ModelLevelManager {
    DESCRIBED(ModelLevelManager)
public:
    using Items = ModelLevelMessage::Items;
    static constexpr char FILE_NAME[] = "ModelLevelData";

    static ModelLevelManager& instance();

    void Initialize() { LoadConfig(); }
    void OnCfgUpdateResult(const std::string& name);

    int32_t CurLevelID() const { return curLevelID; }
    void setCurLevelID(int32_t value) { curLevelID = value; }
    bool IsNormalLevel() const { return curLevelID < 500; }

    LevelRow getModelLevelMessage(int32_t level) const; // none for an unknown one
    LevelRow getModelLevelMessage() const;              // the one in play, else the first
    int32_t getLevelNumber() const { return static_cast<int32_t>(m_dictMessages.size()); }
    int32_t getLevelCount() const { return getLevelNumber() - 2; }
    std::shared_ptr<ModelLevelShowMessage> getLevelShowMessage() const;
    std::shared_ptr<ModelLevelGameMessage> getModelLevelGameMessage() const;

    // An EnterGameResult. Takes the stamina with usePhysic, else only asks.
    int32_t CheckCanGame(bool usePhysic, int32_t costPhy);
    std::shared_ptr<ChallengeFailedResultMessage> challengeFailed(int32_t resultNum) const;
    bool isChallegeFail(int32_t resultNum) const; // does it earn every star?
    // Turns a result into stars and their rewards. Only a level that was passed as one keeps its stars.
    std::shared_ptr<GameOverMessage> gameOverAndGetReward(int32_t resultNum, bool isNormal, bool isSuccess,
                                                          bool isGetReward);
    // Of the level that was settled last; none since the start.
    const std::shared_ptr<GameOverMessage>& lastResult() const { return lastResult_; }
    // Was the last level won? Once for each.
    bool TakeWin() { return std::exchange(isWinNew_, false); }
    void getRewardByItems(const Items& items);
    Items TakeGains(); // of the last result, each thing once
    void getVIPModelLevelReward();

    int32_t getLevelStarNumer(int32_t level) const;
    int32_t getAllStarNumbers() const;
    int32_t getNextChanllegeLevel() const;
    static int32_t getPlayerVipLevel();
    static bool isTurnBasedOver(TypeLevelSpecial type);
    static void SetTurnBasedOver(TypeLevelSpecial type, bool isTurnBased);

    // --- stamina
    int32_t getPhysicalNumber() const;
    int32_t getMaxPhysicalNumber() const;
    int32_t getRemainTimeForRecoverPhysicalInt() const;
    std::string getRemainTimeForRecoverPhysicalString() const; // "4:05"
    bool buyPhysical(int32_t point);
    bool buyPermanent();
    bool isPermanent() const;

    // --- for scripts: nothing in the game reads them
    bool isDebug = false;
    int32_t OPEN_MORE_LEVEL = 3;
    void Test() { isDebug = true; }
    void ShowAllLevel() { OPEN_MORE_LEVEL = getLevelNumber(); }

private:
    ModelLevelManager() = default;
    void LoadConfig();
    LevelRow current() const; // one without goals for an unknown level

    engine::OrderedMap<int32_t, LevelRow> m_dictMessages;
    int32_t curLevelID = 0;
    std::shared_ptr<GameOverMessage> lastResult_;
    bool isWinNew_ = false;
    std::map<int32_t, int32_t> gains_; // counts by item
};

}
