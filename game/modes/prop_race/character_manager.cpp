/*
 * Sets up and clears away the rivals of two kinds of level: one to catch, or a race against up to
 * three. For a race, Init picks the rivals and CreateRacers places them and puts them into
 * characters together with the player. Labels, ranking and clearing all work on that list.
 * characterStartRun hangs up the labels and registers clearAllNpc with RunScope. Once Init has set
 * isUpdate, each frame places late rivals and, at short intervals, sorts the list by z to write
 * the ranks.
 */
#include "game/modes/prop_race/character_manager.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_level_info.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/modes/prop_race/race_money.h"
#include "game/presentation/animation/animator_control.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"
#include "engine/ui/world_text.h"

#include <algorithm>

namespace game {

DESCRIBE(BuffPropConfig, void, FIELDS(type, buffKeepDuration, autoDestroyTime, UI_Sprite_Name))
DESCRIBE(CharacterManager, Component,
         FIELDS(NPCPrefab, NPCshowDistance, buffPropConfigs, buffPropBombPrefab, buffPropShildPrefab,
                buffPropBananaPrefab, buffPropBigPopPrefab, buffPropUFOPrefab, buffPropSeekHitedBombPrefab,
                buffPropPophhitedPrefab, buffPropHitMarkPrefab, characters, npcObj, npcControl,
                catachNPCLevelInfo, isNpcScoffed, isShow, levelInfos, playerCtl, propTextures, layerMask,
                isUpdate, uiRankInfo, isNpcSeekerBomb, updateRankStep, curShotTime, maxShotTime, shotInfo,
                lastChangeTime) METHODS(Instance, characterStartRun, update, endNpcScoff, clearNpc,
                                        clearAllNpc, getPropSpriteName, PlayersPlace, RivalsBeaten,
                                        OtherShotBombItem, getCharacterRank, Logic)
             RECORDS(characterGotBuffProp, shotSeekerBomb, useBuffShild, throwBananaBuff, useAccBuff,
                     throwBigPopBuff, throwUFO))

namespace {

// Caps the rivals in a race and is also the number of lanes CreateRacers spreads them over.
constexpr size_t racers = 3;
constexpr float lateDistance = 80; // ahead of the player

// Empty for the player. A rival whose model has no role keeps its NPCName; otherwise the first
// part of the item's name counts, so "A|B" gives "A" before translation.
std::string nameOf(const CharacterControl& racer) {
    const auto* rival = dynamic_cast<const NPCControl*>(&racer);
    if (!rival) return "";
    const auto hero = RoleManager::instance().getRoleAttrsByIndex(rival->npcModelId + 1);
    if (!hero) return rival->NPCName;
    const std::string& names = ItemManager::instance->GetItem(hero->itemID)->name; // one for each form
    return GameHelper::GetStrByCHS(GameHelper::splitByIndex(names, 0, '|'));
}

// The number in the name is one above the hero's index: hero 2 matches "NPC小人3".
bool looksLike(const NpcLevelInfo& info, int32_t hero) {
    return info.npcName == engine::str("NPC小人", hero + 1);
}

}

void CharacterManager::onWake() {
    instance = this;
    RunScope::watch(*this);
    FileUtil::loadConfig("BuffPropConfig", buffPropConfigs);
}

Ref<CharacterManager> CharacterManager::Instance() {
    // A call that comes before onWake searches the scene. If nothing is found the result is null,
    // and the next call searches again.
    if (!instance)
        if (SceneObject* place = SceneObject::find("Managers/CharacterManager"))
            instance = place->get<CharacterManager>();
    return instance;
}

// ---------------------------------------------------------------- one to catch

void CharacterManager::Init(Ref<NpcLevelInfo> levelInfo) {
    catachNPCLevelInfo = levelInfo;
    isShow = false;
    // Without a scoff distance there is nothing to wait for and the level starts at once.
    // Otherwise isLevelStart stays false until endNpcScoff sets it.
    isNpcScoffed = levelInfo->npcScoffDistance <= 0;
    LevelModelManager::Instance->isLevelStart = isNpcScoffed;
    NPCshowDistance = levelInfo->npcShowDistance;
    NPCPrefab = levelInfo->GetNpcPrefab();
    destroy(npcObj);
    layerMask = engine::layers::mask({"Ground"});
}

void CharacterManager::endNpcScoff(bool isResetRundis) {
    if (isResetRundis) DynamicData::setRunDistance(0);
    LevelModelManager::Instance->isLevelStart = true;
}

// ---------------------------------------------------------------- a race

void CharacterManager::Init(std::vector<Ref<NpcLevelInfo>> levelInfo) {
    if (levelInfo.empty()) return;
    isNpcScoffed = isShow = false;
    const auto count = static_cast<int32_t>(levelInfo.size());
    // Swaps each place with a random one from itself onwards, so that the cut below takes a random
    // choice. The list is a copy, and the caller's order stays as it was.
    for (int32_t i = 0; i + 1 < count; ++i)
        std::swap(levelInfo[static_cast<size_t>(i)],
                  levelInfo[static_cast<size_t>(engine::random::range(i, count))]);
    // Nobody races against himself.
    const int32_t hero = GameDataManager::getCurrentRoleIndex();
    // Done before the cut, so that the places can still be filled: of six entries with one for the
    // player's own hero, five remain and three are taken. Entries without a prefab go too, since
    // CreateRacers has to clone it.
    std::erase_if(levelInfo,
                  [&](const auto& info) { return looksLike(*info, hero) || !info->GetNpcPrefab(); });
    levelInfo.resize(std::min(levelInfo.size(), racers));
    // The old racers leave before CreateRacers appends the new ones to the same list.
    clearAllNpc();
    levelInfos = std::move(levelInfo);
    CreateRacers();
    isUpdate = true;
    layerMask = engine::layers::mask({"Ground"});
}

void CharacterManager::CreateRacers() {
    playerCtl = PlayerControl::Instance();
    for (size_t i = 0; i < levelInfos.size(); ++i) {
        NpcLevelInfo& info = *levelInfos[i];
        // Entries 0, 1 and 2 get lanes -1, 0 and 1, one road width apart and 5 ahead of the
        // player. An entry 3 would begin a second row, 10 ahead.
        const int32_t lane = static_cast<int32_t>(i % racers) - 1;
        Vector3 place{1000, 1000, 0};
        if (playerCtl) {
            const SceneObject& player = playerCtl->object();
            place = player.position() + player.forward() * (5 * static_cast<float>(i / racers + 1)) +
                    player.right() * (playerCtl->roadWidth * static_cast<float>(lane));
        }
        SceneObject& object = clone(*info.GetNpcPrefab(), place, {}); // stands there before the run begins
        info.isCreated = true;
        const Ref<NPCControl> racer = object.getBelow<NPCControl>(true);
        racer->Init();
        racer->character->trackId = lane;
        racer->npcLevelInfo = &info;
        racer->canChangeSpeed = true;
        // Gives the rivals 2, 3 and 4, while the player gets 0 below.
        racer->rewardId = static_cast<int32_t>(i) + 2;
        characters.emplace_back(racer.get());
    }
    if (!playerCtl) return;
    playerCtl->rewardId = 0;
    // The player joins the same list, so that he is ranked together with the rivals.
    characters.emplace_back(playerCtl.get());
}

void CharacterManager::characterStartRun() {
    // Registered at the start, so that the racers don't outlast the run.
    RunScope::hold({this, &CharacterManager::clearAllNpc}, Until::End);
    createCharacterRankLabel();
    for (const Ref<CharacterControl>& racer : characters)
        if (AnimatorControl* animator = racer->Animator()) animator->playJump();
}

void CharacterManager::createCharacterRankLabel() {
    const Ref<AssetManager> assets = AssetManager::instance;
    if (!assets) return;
    for (const Ref<CharacterControl>& racer : characters) {
        // In a paid race the rivals carry a reward label and the player none. Otherwise everyone
        // gets a rank label.
        if (raceMoney::isPaid() && racer->IsPlayer()) continue;
        const Ref<SceneObject> label = raceMoney::isPaid() ? assets->getRewardItem() : assets->getRankLabel();
        if (!label) return;
        racer->rankLabel = label->getBelow<engine::WorldText>(true);
        if (racer->rankLabel) racer->rankLabel->color = racer->IsPlayer() ? Color{0, 1, 0} : Color{1, 0, 0};
        if (const auto name = label->child("Name")) name->get<engine::WorldText>()->text = nameOf(*racer);
        label->setParent(&racer->object(), false);
        // Measured from the racer, because the label already has its new parent.
        label->setLocalPosition({0, 3.4f, 0});
        label->setLocalRotation({});
    }
}

// ---------------------------------------------------------------- each frame

void CharacterManager::onFrame() {
    if (isUpdate) update();
}

void CharacterManager::update() {
    ShowLateRacers();
    checkCharacterRank();
}

void CharacterManager::ShowLateRacers() {
    const Ref<GroundManager> road = GroundManager::Instance();
    if (!playerCtl || !road || !road->curGround || !road->curGround->start) return;
    for (const Ref<CharacterControl>& racer : characters) {
        const auto* rival = dynamic_cast<const NPCControl*>(racer.get());
        // The isCreated mark makes this happen once for each rival. One with npcShowDistance 200
        // is placed when the run distance passes 120, since it appears 80 ahead of the player.
        if (!rival || !rival->npcLevelInfo || rival->npcLevelInfo->isCreated ||
            DynamicData::RunDistance() <= rival->npcLevelInfo->npcShowDistance - lateDistance)
            continue;
        Vector3 place = playerCtl->object().position() + road->curGround->start->forward() * lateDistance;
        engine::physics::Hit hit;
        // Looks for the ground from 100 above the place. If the ray meets none, the player's own
        // height is kept.
        if (engine::physics::raycast({place + Vector3::up() * 100, -Vector3::up()}, 1000, hit, layerMask))
            place = hit.point;
        rival->npcLevelInfo->isCreated = true;
        racer->object().setPosition(place + Vector3::up());
        racer->object().setActive(true);
    }
}

void CharacterManager::checkCharacterRank() {
    constexpr float step = 0.1f; // seconds
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    if (!level || level->type != LevelType::BuffPropMatch || level->isComplete || !Master::IsGameRun())
        return;
    // A racer may have been destroyed since the last frame, and the code below reads through every
    // reference.
    std::erase_if(characters, [](const Ref<CharacterControl>& racer) { return !racer; });
    if (raceMoney::isPaid()) NpcShotLogic();
    updateRankStep += engine::frame::delta();
    // The shots of a paid race are handled above in each frame; sorting and labels wait until 0.1
    // seconds have gathered.
    if (updateRankStep < step) return;
    updateRankStep = 0;
    // The largest z leads and gets rank 1. The sort is stable, so racers side by side keep their
    // last order and their labels don't flicker.
    std::ranges::stable_sort(characters, std::ranges::greater(),
                             [](const Ref<CharacterControl>& racer) { return racer->object().position().z; });
    for (size_t i = 0; i < characters.size(); ++i) {
        characters[i]->curRank = static_cast<int32_t>(i) + 1;
        WriteLabel(*characters[i]);
    }
    if (raceMoney::isPaid()) SortCharactersReward();
}

void CharacterManager::WriteLabel(const CharacterControl& racer) const {
    if (!racer.rankLabel) return;
    // A free race shows the rank. A paid one shows a rival's money, so 30 reads "+30".
    if (!raceMoney::isPaid())
        racer.rankLabel->text = engine::format(GameHelper::GetStrByCHS("第{0}名"), racer.curRank);
    else if (!racer.IsPlayer())
        racer.rankLabel->text = engine::str("+", raceMoney::of(racer));
}

void CharacterManager::changePropTexture(std::shared_ptr<engine::Material> material) {
    const auto now = static_cast<float>(engine::frame::now());
    // A negative lastChangeTime means that nothing has been changed yet. One clock serves all
    // materials, so changing one holds back the others for a second.
    if (!material || propTextures.empty() || (lastChangeTime >= 0 && now - lastChangeTime < 1)) return;
    lastChangeTime = now;
    material->setTexture(engine::random::pick(propTextures));
}

// ---------------------------------------------------------------- the end

void CharacterManager::clearNpc() {
    if (runningLevel::is(LevelType::CatchNPC)) {
        const Ref<ShipsControl> models = npcControl ? npcControl->shipsContrl : nullptr;
        // The object stays if its models have a playerId other than 0; the references are dropped
        // either way.
        if (npcObj && (!models || models->playerId == 0)) destroy(npcObj);
        npcObj = nullptr;
        npcControl = nullptr;
    }
    if (runningLevel::is(LevelType::BuffPropMatch)) clearAllNpc();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // clearAllNpc leaves the player standing, so his label has to be removed separately.
    if (player && player->rankLabel) destroy(&player->rankLabel->object());
}

void CharacterManager::clearAllNpc() {
    TobrinLog::Error("clearAllNpc");
    stopRoutines();
    // The member is emptied before the loop, so an effect that touches effects_ as it ends can't
    // disturb the iteration.
    for (const auto& effect : std::exchange(effects_, {})) End(*effect);
    // Emptied first for the same reason. The player is in this list too, but the cast fails for
    // him and he is not destroyed.
    for (const Ref<CharacterControl>& racer : std::exchange(characters, {}))
        if (auto* rival = dynamic_cast<NPCControl*>(racer.get())) rival->destroyThis();
}

}
