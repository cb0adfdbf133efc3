/*
 * Runs the inherited obstacle check during a run, while the rival's isBuffProp is false.
 */
#include "game/modes/prop_race/box_finder.h"

#include "game/run/rules/master.h"
#include "game/run/runner/character_control.h"

namespace game {

DESCRIBE(BoxFinder, NPCRoadChecker)

void BoxFinder::onFrame() {
    if (Master::IsGameRun() && npcCtrl && !npcCtrl->isBuffProp) checkRoadObstacle();
}

}
