/*
 * Names the delegate types for callbacks that pass between parts of the game, so that both sides
 * agree on one signature. The short names spell out result and parameters, as in CallBack_Void_BII
 * for a bool and two int32_t. Classes are only declared here, since the signatures use them as
 * pointers.
 */
#pragma once

#include "engine/base/delegate.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
// Passed by value, which works without the enumerators because the underlying type is fixed. It
// has to match the full definition.
enum class Language : int32_t;
}

namespace game {

class IPayData;

using CallBack_Void = engine::Delegate<void()>;
using CallBack_I_Void = engine::Delegate<int32_t()>;
using CallBack_Void_B = engine::Delegate<void(bool param)>;
using CallBack_Void_BII = engine::Delegate<void(bool param1, int32_t param2, int32_t param3)>;
using CallBack_Void_S = engine::Delegate<void(const std::string& param)>;
using CallBack_Void_I = engine::Delegate<void(int32_t i)>;
using CallBack_Bool_V = engine::Delegate<bool()>;

using Callback_B_IPayData = engine::Delegate<bool(IPayData* data)>;
using Callback_I_ListString = engine::Delegate<int32_t(const std::vector<std::string>& ls)>;
using Callback_V_III = engine::Delegate<void(int32_t itemID, int32_t oldLevel, int32_t newLevel)>;
using Callback_SceneObject_V = engine::Delegate<engine::SceneObject*()>; // makes one

using judgeLanType = engine::Delegate<bool(engine::Language templan)>;
using isHasADS = engine::Delegate<bool(int32_t pos)>;
using SendUseLog = engine::Delegate<void(int32_t item, int32_t count, int32_t page, int32_t objectItem,
                                         int32_t leftCount, int32_t levelId)>;
using PlayVideoDelegate =
    engine::Delegate<void(int32_t _pos, int32_t _itemId, int32_t _itemCount, const CallBack_Void_B& _callBack,
                          const CallBack_Void& _AdCall)>;

}
