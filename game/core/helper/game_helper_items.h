#pragma once

#include "game/core/types.h"
#include "game/core/values/callbacks.h"

namespace engine {
class Text;
template <class T> class Ref;
}

namespace game {

// Who wants to know when the player has more or fewer of an item, or another level of it. Adding a known
// callback again changes nothing.
namespace GameHelper {

void initListener();
void addListenerLevel(const CallBack_Void_I& callback);
void removeListenerLevel(const CallBack_Void_I& callback);
void addListenerCount(const CallBack_Void_I& callback);
void removeListenerCount(const CallBack_Void_I& callback);
void dispatcherListenerLevel(int32_t itemID);
void dispatherListenerCount(int32_t itemID);

// The label shows from now on how many there are.
void addItemListener(ItemIDCustom id, const engine::Ref<engine::Text>& label);
void addItemListener(ItemID id, const engine::Ref<engine::Text>& label);
void addItemListener(int32_t id, const engine::Ref<engine::Text>& label);

}

}
