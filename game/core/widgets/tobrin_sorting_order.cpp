/*
 * Writes sortingOrder to the object's renderers, from onWake with autoPlay or by a direct call,
 * and then disables the component. The value sits on the renderer and not on its material, so
 * objects that share the material keep their order.
 */
#include "game/core/widgets/tobrin_sorting_order.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/describe.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(TobrinSortingOrder, Component, FIELDS(sortingOrder, autoPlay) METHODS(SetSortingOrder, GetOrder))

void TobrinSortingOrder::SetSortingOrder() {
    for (engine::Renderer* renderer : object().getAll<engine::Renderer>())
        renderer->sortingOrder = sortingOrder;
    setEnabled(false);
}

void TobrinSortingOrder::GetOrder() {
    for (const engine::Renderer* renderer : object().getAll<engine::Renderer>())
        TobrinLog::Log("当前序列", renderer->sortingOrder);
}

void TobrinSortingOrder::onWake() {
    if (autoPlay) SetSortingOrder();
}

}
