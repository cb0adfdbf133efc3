#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace game {

// A row of "callsItemsAttrs" or "redpaperDistanceAttrs": after so many road pieces so much money.
struct CallsItem {
    DESCRIBED(CallsItem)
    int32_t ID = 0, minInterval = 0, maxInterval = 0, price = 0;
};

struct RedPaperDistance {
    DESCRIBED(RedPaperDistance)
    int32_t ID = 0, minInterval = 0, maxInterval = 0, price = 0;
};

// A row of "redpaperAttrs": what the money of a run may be turned into.
struct RedPaperItem {
    DESCRIBED(RedPaperItem)
    int32_t ID = 1, rewardID = 1, rewardNumber = 1, goal = 1, payID = 0;
};

// When money lies on the road, and how much. A run gives out less than 100.
class CallsManager {
    DESCRIBED(CallsManager)
public:
    static constexpr char c_calls_attrs_name[] = "callsItemsAttrs";
    static constexpr char c_redPaper_attrs_name[] = "redpaperAttrs";
    static constexpr char c_redPaperDistance_attrs_name[] = "redpaperDistanceAttrs";

    int32_t m_accessID = 0, m_countryID = 0; // the next row of both schedules
    std::map<int32_t, std::shared_ptr<CallsItem>> m_dicCallsItems;
    std::map<int32_t, std::shared_ptr<RedPaperItem>> m_dicRedPaperItems;
    std::map<int32_t, std::shared_ptr<RedPaperDistance>> m_dicRedPaperDistance;

    static CallsManager& instance();

    void Initialize();
    void OnCfgUpdateResult(const std::string& name);

    // "pieces,money"; "-1,0" when nothing more comes. A restart begins at the first row.
    std::string getCallsInterValWithClear(bool restart);
    std::string getRedIntervalWithClear(bool restart);
    // The first reward that the amount doesn't reach.
    std::shared_ptr<RedPaperItem> getRedPerReward(int32_t amount) const;
    // At most three that it reaches; count is of all of these.
    std::vector<std::shared_ptr<RedPaperItem>> getRandomRedPaperReward(int32_t amount, int32_t& count) const;

    int32_t getCountryID() const { return m_countryID; }
    void setCountryID(int32_t id) { m_countryID = id; }

    // What was done for the balloon pack. The second flag counts for a day.
    bool getBollonProgress(int32_t i) const;
    void setBollonProgress(int32_t i, int32_t value);
    bool getAllBollonProgress() const;
    bool isQMRPackage() const;
    bool isQZPackage() const;
    bool isVDNPackage() const;
    int32_t getQMRPackage() const { return 122; }

private:
    CallsManager() = default;
    int32_t NextRow(size_t rowCount, bool restart);
};

}
