#pragma once

#include "game/sdk/bridge/string_reply.h"

namespace game {

class IPay;
class IQuor;
class IServerData;
namespace ServerLib_LOG {
class ILog;
}
namespace ServerLib_Competition {
class ICompetition;
}

// Chooses the implementations of the server client, each once, at its first use.
struct ServerLibControl {
    static IQuor& getQuor();
    static IServerData& getServerData();
    static ServerLib_LOG::ILog& getLog();
    static IPay& getPay();
    static ServerLib_Competition::ICompetition& getCompetition();
};

class ServerLib_StringCallback : public StringReply {
    DESCRIBED(ServerLib_StringCallback)
};

}
