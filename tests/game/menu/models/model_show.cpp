/*
 * Checks the panel that shows an item's model, with or without a pet as the second one, in a room
 * that can change. The tests act on the one live panel, so the static Show or ShowBackground has
 * to come before panel() is used. After init they run 0.1 s of frames before they ask m_model0 or
 * m_model1 for a model. Scale and background picture are read at once, with no frame between.
 */
#include "game/core/tables/item.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/menu/models/item_figure.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/animation/clip_player.h"
#include "engine/render/particles.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

using namespace game;

namespace {

struct ModelShow : ModelsTest {
    static UIModelShow& panel() { return *UIModelShow::instance; }
    static Vector3 placeOf(const Ref<UIModelHelper>& model) { return model->object().localPosition(); }
};

}

TEST_F(ModelShow, PutsEachKindInItsPlace) {
    UIModelShow::Show();
    // The cases share one panel and run in this order, so each also proves that the last offset is
    // gone: 33 must stand at zero again after 851. A pet of 0 means none, and m_model1 must then
    // be empty even right after the case with pet 32.
    struct {
        int32_t item, pet;
        Vector3 place;
    } const cases[] = {
        {101, 0, {}}, {101, 32, panel().m_offset0}, {851, 0, panel().m_offsetEquipment}, {33, 0, {}}};
    for (const auto& c : cases) {
        panel().init(item(c.item), c.pet ? item(c.pet) : nullptr);
        seconds(0.1f);
        EXPECT_EQ(placeOf(panel().m_model0), c.place) << c.item;
        EXPECT_EQ(panel().m_model1->getModel() != nullptr, c.pet != 0) << c.item;
    }
    EXPECT_TRUE(panel().m_model0->getModel());
    panel().HideModel();
    EXPECT_EQ(panel().m_model0->object().localScale(), Vector3());
    // No frame runs after this call, so init itself must undo the zero scale left by HideModel.
    panel().init(item(102));
    EXPECT_EQ(panel().m_model0->object().localScale(), Vector3::one());
    panel().init(nullptr);
    seconds(0.1f);
    EXPECT_FALSE(panel().m_model0->getModel());
}

TEST_F(ModelShow, ChangesRoomsAndSaysWhen) {
    int first = 0, second = 0;
    UIModelShow::ShowBackground("pet", {[&] { ++first; }});
    EXPECT_EQ(panel().m_imageBackground->sprite, panel().m_backgroundPet);
    // This comes before any frame has passed, so the pet room's callback is dropped for good and
    // only this one runs.
    UIModelShow::ShowBackground("equipment", {[&] { ++second; }});
    seconds(1);
    EXPECT_EQ(first, 0) << "it was never there";
    EXPECT_EQ(second, 1);
    EXPECT_EQ(panel().m_transformStand->localPosition(), panel().m_vec3ToEquipment);
    UIModelShow::ShowBackground("Wing");
    EXPECT_EQ(panel().m_imageBackground->sprite, panel().m_backgroundEquipment) << "the room stays";
    UIModelShow::ShowBackground("role");
    EXPECT_EQ(panel().m_imageBackground->sprite, panel().m_backgroundRole);
    EXPECT_EQ(panel().m_transformStand->localPosition(), panel().m_vec3Role) << "at once";
    seconds(1);
    EXPECT_EQ(panel().m_transformStand->localPosition(), panel().m_vec3Role);
}

TEST_F(ModelShow, ShowsTheItemThatWasAskedForTwice) {
    UIModelShow::Show();
    panel().init(item(101));
    seconds(0.1f);
    const Ref<SceneObject> old = panel().m_model0->getModel();
    panel().init(item(102));
    // Two requests for 102 within one frame must still end in a model, and the model of 101 must
    // be destroyed. A Ref reads false once its object is gone, which the check of old relies on.
    panel().init(item(102));
    seconds(0.1f);
    ASSERT_TRUE(panel().m_model0->getModel());
    EXPECT_NE(panel().m_model0->getModel(), old);
    EXPECT_FALSE(old);
    const Ref<SceneObject> model = panel().m_model0->getModel();
    panel().init(item(102));
    seconds(0.1f);
    EXPECT_EQ(panel().m_model0->getModel(), model) << "the same one goes on";
}

TEST_F(ModelShow, OpensABoxAndClosesItAgain) {
    UIModelShow::Show();
    panel().init(item(120));
    seconds(0.1f);
    const Ref<SceneObject> box = panel().m_model0->getModel();
    ASSERT_TRUE(box);
    const engine::ParticleSystem& sparks = *box->getBelow<engine::ParticleSystem>(true);
    EXPECT_FALSE(sparks.object().activeSelf());
    int opened = 0;
    panel().PlayTreasureAnimation({[&] { ++opened; }});
    EXPECT_TRUE(sparks.object().activeSelf());
    // The callback marks the end of the opening: not yet after 0.6 s, exactly once by 2.6 s.
    seconds(0.6f);
    EXPECT_EQ(opened, 0);
    seconds(2);
    EXPECT_EQ(opened, 1);
    EXPECT_FALSE(sparks.object().activeSelf());
    EXPECT_FALSE(box->getBelow<engine::ClipPlayer>()->isPlaying());
}

TEST_F(ModelShow, AFriendIsGladOnceAndThenCalm) {
    UIModelShow::Show();
    panel().init(CompanionManager::instance().getCompanionByIndex(1)->Iitem());
    const auto clips = panel().m_figure->object().getBelow<engine::ClipPlayer>();
    ASSERT_TRUE(clips);
    for (int i = 0; i < 2; ++i) { // unlocked, then upgraded
        panel().playUpgradeAnimation();
        seconds(0.1f);
        EXPECT_TRUE(clips->isPlaying("Happy"));
        seconds(clips->state("Happy").length() + 0.1f);
        EXPECT_FALSE(clips->isPlaying("Happy"));
        EXPECT_TRUE(clips->isPlaying("Idle"));
        // By the end of this wait more than one length of Idle has passed, so it can only still be
        // playing if it loops.
        seconds(clips->state("Idle").length() + 0.1f);
        EXPECT_TRUE(clips->isPlaying("Idle")) << "it breathes on";
    }
}
