/*
 * Turns values of many types into text and hands them as strings to writeLine. Log, Warning and
 * Error meet in PrintLog, which calls Render for each value; LoopItem then picks a branch by type
 * at compile time and calls itself for list items and for what a pointer leads to.
 */
#pragma once

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <initializer_list>
#include <iterator>
#include <string>
#include <string_view>
#include <type_traits>

namespace game {

// Developers' log lines from any values:
//     TobrinLog::Log("road", 3);                        (road), (3)
//     TobrinLog::Warning("{0} of {1}", done, total);    2 of 5
// Lists read as [1,2], empty references as Null, objects by their name.
class TobrinLog {
public:
    template <class... T> static void Log(const T&... values) { PrintLog(engine::LogKind::Info, values...); }
    template <class... T> static void Warning(const T&... values) {
        PrintLog(engine::LogKind::Warning, values...);
    }
    template <class... T> static void Error(const T&... values) {
        PrintLog(engine::LogKind::Error, values...);
    }
    template <class... T> static void PrintLog(engine::LogKind level, const T&... values) {
        // writeLine reads the first value, so a call without values must not reach it. While the
        // log is closed nothing is rendered, though the caller's arguments are still evaluated.
        if constexpr (sizeof...(T) > 0)
            if (isOpen) writeLine(level, {Render(values)...});
    }

    static void Open() { isOpen = true; }
    static void Close() { isOpen = false; }
    static bool IsOpen() { return isOpen; }

    static inline bool hasTime = true;

private:
    static void writeLine(engine::LogKind level, std::initializer_list<std::string> values);

    template <class T> static std::string Render(const T& value) {
        std::string text;
        LoopItem(text, value);
        return text;
    }
    template <class T> static void LoopItem(std::string& text, const T& value) {
        // The order of the branches matters. A std::string is also a range and would come out as
        // [a,b] if text weren't tested first, and a char pointer would show one character if it
        // reached the pointer branch.
        if constexpr (std::is_null_pointer_v<T>) {
            text += "Null";
        } else if constexpr (std::is_convertible_v<const T&, std::string_view> && !std::is_pointer_v<T>) {
            // Pointers are kept out of this branch because a string_view can't be made from a null
            // one.
            text += std::string_view(value);
        } else if constexpr (requires { std::begin(value), std::end(value); }) {
            text += '[';
            bool isFirst = true;
            for (const auto& item : value) {
                if (!isFirst) text += ',';
                isFirst = false;
                // Lists may hold lists: 1,2 and 3 in two inner lists read as [[1,2],[3]]. An empty
                // list gives [].
                LoopItem(text, item);
            }
            text += ']';
        } else if constexpr (std::is_same_v<T, const char*> || std::is_same_v<T, char*>) {
            text += value ? value : "Null";
        } else if constexpr (requires { value.operator->(), static_cast<bool>(value); } ||
                             std::is_pointer_v<T>) {
            // Covers raw and smart pointers. What they lead to is tested from the top again, so a
            // pointer to a named object ends as its name.
            if (value)
                LoopItem(text, *value);
            else
                text += "Null";
        } else if constexpr (requires { std::string_view(value.name()); }) {
            // A name of its own goes before that of the object it belongs to, which the next
            // branch uses.
            text += value.name();
        } else if constexpr (requires { value.object().name(); }) {
            text += value.object().name();
        } else if constexpr (requires { value.x, value.y, value.z; }) {
            text += engine::str('(', value.x, ", ", value.y, ", ", value.z, ')');
        } else {
            engine::TextPart(value).appendTo(text);
        }
    }

    // Lines are written from the start, until Close is called.
    static inline bool isOpen = true;
};

}
