#pragma once

#include "game/engine.h"
#include "game/skills/types.h"

#include "engine/base/curve.h"
#include "engine/base/delegate.h"

namespace game {

class Character;
class CharacterControl;
class PlayerFlags;
class SkillV2;
struct GameEvent;
struct UsingSkillInfo;

// The timed effects on a runner: it starts them, counts them down while the game runs, and ends them. What
// they do stands as flags in the runner's Character, read by everything else.
class SkillControl : public Component {
    DESCRIBED(SkillControl)
public:
    using SkillType = game::SkillType;
    using SkillEquip = engine::Delegate<void()>;

    Ref<CharacterControl> characterCtrl;
    Ref<SceneObject> trans;
    engine::Curve growAnim;
    float scaleSize = 2; // of a grown runner
    float growUpTime = 0, growUpDuration = 10;
    float growUpCameraShift = -13, growUpCameraHeightMulti = 1, growUpCameraDistanceMulti = 1;
    Ref<SceneObject> ShieldPrefab, CleanObstaclePrefab, MagicEffectPrefab, MagnetEffectPrefab,
        BoomEffectPrefab, SpeedUpEffectPrefab;
    Ref<SceneObject> shieldParticle;
    Ref<SceneObject> skillShowCamera, skillShowMaskCamera;
    Ref<SceneObject> obToGoldEffectPrefab;
    std::vector<std::shared_ptr<UsingSkillInfo>> usingSkillList;
    SkillEquip curSkillEvt; // after the close-up of an equipment skill
    float targetFlyHeight = 0;
    float flyUpSpeed = 0;
    bool isFlyUp = false; // climbs to targetFlyHeight
    Ref<SceneObject> boomParticlePrefab;
    std::vector<Ref<SceneObject>> boomParticleList;
    bool isInit = false;
    std::shared_ptr<SkillV2> driverSkill; // of the ridden pet
    float driverSkillCD = 0;
    bool isDriverCD = false;
    std::shared_ptr<SkillV2> petSkill, roleSkill;
    int32_t petSkillID = -1;
    float curPetSkillCD = 0;
    Vector3 beforeGrowUpSize{1, 1, 1};
    float curDoubleCoinTime = 0, doubleCoinDuration = 0;
    Ref<SceneObject> tiger;
    float driverTigerDura = 10;
    Vector3 tempPlayerPos;
    bool isSkilling = false;
    float rideTime = 0, rideDuration = 10;
    Ref<SceneObject> magicEffectObj;
    float snowBallTime = 0, snowBallDuration = 0;
    Ref<SceneObject> magnetEffectObj; // of the magnet or of the speed-up
    SkillLauncher skillLauncher = SkillLauncher::NONE;
    Vector3 petOriginalPos{0, 100, 0}; // before the flight; so high: not yet known
    Ref<SceneObject> flyerItem;
    int32_t flyType = 0; // 0 alone, 1 carried by the pet, 2 on a flying item
    float flySpeedMultiplier = 2, flySpeed = 60, flyHeight = 10, flyDuration = 10;
    bool isFlyClosed = false; // on this stretch of road
    float flyTime = 10;
    float magnetTime = 0, magnetDuration = 10;
    float musicTime = 0, musicDuration = 0;
    int32_t musicCount = 0;
    float shieldTime = 0, shieldDuration = 10;
    float speedUpTime = 0, SpeedUpDuration = 10;
    bool isShipSkill = false;
    int32_t editorSkillId = 0;

    // Durations in seconds.
    void SpeedUp(float duration);
    void UseMagnet(float duration, SkillLauncher launcher);
    void EquipShield(float duration);
    void GrowUp(float duration);
    void SnowBall(float duration);
    void UseMusic(int32_t count);
    void UseDoubleCoin(float duration);
    void startDriverTiger();
    void CleanObstacle();
    void ObstacleToGold(bool isNeedGold);
    void CreateSkillMusic();

    // Seconds until it ends by itself; 0 when it doesn't work.
    float TimeLeft(game::SkillType type) const;
    void endSkill(game::SkillType type);
    void endAllSkill();
    void Reset();
    // Unless an effect still protects the runner.
    void EndProtection();
    void EndGrowUp();
    void EndMagnet();
    void EndSpeedUp();
    void EndShield();
    void EndMusic();
    void stopDriverTiger();

    void ShowShield(bool show);
    // By a hit.
    void DestroyShield();
    // Without a sound.
    void ClearShield();
    void DestroyShieldST();

    void init();
    void getDriverSkillInfo(int32_t skillID);
    // -1: the skill of the runner's pet.
    void getPetSKillInfo(int32_t skillID);
    void UseRolePassiveSkill(int32_t skillID);
    void UseDriverSkill(int32_t skillID);
    bool canUseDriver();
    void useSkill(std::shared_ptr<SkillV2> skill);
    // That of skillLauncher.
    std::shared_ptr<SkillV2> getCurSkill();
    void UseSleighCarSkill();
    void EditorSkillUser();
    void checkPetSkill();

    void PlaySkillEquip(SkillEquip callback, float time);
    void StopSkillEquipAni();
    // For developers: the hero takes a weapon or puts it away.
    void TryEquip();
    Routine playSkillEquipAni(float time);
    void startSkillShow();
    void onSkillShowOver(bool closeCamera);
    void onSkillStartAniStart() {}
    void onSkillStartAniOver();
    Routine doSkillStartAniOverI();
    void destroyAllParticle();
    void CreatBoomParticle(Ref<SceneObject> trans);
    Ref<SceneObject> getBoomParticleEffect();
    void playObsToGoldEffect();
    Ref<SceneObject> findChildByName(Ref<SceneObject> trans, const std::string& name);

    void OnCharacterGetProp(const engine::Value& sender, const GameEvent& evt);
    void onGotPetProp(int32_t petId);
    void SwitchEnemyMode();
    void UsePetSkill(int32_t) {}
    void UseShipSkill() {}
    void EndRideDriver() {}

    // "OK" or why not.
    std::string StartFly(float duration, int32_t type);
    // Empty when nothing is in the way.
    static std::string WhyNotFly();
    Routine WiatSetStatus(float waitDuration, float duration);
    void EndFly();
    // Without the protection that follows a flight.
    void RunEndFly();
    void FlyByPetStart();
    void FlyByPetEnd();
    void FlyByItemStart();
    void FlyByItemEnd();
    bool CheckStartFly();
    Routine PlayPlaneToPersionAni();
    Routine waitSetValue();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onRemoved() override;

private:
    Character& Runner() const;
    PlayerFlags* PlayersFlags() const; // none for other runners
    SceneObject* Mount() const;        // what it rides, else the runner
    void CountEffects(float dt);
    void CountMusic(float dt);
    void CountShield(float dt);
    void TellPetOfEnd();
    void TakePistol();
    void TakeWeapon();

    void StartGrown(bool& isGrown, float& time, float& length, float duration);
    void EndGrown(bool& isGrown);
    void EndSnowBall();
    void ScaleHero(Vector3 size);
    void StopScaling();

    // A copy below `parent`; none without a template.
    static SceneObject* Put(const SceneObject* prefab, SceneObject* parent, Vector3 position,
                            Vector3 angles = {});
    void PutAtRunner(SceneObject* object);
    void LayCoin(SceneObject& obstacle);
    Ref<SceneObject> MakeBoom();
    void RecordPetPlace();
};

}
