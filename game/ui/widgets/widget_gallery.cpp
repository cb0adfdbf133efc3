/*
 * Sets the widgets up when the panel is enabled and then runs them in rounds, a new one every
 * three seconds. onEnabled connects the callbacks and starts the coroutine show, which hands start
 * a growing number. From that number start derives many of the values it gives the widgets, so
 * that they change from round to round; fly and move are the longer parts of a round.
 */
#include "game/ui/widgets/widget_gallery.h"

#include "game/ui/animation/bezier.h"
#include "game/ui/animation/bezier_path.h"
#include "game/ui/animation/kv_pb_bar_sprite.h"
#include "game/ui/animation/kv_rotate_anima.h"
#include "game/ui/animation/kv_rotate_gui.h"
#include "game/ui/animation/kv_text_slide_in.h"
#include "game/ui/animation/tween.h"
#include "game/ui/animation/tween_position.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/widgets/fly_label.h"
#include "game/ui/widgets/mesh_image_curve.h"
#include "game/ui/widgets/ui_broad_cast.h"
#include "game/ui/widgets/ui_image_size.h"
#include "game/ui/widgets/ui_level_star.h"
#include "game/ui/widgets/ui_mask_hide.h"
#include "game/ui/widgets/ui_number.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_progress.h"
#include "game/ui/widgets/ui_progress_color.h"
#include "game/ui/widgets/ui_slider_blood.h"
#include "game/ui/widgets/ui_text_add.h"
#include "game/ui/widgets/ui_text_add_string.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/describe.h"
#include "engine/resources/resources.h"
#include "engine/ui/control.h"

namespace game {

DESCRIBE(WidgetGallery, Component, FIELDS(cells) METHODS(OnClose))

void WidgetGallery::onEnabled() {
    // Each value the tween reports is set on the slider below it.
    auto& tween = widget<Tween>();
    const Ref<engine::Slider> bar = tween.object().getBelow<engine::Slider>();
    tween.OnUpdate = {bar, [bar](float value) { bar->setValue(value); }};
    const auto& size = widget<UIImageSize>();
    size.setScale(size.object().child("Picture")->get<engine::Image>());
    // Enabling the panel again finds the list filled and doesn't build the path twice.
    if (auto& path = widget<BezierPath>(); path.m_pathPrefabList.empty()) path.showPrefabPath();
    const Ref<CardAnima> card = &widget<CardAnima>();
    card->SetHalfEvent({card, [card](int32_t times) {
                            const Ref<engine::Image> face = card->object().get<engine::Image>();
                            // The picture changes on the first call of a run alone: a star on the
                            // way in, a gift otherwise.
                            if (times == 1)
                                ImageUtil::SetSprite(
                                    face, card->mStatus == KVAnimation::AnimaStatus::INTRO ? "star" : "gift");
                        }});
    widget<UIBroadCast>().init(-1);
    startRoutine(show());
}

Routine WidgetGallery::show() {
    for (int32_t round = 0;; ++round) {
        start(round);
        co_await engine::seconds(3);
    }
}

void WidgetGallery::start(int32_t round) {
    widget<TweenPosition>().init();
    // Multiplication and remainder come before the sum: rounds 0, 1 and 2 give 10, 30 and 50, and
    // round 3 gives 10 again.
    widget<UIProgress>().init(10 + round * 20 % 60);
    auto& layers = widget<UIProgressColor>();
    layers.init(round % 2 ? 40.0f : 360.0f);
    auto& foe = widget<UISliderBlood>();
    // A foe goes from 100 to 65, 30 and 0. The hit that brings it to 0 returns false, and a new
    // foe with this round's level takes its place.
    if (!foe.hurtBlood(35)) foe.init(round + 1, 100, 100, 0);
    widget<UINumber>().init(round % 2 ? "321" : "123");
    widget<UITextAdd>().init(1280 * (round + 1), ResultType::Coin, 0);
    widget<UITextAddString>().init("跳过障碍 Jump! 收集金币");
    // With false as the last argument a running countdown keeps its end, so 90 seconds last for
    // about thirty rounds.
    widget<UITimer>().init({}, {}, engine::DateTime::now().plusSeconds(90), TypeTimer::Minuts_Seconds, false);
    widget<UILevelStar>().init(round % 6, 4);
    widget<UIPositionPoint>().init(round % 5, 5);
    widget<UIMaskHide>().init(round % 2 == 0);
    widget<FlyLabel>().playFly();
    auto& ribbon = widget<MeshImageCurve>();
    ribbon.ShowEffect(ribbon.object().parent()->child("Target"), {});
    fly();
    move(round % 2 == 0);
}

// Even rounds bring the animations in, odd ones take them out.
void WidgetGallery::move(bool isComing) {
    for (KVAnimation* anima : cells->getAllBelow<KVAnimation>(true)) {
        // Puts the animation back first, as the round before has left it at the other end or still
        // under way.
        anima->reset();
        if (isComing)
            anima->startIntro(true);
        else
            anima->startOutro();
    }
    auto& bar = widget<KVPbBarSprite>();
    auto& text = widget<KVTextSlideIn>();
    auto& wheel = widget<KVRotateGUI>();
    if (isComing) {
        bar.showByTime(1.5f, 0, 1);
        text.startIntro();
        wheel.setEnabled(false);
        wheel.setEnabled(true); // spins anew
    } else {
        bar.hideByTime(1.5f, 1, 0);
        text.startOutro();
        wheel.RotateToAtLeastRound(90, 400);
    }
}

// Each call clones the template below the path's object and sends the clone along a curve of its
// own.
void WidgetGallery::fly() {
    const auto& path = widget<BezierPath>();
    SceneObject& flying = engine::clone(*engine::resources::loadTemplate("UI/PathDefault"), &path.object());
    flying.setSize({56, 56});
    auto& bezier = flying.add<Bezier>();
    bezier.m_duration = 1.5f;
    // Three control points are read below, so the path has to be built before the first round
    // starts.
    const auto place = [&](size_t i) { return path.m_pathControlList[i]->localPosition(); };
    bezier.initWithVec3(place(0), place(1), place(2));
}

}
