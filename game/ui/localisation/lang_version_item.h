#pragma once

#include "engine/base/describe_macros.h"

#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// A text in all languages: a row of the table "languageConfig".
struct LangVersionItem {
    DESCRIBED(LangVersionItem)
    std::string langKey, CHS, EN, CHT, RUSSI, SPAN, PROTU, GERMN, FRENC, TURKI, POLIS, INDON, JAPAN;
};

}
