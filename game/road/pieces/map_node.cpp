/*
 * Finds the piece's end marks among its children on waking, and switches on the start's collider
 * on request.
 */
#include "game/road/pieces/map_node.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(MapNode, Component,
         FIELDS(StartPoint, EndPoint, EndPoint2, ThemeID, ID, transitionType, isCurve)
             METHODS(EnableStartPoint))

void MapNode::onWake() {
    StartPoint = object().child("Start");
    EndPoint = object().child("End");
    if (transitionType > 0) EndPoint2 = object().child("End2");
}

void MapNode::EnableStartPoint() {
    // Needs the "Start" child found by onWake; a start without a collider is left alone.
    if (const auto collider = StartPoint->get<engine::Collider>()) collider->setEnabled(true);
}

}
