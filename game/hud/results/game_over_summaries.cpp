/*
 * Fills three summaries for the end of a run, of fishing and of boss fights. The first two copy
 * totals from KVUIInterface and the fish count into labels. The boss summary lays out a row of
 * reward cells for each boss: what was won if he was beaten, what he would give if not. Its row
 * positions are recorded on waking, before any cells are arranged.
 */
#include "game/hud/results/game_over_summaries.h"

#include "game/app/kv_ui_interface.h"
#include "game/bosses/fight/boss_system.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/tables/item.h"
#include "game/hud/results/game_over_ui.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/ui/animation/tween_pop.h"
#include "game/ui/panels/card_list.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameOverRunUI, Component,
         FIELDS(m_textCoin, m_textScore, m_textDistance, m_textTime) METHODS(Show, init, Hide, Refresh))
DESCRIBE(GameOverFishUI, Component,
         FIELDS(m_IFishCount, m_textCoin, m_textFish, m_textTime, m_tweenPop)
             METHODS(Show, init, Hide, Refresh))
DESCRIBE(GameOverShootUI, Component,
         FIELDS(m_tweenPop, m_RewardItem0, m_RewardItem1, m_RewardItem2, m_RewardItem3, m_FOffsetX,
                m_listVec3, m_listObjectGet, m_spriteNotGet, m_spriteGet)
             METHODS(Show, init, Refresh, RefreshReward, Hide, test, test1))

static const DeveloperScreens::Entry
    fish("GameOverFishUI",
         [] {
             GameOverUI::Show(false);
             GameOverUI::instance->object().getBelow<GameOverFishUI>(true)->Show();
         }),
    bosses("GameOverShootUI", [] {
        // Uses test instead of init, so that the rows have rewards to show without a fight.
        GameOverUI::Show(false);
        GameOverUI::instance->object().getBelow<GameOverShootUI>(true)->test();
    });

// Returns a reference without a check, so the instance has to exist before a summary is refreshed.
static KVUIInterface& bridge() {
    return *KVUIInterface::instance;
}

// ---------------------------------------------------------------- a run

void GameOverRunUI::Show() {
    object().setActive(true);
    Refresh();
}

void GameOverRunUI::Refresh() {
    m_textCoin->text = engine::str(bridge().GetPlayerSingleRoundCurrency(ItemID::Coin));
    m_textScore->text = engine::str(bridge().GetPlayerRunScoreWithAdd());
    m_textDistance->text = engine::str(bridge().GetPlayerRunDistance());
    m_textTime->text = bridge().GetPlayerRunTime();
}

// ---------------------------------------------------------------- fishing

void GameOverFishUI::Show() {
    object().setActive(true);
    init();
}

void GameOverFishUI::init() {
    if (m_tweenPop) m_tweenPop->init();
    // Counted once here and kept; Refresh alone repeats the old number of fish.
    m_IFishCount = FishManager::instance().countCatch();
    Refresh();
}

void GameOverFishUI::Refresh() {
    m_textCoin->text = engine::str(bridge().GetPlayerSingleRoundCurrency(ItemID::Coin));
    m_textFish->text = engine::str(m_IFishCount);
    m_textTime->text = bridge().GetPlayerRunTime();
}

// ---------------------------------------------------------------- bosses

void GameOverShootUI::onWake() {
    m_listVec3.clear();
    // The first cell marks where its row begins, so each row needs at least one cell from the
    // start.
    for (const Cells* row : Rows()) m_listVec3.push_back(row->at(0)->object().localPosition());
}

void GameOverShootUI::init() {
    // Activated first, because RefreshReward needs the positions that onWake records.
    object().setActive(true);
    if (m_tweenPop) m_tweenPop->init();
    RefreshReward();
}

const std::vector<engine::OrderedMap<int32_t, int32_t>>& GameOverShootUI::m_bossCount() {
    return GameRunBossUI::s_bossCount;
}

void GameOverShootUI::RefreshReward() {
    // The tally has one entry per beaten boss, in the order of the rows. With two entries, rows 0
    // and 1 show winnings and the later rows show what BossSystem promises.
    const auto& beaten = m_bossCount();
    for (size_t i = 0; i < Rows().size(); ++i) {
        Cells& row = *Rows()[i];
        size_t shown = 0;
        // Hands out the next cell of the row, switched on and in place, and advances shown. Both
        // loops below draw from it, so winnings and promises are laid out alike.
        const auto next = [&]() -> RewardItemUI& {
            // The row has to hold at least shown + 1 cells before it is indexed on the next line.
            copyCards(row, shown + 1, {});
            SceneObject& cell = row[shown]->object();
            cell.setActive(true);
            // Measured from the recorded start, not from the previous cell, so repeated refreshes
            // don't drift. With an offset of 120 the third cell stands 240 to the right.
            cell.setLocalPosition(m_listVec3.at(i) + Vector3(m_FOffsetX * static_cast<float>(shown), 0, 0));
            return *row[shown++];
        };
        const bool isBeaten = i < beaten.size();
        // There may be fewer marks than rows; a row without one still shows its rewards.
        if (i < m_listObjectGet.size())
            GameHelper::SetSpriteCustom(m_listObjectGet[i], isBeaten ? m_spriteGet : m_spriteNotGet);
        if (isBeaten)
            for (const auto& [item, count] : beaten[i]) next().init(item, count, "X{0}", false);
        else
            for (const auto& item : BossSystem::instance().getRewardItem(static_cast<int32_t>(i)))
                next().init(*item, "X{0}", false, std::shared_ptr<engine::Sprite>());
        while (shown < row.size()) row[shown++]->object().setActive(false);
    }
}

void GameOverShootUI::test() {
    // Overwrites the shared tally of the fights with four beaten bosses, each with 100 of item 2
    // and 100 of item 1. The tally keeps these values afterwards.
    GameRunBossUI::s_bossCount.assign(4, {{2, 100}, {1, 100}});
    init();
}

void GameOverShootUI::test1() {
    // The same with a single reward per row, to see rows of one cell and the hiding of spare ones.
    GameRunBossUI::s_bossCount.assign(4, {{2, 100}});
    init();
}

}
