#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/heroes/types.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace game {

class HelpRoleAttr;
class Item;
class RoleAttr;

// The heroes: who is chosen, on trial, already had a turn.
class RoleManager : public IManager {
    DESCRIBED(RoleManager)
public:
    static constexpr char c_roleAttrs[] = "roleAttrs", c_helpRoleAttrs[] = "helpRoleAttrs",
                          c_skinAttrs[] = "skinAttrs";

    static RoleManager& instance();
    void Initialize();

    // Item ids.
    int32_t curRoleID() const;
    void setCurRoleID(int32_t id);
    void LendRole(int32_t id); // the current one until another is set or a trial ends, but never saved
    void LeaveStranger();      // who is neither owned nor on trial isn't the current one
    int32_t getCurRoleItemID() const { return curRoleID(); }
    void setCurRoleItemID(int32_t id) { setCurRoleID(id); }
    int32_t curFreeRoleID() const; // on trial, 0 for none
    void setCurFreeRoleID(int32_t id);
    bool hasFreeRoleID() const;
    void BeginRelayTrial(int32_t id); // until the run is left
    void EndRelayTrial();             // who was on trial before is so again

    int32_t getRoleCount() const { return static_cast<int32_t>(roles.size()); }
    // Below 100 it is an index. A missing one is logged.
    std::shared_ptr<RoleAttr> getRoleAttr(int32_t id) const;
    std::shared_ptr<RoleAttr> getRoleAttrsByItemID(int32_t itemID) const;
    std::shared_ptr<RoleAttr> getRoleAttrsByIndex(int32_t index) const; // showIndex, from 1
    std::shared_ptr<RoleAttr> getRoleAttrsByEquipmentID(int32_t equipmentID) const;
    std::shared_ptr<Item> getRolebyShowIndex(int32_t index) const;
    std::vector<std::shared_ptr<RoleAttr>> GetRoleAttrs() const;

    // --- another hero takes over when one dies, three times a day
    bool isCanRelay() const;
    void SetRelayCount();
    void ResetRelayDefault();
    std::shared_ptr<RoleAttr> getNextShowRoleRelay();
    std::shared_ptr<RoleAttr> getNextShowRole() const;
    // -1 when nobody can come.
    int32_t GetRandomHelpRoleId(int32_t curentRoleId);

    RoleSkill PlayerResult(int32_t index) const; // of a hero's index, from 0
    bool isGetSkill() const;
    int32_t getRedPaperAbility() const;
    bool isAllRoleGot() const;
    bool isAllSkinGot(int32_t roleId) const;
    // Who wears the skin item, -1 for nobody; index is its place among the hero's skins.
    int32_t findSkinOwner(int32_t skinId, int32_t& index) const;
    int32_t getAllStarCount() const;
    bool isAllStarPackage() const;
    void UnlockAllRole();
    // Any hero that isn't owned yet, else another one than the chosen; -1 for none.
    int32_t getUnlockRoleID() const;
    int32_t getOldRoleID(int32_t id) const;
    engine::SceneObject* getRoleGiftModel() const;
    static int32_t getSkinIDWithRoleID(int32_t) { return 0; }
    static int32_t getNewSkinID() { return 0; }

    float PlayerRideSharkTimeAdd();
    static float PlayerScoreAdd() { return 0; }
    static float PlayerItemDropAdd() { return 0; }
    static float PlayerSingleRoundCoinAdd() { return 0; }
    static float PlayerUserPropTimeAdd() { return 0; }
    bool PlayerResurrectAdd(int32_t resurrectCount) const;

    const Records& IData() override;
    int32_t ICurrentID() override { return curRoleID(); }
    void setICurrentID(int32_t id) override { setCurRoleID(id); }
    std::vector<int32_t> ICurrentIDs() override { return {curRoleID()}; }
    void setICurrentIDs(std::vector<int32_t>) override {}

private:
    RoleManager();
    void LoadRoles();
    void LoadHelpRoles();
    void SeedTrials();
    void StartRelayDay();
    void OnCfgUpdateResult(const std::string& name);

    engine::OrderedMap<int32_t, std::shared_ptr<RoleAttr>> roles;
    engine::OrderedMap<int32_t, std::shared_ptr<Item>> shown; // by showIndex
    engine::OrderedMap<int32_t, std::shared_ptr<HelpRoleAttr>> helpers;
    Records records;
    int32_t lent = 0;
    std::optional<int32_t> trialBeforeRelay;
};

}
