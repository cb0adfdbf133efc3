/*
 * Ties a hero's model, animator, materials, equipment and effects together in one component with
 * public fields. Several fields remember the last change, such as the scale and material flags, so
 * that a repeated call can return early. The turn-based part hangs on m_turnSkillID, which selects
 * the damage factor, the hurt frames and the effects, and on a hurt deadline against which the
 * flash of the model is timed. Most of the references may be unset, and many methods then do
 * nothing.
 */
#pragma once

#include "game/engine.h"
#include "game/presentation/animation/animation_key_frame.h"
#include "game/presentation/types.h"
#include "game/scenes/animation_turn_based_frame.h"

namespace engine {
class Animator;
class Material;
class ParticleSystem;
class Renderer;
class Shader;
class SkinnedMeshRenderer;
}

namespace game {

class AnimatorControl;
class CharacterControl;
class EquipModeInfo;
struct GameEvent;

// On the root of every hero's model, whose first child is the model proper. Turns the game's requests into
// animation and keeps the model's looks. Screens reach it by messages.
class PlayerModelController : public Component {
    DESCRIBED(PlayerModelController)
public:
    Ref<CharacterControl> charactorCtrl; // none in menus
    Ref<SceneObject> modelTrans;
    Ref<SceneObject> uiOpenningEffect;
    Ref<AnimatorControl> aniControl;
    float changeRunAniTime = 5;    // between two chances of another way to run
    int32_t changeRunAniProb = 60; // percent
    std::vector<Ref<SceneObject>> bossWeapons;
    Ref<EquipModeInfo> equipModeInfo;
    std::vector<AnimationKeyFrame> wingEffectKeyFrame;       // by hero number
    // Looked up with at() by GameDataManager::getCurrentRoleIndex(), so it needs an entry for each
    // hero who can enter the arena.
    std::vector<AnimationTurnBasedFrame> turnBasedHurtFrame; // by hero index
    // One list for each skill, for m_turnSkillID 0, 1 and 2 in that order. Entries may be null.
    std::vector<Ref<SceneObject>> m_listEffectTurnBasedSkill1, m_listEffectTurnBasedSkill2,
        m_listEffectTurnBasedSkill3;
    Ref<SceneObject> m_transfomBody;
    Ref<engine::SkinnedMeshRenderer> m_skinnedMeshRender;
    std::shared_ptr<engine::Material> m_materialOld, m_materialNew;
    // True while the animator's object is held at scale one. It keeps ResetPlayerModelScale from
    // writing a scale when there is nothing to undo.
    bool isResetPlayerModelScale = false;
    Vector3 startPlayerModelScale{1, 1, 1};
    Ref<SceneObject> policeLightEffect;
    std::shared_ptr<engine::Shader> m_shaderTurnBased;
    Ref<engine::Renderer> m_render;
    // Direction of the flash: true while alpha rises, false while it falls.
    bool m_isShaderUp = true;
    // m_FhurtTime is a moment on the DynamicData::RunTime clock, not a length. With speed 1 and
    // maximum 1, alpha needs one unit of time to rise and one to fall, so the duration of 2 holds
    // one full pulse.
    float m_FhurtTime = 0, m_FhurtDuration = 2, m_FhurtSpeed = 1, m_FhurtMax = 1;
    // Set once the turn-based shader is on m_render. Until then UpdateShader leaves the material
    // alone.
    bool m_isShaderSpecial = false;
    std::string m_stringHurtEffect = "hurtEffect";
    Ref<SceneObject> m_objectHurtEffect;
    int32_t m_roleID = -1;
    // The material choice last applied. It starts as false, so a first request for the old
    // material changes nothing on m_skinnedMeshRender.
    bool m_isNew = false;
    // Runs parallel to selectParticles: entry i is the original delay of particle system i, so
    // both must grow together.
    std::vector<float> startDelays;
    std::vector<Ref<engine::ParticleSystem>> selectParticles;
    std::vector<Ref<engine::Animator>> selectAnimators;
    bool isDriver = false;
    bool m_isLock = false; // no more animation events
    Ref<SceneObject> m_motor;
    float tempT = 0;
    float m_turnProgressCur = -1, m_turnProgressPre = -1;
    // Zero-based: 0 to 2 pick a skill. The frame and effect getters answer other values with an
    // empty list.
    int32_t m_turnSkillID = 0;
    std::vector<float> m_turnSkills; // damage of each turn-based skill, as a factor

    void init(Ref<CharacterControl> runner, bool isNpc, int32_t heroIndex);
    void Init(int32_t heroIndex);
    void getAnimatorCtrl();
    void AutoFit();
    void initDataSelf(int32_t heroIndex);
    void initEffectTurnBased(int32_t heroIndex);
    void initTransformBody();

    void OnAnimatorEvent(AnimatorEventType event, int32_t param = 0);
    void OnCharacterAcc(const engine::Value& sender, const GameEvent& evt);
    void Play(const std::string& state);
    void PlayRun();
    void PlayMechShow();
    void PlayRoleIdle();
    void PlayRoleFailAnim();
    void playSelectRoleAni(int32_t weaponId);
    Routine FixedSelectRoleAni(int32_t weaponId);
    void PlayUpgradeAnima();
    void PlaySelectAnima();
    void startDriver(int32_t rideIndex);
    void endDriver();
    void startDriverTiger();
    void stopDriverTiger();
    void playSlingShot(bool isShow);
    void startFlyByPet();
    void PlayMotorcycle();
    Routine PlayWingShowCoroutine();

    // As if it had begun so long ago.
    void PlayUIOpenningEffect(bool play, float time);
    void ShowPoliceLightEffect(bool show);
    void SetPlayerModelNormalScale();
    void ResetPlayerModelScale();
    void SetMaterial(bool isNew);
    void SetMaterialGame(bool isNew);
    void SetAnimatorSpeed(float speed);
    void activeBossWeaponsModel(bool active);
    void hidePhoneAndGun();
    void activeChildRender(Ref<SceneObject> trans, bool active);
    void PlayEffect(Ref<SceneObject> effect);
    void PutOnEquipInTutorial();
    void OnCGJump();
    void OnCGEnd();

    // Messages of the screens.
    void PlayUIAni(const std::string& state);
    void PlayChangeToPlane();
    void PlayChangeToPerson();
    void PlayWingShowAni(int32_t id);
    void PlayWingUpgrade();
    void playIdleAni(int32_t idleId);

    void SetShaderTurnbased();
    void OnHurtTurnBased();
    void UpdateShader();
    bool isChangeTurnBasedSkill(int32_t skillId);
    float GetTurnSkillMultiple();
    std::vector<AnimationTurnBasedFrameName> GetFrames();
    std::vector<std::string> GetFramesName();
    std::vector<Ref<SceneObject>> GetFramesEffect();
    bool isTurnSkill();
    void SetEffectTurnBasedFalse();
    int32_t GetRunType();

    // Static, as the search depends on the given object alone and needs no controller.
    static Ref<SceneObject> FindChildByName(Ref<SceneObject> trans, const std::string& name);
    std::vector<Ref<SceneObject>> FindChildrenObjectByTag(Ref<SceneObject> trans, const std::string& tag);
    Ref<SceneObject> FindChildObjectByTag(Ref<SceneObject> trans, const std::string& tag);
    // Its children "level1", "level2" …
    std::vector<Ref<SceneObject>> GetSkin(Ref<SceneObject> parent);
    bool CheckSelectAnim();

    // These accept their calls and do nothing. The PutOnEquipInGame overloads differ in parameter
    // types, so the type of a single argument, bool or int32_t, decides which one is chosen.
    void ShowWing(bool) {}
    void ShowWingEffect(bool) {}
    void ShowWingNormalEffect() {}
    void ShowWingBigEffect() {}
    void playTouch(const std::string&) {}
    void playSelectRoleAniByEquip(int32_t) {}
    void PutOnEquipInGame(bool) {}
    void PutOnEquipInGame(int32_t) {}
    void PutOnEquipInGame(int32_t, bool) {}
    void hideWaterParticle() {}

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onRemoved() override;
};

}
