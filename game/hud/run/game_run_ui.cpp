#include "game/hud/run/game_run_ui.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(
    GameRunUI, AutoFitLanguage,
    FIELDS(NormalUI, RaceUI, PlayerIconSlider, NPC1IconSlider, NPC2IconSlider, MaxCollectEnergy, FullEnergy,
           energyBar, iscollectEnergy, isRelay, m_objectUI, m_objectPause, m_textScore, m_textCoins,
           missionViewS, missionCollectViewS, m_type, m_objectBlackBackground, m_listObjectOther,
           m_animatorPet, m_iamgeRole, m_PKiamgeRole, BtnSkillPet, BtnSkillMech, BtnSkillSkill, missionTips,
           RunningDistance, RunningDistanceTitle, isMissionCity, NameKeyDelivered, NameKeyMeter, PauseBtn,
           m_objectParticle, m_isBack, questDesc, questSlider, questShowSlider, startValue, curValue, boxFly,
           boxInitPos, boxTargetTrans, moveDura, DTBoxShow, BoxFlag, BoxNum, BoxEndValue, BoxStartValue,
           FlyBox, flyboxInitPos, fullColor, FullChangeColor1, FullChangeColor2, CollectImg, targetBell,
           curFragmentCount, curFragmentCountText, recordHelpRoleIndex, helpRoleImage, HelpRoleAnimation,
           HelpRoleAnimationList, testanimation, curGameHelpTimes, testcurGameFirstHelpRoleIndex)
        METHODS(Show, Hide, initBufferPool, SurplusDistance, setSurplusDistance, s_equipmentProperty,
                UICamera, s_isRunFirst, setS_isRunFirst, m_roleAttr, m_levelMessage, GetRoleAttrBlood,
                getType, init, initUI, Refresh, RefreshBloods, OnPlayerHurt, RefreshCollectCoin,
                RefreshEnergyBar, OnclickSpeedUp, UseSkill, SetMechaEndCDTime, SetWordMessage,
                ShowSurplusDistance, UpdateDistace, UpdateScore, setObjectUI, SetPauseVisible, HidePauseUI,
                HideAllUI, HideAllUIExcludeTarget, setVisibleForGame, isVisibleForGame, OnClose, objectShow,
                objectHide, OnClickSkillPetLog, OnClickSkillMechLog, OnCickSkillRoleLog, GetTaskCompleteNum,
                getPassiveSkillID, fromUI_getDropCalls, NextQuest, SetMissionGroup, ResetSomeValue, InitVal,
                RefreshCurQuestData, ResetCurQuestStartData, OnBoxStartFly, ShowBoxProgress, RefreshBox,
                SetBoxFlag, ShowBoxFull, ShowBoxProgressOnComplete, ResetFlyBox, OnShowChrisShoesFly,
                GetHelpRoleIndex, curGameFirstHelpRoleIndex, setCurGameFirstHelpRoleIndex, ResetHelpRoleData,
                callback_petRelay, callback_petRelay1, switchRole, ShowWaterAnima, PlayBingGanAni, ShowGold50,
                ShowRandomMissionAward, ShowBlankView, ShowBlackView, SetTrail, PlayBoxAni, HideCombo,
                SetPropInfo, SetEnemyShow, CreateClick, ClickTheItem, showEndlessTargetRed, syncEndlessRed,
                ShowUsePetSkill, showUIPoint, ShowEndlessTarget, ShowBrokenSmoke, SetSkillBtnvisiable,
                SetBufferBtnVisiable, HideProp, showEndlessTargetCalls, ShowTargetPanel, ShowCombo,
                refreshRedPaper, InitCurGameQuestList) OVERLOAD(ShowTargetEnemy, void(int32_t))
            OVERLOAD(ShowTargetEnemy, void(Vector3, int32_t)) FIELDS(m_bloods, m_PKbloods, m_propUI, m_skillUI))

Ref<engine::Camera> GameRunUI::UICamera() {
    const engine::Canvas* canvas = GameHelper::UICanvas();
    return canvas ? canvas->camera : nullptr;
}

}
