/*
 * Picks the server client's parts and hands them out by reference. Quor, server data, log and pay
 * each go through make, which chooses the editor or the device class; the competition has one
 * class for both. Each part is built at its first request and kept until the program ends.
 */
#include "game/server/server_lib_control.h"

#include "game/server/payment_sdk.h"
#include "game/server/quor_editor.h"
#include "game/server/quor_gp.h"
#include "game/server/rank/competition_manager.h"
#include "game/server/server_data.h"
#include "game/server/server_log.h"

#include "engine/device/device.h"

namespace game {

DESCRIBE(ServerLib_StringCallback, StringReply)

namespace {

// Base is named explicitly because the two branches build different classes, and both must convert
// to one return type.
template <class Base, class OnDevice, class InEditor> std::unique_ptr<Base> make() {
    if (engine::device().editor) return std::make_unique<InEditor>();
    return std::make_unique<OnDevice>();
}

}

IQuor& ServerLibControl::getQuor() {
    // A function-local static is built once, even with several threads calling; a later change of
    // device().editor has no effect on it.
    static const auto mQuorImpl = make<IQuor, Quor_GP, Quor_Editor>();
    return *mQuorImpl;
}
IServerData& ServerLibControl::getServerData() {
    static const auto mServerDataImpl = make<IServerData, ServerData_GP, ServerData_Editor>();
    return *mServerDataImpl;
}
ServerLib_LOG::ILog& ServerLibControl::getLog() {
    using namespace ServerLib_LOG;
    static const auto mLogImpl = make<ILog, Log_GP, Log_Editor>();
    return *mLogImpl;
}
IPay& ServerLibControl::getPay() {
    static const auto mPayImpl = make<IPay, PAY_GP, PAY_Editor>();
    return *mPayImpl;
}
ServerLib_Competition::ICompetition& ServerLibControl::getCompetition() {
    static ServerLib_Competition::Competition_Editor mCompetitionImpl;
    return mCompetitionImpl;
}

}
