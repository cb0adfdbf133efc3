#pragma once

#include "game/engine.h"

namespace game {

struct FlyTriggerData;

// Ends of a stretch that nobody flies over.
class FlyTrigger : public Component {
    DESCRIBED(FlyTrigger)
public:
    enum class FlyType : int32_t { 禁止飞行, 恢复飞行 };

    FlyType type = FlyType::禁止飞行;

    std::shared_ptr<FlyTriggerData> Serialize() const;
    // Adds the volume too.
    void Deserialize(const FlyTriggerData& data);

protected:
    void onTriggerEnter(engine::Collider& other) override;
};
ENUM_NAMES(FlyTrigger::FlyType)

}
