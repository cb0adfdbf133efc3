#pragma once

#include "engine/base/describe.h"
#include "engine/resources/record_xml.h"

#include <optional>
#include <string>
#include <string_view>

namespace game {

// Tables as texts and files: XML, either plain or in an envelope that makes it unreadable at a glance.
//
//     5 and two numbers that mean nothing, 4 bytes each, least significant first
//     the length of what follows, in groups of 7 bits, least significant first
//     MD5Code::Encode of the XML
struct LTool {
    // What can't be read leaves the result untouched.
    template <class T> static bool OpenSerializedInfoByContent(std::string_view content, T& result) {
        return read(engine::typeOf<T>(), &result, content);
    }
    template <class T> static bool OpenSerializedInfo(const std::string& path, T& result) {
        return OpenSerializedInfoByContent(DecryptFile(path), result);
    }
    // The XML of either form; empty when the file can't be read.
    static std::string DecryptFile(const std::string& filePath);
    // Puts a plain file into the envelope. It stays as it was when that fails.
    static bool EncryptFile(const std::string& filePath);
    template <class T> static bool SerializeInfo(const T& info, const std::string& path, bool encrypt) {
        return write(path, engine::writeXml(info), encrypt);
    }

    static bool read(const engine::Type& type, void* result, std::string_view content,
                     std::string_view name = {});
    // Of a table that ships with the game: the rows that can be read. One line tells what is wrong, and
    // where.
    static bool readGoodRows(const engine::Type& type, void* result, std::string_view content,
                             std::string_view name);
    static bool write(const std::string& path, std::string_view text, bool encrypt);
    static std::string wrap(std::string_view text);
    static bool isWrapped(std::string_view bytes);
    // None when it's cut short.
    static std::optional<std::string> unwrap(std::string_view bytes);
};

}
