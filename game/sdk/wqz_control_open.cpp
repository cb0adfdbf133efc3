/*
 * Throws engine::Missing from the three getters, since a reference needs an object behind it,
 * while platName only reports and returns an empty text.
 */
#include "game/sdk/wqz_control.h"

#include "engine/base/log.h"

namespace game {

IUser& WQZControl::getUserImpl() {
    throw engine::Missing("WQZControl::getUserImpl isn't built");
}
WQZSDKLOG::ILog& WQZControl::getLogImpl() {
    throw engine::Missing("WQZControl::getLogImpl isn't built");
}
WQZSDKANALY::IAnaly& WQZControl::getAnalyImpl() {
    throw engine::Missing("WQZControl::getAnalyImpl isn't built");
}
std::string WQZControl::platName() {
    engine::notBuilt("WQZControl::platName");
    return {};
}

}
