#pragma once

#include "engine/base/describe.h"

#include <string>
#include <string_view>
#include <vector>

// Described records, and lists of them, as XML documents: tables, levels, stored settings.
//
//     <ArrayOfPart>
//       <Part>
//         <size>3</size>
//         <names><string>a</string><string>b</string></names>
//       </Part>
//     </ArrayOfPart>
//
// One element per member with exactly its name, in any order, applied in the document's order. Missing
// members keep the constructor's values, unknown ones are ignored.
namespace engine {

// A document that can't be read leaves the target untouched. The reason goes into `error`, or the log.
template <class T> bool readXml(std::string_view text, T& into, std::string* error = nullptr);
template <class T> std::string writeXml(const T& value);

bool readXml(const Type& type, void* into, std::string_view text, std::string* error);
// As readXml, but rows of a list that can't be read are left out. Each is a fault, and so is a member that no
// record has, where it stands first. False when nothing is left.
bool readTable(const Type& type, void* into, std::string_view text, std::vector<std::string>& faults);
std::string writeXml(const Type& type, const void* value);

template <class T> bool readXml(std::string_view text, T& into, std::string* error) {
    return readXml(typeOf<T>(), &into, text, error);
}
template <class T> std::string writeXml(const T& value) {
    return writeXml(typeOf<T>(), &value);
}

}
