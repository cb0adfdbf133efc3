/*
 * Lays out a row of posters and the single poster in it, both working on the same InnerPushCombine
 * entries through shared pointers. Init takes the list of entries and the callback for closing,
 * and a poster gets its one entry through SetData. The state of the movement lies in plain fields
 * of the row, which hooks into waking, the first frame, each frame and the late frame.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Image;
class ScrollView;
}

namespace game {

// A forward declaration is enough because the entries are only held by shared_ptr here; code that
// reads their pictures needs the full struct from push_mgr.h.
struct InnerPushCombine;

// One poster; a tap opens its address.
class DrevanUIGamePushItem : public Component {
    DESCRIBED(DrevanUIGamePushItem)
public:
    Ref<engine::Image> pushBg, pushIcon;
    std::shared_ptr<InnerPushCombine> curPush;

    void SetData(const std::shared_ptr<InnerPushCombine>& push);
    void OnDownload();
};

// Posters in an endless row. It moves on by itself and can be dragged.
class PanelBannerPush : public Component {
    DESCRIBED(PanelBannerPush)
public:
    using Posters = std::vector<std::shared_ptr<InnerPushCombine>>;
    static inline Ref<PanelBannerPush> instance;

    Posters InnerPushCombinelist;
    CallBack_Void CloseCallBack;
    Ref<engine::ScrollView> mScrollRect;
    Ref<SceneObject> mContentRect, pushItemTemplate;
    int32_t firstIndex = 0, lastIndex = 0; // cell widths that the row has moved right
    std::vector<Ref<SceneObject>> itemList;
    bool needAutoMove = true;
    int32_t designWidth = 0, designHeight = 0;
    float ratio = 0;
    float timeInterval = 2;
    bool hasManulMove = false, autoMove = false;
    float hasManulMoveStartTime = 0;
    bool lastManuldirRight = true;
    float target = 0;
    float moveSpeed = 1;

    void Init(const Posters& list, const CallBack_Void& CloseCall);
    void OnClose();
    void SetScroller();
    void SetContentHeight();
    void InitCountent();
    void Move(bool isManual);

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onLateFrame() override;
};

}
