/*
 * Puts single menu widgets on bare scene objects, without the screens around them, and checks how
 * they follow ownership, levels, drags and time. The fixture gives them a common parent, makes
 * items owned and can switch a component off and on. Where a widget needs its references when it
 * wakes, the parent is inactive until they are set. News of an item reaches some widgets when they
 * are enabled again and others through dispatcherListenerLevel, which a case calls itself after
 * own().
 */
#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/types.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/menu/models/model_button.h"
#include "game/menu/models/ui_item_upgrade.h"
#include "game/menu/models/ui_main_move_helper.h"
#include "game/menu/models/ui_mech_waist.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_wing_button.h"
#include "game/menu/models/ui_model_wing_mech.h"
#include "game/menu/models/ui_slider_listener.h"
#include "game/pets/records/pet_manager.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/animation/clip_player.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

struct MenuWidgets : ModelsTest {
    SceneObject& place = SceneObject::create("Place");

    // Every part hangs below place, so switching place off also keeps a part that is added later
    // from waking.
    SceneObject& part(const char* name) {
        SceneObject& object = SceneObject::create(name);
        object.setParent(&place);
        return object;
    }
    static void own(int32_t id, int32_t level = 1) {
        game::ItemManager::instance->AddItem(id, 1);
        game::ItemManager::instance->UpgradeItemTo(id, level);
    }
    // Read from the current hero at each call, so the result changes with him. The cast needs the
    // current record to be a RoleAttr; otherwise the call on it would go through a null pointer.
    static std::shared_ptr<WingConfig> wing() {
        return std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()))
            ->wingConfig();
    }
    // Makes the component go through its enabling once more, which is when the wing button looks
    // at what is owned.
    static void again(Component& component) {
        component.object().setActive(false);
        component.object().setActive(true);
    }
};

}

TEST_F(MenuWidgets, AButtonShowsTheWingsOfWhoHasThem) {
    UIModelWingButton& button = part("Button").add<UIModelWingButton>();
    button.m_modelParent = &place;
    button.m_obejctShow = &part("Mark");
    again(button);
    EXPECT_FALSE(button.m_model);
    EXPECT_FALSE(button.m_obejctShow->activeSelf());
    own(wing()->itemID);
    again(button);
    ASSERT_TRUE(button.m_model);
    EXPECT_TRUE(button.m_obejctShow->activeSelf());
    seconds(0.1f);
    EXPECT_FALSE(button.m_model->getBelow<engine::ClipPlayer>()->isPlaying()) << "it holds still";
    // A reference of its own to the model, so the check doesn't depend on the button's field. It
    // turns false once the model is destroyed, which switching the button off has to cause.
    const Ref<SceneObject> model = button.m_model;
    button.object().setActive(false);
    seconds(0.1f);
    EXPECT_FALSE(model);
}

TEST_F(MenuWidgets, AfterTheWingsComesTheMech) {
    place.setActive(false);
    UIModelWingMech& next = part("Next").add<UIModelWingMech>();
    next.m_modelParent = &place;
    next.m_modelMech = &part("Mech").add<UIModelHelper>();
    next.m_textName = &part("Name").add<engine::Text>();
    std::string ways;
    next.onWings += [&] { ways += 'w'; };
    next.onMech += [&] { ways += 'm'; };
    place.setActive(true);
    EXPECT_EQ(next.m_itemID, wing()->itemID);
    // While the wings aren't owned, the click goes to onWings and the wings' model is on show.
    next.OnClickMapWingMech();
    EXPECT_TRUE(next.m_model);
    own(next.m_itemID);
    // The message about the wings just gained makes the widget move on to the mech, item 1600, and
    // drop the wings' model. The click after it goes to onMech, hence "wm".
    GameHelper::dispatcherListenerLevel(next.m_itemID);
    EXPECT_EQ(next.m_itemID, 1600);
    EXPECT_FALSE(next.m_model);
    seconds(0.1f);
    EXPECT_TRUE(next.m_modelMech->getModel());
    next.OnClickMapWingMech();
    EXPECT_EQ(ways, "wm");
}

TEST_F(MenuWidgets, SuggestsWhatIsWanted) {
    IManager* const families[]{&EquipmentManage::instance(), &PetManager::instance(),
                               &BackpackManager::instance()};
    // After the loops this is the last record of the last family that has one. All others are then
    // made complete, so a single record is left to suggest.
    std::shared_ptr<IPayData> last;
    for (IManager* family : families)
        for (const std::shared_ptr<IPayData>& record : family->IData()) last = record;
    for (IManager* family : families)
        for (const std::shared_ptr<IPayData>& record : family->IData())
            if (record != last)
                own(record->Iitem()->itemId, record->getMaxLevel() * (record->getRebornMaxCount() + 1));
    ModelButton& button = part("Button").add<ModelButton>();
    EXPECT_EQ(button.m_data, last) << "the only one that isn't complete";
    own(last->Iitem()->itemId, last->getMaxLevel() * (last->getRebornMaxCount() + 1));
    GameHelper::dispatcherListenerLevel(last->Iitem()->itemId);
    EXPECT_TRUE(button.m_data) << "any, when all are";
}

TEST_F(MenuWidgets, WhoWasImprovedComesAlong) {
    part("Watch").add<UIItemUpgrade>();
    own(102);
    GameHelper::dispatcherListenerLevel(102);
    EXPECT_EQ(RoleManager::instance().ICurrentID(), 102);
    own(33);
    GameHelper::dispatcherListenerLevel(33);
    EXPECT_EQ(PetManager::instance().ICurrentID(), 33);
    // Item 2 is neither a hero nor a pet, so the message about it must leave the chosen hero as he
    // was.
    GameHelper::dispatcherListenerLevel(2);
    EXPECT_EQ(RoleManager::instance().ICurrentID(), 102);
}

TEST_F(MenuWidgets, ADragTurnsThePage) {
    UISliderListener& area = part("Area").add<UISliderListener>();
    std::string steps;
    area.OnSlideEvent +=
        UISliderHandler::Handler([&steps](bool isPrevious) { steps += isPrevious ? "<" : ">"; });
    engine::Pointer finger;
    // Each drag starts at x = 100. Ends at 90 and 110 are exactly 10 away and do nothing; 89 gives
    // ">" and 111 gives "<". The 450 covered in height play no part.
    for (const float to : {90.0f, 110.0f, 89.0f, 111.0f}) {
        finger.position = {100, 50};
        area.pointerDown(finger);
        finger.position = {to, 500};
        area.pointerUp(finger);
    }
    EXPECT_EQ(steps, "><") << "ten pixels are no drag";
}

TEST_F(MenuWidgets, TwoThingsTakeTurns) {
    place.setActive(false);
    UIMainMoveHelper& turns = part("Turns").add<UIMainMoveHelper>();
    // One thing rests in the middle at x = 0 while the other waits at 100. A rest of 1 s and a
    // move of 0.5 s make a round of 1.5 s.
    turns.m_vec1 = {100, 0, 0};
    turns.m_vec3 = {-100, 0, 0};
    turns.m_FDelay = 1;
    turns.m_FDuration = 0.5f;
    turns.m_transform1 = &part("A");
    turns.m_transform2 = &part("B");
    place.setActive(true);
    const auto x = [](const Ref<SceneObject>& object) { return object->localPosition().x; };
    EXPECT_EQ(x(turns.m_transform2), 0);
    seconds(0.5f);
    EXPECT_EQ(x(turns.m_transform1), 100);
    for (const bool isFirst : {true, false, true}) {
        // The checks fall at 2, 3.5 and 5 s, each in the middle of a rest, so small shifts in time
        // don't matter.
        seconds(1.5f);
        EXPECT_NEAR(x(isFirst ? turns.m_transform1 : turns.m_transform2), 0, 0.01f);
        // The thing that left must already be back at 100, not still at the -100 of m_vec3, so
        // that it comes in from the same side again.
        EXPECT_NEAR(x(isFirst ? turns.m_transform2 : turns.m_transform1), 100, 0.01f) << "waits for its turn";
    }
}

TEST_F(MenuWidgets, TheBeltFollowsTheMechPack) {
    place.setActive(false);
    UIMechWaist& offer = part("Offer").add<UIMechWaist>();
    offer.m_objectMech = &part("Mech");
    offer.m_objectWaist = &part("Belt");
    place.setActive(true);
    EXPECT_TRUE(offer.m_objectMech->activeSelf());
    EXPECT_FALSE(offer.m_objectWaist->activeSelf());
    PackageManager::instance().getPackConfigByItemID(132)->dealSuccess(DealReason::Unlock,
                                                                       1); // the one that is sold
    // The offer isn't switched off and on here: it has to notice the deal by itself within this
    // time.
    seconds(0.1f);
    EXPECT_FALSE(offer.m_objectMech->activeSelf());
    EXPECT_TRUE(offer.m_objectWaist->activeSelf());
}
