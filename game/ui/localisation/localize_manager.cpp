/*
 * Looks up texts that differ by sales channel. The first GetString reads the table and sorts its
 * sections into two static maps, one for the game's own channel and one for the default; the
 * look-up tries them in that order, then falls back on the caller's text. The developers'
 * functions write a table to begin with and a header of key constants.
 */
#include "game/ui/localisation/localize_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"

#include "engine/base/describe.h"
#include "engine/base/files.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cctype>
#include <set>

namespace game {

DESCRIBE(LocalizeItem, void, FIELDS(key, value))
DESCRIBE(Localize, void, FIELDS(channel, items))

namespace {

std::vector<Localize> readTable() {
    std::vector<Localize> table;
    FileUtil::loadConfig("localize", table);
    return table;
}

// The casts matter because the <cctype> functions are undefined for negative char values.
bool isIdentifier(std::string_view text) {
    const auto fits = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; };
    return !text.empty() && !std::isdigit(static_cast<unsigned char>(text.front())) &&
           std::all_of(text.begin(), text.end(), fits);
}

}

void LocalizeManager::load() {
    // The flag is set before the table is read, so the reading isn't repeated even if it gave
    // nothing.
    if (std::exchange(isLoaded, true)) return;
    const std::string own = GameDataManager::getValstr(G_DataType::Channel_ID);
    for (const Localize& section : readTable()) {
        if (section.channel != own && section.channel != DefaultChannel) continue;
        Texts& texts = section.channel == own ? mLocalizeMap : mDefaultLocalizeMap;
        // emplace keeps the first text when a key occurs twice in the same map.
        for (const LocalizeItem& item : section.items) texts.emplace(item.key, item.value);
    }
}

std::string LocalizeManager::GetString(const std::string& key, const std::string& defaultVal) {
    load();
    // An empty value counts as missing, so a blank text of the own channel gives way to the
    // default one.
    for (const Texts* texts : {&mLocalizeMap, &mDefaultLocalizeMap})
        if (const auto found = texts->find(key); found != texts->end() && !found->second.empty())
            return found->second;
    return defaultVal;
}

void LocalizeManager::CreateDefault() {
    const std::vector<LocalizeItem> items(2);
    FileUtil::writeConfigToFile("localize",
                                std::vector<Localize>{{"0002160", items}, {DefaultChannel, items}}, false);
}

void LocalizeManager::CreateResCls(const std::string& clsPath) {
    std::string text = "#pragma once\n\nstruct Res {\n";
    std::set<std::string> known;
    for (const Localize& section : readTable())
        for (const LocalizeItem& item : section.items)
            if (isIdentifier(item.key) && known.insert(item.key).second)
                text += engine::str("    static constexpr char ", item.key, "[] = \"", item.key, "\";\n");
    engine::files::write(clsPath + "/Res.h", text + "};\n");
}

}
