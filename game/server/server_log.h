/*
 * Declares the log interface and its device and editor implementations. ILog gives every call an
 * empty body, and each implementation overrides a different part. So ready-made play, consume and
 * page logs have an effect on a device, while logs built up by name have one in the editor.
 */
#pragma once

#include "engine/base/json.h"

#include <cstdint>
#include <string>

namespace game {

// Takes the logs of LogSender: to the platform on a device, into the log of the engine in the editor.
namespace ServerLib_LOG {

// Nothing is pure virtual, so a call that an implementation doesn't override is silently ignored.
// An override whose parameters drift from these would be ignored too, were it not for the override
// keyword.
class ILog {
public:
    virtual ~ILog() = default;
    virtual void doInitLog() {}
    virtual void InitLog(int32_t) {}
    virtual void SendLog(int32_t) {}
    // Log_GP passes on score, coin, distance, resurrect_count, code and time; the other arguments
    // don't reach the SDK. Many neighbours share the type int32_t, so the compiler won't notice
    // swapped ones.
    virtual void sendPlayLog(const std::string& /*baseData*/, int32_t /*score*/, int32_t /*game_star*/,
                             int32_t /*coin*/, int32_t /*distance*/, int32_t /*game_level*/,
                             int32_t /*resurrect_count*/, const std::string& /*cost*/, int32_t /*diamond*/,
                             int32_t /*code*/, const std::string& /*items*/, int32_t /*time*/,
                             int32_t /*path*/) {}
    virtual void sendConsumeLog(bool /*isBuy*/, const std::string& /*baseData*/, int32_t /*costItemId*/,
                                int32_t /*itemId*/, int32_t /*curLv*/, int32_t /*costNum*/, int32_t /*path*/,
                                int32_t /*maxLv*/) {}
    virtual void SendCollectInfo(int32_t /*type*/, const std::string& /*message*/, int32_t /*model*/) {}
    virtual void SendTmpLog(const std::string&, const std::string&, int32_t, int32_t, const std::string&) {}
    virtual void SendDebugLog(const std::string&, int32_t, int32_t, const std::string&) {}
    virtual void SendPageLog(bool, const std::string&, const std::string&, const std::string&) {}
    // The argument's type picks the overload: 1.5f and 3 are clear, but a plain 1.5 is a double
    // and ambiguous between float and int32_t.
    virtual void CallMethod(const std::string&, float) {}
    virtual void CallMethod(const std::string&, int32_t) {}
    virtual void CallMethod(const std::string&, const std::string&) {}
};

// InitLog, CallMethod and SendLog keep their empty bodies here, so a log built that way sends
// nothing on a device.
class Log_GP : public ILog {
public:
    void sendPlayLog(const std::string& baseData, int32_t score, int32_t game_star, int32_t coin,
                     int32_t distance, int32_t game_level, int32_t resurrect_count, const std::string& cost,
                     int32_t diamond, int32_t code, const std::string& items, int32_t time,
                     int32_t path) override;
    void sendConsumeLog(bool isBuy, const std::string& baseData, int32_t costItemId, int32_t itemId,
                        int32_t curLv, int32_t costNum, int32_t path, int32_t maxLv) override;
    void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                     const std::string& mark) override;
};

// Expects InitLog, then CallMethod for each value, then SendLog. All three CallMethod overloads
// are overridden together, since declaring just one would hide the others in this class.
class Log_Editor : public ILog {
public:
    // One object for the log in progress. ServerLibControl hands out a single Log_Editor, so two
    // logs built at the same time would mix their values.
    engine::Json logData;

    void InitLog(int32_t type) override;
    void SendLog(int32_t type) override;
    void CallMethod(const std::string& method, float param) override;
    void CallMethod(const std::string& method, int32_t param) override;
    void CallMethod(const std::string& method, const std::string& param) override;
};

}

}
