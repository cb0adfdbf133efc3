/*
 * Turns the game's statistics calls into notes. The setters fill one shared record, initLogT
 * empties it and sendLog writes it out, while the event methods write their arguments at once and
 * don't touch the record. Sending doesn't clear the record, so old values stay until initLogT runs
 * or a setter replaces them.
 */
#include "platform/services.h"

#include "engine/base/text.h"

// Logs and statistics. There is nobody to send them to: each is one line in the log.
namespace platform {
namespace {

Json record;

// Makes the setter for one field. It holds its own copy of the name, as it is called long after
// the loop in records() has ended.
Method field(const std::string& name) {
    return [name](const Arguments& arguments) {
        // Text stays text; anything else is stored as a whole number.
        record[name] = arguments[0].isText() ? Json(arguments.text(0)) : Json(arguments[0].toLong());
        return Value();
    };
}

// The method's name is also the key, prefix included, so a logged record shows "setDeathScore" and
// not "score".
std::map<std::string, Method, std::less<>> records() {
    std::map<std::string, Method, std::less<>> methods;
    for (const char* name : {"setDeathScore",      "setDeathDistance",
                             "setDeathRoadName",   "setDeathRevieveCount",
                             "setDeathItemCosts",  "setDeathDiamondNum",
                             "setDeathResult",     "setDeathItems",
                             "setDeathGameStar",   "setDeathCoinCollection",
                             "setDeathGameTime",   "setDeathPath",
                             "setDeathHeroId",     "setConsumeItemId",
                             "setConsumeDistance", "setConsumeMaxLevel",
                             "setConsumeCardNum",  "setConsumeDiamondNum",
                             "setConsumePath",     "setConsumeHeroId",
                             "setPageType",        "setPageFrom",
                             "setPageTo",          "setPageRemark"})
        methods[name] = field(name);
    methods["initLogT"] = [](const Arguments&) {
        record = Json::object();
        return Value();
    };
    methods["sendLog"] = [](const Arguments& arguments) {
        note(engine::str("log ", arguments.number(0), " ", record.text()));
        return Value();
    };
    return methods;
}

// Makes a method that logs its name, followed directly by all its arguments as text.
Method event(const std::string& name) {
    return [name](const Arguments& arguments) {
        note(name + arguments.toText());
        return Value();
    };
}

const Service logs("com.vodur.id.sdks.account.log.LogAPI", records());
const Service analystics("com.vodur.id.sdks.analysis.Analystics",
                         {
                             {"Send", event("Send")},
                             {"sendStreamEvent", event("sendStreamEvent")},
                             {"sendStreamEventJson", event("sendStreamEventJson")},
                             {"setUserProperty", event("setUserProperty")},
                             {"SendTiktok", event("SendTiktok")},
                         });
const Service appLog("com.vodur.id.sdks.applog.AppLog", {{"reportGameLog", event("reportGameLog")}});

}
}
