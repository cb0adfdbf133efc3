/*
 * Changes how a hero's model looks, from effects, scale and materials to weapon parts and the red
 * flash of the turn-based arena. Most methods check the reference they need, then switch objects,
 * renderers or materials directly. The flash takes three steps: SetShaderTurnbased prepares the
 * material, OnHurtTurnBased sets a deadline, and UpdateShader, called once a frame, moves alpha
 * until that deadline passes. The skill getters change nothing and read m_turnSkillID, so it must
 * be set before they are asked.
 */
#include "game/scenes/player_model_controller.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character_control.h"
#include "game/scenes/equip_mode_info.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

// What a hero's model looks like: effects, materials, equipment, and the turn-based arena.
namespace game {

using engine::ParticleSystem;

// ---------------------------------------------------------------- effects

void PlayerModelController::PlayUIOpenningEffect(bool play, float time) {
    if (!uiOpenningEffect) return;
    uiOpenningEffect->setActive(play);
    if (!play) return;
    // Filled on the first call that plays, then kept, so parts added to the effect later are not
    // picked up. The delays are saved here because the loop below overwrites startDelay on the
    // particle systems themselves.
    if (selectParticles.empty() && selectAnimators.empty()) {
        for (ParticleSystem* particles : uiOpenningEffect->getAllBelow<ParticleSystem>(true)) {
            selectParticles.emplace_back(particles);
            startDelays.push_back(particles->startDelay);
        }
        for (engine::Animator* animator : uiOpenningEffect->getAllBelow<engine::Animator>(true))
            selectAnimators.emplace_back(animator);
    }
    for (size_t i = 0; i < selectParticles.size(); ++i) {
        ParticleSystem& particles = *selectParticles[i];
        particles.Stop(false);
        particles.Clear(false);
        // Starting from the saved delay keeps repeated calls from shortening it again and again.
        particles.startDelay = startDelays[i];
        // With a delay of 2, a time of 0.5 plays with 1.5 still to wait, while a time of 3 leaves
        // the system stopped and empty with its delay back at 2.
        if (time > startDelays[i]) continue;
        particles.startDelay -= time;
        particles.Play(false);
    }
    for (const Ref<engine::Animator>& animator : selectAnimators) {
        animator->advance(0);
        animator->advance(time);
    }
}

void PlayerModelController::ShowPoliceLightEffect(bool show) {
    if (policeLightEffect && policeLightEffect->activeSelf() != show) policeLightEffect->setActive(show);
}

void PlayerModelController::PlayEffect(Ref<SceneObject> effect) {
    if (!effect) return;
    // A null effect has been turned away above. The animators below the effect are rebound only
    // after this call.
    CharacterControl::PlayEffect(effect);
    for (engine::Animator* animator : effect->getAllBelow<engine::Animator>(true)) animator->rebind();
}

// Zero pauses and any other speed resumes. Particles do not take on the speed itself: 0.5 and 2
// both merely resume them. aniControl must be set before this is called.
void PlayerModelController::SetAnimatorSpeed(float speed) {
    aniControl->setSpeed(speed);
    for (ParticleSystem* particles : object().getAllBelow<ParticleSystem>(true)) {
        // Only paused systems are resumed, so one that had stopped by itself does not start again.
        if (speed != 0 && particles->isPaused()) particles->Play(false);
        if (speed == 0 && particles->isPlaying()) particles->Pause(false);
    }
    for (engine::Animator* animator : object().getAllBelow<engine::Animator>(true)) animator->speed = speed;
    // A static of Master, so this reaches beyond the one model.
    Master::particleMode = speed == 0 ? ParticleMode::Pause : ParticleMode::Play;
}

// ---------------------------------------------------------------- size and materials

void PlayerModelController::SetPlayerModelNormalScale() {
    // Returning when already at scale one makes repeated calls harmless, and the flag is raised
    // only if there is an animator to scale.
    if (isResetPlayerModelScale || !aniControl || !aniControl->animator) return;
    isResetPlayerModelScale = true;
    aniControl->animator->object().setLocalScale(Vector3::one());
}

void PlayerModelController::ResetPlayerModelScale() {
    if (!isResetPlayerModelScale) return;
    isResetPlayerModelScale = false;
    // The raised flag shows that an animator was there when the scale was changed. It must still
    // be there now.
    aniControl->animator->object().setLocalScale(startPlayerModelScale);
}

void PlayerModelController::SetMaterial(bool isNew) {
    if (!m_skinnedMeshRender || isNew == m_isNew) return;
    m_isNew = isNew;
    m_skinnedMeshRender->setMaterial(isNew ? m_materialNew : m_materialOld);
}

void PlayerModelController::SetMaterialGame(bool isNew) {
    const auto unlit = engine::Shader::find("Unlit/Texture");
    // Done before the early return, so m_render gets the unlit shader even when the material
    // choice is unchanged.
    if (m_render) m_render->material()->setShader(unlit);
    if (!m_skinnedMeshRender || isNew == m_isNew) return;
    m_isNew = isNew;
    if (isNew) {
        m_skinnedMeshRender->setMaterial(m_materialNew);
        return;
    }
    // Going back does not assign m_materialOld, as SetMaterial does. The renderer's present
    // material takes the unlit shader and the old texture, and keeps its own texture if there is
    // no old material.
    m_skinnedMeshRender->material()->setShader(unlit);
    if (m_materialOld) m_skinnedMeshRender->material()->setTexture(m_materialOld->texture());
}

// ---------------------------------------------------------------- parts

void PlayerModelController::activeBossWeaponsModel(bool active) {
    for (const Ref<SceneObject>& weapon : bossWeapons)
        if (weapon) weapon->setActive(active);
}

void PlayerModelController::hidePhoneAndGun() {
    // Only the first match in breadth-first order is hidden for each name, and a name that is not
    // found is passed over.
    for (const char* name : {"shouji", "qiang"})
        if (SceneObject* part = object().findBreadthFirst(name)) part->setActive(false);
}

void PlayerModelController::activeChildRender(Ref<SceneObject> trans, bool active) {
    // Only drawing is switched: the objects keep their active state.
    for (engine::Renderer* renderer : trans->getAllBelow<engine::Renderer>(true))
        renderer->setEnabled(active);
}

void PlayerModelController::PutOnEquipInTutorial() {
    if (!equipModeInfo || equipModeInfo->equip_Game.empty()) return;
    // The two lists are paired by index, so equip_Game needs at least as many entries as equip_UI.
    for (size_t i = 0; i < equipModeInfo->equip_UI.size(); ++i) {
        equipModeInfo->equip_UI[i].equip->setActive(false);
        equipModeInfo->equip_Game.at(i).equip->setActive(true);
    }
    // equipId is a bit mask here: a front part with id 3 gives 1 << 3, which is 8. Only the first
    // game part is recorded.
    PlayerControl::Instance()->equipId = 1 << equipModeInfo->equip_Game.front().equipId;
}

bool PlayerModelController::CheckSelectAnim() {
    // What remains above Equip_Start is a bit mask of parts. A remainder of 5, binary 101, matches
    // a part with equipId 0 or 2; zero or less means no weapon.
    const int32_t weapons =
        GameDataManager::getVali(G_DataType::Weapon_Id) - static_cast<int32_t>(ItemIDCustom::Equip_Start);
    if (weapons <= 0 || !equipModeInfo) return false;
    for (const EquipInfo& part : equipModeInfo->equip_UI)
        if (weapons & 1 << part.equipId) return true;
    return false;
}

Ref<SceneObject> PlayerModelController::FindChildByName(Ref<SceneObject> trans, const std::string& name) {
    return trans->findBreadthFirst(name, true);
}

std::vector<Ref<SceneObject>> PlayerModelController::FindChildrenObjectByTag(Ref<SceneObject> trans,
                                                                             const std::string& tag) {
    std::vector<SceneObject*> all{trans};
    std::vector<Ref<SceneObject>> found;
    // The list serves as the queue of a breadth-first walk and grows while it is read. The index
    // stays valid when push_back reallocates, where an iterator would not. The starting object is
    // tested too and must not be null.
    for (size_t i = 0; i < all.size(); ++i) {
        if (all[i]->tag() == tag) found.emplace_back(all[i]);
        for (SceneObject* child : all[i]->children()) all.push_back(child);
    }
    return found;
}

Ref<SceneObject> PlayerModelController::FindChildObjectByTag(Ref<SceneObject> trans, const std::string& tag) {
    const std::vector<Ref<SceneObject>> found = FindChildrenObjectByTag(trans, tag);
    // The match nearest to trans wins, possibly trans itself. The whole tree is walked even if the
    // first object matches.
    return found.empty() ? nullptr : found.front();
}

std::vector<Ref<SceneObject>> PlayerModelController::GetSkin(Ref<SceneObject> parent) {
    std::vector<Ref<SceneObject>> found;
    // The count found so far gives the next number, so the search ends at the first gap: with
    // level1, level2 and level4, two are returned.
    while (SceneObject* skin = parent->child(engine::str("level", found.size() + 1)))
        found.emplace_back(skin);
    return found;
}

// ---------------------------------------------------------------- the turn-based arena

void PlayerModelController::SetShaderTurnbased() {
    if (!m_render || !m_shaderTurnBased) return;
    m_render->material()->setShader(m_shaderTurnBased);
    // Red with alpha 0, the resting state from which UpdateShader starts.
    m_render->material()->setColor({1, 0, 0, 0});
    m_isShaderSpecial = true;
}

void PlayerModelController::OnHurtTurnBased() {
    // A new hit moves the deadline and does not add to it: with a duration of 2, hits at 10 and 11
    // end the flash at 13. This happens even without a hurt effect object.
    m_FhurtTime = DynamicData::RunTime() + m_FhurtDuration;
    if (!m_objectHurtEffect) return;
    m_objectHurtEffect->setActive(true);
    CharacterControl::PlayEffect(m_objectHurtEffect);
}

void PlayerModelController::UpdateShader() {
    if (!m_isShaderSpecial || !m_render) return;
    engine::Material& material = *m_render->material();
    float alpha = material.color().a;
    if (DynamicData::RunTime() < m_FhurtTime) {
        alpha += (m_isShaderUp ? 1 : -1) * m_FhurtSpeed * engine::frame::delta();
        // Alpha bounces between 0 and the maximum. Rising from 0.9 by a step of 0.25 gives 1.15,
        // which turns the direction and is clamped to 1; the next such step gives 0.75.
        if (alpha >= m_FhurtMax) m_isShaderUp = false;
        if (alpha <= 0) m_isShaderUp = true;
        alpha = engine::clamp(alpha, 0.0f, m_FhurtMax);
    } else if (alpha != 0) {
        // Past the deadline alpha is cleared once. Later frames find it at 0 and return without
        // writing the colour.
        alpha = 0;
    } else {
        return;
    }
    material.setColor(material.color().withAlpha(alpha));
}

bool PlayerModelController::isTurnSkill() {
    return aniControl && aniControl->animator && aniControl->animator->hasTag("TurnSkill");
}

// Another skill may break off the present one, the plain attack may not.
bool PlayerModelController::isChangeTurnBasedSkill(int32_t skillId) {
    // A present id outside 0 to 2 counts as no skill, so any request passes. While a skill state
    // plays, 1 may give way to 2, but neither to 1 again nor to 0.
    if (m_turnSkillID < 0 || m_turnSkillID > 2) return true;
    return !isTurnSkill() || (skillId != 0 && (m_turnSkillID == 0 || skillId != m_turnSkillID));
}

float PlayerModelController::GetTurnSkillMultiple() {
    // A negative id turns into a huge index, so at() throws for it as for any id past the end.
    return m_turnSkills.at(static_cast<size_t>(m_turnSkillID));
}

std::vector<AnimationTurnBasedFrameName> PlayerModelController::GetFrames() {
    // The hero is looked up before the skill, so the role index must be valid even when the skill
    // id leads to an empty list.
    const AnimationTurnBasedFrame& hero =
        turnBasedHurtFrame.at(static_cast<size_t>(GameDataManager::getCurrentRoleIndex()));
    switch (m_turnSkillID) {
    case 0:
        return hero.framesSkill1;
    case 1:
        return hero.framesSkill2;
    case 2:
        return hero.framesSkill3;
    default:
        return {};
    }
}

std::vector<std::string> PlayerModelController::GetFramesName() {
    const AnimationTurnBasedFrame& hero =
        turnBasedHurtFrame.at(static_cast<size_t>(GameDataManager::getCurrentRoleIndex()));
    switch (m_turnSkillID) {
    case 0:
        return hero.frameName1;
    case 1:
        return hero.frameName2;
    case 2:
        return hero.frameName3;
    default:
        return {};
    }
}

std::vector<Ref<SceneObject>> PlayerModelController::GetFramesEffect() {
    // These lists belong to this model, so unlike the frame getters no hero index is involved.
    switch (m_turnSkillID) {
    case 0:
        return m_listEffectTurnBasedSkill1;
    case 1:
        return m_listEffectTurnBasedSkill2;
    case 2:
        return m_listEffectTurnBasedSkill3;
    default:
        return {};
    }
}

void PlayerModelController::SetEffectTurnBasedFalse() {
    // All three lists are cleared whatever the present skill is, so effects left on by an earlier
    // skill go too. Looping over pointers avoids copying the lists.
    for (const auto* list :
         {&m_listEffectTurnBasedSkill1, &m_listEffectTurnBasedSkill2, &m_listEffectTurnBasedSkill3})
        for (const Ref<SceneObject>& effect : *list)
            if (effect) effect->setActive(false);
}

}
