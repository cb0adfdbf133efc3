// A use of a skill that puts one object after the other on the road: a pet's or the hero's.
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/objects/skill.h"
#include "game/skills/pet_control.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <utility>

namespace game {
namespace {

constexpr int32_t petsAhead = 3; // in enemy levels
constexpr float secondsAhead = 2.5f;

bool isProp(const Skill& skill) {
    return skill.skillType == SkillObjectType::护盾 || skill.skillType == SkillObjectType::吸铁石;
}

// Pets are counted from 0 and their files from 1: index 0 loads "Skill/petskill1".
std::string petSkillPath() {
    return engine::str("Skill/petskill", GameDataManager::getCurrentPetIndex() + 1);
}

// With a copy in the pools, so that the first use doesn't wait for it. None when missing.
Ref<SceneObject> prepare(const std::string& path) {
    const Ref<SceneObject> prefab = engine::resources::loadTemplate(path);
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    // A pool that already holds a copy gets no second one, so repeated calls don't pile them up.
    if (prefab && pools && pools->objectDicPool[prefab->name()].empty())
        pools->PutbackSpawnObject(&engine::clone(*prefab));
    return prefab;
}

}

void SkillManager::InitSkillPrefab(int32_t roleId) {
    playerSkill.clear();
    // Role 0 gets "Skill/Skill1_1", "Skill/Skill1_2" and so on. A missing template keeps its empty
    // place, because HeroTemplate finds the others by position.
    for (int32_t n = 1; n <= playerSkillLength; ++n)
        playerSkill.push_back(prepare(engine::str("Skill/Skill", roleId + 1, "_", n)));
    // Only fills the pool; StartPetSeries loads the template for itself. A negative index has no
    // skill to prepare.
    if (GameDataManager::getCurrentPetIndex() >= 0) prepare(petSkillPath());
    yijibishaSkill = prepare("Skill/super_skill");
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // Without a level the choice is the same as for cameraId 1.
    m_objectMechSkill =
        prepare(!level || level->cameraId == 1 ? "Skill/Mech_Skill" : "Skill/Mech_Skill_Enemy");
}

// ---------------------------------------------------------------- one object

// Ready to start; none without a template.
Ref<Skill> SkillManager::MakeSkill(Ref<SceneObject> prefab) {
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> object = pools ? pools->GetSpawnObjectByPrefab(prefab) : nullptr;
    if (!object) return {};
    object->setActive(true);
    return object->get<Skill>();
}

// Leaves the type in curSkillType for TellPetOfEnd. Only pushes and falling objects set the
// interval; the other kinds leave it as it was.
void SkillManager::PrepareSkill(Skill& skill) {
    curSkillType = skill.skillType;
    switch (curSkillType) {
    case SkillObjectType::道路推进:
        TobrinLog::Log("宠物测试 道路推进 Distance=", distance);
        skill.InitPushData(distance, attackPoint);
        interval = skill.pushMove->interval;
        break;
    case SkillObjectType::高空坠落:
        skill.InitFallTraceData(oldList, distance, index, attackPoint);
        interval = skill.fallTrace->interval;
        break;
    case SkillObjectType::铺金币:
        skill.InitSpreadCoinData(distance, attackPoint);
        break;
    case SkillObjectType::护盾:
        UseProp(static_cast<int32_t>(TypeProp::Shield), petDuration);
        break;
    case SkillObjectType::吸铁石:
        UseProp(static_cast<int32_t>(TypeProp::Magnet), duration);
        break;
    default:
        // CreateSkill still starts such an object, but as it isn't in skillList the series can end
        // while it plays.
        return; // nobody waits for its end
    }
    skillList.emplace_back(&skill);
}

void SkillManager::CreateSkill(Ref<SceneObject> prefab) {
    const Ref<Skill> skill = MakeSkill(prefab);
    if (!skill) return;
    PrepareSkill(*skill);
    const bool isPush = skill->skillType == SkillObjectType::道路推进;
    // Only a hero's use decides the camera mode, so UseHeroSkill must set playSkill before it
    // starts the series.
    if (playSkill) useCameraMode = isPush && skill->pushMove->useCameraMode;
    if (isPush) {
        skill->pushMove->ShowSkillObjs(pushShowIndex);
        pushShowCount = skill->GetPushObjCount();
        // The looks take turns: with three of them, pushes show 0, 1, 2 and then 0 again. The
        // index carries over from one series to the next.
        if (++pushShowIndex >= pushShowCount) pushShowIndex = 0;
    }
    // Comes last, once the object has its data and its look.
    skill->OnStart();
}

// ---------------------------------------------------------------- a series

void SkillManager::StartPetSeries(const SkillV2& skill) {
    TakeValues(skill);
    distance = skill.getDistanceByLevel(skill.getThisLevel()); // the pet's skill has a level of its own
    // Must be set before StartSeries, because a shield made there is timed by petDuration.
    petDuration = duration;
    // The template is kept between uses and loaded again only for another pet or when none was
    // found.
    if (const int32_t pet = GameDataManager::getCurrentPetIndex(); curPetID != pet || !petSkill) {
        curPetID = pet;
        petSkill = engine::resources::loadTemplate(petSkillPath());
    }
    playPetSkill = true;
    StartSeries(petSkill, skill.count());
    player->character->isJumpDouble = false;
    if (const Ref<PetControl> pet = PetControl::instance; pet && runningLevel::isEnemyLevel())
        pet->UseSkill(petsAhead, secondsAhead);
    // The first object already exists here and speaks for the series. The list is empty if the
    // template was missing or its type isn't waited for.
    if (!skillList.empty() && skillList.front()->useAccEffect) {
        const Ref<Healthy> health = player->character->healthy;
        // Only ever lengthens: if time stands at 4 and the skill lasts 3 seconds, it stays as it
        // is.
        if (health && health->time < duration) health->SetInvincible(duration, false);
        CameraFollow::Instance->StartSpeedEffect(duration);
        isShowAccEffect = true;
        startRoutine(EndAccEffect(duration), "EndAccEffect");
    }
}

bool SkillManager::UseHeroSkill(int32_t skillID) {
    const auto skill = SkillConfigManager::getSkill(skillID);
    // Hero and pet series share skillList, skillCount and the timer, so the hero's is refused
    // while either is under way.
    if (!skill || playSkill || playPetSkill || !Master::IsGameRun()) return false;
    // Fills the value that count() returns below, so it has to come before the series starts.
    skill->initByLevel(skill->getThisLevel());
    TakeValues(*skill);
    playSkill = true;
    StartSeries(HeroTemplate(), skill->count());
    // The first object decides the hero's move; if none was made, he makes no move.
    const auto move = skillList.empty() ? Skill::RoleAniType::不做技能动作 : skillList.front()->roleAniId;
    AnimatorControl* animator = player->Animator();
    if (animator && move != Skill::RoleAniType::不做技能动作)
        animator->PlaySkillAni(static_cast<int32_t>(move));
    return true;
}

void SkillManager::StartSeries(Ref<SceneObject> prefab, int32_t count) {
    // Held before anything is created, so the run's end clears whatever is on the road by then.
    RunScope::hold({this, &SkillManager::ClearSeries}, Until::End);
    CreateSkill(prefab);
    // The first object is out already: a count of 8 leaves seven for UpdateSeries. A count of 0
    // still puts out one, and the -1 left over reads as none to come.
    skillCount = count - 1;
}

Ref<SceneObject> SkillManager::HeroTemplate() const {
    // A negative skillId becomes a huge number in this cast, so the one comparison catches it too.
    const auto place = static_cast<size_t>(skillId);
    return place < playerSkill.size() ? playerSkill[place] : nullptr;
}

// True once all have come and gone.
bool SkillManager::UpdateSeries(Ref<SceneObject> prefab) {
    // Finished objects only leave the list here; a shield's or magnet's object also goes back to
    // the pool as soon as this sees it.
    std::erase_if(skillList, [](const Ref<Skill>& skill) {
        if (!skill || !skill->IsPlaySkill()) return true;
        if (!isProp(*skill)) return false; // its effect goes on without it
        SpawnManager::Instance()->PutbackSpawnObject(&skill->object());
        return true;
    });
    // With none left to create, the series lasts until the last object is gone.
    if (skillCount < 1) return skillList.empty();
    // With an interval of 0.25 and frames of 0.1, counting from zero, the third call creates the
    // next object. The 0.05 left over is dropped, so gaps are never shorter than the interval.
    if (curTime < interval) curTime += engine::frame::delta();
    if (curTime < interval) return false;
    --skillCount;
    CreateSkill(prefab);
    curTime = 0;
    return false;
}

void SkillManager::UpdateSkills() {
    if (PetControl::instance) PetControl::instance->PetSkillLogic();
    if (playPetSkill && UpdateSeries(petSkill)) {
        // Cleared at once, so that the steps below run once for each series that ends.
        playPetSkill = false;
        TellPetOfEnd();
        PlayerControl::isOpenPlayerJumpTruck = true;
        setIsCanClimb(true);
        TobrinLog::Log("技能结束");
    }
    // The template is looked up on each call, so the rest of a series follows skillId as it stands
    // then.
    if (playSkill && UpdateSeries(HeroTemplate())) playSkill = false;
}

// A shield or magnet goes on, and tells by itself.
void SkillManager::TellPetOfEnd() {
    // curSkillType belongs to the object prepared last, so that one decides for the whole series.
    const bool isPropSkill = curSkillType == SkillObjectType::护盾 || curSkillType == SkillObjectType::吸铁石;
    const Ref<PetModelController> pet = player->shipsContrl->petModelCtrl;
    if (pet && !isPropSkill) pet->onSkillEnd();
}

void SkillManager::EndSkill() {
    // A pet's series on its own goes on.
    if (playSkill) ClearSeries();
}

void SkillManager::ClearSeries() {
    playSkill = playPetSkill = false;
    skillCount = 0;
    // The list is emptied before the loop, so nothing that happens while objects go back can
    // disturb it.
    for (const Ref<Skill>& skill : std::exchange(skillList, {}))
        if (skill) SpawnManager::Instance()->PutbackSpawnObject(&skill->object());
}

void SkillManager::TryHeroSkill() {
    const int32_t hero = GameDataManager::getCurrentRoleIndex();
    // Equipment is counted from 1, heroes from 0. A skillId of 0 takes the weapon's evolution
    // skill, any other its plain one.
    if (const auto weapon = EquipmentManage::instance().getEquipmentByIndex(hero + 1))
        UseHeroSkill(skillId == 0 ? weapon->skillIDEvolution : weapon->skillID);
}

void SkillManager::TryPetSkill() {
    // Pet index 2 gives skill 13, which SkillV2::owner leads back to pet 3.
    constexpr int32_t firstPetSkill = 11;
    const auto skill = SkillConfigManager::getSkill(firstPetSkill + GameDataManager::getCurrentPetIndex());
    if (!skill) return;
    skill->initByLevel(skill->getThisLevel());
    UsePetSkill(skill);
}

Routine SkillManager::EndAccEffect(float left) {
    while (left > 0) {
        co_await engine::nextFrame();
        // Time counts only while the game runs or the level is being completed, so a pause doesn't
        // use up the effect.
        if (Master::IsGameRun() || Master::GameState() == GameState::LevelComplete)
            left -= engine::frame::delta();
    }
    isShowAccEffect = false;
}

}
