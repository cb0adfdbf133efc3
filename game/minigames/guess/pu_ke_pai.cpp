/*
 * Draws a card face and, while the player may choose, replaces it with a random one whenever the
 * main panel's counter comes round. The main panel uses the same drawing methods for the card that
 * shows a guess's result.
 */
#include "game/minigames/guess/pu_ke_pai.h"

#include "game/minigames/guess/ui_guess_main_panel.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PuKePai, Component,
         FIELDS(number1, number2, suit1, suit2) METHODS(ShowNum, ShowHuaSe, GetHuaSeColor))

void PuKePai::ShowNum(int32_t num, Color color) {
    for (const Ref<engine::Text>& corner : {number1, number2}) {
        corner->text = num == 1 ? "A" : engine::str(num);
        corner->color = color;
    }
}

void PuKePai::ShowHuaSe(int32_t suit) {
    for (const Ref<engine::Image>& corner : {suit1, suit2})
        ImageUtil::SetSprite(corner, engine::str("daxiao_pukepai_", suit));
}

Color PuKePai::GetHuaSeColor(int32_t suit) {
    // Even suits are red and odd ones black, which must agree with the pictures daxiao_pukepai_0
    // and so on.
    return suit % 2 == 0 ? Color{1, 0, 0, 1} : Color{0, 0, 0, 1};
}

void PuKePai::onFrame() {
    const Ref<UIGuessMainPanel> game = UIGuessMainPanel::instance;
    // The main panel advances the counter. With a speed of 6 the face changes when it stands at 5.
    if (!game || game->pukepaicount + 1 != game->PuKePaiSpeed) return;
    if (game->guessState != GuessState::ChooseStart && game->guessState != GuessState::Choosing) return;
    const int32_t suit = engine::random::range(0, 4), number = engine::random::range(1, 11);
    ShowNum(number, GetHuaSeColor(suit));
    ShowHuaSe(suit);
}

}
