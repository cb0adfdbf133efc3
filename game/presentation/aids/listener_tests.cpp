/*
 * Two aids that write events to the log: one reports a flat contact and hides its object, the
 * other reports count and level changes of items for as long as it is switched on.
 */
#include "game/presentation/aids/listener_tests.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/polygon_collider_2d.h"

namespace game {

DESCRIBE(Testbox2d, Component, FIELDS(m_object) METHODS(onTriggerEnter2D))
DESCRIBE(testEnable, Component)

void Testbox2d::onTriggerEnter2D(engine::PolygonCollider2D*) {
    engine::logGame("collier2D");
    m_object->setActive(false);
}

static void Tell(const char* what, int32_t id) {
    const auto item = ItemManager::instance->GetItem(id);
    // An id without an item is told as level 0.
    engine::logInfo(engine::str(what, " of item ", id, ", level ", item ? item->Level() : 0));
}

void testEnable::onCount(int32_t id) {
    Tell("count", id);
}

void testEnable::onLevel(int32_t id) {
    Tell("level", id);
}

void testEnable::onEnabled() {
    engine::logInfo(object().name());
    // Object and method together name the listener, so onDisabled must give the same pairs. Left
    // in, they would still be called while this is off, or after it is gone.
    GameHelper::addListenerCount({this, &testEnable::onCount});
    GameHelper::addListenerLevel({this, &testEnable::onLevel});
}

void testEnable::onDisabled() {
    GameHelper::removeListenerCount({this, &testEnable::onCount});
    GameHelper::removeListenerLevel({this, &testEnable::onLevel});
}

}
