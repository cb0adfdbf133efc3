/*
 * Leads calls from the bridge to registered functions, and holds the JSON data that these
 * functions use. Service objects fill a registry by class and method name; once start() has run,
 * the bridge asks the dispatcher, which looks the function up there. Content files are cached by
 * name and can be replaced in memory, while the kept values form one document that goes to disk
 * only through keep().
 */
#include "platform/services.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/bridge.h"

namespace platform {
namespace {

using Class = std::map<std::string, Method, std::less<>>;

// A static within a function is built at first use, so Service objects in other source files can
// register during start-up, whatever order they are built in.
std::map<std::string, Class, std::less<>>& classes() {
    static std::map<std::string, Class, std::less<>> all;
    return all;
}

class Services : public engine::bridge::Services {
public:
    bool hasClass(std::string_view name) const override { return classes().contains(name); }

    Value call(const engine::bridge::Call& call) override {
        // at() throws for an unknown class, so callers have to ask hasClass() first. An unknown
        // method is no error and ends in the warning below.
        const Class& methods = classes().at(call.className);
        const Arguments arguments(call.arguments);
        const auto method = methods.find(call.method);
        if (method != methods.end()) return method->second(arguments);
        // Keeps what follows the last dot. Without a dot, rfind gives npos, npos + 1 is 0, and the
        // whole name stays.
        const std::string name = call.className.substr(call.className.rfind('.') + 1);
        engine::logWarning(engine::str("phone: unknown ", name, ".", call.method, arguments.toText()));
        return {};
    }
};

std::map<std::string, Json>& knownFiles() {
    static std::map<std::string, Json> all;
    return all;
}

std::string keptFile() {
    return engine::files::persistentFolder() + "/phone.json";
}

Json& keptValues() {
    static Json all = Json::parse(engine::files::read(keptFile()).value_or(""));
    return all;
}

}

const Value& Arguments::operator[](size_t i) const {
    // Static, so that the returned reference stays valid after the call.
    static const Value none;
    return i < values_.size() ? values_[i] : none;
}

std::string Arguments::toText() const {
    std::string text;
    for (const Value& value : values_)
        text += (text.empty() ? "" : ", ") + (value.isText() ? Json(value.toText()).text() : value.toText());
    return "(" + text + ")";
}

Service::Service(std::string className, Class methods) {
    // Registering a class name again replaces all its methods and doesn't merge them.
    classes()[std::move(className)] = std::move(methods);
}

void start() {
    engine::bridge::setServices(std::make_shared<Services>());
}

void answer(const std::string& object, const std::string& method, const std::string& text) {
    engine::bridge::send(object, method, text);
}
void answer(const std::string& object, const std::string& method, const Json& reply) {
    answer(object, method, reply.text());
}

const Json& known(const std::string& name) {
    // The entry is made before the file is read, so a failed read is remembered too: it is logged
    // once and not tried again. An entry from setKnown() likewise keeps the file from being read.
    const auto [file, isNew] = knownFiles().try_emplace(name);
    if (!isNew) return file->second;
    const std::string path = engine::files::contentFolder() + "/Platform/" + name + ".json";
    file->second = Json::parse(engine::files::read(path).value_or(""));
    if (file->second.isNull()) engine::logError("phone: no JSON in " + path);
    return file->second;
}
void setKnown(const std::string& name, const std::string& text) {
    knownFiles()[name] = Json::parse(text);
}

Json& kept(const std::string& name) {
    return keptValues()[name];
}
void keep() {
    engine::files::write(keptFile(), keptValues().text());
}

}
