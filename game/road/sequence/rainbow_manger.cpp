#include "game/road/sequence/rainbow_manger.h"

namespace game {

DESCRIBE(RainbowManger, Component,
         FIELDS(RainbowRoadID, GoldLevels, isInRainbow, openSpc)
             METHODS(EnterRainbowRoad, ExitRainbowRoad, ShowWhiteFlash, GetGoldLevelMapConfig))

void RainbowManger::onWake() {
    instance = this;
    isInRainbow = false;
}

}
