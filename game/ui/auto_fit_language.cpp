/*
 * Registers AutoFitLanguage with its two lists and three callable methods.
 */
#include "game/ui/auto_fit_language.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(AutoFitLanguage, Component,
         FIELDS(antoFitLanguage, autoFitSprite) METHODS(SetLan, SetautoFitLanguage, OnReplaceAllText))

}
