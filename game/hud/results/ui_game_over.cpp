#include "game/hud/results/ui_game_over.h"

#include "game/menu/models/ui_model_helper.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIGameOver, AutoFitLanguage,
         FIELDS(m_modelRole, m_textCoin, m_textDistance, m_textScore, txt_ScoreAdd, txt_CoinAdd, VideoCorner,
                ImgFinger, GuidDouble, BtnRestart, boxShowTime, videoButton, FirstAnim, LastAnim, pushBtn,
                pushIcon) METHODS(Show, init, FirstOnComplete, LastOnComplete, PlayroleSound, OnClickVideobtn,
                                  OnResult, OnClickTutorialBtn, OnclickRankUI, OnClickVIP, OnClickJumpGPStore,
                                  OnClickTaskButton, OnClose, close, close2, SetThisActive, Refresh,
                                  RefreshHighScore, submitScore, SetRanksCallBack, Test)
             STATICS(isVideoMulity, isHighScore))

}
