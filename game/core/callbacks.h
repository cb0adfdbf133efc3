#pragma once

#include "engine/base/delegate.h"

#include <cstdint>
#include <string>

namespace game {

using CallBack_Void = engine::Delegate<void()>;
using CallBack_I_Void = engine::Delegate<int32_t()>;
using CallBack_Void_B = engine::Delegate<void(bool param)>;
using CallBack_Void_BII = engine::Delegate<void(bool param1, int32_t param2, int32_t param3)>;
using CallBack_Void_S = engine::Delegate<void(const std::string& param)>;

}
