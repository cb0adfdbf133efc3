/*
 * Declares the component that reports runs, spending, collected items and page changes, along with
 * the record that says what a payment is for. The pending record is the static curPayLog, one for
 * the whole program, while lastPayInfo and lastTime belong to a single component. Most of the
 * reporting methods are static, so they can be called without a component at hand.
 */
#pragma once

#include "game/engine.h"
#include "game/server/types.h"

#include "engine/base/value.h"

namespace game {

class Item;
struct GameEvent;

// What money is spent for. Whoever takes it writes this first.
struct PayLogInfo {
    DESCRIBED(PayLogInfo)
    int32_t type = 0; // a PayReason
    int32_t itemId = 0, level = 0, pos = 0;
    std::string extra;
    int32_t time = 0; // seconds since the start
    PayPos path = PayPos::None;

    // Compares all the fields, time and extra included, so two payments for the same item differ
    // when their times do.
    bool operator==(const PayLogInfo&) const = default;
};

// Tells the servers how runs went, what was spent and which pages were seen.
class LogSender : public Component {
    DESCRIBED(LogSender)
public:
    using Items = std::vector<std::shared_ptr<Item>>;
    // Starts as a default record rather than null, so its fields can be written without making one
    // first. A copied pointer still refers to the same record and sees later writes.
    static inline std::shared_ptr<PayLogInfo> curPayLog = std::make_shared<PayLogInfo>();

    std::shared_ptr<PayLogInfo> lastPayInfo;
    float lastTime = 0;

    void Initialize();
    void OnItemCountListener(const engine::Value& sender, const GameEvent& evt);
    void OnStartGameListener(const engine::Value&, const GameEvent&) {}

    static void sendConsumeLog(int32_t cost, int32_t costItemId, int32_t itemId);
    static void sendPlayLog(int32_t code);
    static void sendPlayLog(bool isSuccess);
    static void SendStartGameLog();
    static void SendCollectInfo(const std::shared_ptr<Item>& item, int32_t type);
    static void SendCollectInfo(const Items& items, int32_t type);
    static void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                            const std::string& mark);
    static void OnPageChangeEvent(const std::string& from, const std::string& to, const std::string& mark);
    static std::string ParseHeroId(bool isGaming);
    static void InitLog(int32_t type);
    static void SendLog(int32_t type);
    static bool IsHaveInternet();
    static int32_t MaxLevel();
    static int32_t CurLevel();
    std::string getExtraData();
    static void sendCurrencyCostLog(int32_t, float) {}
    static void WriteToScreen(const std::string&) {}

protected:
    void onRemoved() override;
};

}
