/*
 * Celebrates a new best score with a reward of coins or diamonds, which a watched video triples.
 * Show stores the score and Init chooses the reward; the video only raises mulreward, and
 * OnclickgetReward is what pays out. isTaken_ keeps the reward from being given twice. Each way
 * out goes through OnClose, which clears the HighScoreScene player and passes on to
 * UIGameOver::Show.
 */
#include "game/hud/results/ui_high_score.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/high_score_scene.h"
#include "game/hud/results/ui_game_over.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIHighScore, AutoFitLanguage,
         FIELDS(waitTime, rewardItem, ItemCount, lastTimeScore, scoreWithCoinDia, rewardSP, txtRewardNum,
                TxtHighScore, LaterShowObj, commVideoBtn, connerADS, BtnGet, m_textCoin, mulreward)
             METHODS(Show, Init, GetItemKey, RefreshBtn, waitShowObj, OnclickgetReward, getReward,
                     OnclickVideogetReward, OnClose) STATICS(highscore))

static const DeveloperScreens::Entry highScoreScreen(UIHighScore::c_name, [] {
    DataController::setGameOverPanelHasFirstShow(true); // as a run does
    UIHighScore::Show(5000);
});

void UIHighScore::Show(int32_t score) {
    // Set before Init, which derives the reward and the shown number from it.
    highscore = score;
    open(500);
    instance->Init();
}

void UIHighScore::Init() {
    mulreward = 1;
    isTaken_ = false;
    if (LaterShowObj) LaterShowObj->setActive(false);
    // Leaves before lastTimeScore changes, so a skipped screen doesn't affect the next reward.
    if (!DataController::GameOverPanelHasFirstShow()) return OnClose();
    // The gain since the last score celebrated here decides. With scoreWithCoinDia at 1000 and a
    // last score of 4000, 4500 brings 200 coins, while 5000 brings 10 diamonds, as 1000 isn't
    // below 1000.
    const bool isCoins = highscore - lastTimeScore < scoreWithCoinDia;
    rewardItem = isCoins ? ItemIDCustom::Coin : ItemIDCustom::Diamond;
    ItemCount = isCoins ? 200 : 10;
    GameHelper::SetSpriteCustom(rewardSP, isCoins ? "shop_coin_3" : "shop_diamond_3");
    // Must follow the comparison above, or the gain would come out as 0.
    lastTimeScore = highscore;
    if (txtRewardNum) txtRewardNum->text = engine::str("X", ItemCount);
    TxtHighScore->text = engine::str(highscore);
    RefreshBtn();
    m_textCoin->init(ItemCount, ResultType::None, 0);
}

void UIHighScore::RefreshBtn() {
    if (connerADS) connerADS->setActive(true);
    // On GP and iOS the video is offered whatever isAdsOpen says; elsewhere that decides.
    const bool hasVideo = GameHelper::IsGP() || GameHelper::IsIos() || UniversalVideoManager::isAdsOpen(-11);
    commVideoBtn->setActive(hasVideo);
    PutGetButton(hasVideo);
}

void UIHighScore::PutGetButton(bool isBesideVideo) {
    // Alone, the button is centred but keeps its height: from -170, -330 it goes to 0, -330.
    BtnGet->setLocalPosition(isBesideVideo ? Vector3{-170, -330, 0}
                                           : Vector3{0, BtnGet->localPosition().y, 0});
}

void UIHighScore::waitShowObj() {
    startRoutine(MusicManager::playCoinDingDingDing());
    if (LaterShowObj) LaterShowObj->setActive(true);
}

// ---------------------------------------------------------------- the reward

void UIHighScore::OnclickgetReward() {
    // exchange returns the former value, so the first tap goes on and any later one stops here.
    if (std::exchange(isTaken_, true)) return;
    getReward(mulreward);
    OnClose();
}

std::string UIHighScore::GetItemKey() const {
    return rewardItem == ItemIDCustom::Diamond ? "KeyDia" : "KeyCoin";
}

// The count is the base times mulp: 200 coins become 600 after a video, and 10 diamonds become 30.
// The cast requires coins and diamonds to have the same numbers in ItemIDCustom and ItemID.
void UIHighScore::getReward(int32_t mulp) {
    const int32_t count = mulp * ItemCount;
    ItemManager::instance->AddItem(static_cast<ItemID>(rewardItem), count);
    // Below the result that comes next, whose title is where notices usually stand.
    const std::string tip =
        engine::format(GameHelper::GetStrByKey("KeyGetItem1"), GameHelper::GetStrByKey(GetItemKey()), count);
    UIManager::instance->ShowAlertTip(tip, -1, UIManager::instance->defaultTime, {0, -570, 0}, {0, -540, 0},
                                      {0, -510, 0});
}

void UIHighScore::OnclickVideogetReward() {
    UniversalVideoManager::PlayVideo(-11, 0, 0, {this, &UIHighScore::OnVideo});
}

void UIHighScore::OnVideo(bool isSuccess) {
    // The video ends some time after the tap, so the reward may have been taken or the panel
    // closed meanwhile; the answer is then dropped.
    if (!isSuccess || isTaken_ || !object().isActive()) return;
    startRoutine(MusicManager::playCoinDingDingDing());
    // Nothing is paid yet; the player still has to press the get button. The factor is set rather
    // than multiplied, so it can't grow beyond 3.
    mulreward = 3;
    m_textCoin->init(ItemCount * 3, ResultType::None, 0);
    commVideoBtn->setActive(false);
    PutGetButton(false);
}

// Closing without pressing the get button gives no reward. The guard keeps a second call from
// showing the next result again.
void UIHighScore::OnClose() {
    if (!object().isActive()) return;
    close();
    if (HighScoreScene::instance) HighScoreScene::instance->DestroyPlayer();
    if (LaterShowObj) LaterShowObj->setActive(false);
    UIGameOver::Show();
}

}
