/*
 * Makes the rivals of a race, passes road and speed changes on to them and ranks them against the
 * player by z. The methods share the static CurRunningNPCList, which GetNPC fills and DestroyNPC
 * empties; most readers go through rivals(), which first drops the entries that are gone. Asking
 * for the farthest rival sorts that list in place, and the ranking methods build on this order.
 */
#include "game/enemies/npc_manager.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_looks.h"
#include "game/enemies/npc_running.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <algorithm>

namespace game {

DESCRIBE(NPCManager, Component,
         FIELDS(Checkistance, parent, NPCCount, preid, npcid, tempid)
             METHODS(NPCAccumulateNum, setNPCAccumulateNum, CreateNPC, GetNPC, DestroyNPC, SetRoadWidth,
                     SetMoveSpeed, ResetNPCAlpha, GetRandName, GetFarthestNpc, GetNeraestNpc, GetNpcByID,
                     GetNPCRuntime, GetPlayerRank, GetPkRunRank, GetPkNameStr, OnstartGetNPCContol)
                 OVERLOAD(ComparisonVector3_z, int32_t(Ref<SceneObject>, Ref<SceneObject>)))

namespace {

constexpr char madeOnDevice[] = "NPCAccumulateNum";

// The list outlives the scenes in which its rivals were.
std::vector<Ref<NPCControl>>& rivals() {
    // A reference to the shared list itself, so a sort or removal done through it is seen by all
    // the other methods.
    std::vector<Ref<NPCControl>>& list = NPCManager::CurRunningNPCList;
    std::erase_if(list, [](const Ref<NPCControl>& rival) { return !rival || rival->object().isCondemned(); });
    return list;
}

}

void NPCManager::onWake() {
    // The manager that woke last is the one found through instance.
    instance = this;
}

// ---------------------------------------------------------------- making and removing

int32_t NPCManager::NPCAccumulateNum() {
    return PlayerUtils::GetInt(madeOnDevice, 0);
}
void NPCManager::setNPCAccumulateNum(int32_t value) {
    PlayerUtils::Save(madeOnDevice, value);
}

// Builds a rival without listing it, so the other methods don't reach it until GetNPC has added
// it. Whoever takes it has to activate it.
Ref<NPCControl> NPCManager::CreateNPC(int32_t npcId) {
    // Ids outside 1 to 6 fall back to the nearest model: 0 gives model 0 and 9 gives model 5.
    const int32_t model = std::clamp(npcId - 1, 0, 5);
    SceneObject& object = engine::clone(*engine::resources::loadTemplate(engine::str("NPC/NPC_", model)));
    object.setActive(false);
    auto& running = object.add<NPCRunning>();
    // The id is the model plus one, both here and on the NPCControl below. GetNPCRuntime and
    // GetPkRunRank count on that offset.
    running.Player_NPC_id = model + 1;
    running.distace = 8;
    object.setName(engine::str("NPC", model));
    // Starts some 45 to 50 units back along z from its parent's origin.
    object.setLocalPosition({0, 0, static_cast<float>(engine::random::range(-50, -45))});
    object.setLocalRotation({});
    const auto rival = object.getBelow<NPCControl>(true);
    rival->Player_NPC_id = model + 1;
    rival->npcModelId = model;
    return rival;
}

// The index is an npcId as CreateNPC takes it, not a place in the list.
Ref<NPCControl> NPCManager::GetNPC(int32_t index) {
    const Ref<NPCControl> rival = CreateNPC(index);
    CurRunningNPCList.push_back(rival);
    if (const auto animator = rival->object().getBelow<AnimatorControl>(true)) {
        animator->Init();
        animator->SetInteger("runType", 1);
    }
    rival->NPCName = GetRandName();
    // Raised before the layer is chosen, so that two rivals made in a row get different layers: a
    // count of 4 becomes 5 and gives "NPC", the next becomes 6 and gives "NPC2". The count is
    // saved, so the alternation goes on in the next session.
    setNPCAccumulateNum(NPCAccumulateNum() + 1);
    rival->object().getBelow<NPCLayerChoose>(true)->SetNPCLayer(NPCAccumulateNum());
    return rival;
}

void NPCManager::DestroyNPC() {
    // Going through rivals() keeps objects that are already condemned from being destroyed again.
    for (const Ref<NPCControl>& rival : rivals()) engine::destroy(&rival->object());
    CurRunningNPCList.clear();
}

std::string NPCManager::GetRandName() {
    const auto name = [](int32_t number) { return engine::str("玩家", number); };
    tempid = engine::random::range(10000, 99999);
    // A clash with the player's own name is resolved by subtracting at least 1234, which can't
    // give the same number again. The result stays positive, since 10000 less 4567 is still 5433.
    if (name(tempid) != GameHelper::PKPlayerName()) return name(tempid);
    return name(tempid - engine::random::range(1234, 4567));
}

// ---------------------------------------------------------------- what the road tells them

void NPCManager::SetRoadWidth(float width) {
    for (const Ref<NPCControl>& rival : rivals()) rival->roadWidth = width;
}
void NPCManager::SetMoveSpeed(float speed) {
    // The qualified call runs the version of CharacterControl itself, whatever NPCControl may
    // override.
    for (const Ref<NPCControl>& rival : rivals()) rival->CharacterControl::SetMoveSpeed(speed);
}
void NPCManager::ResetNPCAlpha(float alpha) {
    for (const Ref<NPCControl>& rival : rivals())
        if (const auto looks = rival->object().getBelow<NPCShaderAlpha>(true)) looks->ResetAlpha(alpha);
}

// ---------------------------------------------------------------- ranks

int32_t NPCManager::ComparisonVector3_z(Ref<SceneObject> a, Ref<SceneObject> b) {
    // The farther one sorts first: z 30 against 20 gives -1, 20 against 30 gives 1.
    const float az = a->position().z, bz = b->position().z;
    return az > bz ? -1 : az == bz ? 0 : 1;
}
int32_t NPCManager::ComparisonVector3_z(Ref<NPCControl> a, Ref<NPCControl> b) {
    return ComparisonVector3_z(Ref<SceneObject>(&a->object()), Ref<SceneObject>(&b->object()));
}

// Sorts the shared list from the largest z to the smallest. Rivals that are level keep their
// former order, so they don't swap places from call to call.
Ref<NPCControl> NPCManager::GetFarthestNpc() {
    std::vector<Ref<NPCControl>>& list = rivals();
    std::ranges::stable_sort(list,
                             [this](const auto& a, const auto& b) { return ComparisonVector3_z(a, b) < 0; });
    return list.empty() ? nullptr : list.front();
}
Ref<NPCControl> NPCManager::GetNeraestNpc() {
    // The call to GetFarthestNpc has already cleaned and sorted the list, so its back is the rival
    // with the smallest z. That is the last in the race, not the one closest to the player; with a
    // single rival both methods return the same one.
    return GetFarthestNpc() ? CurRunningNPCList.back() : nullptr;
}

Ref<NPCControl> NPCManager::GetNpcByID(int32_t id) {
    const std::vector<Ref<NPCControl>>& list = rivals();
    // The place is that of the moment: after a sort by rank, the same id can mean another rival.
    return id < 1 || id > static_cast<int32_t>(list.size()) ? nullptr : list[static_cast<size_t>(id - 1)];
}

float NPCManager::GetNPCRuntime(int32_t id) {
    // Id 0 finds the rival whose Player_NPC_id is 1. If several share a model, the first in the
    // list answers; 0 also stands for no such rival.
    for (const Ref<NPCControl>& rival : rivals())
        if (rival->Player_NPC_id == id + 1) return rival->RunTime;
    return 0;
}

// Level with one he is behind it, unless the others are behind too.
int32_t NPCManager::GetPlayerRank() {
    const Ref<NPCControl> first = GetFarthestNpc(), last = GetNeraestNpc();
    // A player has to exist, even when there are no rivals.
    const Ref<SceneObject> player = &PlayerControl::Instance()->object();
    // With rivals at z 40 and 20, a player at 45 is first. At 40 he is level, which isn't ahead,
    // so he goes on to the next test and comes second.
    if (!first || ComparisonVector3_z(player, Ref<SceneObject>(&first->object())) < 0) return 1;
    // With the same rivals, a player at 10 is behind both and gets 2 + 1 = 3; at 20 he is level
    // with the last one and stays second.
    const bool isLast = ComparisonVector3_z(Ref<SceneObject>(&last->object()), player) < 0;
    return isLast ? static_cast<int32_t>(CurRunningNPCList.size()) + 1 : 2;
}

std::vector<int32_t> NPCManager::GetPkRunRank() {
    // Has to come before the loop, since it cleans and sorts the list that the loop then reads
    // directly.
    const int32_t place = GetPlayerRank();
    std::vector<int32_t> order;
    for (const Ref<NPCControl>& rival : CurRunningNPCList) order.push_back(rival->Player_NPC_id - 1);
    // Models 0 and 3 with the player second and a Role_Id of 7 give 0, 7, 3. The place is at most
    // one more than the number of rivals, so the insertion point is at worst the end.
    order.insert(order.begin() + (place - 1), GameDataManager::getVali(G_DataType::Role_Id));
    return order;
}

std::vector<std::string> NPCManager::GetPkNameStr() {
    // Sorted as in GetPkRunRank, so while nobody changes places the entries of both lists belong
    // together.
    const int32_t place = GetPlayerRank();
    std::vector<std::string> names;
    for (const Ref<NPCControl>& rival : CurRunningNPCList) names.push_back(rival->NPCName);
    names.insert(names.begin() + (place - 1), PlayerUtils::GetInt("isChangeName", 0) == 0
                                                  ? GameHelper::PKPlayerName()
                                                  : WQZSDK::user->getNickName());
    return names;
}

}
