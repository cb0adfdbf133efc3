/*
 * Builds each implementation on the first call of its getter and keeps it in a function static
 * until the program ends. The device's editor flag is read only then, and callers get a reference
 * they don't own.
 */
#include "game/sdk/wqz_control.h"

#include "game/sdk/analystics.h"
#include "game/sdk/sdk_log.h"
#include "game/sdk/user.h"

#include "engine/base/text.h"
#include "engine/device/device.h"

namespace game {

IUser& WQZControl::getUserImpl() {
    static const auto user = engine::device().editor ? makeUser_Editor() : makeUser_GP();
    return *user;
}
WQZSDKLOG::ILog& WQZControl::getLogImpl() {
    static const auto log = engine::device().editor ? WQZSDKLOG::makeLog_Editor() : WQZSDKLOG::makeLog_GP();
    return *log;
}
WQZSDKANALY::IAnaly& WQZControl::getAnalyImpl() {
    static const auto analy =
        engine::device().editor ? WQZSDKANALY::makeAnaly_Editor() : WQZSDKANALY::makeAnaly_GP();
    return *analy;
}
std::string WQZControl::platName() {
    return engine::str(mPlat);
}

}
