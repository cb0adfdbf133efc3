#pragma once

#include "game/engine.h"

namespace game {

// For developers: sets how many levels are done.
class OpenAllLevel : public Component {
    DESCRIBED(OpenAllLevel)
public:
    int32_t m_levelData = 0;

protected:
    void onEnabled() override;
};

}
