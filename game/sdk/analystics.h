/*
 * Declares a front for statistics events and the interface behind it. Callers use Analystics,
 * which holds no data of its own, and implementations derive from IAnaly.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {

struct Class;
struct Describe;

}

namespace game {

// Named events for the statistics.
namespace WQZSDKANALY {

class IAnaly {
public:
    // Needed because implementations are owned and deleted through a unique_ptr to IAnaly.
    virtual ~IAnaly() = default;
    virtual void Init() = 0;
    virtual void SetFirebaseUserProperty(const std::string& key, const std::string& value) = 0;
    virtual void SendLog(const std::string& category, const std::string& action,
                         const std::string& label) = 0;
    virtual void SendStreamEvent(const std::string& eventName, const std::string& param,
                                 bool newUserEvent) = 0;
    virtual void SendStreamEventJson(const std::string& eventName, const std::string& json,
                                     bool newUserEvent) = 0;
    // Has an empty body where the other events are pure, so an implementation without this channel
    // can leave it out.
    virtual void SendTiktok(int32_t, const std::string&) {}
};

}

class Analystics {
    DESCRIBED(Analystics)
public:
    // To be called before the first event: an implementation may find out only here whether it can
    // send.
    void Init();
    void SetFirebaseUserProperty(const std::string& key, const std::string& value);
    void SendTiktok(int32_t type, const std::string& action);
    void SendLog(const std::string& category, const std::string& action, const std::string& label);
    void SendStreamEvent(const std::string& eventName, const std::string& param, bool newUserEvent);
    void SendStreamEventJson(const std::string& eventName, const std::string& json, bool newUserEvent);
};

}
