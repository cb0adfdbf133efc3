/*
 * Lays out one label per letter, making labels as needed and colouring each by its state.
 */
#include "game/hud/run/word_letters.h"

#include "game/tasks/words/word_task_manger.h"
#include "game/ui/panels/card_list.h"

#include "engine/ui/text.h"

namespace game {

void WordLetters::Show(std::vector<int32_t>& states) const {
    const WordTaskManger& words = WordTaskManger::instance();
    const auto task = words.GetCurrentWordConfig();
    if (!task || task->wordlist.empty()) return;
    const auto count = task->wordlist.size();
    words.UnReleaseWordState(static_cast<int32_t>(count), states);
    copyCards(labels, count, {});
    for (size_t i = 0; i < count; ++i) {
        engine::Text& letter = *labels[i];
        letter.object().setActive(true);
        // Centres the row: three letters at interval 50 stand at -50, 0 and 50.
        letter.object().setLocalPosition(
            {interval * (static_cast<float>(i) - static_cast<float>(count - 1) / 2), 0, 0});
        letter.text = task->wordlist[i];
        letter.color = states[i] == 1 ? highlight : normal;
    }
    // Labels left over from a longer word are hidden, not removed, for later use.
    for (size_t i = count; i < labels.size(); ++i) labels[i]->object().setActive(false);
}

}
