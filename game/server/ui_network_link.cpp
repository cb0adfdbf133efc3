#include "game/server/ui_network_link.h"

namespace game {

DESCRIBE(UINetworkLink, Component,
         FIELDS(m_stringGetF, m_stringGotG, itemID, itemCount)
             METHODS(Show, OnClickGet, OnClose, close, init))
DESCRIBE(NetworkHelper, Component, FIELDS(m_isNet, m_time))

}
