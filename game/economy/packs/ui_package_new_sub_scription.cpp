/*
 * Offers one gift a day and remembers in the preferences whether today's has been taken. Show()
 * opens the panel, picks the buttons for the language and calls showCollect(), which clears the
 * mark when a new day has begun. The click handler looks at that mark alone, so it needs
 * showCollect() to have run before it.
 */
#include "game/economy/packs/ui_package_new_sub_scription.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/server_data.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPackageNewSubScription, AutoFitLanguage,
         FIELDS(CollectBtn, LblCollectButton, descriptionObject1, descriptionObject2, objCHBtn, objENBtn,
                objPROBtn, objINDOBtn, objCHTBtn) METHODS(Show, NewMonthlyOnclickCollect, onclose, OnClose))

static const DeveloperScreens::Entry packageNewSubScriptionScreen(UIPackageNewSubScription::c_name,
                                                                  [] { UIPackageNewSubScription::Show(); });

namespace {

// Both names are keys of saved values: a changed spelling would lose the mark and let today's gift
// be taken twice.
constexpr char taken[] = "isLingquNewMonthly", takenDay[] = "NewIOSMonthBaoyueDay";
constexpr int32_t diamonds = 1, coins = 2, hero = 101;

// The server's date comes first; the device clock steps in when the parameter is missing or does
// not parse.
int32_t today() {
    const auto server = engine::DateTime::parse(ServerData::GetStringParam("datetime", ""));
    return server.value_or(engine::DateTime::now()).dayOfYear();
}

bool isTaken() {
    return engine::preferences().getInt(taken, 0) == 1;
}

}

void UIPackageNewSubScription::onWake() {
    Panel::onWake();
    // Cleared first, so that the map holds just these two entries: 10 of item 1 and 2000 of item
    // 2.
    newDailyreward.clear();
    newDailyreward[diamonds] = 10;
    newDailyreward[coins] = 2000;
}

void UIPackageNewSubScription::Show(const CallBack_Void&) {
    UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + 100);
    instance->showButtons();
    MusicManager::PlayOneShotUI("subscribePanel", false, 0, true);
    instance->showCollect();
    const bool isChinese = languageManager::instance->isLanType(engine::Language::Chinese);
    for (const auto& text : {instance->descriptionObject1, instance->descriptionObject2})
        if (text && !isChinese) text->setActive(false);
    MusicManager::PlayOneShotUI("packageMonthly", true);
}

void UIPackageNewSubScription::showButtons() {
    const auto is = [](engine::Language language) { return languageManager::instance->isLanType(language); };
    using engine::Language;
    // The branches name fields of one type, so the reference binds to a field and not to a passing
    // copy. A language without a group of its own falls to the English one.
    const Ref<SceneObject>& shown = is(Language::Chinese) || is(Language::ChineseSimplified) ? objCHBtn
                                    : is(Language::Portuguese)                               ? objPROBtn
                                    : is(Language::Indonesian)                               ? objINDOBtn
                                    : is(Language::ChineseTraditional)                       ? objCHTBtn
                                                                                             : objENBtn;
    for (const auto& group : {objCHBtn, objENBtn, objPROBtn, objINDOBtn, objCHTBtn})
        if (group) group->setActive(group == shown);
}

void UIPackageNewSubScription::showCollect() {
    engine::Preferences& saved = engine::preferences();
    // Must run before isTaken() is asked. With day 40 saved and today 41, the mark goes to 0 and
    // 41 is saved, so the gift is on offer; a second call on day 41 changes nothing.
    if (saved.getInt(takenDay, 0) != today()) {
        saved.setInt(taken, 0);
        saved.setInt(takenDay, today());
    }
    // Active even when the gift is gone: the label tells the state, and the click handler refuses.
    CollectBtn->setActive(true);
    LblCollectButton->text = GameHelper::GetStrByKey(isTaken() ? "KeyYLQ" : "KeyCollt");
}

void UIPackageNewSubScription::NewMonthlyOnclickCollect() {
    if (isTaken()) return GameHelper::ShowAlertTip("今日已领取，明天再来吧!");
    const auto saved = engine::preferences().group();
    engine::preferences().setInt(taken, 1);
    ItemManager& items = *ItemManager::instance;
    for (const auto& [id, count] : newDailyreward) {
        items.AddItem(id, count);
        UIManager::instance->showAlertTip(engine::format(
            GameHelper::GetStrByKey("KeyGetItem1"), GameHelper::GetStrByCHS(items.GetItem(id)->name), count));
    }
    // The hero comes once: a player who already owns him gets just the daily items.
    if (items.GetItem(hero)->Count() < 1) items.AddItem(hero, 1);
}

void UIPackageNewSubScription::onclose() {
    UIManager::instance->HidePanel(c_name, false);
    if (UIMain::instance) UIMain::instance->Refresh(false, false);
}

}
