/*
 * Declares two faces of the free boards. ILCFreeRank is an abstract interface whose operations
 * take an object name and a method name and return a bool, while LCFreeRankAPI is a set of static
 * functions that take typed callbacks instead. Apart from that, the five questions match one to
 * one.
 */
#pragma once

#include "game/sdk/common_api.h"
#include "game/server/rank/free_rank.h"

#include "engine/base/describe_macros.h"

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The servers behind the free boards. Each operation says whether the question was handed over.
class ILCFreeRank {
public:
    virtual ~ILCFreeRank() = default;
    virtual bool GetRankConfig(const std::string& objectName, const std::string& methodName) = 0;
    virtual bool GetRanks(const std::string& rankType, int32_t startRank, int32_t limit,
                          const std::string& objectName, const std::string& methodName) = 0;
    virtual bool GetTop3AndNearRanks(const std::string& rankType, int32_t nearLimit,
                                     const std::string& objectName, const std::string& methodName) = 0;
    // The caller must supply time and nonce here, since LCFreeRankAPI::UploadRank does not ask its
    // own callers for them.
    virtual bool UploadRanks(const std::string& rankType, int32_t score, const std::string& ext, int64_t time,
                             const std::string& nonce, const std::string& objectName,
                             const std::string& methodName) = 0;
    // The parameter types and their order are the same as in UploadRanks, so a call to the wrong
    // one of the two still compiles.
    virtual bool IncreaseRanks(const std::string& rankType, int32_t scoreAdd, const std::string& ext,
                               int64_t time, const std::string& nonce, const std::string& objectName,
                               const std::string& methodName) = 0;
};

// Boards that the server opens by kind, each in periods with rewards.
class LCFreeRankAPI {
    DESCRIBED(LCFreeRankAPI)
public:
    // The receiver gets a reference to the result and should copy what it wants to keep after the
    // call.
    template <class T> using Callback = engine::Delegate<void(const T&)>;
    // Being constexpr, this needs letters to be a compile-time constant too.
    static constexpr const char* STR = LSDKInterfaceUtils::letters;

    static void GetRankConfig(const Callback<LCFreeRankConfig>& callback);
    static void GetRanks(const std::string& rankType, int32_t startRank, int32_t limit,
                         const Callback<LCFreeRankList>& callback);
    static void GetTop3AndNearRanks(const std::string& rankType, int32_t nearLimit,
                                    const Callback<LCFreeRankList>& callback);
    static void UploadRank(const std::string& rankType, int32_t score, const std::string& ext,
                           const Callback<LCFreeRankUploadResult>& callback);
    static void IncreaseRank(const std::string& rankType, int32_t scoreAdd, const std::string& ext,
                             const Callback<LCFreeRankUploadResult>& callback);
    static void test() {}
    static std::string RandStr(int32_t len);
};

}
