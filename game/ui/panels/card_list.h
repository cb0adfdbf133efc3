#pragma once

#include "game/engine.h"

#include <vector>

namespace game {

// Copies the first card until there are enough of them, each a step further than the one before.
template <class T> void copyCards(std::vector<Ref<T>>& cards, size_t count, Vector3 step) {
    const SceneObject& first = cards.at(0)->object();
    for (size_t i = cards.size(); i < count; ++i) {
        SceneObject& card = clone(first, first.parent());
        card.setLocalPosition(first.localPosition() + step * static_cast<float>(i));
        cards.emplace_back(card.get<T>());
    }
}

}
