#include "game/bosses/running/pleb_openning_show.h"

#include "game/bosses/running/pleb_control.h"
#include "game/presentation/animation/animator_control.h"

#include "engine/animation/animator.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(PlebOpenningShow, Component,
         FIELDS(m_arrayAnimatorCamera, m_canvas, m_objectOpenningShow, m_timeScale, m_animatorControl,
                m_state, m_control) METHODS(m_isWhite, callback_continue))

}
