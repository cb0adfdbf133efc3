/*
 * Describes the marker's two fields by name; its behaviour is inline in the header.
 */
#include "game/presentation/animation/climp_animator_changer.h"

namespace game {

DESCRIBE(ClimpAnimatorChanger, Component, FIELDS(isClimp, isEnable))

}
