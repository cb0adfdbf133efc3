/*
 * Sends game logs by two routes. Log_GP turns a finished set of arguments into one WQZSDK call and
 * drops those the SDK call doesn't take. Log_Editor collects named values in logData between
 * InitLog and SendLog, then writes them as a warning.
 */
#include "game/server/server_log.h"

#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game::ServerLib_LOG {

void Log_GP::sendPlayLog(const std::string&, int32_t score, int32_t, int32_t coin, int32_t distance, int32_t,
                         int32_t resurrect_count, const std::string&, int32_t, int32_t code,
                         const std::string&, int32_t time, int32_t) {
    // A code of -100 marks the start of a game and must be tested first, or it would go out as a
    // lost game. Otherwise 1 gives true, while 0 and -1 give false.
    if (code == -100)
        WQZSDK::SendStartGameLog();
    else
        WQZSDK::SendGameOverLog(code > 0, resurrect_count, static_cast<float>(distance),
                                static_cast<float>(score), time, coin);
}

void Log_GP::sendConsumeLog(bool isBuy, const std::string&, int32_t costItemId, int32_t itemId, int32_t,
                            int32_t costNum, int32_t path, int32_t) {
    // The order changes here: the amount goes before the two item ids.
    WQZSDK::SendConsumeLog(isBuy, costNum, costItemId, itemId, path);
}

void Log_GP::SendPageLog(bool isPage, const std::string& from, const std::string& to,
                         const std::string& mark) {
    WQZSDK::SendPageLog(isPage, from, to, mark);
}

void Log_Editor::InitLog(int32_t) {
    // A fresh object drops the values of the previous log; SendLog itself doesn't clear them.
    logData = engine::Json::object();
}
void Log_Editor::SendLog(int32_t) {
    engine::logWarning(logData.isNull() ? "日志信息为空?" : "sendLog : " + logData.text());
}
void Log_Editor::CallMethod(const std::string& method, float param) {
    logData[method] = engine::str(param);
}
void Log_Editor::CallMethod(const std::string& method, int32_t param) {
    // Numbers are stored as text, so 3 becomes "3"; a repeated name replaces the earlier value.
    logData[method] = engine::str(param);
}
void Log_Editor::CallMethod(const std::string& method, const std::string& param) {
    logData[method] = param;
}

}
