#pragma once

#include "game/ui/panels/panel.h"

#include <vector>

namespace game {

class StoreItemUI;
class UIPositionPoint;

// The store's catalogue, page by page.
class StoreUI : public Panel<StoreUI> {
    DESCRIBED(StoreUI)
public:
    static constexpr char c_name[] = "StorePanel";

    std::vector<Ref<StoreItemUI>> m_listStoreItem; // the first one is copied
    int32_t m_width = 3, m_height = 3;             // cells of a page
    float m_intervalX = 224, m_intervalY = -330;   // from one to the next
    Vector3 m_vec3First;                           // the first one's place
    bool isFirst = true;                           // until it was fitted to a wide screen
    int32_t m_index = 0;                           // the page
    Ref<UIPositionPoint> m_positonPoint;
    std::vector<Ref<SceneObject>> m_listObjectLeftRight;
    Ref<SceneObject> UniverVideoBtn, ConnerADS;

    static void Show();
    void init();
    void Refresh();
    void RefreshStoreItem();
    void RefreshPositionPoint();
    void RefreshButtonLeftRight();
    int32_t getCount() const;
    int32_t getCountPosition() const; // of pages
    void OnClickPrevious();
    void OnClickNext();
    void OnClose() { close(); }
    void OnclickIosFreeVideobtn();
    void OnclickGpFreeVideoBtn() { OnclickIosFreeVideobtn(); }
    void OnItemCountChangeEvent(int32_t itemid);
    void OnItemUpgradeEvent(int32_t itemid);

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
};

}
