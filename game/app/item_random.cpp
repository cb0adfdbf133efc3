/*
 * Registers id and probability as the described fields of ItemRandom.
 */
#include "game/app/item_random.h"

namespace game {

DESCRIBE(ItemRandom, void, FIELDS(id, probability))

}
