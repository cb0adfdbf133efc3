/*
 * Takes the goal of a level through its stages on the screen. onEnabled hides everything if there
 * is no goal, or else calls init, which shows the tip and plays the start animators.
 * callback_showTops then swaps the tip for the bar, and from there onFrame passes each changed
 * showNum to changeUIShow, which rewrites the text and may send an icon flying. ShowAnimationFinal
 * clears both away and plays the closing text. The dark background belongs to GameRunUI and is
 * only borrowed, so several stages have to switch it off again.
 */
#include "game/hud/run/game_run_target_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/levels/table/model_level_views.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/types.h"
#include "game/ui/animation/bezier.h"
#include "game/ui/animation/tween_pop.h"
#include "game/ui/panels/show.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunTargetUI, Component,
         FIELDS(m_objectTips, m_imageTargetTips, m_textTargetTips, m_objectTop, m_imageTargetTop,
                m_textTargetTop, m_listObjectsTop, m_listStartAnimtor, m_timeMove, m_objectBezier,
                m_objectBezierEnemy, m_vec3Bezier, m_vec3BezierEnemy, m_isShowChange, m_tempPoint,
                m_animatorFinal, m_textFinal, m_stringFinalSeccuss, m_stringFinalFail, m_stringFinalFar,
                Gold100Particle, Gold50Particle, m_imageBingGan)
             METHODS(init, initObject, callback_showTops, changeUIShow, RefreshTopFormat, playBezierIcon,
                     ShowAnimationFinal, callback_hideFinal, PlayGameEndAni, HideUIElements, GameFinish,
                     ShowGold50, PlayBingan, GameDead, GameTimeOver, RefreshLeftAsNPCDistance))

namespace {

// Zero and negative numbers mean that no level is being played.
bool isInLevel() {
    return GameDataManager::getVali(G_DataType::Game_Level) > 0;
}

// What the next star asks for, as the tip before the run says it too.
int32_t nextMark(const ModelLevelMessage& level, int32_t now) {
    // Where less is better there is one fixed mark, whatever the count.
    if (level.isLessBetter()) return level.getFinishGameNumber();
    // Begins after the stars already held and skips those reached in this run. With no star yet,
    // conditions 100, 200, 300 and now at 150, the first is passed and 200 is returned; at 350 the
    // search stops at the third and returns 300.
    int32_t star = level.star() + 1;
    while (star < 3 && now >= level.getStartCondition(star)) ++star;
    return level.getStartCondition(star);
}

void restart(engine::Animator& animator) {
    animator.object().setActive(true);
    animator.playAgain();
}

}

// May be empty. onEnabled checks this before init, because initObject and RefreshTopFormat use the
// level without asking.
std::shared_ptr<ModelLevelMessage> GameRunTargetUI::Level() {
    return ModelLevelManager::instance().getModelLevelMessage();
}

// ---------------------------------------------------------------- the goal

void GameRunTargetUI::onEnabled() {
    const bool hasGoal = isInLevel() && Level();
    if (hasGoal) return init();
    for (const Ref<SceneObject>& part : {m_objectTips, m_objectTop}) part->setActive(false);
    m_animatorFinal->object().setActive(false);
    // From a level that was left while its goal was shown.
    if (const Ref<SceneObject> background = GameRunUI::instance->m_objectBlackBackground)
        background->setActive(false);
}

void GameRunTargetUI::init() {
    initObject();
    // A direct call with level -1 still sets up the objects but leaves the animators alone. By way
    // of onEnabled the level is above 0 here.
    if (GameDataManager::getVali(G_DataType::Game_Level) == -1) return;
    for (const Ref<engine::Animator>& animator : m_listStartAnimtor) restart(*animator);
}

void GameRunTargetUI::initObject() {
    // The two start values differ on purpose: -1 makes even a first showNum of 0 count as changed,
    // so the bar gets its text, while 0 keeps an icon from flying until the number rises above it.
    m_tempPoint = 0;
    shown_ = -1;
    m_objectTop->setActive(false);
    if (m_imageBingGan) m_imageBingGan->object().setActive(false);
    m_objectTips->setActive(true);
    if (const Ref<SceneObject> background = GameRunUI::instance->m_objectBlackBackground) {
        // The borrowed background moves under this object and, with index 0, comes before the tip
        // and the bar among the children.
        background->setParent(&object(), false);
        background->setActive(true);
        background->setSiblingIndex(0);
    }
    const auto level = Level();
    GameHelper::SetSpriteCustom(m_imageTargetTop, level->iconSpriteName);
    GameHelper::SetSpriteCustom(m_imageTargetTips, level->iconSpriteName);
    m_textTargetTips->text = level->getTargetDescription(level->star());
    m_isShowChange = !level->gameTweenIconSprite.empty();
    // These two are patterns and stay hidden; FlyIcon copies them and switches on the copy.
    for (const Ref<Bezier>& icon : {m_objectBezier, m_objectBezierEnemy}) {
        icon->object().setActive(false);
        if (m_isShowChange)
            GameHelper::SetSpriteCustom(icon->object().get<engine::Image>(), level->gameTweenIconSprite);
    }
    m_animatorFinal->object().setActive(false);
}

// Ends a ShowTops that still waits or runs, so that two never move the bar at once. The name is
// also what ShowAnimationFinal stops it by.
void GameRunTargetUI::callback_showTops() {
    stopRoutines("ShowTops");
    startRoutine(ShowTops(), "ShowTops");
}

Routine GameRunTargetUI::ShowTops() {
    // While the run's UI is hidden this looks again every frame. Afterwards the tip is played
    // anew, or, if there are no start animators, the bar follows directly.
    if (!GameRunUI::instance->isVisibleForGame()) {
        while (!GameRunUI::instance->isVisibleForGame()) co_await engine::nextFrame();
        // Nobody has seen the tip: it ends by coming here again.
        if (!m_listStartAnimtor.empty()) {
            for (const Ref<engine::Animator>& animator : m_listStartAnimtor) restart(*animator);
            co_return;
        }
    }
    m_objectTips->setActive(false);
    m_objectTop->setActive(true);
    for (const Ref<SceneObject>& part : m_listObjectsTop) part->setActive(false);
    if (const Ref<SceneObject> background = GameRunUI::instance->m_objectBlackBackground)
        background->setActive(false);
    SceneObject& icon = m_imageTargetTop->object();
    // The icon's own place is remembered once, before it is first moved. Reading it on each call
    // could catch it halfway up. A place of all zeros counts as not yet remembered.
    if (iconPlace_ == Vector3{}) iconPlace_ = icon.position();
    // An earlier glide of the same icon must stop first, or both would pull at its position.
    engine::tween::pause(&icon);
    icon.setPosition(m_imageTargetTips->object().position());
    engine::tween::position(icon, iconPlace_, m_timeMove)
        .id(&icon)
        .onComplete({this, [this] {
                         for (const Ref<SceneObject>& part : m_listObjectsTop) part->setActive(true);
                     }});
}

// ---------------------------------------------------------------- how far it is

void GameRunTargetUI::onFrame() {
    // Does nothing until the bar is up, outside a running game or while the number is unchanged,
    // so the text is not built each frame. shown_ is still -1 when the bar appears, which brings
    // the first text.
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    if (!level || !m_objectTop->activeSelf() || !Master::IsGameRun() || level->showNum == shown_) return;
    shown_ = level->showNum;
    changeUIShow(shown_);
}

void GameRunTargetUI::changeUIShow(float point) {
    // Icons fly only for a new highest whole number, one for each change however big. From 3 to
    // 3.4 just the text is renewed, from 4 to 7 one icon flies, and after a fall none does until 7
    // is passed.
    if (m_isShowChange && engine::toInt(point) > m_tempPoint) {
        m_tempPoint = engine::toInt(point);
        playBezierIcon();
    }
    RefreshTopFormat(point);
}

void GameRunTargetUI::RefreshTopFormat(float xx) {
    const auto level = Level();
    const int32_t now = engine::toInt(xx), left = level->minNumber - now;
    const std::string unit = GameHelper::GetStrByCHS(level->Unit);
    const auto type = static_cast<LevelType>(level->levelType);
    if (type == LevelType::BuffPropMatch) { // the way to the line
        m_textTargetTop->text = engine::str(now, GameHelper::GetStrByKey("KeyMeter"));
        return;
    }
    // Most levels have just the word that follows the number. Who must only beat somebody counts nothing.
    const bool isCounted = type != LevelType::Run && type != LevelType::Boss && type != LevelType::RunAfter;
    // A unit with a brace is a whole format by itself. Otherwise the number and the next mark go
    // before it: now 150, mark 200 and unit "m" make "{0}/200m", which reads 150/200m.
    const std::string format = unit.find('{') != std::string::npos || !isCounted
                                   ? unit
                                   : engine::str("{0}/", nextMark(*level, now), unit);
    // The slots count from {0}: now, the three star conditions as {1} to {3}, left as {4}, left in
    // minutes and seconds as {5} and {6}, now likewise as {7} and {8}. 125 seconds give 2 and 5.
    // Minutes start again after 59, so 3665 gives 1 and 5. The order is fixed by the texts that
    // use these slots.
    m_textTargetTop->text =
        engine::format(format, now, level->getStartCondition(1), level->getStartCondition(2),
                       level->getStartCondition(3), left, left / 60 % 60, left % 60, now / 60 % 60, now % 60);
}

// The kind of level decides both the pattern and the middle of its way; the two belong together.
void GameRunTargetUI::playBezierIcon() {
    if (ModelLevelMessage::isRun())
        startRoutine(FlyIcon(m_objectBezier, m_vec3Bezier));
    else
        startRoutine(FlyIcon(m_objectBezierEnemy, m_vec3BezierEnemy));
}

Routine GameRunTargetUI::FlyIcon(Ref<Bezier> icon, Vector3 middle) {
    co_await engine::nextFrame();
    SceneObject& model = icon->object();
    SceneObject& copy = engine::clone(model, model.parent());
    copy.setActive(true);
    copy.setLocalScale(model.localScale());
    // The icon at the top has another parent, so its place is converted into the space of the
    // pattern's parent, in which the start is given and the copy moves.
    const Vector3 end = model.parent()->pointToLocal(m_imageTargetTop->object().position());
    copy.get<Bezier>()->initWithVec3(model.localPosition(), middle, end);
}

// ---------------------------------------------------------------- how it ended

void GameRunTargetUI::ShowAnimationFinal(bool isSuccess) {
    GameRunUI::instance->HideAllUIExcludeTarget();
    // A ShowTops still waiting would otherwise bring the bar back over the closing text.
    stopRoutines("ShowTops");
    for (const Ref<SceneObject>& part :
         {m_objectTips, m_objectTop, GameRunUI::instance->m_objectBlackBackground})
        show(part, false);
    const auto level = ModelLevelManager::instance().getModelLevelMessage();
    // Only a failed run can be far off, and only if its level is known; without one the plain text
    // for failure is used.
    const bool isFar = !isSuccess && level && !GameRetreatPanel::progress(*level).isClose();
    m_textFinal->text = GameHelper::GetStrByCHS(isSuccess ? m_stringFinalSeccuss
                                                : isFar   ? m_stringFinalFar
                                                          : m_stringFinalFail);
    restart(*m_animatorFinal);
}

void GameRunTargetUI::callback_hideFinal() {
    GameRunUI::instance->HideAllUI();
}

void GameRunTargetUI::PlayGameEndAni() {
    TobrinLog::Log("PlayGameEndAni");
    // Comes before the object is switched on, so that this one remains visible whatever was
    // hidden. Switching it on can run onEnabled and bring back the tip, which is why tip and bar
    // are hidden last.
    GameRunUI::instance->HideAllUI();
    object().setActive(true);
    m_objectTips->setActive(false);
    m_objectTop->setActive(false);
}

void GameRunTargetUI::HideUIElements() {
    TobrinLog::Log("HideUIElements");
    object().setActive(false);
}

void GameRunTargetUI::GameFinish() {
    TobrinLog::Log("GameFinish");
    GameRunUI::Hide();
    UIGameOver::Show();
}

// ---------------------------------------------------------------- extras

void GameRunTargetUI::ShowGold50(Ref<SceneObject>) {
    // The doubled coins have their own particles, so the name's 50 holds only for the plain case.
    // The argument is not used.
    const bool isDouble = KVUIInterface::instance->mInf->isDoubleCoin();
    SceneObject& coins = engine::clone(*(isDouble ? Gold100Particle : Gold50Particle), &object());
    coins.setActive(true);
    const Vector3 place = m_objectBezier->object().localPosition();
    const Vector2 screen = engine::screen::size();
    // Moves the origin from a corner of the screen to its middle and lifts the result by 200. A
    // place of 500, 300 on a screen of 1000 by 800 becomes 0, 100.
    coins.setLocalPosition({place.x - screen.x / 2, place.y - screen.y / 2 + 200, 0});
}

void GameRunTargetUI::PlayBingan() {
    startRoutine(PopBonus());
}

// Stays on for the delay and the duration together; switching it off after the duration alone
// would cut the end by the length of the delay.
Routine GameRunTargetUI::PopBonus() {
    m_imageBingGan->object().setActive(true);
    m_imageBingGan->init();
    co_await engine::seconds(m_imageBingGan->delay + m_imageBingGan->duration);
    m_imageBingGan->object().setActive(false);
}

// This and the two methods below only write to the log; their arguments are not read.
void GameRunTargetUI::GameDead(float) {
    TobrinLog::Log("GameDead");
}
void GameRunTargetUI::GameTimeOver(float) {
    TobrinLog::Log("GameTimeOver");
}
void GameRunTargetUI::RefreshLeftAsNPCDistance(int32_t) {
    TobrinLog::Log("RefreshLeftAsNPCDistance");
}

}
