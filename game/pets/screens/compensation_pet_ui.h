#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// Pets of the first version are taken back, and what they cost is returned.
class CompensationPetUI : public Panel<CompensationPetUI> {
    DESCRIBED(CompensationPetUI)
public:
    static constexpr char c_name[] = "CompensationPetPanel";

    Ref<engine::Text> descriptionLabel, okText;
    int32_t diamondNum = 0, coinNum = 0;

    static void Show(int32_t diamondNum, int32_t coinNum);
    // Pays, once each time it was shown.
    void OnClose();

private:
    void init(int32_t diamonds, int32_t coins);

    bool isPaid = false;
};

}
