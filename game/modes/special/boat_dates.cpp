/*
 * Describes the fields of boat seats and boat levels to the engine.
 */
#include "game/modes/special/boat_dates.h"

namespace game {

DESCRIBE(BoatPoses, void, FIELDS(Pos_Player_I, Pos_Player_II, Pos_Player_III))
DESCRIBE(BoatDates, Component, FIELDS(boatPoses))
DESCRIBE(LevelDates, void, FIELDS(Price, GoldAdd, IntegrationAdd, BoatMod))

}
