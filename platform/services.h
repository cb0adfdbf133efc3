#pragma once

#include "engine/base/json.h"
#include "engine/base/value.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

// The phone's services, played by this program so that the game works on a desktop without a network. They
// stand behind engine::bridge and know only the names, arguments and answers that go over it.
namespace platform {

using engine::Json;
using engine::Value;

// Reads as none beyond its end.
class Arguments {
public:
    explicit Arguments(std::vector<Value> values) : values_(std::move(values)) {}
    const Value& operator[](size_t i) const;
    size_t size() const { return values_.size(); }
    std::string text(size_t i) const { return (*this)[i].toText(); }
    int32_t number(size_t i) const { return (*this)[i].toInt(); }
    // For the log: (3, "Video")
    std::string toText() const;

private:
    std::vector<Value> values_;
};

using Method = std::function<Value(const Arguments&)>;

// One class of the services, with its methods by name:
//     static const Service appLog("com.vodur.id.sdks.applog.AppLog", {{"reportGameLog", report}});
struct Service {
    Service(std::string className, std::map<std::string, Method, std::less<>> methods);
};

// From now on the bridge leads here. What no class knows is logged with its arguments and answered with
// nothing.
void start();

// Reaches the object with the next frame.
void answer(const std::string& object, const std::string& method, const Json& reply);
void answer(const std::string& object, const std::string& method, const std::string& text);
// The receiver of all answers without an object of their own.
inline constexpr char linkUI[] = "SDKLinkUI";

// Later, by the clock on the wall.
void after(float seconds, std::function<void()> action);

// What a player or a statistician would see: one line in the log, and Phone.lastLog.
void note(const std::string& text);

// --- what the services know: content/Platform/NAME.json, read at first use. A script may put in another
// text.
const Json& known(const std::string& name);
void setKnown(const std::string& name, const std::string& text);
// What they keep of the player, from start to start.
Json& kept(const std::string& name);
void keep();

}
