/*
 * Draws one side button with a buy mark, an upgrade mark and a picture of the item concerned. init
 * stores the state, clears old highlights and redraws the marks; RefreshAnimtion then makes the
 * button stand out. It has to be called after init, which would switch the highlight off again.
 */
#include "game/menu/ready/ui_ready_button.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIReadyButton, Component,
         FIELDS(m_objectBuy, m_animationBuy, m_listObjectBuy, m_objectUpgrade, m_imageUpgrade, m_model,
                m_animationUpgrade, m_listObjectUpgrade, m_data, m_isBuy, m_isUpgrade)
             METHODS(RefreshAnimtion))

namespace {

using Tweens = std::vector<Ref<engine::TweenAnimation>>;

void rewind(const Tweens& tweens) {
    for (const Ref<engine::TweenAnimation>& tween : tweens) tween->rewind();
}

// Switching off hides the objects but leaves the tweens as they are, so callers that need them
// reset must rewind them too.
void highlight(const std::vector<Ref<SceneObject>>& objects, const Tweens& tweens, bool isOn) {
    for (const Ref<SceneObject>& object : objects) object->setActive(isOn);
    if (!isOn) return;
    for (const Ref<engine::TweenAnimation>& tween : tweens) tween->restart();
}

}

void UIReadyButton::init(std::shared_ptr<IPayData> data, bool isBuy, bool isUpgrade) {
    m_data = std::move(data);
    m_isBuy = isBuy;
    m_isUpgrade = isUpgrade;
    // Called directly to rewind both sets of tweens, so a reused button does not keep the motion
    // of its former state.
    onDisabled();
    highlight(m_listObjectUpgrade, {}, false);
    highlight(m_listObjectBuy, {}, false);
    Refresh();
}

void UIReadyButton::Refresh() {
    RefreshBuy();
    RefreshUpgrade();
}

void UIReadyButton::RefreshBuy() {
    m_objectBuy->setActive(m_isBuy);
}

void UIReadyButton::RefreshUpgrade() {
    m_objectUpgrade->setActive(m_isUpgrade);
    // No item is drawn without the upgrade mark or without data. The mark itself may still show
    // then: the model gets a null item at stage 0 and the image an empty sprite name.
    const std::shared_ptr<Item> item = m_isUpgrade && m_data ? m_data->Iitem() : nullptr;
    const int32_t stage = item ? GameHelper::getRebornCount(*m_data) : 0;
    if (m_model) m_model->init(item, false, stage, true);
    // spriteName holds several names parted by '|', and the reborn count selects the one for this
    // stage.
    if (m_imageUpgrade)
        GameHelper::SetSpriteCustom(m_imageUpgrade,
                                    item ? GameHelper::splitByIndex(item->spriteName, stage, '|') : "");
}

void UIReadyButton::RefreshAnimtion(bool isBuy, bool isUpgrade) {
    highlight(m_listObjectBuy, m_animationBuy, isBuy);
    highlight(m_listObjectUpgrade, m_animationUpgrade, isUpgrade);
}

void UIReadyButton::onDisabled() {
    rewind(m_animationBuy);
    rewind(m_animationUpgrade);
}

}
