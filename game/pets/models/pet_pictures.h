#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class SpriteRenderer;
}

namespace game {

// A picture in place of a pet's model.
class BasicDefaultPetModel : public Component {
    DESCRIBED(BasicDefaultPetModel)
public:
    Ref<SceneObject> rlLogo; // the object of the picture

    // Below the first pet: the egg.
    virtual void BindPet(int32_t petId) { this->petId = petId; }

protected:
    int32_t petId = 0;
};

class DefaultPetUIModel : public BasicDefaultPetModel {
    DESCRIBED(DefaultPetUIModel)
public:
    Ref<engine::Image> spLogo;

    void BindPet(int32_t petId) override;

protected:
    void onWake() override;
};

// The same in the world.
class DefaultPetGameModel : public BasicDefaultPetModel {
    DESCRIBED(DefaultPetGameModel)
public:
    Ref<engine::SpriteRenderer> spLogo;

    void BindPet(int32_t petId) override;

protected:
    void onWake() override;
};

class GiftController : public Component {
    DESCRIBED(GiftController)
public:
    Ref<engine::SpriteRenderer> spLogo;

    void SetSprite(const std::string& name);
};

// What a pet says, by occasion.
struct PetTalkText {
    DESCRIBED(PetTalkText)
    std::vector<std::string> hungry{"1", "2"}, idle, feed, levelup, growup, getOnBoat, getOutBoat;
    std::vector<std::string> feed2, tap2, hungry2, idle2;
};

}
