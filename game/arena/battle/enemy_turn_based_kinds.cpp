/*
 * Adapts the turn-based enemy to three special ones: a box that opens on death, one that shows the
 * hero's weapon, and the arena's opponent with numbers from TurnBasedData. The overrides lean on
 * the base class and add their part around its call. Base initData ends in the virtual
 * initDataForNext, so a derived reset runs before the rest of the derived initData. The same reset
 * also runs on disabling, so it must cope with managers that are already gone.
 */
#include "game/arena/battle/enemy_turn_based.h"
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/enemies/enemy_clips.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/scenes/player_model_controller.h"
#include "game/ui/panels/image_util.h"

#include "engine/animation/animator.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(EnemyTurnBasedBox, EnemyTurnBased,
         FIELDS(m_animator, m_spriteType, m_stringCoin, m_stringDiomand, m_stringEnergy))
DESCRIBE(EnemyTurnBasedEquipment, EnemyTurnBased, FIELDS(m_modelHelper))
DESCRIBE(EnemyTurnBasedVS, EnemyTurnBased, FIELDS(m_modelHelper, _playerControl))

// ---------------------------------------------------------------- a box

void EnemyTurnBasedBox::SetAnimation(const Clips& clips) {
    // The base may return early, for instance when animationDead is empty, and the box still
    // opens. The check goes by address, as in the base, so it needs the member list itself.
    EnemyTurnBased::SetAnimation(clips);
    if (&clips != &animationDead || !m_animator) return;
    m_animator->object().setActive(true);
    m_animator->playAgain();
}

void EnemyTurnBasedBox::initDataForNext() {
    EnemyTurnBased::initDataForNext();
    // Hidden until SetAnimation is given the death clips.
    if (m_animator) m_animator->object().setActive(false);
}

void EnemyTurnBasedBox::initData(EnemyTurnBasedControl& placer) {
    EnemyTurnBased::initData(placer);
    // Without a drop the sprite stays as it was.
    if (m_dropType == TypeEnemyTurnBasedDrop::None || !m_spriteType) return;
    m_spriteType->sprite =
        ImageUtil::GetSprite(m_dropType == TypeEnemyTurnBasedDrop::怒气   ? m_stringDiomand
                             : m_dropType == TypeEnemyTurnBasedDrop::金币 ? m_stringCoin
                                                                          : m_stringEnergy);
}

// Standing, a box skips the base's Idle, so a finished clip isn't followed by another. The second
// check matters for a box without a clip player, which the base would send to Recycle at once;
// here it stays Dead.
void EnemyTurnBasedBox::UpdateLogic() {
    if (m_state == TypeEnemyTurnBasedState::Stand) return;
    // Without a clip it has nothing to open.
    if (m_state == TypeEnemyTurnBasedState::Dead && !m_animationClip) return;
    EnemyTurnBased::UpdateLogic();
}

// ---------------------------------------------------------------- the hero's weapon

void EnemyTurnBasedEquipment::initDataForNext() {
    EnemyTurnBased::initDataForNext();
    // Each link may be null, for instance when the run's display is gone; then the model keeps
    // what it shows.
    const auto hero = GameRunUI::instance ? GameRunUI::instance->m_roleAttr() : nullptr;
    const auto weapon = hero ? hero->equipmentConfig() : nullptr;
    if (!m_modelHelper || !weapon) return;
    m_modelHelper->init(nullptr, false, 0, true);
    m_modelHelper->init(weapon->Iitem(), false,
                        std::min(GameDataManager::getVali(G_DataType::Skin_Index, 1) + 1, 1), true);
}

// ---------------------------------------------------------------- the arena's opponent

void EnemyTurnBasedVS::initDataForNext() {
    EnemyTurnBased::initDataForNext();
    if (!m_modelHelper || !ItemManager::instance) return; // the game closes
    m_modelHelper->init(nullptr, false, 0, true);
    constexpr int32_t anybody = 102; // before the first match-up
    const int32_t hero = TurnBasedData::s_itemIDVS();
    m_modelHelper->init(hero > 0 ? hero : anybody, false, false, -1);
}

void EnemyTurnBasedVS::initData(EnemyTurnBasedControl& placer) {
    EnemyTurnBased::initData(placer);
    // These must follow the base call, which has just written the placer's values to the same
    // fields. initHP runs a second time so that level and bar fit the new health too; cooldown,
    // drop and enemyID remain the placer's.
    m_attack = static_cast<float>(TurnBasedData::s_attack);
    m_damageAdd = static_cast<float>(TurnBasedData::s_defense);
    initHP(static_cast<float>(TurnBasedData::s_enmeyHP));
}

void EnemyTurnBasedVS::OnHurt(float damage, int32_t skillID) {
    EnemyTurnBased::OnHurt(damage, skillID);
    // Looked up at the first blow and then kept, so the shader is set once for each controller
    // found.
    if (!_playerControl) {
        _playerControl = object().getBelow<PlayerModelController>();
        if (_playerControl) _playerControl->SetShaderTurnbased();
    }
    if (_playerControl) _playerControl->OnHurtTurnBased();
}

}
