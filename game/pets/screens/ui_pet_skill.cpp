#include "game/pets/screens/ui_pet_skill.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/menu/models/preview_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/screens/pet_skill_values.h"
#include "game/presentation/sound/music_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPetSkill, ItemScreen,
         FIELDS(m_payData, m_skill, m_preview, m_textName, m_textDescription, m_textPetName, m_textCDTime,
                m_textDuraTime, m_objectMin, m_objectMax, m_buttonPay, m_stringUnlock, m_stringQuickReborned,
                m_stringQuickUpgrade, m_stringUpgradeMax) METHODS(Show, GetLanByKey, OnClickUnlock, OnClose))

namespace {

constexpr int32_t position = -3, logPage = 10009;

}

void UIPetSkill::Show(const std::shared_ptr<PetAttribute>& pet, int32_t skillId) {
    open(1000);
    instance->init(pet, skillId);
}

void UIPetSkill::init(const std::shared_ptr<PetAttribute>& pet, int32_t skillId) {
    m_payData = pet;
    m_skill = SkillConfigManager::getSkill(skillId);
    m_preview->init(-1, -1, pet->m_Config->m_PetId, GameHelper::getRebornCount(*pet), -1, false, false,
                    false);
    MusicManager::PlaySkillSound(m_skill->itemID - 150);
    Refresh();
}

void UIPetSkill::onLevel(int32_t itemID) {
    if (m_payData && itemID == m_payData->m_Config->m_PetId) Refresh();
}

std::string UIPetSkill::GetLanByKey(const std::string& key) {
    return GameHelper::GetStrByKey(key);
}

// ---------------------------------------------------------------- what it shows

void UIPetSkill::Refresh() {
    m_textName->text = GameHelper::GetStrByCHS(m_skill->Iitem()->name);
    m_textDescription->text = GameHelper::GetSentencesByCHS(m_skill->Iitem()->description);
    const bool isOwned = m_payData->isGet();
    if (isOwned) {
        const PetSkillValues values(*m_payData);
        m_textCDTime->text = GetLanByKey("KeyCdTime") + ":" + values.rest();
        m_textDuraTime->text =
            GetLanByKey(values.reachKey()) + (values.isDuration() ? "" : ":") + values.reach();
    } else {
        RefreshRange();
    }
    m_textPetName->text = ofStage(m_payData->Iitem()->name, 0);
    m_textDescription->object().setActive(!isOwned);
    show(m_objectMin, isOwned);
    show(m_objectMax, isOwned);
    RefreshButton();
}

// From the first level to the last.
void UIPetSkill::RefreshRange() {
    const int32_t top = m_payData->GetAllLevelCount();
    const bool isDistance = m_payData->m_Config->m_PetId < 36;
    const std::string rest = GetLanByKey("KeyCdTime"), seconds = GetLanByKey("KeySecond");
    const std::string reach = GetLanByKey(isDistance ? "PetSkillDistanceText" : "PetSkillDurationText");
    m_textDuraTime->text =
        isDistance ? engine::str(reach, "：", m_skill->getDistanceByLevel(1), GetLanByKey("KeyMeter"), " →",
                                 reach, " ：", m_skill->getDistanceByLevel(top), GetLanByKey("KeyMeter"))
                   : engine::str(reach, "：", m_skill->getDurationByLevel(1), seconds, " →", reach, ":",
                                 m_skill->getDurationByLevel(top), seconds);
    m_textCDTime->text = engine::str(rest, "：", m_skill->getCDTimeByLevel(1), seconds, " →", rest, " ：",
                                     m_skill->getCDTimeByLevel(top), seconds);
}

void UIPetSkill::RefreshButton() {
    const PetConfig& row = *m_payData->m_Config;
    if (!m_payData->isGet())
        m_buttonPay->init(row.unlockPayConfigId, always(), m_stringUnlock, "", TypeButtonPay::Unlock, 0);
    else if (GameHelper::isRebornMax(*m_payData))
        m_buttonPay->init(row.quickPayItemId, belowTop(m_payData), m_stringQuickUpgrade, m_stringUpgradeMax,
                          TypeButtonPay::QuickUpgrade, 0);
    else
        m_buttonPay->init(row.quickEvolutionPayConfig, always(), m_stringQuickReborned, "",
                          TypeButtonPay::QuickReborn, 0);
}

// ---------------------------------------------------------------- what the player can do

void UIPetSkill::OnClickUnlock() {
    if (!m_payData->isGet())
        return GameHelper::dealPay(m_payData, DealReason::Unlock, {this, [this](bool) { OnClose(); }},
                                   position, logPage);
    if (GameHelper::isMaxLevel(*m_payData)) return OnClose();
    GameHelper::dealPay(m_payData, DealReason::QuickUpgrade, {}, position, logPage);
}

void UIPetSkill::OnClose() {
    close();
    MusicManager::StopUIAudio();
}

}
