/*
 * Plays the deliveries' map as a chain of steps, where the end of one leads to the next. Finished
 * tweens leave a SceneType in m_sceneState; onFrame takes it out and Act starts that step, from
 * the logo through the markers and the arrow to the city's pictures, which then take turns being
 * large. Enabling starts the chain afresh through AfterRefreshMission, and disabling ends it
 * through Stop, which cancels the tweens that were started through run. When all tasks are
 * complete, the chain ends after the markers with textTip, and no arrow flies.
 */
#include "game/tasks/board/assignment_scene_ui.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/tasks/board/tavik_animator_cotroller.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/localisation/unescape.h"
#include "game/ui/widgets/mesh_image_curve.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(AssignmentSceneUI, AutoFitLanguage,
         STATICS(cityId) FIELDS(mapImage, menghui, logo, arrowImage, dots, dotScales, textTip, cityPic,
                                NewZlandText, DeliveredTxt)
             FIELDS(logoInitTime, startScale, logoTime, endScale, logoSartPos, logoEndPos, alphaDefault,
                    alphaTime, scaleCity, scaleTime1, scaleTime2, arrowWaitTime, arrowAlphaTime, mapScale,
                    mapScaleTime, pictureTime, picWaitTime, bigPictureTime, picPos, picSizeDelta, picAutoTime,
                    idleTime) FIELDS(m_sceneState, firstPos, firstSizeDelta, firstNotice, picFirstDeltas,
                                     picFirstVectors, images, m_noticeIdx, picAutoAnimation, picDeltaTime,
                                     deltaTime) METHODS(SetCityId, AfterRefreshMission, ShowCityCallBack))

namespace {

constexpr size_t pictures = 3;
constexpr int32_t firstLarge = 2, labelledCity = 2;
constexpr float overlayAlpha = 100 / 255.0f;
constexpr Color deliveredColor{1, 0.99215686f, 0.21176471f, 1},
    deliveredOutline{0.23921569f, 0.10980392f, 0.02352941f, 1};

void hideChildren(const Ref<SceneObject>& group) {
    if (!group) return;
    for (SceneObject* child : group->children()) child->setActive(false);
}

}

void AssignmentSceneUI::onWake() {
    AutoFitLanguage::onWake();
    instance = this;
    // The map's own place and size are taken before a step moves it; AfterRefreshMission returns
    // to them.
    firstPos = mapImage->object().localPosition();
    firstSizeDelta = mapImage->object().sizeDelta();
    DeliveredTxt->text = unescape(GameHelper::GetStrByKey("QuestCompleteText"));
}

engine::TweenHandle AssignmentSceneUI::run(engine::TweenHandle tween) {
    // Ended tweens are dropped with each new one, so the list stays short although the pictures
    // keep changing for as long as the screen is open.
    std::erase_if(running, [](const engine::TweenHandle& each) { return !each.isPlaying(); });
    running.push_back(tween);
    return tween;
}

engine::Delegate<void()> AssignmentSceneUI::next(SceneType state) {
    // The callback just notes the state. The step itself begins in onFrame, outside the tween's
    // own update.
    return {this, [this, state] { m_sceneState = state; }};
}

void AssignmentSceneUI::Stop() {
    for (engine::TweenHandle& tween : running) tween.cancel();
    running.clear();
    // The delayed call isn't a tween and needs its own cancelling, or the old chain would send its
    // arrow into the new one.
    cancelCalls("ShowCityCallBack");
    picAutoAnimation = false;
    m_sceneState = SceneType::None;
}

// ---------------------------------------------------------------- which city

void AssignmentSceneUI::ChooseCity() {
    const TaskManger& tasks = TaskManger::instance();
    // A random task is taken once all are complete, so a run still has something to deliver. If no
    // task comes back, cityId keeps its last value.
    if (const Task task = tasks.IsTaskComplete() ? tasks.GetRandomMission() : tasks.GetMission())
        cityId = task->taskId;
}

void AssignmentSceneUI::SetCityId() {
    if (TaskManger::instance().IsTaskComplete()) m_sceneState = SceneType::ShowTaskComplete;
    ChooseCity();
}

SceneObject* AssignmentSceneUI::markerOf(const TaskConfig& task) const {
    // The marker is found by the task's city name. Callers must expect null: FindCity goes on to
    // the next task, while FlyArrow ends the chain there.
    SceneObject* marker = GameHelper::FindChildByName(dots.get(), task.city);
    if (!marker) engine::logError("The map of the deliveries doesn't show " + task.city);
    return marker;
}

SceneObject* AssignmentSceneUI::nextMarker() const {
    const Task task = TaskManger::instance().GetMission();
    return task ? markerOf(*task) : nullptr;
}

// ---------------------------------------------------------------- one thing after another

void AssignmentSceneUI::AfterRefreshMission() {
    Stop();
    textTip->setActive(false);
    hideChildren(dots);
    hideChildren(dotScales);
    ResetPictures();

    SceneObject& map = mapImage->object();
    map.setLocalPosition(firstPos);
    map.setSizeDelta(firstSizeDelta);
    map.setLocalScale(Vector3::one());
    mapImage->color = Color::white().withAlpha(alphaDefault);
    menghui->color.a = 0;
    NewZlandText->color.a = 0; // named when the map comes close

    logo->setActive(true);
    logo->setLocalPosition(logoSartPos);
    logo->setLocalRotation({});
    logo->setLocalScale({});
    // The logo grows from nothing to startScale, and its end sets off the rest of the chain.
    run(engine::tween::scale(*logo, startScale, logoInitTime)).onComplete(next(SceneType::ShowLogo));

    arrowImage->object().setActive(false);
    arrowImage->useNativeSize();
    // Has to come after Stop, which would wipe the ShowTaskComplete this may set. That state is
    // taken on the next frame, so the tip doesn't wait for the logo.
    SetCityId();
    if (const auto tavik = TavikAnimatorCotroller::Instance()) tavik->playEnter();
}

void AssignmentSceneUI::onFrame() {
    StepPictures();
    StepIdle();
    // None is put in before Act runs, so a state is acted on once, and one that a step sets in the
    // meantime survives until the next frame.
    Act(std::exchange(m_sceneState, SceneType::None));
}

void AssignmentSceneUI::Act(SceneType state) {
    switch (state) {
    case SceneType::None:
        return;
    case SceneType::ShowLogo:
        return ShowLogo();
    case SceneType::ShowMap:
        dots->setActive(true);
        // A fresh copy for FindCity, which uses it up from the front.
        cityTemp = TaskManger::instance().DayMissions();
        return FindCity();
    case SceneType::ShowCity:
        return ShowCity();
    case SceneType::ShowPicture:
        return DoScaleCity();
    case SceneType::ShowTaskComplete:
        textTip->setActive(true);
        logo->setActive(false);
    }
}

void AssignmentSceneUI::ShowLogo() {
    run(engine::tween::localPosition(*logo, logoEndPos, logoTime));
    run(engine::tween::scale(*logo, endScale, logoTime));
    run(engine::tween::alpha(*mapImage, 1, alphaTime)).onComplete(next(SceneType::ShowMap));
}

// Shows one marker and is called again when that has popped up, so the markers come one after
// another. With the default times three cities take 3 * (1.5 + 0.5) = 6 seconds. The call that
// finds the list empty then waits arrowWaitTime before ShowCityCallBack. Tasks without a marker
// are passed over within the loop and cost no time.
void AssignmentSceneUI::FindCity() {
    SceneObject* marker = nullptr;
    Task task;
    while (!marker && !cityTemp.empty()) {
        task = cityTemp.front();
        cityTemp.erase(cityTemp.begin());
        marker = markerOf(*task);
    }
    if (!marker) return callLater("ShowCityCallBack", arrowWaitTime);

    // Scaled to nothing before it is switched on, so it doesn't flash at full size before the
    // tween begins.
    marker->setLocalScale({});
    marker->setActive(true);
    if (const SceneObject* label = marker->child("locationtext"))
        if (const Ref<engine::Text> text = label->get<engine::Text>()) {
            const bool isDelivered = task->state == 1;
            text->text = GameHelper::GetStrByCHS(isDelivered ? "已完成" : task->city);
            text->color = isDelivered ? deliveredColor : Color::white();
            if (isDelivered) text->outlineColor = deliveredOutline;
        }
    if (SceneObject* effect = marker->child("SpecialEffect"))
        effect->setActive(task == TaskManger::instance().GetMission());
    run(engine::tween::sequence()
            .then(engine::tween::scale(*marker, scaleCity, scaleTime1))
            .then(engine::tween::scale(*marker, 1, scaleTime2).ease(engine::Ease::InOutBounce)))
        .onComplete({this, &AssignmentSceneUI::FindCity});
}

void AssignmentSceneUI::ShowCityCallBack() {
    if (TaskManger::instance().IsTaskComplete())
        m_sceneState = SceneType::ShowTaskComplete;
    else
        FlyArrow();
}

void AssignmentSceneUI::FlyArrow() {
    SceneObject* marker = nextMarker();
    if (!marker) return;
    SceneObject& arrow = arrowImage->object();
    // The last flight faded the arrow out, so its colour is restored before it is shown again.
    arrowImage->color = Color::white();
    arrow.setLocalPosition(logo->localPosition());
    arrow.setActive(true);
    const auto arrived = [this] {
        // The map starts to close in on the next frame, while the overlay darkens and the arrow
        // fades. The arrow is switched off when its fade is over, not on arrival.
        m_sceneState = SceneType::ShowCity;
        run(engine::tween::alpha(*menghui, overlayAlpha, arrowAlphaTime));
        run(engine::tween::alpha(*arrowImage, 0, arrowAlphaTime))
            .onComplete({this, [this] { arrowImage->object().setActive(false); }});
    };
    arrow.get<MeshImageCurve>()->ShowEffect(marker, {this, arrived});
}

void AssignmentSceneUI::ShowCity() {
    if (cityId == labelledCity)
        NewZlandText->color.a = 1;
    else
        run(engine::tween::alpha(*NewZlandText, 0, mapScaleTime * 0.5f));
    const SceneObject* shown = nextMarker();
    // The other markers shrink in half the map's time, so they are gone before it has finished
    // growing.
    for (SceneObject* marker : dots->children()) // the map's edge would cut their names
        if (marker != shown) run(engine::tween::scale(*marker, 0, mapScaleTime * 0.5f));
    SceneObject& map = mapImage->object();
    run(engine::tween::scale(map, {mapScale.x, mapScale.y, 0}, mapScaleTime));
    const auto arrived = [this] {
        logo->setActive(false);
        m_sceneState = SceneType::ShowPicture;
    };
    // Scale and position take equally long, so the end of this one stands for both.
    run(engine::tween::localPosition(map, TaskManger::instance().TargetPos(), mapScaleTime))
        .onComplete({this, arrived});
}

// ---------------------------------------------------------------- pictures of the city

// The large one comes to the front, so their order in the tree changes.
void AssignmentSceneUI::ResetPictures() {
    // Read once and kept, since images, picFirstDeltas and picFirstVectors share an index. A
    // second reading, after a picture was enlarged, would find another order and the sizes of a
    // change under way.
    if (std::exchange(firstNotice, false))
        for (SceneObject* picture : cityPic->children()) {
            images.push_back(picture->get<engine::Image>());
            picFirstDeltas.push_back(picture->sizeDelta());
            picFirstVectors.push_back(picture->localPosition());
        }
    const Task task = TaskManger::instance().GetMission();
    const std::vector<std::string> sprites = task ? task->GetPics() : std::vector<std::string>();
    for (size_t i = 0; i < images.size(); ++i) {
        GameHelper::SetSpriteCustom(images[i], i < sprites.size() ? sprites[i] : "");
        SceneObject& picture = images[i]->object();
        picture.setSizeDelta(picFirstDeltas[i]);
        picture.setLocalPosition(picFirstVectors[i]);
        picture.setLocalScale({});
    }
}

void AssignmentSceneUI::DoScaleCity() {
    SceneObject* marker = nextMarker();
    if (!marker) return engine::logError("Scale City Not Found !!!!");
    // Enlarge and StepPictures index images by numbers modulo pictures, so any other count has to
    // stop the chain here, before they begin.
    if (images.size() != pictures) return engine::logError("cityPic Not Found !!!!");
    marker->setActive(true);
    // Measured now, because the marker has moved with the map. Converted to cityPic's space, it
    // lets the pictures spring from the city.
    const Vector3 from = cityPic->pointToLocal(marker->position());
    engine::TweenSequence unfolding = engine::tween::sequence();
    for (size_t i = 0; i < images.size(); ++i) {
        SceneObject& picture = images[i]->object();
        picture.setLocalPosition({from.x, from.y, 0});
        // Moving and growing run together, but the pictures follow one another: 3 * 1 second, then
        // picWaitTime of 2, so the first enlargement begins after 5 seconds.
        unfolding.then(engine::tween::localPosition(picture, picFirstVectors[i], pictureTime))
            .together(engine::tween::scale(picture, 1, pictureTime));
    }
    unfolding.wait(picWaitTime);
    run(unfolding).onComplete({this, [this] { Enlarge(firstLarge); }});
}

void AssignmentSceneUI::Enlarge(int32_t picture) {
    m_noticeIdx = picture;
    SceneObject& large = images[static_cast<size_t>(picture)]->object();
    large.setLastSibling();
    run(engine::tween::localPosition(large, picPos, bigPictureTime));
    const auto begin = [this] {
        // The time on show counts from full size, not from the start of the growth.
        picAutoAnimation = true;
        picDeltaTime = 0;
    };
    run(engine::tween::size(large, picSizeDelta, bigPictureTime)).onComplete({this, begin});
}

void AssignmentSceneUI::StepPictures() {
    if (!picAutoAnimation || (picDeltaTime += engine::frame::delta()) <= picAutoTime) return;
    // Cleared at once, or the next frame would start the shrinking again. Enlarge sets it anew
    // when the next picture has grown.
    picAutoAnimation = false;
    const auto shown = static_cast<size_t>(m_noticeIdx);
    SceneObject& picture = images[shown]->object();
    run(engine::tween::localPosition(picture, picFirstVectors[shown], bigPictureTime));
    const auto others = static_cast<int32_t>(pictures) - 1;
    // A step of 1 or 2 can't lead back to the same picture: from 2, a step of 1 gives 3 % 3 = 0
    // and a step of 2 gives 4 % 3 = 1.
    const int32_t step = engine::random::range(1, others + 1);
    run(engine::tween::size(picture, picFirstDeltas[shown], bigPictureTime))
        .onComplete({this, [this, step] { Enlarge((m_noticeIdx + step) % static_cast<int32_t>(pictures)); }});
}

// ---------------------------------------------------------------- who hands them out

void AssignmentSceneUI::StepIdle() {
    const Ref<TavikAnimatorCotroller> tavik = TavikAnimatorCotroller::Instance();
    if (!tavik) return;
    // Idleness has to be unbroken: a single frame of another animation starts the count from 0.
    deltaTime = tavik->IsIdle() ? deltaTime + engine::frame::delta() : 0;
    if (deltaTime <= idleTime) return;
    deltaTime = 0;
    tavik->playAction();
}

}
