/*
 * Pays random coins for taps on a box until its energy is used up, then fills it again after a
 * wait. Energy and the end of the wait are saved under keys with m_version, so both outlast the
 * page. Each change of state ends in init, which reads the saved energy and either shows the taps
 * left or starts the timer whose end calls Fill. Beside this, a tap may start a routine that
 * offers a pack once the finger rests.
 */
#include "game/levels/map/map_collection.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

#include <array>

namespace game {

DESCRIBE(MapCollection, Component,
         FIELDS(m_minCoin, m_maxCoin, m_probablity, c_energyMax, c_minuteMax, m_version, m_timer, m_stringGet,
                m_objectGet, m_listParticle, m_particleIndex)
             METHODS(OnClickCollection, ShowRandomPackage, m_isShowPackage))

std::string MapCollection::energyKey() const {
    return engine::str("MapCollection_energy", m_version);
}
std::string MapCollection::timeKey() const {
    return engine::str("MapCollection_time", m_version);
}
int32_t MapCollection::m_energy() const {
    return PlayerUtils::GetInt(energyKey(), c_energyMax);
}
void MapCollection::setEnergy(int32_t taps) const {
    PlayerUtils::Save(energyKey(), taps);
}

void MapCollection::onEnabled() {
    m_particleIndex = 0;
    init();
}

void MapCollection::init() {
    // Stops a countdown from an earlier call before the state is chosen anew.
    m_timer->StopTime();
    if (m_energy() > 0) return ShowLeft(0);
    // The saved end is used, so reopening the page does not begin the wait again; the full wait
    // from now is only the fallback.
    const engine::DateTime end =
        GameHelper::getTimeByKey(timeKey(), engine::DateTime::now().plusSeconds(60.0 * c_minuteMax));
    m_timer->init({this, &MapCollection::Fill}, {this, &MapCollection::ShowLeft}, end,
                  TypeTimer::Minuts_Seconds, true);
}

void MapCollection::ShowLeft(int32_t seconds) {
    // While seconds remain, the text is left to the timer and only m_objectGet is hidden.
    if (seconds <= 0) m_timer->RefreshTime(engine::format(GameHelper::GetStrByCHS(m_stringGet), m_energy()));
    show(m_objectGet, seconds <= 0);
}

void MapCollection::Fill() {
    // Must come before init, which would otherwise still find 0 and start another wait.
    setEnergy(c_energyMax);
    init();
}

void MapCollection::OnClickCollection() {
    if (m_energy() <= 0) {
        GameHelper::ShowAlertTip("宝箱冷却中，请稍后");
        return Offer();
    }
    const int32_t coins = engine::random::range(m_minCoin, m_maxCoin + 1);
    {
        // Holds the spent tap, the coins and the end of the wait in one group of saves, closed
        // with this block before any tip or offer appears.
        const auto saved = engine::preferences().group();
        setEnergy(m_energy() - 1);
        ItemManager::instance->AddItem(ItemID::Coin, coins);
        // The energy is read back after the save: the tap that takes it from 1 to 0 sets the end,
        // with c_minuteMax 1 that is 60 seconds from now. init below depends on it.
        if (m_energy() == 0)
            GameHelper::setTimeByKey(timeKey(), engine::DateTime::now().plusSeconds(60.0 * c_minuteMax));
    }
    GameHelper::ShowAlertTipStright(engine::format(GameHelper::GetStrByCHS("恭喜您获得:金币x{0}"), coins));
    Sparkle();
    if (m_probablity >= engine::random::value()) Offer();
    init();
}

void MapCollection::Sparkle() {
    if (m_listParticle.empty()) return;
    const auto count = static_cast<int32_t>(m_listParticle.size());
    const Ref<engine::ParticleSystem> particles =
        m_listParticle[static_cast<size_t>(m_particleIndex % count)];
    // Moves on before the check for an empty slot, so such a slot costs one tap its effect but
    // does not stop the round. Three systems play as 0, 1, 2, 0.
    m_particleIndex = (m_particleIndex + 1) % count;
    if (!particles) return;
    for (engine::ParticleSystem* part : particles->object().getAllBelow<engine::ParticleSystem>()) {
        part->Clear();
        part->Play();
    }
}

// ---------------------------------------------------------------- a pack's offer

bool MapCollection::m_isShowPackage() {
    return ButtonPayConfig::s_isGlobalOpen() || GameHelper::GetIntParamNet("MapCollection_Open", 0) == 1;
}

void MapCollection::Offer() {
    // One wait at a time: taps during it add no second offer.
    if (!offer_.isRunning()) offer_ = startRoutine(OfferToRestingFinger());
}

// A pack that came up between two taps would be bought.
Routine MapCollection::OfferToRestingFinger() {
    constexpr float rest = 2; // seconds
    // Any touch sets the count back to 0, so two seconds without a touch must pass in a row.
    // Unscaled time keeps the wait the same when the game is slowed or paused.
    for (float rested = 0; rested < rest; rested += engine::frame::unscaledDelta()) {
        if (!engine::input::touches().empty()) rested = 0;
        co_await engine::nextFrame();
    }
    const UIManager& panels = *UIManager::instance;
    // Another panel may have opened during the wait; then the offer is dropped, not put off.
    if (panels.GetContainerPanel(&object()) == panels.GetTopPanel()) ShowRandomPackage();
}

void MapCollection::ShowRandomPackage() {
    if (!m_isShowPackage()) return;
    struct Pack {
        int32_t item, panel; // not owned; sells it
    };
    constexpr std::array packs{Pack{120, 120}, Pack{122, 1003}, Pack{124, 124}, Pack{125, 133},
                               Pack{126, 132}};
    std::vector<int32_t> offers;
    for (const Pack& pack : packs) {
        // Item 126 also needs the UI state; the others are offered anywhere.
        const bool isInMenus = pack.item != 126 || GameHelper::isPoorState(UIManager::instance, "UI");
        const auto record = PackageManager::instance().getPackConfigByItemID(pack.item);
        if (isInMenus && record && !record->isGet()) offers.push_back(pack.panel);
    }
    // The draw below needs at least one panel to choose from.
    if (offers.empty()) return;
    PackPanels::open(engine::random::pick(offers));
}

}
