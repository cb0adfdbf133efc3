#pragma once

namespace game::GameHelper {

inline bool isPkEnd = false; // the closing show of a PK race plays

}
