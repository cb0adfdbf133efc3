/*
 * Shows one mech's skill on a sheet, with its times, its prices and at times a video that lends
 * the mech for a trial. Refresh() finds the mech and sets everything from three questions: is it
 * owned, is it on trial, is it at its top level. The trial itself is stored by MechManage, so it
 * outlasts the sheet. Apart from that, MoveModel() takes a model into the sheet and after a delay
 * has it play its way out.
 */
#include "game/heroes/mechs/ui_mech_skill_push.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/skill_times.h"
#include "game/menu/ready/ui_ready.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/when_closed.h"

#include "engine/device/device.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(UIMechSkillPush, ItemScreen,
    STATICS(enterTimes)
    FIELDS(mech_index, mechConfig, mcSkill, m_helper, m_transformParentModel, m_objectModel, m_animationModel, m_moveTime)
    FIELDS(m_buttonPay, m_buttonkUpgrade, m_stringUnlock, m_stringQuickUpgrade, m_stringUpgrade, commonVideoBtn, connerAds,
           m_CDTime, m_DuraTime, m_mechName, m_textDescription, m_objectMax, m_objectMin, m_listChinese, m_listEnglish)
    METHODS(Show, GetLanByKey, GetMechIndex, Refresh, OnClickUnlockAndQuickUpgrade, OnClickAddUpGrade, OnclickGpFreeVideoBtn, OnclickIosFreeVideobtn,
            OnclickCommFreeVideoBtn, OnResult, OnClose, MoveModel, PlayOut))
// clang-format on

namespace {

constexpr int32_t position = -3, trialVideo = -8;
constexpr int32_t logPage = static_cast<int32_t>(LogPageId::机甲技能界面),
                  upgradePage = static_cast<int32_t>(LogPageId::机甲界面);
constexpr int32_t openingsWithVideo = 5; // in the world's stores
// Used with both signs: the upgrade button stands at -110 and the quick one at 110, while a lone
// button stands at 0.
constexpr float beside = 110;            // from the middle, where two buttons stand

void tryOut(const MechConfig& mech) {
    // The id goes in before the flag, so that switching the flag on doesn't lend the mech of an
    // earlier trial for a moment.
    MechManage::instance().setCurFreeMechID(mech.itemID);
    MechManage::instance().setS_FreeMech(true);
}

void moveTo(const ButtonPayConfig& button, float x) {
    const Vector3 place = button.object().localPosition();
    button.object().setLocalPosition({x, place.y, place.z});
}

}

void UIMechSkillPush::Show(int32_t index, const CallBack_Void& callback) {
    // Raised before Refresh(), where isVideoOffered() reads it, so that this opening is already
    // counted.
    ++enterTimes;
    const CallBack_Void closed = whenClosed<UIMechSkillPush>(&UIMechSkillPush::m_callBack, callback);
    openOnTop();
    UIMechSkillPush& sheet = *instance;
    sheet.m_callBack = closed;
    sheet.mech_index = index;
    sheet.Refresh();
    // Has to follow Refresh(), which sets mechConfig. Before that it may be null or the mech of an
    // earlier opening.
    sheet.m_helper->initMech(sheet.mechConfig->itemID);
    TobrinLog::Log("SetCameraH2");
}

std::string UIMechSkillPush::GetLanByKey(const std::string& key) {
    return GameHelper::GetStrByKey(key);
}

void UIMechSkillPush::onWake() {
    Panel::onWake();
    // There are two layouts of the list. The English one also serves Indonesian and Portuguese,
    // and the Chinese one all other languages.
    const bool isEnglish = GameHelper::judgeLanType(engine::Language::English) ||
                           GameHelper::judgeLanType(engine::Language::Indonesian) ||
                           GameHelper::judgeLanType(engine::Language::Portuguese);
    show(m_listEnglish, isEnglish);
    show(m_listChinese, !isEnglish);
}

void UIMechSkillPush::onLevel(int32_t itemID) {
    if (mechConfig && itemID == mechConfig->itemID) Refresh();
}

// ---------------------------------------------------------------- what it shows

bool UIMechSkillPush::isOnTrial() const {
    // False for an owned mech even while its trial is still stored, since isFreeUse() looks at
    // ownership too.
    return MechManage::instance().isFreeUse(mechConfig->itemID);
}

void UIMechSkillPush::Refresh() {
    if (!mechConfig || mechConfig->index != mech_index)
        mechConfig = MechManage::instance().getMechByIndex(mech_index);
    mcSkill = SkillConfigManager::getSkill(mechConfig->skillID);
    // Sets the skill to the mech's level. RefreshTimes() relies on it, as it reads cdTime() and
    // duration() without naming a level.
    mcSkill->initByLevel(GameHelper::getLevel(*mechConfig));
    show(connerAds, true);
    RefreshPayButton();
    m_mechName->text = GameHelper::GetStrByCHS(mechConfig->Iitem()->name);
    RefreshMax();
}

bool UIMechSkillPush::isVideoOffered() const {
    // There is nothing to lend to a player who owns the mech or is already trying it.
    if (mechConfig->isGet() || isOnTrial()) return false;
    // Where IsIos() or IsGP() holds, the number of openings limits the offer: the fifth still has
    // it and the sixth doesn't. Elsewhere the count doesn't matter, but the advert for trialVideo
    // has to be open.
    if (GameHelper::IsIos() || GameHelper::IsGP())
        return !mechConfig->isFreeUse && enterTimes <= openingsWithVideo;
    return mechConfig->isFreeUse && UniversalVideoManager::isAdsOpen(trialVideo);
}

void UIMechSkillPush::RefreshPayButton() {
    RefreshTimes();
    show(commonVideoBtn, isVideoOffered());
    const std::shared_ptr<MechConfig> mech = mechConfig;
    // A mech on trial can be improved like an owned one, so canGrow covers both.
    const bool isAtTop = GameHelper::isMaxLevel(*mech), canGrow = mech->isGet() || isOnTrial();
    // Before it can grow, only the pay button shows. Below the top level both buttons show, and at
    // the top neither does.
    m_buttonkUpgrade->object().setActive(canGrow && !isAtTop);
    m_buttonPay->object().setActive(!canGrow || !isAtTop);
    // m_buttonPay serves two deals: the unlocking here, alone in the middle, and the quick upgrade
    // further down, beside the other button. Its place has to be set each time, since it may still
    // stand where the other case put it.
    if (!canGrow) {
        moveTo(*m_buttonPay, 0);
        return m_buttonPay->init(
            mech->unlockPayConfigId, [mech] { return !mech->isGet(); }, m_stringUnlock, "",
            TypeButtonPay::Unlock, 0);
    }
    // Both buttons are hidden by now, so there is nothing to place or price.
    if (isAtTop) return;
    moveTo(*m_buttonkUpgrade, -beside);
    // Priced by the level the mech has now: at level 3 it is the third id of the list.
    m_buttonkUpgrade->init(mech->getUpgradePayConfigID(GameHelper::getLevel(*mech)), belowTop(mech),
                           m_stringUpgrade, "", TypeButtonPay::Upgrade, 0);
    moveTo(*m_buttonPay, beside);
    m_buttonPay->init(mech->quickUpgradePayConfigId, belowTop(mech), m_stringQuickUpgrade, "",
                      TypeButtonPay::QuickUpgrade, 0);
}

void UIMechSkillPush::RefreshTimes() {
    const int32_t first = mechConfig->minLevel, last = mechConfig->maxLevel;
    // A mech not owned, even one on trial, shows the times of its first level, and one at the top
    // those of its last. In between, two values are given: with levels 1 to 5, a mech at level 3
    // shows its present times and those of level 5.
    if (!mechConfig->isGet()) {
        m_CDTime->text = skillTime("KeycurCdTime", mcSkill->getCDTimeByLevel(first));
        m_DuraTime->text = skillTime("KeyCurContinueTime", mcSkill->getDurationByLevel(first));
    } else if (GameHelper::isMaxLevel(*mechConfig)) {
        m_CDTime->text = skillTime("KeyCdTime", mcSkill->getCDTimeByLevel(last));
        m_DuraTime->text = skillTime("KeyContinueTime", mcSkill->getDurationByLevel(last));
    } else {
        m_CDTime->text = skillTime("KeyCdTime", mcSkill->cdTime(), mcSkill->getCDTimeByLevel(last));
        m_DuraTime->text =
            skillTime("KeyContinueTime", mcSkill->duration(), mcSkill->getDurationByLevel(last));
    }
}

void UIMechSkillPush::RefreshMax() {
    // The description and the two level parts take turns: a mech not owned has the first, an owned
    // one the others. A trial doesn't count as owning here.
    const bool isOwned = mechConfig->isGet();
    m_textDescription->text = GameHelper::GetSentencesByCHS(mcSkill->Iitem()->description);
    m_textDescription->object().setActive(!isOwned);
    show(m_objectMax, isOwned);
    show(m_objectMin, isOwned);
}

// ---------------------------------------------------------------- what the player can do

void UIMechSkillPush::OnClickUnlockAndQuickUpgrade() {
    // Has to choose the deal by the same rules as RefreshPayButton(), or the button would sell
    // something other than what it shows. Owned or on trial below the top level means a quick
    // upgrade, and neither owned nor on trial means unlocking.
    const bool canGrow = mechConfig->isGet() || isOnTrial(), isAtTop = GameHelper::isMaxLevel(*mechConfig);
    if (mechConfig->isGet() && isAtTop) return;
    GameHelper::dealPay(mechConfig, canGrow && !isAtTop ? DealReason::QuickUpgrade : DealReason::Unlock, {},
                        position, logPage);
}

void UIMechSkillPush::OnClickAddUpGrade() {
    // Logged under upgradePage, the same page id that UIMech uses, while the other pay button logs
    // under this sheet's own.
    if (!GameHelper::isMaxLevel(*mechConfig))
        GameHelper::dealPay(mechConfig, DealReason::Upgrade, {}, position, upgradePage);
}

void UIMechSkillPush::OnclickGpFreeVideoBtn() {
    if (KVUIInterface::instance->mInf->isEndmechaToturial())
        return GameHelper::ShowAlertTip("先完成游戏内的引导吧！");
    // The mech is captured, so the trial begins even if the sheet was closed during the video.
    // Only OnResult() needs the sheet, hence the check of instance.
    UniversalVideoManager::PlayVideo(trialVideo, 0, 0, [mech = mechConfig](bool isSeen) {
        if (isSeen) tryOut(*mech);
        if (instance) instance->OnResult(isSeen);
    });
}

void UIMechSkillPush::OnResult(bool success) {
    // A video not seen through changes nothing, and the button for it stays for another try.
    if (!success) return;
    tryOut(*mechConfig);
    show(commonVideoBtn, false);
    moveTo(*m_buttonPay, 0);
}

void UIMechSkillPush::OnClose() {
    // m_callBack is emptied before it is called, so that nothing it sets off can run it a second
    // time. It runs while the sheet is still open, since close() comes after it.
    std::exchange(m_callBack, {})();
    close();
    MusicManager::StopUIAudio();
    TobrinLog::Log("SetCameraH1");
    // The sheet can also be opened from elsewhere, so the ready page may not exist.
    if (UIReady::instance) UIReady::instance->RefreshBG();
}

// ---------------------------------------------------------------- out of the picture

void UIMechSkillPush::MoveModel(Ref<SceneObject> model) {
    // Without an open sheet there is no parent to take the model, so it is left where it is.
    if (!instance || !instance->isOn()) return;
    UIMechSkillPush& sheet = *instance;
    sheet.m_objectModel = model;
    sheet.m_animationModel->restart();
    // The parent comes first, because the scale, position and rotation set next are relative to
    // it. They are reset so that nothing remains of where the model stood before.
    model->setParent(sheet.m_transformParentModel, false);
    model->setLocalScale(Vector3::one());
    model->setLocalPosition({});
    model->setLocalRotation({});
    // Without this the model would keep the layer it came with.
    TobrinMonoUtil::SetLayer(model, engine::layers::find("UI"));
    // Drops a call still waiting for an earlier model, which would otherwise cut the new one's
    // time short. The method is given by name, so a rename has to reach these texts too.
    sheet.cancelCalls("PlayOut");
    sheet.callLater("PlayOut", sheet.m_moveTime);
}

void UIMechSkillPush::PlayOut() {
    // The model may be gone when the delay is over. The message goes to the model's own parts and
    // doesn't call this method again.
    if (m_objectModel) m_objectModel->send("PlayOut");
}

}
