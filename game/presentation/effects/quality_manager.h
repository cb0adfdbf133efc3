#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

namespace engine {
class Texture;
}

namespace game {

struct Texture2DSizeModifier {
    DESCRIBED(Texture2DSizeModifier)
    std::shared_ptr<engine::Texture> texture;
    TextureSizeType maxSize{}; // 0: as it is

    void CompressTexture();
};

// Decides once, at the start, what the device is good for.
class QualityManager : public Component {
    DESCRIBED(QualityManager)
public:
    static inline bool isLow = false;
    static inline bool isResourceLow = false; // only the lighter road content

    bool isLowTest = false;
    std::vector<Texture2DSizeModifier> modifyTextures; // shrunk on weak devices

    void setQuality(int32_t ql);
    void SetLowQuality();

protected:
    void onWake() override;
};

}
