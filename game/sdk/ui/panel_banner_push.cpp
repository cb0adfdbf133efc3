/*
 * Shows posters in a row that can run endlessly both ways and moves on by itself when left alone.
 * Init must come before the first frame, which builds the cells from its list. After that onFrame
 * picks a target, onLateFrame eases the row towards it, and Move carries a cell from one end to
 * the other; drags reach Move through the scroll view. firstIndex rises with each cell moved to
 * the left end and falls with each moved to the right.
 */
#include "game/sdk/ui/panel_banner_push.h"

#include "game/sdk/ui/push_mgr.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"
#include "engine/web/web.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(DrevanUIGamePushItem, Component, FIELDS(pushBg, pushIcon) METHODS(OnDownload))
DESCRIBE(PanelBannerPush, Component,
         FIELDS(mScrollRect, mContentRect, pushItemTemplate, timeInterval, moveSpeed)
             FIELDS(firstIndex, lastIndex, itemList, needAutoMove, designWidth, designHeight, ratio,
                    hasManulMove, autoMove, hasManulMoveStartTime, lastManuldirRight, target)
                 METHODS(OnClose, SetScroller))

namespace {

// Without a picture the image is switched off, so a reused cell can't keep showing an old one.
void show(const Ref<engine::Image>& image, const std::shared_ptr<engine::Texture>& picture) {
    if (!image) return;
    image->sprite = picture ? std::make_shared<engine::Sprite>(picture) : nullptr;
    image->setEnabled(picture != nullptr);
}

}

// The push must not be null; its textures may be.
void DrevanUIGamePushItem::SetData(const std::shared_ptr<InnerPushCombine>& push) {
    curPush = push;
    show(pushBg, push->iconTexture);
    show(pushIcon, push->jumpIconTexutur);
    if (pushIcon && push->jumpIconTexutur) pushIcon->useNativeSize();
}

void DrevanUIGamePushItem::OnDownload() {
    if (curPush) engine::web::open(curPush->pushContent->jumpAddress);
}

void PanelBannerPush::onWake() {
    instance = this;
    // Without a Canvas the sizes keep their earlier values. They are cut to whole units, and all
    // later steps are counted in them.
    if (const auto canvas = SceneObject::find("Canvas")) {
        designWidth = static_cast<int32_t>(canvas->rect().width);
        designHeight = static_cast<int32_t>(canvas->rect().height);
    }
}

void PanelBannerPush::Init(const Posters& list, const CallBack_Void& CloseCall) {
    InnerPushCombinelist = list;
    CloseCallBack = CloseCall;
    // With a single poster there is nothing to run to, so the row stays put and springs back at
    // its ends.
    needAutoMove = list.size() > 1;
    mScrollRect->end = needAutoMove ? engine::ScrollEnd::Free : engine::ScrollEnd::Elastic;
}

void PanelBannerPush::onFirstFrame() {
    // Movement reported by the scroll view counts as manual and may therefore turn the direction
    // of the automatic steps.
    mScrollRect->onChanged +=
        engine::Delegate<void(Vector2)>(Ref<Object>(this), [this](Vector2) { Move(true); });
    mScrollRect->onDragEnd += engine::Delegate<void()>(Ref<Object>(this), [this] {
        engine::logInfo(engine::str("Stopped dragging ", mScrollRect->object().name(), "!"));
    });
    SetScroller();
    // Hidden only after the cells are cloned from it; the clones are switched on one by one.
    pushItemTemplate->setActive(false);
}

void PanelBannerPush::SetScroller() {
    SetContentHeight();
    InitCountent();
}

// Counts each poster once: three posters 1000 wide give 3000, although their second copies lie
// outside that.
void PanelBannerPush::SetContentHeight() {
    const auto count = static_cast<float>(InnerPushCombinelist.size());
    mContentRect->setSize({static_cast<float>(designWidth) * count, static_cast<float>(designHeight)});
}

// Each poster twice, around the first set, so that the row can run both ways.
void PanelBannerPush::InitCountent() {
    const auto width = static_cast<float>(designWidth);
    const auto count = static_cast<int32_t>(InnerPushCombinelist.size());
    // Half a page, the distance past a page border at which Move acts.
    ratio = width * 0.5f;
    const auto add = [&](int32_t poster, int32_t place) {
        SceneObject& cell = clone(*pushItemTemplate, mContentRect);
        cell.setName(std::to_string(poster));
        engine::RectLayout layout;
        layout.anchoredPosition = {width * static_cast<float>(place), 0};
        layout.sizeDelta = {width, static_cast<float>(designHeight)};
        cell.setLayout(layout);
        itemList.push_back(&cell);
        cell.setActive(true);
        cell.get<DrevanUIGamePushItem>()->SetData(InnerPushCombinelist[static_cast<size_t>(poster)]);
    };
    for (int32_t i = 0; i < count; ++i) add(i, i);
    if (needAutoMove)
        for (int32_t i = 0; i < count; ++i) add(i, i == 0 ? count : i - count);
    mContentRect->setAnchoredPosition({0, 0});
}

void PanelBannerPush::Move(bool isManual) {
    if (!needAutoMove) return;
    const auto width = static_cast<float>(designWidth);
    const auto x = [&] { return mContentRect->anchoredPosition().x; };
    const auto limit = [&] { return static_cast<float>(firstIndex) * width; };
    // Cells were added in the order 0, 1, 2, 3, -2, -1, so front and back mean the ends of the row
    // only after sorting by x. The template is left out, as it is no part of the row.
    const auto sort = [&] {
        itemList.clear();
        for (SceneObject* cell : mContentRect->children())
            if (cell != pushItemTemplate) itemList.push_back(cell);
        std::sort(itemList.begin(), itemList.end(), [](const auto& a, const auto& b) {
            return a->anchoredPosition().x < b->anchoredPosition().x;
        });
    };
    // The row has gone more than half a page right, so its last cell goes before the first. With
    // pages 1000 wide and firstIndex 0 this happens above 500, and next above 1500.
    if (x() - ratio > limit()) {
        sort();
        const Vector2 first = itemList.front()->anchoredPosition();
        itemList.back()->setAnchoredPosition({first.x - width, first.y});
        std::rotate(itemList.begin(), itemList.end() - 1, itemList.end());
        ++firstIndex, ++lastIndex;
        // An automatic step ends here and keeps its direction; only a drag sets it.
        if (!isManual) return;
        lastManuldirRight = true;
    }
    // To the left the border is one and a half pages off: below -1500 with firstIndex 0 and pages
    // 1000 wide.
    if (x() + ratio * 3 < limit()) {
        sort();
        const Vector2 last = itemList.back()->anchoredPosition();
        itemList.front()->setAnchoredPosition({last.x + width, last.y});
        std::rotate(itemList.begin(), itemList.begin() + 1, itemList.end());
        --firstIndex, --lastIndex;
        if (isManual) lastManuldirRight = false;
    }
}

void PanelBannerPush::onFrame() {
    if (!needAutoMove) return;
    // A touch anywhere stops the automatic run, not just one on the row.
    if (!engine::input::touches().empty()) {
        hasManulMove = true;
        autoMove = false;
        return;
    }
    // The first frame without a touch starts the full wait again.
    if (hasManulMove) {
        hasManulMove = false;
        hasManulMoveStartTime = 0;
    }
    // autoMove is left alone while waiting, so the row goes on easing towards its last target.
    if (hasManulMoveStartTime < timeInterval) {
        hasManulMoveStartTime += engine::frame::delta();
        return;
    }
    const auto width = static_cast<float>(designWidth), index = static_cast<float>(firstIndex);
    const float x = mContentRect->anchoredPosition().x;
    // To the right, with pages 1000 wide, firstIndex 1 and x at 1001, the target is 1001 + 999 + 1
    // = 2001. To the left, firstIndex -1 and x at -2001 give -2001 - 999 - 1 = -3001.
    if (lastManuldirRight)
        target = x + (firstIndex == 0 ? width : std::abs(width * (index + 1) - x)) + 1;
    else
        target = x - std::abs(width * (index - 1) - x - width) - 1;
    hasManulMoveStartTime = 0;
    autoMove = true;
}

void PanelBannerPush::onLateFrame() {
    if (!autoMove || hasManulMove) return;
    Vector2 place = mContentRect->anchoredPosition();
    // Covers a share of the remaining way: a delta of 0.02 at speed 5 moves 100 of 1000. The clamp
    // keeps a long frame from overshooting the target.
    place.x += (target - place.x) * std::clamp(engine::frame::delta() * moveSpeed, 0.0f, 1.0f);
    mContentRect->setAnchoredPosition(place);
    Move(false);
}

void PanelBannerPush::OnClose() {
    // Copied first, so that the call at the end doesn't read a member after the panel has been
    // hidden.
    const CallBack_Void closed = CloseCallBack;
    if (const auto manager = UIManager::instance) manager->HidePanel("PanelBannerPushUI", true);
    closed();
}

}
