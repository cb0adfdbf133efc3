#pragma once

#include <cstdint>

namespace game {

namespace GameHelper {

// False when a scene was started by itself, without the interface that the loading scene brings.
inline bool isFromLoading() { return false; }

// While it is set, pits in the road are covered. Who sets it takes it back after so many seconds.
inline bool coverShown = false;
inline bool isCoverShow() { return coverShown; }
inline void setIsCoverShow(bool isShown) { coverShown = isShown; }
inline int32_t coverShowTime = 10;

inline bool isPkEnd = false; // the closing show of a PK race plays

}

}
