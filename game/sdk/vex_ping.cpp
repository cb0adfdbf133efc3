/*
 * Checks two addresses one after the other, a frame at a time. StartPing sets the flag, onFrame
 * picks the address whose stage is still running, and Poll keeps one ping until it ends or its
 * time is up.
 */
#include "game/sdk/vex_ping.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/web/ping.h"

namespace game {

DESCRIBE(VexPing, Component, FIELDS(dnsAddress, serverAddress, DNSTime, KVIPTime, IsStart, IsFinish))

void VexPing::StartPing(const CallBack_Void_S& callback) {
    mCallback = callback;
    IsStart = true;
}

void VexPing::onFrame() {
    if (!IsStart || IsFinish) return;
    const bool isFirst = DNSTime > 0;
    float& time = isFirst ? DNSTime : KVIPTime;
    const int32_t status = Poll(isFirst ? dnsAddress : serverAddress, time);
    if (status == STATUS_UNKOWN) return;
    // Closes this stage: with DNSTime at -1 the next frame turns to the server.
    time = -1;
    if (isFirst && status == STATUS_SUCCESS) return;
    IsFinish = true;
    // No reply from the first address within 3 seconds gives "70001-1"; an error at the server
    // gives "70002-2".
    mCallback(status == STATUS_SUCCESS ? "" : engine::str(isFirst ? "70001-" : "70002-", status));
}

int32_t VexPing::Poll(const std::string& address, float& time) {
    if (!PingObj) PingObj = std::make_shared<engine::Ping>(address);
    time -= engine::frame::delta();
    const bool isDone = PingObj->isDone();
    engine::logInfo(engine::str(PingObj->time(), ", ", address, ", ", isDone));
    if (!isDone && time > 0) return STATUS_UNKOWN;
    const int32_t status = !isDone ? STATUS_TIMEOUT : PingObj->time() < 0 ? STATUS_ERROR : STATUS_SUCCESS;
    PingObj.reset();
    return status;
}

}
