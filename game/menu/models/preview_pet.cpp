/*
 * Keeps one pet model below this object and drives it with messages sent by name. init stores the
 * pet and its dress, then createModel replaces the old model and, if a new one loads, places it
 * and starts its idle motion. PreviewSkill calls PlaySkill when its own effect starts, and
 * EndSkill follows by timer.
 */
#include "game/menu/models/preview_pet.h"

#include "game/app/game_model_helper.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/menu/models/preview_skill.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(PreviewPet, Component,
         FIELDS(m_model, m_petID, m_rebornCount)
             METHODS(init, createModel, destroyModel, PlayerAnimation, PlaySkill, EndSkill))

void PreviewPet::init(int32_t petID, int32_t rebornCount) {
    m_petID = petID;
    m_rebornCount = rebornCount;
    createModel();
}

void PreviewPet::destroyModel() {
    engine::destroy(m_model);
    m_model = nullptr;
}

void PreviewPet::createModel() {
    destroyModel();
    if (m_petID == -1) return;
    GameModelHelper* pets = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
    m_model = pets ? pets->loadModle(m_petID).modelObj : nullptr;
    if (!m_model) return;
    TobrinMonoUtil::SetLayer(m_model, engine::layers::find("UI2"));
    m_model->setParent(&object(), false);
    m_model->setLocalScale(Vector3::one());
    m_model->setLocalPosition({});
    m_model->setLocalRotation({});
    PlayerAnimation();
}

void PreviewPet::PlayerAnimation() {
    // Rebuilds the skill's effect and leaves it stopped until PreviewSkill::PlayAnimation.
    if (const Ref<PreviewSkill> skill = PreviewSkill::instance) skill->initAnimation();
    if (!m_model) return;
    m_model->send("playIdleAni", 0);
    m_model->send("UpdatePetDressUI", m_rebornCount);
}

void PreviewPet::PlaySkill() {
    if (!m_model) return;
    m_model->send("PlayUIAni", "SkillStart");
    // A call still pending from an earlier start would end the new motion early: with starts at 0
    // and 1 second, the end must come at 2.6, not 1.6.
    cancelCalls("EndSkill");
    callLater("EndSkill", 1.6f);
}

void PreviewPet::EndSkill() {
    // The model may have been destroyed during the wait.
    if (m_model) m_model->send("PlayUIAni", "SkillEnd");
}

}
