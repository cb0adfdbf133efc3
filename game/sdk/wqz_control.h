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

// Chooses the implementations behind the facade, once, at their first use: the device's, or the editor's.
struct WQZControl {
    static inline UPlatType mPlat = UPlatType::GP;

    static IUser& getUserImpl();
    static WQZSDKLOG::ILog& getLogImpl();
    static WQZSDKANALY::IAnaly& getAnalyImpl();
    // "GP"
    static std::string platName();
};

// What it chooses from.
std::unique_ptr<IUser> makeUser_GP();
std::unique_ptr<IUser> makeUser_Editor();
namespace WQZSDKLOG {
std::unique_ptr<ILog> makeLog_GP();
std::unique_ptr<ILog> makeLog_Editor();
}
namespace WQZSDKANALY {
std::unique_ptr<IAnaly> makeAnaly_GP();
std::unique_ptr<IAnaly> makeAnaly_Editor();
}

}
