/*
 * Turns a ranking answer in JSON into rows, the player's own place and the time the answer names.
 * GetRankDataCallBack leads the way: it clears the old rows, checks the status and fills the parts
 * one by one, leaving a label as it was where its value can't be read. Showing and hiding the
 * board touches just the reward, which appears after a short delay, while the rows stay until
 * another answer comes.
 */
#include "game/arena/rank/rank_board.h"

#include "game/app/data_controller.h"
#include "game/arena/rank/ui_rank.h"
#include "game/arena/rank/ui_rank_item.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/player_utils.h"
#include "game/hud/results/game_over_result.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/rank/common_rank.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace game {

DESCRIBE(RankBoard, AutoFitLanguage,
         FIELDS(textTimeCount, textMyRank, textMyScore, objRankItemPrefab, transItemFather, m_RankItemList,
                m_OverTime, curUserCount, RewardObj, PlayerObj)
             METHODS(ClearOldItems, OnClickInstruction, sShowShareFB, s_isFirstTime, setS_isFirstTime,
                     s_stringName, setS_stringName, refreshOverTime, ToLocalDateTime, GetTime))

namespace {

constexpr size_t mostRows = 100;
// This sets both the spacing of the rows and the length of the list.
constexpr float rowHeight = 100;
constexpr char firstTimeKey[] = "rank_first_open_open", nameKey[] = "ui_rank_nickName";

std::optional<int64_t> whole(const engine::Json& value) {
    const std::optional<double> number = engine::parseDouble(value.toText());
    // Up to 1e15, below 2 to the power of 53, a double holds whole numbers exactly, so the cast
    // loses nothing. 12.0 passes as 12, 12.5 gives nothing, and NaN fails because it never equals
    // itself.
    if (!number || std::abs(*number) > 1e15 || std::trunc(*number) != *number) return {};
    return static_cast<int64_t>(*number);
}

std::optional<CommonRankItem> rowOf(const engine::Json& json) {
    // A row needs all four values; one without a whole score or rank counts as unreadable and ends
    // the list in rowsOf.
    if (!json.isObject() || !json.has("uid") || !json.has("nickname")) return {};
    const auto score = whole(json["score"]), rank = whole(json["rank"]);
    if (!score || !rank) return {};
    CommonRankItem row;
    row.uid = json.getText("uid");
    row.nickname = json.getText("nickname");
    row.score = static_cast<float>(*score);
    row.rankNum = static_cast<int32_t>(*rank);
    return row;
}

// Up to the first that can't be read.
std::vector<CommonRankItem> rowsOf(const engine::Json& list) {
    std::vector<CommonRankItem> rows;
    for (const engine::Json& json : list.items()) {
        const auto row = rowOf(json);
        if (!row) break;
        rows.push_back(*row);
    }
    return rows;
}

}

// ---------------------------------------------------------------- saved

bool RankBoard::s_isFirstTime() {
    // The stored number is the reverse of the question: 0 means the first time, 1 means later.
    return engine::preferences().getInt(firstTimeKey) == 0;
}
void RankBoard::setS_isFirstTime(bool value) {
    engine::preferences().setInt(firstTimeKey, value ? 0 : 1);
}
std::string RankBoard::s_stringName() {
    return engine::preferences().getText(nameKey, "--");
}
void RankBoard::setS_stringName(const std::string& value) {
    engine::preferences().setText(nameKey, value);
}

// ---------------------------------------------------------------- the answer

void RankBoard::GetRankDataCallBack(const std::shared_ptr<CommonRankData>& board) {
    if (!board || board->data.empty()) return;
    // The rows go before the status is looked at, so an answer with another status leaves the list
    // empty, whereas an empty answer keeps the old rows.
    ClearOldItems();
    const engine::Json reply = JsonHelper::ParseToJson(board->data);
    if (reply.getText("status") != "1") return;
    // The former count serves as the default when the answer has none.
    curUserCount = reply.getText("showNum", curUserCount);
    if (const auto time = whole(reply["nextTime"])) {
        m_OverTime = *time;
        refreshOverTime(ToLocalDateTime(m_OverTime));
    }
    ShowOwnPlace(reply["myRank"]);
    MakeRows(rowsOf(reply["data"]));
}

void RankBoard::ShowOwnPlace(const engine::Json& own) {
    const auto score = whole(own["score"]), place = whole(own["rank"]);
    // Without a readable score both labels keep their text.
    if (!score) return;
    // Scores of -1 and 0 are both shown as having no result, whatever rank comes with them.
    if (*score == -1 || *score == 0) {
        textMyRank->text = GameHelper::GetStrByKey("KeyNoRankData");
        textMyScore->text = GameHelper::GetStrByKey("KeyNoRankScore");
    } else if (place) {
        textMyRank->text = engine::str(*place);
        textMyScore->text = engine::str(*score);
    }
}

void RankBoard::refreshOverTime(engine::DateTime localTime) {
    textTimeCount->text = GameHelper::GetStrByKey("KeyTimeSett") + localTime.text("MM/dd HH:mm:ss");
}

engine::DateTime RankBoard::ToLocalDateTime(int64_t seconds) {
    return engine::DateTime::sinceEpoch(seconds).toLocal();
}

engine::DateTime RankBoard::GetTime(const std::string& seconds) {
    // Text that isn't a number counts as 0, which gives the start of 1970 in UTC, turned into
    // local time.
    return ToLocalDateTime(engine::parseLong(seconds, 0));
}

// ---------------------------------------------------------------- rows

void RankBoard::ClearOldItems() {
    // A row may have been destroyed already, so each reference is checked before use.
    for (const Ref<SceneObject>& row : m_RankItemList)
        if (row) engine::destroy(row.get());
    m_RankItemList.clear();
}

void RankBoard::MakeRows(const std::vector<CommonRankItem>& rows) {
    const size_t count = std::min(rows.size(), mostRows);
    if (count == 0) return;
    // Three rows make the list 300 high and sit at 0, -100 and -200.
    transItemFather->setSizeDelta({0, static_cast<float>(count) * rowHeight});
    const std::string player = WQZSDK::user->getUid();
    const bool hasChosenName = PlayerUtils::GetInt("isChangeName", 0) == 1;
    for (size_t i = 0; i < count; ++i) {
        SceneObject& row = engine::clone(*objRankItemPrefab, transItemFather.get());
        row.setName(engine::str("item_", i + 1));
        row.setLocalPosition({0, -rowHeight * static_cast<float>(i), 0});
        row.setActive(true);
        CommonRankItem shown = rows[i];
        // Without the check for an empty uid, a player who has none would be marked on a row whose
        // uid is empty too.
        const bool isPlayer = !player.empty() && shown.uid == player;
        if (isPlayer && hasChosenName) shown.nickname = WQZSDK::user->getNickName(); // newer than the answer
        auto& item = *row.get<UIRankItem>();
        item.Refresh(shown);
        item.Mark(isPlayer);
        // ClearOldItems finds the rows to destroy through this list alone.
        m_RankItemList.push_back(&row);
    }
}

// ---------------------------------------------------------------- the screen

void RankBoard::onEnabled() {
    AutoFitLanguage::onEnabled();
    if (RewardObj) RewardObj->setActive(false);
    // The routine gets a name so that onDisabled can stop this one and leave others running.
    startRoutine(ShowReward(), "ShowReward");
}

void RankBoard::onDisabled() {
    // A board hidden within the first 0.3 seconds would otherwise still bring up its reward
    // afterwards.
    stopRoutines("ShowReward");
    if (RewardObj) RewardObj->setActive(false);
    AutoFitLanguage::onDisabled();
}

Routine RankBoard::ShowReward() {
    co_await engine::seconds(0.3);
    if (RewardObj) RewardObj->setActive(true);
    PlayFigures();
}

void RankBoard::BringBackHero() {
    // Without a result screen there is no hero to bring back, and nothing happens.
    if (const Ref<GameOverResult> result = GameOverResult::instance) result->ShowRoleModel(true, true);
}

void RankBoard::OnClickInstruction() {
    UIRankRegular::Show();
}

void RankBoard::sShowShareFB(int32_t place) {
    // The ranking opens only for a jump of more than 100 places: from a best of 250 to 120 it
    // does, from 200 to 100 it doesn't.
    if (DataController::HighBestRank() - place > 100) UIRank::Show(false, true);
}

}
