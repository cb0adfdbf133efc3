#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;
class RewardItemUI;

// Lets things appear one after the other, each with a jump and a sound. Where they stand is up to their
// layout.
//     reveal->Show(pack->listItemReward());
class RewardReveal : public Component {
    DESCRIBED(RewardReveal)
public:
    std::vector<Ref<RewardItemUI>> cells; // for rewards; the first is copied as often as needed
    float interval = 0.5f, jump = 0.3f;   // seconds from one to the next, and of each jump
    std::string sound;                    // a key of the sound table
    engine::Event<> onShown;              // the last one has been there for an interval

    void Show(const std::vector<std::shared_ptr<Item>>& rewards);
    void Show(std::vector<Ref<SceneObject>> things); // of any other kind
    void Finish();                                   // all at once: the player has seen enough

protected:
    void onDisabled() override;

private:
    Routine reveal();

    std::vector<Ref<SceneObject>> things;
    bool isShowing = false;
};

}
