/*
 * Keeps the hero table in memory and decides who is current, on trial or next in a relay.
 * Initialize loads the heroes and the helpers, and a later change to the hero table loads the
 * heroes again. The chosen hero, the trial hero and the day's relay count are saved in
 * preferences, while a lent hero and the trial to return to after a relay exist only in memory.
 * Lookups go through the loaded rows, but ownership and levels are asked of the item table.
 */
#include "game/heroes/records/role_manager.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(RoleManager, IManager,
         METHODS(Initialize, getRoleCount, curRoleID, setCurRoleID, curFreeRoleID, setCurFreeRoleID,
                 isCanRelay, GetRandomHelpRoleId, ResetRelayDefault, UnlockAllRole, isAllRoleGot,
                 getCurRoleItemID, setCurRoleItemID, hasFreeRoleID, SetRelayCount, PlayerResult, isGetSkill,
                 getRedPaperAbility, isAllSkinGot, getAllStarCount, isAllStarPackage, getUnlockRoleID,
                 getOldRoleID, getRoleGiftModel, getSkinIDWithRoleID, getNewSkinID, PlayerRideSharkTimeAdd,
                 PlayerScoreAdd, PlayerItemDropAdd, PlayerSingleRoundCoinAdd, PlayerUserPropTimeAdd,
                 PlayerResurrectAdd)
             RECORDS(getRoleAttr, getRoleAttrsByItemID, getRoleAttrsByIndex, getRoleAttrsByEquipmentID,
                     getRolebyShowIndex, GetRoleAttrs, getNextShowRole, getNextShowRoleRelay))

namespace {

// Hero ids start at 100 and skin items at 900, so skin 3 is item 903.
constexpr int32_t firstHero = 100, firstSkin = 900, relaysADay = 3;
constexpr char currentKey[] = "role_currents_id", freeKey[] = "role_free_id", relayKey[] = "RelayCount",
               relayDayKey[] = "NOW_Time_Relay", seededKey[] = "FirstLoadRoleAttr";

bool isOwned(int32_t item) {
    return ItemManager::instance->GetItem(item)->Count() > 0;
}

// Who runs without a table, with nothing of his own.
std::shared_ptr<RoleAttr> firstHeroAlone() {
    auto hero = std::make_shared<RoleAttr>();
    hero->itemID = firstHero;
    hero->showIndex = 1;
    return hero;
}

// Callers rely on -1 for an empty list, which can't be picked from.
int32_t anyOf(const std::vector<int32_t>& ids) {
    return ids.empty() ? -1 : engine::random::pick(ids);
}

}

RoleManager& RoleManager::instance() {
    static RoleManager manager;
    return manager;
}

RoleManager::RoleManager() {
    // The trial is saved in preferences, so one left from the last session would otherwise still
    // count. This writes to preferences at the first call of instance().
    setCurFreeRoleID(0);
}

void RoleManager::Initialize() {
    LoadRoles();
    LoadHelpRoles();
}

// Also runs when the table changes. An empty result keeps the heroes already loaded; only when
// there are none does the first hero get a row made in code, so that the game can run. Rows handed
// out before a reload stay alive through their shared pointers but are no longer the ones in the
// map.
void RoleManager::LoadRoles() {
    std::vector<std::shared_ptr<RoleAttr>> table;
    FileUtil::loadConfig(c_roleAttrs, table, {this, &RoleManager::OnCfgUpdateResult});
    if (table.empty()) {
        TobrinLog::Error("加载人物配置文件出错");
        if (roles.empty()) table.push_back(firstHeroAlone());
    }
    if (!table.empty()) {
        roles.clear();
        shown.clear();
        for (const auto& role : table) {
            // The first row for an id wins, and a later one is logged and dropped before it can
            // touch shown.
            if (roles.contains(role->itemID)) {
                engine::logError(engine::str("The table roleAttrs has two rows for ", role->itemID));
                continue;
            }
            role->Init();
            shown[role->showIndex] = role->Iitem();
            roles[role->itemID] = role;
        }
    }
    SeedTrials();
    StartRelayDay();
}

// The table says how many trials a new player has; from then on the saved number counts.
void RoleManager::SeedTrials() {
    // One flag covers the whole table. It is read before it is set, so the loop below still knows
    // whether this player is new.
    const bool isNew = PlayerUtils::GetInt(seededKey, 0) == 0;
    if (isNew) PlayerUtils::Save(seededKey, 1);
    for (const auto& [id, role] : roles)
        if (isNew)
            role->setFreeUseCountRecord(role->FreeUseCount);
        else
            role->FreeUseCount = role->FreeUseCountRecord();
}

// Days are compared as text for equality, so any other day, even an earlier one, starts a new
// count. With no saved day there is nothing to remove, and just the day is written.
void RoleManager::StartRelayDay() {
    engine::Preferences& saved = engine::preferences();
    const std::string today = engine::DateTime::now().text("yyyyMMdd"), day = saved.getText(relayDayKey);
    if (day == today) return;
    if (!day.empty()) saved.remove(relayKey);
    saved.setText(relayDayKey, today);
}

void RoleManager::LoadHelpRoles() {
    std::vector<std::shared_ptr<HelpRoleAttr>> table;
    FileUtil::loadConfig(c_helpRoleAttrs, table, {this, &RoleManager::OnCfgUpdateResult});
    if (table.empty()) {
        TobrinLog::Error("加载协助人物配置文件出错");
        // The helpers from an earlier load stay in use.
        return;
    }
    helpers.clear();
    for (const auto& helper : table)
        if (helper->isRandom == 1) helpers[helper->roleId] = helper;
}

void RoleManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_roleAttrs) LoadRoles();
}

// A lent hero hides the saved choice, and 0 means nobody is lent. With nothing saved the first
// hero is current.
int32_t RoleManager::curRoleID() const {
    return lent != 0 ? lent : engine::preferences().getInt(currentKey, firstHero);
}
void RoleManager::LendRole(int32_t id) {
    lent = id;
}
void RoleManager::setCurRoleID(int32_t id) {
    // A real choice ends the lending; otherwise the lent hero would go on hiding it.
    lent = 0;
    engine::preferences().setInt(currentKey, id);
}
int32_t RoleManager::curFreeRoleID() const {
    return engine::preferences().getInt(freeKey, 0);
}
void RoleManager::setCurFreeRoleID(int32_t id) {
    // Ending a trial also gives back a lent hero, while starting one leaves him. Either way the
    // trial remembered for a relay is forgotten, which BeginRelayTrial has to work around.
    if (id == 0) lent = 0;
    trialBeforeRelay.reset();
    engine::preferences().setInt(freeKey, id);
}
// Remembers the trial from before the first relay, even when several follow. With 102 on trial,
// relays to 103 and then 104 still remember 102. The value is read before setCurFreeRoleID clears
// it and put back after.
void RoleManager::BeginRelayTrial(int32_t id) {
    const int32_t before = trialBeforeRelay.value_or(curFreeRoleID());
    setCurFreeRoleID(id);
    trialBeforeRelay = before;
}
void RoleManager::EndRelayTrial() {
    // Setting the old trial clears the memory too, so a second call does nothing. If nobody was on
    // trial before, the 0 also ends the lending.
    if (trialBeforeRelay) setCurFreeRoleID(*trialBeforeRelay);
}
void RoleManager::LeaveStranger() {
    // Looks at the saved choice rather than curRoleID(), and writes it directly, so a lent hero is
    // neither judged nor sent away. The first hero may stay even if he isn't owned.
    const int32_t id = engine::preferences().getInt(currentKey, firstHero);
    if (id != firstHero && id != curFreeRoleID() && !isOwned(id))
        engine::preferences().setInt(currentKey, firstHero);
}

bool RoleManager::hasFreeRoleID() const {
    const int32_t id = curFreeRoleID();
    engine::logInfo(engine::str("curFreeRoleID=", id));
    // Only ids 100 to 104 count as a trial; 0 and heroes from 105 on give false.
    return id >= firstHero && id < firstHero + 5;
}

std::shared_ptr<RoleAttr> RoleManager::getRoleAttr(int32_t id) const {
    // Index 3 becomes id 103, while 103 is taken as it is.
    if (id < firstHero) id += firstHero;
    std::shared_ptr<RoleAttr> role = getRoleAttrsByItemID(id);
    if (!role) TobrinLog::Error(engine::str("没有找到ID为 ： ", id, " 的人物属性"));
    return role;
}

// Unlike getRoleAttr, takes no index and logs nothing when the hero is missing, so it suits calls
// where that is normal.
std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByItemID(int32_t itemID) const {
    const auto* role = roles.find(itemID);
    return role ? *role : nullptr;
}

std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByIndex(int32_t index) const {
    for (const auto& [id, role] : roles)
        if (role->showIndex == index) return role;
    return nullptr;
}

std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByEquipmentID(int32_t equipmentID) const {
    for (const auto& [id, role] : roles)
        if (role->equpmentID == equipmentID) return role;
    return nullptr;
}

std::shared_ptr<Item> RoleManager::getRolebyShowIndex(int32_t index) const {
    const auto* item = shown.find(index);
    return item ? *item : nullptr;
}

std::vector<std::shared_ptr<RoleAttr>> RoleManager::GetRoleAttrs() const {
    std::vector<std::shared_ptr<RoleAttr>> all;
    for (const auto& [id, role] : roles) all.push_back(role);
    return all;
}

const IManager::Records& RoleManager::IData() {
    if (records.size() != roles.size()) {
        records.clear();
        for (const auto& [id, role] : roles) records.push_back(role);
    }
    return records;
}

bool RoleManager::isCanRelay() const {
    // Counts 0, 1 and 2 allow another relay, 3 doesn't. StartRelayDay clears the count, so a new
    // day takes effect at a load.
    return engine::preferences().getInt(relayKey) < relaysADay;
}

void RoleManager::SetRelayCount() {
    engine::preferences().setInt(relayKey, engine::preferences().getInt(relayKey) + 1);
}

void RoleManager::ResetRelayDefault() {
    for (const auto& [id, role] : roles) role->isRelay = false;
}

// Marks the current hero as having run, then looks for one who hasn't, owned heroes first. Neither
// loop stops at a match, so the last one in map order is taken. The marks stay until
// ResetRelayDefault, and null means that nobody is left.
std::shared_ptr<RoleAttr> RoleManager::getNextShowRoleRelay() {
    const int32_t current = GameDataManager::getCurrentRoleId();
    engine::logInfo(engine::str("showindex==", current));
    if (const auto role = getRoleAttrsByItemID(current)) role->isRelay = true;

    const auto isFree = [current](const RoleAttr& role) {
        // Relies on showIndex 1 belonging to id 100, so adding 99 turns a place into an id.
        return !role.isRelay && role.showIndex + 99 != current;
    };
    std::shared_ptr<RoleAttr> next;
    // Hero 101 is passed over here even when owned, and the second loop puts 102 in his place.
    for (const auto& [id, role] : roles)
        if (isFree(*role) && role->isGet() && id != 101) next = role;
    if (next) return next;
    // Nobody left: one that the player doesn't have yet.
    for (const auto& [id, role] : roles)
        if (isFree(*role)) next = id == 101 ? getRoleAttr(102) : role;
    return next;
}

std::shared_ptr<RoleAttr> RoleManager::getNextShowRole() const {
    // Without heroes the remainder below would divide by zero.
    if (roles.empty()) return nullptr;
    // Steps to the next place and wraps round. With five heroes, id 100 gives 101 % 5 + 1 = 2, and
    // id 104 gives 105 % 5 + 1 = 1.
    return getRoleAttrsByIndex((GameDataManager::getCurrentRoleId() + 1) % getRoleCount() + 1);
}

int32_t RoleManager::GetRandomHelpRoleId(int32_t curentRoleId) {
    std::vector<int32_t> ids;
    for (const auto& [id, helper] : helpers)
        if (id != curentRoleId) ids.push_back(id);
    return anyOf(ids);
}

RoleSkill RoleManager::PlayerResult(int32_t index) const {
    // Indexes count from 0 and showIndex from 1.
    const auto role = getRoleAttrsByIndex(index + 1);
    return role ? role->roleSkill : RoleSkill::None;
}

bool RoleManager::isGetSkill() const {
    const auto role = getRoleAttrsByIndex(GameDataManager::getCurrentRoleIndex() + 1);
    const auto skill = role ? SkillConfigManager::getSkill(role->skillID) : nullptr;
    // A missing hero or skill counts as not owned.
    return skill && skill->isGet();
}

int32_t RoleManager::getRedPaperAbility() const {
    // Five for each level, so level 3 gives 15. A lent hero's level counts while he is current.
    return ItemManager::instance->GetItem(curRoleID())->Level() * 5;
}

bool RoleManager::isAllRoleGot() const {
    // Needs hero ids without gaps: with five heroes it asks for items 100 to 104.
    for (int32_t i = 0; i < getRoleCount(); ++i)
        if (!isOwned(firstHero + i)) return false;
    return true;
}

// A hero without skins counts as complete, but an unknown hero doesn't.
bool RoleManager::isAllSkinGot(int32_t roleId) const {
    const auto role = getRoleAttr(roleId);
    if (!role) return false;
    for (int32_t skin : role->skinIds)
        if (!isOwned(firstSkin + skin)) return false;
    return true;
}

// skinId is the item id, such as 903, not the number in the hero's list. When nobody wears it,
// index is left as it was, so check for -1 before using it.
int32_t RoleManager::findSkinOwner(int32_t skinId, int32_t& index) const {
    for (int32_t id = firstHero; id < firstHero + getRoleCount(); ++id) {
        const auto role = getRoleAttrsByItemID(id);
        // The test of role is part of the loop condition, so an id without a row is simply passed
        // over.
        for (size_t i = 0; role && i < role->skinIds.size(); ++i) {
            if (firstSkin + role->skinIds[i] != skinId) continue;
            index = static_cast<int32_t>(i);
            return id;
        }
    }
    return -1;
}

int32_t RoleManager::getAllStarCount() const {
    int32_t count = 0;
    for (const auto& [id, role] : roles) count += role->allStar == 1;
    return count;
}

bool RoleManager::isAllStarPackage() const {
    // The first hero isn't asked for here, although getAllStarCount counts him if his row is
    // marked.
    for (const auto& [id, role] : roles)
        if (id > firstHero && !role->isGet() && role->allStar == 1) return false;
    return true;
}

void RoleManager::UnlockAllRole() {
    for (const auto& [id, role] : roles) {
        const std::shared_ptr<Item> item = role->Iitem();
        if (item->Count() < 1) ItemManager::instance->AddItem(id, 1);
        // Only lifts heroes below their lowest level, so progress already made is kept.
        if (item->Level() < role->minLevel) ItemManager::instance->UpgradeItemTo(id, role->minLevel);
    }
}

int32_t RoleManager::getUnlockRoleID() const {
    std::vector<int32_t> missing, others;
    for (const auto& [id, role] : roles)
        if (!role->isGet())
            missing.push_back(id);
        else if (id != curRoleID())
            others.push_back(id);
    return anyOf(missing.empty() ? others : missing);
}

// Turns an id back into an index, 103 into 3. An index passed in comes back unchanged, because
// getRoleAttr accepts both.
int32_t RoleManager::getOldRoleID(int32_t id) const {
    const auto role = getRoleAttr(id);
    return role ? role->itemID - firstHero : -1;
}

SceneObject* RoleManager::getRoleGiftModel() const {
    const auto model = engine::resources::loadTemplate("Players/Player_gift");
    // Each call makes a new copy of the template, or gives null when it can't be loaded.
    return model ? &clone(*model) : nullptr;
}

float RoleManager::PlayerRideSharkTimeAdd() {
    if (!ItemManager::instance) return 0;
    // More than a query: it saves the hero selected in the interface as the current one, which
    // also ends any lending, before the bonus is worked out.
    if (KVUIInterface::instance) setCurRoleID(KVUIInterface::instance->GetSelectedRoleId());
    return curRoleID() == 101 ? 0.3f : 0;
}

bool RoleManager::PlayerResurrectAdd(int32_t resurrectCount) const {
    // The limit itself is excluded: if the bonuses allow 2, counts 0 and 1 pass and 2 doesn't.
    return GameHelper::isFromLoading() && resurrectCount < AdditionManager::instance().CalcResurrection();
}

}
