/*
 * Getters that throw engine::Missing with their own name in the text. They return references, so
 * without an object there is nothing empty to give back, and a caller gets no further unless it
 * catches the exception.
 */
#include "game/server/server_lib_control.h"

#include "engine/base/log.h"

namespace game {

IQuor& ServerLibControl::getQuor() {
    throw engine::Missing("ServerLibControl::getQuor isn't built");
}
IServerData& ServerLibControl::getServerData() {
    throw engine::Missing("ServerLibControl::getServerData isn't built");
}
ServerLib_LOG::ILog& ServerLibControl::getLog() {
    throw engine::Missing("ServerLibControl::getLog isn't built");
}
IPay& ServerLibControl::getPay() {
    throw engine::Missing("ServerLibControl::getPay isn't built");
}
ServerLib_Competition::ICompetition& ServerLibControl::getCompetition() {
    throw engine::Missing("ServerLibControl::getCompetition isn't built");
}

}
