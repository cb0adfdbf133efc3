/*
 * Shows the result of a race, adds its points to the stored total and hands out the reward before
 * going back to the hub. Show is the way in: an empty order means that the race was left, so it
 * skips the result and goes straight out, while any other order fills the rows through SucRefresh.
 * Continue, close and the video button all end in OnGetReward and close(), and isPaid_ lets only
 * the first of them through. The rows, their names and the player's place must be stored before
 * SucRefresh reads them.
 */
#include "game/arena/pk/pk_game_over.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/pk/pk_names.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/results/game_over_result.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/rank/common_rank.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <cmath>

namespace game {

DESCRIBE(PKGameOver, AutoFitLanguage,
         FIELDS(Rank1Reward, Rank2Reward, Rank3Reward, rewatdItem, rewardCount, CurPlayerRank, Succeed,
                Failed, m_modelRole, m_modelRoleAll, RoleName_All, RoleTime_All, PrizeCupLable)
             METHODS(PKTotalScore, setPKTotalScore, SucRefresh, OnGetReward, OnClickContinue, OnClose,
                     OnClickVideoBtn, close, sec_to_hms, FailedRefresh, FailedCLose, waitshoeAni, Show)
                 STATICS(PKRunRankItem, PKRunNameStr))

namespace {

// The total is stored under the first of these names; under another one PKTotalScore would find
// nothing and start again from 0.
constexpr char totalScore[] = "THISPKTotalScore", pausePanel[] = "GamePausePanel";
// A row holds a hero's index counted from 0, and adding this gives the item's id: index 2 is the
// item two after Role1.
constexpr int32_t heroes = static_cast<int32_t>(ItemIDCustom::Role1);

UIInterface& race() {
    return *KVUIInterface::instance->mInf;
}

// The way out for a race that was left and for one with a result. It hides the result panel
// itself, so PKGameOver::close needs no more than this for the panel.
void leaveForHub() {
    RoleManager::instance().setCurFreeRoleID(0);
    GameHelper::HidePanelPoor(UIManager::instance, PKGameOver::c_name, false);
    race().EndGame();
    KVUIInterface::instance->GotoMenuScene(0, true);
    if (const Ref<GameOverResult> result = GameOverResult::instance) result->ShowRoleModel(false, true);
}

// The player's own name is left empty at place 2, as his row takes it from pkNames::own.
const DeveloperScreens::Entry pkGameOverScreen(PKGameOver::c_name, [] {
    PKGameOver::Show({2, 0, 4}, 2, {"玩家48213", {}, "玩家70215"});
});

// A gap of between 0.1 and 1 second, for a row whose time would otherwise not come after the one
// above.
float milliseconds() {
    return static_cast<float>(engine::random::range(100, 1000)) / 1000;
}

}

int32_t PKGameOver::PKTotalScore() {
    return PlayerUtils::GetInt(totalScore, 0);
}
void PKGameOver::setPKTotalScore(int32_t value) {
    PlayerUtils::Save(totalScore, value);
}

void PKGameOver::Show(const std::vector<int32_t>& order, int32_t place,
                      const std::vector<std::string>& names) {
    if (order.empty()) {
        // The base's close is named outright, because PKGameOver::close would leave for the hub by
        // itself and the next line does that already.
        if (UIManager::instance->GetPanel(c_name)) Panel::close();
        leaveForHub();
        // Above the logo of the loading picture and the box that may open in the hub.
        UIManager::instance->ShowAlertTip(GameHelper::GetStrByKey("KeyRaceLeft"), 0.1f, 3, {0, 440, 0},
                                          {0, 480, 0}, {0, 480, 0});
    } else {
        // Places count from 1: the first adds 3 points, the second 2 and the third 1. SucRefresh
        // shows the same number as 4 - place.
        setPKTotalScore(PKTotalScore() - place + 4);
        openOnTop(200);
        // Read only after the panel has been opened.
        PKGameOver& screen = *instance;
        screen.CurPlayerRank = place;
        // The panel may be shown again after an earlier race, and a payment left marked would
        // block all its buttons.
        screen.isPaid_ = false;
        screen.Succeed->setActive(true);
        screen.Failed->setActive(false);
        PKRunRankItem = order;
        PKRunNameStr = names;
        screen.SucRefresh(place);
        if (!GameHelper::IsIos())
            CommonRank::Instance()->SetRanks(
                "Brimble_PKSco", static_cast<float>(PKTotalScore()), "",
                CommonRank::SetRanksCallback(instance.get(), &PKGameOver::UpdateScoreCompelete));
    }
    const Ref<UIManager> panels = UIManager::instance;
    if (const SceneObject* pause = panels->GetPanel(pausePanel); pause && pause->isActive())
        GameHelper::HidePanelPoor(panels, pausePanel, false);
    MusicManager::PlayAudioNew("PKGameOver", true);
}

// The values of the answer aren't read; its arrival is what prompts the rank data to be set.
void PKGameOver::UpdateScoreCompelete(float, float, const std::string&) {
    DataController::instance->SetPKRankData();
}

// ---------------------------------------------------------------- the rows

void PKGameOver::SucRefresh(int32_t place) {
    PrizeCupLable->text = engine::str(4 - place);
    const Reward reward = RewardOf(place);
    ImageUtil::SetSprite(rewatdItem, reward.item->spriteName);
    rewardCount->text = engine::str(reward.count);
    float before = 0;
    bool isBehindPlayer = false;
    for (size_t row = 0; row < PKRunRankItem.size(); ++row) {
        const bool isPlayer = static_cast<int32_t>(row) + 1 == CurPlayerRank;
        float time = 0;
        if (isBehindPlayer) {
            time = before + static_cast<float>(engine::random::range(1, 10));
        } else {
            time = isPlayer ? DynamicData::RunTime() : race().GetNPCRunTime(PKRunRankItem[row]);
            // The player may tie with the row above, but a rival must be strictly later; a first
            // rival with a time of 0 therefore gets a small made-up one.
            const bool isLater = isPlayer ? time >= before : time > before;
            if (!isLater) time = before + milliseconds();
        }
        // Only a rival's name is looked up, and at() throws if the names end before his row.
        ShowRunner(row, isPlayer ? pkNames::own() : pkNames::lines(PKRunNameStr.at(row)), isPlayer, time);
        isBehindPlayer = isBehindPlayer || isPlayer;
        before = time;
    }
}

void PKGameOver::ShowRunner(size_t row, const std::string& name, bool isPlayer, float time) {
    const auto hero = ItemManager::instance->GetItem(PKRunRankItem[row] + heroes);
    UIModelHelper& view = *m_modelRoleAll.at(row);
    view.init(hero, false, 0, false);
    // The sprite name can hold several parts divided by '|', of which the first is shown here.
    if (view.m_spriteItem)
        ImageUtil::SetSprite(view.m_spriteItem, GameHelper::splitByIndex(hero->spriteName, 0, '|'));
    // at() checks the row here, which covers the plain index on the next line.
    RoleName_All.at(row)->text = name;
    RoleName_All[row]->color = isPlayer ? Color{1, 0.89f, 0, 1} : Color::white();
    RoleTime_All.at(row)->text = sec_to_hms(time);
}

std::string PKGameOver::sec_to_hms(float seconds) {
    // Rounds to whole milliseconds before splitting, so that no part is rounded separately: 75.25
    // seconds become 75250 and then 01:15:250. Whole hours are dropped, as the minutes wrap at 60.
    const auto all = static_cast<int64_t>(std::nearbyint(static_cast<double>(seconds) * 1000));
    return engine::format("{0:D2}:{1:D2}:{2:D2}", static_cast<int32_t>(all / 60000 % 60),
                          static_cast<int32_t>(all / 1000 % 60), static_cast<int32_t>(all % 1000));
}

// ---------------------------------------------------------------- the reward

PKGameOver::Reward PKGameOver::RewardOf(int32_t place) const {
    // The text is an item id and a count joined by '_': "12_5" is five of item 12. Any place other
    // than 1 and 2 takes the third reward. Without a '_' the count is 0, which is logged here and
    // later pays nothing.
    const std::string& text = place == 1 ? Rank1Reward : place == 2 ? Rank2Reward : Rank3Reward;
    const size_t split = text.find('_');
    const int32_t id = engine::parseInt(text.substr(0, split), 0);
    const int32_t count = split == text.npos ? 0 : engine::parseInt(text.substr(split + 1), 0);
    if (id <= 0 || count <= 0) engine::logError("\"" + text + "\" isn't a reward");
    return {ItemManager::instance->GetItem(id), count};
}

void PKGameOver::OnGetReward(int32_t multiplier) {
    // Marked before anything is handed out, so a second call does nothing. A reward with no count
    // also uses up the one payment.
    if (std::exchange(isPaid_, true)) return;
    const Reward reward = RewardOf(CurPlayerRank);
    const int32_t count = reward.count * multiplier;
    if (count <= 0) return;
    ItemManager::instance->AddItem(reward.item->itemId, count);
    UIManager::instance->showAlertTip(engine::format(GameHelper::GetStrByKey("KeyGetItem1"),
                                                     GameHelper::GetStrByCHS(reward.item->name), count));
}

void PKGameOver::OnClickContinue() {
    // OnGetReward would refuse a second payment by itself, but close() has no such check and would
    // leave for the hub again.
    if (isPaid_) return;
    close();
    OnGetReward(1);
}

void PKGameOver::OnClose() {
    if (isPaid_) return;
    OnGetReward(1);
    close();
}

void PKGameOver::OnClickVideoBtn() {
    if (isPaid_) return;
    UniversalVideoManager::PlayVideo(-20, 0, 0, {this, [this](bool isSeen) {
                                                     // Asked again because the reward may have been taken
                                                     // while the video ran. If it wasn't watched, the
                                                     // screen stays as it was and the other buttons still
                                                     // pay.
                                                     if (!isSeen || isPaid_) return;
                                                     // Doubles the count: a reward of 5 becomes 10.
                                                     OnGetReward(2);
                                                     close();
                                                 }});
}

void PKGameOver::close() {
    leaveForHub();
    race().SetNPCShaderAlpha(0);
}

// ---------------------------------------------------------------- a lost race

void PKGameOver::FailedRefresh() {
    Succeed->setActive(false);
    Failed->setActive(true);
    const int32_t hero = GameDataManager::getVali(G_DataType::Role_Id);
    m_modelRole->init(ItemManager::instance->GetItem(hero + heroes), false, 0, false);
    // The model of hero 0 is turned half round, while the others keep their direction.
    m_modelRole->object().setLocalEulerAngles({0, hero == 0 ? 180.0f : 0.0f, 0});
    startRoutine(waitshoeAni());
}

Routine PKGameOver::waitshoeAni() {
    // The model is looked up only after this short wait, following the init in FailedRefresh. If
    // there is no model or no animator by then, the trigger is skipped.
    co_await engine::seconds(0.1);
    const Ref<SceneObject> model = m_modelRole->getModel();
    if (engine::Animator* animator = model ? model->getBelow<engine::Animator>() : nullptr)
        animator->setTrigger("PKDead");
}

}
