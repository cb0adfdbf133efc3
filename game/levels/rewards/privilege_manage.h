#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

// A row of "privilegeattrs": what a privilege may bring.
struct PrivilegeItem {
    DESCRIBED(PrivilegeItem)
    int32_t ID = 0;
    std::string infostring; // "kind_number_free_coin_diamond#…", the chances in percent

    std::vector<int32_t> m_itemSpecies, m_itemNumbers;
    // When it is free, bought with coins, or with diamonds.
    std::vector<float> m_itemProbabilityForFree, m_itemProbabilityForCoin, m_itemProbabilityForDiamond;

    void Parse();
};

// What a player brings into a run.
struct Privilege {
    DESCRIBED(Privilege)
    int32_t coinNumber = 0, diamondNumber = 0, collectNumber = 0;
    int32_t magnetNum = 0, shildNum = 0, doubleCoinNum = 0;
};

class PrivilegeManage {
    DESCRIBED(PrivilegeManage)
public:
    static constexpr char c_name[] = "privilegeattrs";

    static PrivilegeManage& instance();
    void Initialize();
    std::shared_ptr<PrivilegeItem> getPrivilegeItem(int32_t id) const; // or none

    // Saved.
    Privilege getPrivilegeAward() const;
    void setPrivilegeAward(int32_t coin, int32_t diamond, int32_t collect, int32_t magnet, int32_t shield,
                           int32_t doubleCoin);
    void initPrivilegeAward(Privilege& award) const { award = {}; }
    // Adds its coins, diamonds and collected things to the run, and keeps it.
    void UsePrivilege() const;

private:
    PrivilegeManage() = default;
    void OnCfgUpdateResult(const std::string& name);

    engine::OrderedMap<int32_t, std::shared_ptr<PrivilegeItem>> m_dicPrivilege;
};

}
