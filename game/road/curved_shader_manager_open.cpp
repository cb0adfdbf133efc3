/*
 * Gives the bending methods bodies that only pass their own name to engine::notBuilt. No argument
 * is read, so a call leaves the curve records and the materials as they were.
 */
#include "game/road/curved_shader_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CurvedShaderManager::SetCurved(const ObstacleComponentCurvedVO&) { engine::notBuilt("CurvedShaderManager::SetCurved"); }
void CurvedShaderManager::InitCurved() { engine::notBuilt("CurvedShaderManager::InitCurved"); }
void CurvedShaderManager::UpdateCurved(float) { engine::notBuilt("CurvedShaderManager::UpdateCurved"); }
void CurvedShaderManager::SetMaterialShader(float, Vector4) { engine::notBuilt("CurvedShaderManager::SetMaterialShader"); }
// Waking does not store instance; Instance() fills it by path on first use.
void CurvedShaderManager::onWake() { engine::notBuilt("CurvedShaderManager::onWake"); }
void CurvedShaderManager::onFrame() { engine::notBuilt("CurvedShaderManager::onFrame"); }

}
