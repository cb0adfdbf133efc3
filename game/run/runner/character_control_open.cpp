#include "game/run/runner/character_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CharacterControl::useBombBuffProp() { engine::notBuilt("CharacterControl::useBombBuffProp"); }
void CharacterControl::onMarkedBySeekerBomb() { engine::notBuilt("CharacterControl::onMarkedBySeekerBomb"); }
void CharacterControl::UpdateEnemyTouch() { engine::notBuilt("CharacterControl::UpdateEnemyTouch"); }
void CharacterControl::UpdateEnemyMouse() { engine::notBuilt("CharacterControl::UpdateEnemyMouse"); }
void CharacterControl::FingerSlideLogic(Vector2) { engine::notBuilt("CharacterControl::FingerSlideLogic"); }
Ref<SceneObject> CharacterControl::GetSlideEnemy(Vector2, Vector3&) const { engine::notBuilt("CharacterControl::GetSlideEnemy"); return {}; }
void CharacterControl::SlideEnemyLogic(Ref<SceneObject>, Vector2, Vector3) { engine::notBuilt("CharacterControl::SlideEnemyLogic"); }
void CharacterControl::OnEnemyHurt(Ref<SceneObject>, Vector2, Vector3, bool) { engine::notBuilt("CharacterControl::OnEnemyHurt"); }
void CharacterControl::ShowEnemyHurtEffect(Vector3, Vector2) { engine::notBuilt("CharacterControl::ShowEnemyHurtEffect"); }
bool CharacterControl::isCrit() const { engine::notBuilt("CharacterControl::isCrit"); return {}; }
void CharacterControl::ShowSlideEffect() { engine::notBuilt("CharacterControl::ShowSlideEffect"); }
void CharacterControl::HideSlideEffect() { engine::notBuilt("CharacterControl::HideSlideEffect"); }
void CharacterControl::UpdateSlidePosition(Vector3) { engine::notBuilt("CharacterControl::UpdateSlidePosition"); }
Routine CharacterControl::ShowSlideEffectCoroutine() { engine::notBuilt("CharacterControl::ShowSlideEffectCoroutine"); return {}; }
void CharacterControl::TouchMechanism(SceneObject&) { engine::notBuilt("Mechanism"); }
void CharacterControl::ThrowProp(const BuffPropInfo&) { engine::notBuilt("CharacterManager"); }

}
