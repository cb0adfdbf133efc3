#pragma once

#include "engine/base/delegate.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace game {

// Texts in the player's language. A text is named by its key or by the Chinese text that it was written in;
// what nobody has translated stays as it is.
namespace GameHelper {

// Filled by the languageManager.
using LookUp = engine::Delegate<std::string(const std::string&)>;
inline LookUp GetkeyByChs, GetValueByKey, GetValueByChs;

std::string GetStrByKey(const std::string& key);
std::string GetStrByCHS(const std::string& key);
std::string GetSentencesByCHS(std::string_view sentences); // with ; between: a line for each

// A short message that rises over everything: from a Chinese text, from a key, or as it is.
void ShowAlertTip(const std::string& str);
void ShowAlertTipWithKey(const std::string& str);
void ShowAlertTipStright(const std::string& str);

// A part of a list like "1_20,3_40"; beyond its ends the first or last one.
std::string splitByIndex(std::string_view data, int32_t index, char ch);
std::string splitByIndex(std::string_view data, int32_t index1, int32_t index2, char ch1, char ch2);
// The same as a number, -1 when there is none. The part of a type must exist; levels beyond the ends are the
// first or last one.
int32_t getIntFromString(std::string_view data, int32_t level, int32_t index, char typeC, char levelC);
int32_t getIntFromString(std::string_view data, int32_t level, int32_t index, char c);

}

}
