/*
 * Shows the day's deliveries as a slider and a row of badges. SetProgressAni compares the count
 * with the number kept in the preferences and either lets the bar grow by a step or sets it to its
 * place. onFrame moves the slider and, when the step's time is up, brings in the newest badge,
 * which AnimationCompleteCallback whitens later. The step's state is static, so it can be set
 * while there is no instance. InitialCompleteFlag takes everything back to zero.
 */
#include "game/tasks/board/task_progress.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(TaskProgress, AutoFitLanguage,
         FIELDS(SliderProgressBar, haveArrivedCity, CityName, idEndPlus)
             STATICS(ProgressBarTimes, startPlusProgress, CurProgressIndex)
                 METHODS(SetProgressAni, RefreshProgressBar, InitialCompleteFlag, AnimationCompleteCallback))

namespace {

constexpr char shownKey[] = "preCompleteTask";

int32_t shownCount() {
    // Kept within 0 to 3 because it indexes progressData, whose at throws beyond that.
    return std::clamp(engine::preferences().getInt(shownKey, 0), 0, 3);
}

void whiten(const Ref<SceneObject>& badge) {
    if (const Ref<engine::Image> image = badge->get<engine::Image>()) image->color = Color::white();
}

}

void TaskProgress::onWake() {
    AutoFitLanguage::onWake();
    instance = this;
    // It is seen on the map's screen, and not in a run.
    const Ref<engine::Canvas> canvas = object().get<engine::Canvas>();
    if (const Ref<AssignmentSceneUI> map = AssignmentSceneUI::instance; canvas && map)
        canvas->camera = engine::Canvas::of(map->object())->camera;
}

void TaskProgress::SetProgressAni(int32_t count, bool isFromBoard) {
    const int32_t shown = shownCount();
    // With 1 shown and a count of 2, the bar starts at 0.25 and step 1 adds 0.3, which makes 0.55.
    // The count itself must be 0 to 3, too.
    startPlusProgress = shown < count;
    ProgressBarTimes = growTime;
    if (startPlusProgress) CurProgressIndex = count - 1;
    if (instance)
        instance->SliderProgressBar->setValue(
            progressData.at(static_cast<size_t>(startPlusProgress ? shown : count)));
    if (isFromBoard) engine::preferences().setInt(shownKey, count);
}

void TaskProgress::showNames() {
    const auto tasks = TaskManger::instance().DayMissions();
    for (size_t i = 0; i < std::min(tasks.size(), CityName.size()); ++i)
        CityName[i]->text = GameHelper::GetStrByCHS(tasks[i]->city);
}

void TaskProgress::RefreshProgressBar() {
    showNames();
    // What was shown may have been another day's.
    const int32_t delivered = TaskManger::instance().GetTaskCompleteNum();
    // A stored 3 with 1 delivered gives one badge. With 1 stored and 2 delivered, one stands at
    // once and the second waits for the bar.
    const auto badges = static_cast<size_t>(std::min(shownCount(), delivered));
    for (size_t i = 0; i < haveArrivedCity.size(); ++i) {
        const Ref<SceneObject>& badge = haveArrivedCity[i];
        badge->setActive(i < badges);
        if (i >= badges) continue;
        whiten(badge);
        badge->setLocalScale(Vector3::one());
    }
    // Comes last, because it overwrites the stored number that the badges were chosen by.
    SetProgressAni(delivered, true);
}

void TaskProgress::onFrame() {
    if (startPlusProgress) {
        // Cut to the time left, so the parts add up to the whole step: with 0.01 seconds left, a
        // frame of 0.03 adds just 0.01 seconds' worth.
        const float step = std::min(engine::frame::delta(), ProgressBarTimes);
        SliderProgressBar->setValue(SliderProgressBar->value() +
                                    addprogressData.at(static_cast<size_t>(CurProgressIndex)) / growTime *
                                        step);
        if ((ProgressBarTimes -= engine::frame::delta()) <= 0) {
            startPlusProgress = false;
            ProgressBarTimes = growTime;
            idEndPlus = true;
        }
    }
    // Taken and cleared together, so the badge's animation starts once for a step.
    if (!std::exchange(idEndPlus, false)) return;
    const Ref<SceneObject> badge = latestBadge();
    if (!badge) return;
    engine::logInfo(engine::str("completeTaskCount=", TaskManger::instance().GetTaskCompleteNum()));
    badge->setActive(true);
    if (const auto tween = badge->get<engine::TweenAnimation>()) tween->restart();
    callLater("AnimationCompleteCallback", growTime);
}

Ref<SceneObject> TaskProgress::latestBadge() const {
    const int32_t delivered = TaskManger::instance().GetTaskCompleteNum();
    if (delivered < 1 || delivered > std::ssize(haveArrivedCity)) return {};
    return haveArrivedCity[static_cast<size_t>(delivered - 1)];
}

void TaskProgress::AnimationCompleteCallback() {
    if (const Ref<SceneObject> badge = latestBadge()) whiten(badge);
}

void TaskProgress::InitialCompleteFlag() {
    // A whitening still due would otherwise reach a badge of the new deliveries.
    cancelCalls("AnimationCompleteCallback");
    startPlusProgress = idEndPlus = false;
    for (const Ref<SceneObject>& badge : haveArrivedCity) {
        badge->setLocalScale({});
        badge->setActive(false);
    }
    SliderProgressBar->setValue(0);
    showNames();
    engine::preferences().setInt(shownKey, 0);
}

}
