// How the running boss is hurt and dies, and what that looks like.
#include "game/bosses/road/change_colour.h"
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_openning_show.h"
#include "game/bosses/running/pleb_slide.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/enemies/enemy_lost_item_manager.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/scenes/stories/ui_speak.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

namespace game {
namespace {

// DeadShow passes this to UISpeak::Show as its last step.
constexpr int32_t deathDialogue = 2004;

// Bound to no boss, so FeatureOn can leave it with RunScope for the end of the run without keeping
// a PlebControl alive for it.
void bringInterfaceBack() {
    PlebControl::ShowInterface(true);
}

}

// ---------------------------------------------------------------- hurt

bool PlebControl::IsShowing() const {
    // Without a show object the answer is false, so hits count.
    return m_openningShow && m_openningShow->isEnabled();
}

void PlebControl::OnHurt() {
    // Changes no health: a hit has to come through the overload that takes an amount.
    engine::logError("PlebControl.OnHurt needs a number");
}

// Health stops at zero: with 3 left, a hurt of 5 gives max(0, -2) = 0. Only the lower end is
// bounded, so hurt must not be negative. The loss counts even when there is no display to refresh.
void PlebControl::LoseHealth(int32_t hurt) {
    m_HP = std::max(0, m_HP - hurt);
    if (GameRunBossUI* display = GameRunBossUI::OfRun()) display->RefreshBlood(m_HP);
}

// The display gets the maximum first, then what is left of it. A dead boss gets no bar.
void PlebControl::ShowHealth() const {
    GameRunBossUI* display = GameRunBossUI::OfRun();
    if (!display || isDead()) return;
    display->Show(m_HPMax);
    display->RefreshBlood(m_HP);
}

void PlebControl::HideHealth() {
    if (GameRunBossUI* display = GameRunBossUI::OfRun()) display->Hide();
}

// The bar is the run's and not the boss's, so it has to be taken down here.
void PlebControl::onDisabled() {
    HideHealth();
}

// A hit that counts ends in one of three ways: death, the show of a new level, or the plain
// reaction of flash, coins and animation.
void PlebControl::OnHurt(int32_t hurt) {
    if (IsShowing() || isDead()) return;
    LoseHealth(hurt);
    // Tested before the level, so that a killing blow that also changes m_state() ends in death
    // and not in another show.
    if (isDead()) return OnDead();
    // m_stateLast is the level stored by the last showOpenning1, so a difference means that this
    // hit has moved the boss into another level.
    if (m_stateLast != m_state()) return showOpenning();
    FlashHurt();
    LostCoin();
    OnAnimatorHurt();
}

void PlebControl::FlashHurt() {
    if (m_objectEffectHurt) PlayEffect(m_objectEffectHurt);
    for (const Ref<ChangeColour>& flash : m_listChangerColor)
        if (flash) flash->SetColorByTime(m_FHurtTime);
}

// Coins appear at the boss's coin centre but are turned the way the player faces.
void PlebControl::LostCoin() {
    if (!m_transformCoinCenter) return;
    if (const Ref<EnemyLostItemManager> lost = EnemyLostItemManager::instance)
        lost->CreateCoin(m_lostCoinType, m_transformCoinCenter->position(),
                         playerControl()->trans->rotation());
}

// ---------------------------------------------------------------- dead

void PlebControl::OnDead(DeathType deathType) {
    // The parameter hides the field, hence this->. Only the kind of death is noted here; the
    // overload without arguments carries it out.
    this->deathType = deathType;
}

// Slide, preview cameras and enemies are dealt with before the routine starts, and the animator
// already has the trigger whose state DeadShow waits for.
void PlebControl::OnDead() {
    OnSlideEnd();
    OnAnimatorDead();
    initQTE();
    initCameraOpenningShow();
    RemoveAllEnemy();
    // An earlier death routine is stopped first, so that two never pause and resume the run
    // against each other.
    death_.stop();
    death_ = startRoutine(DeadShow());
}

// The run waits until it lies there.
Routine PlebControl::DeadShow() {
    if (m_slide) m_slide->setEnabled(false);
    FeatureOn();
    if (m_cameraDead) m_cameraDead->object().setActive(true);
    co_await engine::nextFrame();
    // Without an animator both waits below are skipped and the death goes on at once. With one,
    // its death state must carry the tag "Dead", or the first loop never ends.
    const AnimatorControl* control = Animator();
    const Ref<engine::Animator> body = control ? control->animator : nullptr;
    while (body && !body->hasTag("Dead")) co_await engine::nextFrame();
    // One more frame passes before the time is read. The loop below then waits until it is beyond
    // 0.95, so the last twentieth of the animation is not waited for.
    co_await engine::nextFrame();
    while (body && body->normalizedTime() <= 0.95f) co_await engine::nextFrame();
    if (m_cameraDead) m_cameraDead->object().setActive(false);
    // Has to come before OnRecycle: the routine may get no further after that, and the run would
    // stay paused.
    FeatureOff();
    // The boss's own routine ends with its object: the rest is up to the dialogue.
    OnRecycle();
    // Callbacks carry the ending from here: callback_deadSpeak opens UIGameRunWhite, which in turn
    // is given FinishLevel.
    UISpeak::Show(deathDialogue, {this, &PlebControl::callback_deadSpeak});
}

// The flag is ignored, so the ending goes on whatever the dialogue reports.
void PlebControl::callback_deadSpeak(bool) {
    UIGameRunWhite::Show({this, &PlebControl::FinishLevel});
}

// Models, level and roads are each skipped if absent, but playerControl() must give a player.
void PlebControl::FinishLevel() {
    if (const Ref<ShipsControl> models = playerControl()->shipsContrl) models->SetBossSpecail(true);
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance)
        level->PlayFinishAniAndMusicOff(m_deadDelay);
    MusicManager::PlayBGM2();
    if (const Ref<GroundManager> roads = GroundManager::Instance())
        roads->SetLoopNextTime(GroundManager::Special_Type_LoopSecondTime);
}

// Passes 0 where FinishLevel passes m_deadDelay, and leaves music and road alone.
void PlebControl::callback_deadClose() {
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance) level->PlayFinishAniAndMusicOff(0);
}

// ---------------------------------------------------------------- the run waits

void PlebControl::ShowInterface(bool isShown) {
    // Switches the camera of the interface canvas, so single panels keep their own visibility.
    if (const engine::Canvas* canvas = GameHelper::UICanvas(); canvas && canvas->camera)
        canvas->camera->setEnabled(isShown);
}

void PlebControl::FeatureOn() {
    ShowInterface(false);
    // Brings the interface back even if the run ends before FeatureOff is reached.
    RunScope::hold(&bringInterfaceBack, Until::End);
    // If something else has paused the run already, isHoldingRun_ stays false and FeatureOff won't
    // resume it on their behalf.
    if (Master::GameState() == GameState::Pause) return;
    // The old state is saved before it is replaced; the other way round, Pause would be saved and
    // FeatureOff would restore Pause.
    Master::setPreGameState(Master::GameState());
    Master::setGameState(GameState::Pause);
    isHoldingRun_ = true;
}

void PlebControl::FeatureOff() {
    // Reading the flag also clears it, so a second call can't set the game state again. The
    // interface returns in either case.
    if (std::exchange(isHoldingRun_, false)) Master::setGameState(Master::PreGameState());
    ShowInterface(true);
}

// ---------------------------------------------------------------- its animator

void PlebControl::initAnimatorState() {
    if (AnimatorControl* animator = Animator()) animator->SetInteger("BossState", m_stateLast);
}

// The level is written before the trigger, so that the animator has both when it chooses its next
// state.
void PlebControl::OnAnimatorRun() {
    initAnimatorState();
    if (AnimatorControl* animator = Animator()) animator->SetTrigger("BossRun");
}

void PlebControl::OnOnpenningShow() {
    initAnimatorState();
    if (AnimatorControl* animator = Animator()) animator->SetTrigger("BossOpenning");
}

void PlebControl::OnAnimatorSkill(int32_t skillID) {
    AnimatorControl* animator = Animator();
    if (!animator) return;
    animator->SetInteger("BossSkillID", skillID);
    animator->SetTrigger("BossSkill");
    animator->UpdateAnimator(0.1f); // in the skill's state from this frame on
}

void PlebControl::OnAnimatorHurtForse() {
    if (AnimatorControl* animator = Animator()) animator->SetTrigger("BossHurt");
}

// Leaves out only the animation during a throw lock or a skill; OnHurt has taken the health and
// dropped the coins by then.
void PlebControl::OnAnimatorHurt() {
    const AnimatorControl* animator = Animator();
    if (m_isLockThrow || (animator && animator->animator && animator->animator->hasTag("Skill"))) return;
    OnAnimatorHurtForse();
}

// Goes straight to the engine's animator, and this trigger's name begins with a small letter,
// unlike the others.
void PlebControl::OnAnimatorDead() {
    if (const AnimatorControl* control = Animator(); control && control->animator)
        control->animator->setTrigger("bossDead");
}

void PlebControl::OnAnimatorRunPlayer() {
    playerControl()->ShowAction(AnimatorEventType::Run);
}

// This and the four moves below only write the level to the animator again; they trigger nothing.
void PlebControl::OnJump() {
    initAnimatorState();
}

void PlebControl::OnTurnLeft(bool) {
    initAnimatorState();
}

void PlebControl::OnTurnRight(bool) {
    initAnimatorState();
}

void PlebControl::OnBounceJump(int32_t) {
    initAnimatorState();
}

void PlebControl::OnGround() {
    initAnimatorState();
}

// ---------------------------------------------------------------- effects of its throws

void PlebControl::EffectSkill::SetVisible(bool isVisible) {
    if (obj) obj->setActive(isVisible);
}

// Starts the effect once: with a delay of 0.5, a dt of 0.4 does nothing, 0.6 plays it, and later
// calls stop at isPlay. dt is compared and not added up, so it must be the time since the start,
// not the length of a frame.
void PlebControl::EffectSkill::Play(float dt) {
    if (!obj || isPlay || dt < delay) return;
    isPlay = true;
    PlayEffect(obj);
}

// Gives the longest duration among the particle systems: 0.5 and 1.2 make 1.2, none makes 0. The
// effect must not be null.
float PlebControl::EffectSkill::PlayEffect(Ref<SceneObject> effect) {
    effect->setActive(true);
    CharacterControl::PlayEffect(effect);
    float longest = 0;
    for (const auto* sparks : effect->getAllBelow<engine::ParticleSystem>(true))
        longest = std::max(longest, sparks->duration);
    return longest;
}

}
