/*
 * These BaseBuffProp methods report their names to engine::notBuilt and leave the box as it is.
 * Serialize then returns a null pointer instead of a record, so its result can't be dereferenced
 * unchecked.
 */
#include "game/run/props/base_buff_prop.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

std::shared_ptr<BuffPropInfo> BaseBuffProp::Serialize() const { engine::notBuilt("BaseBuffProp::Serialize"); return {}; }
void BaseBuffProp::DeSerialize(const BuffPropInfo&) { engine::notBuilt("BaseBuffProp::DeSerialize"); }
void BaseBuffProp::activeThis(bool, bool) { engine::notBuilt("BaseBuffProp::activeThis"); }
void BaseBuffProp::onEnabled() { engine::notBuilt("BaseBuffProp::onEnabled"); }
void BaseBuffProp::onFrame() { engine::notBuilt("BaseBuffProp::onFrame"); }
void BaseBuffProp::onTriggerEnter(engine::Collider&) { engine::notBuilt("BaseBuffProp::onTriggerEnter"); }

}
