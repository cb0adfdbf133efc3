#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Places of the interstitials that come at every second opening of a screen.
enum class IosThirdADType : int32_t { home键, 主界面, 暂停界面, 死亡复活界面, 机甲界面, 宠物界面 };
ENUM_NAMES(IosThirdADType)

}
