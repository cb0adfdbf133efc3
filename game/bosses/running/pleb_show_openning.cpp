#include "game/bosses/running/pleb_show_openning.h"

namespace game {

DESCRIBE(PlebShowOpenning, Component, FIELDS(m_transformPleb, m_distance))

}
