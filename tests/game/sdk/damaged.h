/*
 * Makes broken variants of a proper text for trying out parsers. It begins with fixed texts that
 * fit no format, adds the proper text cut at seven places, and then, if the text holds JSON, walks
 * through the document, changing one place at a time and writing out the whole each time. Every
 * change is undone before the next, so a variant differs from the proper text in a single spot.
 */
#pragma once

#include "engine/base/json.h"

#include <functional>
#include <string>
#include <vector>

// What may arrive in place of a proper answer: cut off, members missing, of another kind or much too large.
inline std::vector<std::string> damaged(const std::string& proper) {
    using engine::Json;
    // Besides wrong kinds there are numbers beyond 32 bits and 5000 open brackets, which would
    // exhaust the stack of a parser that recurses without a limit.
    std::vector<std::string> texts{"",
                                   " ",
                                   "_",
                                   "{",
                                   "null",
                                   "[]",
                                   "{}",
                                   "5",
                                   "\"x\"",
                                   "[1,[2]]",
                                   "a_b_c",
                                   "-1_-1_-1",
                                   "99999999999_99999999999_99999999999",
                                   std::string(5000, '[')};
    // Cuts at eighths of the length, rounded down: the four characters of "2_50" give lengths 0,
    // 1, 1, 2, 2, 3 and 3. Short texts thus yield duplicates, which do no harm.
    for (size_t part = 1; part < 8; ++part) texts.push_back(proper.substr(0, proper.size() * part / 8));

    Json whole = Json::parse(proper);
    const std::vector<Json> strange{Json(),
                                    true,
                                    -1,
                                    2.5,
                                    1e300,
                                    int64_t{1} << 62,
                                    "",
                                    "x",
                                    "1_",
                                    "a_b",
                                    Json::array(),
                                    Json::object(),
                                    Json::array({Json(), 1, "x", Json::object()}),
                                    std::string("99999999999999999999")};
    // Puts every strange value in every place, and takes every member away.
    const std::function<void(Json&)> spoil = [&](Json& place) {
        // A copy, because place is overwritten while the loops below go through the old members
        // and items.
        const Json kept = place;
        for (const Json& value : strange) {
            place = value;
            texts.push_back(whole.text());
        }
        place = kept;
        if (kept.isObject())
            for (const auto& [key, value] : kept.members()) {
                place.remove(key);
                texts.push_back(whole.text());
                // The removed member must be back before its own value is spoiled, as place[key]
                // is the spot that is changed next.
                place = kept;
                spoil(place[key]);
            }
        if (kept.isArray())
            for (size_t i = 0; i < kept.size(); ++i) {
                const auto& items = kept.items();
                // Lists can't be changed in place: the rest is put around each changed item.
                for (const Json& value : strange) {
                    Json changed = Json::array();
                    for (size_t j = 0; j < items.size(); ++j) changed.push(i == j ? value : items[j]);
                    place = changed;
                    texts.push_back(whole.text());
                }
                // Objects in a list have their direct members replaced, but nothing deeper is
                // entered and no member is taken away.
                if (items[i].isObject())
                    for (const auto& [key, old] : items[i].members())
                        for (const Json& value : strange) {
                            Json item = items[i], changed = Json::array();
                            item[key] = value;
                            for (size_t j = 0; j < items.size(); ++j) changed.push(i == j ? item : items[j]);
                            place = changed;
                            texts.push_back(whole.text());
                        }
                place = kept;
            }
    };
    // For {"status":1} this adds 29 texts: 14 for the whole, 1 without status and 14 for its
    // value. With the 14 fixed texts and 7 cuts that makes 50.
    if (!whole.isNull()) spoil(whole);
    return texts;
}
