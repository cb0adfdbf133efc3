#pragma once

#include <cstdint>

namespace game {

// Pieces of which a second one is worth coins only.
inline bool isJigsawPiece(int32_t itemID) {
    return itemID >= 4000 && itemID <= 4035;
}

}
