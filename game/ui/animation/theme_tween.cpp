/*
 * Registers ThemeTween under its base, without fields of its own.
 */
#include "game/ui/animation/theme_tween.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(ThemeTween, engine::TweenAnimation)

}
