#include "game/hud/run/game_run_boss_ui.h"

#include "engine/animation/animator.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunBossUI, Component,
         FIELDS(m_sliderBoss, m_textBossBlood, m_objectBossShake, m_strength, m_vibrato, m_randomness,
                m_Fduration, m_animatorTips, m_textWave, m_stringWaveFormat, m_objectBossFinger,
                m_objectBossFinger1) METHODS(Show, init, Refresh, RefreshBlood, ShowBossFinger, PlayBossTips,
                                             HideBossTips, showBossCallback, Hide) STATICS(s_bossIndex))

}
