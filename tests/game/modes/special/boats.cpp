/*
 * Tests three parts by themselves, without a run: the reading of swipes, a row of models shown one
 * at a time, and the animations of somebody in the boat. Made supplies the first two with a scene
 * object, while the third comes from the boat's template. Time passes only through
 * engine::frame::advance, in steps of 0.02 seconds, so each test decides when input and animations
 * are worked on.
 */
#include "game/modes/special/humans_anims.h"
#include "game/modes/special/model_show.h"
#include "game/modes/special/scroll.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;
using engine::TouchPhase;

namespace {

// Holds a component on an object of its own and destroys both at the end of the scope. The object
// has to be declared first, since members are initialised in that order and the component is added
// to it.
template <class T> struct Made {
    SceneObject& object = SceneObject::create("Made");
    T& it = object.add<T>();
    ~Made() { engine::destroyNow(&object); }
};

}

TEST(Scroll, ReadsEachSwipeOnce) {
    // A swipe counts from 15 on, not at 14, and its longer axis decides. Equal axes go to the
    // vertical: {-40, 40} gives 2, but {-40, 30} gives 1.
    const struct {
        Vector2 way;
        int32_t result;
    } swipes[] = {{{-15, 0}, 1},  {{-14, 0}, 0}, {{15, 3}, -1},  {{2, 15}, 2},
                  {{0, -15}, -2}, {{0, 14}, 0},  {{-40, 40}, 2}, {{-40, 30}, 1}};
    Made<Scroll> scroll;
    const auto read = [&](TouchPhase phase, Vector2 place) {
        engine::input::feedTouch(0, phase, place);
        engine::frame::advance(0.02f);
        return scroll.it.GetScrollResult();
    };
    for (const auto& [way, result] : swipes) {
        SCOPED_TRACE(engine::str(way.x, ' ', way.y));
        const Vector2 start{300, 600};
        engine::frame::advance(0.02f);
        EXPECT_EQ(scroll.it.GetScrollResult(), 0);
        EXPECT_EQ(read(TouchPhase::Begin, start), 0);
        EXPECT_EQ(read(TouchPhase::Move, start + way), result);
        if (result != 0) {
            // The same touch moves on to three times the distance and still gives nothing more:
            // one result for one touch.
            EXPECT_EQ(read(TouchPhase::Move, start + way * 3), 0);
        }
        read(TouchPhase::End, start + way);
        // A frame after the end of the touch, so that the next swipe starts with none.
        engine::frame::advance(0.02f);
    }
}

TEST(TurningModel, GoesRound) {
    Made<ModelShow> show;
    for (int i = 0; i < 3; ++i) {
        SceneObject& model = SceneObject::create(engine::str(i), &show.object);
        // The part starts inactive, so a model counts as shown only if its children were switched
        // on with it.
        SceneObject::create("part", &model).setActive(false);
        show.it.Models.emplace_back(&model);
    }
    const auto shown = [&] {
        // Joins the names of whatever is visible, so comparing with one name also proves that the
        // others are hidden.
        std::string names;
        for (const auto& model : show.it.Models)
            if (model->activeSelf() && model->child("part")->activeSelf()) names += model->name();
        return names;
    };
    // Back from the first model leads to the last, and forward from there to the first again.
    show.it.PreBtn();
    EXPECT_EQ(shown(), "2");
    show.it.NextBtn();
    EXPECT_EQ(shown(), "0");
    // The indices end at 2; asking for 3 has to leave the first model visible.
    show.it.Show(3);
    EXPECT_EQ(shown(), "0");
}

TEST(HumansAnims, DoesWhatIsAskedAndThenAsItLikes) {
    engine::random::seed(3);
    SceneObject& boat = clone(*engine::resources::loadTemplate("Players/Boat"));
    HumansAnims& somebody = *boat.getBelow<HumansAnims>();
    const auto after = [&](float seconds) {
        for (float time = 0; time < seconds; time += 0.02f) engine::frame::advance(0.02f);
        return somebody.PlayID;
    };
    EXPECT_EQ(after(0.1f), 1);
    const float idle = somebody.Anim.Idle_01->length;
    // The change is due between 1.8 and 2.1 lengths of the idle clip, so the first check still
    // finds 1 and the next finds another number from 2 to 4.
    EXPECT_EQ(after(idle * 1.8f), 1);
    const int32_t other = after(idle * 0.3f);
    EXPECT_GE(other, 2);
    EXPECT_LE(other, 4);
    // Set from outside, the number holds while its clip plays and falls back to 1 after the clip's
    // length.
    somebody.PlayID = 11;
    EXPECT_EQ(after(0.1f), 11);
    EXPECT_TRUE(somebody.Self->isPlaying(somebody.Anim.Jump->name()));
    EXPECT_EQ(after(somebody.Anim.Jump->length), 1);
    engine::destroyNow(&boat);
}
