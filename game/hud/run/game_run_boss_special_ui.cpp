/*
 * Drives the display of a special boss fight: a delayed warning, a health bar that glides after
 * the real value, timed buttons, and offers after the win. Show comes first and hides the main
 * parts, initHP opens the fight, and HideBossDead swaps the fight for the offers and keeps the
 * callback that OnClickClose runs. While a purchase is being asked about, the run is paused and
 * the offers' animator stands at speed 0, which is also how isAsking knows of it; callback_resume
 * undoes both.
 */
#include "game/hud/run/game_run_boss_special_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/wings/wing_config.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunBossSpecialUI, Component,
         FIELDS(m_HPMax, m_HP, m_HPTemp, m_HPSpeed, m_sliderBlood, m_textBlood, m_objectHP, m_objectQTE,
                m_listBossSpecialButton, m_objectSlide, m_textSlide, m_objectTeach, m_objectWarnning,
                m_animatorWarnning, m_delay, m_objectBossDead, m_animatorBossDead, m_stringSuccess,
                m_stringFail, m_buttonRole, m_buttonEquipment, m_buttonWing, m_buttonMech, m_stringRole,
                m_stringEquipment, m_stringWing, m_stringMech, m_stringGot)
             METHODS(Show, initHP, SetBlood, HideBossButton, ShowSlide, HideSlide, ShowSlideTeach, ShowInfo,
                     OnClickClose, OnClickRole, OnClickEquipment, OnClickWing, OnClickMech,
                     RefreshButtonDead))
DESCRIBE(GameRunBossSpecialButton, Component,
         FIELDS(m_sliderTime, m_time, m_timeSelf, m_hurt) METHODS(SetActive, OnEnd, OnClickNext))

namespace {

constexpr char panel[] = "GameRunBossSpecialUI";
const DeveloperScreens::Entry gameRunBossSpecialScreen(panel, [] {
    GameHelper::ShowPanelPoor(UIManager::instance, panel, 0);
    // Show has to come before HideBossDead, because it hides the offers too.
    const auto display = UIManager::instance->GetPanel(panel)->get<GameRunBossSpecialUI>();
    display->Show(true);
    display->HideBossDead({display, [display] { display->Show(false); }});
});

}

void GameRunBossSpecialUI::Show(bool active) {
    object().setActive(active);
    for (const Ref<SceneObject>& part :
         {m_objectHP, m_objectQTE, m_objectSlide, m_objectWarnning, m_objectBossDead})
        part->setActive(false);
    // A second Show starts the delay afresh instead of leaving two warnings running.
    stopRoutines("Warn");
    if (active) startRoutine(Warn(), "Warn");
}

Routine GameRunBossSpecialUI::Warn() {
    constexpr float nearlyOver = 0.95f;
    m_objectWarnning->setActive(false);
    // Time counts only while the run is going, so a pause doesn't use up the delay.
    for (float time = 0; time < m_delay;) {
        if (KVUIInterface::instance->IsGameRunState()) time += engine::frame::delta();
        co_await engine::nextFrame();
    }
    m_objectWarnning->setActive(true);
    MusicManager::PlayOneShotUI("bossWarnning");
    m_animatorWarnning->playAgain();
    // One frame passes before the first look at the time, so that the restarted animation is
    // measured and not the end of its last play.
    do {
        co_await engine::nextFrame();
    } while (m_animatorWarnning->normalizedTime() < nearlyOver);
    m_objectWarnning->setActive(false);
}

// ---------------------------------------------------------------- health

void GameRunBossSpecialUI::initHP(int32_t HPMax) {
    m_objectHP->setActive(true);
    // All three are equal, so the bar starts full and doesn't glide.
    m_HPMax = m_HP = m_HPTemp = static_cast<float>(HPMax);
    m_sliderBlood->max = m_HPMax;
    RefreshBlood();
    HideSlide();
    ShowSlideTeach(false);
    HideBossButton();
}

void GameRunBossSpecialUI::onFrame() {
    // Whole numbers are compared, as the text shows no more than that. From 100 to 60 at a speed
    // of 100 the bar takes about 0.4 seconds. On the way to 0 the last step lands below 1, and
    // RefreshBlood then hides the bar.
    if (static_cast<int32_t>(m_HP) == static_cast<int32_t>(m_HPTemp)) return;
    m_HPTemp = engine::moveTowards(m_HPTemp, m_HP, m_HPSpeed * engine::frame::delta());
    RefreshBlood();
}

void GameRunBossSpecialUI::RefreshBlood() {
    m_sliderBlood->setValue(m_HPTemp);
    m_sliderBlood->object().setActive(m_HPTemp >= 1); // an empty bar would outlast its owner
    if (m_textBlood)
        m_textBlood->text = engine::str(static_cast<int32_t>(m_HPTemp), "/", static_cast<int32_t>(m_HPMax));
}

// ---------------------------------------------------------------- buttons, number, tips

void GameRunBossSpecialUI::ShowBossButton(int32_t index, CallBack_Void_BI callback) {
    // A negative index becomes a huge one, so the single check below covers both ends of the list.
    const auto place = static_cast<size_t>(index);
    if (place >= m_listBossSpecialButton.size()) return HideBossButton();
    m_objectQTE->setActive(true);
    m_listBossSpecialButton[place]->init(std::move(callback));
}

void GameRunBossSpecialUI::HideBossButton() {
    m_objectQTE->setActive(false);
    // The buttons go without an answer: their callbacks aren't called here.
    for (const Ref<GameRunBossSpecialButton>& button : m_listBossSpecialButton) button->SetActive(false);
}

void GameRunBossSpecialUI::ShowSlide(int32_t number) {
    m_objectSlide->setActive(true);
    m_textSlide->text = engine::str(number);
}

void GameRunBossSpecialUI::HideSlide() {
    m_objectSlide->setActive(false);
}

void GameRunBossSpecialUI::ShowSlideTeach(bool isShow) {
    m_objectTeach->setActive(isShow);
}

void GameRunBossSpecialUI::ShowInfo(bool isSuccess) {
    GameHelper::ShowAlertTip(isSuccess ? m_stringSuccess : m_stringFail);
}

void GameRunBossSpecialButton::SetActive(bool isActive) {
    object().setActive(isActive);
}

void GameRunBossSpecialButton::init(CallBack callback) {
    SetActive(true);
    m_callback = std::move(callback);
    // Each init gives the full time again, whatever was left from the last use.
    m_sliderTime->max = m_time;
    m_timeSelf = m_time;
}

void GameRunBossSpecialButton::onFrame() {
    // Held at 0, so the slider gets no negative value. Running out counts as a failure.
    m_timeSelf = std::max(0.0f, m_timeSelf - engine::frame::delta());
    m_sliderTime->setValue(m_timeSelf);
    if (m_timeSelf <= 0) OnEnd(false);
}

void GameRunBossSpecialButton::OnEnd(bool isFinish) {
    // The callback is taken out before it is called. It can then init this button again without
    // its new callback being wiped, and the same one is never answered twice.
    std::exchange(m_callback, {})(isFinish, m_hurt);
}

// ---------------------------------------------------------------- the boss is beaten

void GameRunBossSpecialUI::HideBossDead(CallBack_Void callback) {
    m_callbackDead = std::move(callback);
    for (const Ref<SceneObject>& part : {m_objectHP, m_objectSlide, m_objectQTE, m_objectWarnning})
        part->setActive(false);
    m_objectBossDead->setActive(true);
    // An earlier purchase may have left the speed at 0; without this the animation would stand
    // still and isAsking would be true from the start.
    m_animatorBossDead->speed = 1;
    m_animatorBossDead->playAgain();
    if (GameRunUI::instance) GameRunUI::instance->SetPauseVisible(false);
    RefreshButtonDead();
}

// Some refusals come without an answer: the run still waits then.
bool GameRunBossSpecialUI::isAsking() const {
    return m_animatorBossDead->speed == 0;
}

void GameRunBossSpecialUI::OnClickClose() {
    // A question still open has left the run paused, and nobody else may resume it.
    if (isAsking()) callback_resume(false);
    if (GameRunUI::instance) GameRunUI::instance->SetPauseVisible(true);
    // Emptied before the call, so that the callback may set a new one through HideBossDead.
    std::exchange(m_callbackDead, {})();
}

std::shared_ptr<RoleAttr> GameRunBossSpecialUI::m_rolePush() {
    constexpr int32_t hero = 106;
    // Looked up once and kept. A null result isn't kept, so the next call asks again.
    if (!_rolePush) _rolePush = RoleManager::instance().getRoleAttrsByItemID(hero);
    return _rolePush;
}

std::shared_ptr<PackageConfigUI> GameRunBossSpecialUI::m_packageMech() {
    constexpr int32_t pack = 126;
    if (!_packageMech)
        _packageMech = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), pack);
    return _packageMech;
}

// A button without an offer is hidden. The weapon and the wing are reached through the hero, so
// without the hero three buttons go. The condition given to each button asks isGet when it is
// called, and holds its offer alive until then.
void GameRunBossSpecialUI::RefreshButtonDead() {
    const auto refresh = [this](const Ref<ButtonPayConfig>& button, const std::shared_ptr<IPayData>& offer,
                                const std::string& price) {
        button->object().setActive(offer != nullptr);
        if (offer)
            button->init(offer->getPayConfigIDUnlock(), {this, [offer] { return !offer->isGet(); }}, price,
                         m_stringGot, TypeButtonPay::Unlock, 0);
    };
    const auto hero = m_rolePush();
    refresh(m_buttonRole, hero, m_stringRole);
    refresh(m_buttonEquipment, hero ? hero->equipmentConfig() : nullptr, m_stringEquipment);
    refresh(m_buttonWing, hero ? hero->wingConfig() : nullptr, m_stringWing);
    refresh(m_buttonMech, m_packageMech(), m_stringMech);
}

void GameRunBossSpecialUI::OnClickRole() {
    Buy(m_rolePush(), "英雄");
}
void GameRunBossSpecialUI::OnClickEquipment() {
    // Relies on RefreshButtonDead, which hides this button and the wing's when there is no hero to
    // read them from.
    Buy(m_rolePush()->equipmentConfig(), "武器");
}
void GameRunBossSpecialUI::OnClickWing() {
    Buy(m_rolePush()->wingConfig(), "翅膀");
}
void GameRunBossSpecialUI::OnClickMech() {
    Buy(m_packageMech(), "机甲礼包");
}

void GameRunBossSpecialUI::Buy(const std::shared_ptr<IPayData>& offer, const std::string& buttonName) {
    constexpr int32_t logPage = 10000;
    if (!offer || offer->isGet()) return;
    // Has to run with the run already paused, because callback_resume will resume it. The button's
    // name is used for the log alone.
    const CallBack_Void ask{this, [this, offer, buttonName] {
                                GameHelper::sendLogButton("滚动展示界面", buttonName, "");
                                m_animatorBossDead->speed = 0;
                                GameHelper::dealPay(offer, DealReason::Unlock,
                                                    {this, &GameRunBossSpecialUI::callback_resume},
                                                    static_cast<int32_t>(PayPosCustom::AUTO), logPage);
                            }};
    // If an earlier question got no answer, the run is still paused, so the new one is asked at
    // once without a second pause.
    isAsking() ? ask() : GameRunUI::instance->PauseSimple(ask);
}

// Paid or not, the run goes on. What was bought shows through isGet when the buttons are
// refreshed.
void GameRunBossSpecialUI::callback_resume(bool) {
    m_animatorBossDead->speed = 1;
    KVUIInterface::instance->ResumeGameSimple(false);
    RefreshButtonDead();
}

}
