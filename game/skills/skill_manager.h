#pragma once

#include "game/engine.h"
#include "game/skills/types.h"

namespace engine {
class Camera;
}

namespace game {

class CharacterControl;
class PlayerControl;
class Skill;
class SkillV2;

// Behind the skill and prop buttons of a run: says whether a skill may fire now, and fires it. Answers in
// words are "OK" or the reason why not.
class SkillManager : public Component {
    DESCRIBED(SkillManager)
public:
    static inline Ref<SkillManager> instance;

    // Read by many, also where no manager exists.
    static inline bool canUseSkill = false;
    static inline bool isSkillPush = false;     // wanted by the camera's settings of the road
    static inline bool isShowAccEffect = false; // the camera shows the speed of a pet skill
    static inline bool isYiJiBiSha = false;     // the close-up of the super or mech skill plays
    static inline bool isMechSkill = false;     // the mech skill plays, to its very end
    static inline bool isDoubleAttack = false;

    Ref<PlayerControl> player;
    int32_t playerSkillLength = 2;
    std::vector<Ref<SceneObject>> playerSkill; // templates
    Ref<SceneObject> petSkill;
    bool playSkill = false, playPetSkill = false; // a series of skill objects runs
    SkillObjectType curSkillType = SkillObjectType::曲线追踪;
    std::vector<Ref<SceneObject>> oldList; // struck in this use
    std::vector<Ref<Skill>> skillList;     // still acting
    int32_t skillCount = 0;                // to come
    float curTime = 0, interval = 0;       // between two of them
    int32_t index = 0;
    float distance = 0, duration = 0, petDuration = 0;
    int32_t skillId = 0;
    float attackPoint = 0;
    int32_t pushShowIndex = 0, pushShowCount = 0; // looks of a road push

    // The super skill's close-up.
    Ref<SceneObject> yijibishaSkill;
    float yijibishaFov = 0, yijibishaRotInTime = 0, yijibishaWaitTime = 0, yijibishaRotOutTime = 0;
    float yijibishaAttack = 0, yijibishaDistance = 0;
    float yijibishalookheight = 3, yijibishaheight = 3, yijibisharadius = 3; // over the runner

    Quaternion startMechCameraRot; // when the mech skill began
    int32_t curPetID = -1;         // whose template petSkill is
    bool useCameraMode = false;
    Ref<engine::Camera> UIcamera;
    YiJiBiShaState yjbsState = YiJiBiShaState::转到面前;
    float yjbsTimer = 0, preFov = 0;
    Ref<SceneObject> m_objectMechSkill;
    float m_durationMechJump = 1, m_druationMechEnd = 1;

    static Ref<SkillManager> Instance() { return instance; }
    // A while after a pet skill, in which the runner may climb.
    static bool isCanClimb() { return _iscanClimb; }
    static void setIsCanClimb(bool value) { _iscanClimb = value; }

    // Takes the player as it is now.
    void Initialize();
    void InitSkillPrefab(int32_t roleId);
    std::string CanUseSkill(std::shared_ptr<SkillV2> skill);
    std::string UseSkill(std::shared_ptr<SkillV2> skill);
    std::string UsePetSkill(std::shared_ptr<SkillV2> skill);
    bool UseMechSkill(std::shared_ptr<SkillV2> skill);
    // That of his weapon. It has no button.
    bool UseHeroSkill(int32_t skillID);
    // A TypeProp.
    bool UseProp(int32_t type, float duration);
    void UseDriverSkill(int32_t skillID, Ref<CharacterControl> skillUser);
    void UsePkShield();
    void ClearPkShield();
    // The super and mech skills are barred now.
    bool CantUseSkill();
    bool IsPushSkillUseCamera() const { return playSkill && useCameraMode; }
    void EndSkill();
    // For developers. The hero's two come in turn.
    void TryHeroSkill();
    void TryPetSkill();
    void TryMechSkill();

    // Each sends a UsePetSkillEvent.
    void SpeedUp(std::shared_ptr<SkillV2> skill);
    void RideDriver(std::shared_ptr<SkillV2> skill);
    void FlyByPet(std::shared_ptr<SkillV2> skill);
    void GrowUp(std::shared_ptr<SkillV2> skill);
    void UseMagnet(std::shared_ptr<SkillV2> skill);
    void ClearObstacle(std::shared_ptr<SkillV2> skill);
    void ObstacleToGold(std::shared_ptr<SkillV2> skill);
    void EquipShield(std::shared_ptr<SkillV2> skill);

    Routine PlayYiJiBiSha();
    Routine PlayMechSkill1();
    // Where the close-up has the camera; its time goes on with each call.
    Vector3 GetCameraPosition();
    void CreateClearSkill();

protected:
    void onWake() override;
    void onFrame() override;
    void onRemoved() override;

    static inline bool _iscanClimb = false;
    static inline float climbTimetotal = 100, curclimbtime = 0;

private:
    void TakeValues(const SkillV2& skill);
    void StartPetSeries(const SkillV2& skill);
    void StartSeries(Ref<SceneObject> prefab, int32_t count);
    void UpdateSkills();
    bool UpdateSeries(Ref<SceneObject> prefab);
    void ClearSeries();
    void TellPetOfEnd();
    Ref<SceneObject> HeroTemplate() const;
    Ref<Skill> MakeSkill(Ref<SceneObject> prefab);
    void PrepareSkill(Skill& skill);
    void CreateSkill(Ref<SceneObject> prefab);
    Routine EndAccEffect(float left);
    bool StartMechSkill();
    bool StartSuperSkill();
    void TakeCamera();
    void ShowRunnerAlone();
    void TurnCamera(YiJiBiShaState state);
    void ShowWorld();
    void GiveBackCamera();
    void SendPush(Ref<SceneObject> prefab, int32_t look);
    void TakeBackPush();
    void EndPose();
    void EndCloseUp();
    void Tell(SkillType type, const SkillV2& skill);
    Routine EndDoubleAttack(float left);

    engine::LayerMask seenBefore_; // a close-up, by the run's camera
    bool wasStopped_ = false;      // the runner, before the mech skill
    Ref<Skill> push_;              // what follows a close-up
};

}
