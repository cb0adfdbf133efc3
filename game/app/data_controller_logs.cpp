/*
 * Builds one small JSON object for each play event and passes it to LogUploader under the event's
 * name. The methods keep no state and return nothing, so a caller does not learn whether an event
 * arrived. Several arguments go out under other names than they have here, and the server knows
 * only the names in the JSON.
 */
#include "game/app/data_controller.h"

#include "game/core/log/tobrin_log.h"
#include "game/sdk/log_uploader.h"

#include "engine/base/json.h"
#include "engine/base/text.h"

// Play logs: an event with a few numbers, in the order in which the server expects them.
namespace game {

void DataController::SendGainLog(int32_t item, int32_t count, int32_t page, int32_t levelid) {
    // The level goes out as stage, here as in the use log.
    const auto body =
        engine::Json::object({{"items", item}, {"page", page}, {"count", count}, {"stage", levelid}});
    LogUploader::sendGameLog(EventName_Gain, body.text());
}

void DataController::SendUseLog(int32_t item, int32_t count, int32_t page, int32_t objectItem,
                                int32_t leftCount, int32_t levelId) {
    // What is left after the use is sent as total, and the item it was used on as object.
    const auto body = engine::Json::object({{"items", item},
                                            {"count", count},
                                            {"page", page},
                                            {"object", objectItem},
                                            {"total", leftCount},
                                            {"stage", levelId}});
    LogUploader::sendGameLog(EventName_Use, body.text());
}

void DataController::SendLevelLog(int32_t score, int32_t time, int32_t cityid, int32_t success,
                                  int32_t roleid) {
    // Here cityid becomes taskId and success becomes taskType. Swapping the two would still
    // compile, as both are int32_t.
    const auto body = engine::Json::object(
        {{"score", score}, {"time", time}, {"taskType", success}, {"taskId", cityid}, {"role", roleid}});
    LogUploader::sendGameLog(EventName_Level, body.text());
}

void DataController::SendBtnClickLog(int32_t page, int32_t btnID) {
    LogUploader::sendGameLog(EventName_BtnClick,
                             engine::Json::object({{"page", page}, {"butId", btnID}}).text());
}

void DataController::SendTutorialLog(int32_t tutId, int32_t tutType) {
    TobrinLog::Log(engine::str("===========", tutId, "_", tutType));
    LogUploader::sendGameLog(EventName_Tutorial,
                             engine::Json::object({{"tutId", tutId}, {"tutType", tutType}}).text());
}

void DataController::SendPositionLog(int32_t times) {
    // The console line shows the saved counter, while the event carries the argument; the two may
    // differ.
    TobrinLog::Log(engine::str("===========GamePackageSendTimes", GamePackageSendTimes()));
    LogUploader::sendGameLog(EventName_position, engine::Json::object({{"id", times}}).text());
}

void DataController::SendPkLog(int32_t score, int32_t time, int32_t roleid) {
    // The text is kept because it is used twice, for the console and for the server. The score is
    // sent as rank.
    const std::string body =
        engine::Json::object({{"rank", score}, {"time", time}, {"roleid", roleid}}).text();
    TobrinLog::Log("SendPkLog: " + body);
    LogUploader::sendGameLog(EventName_PK, body);
}

void DataController::SendGuideLog(int32_t arrive) {
    // Needs no instance, since the method is static and uses only its argument.
    LogUploader::sendGameLog(EventName_Guide, engine::Json::object({{"id", arrive}}).text());
}

}
