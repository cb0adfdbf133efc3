/*
 * Turns the backslash escapes of table texts into the characters they stand for, in one pass.
 */
#include "game/ui/localisation/unescape.h"

namespace game {

std::string unescape(std::string_view text) {
    std::string result;
    for (size_t i = 0; i < text.size(); ++i) {
        // Steps i onto the character after a backslash. '\0' means no escape, also for a lone
        // backslash at the end.
        const char next = text[i] == '\\' && i + 1 < text.size() ? text[++i] : '\0';
        switch (next) {
        case '\0':
            result += text[i];
            break;
        case 'n':
            result += '\n';
            break;
        case 'r':
            result += '\r';
            break;
        case 't':
            result += '\t';
            break;
        case '\\':
        case '"':
        case '\'':
            result += next;
            break;
        // An unknown escape keeps its backslash: \q stays \q.
        default:
            (result += '\\') += next;
        }
    }
    return result;
}

}
