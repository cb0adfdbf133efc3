/*
 * Translates texts, shows them as tips and cuts values out of delimited strings. A Chinese text
 * goes through GetkeyByChs to a key and the key through GetValueByKey to the final text; the tips
 * take the same path and end at the UIManager, or nowhere while there is none.
 */
#include "game/core/helper/game_helper_texts.h"

#include "game/ui/panels/ui_manager.h"

#include "engine/base/text.h"

#include <vector>

namespace game {

namespace {

std::string lookUp(const GameHelper::LookUp& in, const std::string& text) {
    // Before the look-ups are filled in the text itself comes back, so a caller then sees keys or
    // Chinese text.
    return in ? in(text) : text;
}

}

std::string GameHelper::GetStrByKey(const std::string& key) {
    return lookUp(GetValueByKey, key);
}

std::string GameHelper::GetStrByCHS(const std::string& key) {
    return GetStrByKey(lookUp(GetkeyByChs, key));
}

std::string GameHelper::GetSentencesByCHS(std::string_view sentences) {
    std::vector<std::string> lines = engine::split(sentences, ";");
    for (std::string& line : lines) line = GetStrByCHS(line);
    return engine::join(lines, "\n");
}

void GameHelper::ShowAlertTip(const std::string& str) {
    ShowAlertTipStright(GetStrByCHS(str));
}

void GameHelper::ShowAlertTipWithKey(const std::string& str) {
    ShowAlertTipStright(GetStrByKey(str));
}

void GameHelper::ShowAlertTipStright(const std::string& str) {
    if (UIManager* ui = UIManager::instance) ui->showAlertTip(str);
}

std::string GameHelper::splitByIndex(std::string_view data, int32_t index, char ch) {
    const std::vector<std::string> parts = engine::split(data, {&ch, 1});
    // The index is clamped: in "1_20" split at _, index 5 gives "20" and index -1 gives "1".
    return parts.at(static_cast<size_t>(engine::clamp(index, 0, static_cast<int32_t>(parts.size()) - 1)));
}

std::string GameHelper::splitByIndex(std::string_view data, int32_t index1, int32_t index2, char ch1,
                                     char ch2) {
    // For "1_20,3_40" with indexes 1 and 0, split at the comma and then at _, the first step gives
    // "3_40" and the second "3".
    return splitByIndex(splitByIndex(data, index1, ch1), index2, ch2);
}

int32_t GameHelper::getIntFromString(std::string_view data, int32_t level, int32_t index, char typeC,
                                     char levelC) {
    const std::vector<std::string> types = engine::split(data, {&typeC, 1});
    // The type isn't clamped like the level: in "1_20,3_40" index 2 gives -1, while index 1 with
    // level 5 gives 40.
    if (index < 0 || index >= static_cast<int32_t>(types.size())) return -1;
    return getIntFromString(types[static_cast<size_t>(index)], level, index, levelC);
}

int32_t GameHelper::getIntFromString(std::string_view data, int32_t level, int32_t, char c) {
    return engine::parseInt(splitByIndex(data, level, c), -1);
}

}
