#include "game/sdk/sdk_log.h"

#include "game/sdk/wqz_control.h"

namespace game {

WQZSDKLOG::ILog& __LogSender::records() {
    return WQZControl::getLogImpl();
}

}
