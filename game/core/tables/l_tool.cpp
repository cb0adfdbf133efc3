/*
 * Reads and writes tables as XML, plain or in the envelope. DecryptFile tells the two forms apart
 * by the first four bytes and gives the text, which read or readGoodRows then parses into a
 * described type. Writing goes the other way, through wrap when encryption is asked for.
 */
#include "game/core/tables/l_tool.h"

#include "game/core/log/log.h"
#include "game/core/tables/md5_code.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {
namespace {

// isWrapped spells this value out as bytes, so the two must change together.
constexpr int32_t marker = 5;
// Three integers of 4 bytes: the marker and the two fillers that unwrap skips.
constexpr size_t headSize = 12;

void appendInt(std::string& bytes, int32_t value) {
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(value >> shift);
}

std::string textOf(std::string bytes) {
    engine::TextFile file;
    file.bytes = std::move(bytes);
    return file.text();
}

}

std::string LTool::wrap(std::string_view text) {
    static engine::RandomSource filler; // the game's own chance stays as it is
    const std::string coded = MD5Code::Encode(text);
    std::string bytes;
    bytes.reserve(headSize + 5 + coded.size());
    appendInt(bytes, marker);
    appendInt(bytes, filler.range(0, 100));
    appendInt(bytes, filler.range(16, 78));
    // Each byte but the last has its top bit set to say that more follow. A length of 300 becomes
    // 172 and 2: 300 & 127 is 44, plus 128, then 300 >> 7 is 2.
    size_t length = coded.size();
    for (; length > 127; length >>= 7) bytes += static_cast<char>(length | 128);
    bytes += static_cast<char>(length);
    return bytes + coded;
}

bool LTool::isWrapped(std::string_view bytes) {
    // The size is given because the literal holds zero bytes, where a plain C string would end.
    return bytes.starts_with(std::string_view("\x05\0\0\0", 4));
}

std::optional<std::string> LTool::unwrap(std::string_view bytes) {
    size_t at = headSize, length = 0;
    for (int shift = 0;; shift += 7) {
        // Also catches input shorter than the head. At most five length bytes are taken, at shifts
        // 0 to 28.
        if (at >= bytes.size() || shift > 28) return {};
        const auto part = static_cast<uint8_t>(bytes[at++]);
        // Undoes the groups of wrap: 172 and 2 give 44 + (2 << 7) = 300.
        length |= static_cast<size_t>(part & 127) << shift;
        if (part < 128) break;
    }
    // at is never beyond the size here, so the subtraction can't wrap around.
    if (length > bytes.size() - at) return {};
    return MD5Code::Decode(bytes.substr(at, length));
}

std::string LTool::DecryptFile(const std::string& filePath) {
    // A missing file gives an empty text without a log line; one that is unreadable or cut short
    // is logged below.
    if (!engine::files::exists(filePath)) return {};
    std::optional<std::string> bytes = engine::files::read(filePath);
    if (bytes && !isWrapped(*bytes)) return textOf(std::move(*bytes));
    const std::optional<std::string> text = bytes ? unwrap(*bytes) : std::nullopt;
    if (!text) Log::e(engine::str(filePath, "_____DecryptFile Error : ", bytes ? "cut short" : "unreadable"));
    return text.value_or("");
}

bool LTool::EncryptFile(const std::string& filePath) {
    if (!engine::files::exists(filePath)) return false;
    std::optional<std::string> bytes = engine::files::read(filePath);
    if (bytes && write(filePath, textOf(std::move(*bytes)), true)) return true;
    Log::d("EncryptFile --- " + filePath);
    return false;
}

// Heard whatever Log is set to: a damaged table explains much.
static void tellOf(std::string_view name, const std::string& faults) {
    engine::logError(
        engine::str("OpenSerializedInfoByContent error : ", name, name.empty() ? "" : ": ", faults));
}

bool LTool::read(const engine::Type& type, void* result, std::string_view content, std::string_view name) {
    // Content with a document type, as web pages have, is refused quietly, before the parser could
    // log it as a damaged table.
    if (engine::contains(content, "!DOCTYPE")) return false;
    std::string error;
    if (engine::readXml(type, result, content, &error)) return true;
    tellOf(name, error);
    return false;
}

bool LTool::readGoodRows(const engine::Type& type, void* result, std::string_view content,
                         std::string_view name) {
    // Faults are gathered and told in one line, even when the read as a whole succeeds.
    std::vector<std::string> faults;
    const bool isRead = engine::readTable(type, result, content, faults);
    if (!faults.empty()) tellOf(name, engine::join(faults, "; "));
    return isRead;
}

bool LTool::write(const std::string& path, std::string_view text, bool encrypt) {
    return engine::files::write(path, encrypt ? wrap(text) : std::string(text));
}

}
