/*
 * Puts still pictures of pets and eggs on UI images and on sprites in the scene. Ids below
 * PetManager::firstPet get the egg picture, others their own. The UI model takes its picture name
 * from the item, while the scene classes load a texture by name through show.
 */
#include "game/pets/models/pet_pictures.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(BasicDefaultPetModel, Component, FIELDS(rlLogo) METHODS(BindPet))
DESCRIBE(DefaultPetUIModel, BasicDefaultPetModel, FIELDS(spLogo))
DESCRIBE(DefaultPetGameModel, BasicDefaultPetModel, FIELDS(spLogo))
DESCRIBE(GiftController, Component, FIELDS(spLogo) METHODS(SetSprite))
DESCRIBE(PetTalkText, void,
         FIELDS(hungry, idle, feed, levelup, growup, getOnBoat, getOutBoat, feed2, tap2, hungry2, idle2))

namespace {

constexpr char egg[] = "petGift";

void show(const Ref<engine::SpriteRenderer>& picture, const std::string& name) {
    // If there is no such texture, the earlier picture stays.
    if (const auto texture = engine::resources::load<engine::Texture>("petegg/" + name))
        picture->sprite = std::make_shared<engine::Sprite>(texture);
}

}

void DefaultPetUIModel::onWake() {
    if (spLogo) rlLogo = &spLogo->object();
}

void DefaultPetUIModel::BindPet(int32_t petId) {
    BasicDefaultPetModel::BindPet(petId);
    // The item is fetched before the id is compared, so ids below firstPet need an item too.
    const std::string sprite = ItemManager::instance->GetItem(petId)->spriteName;
    ImageUtil::SetSprite(spLogo,
                         petId < PetManager::firstPet ? egg : GameHelper::splitByIndex(sprite, 0, '|'));
    // Has to follow SetSprite, since the native size is that of the current sprite.
    spLogo->useNativeSize();
}

void DefaultPetGameModel::onWake() {
    if (spLogo) rlLogo = &spLogo->object();
}

void DefaultPetGameModel::BindPet(int32_t petId) {
    BasicDefaultPetModel::BindPet(petId);
    // Unless it is below firstPet, id 35 gives "pet_5", loaded from "petegg/pet_5".
    show(spLogo, petId < PetManager::firstPet ? egg : engine::str("pet_", petId - 30));
}

void GiftController::SetSprite(const std::string& name) {
    // OpenEggUI::init passes names such as "role_20", without the folder.
    show(spLogo, name);
}

}
