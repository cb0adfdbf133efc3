#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <memory>

namespace game {

class IPayData;
enum class DealReason : int32_t;

// The deal of the world's app stores. It takes the price; the caller applies what was bought when it hears
// true.
class GPChargeManager : public Component {
    DESCRIBED(GPChargeManager)
public:
    static void GpitemCharge(DealReason reason, const std::shared_ptr<IPayData>& payData, int32_t isBuyItem,
                             int32_t itemIdFor, int32_t consumePath, const CallBack_Void_B& callback,
                             int32_t logpageid);
    // As the GameHelper's, which differ at home only.
    static void CostNullCallback(int32_t itemId, int32_t requestCount);
    static int32_t GetrequestCountByCha(int32_t type, int32_t D_Value);
    static void initData() {}

protected:
    void onWake() override;
};

}
