/*
 * Ends a fight in turns: sends losses and versus levels to their own screens, and for other wins
 * records the score, draws the rewards and reveals them one by one. The rewards join the player's
 * items in Draw, before anything is shown, so leaving early does not lose them. Three flags guard
 * the way out: m_isLockSuccess holds the button until the reveal is over, m_isLockClose lets it
 * work once, and hasLeft lets the screen close once.
 */
#include "game/arena/screens/game_over_turn_based.h"

#include "game/app/kv_ui_interface.h"
#include "game/arena/screens/ui_turn_based_vs_failure.h"
#include "game/arena/screens/ui_turn_based_vs_win.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/render/particles.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(GameOverTurnBased, AutoFitLanguage,
         FIELDS(m_objectWin, m_objectFail, m_model, m_isLockSuccess, m_objectParticle, m_animationOpenBox,
                m_listAnimation, m_listReward, m_isLockClose, m_isSuccesss)
             METHODS(Show, init, OnGetReward, OnClose, close, goto_menu)
                 FIELD_AS("m_listDropItem", m_listDropItem, engine::NotStored)
                     FIELD_AS("m_modelLevelMessage", m_modelLevelMessage, engine::NotStored))

namespace {

ModelLevelInterface& game() {
    return ModelLevelUIController::ModelLevelImpl();
}

}

void GameOverTurnBased::Show(bool isSuccess) {
    // Tested before the kind of level, so a lost versus fight also ends on the failure screen.
    if (!isSuccess) return UITurnBasedVSFailure::Show();
    if (GameHelper::isTurnBasedVS(ModelLevelManager::instance().CurLevelID()))
        return UITurnBasedVSWin::Show();
    open();
    instance->init(true);
}

void GameOverTurnBased::init(bool isSuccess) {
    // A "close" still waiting from an earlier showing would otherwise shut the screen that has
    // just been opened.
    cancelCalls();
    hasLeft = false;
    m_isLockClose = false;
    m_isLockSuccess = true;
    m_isSuccesss = isSuccess;
    // Draw takes its drops from this message, so it has to be fetched first.
    m_modelLevelMessage = ModelLevelManager::instance().getModelLevelMessage();
    Record();
    Draw();
    Refresh();
}

void GameOverTurnBased::Record() const {
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    // The rank manager may be absent; the score is stored as the game's value either way.
    if (const Ref<RankManager> bests = RankManager::instance) bests->HandlePlayerScoreOnGameOver(score);
    GameDataManager::setVal(G_DataType::Score_Game, score);
    const auto level = static_cast<TypeLevelSpecial>(GameDataManager::getVali(G_DataType::Game_Level));
    ModelLevelManager::SetTurnBasedOver(level, true);
}

// The player owns them from here on.
void GameOverTurnBased::Draw() {
    m_listDropItem.clear();
    // Without a message there is nothing to draw, and the box opens with no rewards.
    if (!m_modelLevelMessage) return;
    for (const DropItem& drop : m_modelLevelMessage->getDropItemIDs()) {
        const int32_t roll = engine::random::range(0, 100);
        // The roll runs from 0 to 99, and a drop is won if its chance is greater. A chance of 30
        // wins on rolls 0 to 29, 100 always wins and 0 never does.
        if (game().CalcDropPrababityResult(drop.probality) <= static_cast<float>(roll)) continue;
        const int32_t count = game().CalcDropAddResult(drop.item->Count());
        ItemManager::instance->AddItem(drop.item->itemId, count);
        // The list gets a copy with the drawn count, which the reveal and the closing message then
        // show.
        m_listDropItem.push_back(ItemManager::instance->CloneItem(drop.item->itemId, count));
    }
}

void GameOverTurnBased::Refresh() {
    m_objectWin->setActive(m_isSuccesss);
    m_objectFail->setActive(!m_isSuccesss);
    if (m_model->object().isActive()) m_model->init(RoleManager::instance().ICurrentID(), false, false, -1);
    // A reveal still running would move the same places as the new one.
    stopRoutines();
    startRoutine(RefreshAniamtionSuccess1());
}

Routine GameOverTurnBased::RefreshAniamtionSuccess1() {
    for (const auto& place : m_listAnimation) place->object().setActive(false);
    for (engine::ParticleSystem* sparks : m_objectParticle->getAllBelow<engine::ParticleSystem>(true)) {
        sparks->Clear();
        sparks->Play();
    }
    m_animationOpenBox->stop();
    m_animationOpenBox->play();
    MusicManager::PlayOneShotUI("winResult");
    // The first reward waits for the length of the box's first clip, so at least one clip has to
    // be set.
    co_await engine::seconds(m_animationOpenBox->clips.at(0)->length);
    // Rewards beyond the number of places are not revealed, though the player has them and
    // OnGetReward still lists them. Each place used needs an entry at the same index in
    // m_listReward.
    for (size_t i = 0; i < std::min(m_listDropItem.size(), m_listAnimation.size()); ++i) {
        engine::TweenAnimation& jump = *m_listAnimation[i];
        jump.object().setActive(true);
        jump.restart();
        m_listReward.at(i)->init(*m_listDropItem[i], "X{0}", false, std::shared_ptr<engine::Sprite>());
        MusicManager::PlayOneShotUI("getRewardClip");
        co_await engine::seconds(jump.duration);
    }
    // Reached after the last reward, or straight after the box if nothing was won.
    m_isLockSuccess = false;
}

void GameOverTurnBased::OnGetReward() {
    // The exchange comes last on purpose: a press while the reveal is running returns earlier and
    // does not use up the one press that counts.
    if (m_isLockSuccess || hasLeft || std::exchange(m_isLockClose, true)) return;
    std::string text = GameHelper::GetStrByCHS("恭喜您获得aa:");
    for (const auto& item : m_listDropItem)
        text += engine::str(GameHelper::GetStrByCHS(item->name), "x", item->Count(), "\n");
    GameHelper::ShowAlertTip(text);
    // The call goes by name, so "close" has to stay among the described METHODS above.
    callLater("close", 1);
}

void GameOverTurnBased::close() {
    // The delayed call and OnClose can both get here; the first one leaves, and OnGameOver is told
    // once.
    if (std::exchange(hasLeft, true)) return;
    cancelCalls();
    Panel::close();
    goto_menu();
}

void GameOverTurnBased::goto_menu() {
    game().OnGameOver(0);
}

}
