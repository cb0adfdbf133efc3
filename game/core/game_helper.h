#pragma once

// GameHelper is one namespace, spread over a header for each thing it helps with. Include the one you need,
// or this one for all.
#include <cstdint>
namespace game::GameHelper {
inline bool isFromLoading() { return false; }
inline bool isCoverShow() { return false; }
inline void setIsCoverShow(bool) {}
inline int32_t coverShowTime = 10;
}
