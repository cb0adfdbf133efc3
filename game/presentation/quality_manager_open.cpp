/*
 * Answers each call on the two quality types by reporting its name through engine::notBuilt, and
 * leaves textures, settings and fields alone.
 */
#include "game/presentation/quality_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Texture2DSizeModifier::CompressTexture() { engine::notBuilt("Texture2DSizeModifier::CompressTexture"); }
void QualityManager::setQuality(int32_t) { engine::notBuilt("QualityManager::setQuality"); }
void QualityManager::SetLowQuality() { engine::notBuilt("QualityManager::SetLowQuality"); }
void QualityManager::onWake() { engine::notBuilt("QualityManager::onWake"); }

}
