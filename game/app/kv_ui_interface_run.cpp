/*
 * Serves the run in progress by reading its counters, reviving the player, pausing and resuming,
 * and passing display requests to GameRunUI. Values come from GameDataManager and DynamicData,
 * while actions go to the game through mInf. The display may be missing, so most calls to it are
 * dropped quietly in that case; those that go through needed() also log it. A revival is priced by
 * getResurrectCost and carried out by PayPlayerResurrection, which share the same tests for a free
 * one.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/vip_manager.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pickups/boxes/item_drop_mgr.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/ui/canvas.h"

#include <algorithm>

// The run in progress: its values, its revivals, its state and its display.
namespace game {

// ---------------------------------------------------------------- values

int32_t KVUIInterface::GetPlayerSingleRoundCurrency(ItemID) {
    // The item type is ignored; the answer is the coins collected in this run.
    return GameDataManager::getVali(G_DataType::Coin_Collection);
}
int32_t KVUIInterface::GetPlayerSingleRoundCurrencyAdd(ItemID type) {
    // The bonus is the difference of the two totals: 120 with bonuses and 100 without give 20.
    return GetPlayerSingleRoundCurrencyWithAdd(type) - GetPlayerSingleRoundCurrency(type);
}
int32_t KVUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(ItemID) {
    return mInf->getPlayerSingleRoundCurrencyWithoutEncode();
}
void KVUIInterface::AddPlayerSingleRoundCurrency(ItemID, int32_t num) {
    // Doubling happens here, before the coins reach the game: with it active, 5 coins are added as
    // 10.
    mInf->addCoin(mInf->isDoubleCoin() ? num * 2 : num);
}

int32_t KVUIInterface::GetRuntime() {
    return engine::toInt(DynamicData::RunTime());
}
std::string KVUIInterface::GetPlayerRunTime() {
    // Counts lesson time as well, which GetRuntime leaves out, so the two can differ. 3725 seconds
    // become 1 hour, 125 / 60 = 2 minutes and 5 seconds.
    const int32_t time = engine::toInt(DynamicData::RunTime() + DynamicData::LessonTime());
    return engine::format("{0:D2}:{1:D2}:{2:D2}", time / 3600, time % 3600 / 60, time % 60);
}
int32_t KVUIInterface::GetPlayerRunScore() {
    return engine::toInt(DynamicData::RunScore());
}
int32_t KVUIInterface::GetPlayerRunDistance() {
    return engine::toInt(DynamicData::RunDistance());
}
int32_t KVUIInterface::GetPlayerRunScoreAdd() {
    return GetPlayerRunScoreWithAdd() - GetPlayerRunScore();
}
int32_t KVUIInterface::GetPlayerDebris() {
    return GameDataManager::getVali(PickUpType::宝箱);
}

// Sums the copies held of each card, not the number of different cards: 3 of one and 2 of another
// give 5.
int32_t KVUIInterface::GetItemTotalCount() {
    int32_t count = 0;
    for (const std::shared_ptr<Item>& card : ItemManager::instance->getItemsByTag("card"))
        count += card->Count();
    return count;
}

int32_t KVUIInterface::GetNextCardDistance() {
    return ItemDropMgr::instance->GetNextCardDistance();
}

// ---------------------------------------------------------------- revivals

namespace {

constexpr char freeRevivals[] = "free_resurrect_count"; // used ones

}

bool KVUIInterface::CanFreeResurrect() {
    return PlayerUtils::GetInt(freeRevivals, 0) < 1;
}
bool KVUIInterface::isFirstFreeResurrect() {
    return PlayerUtils::GetInt(freeRevivals, 0) == 0;
}

int32_t KVUIInterface::getResurrectCost() {
    const Ref<DataController> data = DataController::instance;
    // The one free revival is tried first, then the daily one for VIPs; either makes the price 0.
    if (CanFreeResurrect() || data->vipcanTodayResurrec()) return 0;
    // The price climbs by 5 with each revival counted: 5 at a count of 0, 20 at a count of 3,
    // until the limit from GetResurrectMax is reached. A negative result becomes 0.
    const int32_t cost = GameDataManager::getVali(G_DataType::Resurrect_Count) * 5 + 5;
    return cost < 0 ? 0 : std::min(cost, data->GetResurrectMax(50));
}

void KVUIInterface::PayPlayerResurrection(bool) {
    // Both answers are taken before the revival and the counters change. The VIP allowance is
    // considered only when the free revival is gone, so a single call never uses up both. No
    // diamonds are taken here.
    const bool isFree = CanFreeResurrect(), isOfVip = !isFree && DataController::vipcanTodayResurrec();
    PlayerResurrection();
    if (isFree) PlayerUtils::Save(freeRevivals, PlayerUtils::GetInt(freeRevivals, 0) + 1);
    if (isOfVip) VIPManager::AddResurrectd();
}

void KVUIInterface::PlayerResurrection() {
    // In turn-based levels the panels and the display are left alone; only the revival itself is
    // carried out.
    if (!GameHelper::isTurnBased(GameDataManager::getVali(G_DataType::Game_Level))) {
        const Ref<UIManager> panels = UIManager::instance;
        for (const char* panel : {"PushPanel", "GameOverPanel"})
            if (panels && panels->GetPanel(panel)) GameHelper::HidePanelPoor(panels, panel, false);
        if (const Ref<GameRunUI> display = GameRunUI::instance) {
            display->setVisibleForGame(true);
            // Brings the display back without a prop left over from before the fall.
            display->HideProp(false);
        }
    }
    mInf->Resurrection();
}

bool KVUIInterface::ShowTipUI(bool) {
    // The run is closed and its reward settled before the result screen opens. The argument plays
    // no part, and the return value is always true.
    ModelLevelManager::instance().gameOverAndGetReward(-1, true, true, true);
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowTargetPanel(false);
    UIGameOver::Show();
    return true;
}

// ---------------------------------------------------------------- state

bool KVUIInterface::PauseGame() {
    return mInf->PauseGame();
}

void KVUIInterface::ResumeGame(bool isResumeMusic) {
    // Only the pause control is restored here; the rest is shared with ResumeGameSimple, which
    // callers use when the display must not change.
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->SetPauseVisible(true);
    ResumeGameSimple(isResumeMusic);
}
void KVUIInterface::ResumeGameSimple(bool isResumeMusic) {
    if (isResumeMusic) MusicManager::ContinueBackMusic();
    mInf->ResumeGame();
}

void KVUIInterface::SaveGameStateAndPause() {
    mInf->SaveGameStateAndPause();
}
void KVUIInterface::ReverseGameState() {
    mInf->ReverseGameState();
}
bool KVUIInterface::IsGameRunState() {
    return mInf->IsGameRunState();
}
bool KVUIInterface::IsGamePause() {
    return mInf->IsGamePause();
}

// ---------------------------------------------------------------- the run's display

namespace {

// Gives the display only while its object is active. A display that exists but is switched off
// counts as none.
GameRunUI* shown() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    return display && display->object().isActive() ? display.get() : nullptr;
}
// Says so when there is none.
GameRunUI* needed(GameRunUI* display) {
    // Passes the pointer through unchanged, so a caller can log and test in one expression.
    if (!display) engine::logInfo("GameRunUI.instance == null");
    return display;
}

}

void KVUIInterface::OnPlayerHurt(int32_t health) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->OnPlayerHurt(health);
}
void KVUIInterface::SetEnemyPosition(Vector3 enemyPosition, int32_t distance) {
    // The display need only exist here, while showing or hiding the enemy requires it to be active
    // too.
    if (GameRunUI* display = needed(GameRunUI::instance)) display->ShowTargetEnemy(enemyPosition, distance);
}
void KVUIInterface::SetEnemyPosition(int32_t distance) {
    if (GameRunUI* display = needed(GameRunUI::instance)) display->ShowTargetEnemy(distance);
}

void KVUIInterface::SetIsShowEnemy(bool isShow) {
    GameRunUI* display = needed(shown());
    if (!display) return;
    engine::logInfo(engine::str("SetIsShowEnemy    ", isShow));
    display->SetEnemyShow(isShow);
}

void KVUIInterface::CreateClickItem(Vector3 createPosition, int32_t id, float lifeTime) {
    GameRunUI* display = needed(shown());
    if (!display) return;
    engine::logInfo(engine::str("CLICK ", id, "is create"));
    // The mark lies on the canvas, not in the world, so its place is worked out once from the main
    // camera and does not follow later camera movement.
    const Vector3 point = Ref<engine::Camera>(engine::Camera::main())->worldToScreen(createPosition);
    const Vector2 size = engine::screen::size(), canvas = engine::Canvas::resolution;
    // Scales screen pixels to canvas units and moves the origin from the corner to the middle. On
    // a screen 1920 wide with a canvas of 1280, x = 960 gives 640 - 640 = 0, and x = 1920 gives
    // 640.
    display->CreateClick(
        {point.x / size.x * canvas.x - canvas.x / 2, point.y / size.y * canvas.y - canvas.y / 2, 0}, id,
        lifeTime);
}

void KVUIInterface::TapClickItem(int32_t id) {
    if (GameRunUI* display = needed(shown())) display->ClickTheItem(id);
}
void KVUIInterface::ShowBlankView(float time) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowBlankView(time);
}
void KVUIInterface::ShowBlackView(float time) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowBlackView(time);
}
void KVUIInterface::ShowWaterView(float time) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowWaterAnima(time);
}
void KVUIInterface::HidePropInGameRun() {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->HideProp(true);
}
void KVUIInterface::UsePrivilege() {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->RefreshCollectCoin();
}
void KVUIInterface::ShowTrail(Vector3 position, int32_t trailId) {
    GameRunUI::instance->SetTrail(position, trailId);
}
void KVUIInterface::SetPropInfo(const std::string& spriteName) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->SetPropInfo(spriteName);
}

}
