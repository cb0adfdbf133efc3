#pragma once

namespace game {

namespace GameHelper {

inline bool isPkEnd = false; // the closing show of a PK race plays

}

}
