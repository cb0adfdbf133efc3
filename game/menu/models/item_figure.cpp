/*
 * Keeps at most one model below its object, for the companion or backpack given to init. The
 * item's tag decides the template, the pose and the sounds; an item with another tag, or without a
 * record, leaves the place empty. celebrate() acts on the model that init made, and disabling the
 * component clears it through init with no item.
 */
#include "game/menu/models/item_figure.h"

#include "game/core/tables/item.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/heroes/backpacks/backpack_config.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/clip_player.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(ItemFigure, Component, FIELDS(companionPos, backpackPos) METHODS(celebrate))

namespace {

bool isBackpack(const Item& item) {
    return item.tag == BackpackConfig::c_tag;
}

// Takes one sound function for each kind and calls the one that fits the item, with its id.
void playSound(const Item& item, void (*backpack)(int32_t), void (*companion)(int32_t)) {
    (isBackpack(item) ? backpack : companion)(item.itemId);
}

const SceneObject* templateOf(const Item& item) {
    if (isBackpack(item)) {
        const auto backpack = BackpackManager::instance().getBackpackConfigByItemID(item.itemId);
        return backpack ? engine::resources::loadTemplate(engine::str("Figures/Backpack_", backpack->index))
                        : nullptr;
    }
    if (item.tag != "companion") return nullptr;
    const auto companion = CompanionManager::instance().getCompanionByItemID(item.itemId);
    return companion ? engine::resources::loadTemplate(engine::str("Figures/Companion_", companion->index))
                     : nullptr;
}

}

void ItemFigure::init(const std::shared_ptr<Item>& item) {
    // Asking again for the same item neither rebuilds the model nor repeats its sound. Without a
    // figure, as after a template that didn't load, it goes on and tries again.
    if (item && item == shown && figure) return;
    engine::destroy(figure);
    figure = nullptr;
    shown = item;
    const SceneObject* shape = item ? templateOf(*item) : nullptr;
    if (!shape) return;
    figure = &engine::clone(*shape, &object());
    const PosInfo& pose = isBackpack(*item) ? backpackPos : companionPos;
    // The clone has to be on this object's layer, or a camera that draws just that layer would
    // miss it.
    TobrinMonoUtil::SetLayer(figure.get(), object().layer());
    figure->setLocalPosition(pose.pos);
    figure->setLocalEulerAngles(pose.rotate);
    figure->setLocalScale(Vector3::one() * pose.size);
    playSound(*item, MusicManager::PlayBackpackSelect, MusicManager::PlayCompanionSelect);
}

void ItemFigure::celebrate() {
    // A figure exists only after init stored its item, so this test covers shown too.
    if (!figure) return;
    playSound(*shown, MusicManager::PlayBackpackUnlock, MusicManager::PlayCompanionUnlock);
    const auto clips = figure->getBelow<engine::ClipPlayer>();
    if (!clips || !clips->has("Happy")) return;
    clips->stop();
    // Without Once the clip would go round and the "Idle" queued below would not get its turn.
    clips->state("Happy").wrap = engine::WrapMode::Once; // the figure's clips repeat
    clips->play("Happy");
    clips->queue("Idle");
}

}
