/*
 * Labels the two main buttons of a level's result and decides when they change places. init reads
 * the original labels from the buttons once, and Refresh writes them back translated, either in
 * place or swapped. Refresh overwrites the very texts init reads, so init has to come first. The
 * swap needs a won level that the network parameters have chosen; UIGameResult asks the same
 * question through isPush, so that a press does what the label says.
 */
#include "game/hud/results/ui_game_result_button_helper.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/levels/rules/model_level_manager.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIGameResultButtonHelper, void,
         FIELDS(m_isInit, m_textFirst, m_stringFirst, m_textSecond, _stringSecond, m_stringSpecial)
             METHODS(init, Refresh, m_stringSecond, isPush, m_isPushButton, s_isShowPackage))

constexpr int32_t specialLevel = 40, lastFreeLevel = 2;

void UIGameResultButtonHelper::init() {
    // A later call must not read again: after a Refresh the texts may be swapped or translated and
    // no longer serve as originals.
    if (!m_isInit) return;
    m_isInit = false;
    m_stringFirst = m_textFirst->text;
    _stringSecond = m_textSecond->text;
}

std::string UIGameResultButtonHelper::m_stringSecond() const {
    // Level 40 has its own second label; without a level row the usual one is used.
    const LevelRow level = ModelLevelManager::instance().getModelLevelMessage();
    return level && level->levelID == specialLevel ? m_stringSpecial : _stringSecond;
}

void UIGameResultButtonHelper::Refresh(bool isSuccess) const {
    // Both lines start from the stored originals, so repeated calls don't swap back and forth.
    const bool isTurned = isSuccess && m_isPushButton();
    m_textFirst->text = GameHelper::GetStrByCHS(isTurned ? m_stringSecond() : m_stringFirst);
    m_textSecond->text = GameHelper::GetStrByCHS(isTurned ? m_stringFirst : m_stringSecond());
}

bool UIGameResultButtonHelper::s_isShowPackage() {
    return ButtonPayConfig::s_isGlobalOpen() || GameHelper::GetIntParamNet("PackageGameShow", 0) == 1;
}

bool UIGameResultButtonHelper::m_isPushButton() {
    const int32_t level = ModelLevelManager::instance().CurLevelID();
    // Levels 1 and 2 never swap, whatever the parameter lists.
    if (level <= lastFreeLevel || !s_isShowPackage()) return false;
    const auto chosen = engine::split(GameHelper::GetStringParamNet("UIGameResultButtonPush", ""), ",");
    // Whole entries are compared, so with "3,12" levels 3 and 12 are chosen but 31 isn't. An empty
    // parameter chooses none.
    return std::find(chosen.begin(), chosen.end(), engine::str(level)) != chosen.end();
}

}
