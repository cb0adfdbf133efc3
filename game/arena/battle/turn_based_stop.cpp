/*
 * Halts the runner twice on his way to a turn-based fight: first at distanceTips before the stop,
 * for a short pause with tips, then at the stop itself, where the enemy is made. onFrame drives it
 * all: CheckPause clears m_isPlayerStop when the pause is over, and only then can the second halt
 * lead to StartFight. From there `instance` names the fight under way, until the enemy's death
 * callback reaches continueGame or the countdown in CheckTime opens the resurrection screen.
 * isHolding_ remembers that the runner is held, so that onDisabled can release him if the stop
 * goes away early.
 */
#include "game/arena/battle/turn_based_stop.h"

#include "game/arena/battle/enemy_turn_based.h"
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/screens/game_over_turn_based.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/run/game_run_tips_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/skills/skill_control.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"

#include <algorithm>

namespace game {

DESCRIBE(TurnBasedStop, Component,
         FIELDS(distanceTips, distanceStopTime, overTime, isHeal, isOver, m_isShowTips, m_distanceTime,
                m_isDistanceStop, m_isPlayerStop, m_isCountDown, m_overTime, enemyList, m_enemyControl,
                m_wave) METHODS(ResumeTime, continueGame, showTips, callback_enemyDead))

namespace {

// Level with the point, however far he came in this frame.
bool halt(PlayerControl& player, Vector3 point) {
    SceneObject& runner = *player.trans;
    // Positive while the point still lies in front of him. With the point at 50 and the runner at
    // 50.4 along his way it is -0.4, and the step below sets him back to 50. Only the distance
    // along his direction is corrected; an offset to the side stays.
    const float ahead = dot(runner.forward(), point - runner.position());
    if (ahead > 0) return false;
    runner.setPosition(runner.position() + runner.forward() * ahead);
    if (player.characterState) player.characterState->StopAcc();
    if (player.skillControl) player.skillControl->EndFly();
    player.StopRunTurnBased();
    stand(player, true);
    return true;
}

Ref<Healthy> health(const PlayerControl& player) {
    return player.character ? player.character->healthy : nullptr;
}

}

void TurnBasedStop::onEnabled() {
    // True here means that no fight may start yet; CheckPause clears it once the pause is done.
    m_isPlayerStop = true;
    m_isCountDown = m_isShowTips = m_isDistanceStop = false;
    m_wave = -1;
    enemyList.clear();
}

void TurnBasedStop::onDisabled() {
    if (instance == this) instance = nullptr;
    // He also stands still during the pause for tips, before isHolding_ is ever set, so that case
    // has to be released too.
    const bool isPausing = m_isShowTips && !m_isDistanceStop;
    const Ref<PlayerControl> player = PlayerControl::instance;
    // The exchange comes first in the condition so that the hold is cleared on each path, even
    // when there is no player.
    if ((!std::exchange(isHolding_, false) && !isPausing) || !player) return;
    player->isDefendEnemyStop = false;
    if (!Master::IsGameRun()) return;
    player->ResetRun(); // he was carried away
    stand(*player, false);
    if (display_) display_->HideStart();
}

void TurnBasedStop::onFrame() {
    if (instance == this) ShowHealth(); // the last blow too
    if (!Master::IsGameRun()) return;
    PlayerControl& player = *PlayerControl::Instance();
    CheckPause(player);
    CheckTime();
    // CheckTime may just have ended the run by running out of time, and a fight mustn't start
    // after that.
    if (!Master::IsGameRun()) return;
    if (!m_isPlayerStop && halt(player, object().position())) StartFight(player);
}

void TurnBasedStop::CheckPause(PlayerControl& player) {
    if (!m_isShowTips) {
        // With distanceTips at 10 and the stop at 100 along his way, he is halted at 90. This
        // happens once, as m_isShowTips keeps later frames out.
        if (!halt(player, object().position() - player.trans->forward() * distanceTips)) return;
        m_isShowTips = true;
        m_distanceTime = DynamicData::RunTime() + distanceStopTime;
        if (const auto display = GameRunTurnBased::Find(); display && distanceTips > 0)
            display->game_showTips();
    }
    // Passes once only, when the clock reaches m_distanceTime. Without a distance there is no
    // wait, and the same frame goes straight on.
    if (m_isDistanceStop || (distanceTips > 0 && DynamicData::RunTime() < m_distanceTime)) return;
    m_isPlayerStop = false;
    m_isDistanceStop = true;
    // Without a distance the pause was at the stop itself, so he isn't set running again before
    // the fight.
    if (distanceTips <= 0) return;
    player.ResetRun();
    stand(player, false);
}

void TurnBasedStop::CheckTime() {
    const auto isFighting = [](const Ref<EnemyTurnBased>& enemy) {
        return enemy && enemy->m_state != EnemyTurnBased::TypeEnemyTurnBasedState::Dead &&
               enemy->m_state != EnemyTurnBased::TypeEnemyTurnBasedState::Recycle;
    };
    // Time that runs out counts only while an enemy still fights. One that is dead or recycled but
    // still listed can't cost the hero his life.
    if (!m_isCountDown || m_overTime > DynamicData::RunTime() || std::ranges::none_of(enemyList, isFighting))
        return;
    m_isCountDown = false;
    // The state changes before the screen shows, which makes the second check in onFrame end that
    // frame.
    Master::SetState(GameState::Die);
    UIResurrection::Show();
}

void TurnBasedStop::ResumeTime() {
    m_isCountDown = true;
    // Gives the whole time again, not the rest of it: at 42 on the run's clock with an overTime of
    // 30, the fight ends at 72. The display gets the same moment, so both count towards one end.
    m_overTime = DynamicData::RunTime() + overTime;
    if (display_) display_->m_timeFinal = m_overTime;
}

// ---------------------------------------------------------------- the fight

void TurnBasedStop::StartFight(PlayerControl& player) {
    m_isPlayerStop = true;
    instance = this;
    player.isDefendEnemyStop = isHolding_ = true;
    m_enemyControl = object().parent()->getBelow<EnemyTurnBasedControl>();
    const auto enemy = m_enemyControl ? m_enemyControl->CreateInstanceEnemy() : nullptr;
    if (!enemy) {
        engine::logError(engine::str("nobody to fight at ", object().parent()->name()));
        // With nobody to fight, the stop counts as won, so the runner isn't left standing and a
        // final stop still ends the level.
        return continueGame();
    }
    enemyList.push_back(enemy);
    // The callback is in place before the enemy is set to attack, so its death can't go unnoticed.
    enemy->initCallback({this, &TurnBasedStop::callback_enemyDead});
    enemy->SetState(EnemyTurnBased::TypeEnemyTurnBasedState::Attack);
    enemy->setEnemyActived(true);
    ShowFight(*enemy);
    // Comes after ShowFight, which finds display_; before that there would be nobody to tell the
    // end time.
    ResumeTime();
}

// The drop is shown before continueGame, which hides the fight's display.
void TurnBasedStop::callback_enemyDead(Ref<EnemyTurnBased> enemy) {
    std::erase(enemyList, enemy);
    if (display_ && enemy) display_->addEnemyDieDrop(enemy->m_dropType, enemy->m_dropCount);
    if (enemyList.empty()) continueGame();
}

void TurnBasedStop::continueGame() {
    instance = nullptr;
    m_isCountDown = false;
    if (display_) display_->HideStart();
    if (isOver) {
        // The level ends here with isHolding_ still set, so onDisabled is what lifts
        // isDefendEnemyStop later.
        Master::SetState(GameState::LevelComplete);
        return GameOverTurnBased::Show(true);
    }
    if (display_) display_->game_showSuccess();
    PlayerControl& player = *PlayerControl::Instance();
    player.ResetRun();
    player.isDefendEnemyStop = isHolding_ = false;
    if (runningLevel::isRunAfter()) return;
    stand(player, false);
    const auto points = health(player);
    if (!isHeal || !points) return;
    points->initHealthy();
    if (display_) display_->ShowInfoPlayer(static_cast<float>(points->HealthyValue()));
}

// ---------------------------------------------------------------- its display

void TurnBasedStop::ShowFight(EnemyTurnBased& enemy) {
    display_ = GameRunTurnBased::Find();
    // The starting values are noted even without a display, since ShowHealth finds each change by
    // comparing with them.
    shownEnemy_ = enemy.m_HP;
    const auto points = health(*PlayerControl::Instance());
    shownPlayer_ = points ? static_cast<float>(points->HealthyValue()) : 0;
    if (!display_) return;
    m_wave = display_->getWave() + 1;
    // The total shown never falls below the current wave: in wave 4 with m_waveMax at 3, it is 4.
    display_->ShowStart(overTime, static_cast<float>(enemy.getHPMAX()), std::max(m_wave, display_->m_waveMax),
                        enemy.uiOneButton, m_wave);
    display_->ShowInfoEnemy(enemy.m_HP, enemy.m_isAttack ? enemy.m_attack : 0);
    display_->ShowInfoPlayer(shownPlayer_);
}

void TurnBasedStop::ShowHealth() {
    const auto points = health(*PlayerControl::Instance());
    if (!display_ || !points || enemyList.empty() || !enemyList.front()) return;
    const EnemyTurnBased& enemy = *enemyList.front();
    // Places a number on the screen over a point in the world. Without a tips object or camera the
    // number is left out, but the caller still brings its health display up to date.
    const auto number = [](Vector3 where, void (GameRunTipsUI::*show)(int32_t, float, float, float),
                           float lost) {
        const auto tips = GameRunUI::instance->object().getBelow<GameRunTipsUI>();
        const engine::Camera* camera = engine::Camera::main();
        if (!tips || !camera) return;
        const Vector3 place = camera->worldToScreen(where);
        (*tips.*show)(engine::toInt(lost), place.x, place.y, place.z);
    };
    // The difference is negative for a loss: from 100 down to 80 gives -20. A rise in the enemy's
    // health updates the display without a number.
    if (const float left = enemy.m_HP; left != shownEnemy_) {
        if (left < shownEnemy_)
            number(enemy.object().position() + Vector3::up() * 2, &GameRunTipsUI::ShowNumberEnemyTurnBased,
                   left - shownEnemy_);
        shownEnemy_ = left;
        // Rounded up, so that an enemy with 0.4 left shows 1 and not 0. shownEnemy_ keeps the
        // exact value for the next comparison.
        display_->ShowInfoEnemy(std::ceil(left), enemy.m_attack);
    }
    if (const auto left = static_cast<float>(points->HealthyValue()); left != shownPlayer_) {
        if (left < shownPlayer_) display_->PlayHurtEffect();
        const SceneObject& hero = *PlayerControl::Instance()->trans; // the enemy stands behind his head
        // The hero gets a number for a gain as well as for a loss, each in its own style.
        number(hero.position() + hero.right() * 1.5f + Vector3::up(),
               left < shownPlayer_ ? &GameRunTipsUI::ShowNumberEnemy
                                   : &GameRunTipsUI::ShowNumberPlayerTurnBased,
               left - shownPlayer_);
        shownPlayer_ = left;
        display_->ShowInfoPlayer(left);
    }
}

}
