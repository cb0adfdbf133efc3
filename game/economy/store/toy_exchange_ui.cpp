/*
 * Fills the panel whenever it is enabled and answers its exchange button. The card counts are read
 * once from ItemManager, so they stay as shown until the panel is enabled again. The SDK's IsCM
 * answer decides whether the label or the button shows.
 */
#include "game/economy/store/toy_exchange_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ToyExchangeUI, Component,
         FIELDS(toyCard1Num, toyCard2Num, toyCard3Num, toyCard4Num, Coupon5, Coupon15, Coupon30,
                exchangeLabel, exchageButton) METHODS(OnExchange, OnClose))

void ToyExchangeUI::onEnabled() {
    const auto count = [](ItemID card) { return engine::str(ItemManager::instance->GetItem(card)->Count()); };
    toyCard1Num->text = count(ItemID::ToyCard1);
    toyCard2Num->text = count(ItemID::ToyCard2);
    toyCard3Num->text = count(ItemID::ToyCard3);
    toyCard4Num->text = count(ItemID::ToyCard4);
    for (const Ref<engine::Text>& coupon : {Coupon5, Coupon15, Coupon30}) coupon->text = "0";

    const auto server = QuorlinManager::Instance();
    const bool isCM = server && server->quorlinSDK->IsCM();
    if (exchangeLabel) exchangeLabel->object().setActive(isCM);
    // The field is the text inside the button, so the Button found among its parents is switched
    // instead. Without a server isCM is false and the button shows.
    exchageButton->object().getInParents<engine::Button>()->object().setActive(!isCM);
}

void ToyExchangeUI::OnExchange() {
    const auto server = QuorlinManager::Instance();
    if (!server) return;
    server->quorlinSDK->openOldRank("", "exchange");
    if (server->quorlinSDK->IsHaveInternet()) GameHelper::ShowAlertTip("活动暂未开启，敬请期待");
}

}
