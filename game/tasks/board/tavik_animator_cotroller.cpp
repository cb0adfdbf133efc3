/*
 * Plays the hall figure's moves by raising animator parameters and lowering them a frame or two
 * later, so a request doesn't stay raised. The public play methods start a routine each, and the
 * routines do the work across frames. Other panels reach the component through Instance(), which
 * can come back empty, so they test it first.
 */
#include "game/tasks/board/tavik_animator_cotroller.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(TavikAnimatorCotroller, Component,
         FIELDS(animator, allTriggerNames)
             METHODS(playEnter, playAction, IsIdle, IsEnterGame, ClearAllTrigger, SetInteger, SetBool,
                     ResetTrigger, Instance, playStartGame))

namespace {

constexpr char isStart[] = "IsStartGame", isEnter[] = "IsEnterView", taskId[] = "Release_Task_Id",
               actionId[] = "Random_Action_Id";
constexpr float startTime = 2;

int32_t anyOfThree() {
    return engine::random::range(1, 4);
}

}

Ref<TavikAnimatorCotroller> TavikAnimatorCotroller::Instance() {
    // onWake fills the cache; a call that comes earlier looks the component up in the scene and
    // keeps what it finds.
    if (!insatance)
        if (const auto point = SceneObject::find("TaskCameraPoint"))
            insatance = point->get<TavikAnimatorCotroller>();
    return insatance;
}

void TavikAnimatorCotroller::onWake() {
    insatance = this;
    if (const auto controller = animator->controller())
        for (const engine::AnimatorParameter& parameter : controller->parameters)
            allTriggerNames.push_back(parameter.name);
}

void TavikAnimatorCotroller::playStartGame(const CallBack_Void& callback) {
    // Stored before the routine starts, since doStartGame reads it some two seconds later. A
    // second call without a callback replaces the first one's with an empty one, hence the test
    // there.
    s_callBack = callback;
    startRoutine(doStartGame(), "doStartGame");
}

Routine TavikAnimatorCotroller::doStartGame() {
    animator->setBool(isStart, true);
    co_await engine::nextFrame();
    animator->setBool(isStart, false);
    co_await engine::seconds(startTime);
    if (s_callBack) s_callBack();
}

void TavikAnimatorCotroller::playEnter() {
    animator->setInt(taskId, anyOfThree()); // until the next entrance
    startRoutine(doEnter(), "doEnter");
}

Routine TavikAnimatorCotroller::doEnter() {
    animator->setBool(isEnter, true);
    co_await engine::nextFrame();
    animator->setBool(isEnter, false);
}

void TavikAnimatorCotroller::playAction() {
    startRoutine(doAction(anyOfThree()), "doAction");
}

Routine TavikAnimatorCotroller::doAction(int32_t id) {
    animator->setInt(actionId, id);
    // The id, 1 to 3, stands for two frames and then goes back to 0, which anyOfThree doesn't
    // give.
    co_await engine::nextFrame();
    co_await engine::nextFrame();
    animator->setInt(actionId, 0);
}

bool TavikAnimatorCotroller::IsIdle() const {
    return animator->isIn("待机");
}
bool TavikAnimatorCotroller::IsEnterGame() const {
    return animator->isIn(isStart);
}

void TavikAnimatorCotroller::ClearAllTrigger() {
    for (const std::string& name : allTriggerNames) ResetTrigger(name);
}

void TavikAnimatorCotroller::SetInteger(const std::string& name, int32_t value) {
    animator->setInt(name, value);
}
void TavikAnimatorCotroller::SetBool(const std::string& name, bool value) {
    animator->setBool(name, value);
}
void TavikAnimatorCotroller::ResetTrigger(const std::string& name) {
    animator->resetTrigger(name);
}

}
