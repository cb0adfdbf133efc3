#include "game/bosses/running/pleb_tutorial.h"

#include "game/bosses/running/pleb_control.h"

namespace game {

DESCRIBE(PlebTutorial, Component,
         FIELDS(m_listData, m_indexData, IsFirst, isPause, m_data, m_plebControl) METHODS(OnResume, OnEnd))

}
