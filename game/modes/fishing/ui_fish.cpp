/*
 * Shows the fish market as a column of rows, one for each fish the FishManager lists, with price,
 * change and quality. Show opens the panel and init fetches the list and fills the rows. While the
 * panel is enabled it listens to the manager and runs a routine that counts down each second,
 * draws new prices when the time is up and refreshes the rows. The deadline is kept in a static as
 * well, so a panel created later carries on with the same countdown.
 */
#include "game/modes/fishing/ui_fish.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/modes/fishing/ui_fish_buy_sell.h"
#include "game/ui/panels/card_list.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIButtonFish, Component,
         FIELDS(m_listUp, m_listOff, m_listSpread, m_listQuality, m_qualityInterval, m_labelName,
                m_labelPrice, m_fish, m_spriteItem) METHODS(Refresh, OnClickBuy, OnClickSell))
DESCRIBE(UIFish, AutoFitLanguage,
         FIELDS(m_buttonfish, m_fish, m_buttonInterval, m_labelTime, m_second)
             METHODS(Show, init, Refresh, iniFish, RefreshFishList, RefreshSrollView, OnClose, OpenedByName))

static const DeveloperScreens::Entry fishScreen("UIFish", [] { UIFish::Show(); });

// ---------------------------------------------------------------- a row

void UIButtonFish::init(std::shared_ptr<FishConfig> fish) {
    m_fish = std::move(fish);
    Refresh();
}

void UIButtonFish::Refresh() {
    // The routine refreshes spare rows too, and one that never had init has no fish.
    if (!m_fish) return;
    // From 12 to 15 the change is 3: the "up" parts show and the text is "+3". An unchanged price
    // counts as not risen and reads "0"; a fall brings its own minus sign.
    const int32_t price = m_fish->getCurrentPrice(), change = price - m_fish->getPreviousPrice();
    m_labelName->text = engine::format(GameHelper::GetStrByCHS("{0} {1:N1}斤"),
                                       GameHelper::GetStrByCHS(m_fish->Iitem()->name), m_fish->weight());
    for (const Ref<SceneObject>& part : m_listOff) part->setActive(change < 1);
    for (const Ref<SceneObject>& part : m_listUp) part->setActive(change > 0);
    m_labelPrice->text = engine::str(price);
    RefreshQuality();
    ImageUtil::SetSprite(m_spriteItem, m_fish->Iitem()->spriteName);
    for (const Ref<engine::Text>& text : m_listSpread)
        text->text = engine::str(change > 0 ? "+" : "", change);
}

void UIButtonFish::RefreshQuality() {
    // A negative quality must become 0 before the cast, or it would turn into a huge unsigned
    // count.
    const auto stars = static_cast<size_t>(std::max(0, m_fish->Quality));
    copyCards(m_listQuality, stars, {});
    for (size_t i = 0; i < stars; ++i) {
        SceneObject& star = m_listQuality[i]->object();
        star.setActive(true);
        // Centres the stars: three at an interval of 30 stand at -30, 0 and 30.
        const float middle = static_cast<float>(stars - 1) * 0.5f;
        star.setLocalPosition({m_qualityInterval * (static_cast<float>(i) - middle), 0, 0});
    }
    // Stars left from a better fish are hidden, not destroyed, and serve again later.
    for (size_t i = stars; i < m_listQuality.size(); ++i) m_listQuality[i]->object().setActive(false);
}

void UIButtonFish::OnClickBuy() {
    UIFishBuySell::Show(m_fish->itemID, TypeFishBuySell::Buy);
}
void UIButtonFish::OnClickSell() {
    UIFishBuySell::Show(m_fish->itemID, TypeFishBuySell::Sell);
}

// ---------------------------------------------------------------- the market

void UIFish::Show() {
    openOnTop(800);
    instance->init();
}

void UIFish::init() {
    iniFish();
    RefreshFishList();
}

void UIFish::onWake() {
    Panel::onWake();
    s_instance = this;
    // Zero ticks means that no prices were drawn since the program started. Otherwise the old
    // deadline is taken over, and if it has passed meanwhile, tick() draws on its first round.
    m_time = nextPrices_;
    if (m_time.ticks == 0) initTime();
}

void UIFish::onEnabled() {
    Panel::onEnabled();
    FishManager::instance().addListener({this, &UIFish::iniFish});
    FishManager::instance().addListener({this, &UIFish::RefreshFishList});
    startRoutine(tick(), "tick");
}

void UIFish::onDisabled() {
    // Must mirror onEnabled, or the manager would go on calling a disabled panel and a second
    // enabling would register it twice.
    FishManager::instance().removeListener({this, &UIFish::iniFish});
    FishManager::instance().removeListener({this, &UIFish::RefreshFishList});
    stopRoutines("tick");
    Panel::onDisabled();
}

void UIFish::initTime() {
    // Counts from now and not from the old deadline, so missed intervals are not made up: after an
    // hour away with 600 seconds between prices there is one draw, not six.
    m_time = nextPrices_ = engine::DateTime::now().plusSeconds(m_second);
    FishManager::instance().randomFishPrice();
}

Routine UIFish::tick() {
    // Has no end of its own; onDisabled stops it by the name "tick".
    while (true) {
        if (engine::DateTime::now() >= m_time) {
            initTime();
            for (const Ref<UIButtonFish>& row : m_buttonfish) row->Refresh();
        }
        // The remaining ticks are read as a time of day: 90 seconds left show as 00:01:30. This
        // holds for waits under a day.
        const engine::DateTime left{m_time.ticks - engine::DateTime::now().ticks};
        m_labelTime->text =
            engine::format("{0:D2}:{1:D2}:{2:D2}", left.hour(), left.minute(), left.seconds());
        co_await engine::seconds(1);
    }
}

void UIFish::iniFish() {
    m_fish = FishManager::instance().getFishConfigList();
}

void UIFish::RefreshFishList() {
    copyCards(m_buttonfish, m_fish.size(), {});
    for (size_t i = 0; i < m_fish.size(); ++i) {
        SceneObject& row = m_buttonfish[i]->object();
        row.setActive(true);
        // The interval is negative, so the first fish is on top: three rows at -100 stand at 100,
        // 0 and -100.
        const float middle = static_cast<float>(m_fish.size() - 1) * 0.5f;
        row.setLocalPosition({0, m_buttonInterval * (static_cast<float>(i) - middle), 0});
        m_buttonfish[i]->init(m_fish[i]);
    }
    for (size_t i = m_fish.size(); i < m_buttonfish.size(); ++i) m_buttonfish[i]->object().setActive(false);
}

}
