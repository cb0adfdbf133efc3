#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include "engine/base/date.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Json;
}

namespace game {

struct CommonRankData;
struct CommonRankItem;

// Base of the rank boards. A board shows the answer that DataController kept last: the best, the player's own
// place and when it is settled next.
class RankBoard : public AutoFitLanguage {
    DESCRIBED(RankBoard)
public:
    Ref<engine::Text> textTimeCount, textMyRank, textMyScore;
    Ref<SceneObject> objRankItemPrefab, transItemFather; // the row to copy, and what holds the copies
    std::vector<Ref<SceneObject>> m_RankItemList;
    int64_t m_OverTime = 0;                  // in seconds since 1970
    std::string curUserCount;                // how many are on the board
    Ref<SceneObject> RewardObj;              // stays hidden until the screen has opened
    std::vector<Ref<SceneObject>> PlayerObj; // the figures in it

    static bool s_isFirstTime();
    static void setS_isFirstTime(bool value);
    static std::string s_stringName();
    static void setS_stringName(const std::string& value);

    void GetRankDataCallBack(const std::shared_ptr<CommonRankData>& board);
    void refreshOverTime(engine::DateTime localTime);
    static engine::DateTime ToLocalDateTime(int64_t seconds);
    static engine::DateTime GetTime(const std::string& seconds);
    void ClearOldItems();
    void OnClickInstruction();
    // Whoever has risen by more than a hundred places sees it.
    static void sShowShareFB(int32_t place);

protected:
    void onEnabled() override;
    void onDisabled() override;
    virtual void PlayFigures() {}

    // The hero behind the run's result is hidden while a board covers it.
    static void BringBackHero();

private:
    void ShowOwnPlace(const engine::Json& own);
    void MakeRows(const std::vector<CommonRankItem>& rows);
    Routine ShowReward();
};

}
