/*
 * Takes the AutoSort from its parent when it wakes and has it arrange its children anew whenever
 * this object is switched on or off.
 */
#include "game/ui/panels/ui_sort_item.h"

#include "game/ui/panels/auto_sort.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UISortItem, Component, FIELDS(sort))

void UISortItem::onWake() {
    if (const SceneObject* parent = object().parent()) sort = parent->get<AutoSort>();
}

void UISortItem::adapt() {
    if (sort) sort->GOPositionAdaption();
}

}
