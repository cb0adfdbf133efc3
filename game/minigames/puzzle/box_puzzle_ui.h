#pragma once

#include "game/ui/panels/panel.h"

#include <memory>
#include <vector>

namespace game {

class Item;

// A box from the road. One tap opens it, the next one closes the screen.
class BoxPuzzleUI : public Panel<BoxPuzzleUI> {
    DESCRIBED(BoxPuzzleUI)
public:
    static constexpr char c_name[] = "BoxPuzzlePanel";

    float m_nodeInterval = 50, m_hightInterval = 20; // from one reward to the next, and to the next row
    float m_firstRowHight = 20, m_onlyRowHight = 10; // of more than five, and of up to five
    std::vector<Ref<SceneObject>> m_listNode;        // the first is copied as often as needed
    std::vector<std::shared_ptr<Item>> m_itemlst;    // what was in it
    bool m_isLock = true;                            // it is open
    Ref<SceneObject> closedBox, openBox;

    static void Show();
    void OnClickBox();
    void OnClose(); // what wasn't opened yet is given all the same
    void OpenDestory();

protected:
    void onEnabled() override;

private:
    void CloneReward();
};

}
