/*
 * Runs a skill button: shows the cooldown, fires the skill on a tap and offers it for sale when
 * the player lacks it. An unguided tap passes the refusals, then ownership, then useSkill, which
 * must answer "OK" before the cooldown starts. m_time counts down to 0 out of curCDTime. The type
 * of the owner in m_config decides what counts as owned, what is logged and which offer opens. A
 * mech's skill gets only a short lock when fired, and its full cooldown from SetMechaEndCDTime.
 */
#include "game/hud/buttons/game_run_skill_button.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/records/role_attr.h"
#include "game/hud/buttons/button_log.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/heroes/ui_role_skill.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/screens/ui_pet_buy.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunSkillButton, Component,
         FIELDS(m_config, m_skill, m_time, curCDTime, m_imageCD, m_imageIcon, m_textCD, m_tweenAniamtion,
                m_isPet, m_model, m_objectGet, m_objectGetNot)
             METHODS(isGet, RefreshSpecailModel, RefreshIcon, RefreshProgressCD, OnClickSkill, onLevelEvent,
                     Refresh, RefreshTextCD, setTimeCD, SliderUseSkill, SetMechaEndCDTime, initPop))

namespace {

constexpr char recovering[] = "技能正在恢复中！", barred[] = "技能暂时不可用!", flying[] = "KeyUIAlterT18",
               transforming[] = "机甲变身中，请稍后再试!", done[] = "OK";
constexpr float mechLock = 1; // seconds; the rest follows when the mech's time is over

// Null without the run's display or its skill panel, so callers test it.
GameRunSkillUI* skillPanel() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display) return nullptr;
    return display->m_skillUI;
}

UIInterface& theRun() {
    return *KVUIInterface::instance->mInf;
}

}

void GameRunSkillButton::onEnabled() {
    GameHelper::addListenerLevel({this, &GameRunSkillButton::onLevelEvent});
}
void GameRunSkillButton::onDisabled() {
    GameHelper::removeListenerLevel({this, &GameRunSkillButton::onLevelEvent});
}

void GameRunSkillButton::init(std::shared_ptr<IPayData> data, int32_t itemID, bool) {
    m_config = std::move(data);
    m_skill = SkillConfigManager::getSkill(itemID);
    takeLevel();
}

void GameRunSkillButton::takeLevel() {
    // Must come before cdTime, which works from this same skill.
    if (m_skill && m_config) m_skill->initByLevel(GameHelper::getLevel(*m_config));
    m_time = 0;
    curCDTime = cdTime();
    Refresh();
}

float GameRunSkillButton::cdTime() const {
    return m_skill ? AdditionManager::instance().CalcSkillCDTime(*m_skill) : 0;
}

void GameRunSkillButton::onLevelEvent(int32_t id) {
    // Events for other items leave the cooldown alone. A match also makes the skill ready at once,
    // since takeLevel clears m_time.
    if (m_config && m_config->Iitem()->itemId == id) takeLevel();
}

// ---------------------------------------------------------------- how it looks

void GameRunSkillButton::Refresh() {
    RefreshProgressCD();
    RefreshTextCD();
    RefreshIcon();
    RefreshSpecailModel();
}

void GameRunSkillButton::RefreshProgressCD() {
    // The fill is the share still to wait: 3 of 12 seconds give 0.25. Without a skill or a
    // cooldown it is 0, which also avoids dividing by zero.
    if (m_imageCD) m_imageCD->fillAmount = m_skill && curCDTime > 0 ? m_time / curCDTime : 0;
}
void GameRunSkillButton::RefreshTextCD() {
    if (m_textCD) m_textCD->text = m_time > 0 ? engine::formatNumber(m_time, "N0") : "";
}
void GameRunSkillButton::RefreshIcon() {
    if (m_imageIcon && m_skill) GameHelper::SetSpriteCustom(m_imageIcon, m_skill->Iitem()->spriteName);
}

void GameRunSkillButton::RefreshSpecailModel() {
    if (m_isPet) showOwned(isGet());
}

void GameRunSkillButton::showOwned(bool isOwned) {
    // The model gets an item only while there is something to sell; an owned one or a missing
    // m_config passes null.
    if (m_model) m_model->init(isOwned || !m_config ? nullptr : m_config->Iitem(), false, 0, true);
    if (m_objectGet) m_objectGet->setActive(isOwned);
    if (m_objectGetNot) m_objectGetNot->setActive(!isOwned);
}

void GameRunSkillButton::initPop() {
    if (m_tweenAniamtion) m_tweenAniamtion->restart();
}

void GameRunSkillButton::onFrame() {
    // Comparing with exactly 0 works because the max below ends on exactly 0.
    if (m_time == 0 || !theRun().IsGameRunState()) return;
    m_time = std::max(0.0f, m_time - engine::frame::delta());
    // Comes once for each cooldown, on the frame that reaches 0; after that the test above returns
    // first.
    if (m_time == 0) initPop();
    RefreshProgressCD();
    RefreshTextCD();
}

// ---------------------------------------------------------------- the tap

bool GameRunSkillButton::isGet() {
    // For a hero it is the skill that counts, owned or on trial, not the hero.
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_config))
        return m_skill && (m_skill->isGet() || m_skill->isTryUse());
    // A mech that may be used for free counts as owned, so the tap fires it and offers nothing.
    if (const auto mech = std::dynamic_pointer_cast<MechConfig>(m_config))
        return mech->isGet() || MechManage::instance().isFreeUse(mech->itemID);
    const auto pet = std::dynamic_pointer_cast<PetAttribute>(m_config);
    // What is none of the three, an empty m_config included, counts as owned, so no offer is made
    // for it.
    return !pet || pet->isGet();
}

std::string GameRunSkillButton::useSkill(std::shared_ptr<SkillV2> skill) {
    return m_isPet ? theRun().UsePetSkill(std::move(skill)) : theRun().UseSkill(std::move(skill));
}

void GameRunSkillButton::OnClickSkill() {
    GameRunSkillUI* panel = skillPanel();
    // Read before setBackSibling ends the guide, because the steps below still depend on it.
    const bool isGuided = panel && panel->m_guid && panel->m_guid->isGuiding();
    if (isGuided)
        panel->setBackSibling();
    else if (isRefused())
        return;
    if (!m_skill) return;
    if (!isGuided && !isGet()) return offer();
    // Any answer but "OK" is shown to the player as it is, and no cooldown starts.
    if (const std::string answer = useSkill(m_skill); answer != done) return GameHelper::ShowAlertTip(answer);
    used(isGuided);
}

bool GameRunSkillButton::isResting() {
    // Outside the running state the tap is dropped with a log entry only; the player sees no tip.
    if (!theRun().IsGameRunState()) {
        TobrinLog::Log("不在running状态");
        return true;
    }
    const bool isTaught = GameDataManager::getVali(G_DataType::Tutorial) == 1;
    // When both reasons hold, the tutorial's is the one shown.
    if (isTaught || m_time > 0) GameHelper::ShowAlertTip(isTaught ? barred : recovering);
    return isTaught || m_time > 0;
}

bool GameRunSkillButton::isRefused() {
    if (isResting()) return true;
    // Flight stops every skill here, but isTransform stops only a pet's; for the others the checks
    // go on below.
    if (theRun().isFly() || (m_isPet && theRun().isTransform())) {
        GameHelper::ShowAlertTipWithKey(flying);
        return true;
    }
    if (theRun().isTransform()) theRun().setIsTransform();
    const bool isMechSkill = m_skill && m_skill->skillTypeV2 == SkillTypeV2::Mech;
    // While the hero is changed to a mecha, only a skill of type Mech gets through; a hero's or a
    // pet's is refused.
    if (isMechSkill || !theRun().isChangeToMecha()) return false;
    GameHelper::ShowAlertTip(transforming);
    return true;
}

void GameRunSkillButton::used(bool isGuided) {
    const bool isMech = std::dynamic_pointer_cast<MechConfig>(m_config) != nullptr;
    if (!isGuided && m_isPet) theRun().PlayPetSkillAni();
    if (GameRunSkillUI* panel = skillPanel(); panel && m_isPet) panel->introduce(*m_skill);
    // An ordinary use spends the hero's trial, a guided one leaves it.
    if (!isGuided && !m_isPet && !isMech) m_skill->setIsTryUse(false);
    // A guided use is logged only for a pet.
    if (!isGuided || m_isPet) log();
    if (!isMech) DataController::setUseSkillQuest(DataController::UseSkillQuest() + 1);
    // Both are set to the same value, so the fill starts at 1.
    m_time = curCDTime = isMech ? mechLock : cdTime();
}

void GameRunSkillButton::log() const {
    const bool isMech = std::dynamic_pointer_cast<MechConfig>(m_config) != nullptr;
    const ButtonID button = m_isPet  ? ButtonID::宠物技能按钮
                            : isMech ? ButtonID::机甲技能按钮
                                     : ButtonID::人物技能按钮;
    DebugLog::SendButtonLog(static_cast<int32_t>(PageID::游戏中界面), static_cast<int32_t>(button), "");
}

// ---------------------------------------------------------------- for sale

void GameRunSkillButton::offer() {
    // Nobody pays for what is barred here.
    if (!m_isPet)
        if (const std::string answer = theRun().CanUseSkill(m_skill); answer != done)
            return GameHelper::ShowAlertTip(answer);
    // If the game can't be paused, no offer opens and nothing is logged.
    if (!KVUIInterface::instance->PauseGame()) return;
    log();
    showOffer();
}

void GameRunSkillButton::showOffer() {
    // The hero's and the mech's offers close without a result, so ownership is asked again at that
    // moment. The pet's offer passes its own result to offerClosed.
    const CallBack_Void closed{this, [this] { offerClosed(isGet()); }};
    if (const auto hero = std::dynamic_pointer_cast<RoleAttr>(m_config))
        UIRoleSkill::Show(hero, hero->skillID, closed);
    else if (std::dynamic_pointer_cast<MechConfig>(m_config))
        UIMechSkillPush::Show(GameDataManager::getCurrentRoleIndex() + 1, closed);
    else if (const auto pet = std::dynamic_pointer_cast<PetAttribute>(m_config))
        UIPetBuy::Show(pet, true, {this, &GameRunSkillButton::offerClosed});
}

void GameRunSkillButton::offerClosed(bool isBought) {
    // Resuming comes first, because the tap that follows is refused outside the running state.
    KVUIInterface::instance->ResumeGame(false);
    if (isBought) OnClickSkill();
}

// ---------------------------------------------------------------- the mech's form

bool GameRunSkillButton::SliderUseSkill() {
    if (m_time > 0) {
        GameHelper::ShowAlertTip(recovering);
        return false;
    }
    // The lock is set before the answer, so another call is refused until it has run down.
    m_time = curCDTime = mechLock;
    return true;
}

void GameRunSkillButton::SetMechaEndCDTime() {
    if (GameRunSkillUI* panel = skillPanel()) panel->setBackSibling();
    // Replaces what is left of the lock with the full cooldown: with 20 seconds the fill is 20 /
    // 20 and starts at 1 again.
    m_time = curCDTime = cdTime();
    MechManage::instance().setS_FreeMech(false);
}

}
