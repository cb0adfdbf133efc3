/*
 * Leaves the stroke finder without input or effects, as its methods only report their names to
 * engine::notBuilt. No touch is read, no callback is kept or called and no effect is placed;
 * ShowSlideEffectCoroutine returns an empty Routine.
 */
#include "game/bosses/running/pleb_slide.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebSlide::init(CallBack_Bool_V, CallBack_Void, Ref<engine::Camera>) { engine::notBuilt("PlebSlide::init"); }
void PlebSlide::UpdatePosition(Vector2) { engine::notBuilt("PlebSlide::UpdatePosition"); }
void PlebSlide::ShowEnemyHurtEffect(Vector3, Vector2) { engine::notBuilt("PlebSlide::ShowEnemyHurtEffect"); }
void PlebSlide::UpdateSlidePosition(Vector2) { engine::notBuilt("PlebSlide::UpdateSlidePosition"); }
void PlebSlide::ShowSlideEffect() { engine::notBuilt("PlebSlide::ShowSlideEffect"); }
void PlebSlide::HideSlideEffect() { engine::notBuilt("PlebSlide::HideSlideEffect"); }
Routine PlebSlide::ShowSlideEffectCoroutine() { engine::notBuilt("PlebSlide::ShowSlideEffectCoroutine"); return {}; }
void PlebSlide::onFrame() { engine::notBuilt("PlebSlide::onFrame"); }

}
