/*
 * Registers the player for the arena with a drawn name and a chosen portrait. Show sends a
 * registered player straight on to the lobby; otherwise init selects the first portrait and draws
 * a name. Cards report a tap to OnSelectIndex through the panel's static instance, and the panel
 * then sets up all cards again from m_index. OnClickRegistered stores both choices in
 * TurnBasedData and opens the lobby.
 */
#include "game/arena/screens/ui_turn_based_registered.h"

#include "game/arena/screens/turn_based_data.h"
#include "game/arena/screens/ui_turn_based_arena.h"
#include "game/core/helper/game_helper.h"
#include "game/ui/panels/card_list.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UITurnBasedRegisteredCard, Component,
         FIELDS(m_textName, m_objectName, m_imageRole, m_listSprite, m_objectZoom, m_FzoomMin, m_FzoomMax,
                m_listImageSelected, m_spriteForegroundSelected, m_spriteForeground, m_index,
                m_listStringName, m_isSelect) METHODS(init, Refresh, OnClickSelect))
DESCRIBE(UITurnBasedRegistered, AutoFitLanguage,
         FIELDS(m_inputFieldName, m_listCard, m_FoffsetX, m_index, m_stringName)
             METHODS(Show, init, Refresh, OnClickRandomName, OnClickPrevious, OnClickNext, OnSelectIndex,
                     OnClickRegistered, OnClose))

// ---------------------------------------------------------------- a portrait

void UITurnBasedRegisteredCard::init(bool isSelect, int32_t index) {
    m_isSelect = isSelect;
    m_index = index;
    Refresh();
}

void UITurnBasedRegisteredCard::Refresh() {
    // at() throws if the index is too high, so the name and sprite lists must be as long as the
    // number of icons in TurnBasedData, which sets how many cards there are.
    const auto place = static_cast<size_t>(m_index);
    m_objectName->setActive(m_isSelect);
    m_objectZoom->setLocalScale(Vector3::one() * (m_isSelect ? m_FzoomMax : m_FzoomMin));
    m_textName->text = GameHelper::GetStrByCHS(m_listStringName.at(place));
    GameHelper::SetSpriteCustom(m_imageRole, m_listSprite.at(place));
    for (const auto& frame : m_listImageSelected)
        GameHelper::SetSpriteCustom(frame, m_isSelect ? m_spriteForegroundSelected : m_spriteForeground);
}

void UITurnBasedRegisteredCard::OnClickSelect() {
    UITurnBasedRegistered::instance->OnSelectIndex(m_index);
}

// ---------------------------------------------------------------- the screen

void UITurnBasedRegistered::Show() {
    if (TurnBasedData::s_isRegistered()) return UITurnBasedArena::Show();
    open();
    instance->init();
}

void UITurnBasedRegistered::init() {
    // Has to come before OnClickRandomName, which ends in Refresh and marks the card at m_index.
    m_index = 0;
    OnClickRandomName();
}

void UITurnBasedRegistered::OnClickRandomName() {
    m_stringName = TurnBasedData::s_stringRandomDefaultName();
    Refresh();
}

void UITurnBasedRegistered::Refresh() {
    m_inputFieldName->text = m_stringName;
    copyCards(m_listCard, TurnBasedData::s_stringDefaultIcon.size(), {m_FoffsetX, 0, 0});
    // Comparing with m_index leaves at most one card selected and resets the one chosen before.
    for (int32_t i = 0; i < count(); ++i) m_listCard[static_cast<size_t>(i)]->init(i == m_index, i);
}

void UITurnBasedRegistered::OnClickPrevious() {
    // Wraps at both ends: with 4 cards, going back from 0 leads to 3, and OnClickNext leads from 3
    // to 0.
    OnSelectIndex(m_index == 0 ? count() - 1 : m_index - 1);
}
void UITurnBasedRegistered::OnClickNext() {
    OnSelectIndex(m_index == count() - 1 ? 0 : m_index + 1);
}
void UITurnBasedRegistered::OnSelectIndex(int32_t index) {
    m_index = index;
    Refresh();
}

void UITurnBasedRegistered::OnClickRegistered() {
    if (TurnBasedData::s_isRegistered()) return; // and on the way to the lobby
    if (m_stringName.empty()) return GameHelper::ShowAlertTip("名称不能为空!");
    TurnBasedData::setS_name(m_stringName);
    // Stored counting from 1: the card at index 2 is saved as "3", and UITurnBasedVS appends that
    // to its portrait prefix.
    TurnBasedData::setS_stringBigImage(engine::str(m_index + 1));
    close();
    UITurnBasedArena::Show();
}

}
