#pragma once

#include "game/sdk/types.h"

#include <memory>
#include <string>

namespace game {

class IUser;
namespace WQZSDKLOG {
class ILog;
}
namespace WQZSDKANALY {
class IAnaly;
}

// Chooses the implementations behind the facade, once, at their first use.
struct WQZControl {
    static inline UPlatType mPlat = UPlatType::GP;

    static IUser& getUserImpl();
    static WQZSDKLOG::ILog& getLogImpl();
    static WQZSDKANALY::IAnaly& getAnalyImpl();
    // "GP"
    static std::string platName();
};

}
