/*
 * Registers the names of three enums; each list keeps the order of its declaration.
 */
#include "game/hud/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(GameModel, None, 冒险模式, 回合模式, 经典模式, Boss模式, PK模式)
DESCRIBE_ENUM(PushPageType, Normal, Resurrect)
DESCRIBE_ENUM(PushTypes, Random, Role, Skin, Pet, Rider, RoleGift, PetGift, RiderGift, Prop, Equip, Backpack,
              Hat, Ship, Mech)

}
