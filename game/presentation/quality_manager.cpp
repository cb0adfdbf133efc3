/*
 * Makes the fields and methods of the texture limit and the quality component known by name.
 */
#include "game/presentation/quality_manager.h"

#include "engine/render/texture.h"

namespace game {

DESCRIBE(Texture2DSizeModifier, void, FIELDS(texture, maxSize) METHODS(CompressTexture))
DESCRIBE(QualityManager, Component, FIELDS(isLowTest, modifyTextures) METHODS(setQuality, SetLowQuality))

}
