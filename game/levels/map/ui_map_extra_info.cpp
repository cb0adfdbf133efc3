/*
 * Shows a level's extra rewards, either as a preview or ready to be taken. Show opens the panel
 * and hands the message to init, and Refresh then fills one of two layouts. Both buttons and the
 * answer to the preview's speech end in Leave, which closes the panel and runs the callback.
 */
#include "game/levels/map/ui_map_extra_info.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/table/model_level_message.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/describe.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(UIMapExtraInfo, AutoFitLanguage,
         FIELDS(m_isGet, m_objectRewards, m_listRewards, m_objectRewardsModel, m_model, m_listRewardsModel,
                m_objectGet, m_objectGetNot) METHODS(OnClose, OnClickGet))

namespace {

ModelLevelInterface& game() {
    return ModelLevelUIController::ModelLevelImpl();
}

}

void UIMapExtraInfo::Show(const std::shared_ptr<ModelLevelMessage>& message, bool isGet,
                          const CallBack_Void& callback) {
    open();
    instance->init(message, isGet, callback);
}

void UIMapExtraInfo::init(const std::shared_ptr<ModelLevelMessage>& message, bool isGet,
                          const CallBack_Void& callback) {
    m_callback = callback;
    m_isGet = isGet;
    m_message = message;
    isOpen = true;
    Refresh();
}

void UIMapExtraInfo::Refresh() {
    const auto& items = m_message->listExtraItems();
    const auto& backgrounds = m_message->listExtraItemBackground();
    const bool isModel = !items.empty() && (items[0]->tag == "pet" || items[0]->tag == "equipment");
    show(m_objectRewards, !isModel);
    show(m_objectRewardsModel, isModel);
    if (isModel) {
        game().initModel(m_model, items[0]);
        game().setParticle(m_model, 2);
    }
    // The item shown as a model takes no cell. With three items and four cells, the first two
    // cells get items 1 and 2 and the others are hidden.
    const size_t first = isModel ? 1 : 0;
    auto& cells = isModel ? m_listRewardsModel : m_listRewards;
    for (size_t i = 0; i < cells.size(); ++i) {
        const size_t item = i + first;
        cells[i]->object().setActive(item < items.size());
        if (item >= items.size()) continue;
        // Backgrounds belong to the plain layout only, and their list may be shorter than the
        // items.
        const std::string background = !isModel && item < backgrounds.size() ? backgrounds[item] : "";
        cells[i]->init(*items[item], "X{0}", false, background);
    }
    show(m_objectGet, m_isGet);
    show(m_objectGetNot, !m_isGet);
    if (m_isGet) return;
    // Only a preview speaks, and an answer of true closes it without a press.
    const CallBack_Void_B said{this, [this](bool isNew) {
                                   if (isNew) Leave();
                               }};
    game().startSpeak(m_message->extraSpeakID, said);
}

void UIMapExtraInfo::Leave() {
    // The speech and a button can both get here; only the first one closes the panel and calls
    // back.
    if (!std::exchange(isOpen, false)) return;
    close();
    game().HideSpeak();
    // Emptied before the call, so a callback that shows the panel again doesn't lose the new one.
    std::exchange(m_callback, {})();
}

void UIMapExtraInfo::OnClose() {
    // Rewards that are ready can't be dismissed here; OnClickGet is the way out.
    if (!m_isGet) Leave();
}

void UIMapExtraInfo::OnClickGet() {
    if (!isOpen) return;
    if (m_isGet) {
        const auto saved = engine::preferences().group();
        // Marked before Leave, so that the callback already runs with the mark set.
        m_message->setIsGetExtra(true);
    }
    Leave();
    if (m_isGet) GameHelper::ShowAlertTip("恭喜您获得奖励!");
}

}
