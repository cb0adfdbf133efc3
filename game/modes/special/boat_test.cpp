/*
 * Puts a developer's test object into the scene and draws its controls. The entry in
 * DeveloperScreens makes the object with a Scroll and a BoatTest on it; onFrame reads swipes from
 * that Scroll, and onGui acts on whatever ModelShow and HumansAnims components the scene holds at
 * that moment.
 */
#include "game/modes/special/boat_test.h"

#include "game/modes/special/humans_anims.h"
#include "game/modes/special/model_show.h"
#include "game/modes/special/scroll.h"
#include "game/run/player/player_control.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/ui/gui.h"

namespace game {

DESCRIBE(BoatTest, Component, FIELDS(swipe))

// Comes and goes with its button; in a run with a boat beside the runner.
static const DeveloperScreens::Entry boatTestScreen("BoatTest", [] {
    // The object itself is the switch: if one is found, this press removes it and makes nothing
    // new.
    if (const auto shown = SceneObject::findComponent<BoatTest>()) return engine::destroy(&shown->object());
    SceneObject& test = SceneObject::create("BoatTest");
    test.add<Scroll>();
    test.add<BoatTest>();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Without a player the test stays unparented and gets no boat of its own.
    if (!player) return;
    test.setParent(&player->object(), false);
    clone(*engine::resources::loadTemplate("Players/Boat"), &test).setLocalPosition({-2.6f, 0.4f, 3});
});

void BoatTest::onFrame() {
    // A result of 0 is passed over, so the label keeps showing the last swipe.
    if (const int32_t result = object().get<Scroll>()->GetScrollResult()) swipe = result;
}

void BoatTest::onGui() {
    engine::gui::stackFrom({20, 260});
    engine::gui::label(engine::str("swipe ", swipe));
    for (ModelShow* models : SceneObject::findComponents<ModelShow>()) {
        engine::gui::beginRow();
        if (engine::gui::button("<")) models->PreBtn();
        engine::gui::label(engine::str(models->object().name(), ' ', models->ID));
        if (engine::gui::button(">")) models->NextBtn();
        engine::gui::endRow();
    }
    engine::gui::beginRow();
    // These are ids from the table of HumansAnims: 1 to 4 are idles, 11 is the jump. A press sets
    // them for all figures at once.
    for (const int32_t act : {1, 2, 3, 4, 11})
        if (engine::gui::button(engine::str(act)))
            for (HumansAnims* somebody : SceneObject::findComponents<HumansAnims>()) somebody->PlayID = act;
    engine::gui::endRow();
}

}
