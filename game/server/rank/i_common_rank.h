/*
 * Describes the ranking questions the game can ask, apart from how they are carried. Most
 * operations leave the receiver of the answer to the implementation, while checkCommonFilter,
 * getR100 and getNearRanks let the caller name an object and a method. Callers reach the one
 * implementation through URankModuleHelper::getImpl.
 */
#pragma once

#include "game/sdk/types.h"

#include <string>

namespace game {

// The servers behind the boards. Each operation says whether the question was handed over.
class ICommonRank {
public:
    virtual ~ICommonRank() = default;
    virtual bool SetPvpArchive(const std::string& jsonData) = 0;
    virtual bool GetPvpArchive(const std::string& rank_type) = 0;
    virtual bool GetPvpRank(const std::string& rank_type, int32_t startRank, int32_t endRank,
                            bool getOldRank) = 0;
    virtual bool SetPvpRank(const std::string& rank_type, float scoreChange) = 0;
    virtual bool GetPvpRival(const std::string& rank_type, const std::string& fuid) = 0;
    virtual bool GetPvpUserList(const std::string& rank_type, float score) = 0;
    virtual bool getCommonPVPData(const std::string& action, const std::string& param) = 0;
    virtual bool checkCommonFilter(const std::string& type, const std::string& paramJson,
                                   const std::string& objectName, const std::string& methodName) = 0;
    // The overloads differ by userInfo alone. With a single text after the scores, that text is
    // taken as the rules, not as user info.
    virtual bool SetRanks(const std::string& rank_type, float score, float score_ext,
                          const std::string& userInfo, const std::string& blackExtRulesJson) = 0;
    virtual bool SetRanks(const std::string& rank_type, float score, float score_ext,
                          const std::string& blackExtRulesJson) = 0;
    virtual bool GetRanks(const std::string& rank_type, int32_t limit,
                          const std::string& blackExtRulesJson) = 0;
    virtual bool getR100(const std::string& rank_type, const std::string& callbackName,
                         const std::string& methodName) = 0;
    virtual bool getNearRanks(const std::string& rank_type, int32_t count, const std::string& callbackName,
                              const std::string& methodName) = 0;
};

struct URankModuleHelper {
    // The editor implementation sends this with each question; the platform one doesn't read it.
    static inline UPlatType mPlat = UPlatType::GP;
    // Chosen at first use.
    static ICommonRank& getImpl();
};

}
