#include "engine/device/device.h"

#include "engine/base/files.h"
#include "engine/base/options.h"
#include "engine/base/text.h"

#include <cstdlib>
#include <fstream>
#include <random>

#include <ifaddrs.h>
#include <net/if.h>
#include <unistd.h>

namespace engine {
namespace {

Language languageOf(std::string_view code, std::string_view country) {
    constexpr std::pair<std::string_view, Language> known[] = {
        {"en", Language::English},    {"id", Language::Indonesian}, {"ja", Language::Japanese},
        {"pt", Language::Portuguese}, {"ru", Language::Russian},
    };
    for (const auto& [name, language] : known)
        if (code == name) return language;
    if (code != "zh") return Language::Other;
    const bool isTraditional = country == "TW" || country == "HK" || country == "MO";
    return isTraditional ? Language::ChineseTraditional : Language::ChineseSimplified;
}

// From "zh_TW.UTF-8" and the like; "C" and none at all leave English.
void readLanguage(Device& device) {
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* const value = std::getenv(name);
        if (!value || !*value) continue;
        const std::string_view locale(value);
        const std::string_view code = locale.substr(0, locale.find_first_of("_.@"));
        if (code.size() != 2) return;
        device.setLanguage(code, locale.size() >= 5 && locale[2] == '_' ? locale.substr(3, 2) : "");
        return;
    }
}

Device readDevice() {
    Device device;
    const int64_t pages = ::sysconf(_SC_PHYS_PAGES), pageSize = ::sysconf(_SC_PAGESIZE);
    if (pages > 0 && pageSize > 0) device.memory = static_cast<int32_t>(pages * pageSize / (1024 * 1024));
    std::ifstream model("/sys/devices/virtual/dmi/id/product_name");
    std::getline(model, device.model);
    if (device.model.empty()) device.model = "PC";
    readLanguage(device);
    device.editor = options::has("editor");
    return device;
}

std::string makeId() {
    std::random_device chance;
    std::string id;
    while (id.size() < 32) id += "0123456789abcdef"[chance() % 16];
    return id;
}

}

void Device::setLanguage(std::string_view code, std::string_view country) {
    languageCode = code;
    countryCode = country;
    language = languageOf(code, country);
}

Network Device::network() const {
    if (networkOverride) return *networkOverride;
    ifaddrs* all = nullptr;
    if (::getifaddrs(&all) != 0) return Network::None;
    Network found = Network::None;
    for (const ifaddrs* entry = all; entry; entry = entry->ifa_next) {
        const bool isInternet = entry->ifa_addr && (entry->ifa_addr->sa_family == AF_INET ||
                                                    entry->ifa_addr->sa_family == AF_INET6);
        const unsigned wanted = IFF_UP | IFF_RUNNING;
        if (isInternet && (entry->ifa_flags & (wanted | IFF_LOOPBACK)) == wanted) found = Network::Local;
    }
    ::freeifaddrs(all);
    return found;
}

std::string Device::id() const {
    if (!idOverride.empty()) return idOverride;
    static const std::string kept = [] {
        const std::string file = files::persistentFolder() + "/device-id";
        std::string id = trim(files::read(file).value_or(""));
        if (id.empty()) files::write(file, id = makeId());
        return id;
    }();
    return kept;
}

Device& device() {
    static Device device = readDevice();
    return device;
}

bool useProfile(std::string_view name) {
    if (name != "gp" && name != "domestic" && name != "ios") return false;
    device().platform = name == "ios" ? Platform::IOS : Platform::Android;
    device().channel = name;
    return true;
}

}
