/*
 * Gives these CharacterControl methods bodies that pass their own qualified name to
 * engine::notBuilt and touch nothing else of the runner. No argument is read, which is why the
 * parameters stay unnamed. Methods with a result then return a value-initialised one. As no state
 * is kept between calls, none of them depends on another having run first.
 */
#include "game/run/character_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The pointer comes by value, so the call holds its own share of the BuffPropInfo until it
// returns. It is not dereferenced, so an empty one does no harm here.
void CharacterControl::onGotBuffProp(std::shared_ptr<BuffPropInfo>) { engine::notBuilt("CharacterControl::onGotBuffProp"); }
void CharacterControl::getObstacleHeight() { engine::notBuilt("CharacterControl::getObstacleHeight"); }
void CharacterControl::useBuffProp() { engine::notBuilt("CharacterControl::useBuffProp"); }
void CharacterControl::useBombBuffProp() { engine::notBuilt("CharacterControl::useBombBuffProp"); }
void CharacterControl::SetBuffProp() { engine::notBuilt("CharacterControl::SetBuffProp"); }
// Takes the record by const reference, unlike onGotBuffProp, so a caller that holds a shared_ptr
// must know it isn't empty before dereferencing it for this call.
void CharacterControl::onHited(const BuffPropInfo&) { engine::notBuilt("CharacterControl::onHited"); }
void CharacterControl::onTriggeredByBanana(const BuffPropInfo&) { engine::notBuilt("CharacterControl::onTriggeredByBanana"); }
void CharacterControl::onTriggeredByBigPop(const BuffPropInfo&) { engine::notBuilt("CharacterControl::onTriggeredByBigPop"); }
void CharacterControl::onHitedBySeekerBomb(const BuffPropInfo&) { engine::notBuilt("CharacterControl::onHitedBySeekerBomb"); }
void CharacterControl::onHitedByUFO(const BuffPropInfo&) { engine::notBuilt("CharacterControl::onHitedByUFO"); }
void CharacterControl::onUFOBuffOver() { engine::notBuilt("CharacterControl::onUFOBuffOver"); }
void CharacterControl::onMarkedBySeekerBomb() { engine::notBuilt("CharacterControl::onMarkedBySeekerBomb"); }
void CharacterControl::hitedOver() { engine::notBuilt("CharacterControl::hitedOver"); }
void CharacterControl::showSpeedupParticle(float) { engine::notBuilt("CharacterControl::showSpeedupParticle"); }
// A separate method from showSpeedupParticle(float), as C++ names are case-sensitive. A float
// passed here by mistake still compiles: 0.5f turns into true.
void CharacterControl::ShowSpeedUpParticle(bool) { engine::notBuilt("CharacterControl::ShowSpeedUpParticle"); }
void CharacterControl::StopSpeedParticle() { engine::notBuilt("CharacterControl::StopSpeedParticle"); }
void CharacterControl::ShowNewSpeedParticle(bool, float) { engine::notBuilt("CharacterControl::ShowNewSpeedParticle"); }
void CharacterControl::PlayEffect(Ref<SceneObject>) { engine::notBuilt("CharacterControl::PlayEffect"); }
// Without a co_ keyword in the body this is a plain function: the report is made at the call
// itself, not at a first step of the Routine.
Routine CharacterControl::doOnGotBuffProp() { engine::notBuilt("CharacterControl::doOnGotBuffProp"); return {}; }
Routine CharacterControl::doSpeedupParticle(float) { engine::notBuilt("CharacterControl::doSpeedupParticle"); return {}; }
Routine CharacterControl::ShowParticle(bool, float) { engine::notBuilt("CharacterControl::ShowParticle"); return {}; }
void CharacterControl::UpdateEnemyTouch() { engine::notBuilt("CharacterControl::UpdateEnemyTouch"); }
void CharacterControl::UpdateEnemyMouse() { engine::notBuilt("CharacterControl::UpdateEnemyMouse"); }
void CharacterControl::FingerSlideLogic(Vector2) { engine::notBuilt("CharacterControl::FingerSlideLogic"); }
// The Vector3 reference is left unwritten, so a caller must give it a value beforehand if it reads
// it afterwards.
Ref<SceneObject> CharacterControl::GetSlideEnemy(Vector2, Vector3&) const { engine::notBuilt("CharacterControl::GetSlideEnemy"); return {}; }
void CharacterControl::SlideEnemyLogic(Ref<SceneObject>, Vector2, Vector3) { engine::notBuilt("CharacterControl::SlideEnemyLogic"); }
void CharacterControl::OnEnemyHurt(Ref<SceneObject>, Vector2, Vector3, bool) { engine::notBuilt("CharacterControl::OnEnemyHurt"); }
void CharacterControl::ShowEnemyHurtEffect(Vector3, Vector2) { engine::notBuilt("CharacterControl::ShowEnemyHurtEffect"); }
// For a bool, {} is false, so the answer doesn't vary from hit to hit.
bool CharacterControl::isCrit() const { engine::notBuilt("CharacterControl::isCrit"); return {}; }
void CharacterControl::ShowSlideEffect() { engine::notBuilt("CharacterControl::ShowSlideEffect"); }
void CharacterControl::HideSlideEffect() { engine::notBuilt("CharacterControl::HideSlideEffect"); }
void CharacterControl::UpdateSlidePosition(Vector3) { engine::notBuilt("CharacterControl::UpdateSlidePosition"); }
Routine CharacterControl::ShowSlideEffectCoroutine() { engine::notBuilt("CharacterControl::ShowSlideEffectCoroutine"); return {}; }
void CharacterControl::onTriggerEnter(engine::Collider&) { engine::notBuilt("CharacterControl::onTriggerEnter"); }
void CharacterControl::onTriggerExit(engine::Collider&) { engine::notBuilt("CharacterControl::onTriggerExit"); }

}
