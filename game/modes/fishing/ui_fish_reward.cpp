/*
 * Lists the caught fish by kind, in rows that fold out to show each fish's weight and length. init
 * takes the catch from the FishManager and RefreshNodeButton gives each kind a row linked to the
 * one above. A tap flips a row's m_isDrop and has the panel resize its content at once, while the
 * rows ease towards the new state frame by frame. Each row places itself below its predecessor, so
 * opening one pushes down those after it; setPosition places the first.
 */
#include "game/modes/fishing/ui_fish_reward.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/ui/panels/card_list.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIFishRewardButtonItem, Component, FIELDS(m_fish, m_labelWeight, m_labelHeight) METHODS(Refresh))
DESCRIBE(UIFishRewardButton, Component,
         FIELDS(m_fish, m_listItem, m_fishInterval, m_spriteItem, m_labelName, m_labelCount, m_buttonPrevious,
                m_scale, m_isDrop, m_duration, m_objectArrow, m_itemScale)
             METHODS(Refresh, RefreshInfo, RefreshFishItem, OnClickDrop, UpdateDrop, getHeight))
DESCRIBE(UIFishReward, AutoFitLanguage,
         FIELDS(m_listButton, m_buttonInterval, m_transformContent)
             METHODS(Show, init, Refresh, RefreshNodeButton, setPosition, OnClose, OpenedByName))

static const DeveloperScreens::Entry fishRewardScreen("UIFishReward", [] {
    // With nothing caught, the developer screen adds six sample fish to the manager's own data, so
    // they stay there after it closes.
    if (FishManager::instance().countCatch() == 0)
        for (const int32_t fish : {1, 1, 1, 4, 6, 6}) FishManager::instance().addFishData(fish);
    UIFishReward::Show();
});

// ---------------------------------------------------------------- a fish

void UIFishRewardButtonItem::init(std::shared_ptr<FishData> fish) {
    m_fish = std::move(fish);
    Refresh();
}

void UIFishRewardButtonItem::Refresh() {
    m_labelWeight->text = engine::format(GameHelper::GetStrByCHS("重量:{0:N2}kg"), m_fish->weight);
    m_labelHeight->text = engine::format(GameHelper::GetStrByCHS("长度:{0:N2}cm"), m_fish->length);
}

// ---------------------------------------------------------------- a kind

void UIFishRewardButton::init(std::vector<std::shared_ptr<FishData>> fish, Ref<UIFishRewardButton> previous) {
    m_fish = std::move(fish);
    m_buttonPrevious = previous;
    // A refilled row starts closed, with no animation: flag, scale and the lines' height are reset
    // together.
    m_isDrop = false;
    m_scale = 0;
    if (m_itemScale) m_itemScale->setLocalScale({1, 0, 1});
    Refresh();
}

void UIFishRewardButton::Refresh() {
    RefreshInfo();
    RefreshFishItem();
}

void UIFishRewardButton::RefreshInfo() {
    if (m_fish.empty()) return;
    // The fish of a row are of one kind, so the first one gives picture and name.
    if (const auto kind = m_fish[0]->FfishConfig()) {
        ImageUtil::SetSprite(m_spriteItem, kind->Iitem()->spriteName);
        m_labelName->text = GameHelper::GetStrByCHS(kind->Iitem()->name);
    }
    m_labelCount->text = engine::format(GameHelper::GetStrByCHS("{0}条"), m_fish.size());
}

void UIFishRewardButton::RefreshFishItem() {
    copyCards(m_listItem, m_fish.size(), {});
    for (size_t i = 0; i < m_fish.size(); ++i) {
        SceneObject& line = m_listItem[i]->object();
        line.setActive(true);
        m_listItem[i]->init(m_fish[i]);
        // Each line sits in the middle of its slot: at an interval of 50 the lines are at -25,
        // -75, -125.
        line.setLocalPosition({0, -(static_cast<float>(i) + 0.5f) * m_fishInterval, 0});
    }
    for (size_t i = m_fish.size(); i < m_listItem.size(); ++i) m_listItem[i]->object().setActive(false);
}

float UIFishRewardButton::openHeight() const {
    // Counts the active lines up to the first hidden one. RefreshFishItem keeps the active ones in
    // front, so three fish at an interval of 50 give 150.
    const auto end = std::ranges::find_if(
        m_listItem, [](const Ref<UIFishRewardButtonItem>& line) { return !line->object().activeSelf(); });
    return m_fishInterval * static_cast<float>(end - m_listItem.begin());
}
float UIFishRewardButton::getHeight() const {
    // The height the row is heading for, not the one it has during the animation; setPosition
    // needs the final size.
    return m_isDrop ? openHeight() : 0;
}

void UIFishRewardButton::OnClickDrop() {
    m_isDrop = !m_isDrop;
    // An open row changes the height of the whole content, so the panel has to measure again.
    UIFishReward::s_instance->setPosition();
}

float UIFishRewardButton::step() const {
    // The share of the remaining way covered in this frame: 0.02 s of a 0.1 s duration gives 0.2.
    // The clamp keeps a slow frame from overshooting, and a duration of 0 arrives at once.
    return m_duration > 0 ? std::clamp(engine::frame::delta() / m_duration, 0.0f, 1.0f) : 1;
}

void UIFishRewardButton::UpdateDrop() {
    // Slows down towards its end: with a step of 0.2 an opening row goes 0, 0.2, 0.36.
    m_scale += ((m_isDrop ? 1.0f : 0.0f) - m_scale) * step();
}

void UIFishRewardButton::onFrame() {
    UpdateDrop();
    const float share = step();
    if (m_buttonPrevious) {
        // Follows the upper row's animated height. If that one is half open with 150 of lines and
        // the interval is 100, this row lies 175 below it.
        const float height = UIFishReward::s_instance->m_buttonInterval +
                             m_buttonPrevious->m_scale * m_buttonPrevious->openHeight();
        object().setLocalPosition(m_buttonPrevious->object().localPosition() - Vector3(0, height, 0));
    }
    if (m_objectArrow)
        m_objectArrow->setRotation(
            slerp(m_objectArrow->rotation(), Quaternion::euler({0, m_isDrop ? 0.0f : 180.0f, 0}), share));
    if (m_itemScale) {
        const Vector3 now = m_itemScale->localScale(), end{1, m_isDrop ? 1.0f : 0.0f, 1};
        // Eased by the same share as m_scale, so the lines unfold in time with the rows moving
        // below them.
        m_itemScale->setLocalScale(now + (end - now) * share);
    }
}

// ---------------------------------------------------------------- the list

void UIFishReward::Show() {
    open();
    instance->init();
}

void UIFishReward::onWake() {
    Panel::onWake();
    // The rows reach the panel through this pointer in onFrame and OnClickDrop.
    s_instance = this;
}

void UIFishReward::init() {
    // Points at the manager's own data, not a copy. It is null until init, so RefreshNodeButton
    // and setPosition must not run earlier.
    m_fish = &FishManager::instance().getFishDataData();
    RefreshNodeButton();
}

void UIFishReward::RefreshNodeButton() {
    copyCards(m_listButton, m_fish->size(), {});
    size_t kind = 0;
    for (const auto& [item, fish] : *m_fish) {
        m_listButton[kind]->object().setActive(true);
        // The first row gets no predecessor and so stays where setPosition puts it.
        m_listButton[kind]->init(fish, kind > 0 ? m_listButton[kind - 1] : nullptr);
        ++kind;
    }
    for (; kind < m_listButton.size(); ++kind) m_listButton[kind]->object().setActive(false);
    // Comes after the spare rows are hidden, because it stops counting at the first inactive one.
    setPosition();
}

// As high as its open rows; they follow one another from the top.
void UIFishReward::setPosition() {
    // Three kinds at 100 with one open row of two lines at 50 make 300 + 100 = 400, and the first
    // row is then placed at y = 200.
    float height = m_buttonInterval * static_cast<float>(m_fish->size());
    for (const Ref<UIFishRewardButton>& row : m_listButton) {
        if (!row->object().activeSelf()) break;
        height += row->getHeight();
    }
    m_transformContent->setSizeDelta({m_transformContent->sizeDelta().x, height});
    SceneObject& first = m_listButton.at(0)->object();
    const Vector3 place = first.localPosition();
    first.setLocalPosition({place.x, height * 0.5f, place.z});
}

}
