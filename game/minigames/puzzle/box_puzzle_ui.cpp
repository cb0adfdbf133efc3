/*
 * Opens the player's box on the first tap, lays out its rewards in rows of five, and closes on the
 * next tap. The saved Box value says whether a box is waiting and which one, while m_isLock tells
 * the two taps apart. The rewards are given when the box opens, so the layout and the feast only
 * show them.
 */
#include "game/minigames/puzzle/box_puzzle_ui.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/minigames/puzzle/box_puzzle_manger.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/pointer.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(BoxPuzzleUI, AutoFitLanguage,
         FIELDS(m_nodeInterval, m_hightInterval, m_firstRowHight, m_onlyRowHight, m_listNode, m_isLock,
                closedBox, openBox) METHODS(Show, OnClose, OnClickBox, OpenDestory)
             FIELD_AS("m_itemlst", m_itemlst, engine::NotStored))

static const DeveloperScreens::Entry boxPuzzleScreen(BoxPuzzleUI::c_name, [] {
    // With a value below 1 a tap would find no box to open.
    GameDataManager::setVal(G_DataType::Box, 1);
    BoxPuzzleUI::Show();
});

void BoxPuzzleUI::Show() {
    open();
}

void BoxPuzzleUI::onEnabled() {
    m_isLock = false;
    // Hides the places that an earlier, fuller box may have left showing.
    OpenDestory();
    show(closedBox, true);
    show(openBox, false);
}

void BoxPuzzleUI::OnClickBox() {
    if (m_isLock) {
        OpenDestory();
        return close();
    }
    // Cleared before the early returns, so OnClose finds an empty list if no box could be opened.
    m_itemlst.clear();
    const BoxPuzzleManger& boxes = BoxPuzzleManger::instance();
    const int32_t flag = GameDataManager::getVali(G_DataType::Box);
    if (flag < 1 || boxes.MaxRewardCount() == 0) return;
    // The value is also the box's id, held to the number of rows: 7 with 5 rows opens box 5.
    const auto box = boxes.getAttrByIndex(std::min(flag, boxes.MaxRewardCount()));
    if (!box) return;
    m_itemlst = box->Open();
    // Set back only after the box was opened, so it can't be opened twice, and a missing row
    // doesn't cost the player the box.
    GameDataManager::setVal(G_DataType::Box, 0);
    CloneReward();
    m_isLock = true;
    engine::pointers::forgetClick(); // the next tap there closes it
    show(closedBox, false);
    show(openBox, true);
    MusicManager::PlayGetReward();
}

void BoxPuzzleUI::OnClose() {
    if (!m_isLock) {
        OnClickBox();
        // The screen closes at once, so the rewards are shown elsewhere. The list is empty when
        // every draw failed.
        if (!m_itemlst.empty()) RewardFeast::Show(m_itemlst);
    }
    close();
}

void BoxPuzzleUI::OpenDestory() {
    show(m_listNode, false);
}

void BoxPuzzleUI::CloneReward() {
    const size_t count = m_itemlst.size();
    const float inRow = static_cast<float>(std::min<size_t>(count, 5));
    const float top = count <= 5 ? m_onlyRowHight : m_firstRowHight;
    for (size_t i = 0; i < count; ++i) {
        // Copies are kept for later boxes. The list needs at least one place to copy from.
        if (i == m_listNode.size()) {
            SceneObject& first = *m_listNode.at(0);
            SceneObject& node = clone(first, first.parent());
            node.setLocalScale(first.localScale());
            m_listNode.push_back(&node);
        }
        SceneObject& node = *m_listNode[i];
        node.setActive(true);
        // Three rewards at interval 50 stand at -50, 0 and 50. With seven, the second row starts
        // at the left, at -100 and -50.
        node.setLocalPosition({m_nodeInterval * (static_cast<float>(i % 5) - (inRow - 1) * 0.5f),
                               top - m_hightInterval * static_cast<float>(i / 5), 0});
        node.child("Text")->get<engine::Text>()->text = engine::str(m_itemlst[i]->Count());
        ImageUtil::SetSprite(node.child("Image")->get<engine::Image>(), m_itemlst[i]->spriteName);
    }
}

}
