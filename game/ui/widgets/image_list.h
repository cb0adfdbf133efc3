#pragma once

#include "game/engine.h"

#include "engine/ui/image.h"

#include <vector>

namespace game {

// Images side by side, as many as are needed: the first one is copied, the ones too many are hidden.
using ImageList = std::vector<Ref<engine::Image>>;

inline engine::Image& showImage(ImageList& list, size_t index) {
    while (list.size() <= index) {
        const Ref<engine::Image> first = list.at(0);
        list.push_back(&engine::cloneOf(*first, first->object().parent()));
    }
    const Ref<engine::Image>& image = list[index];
    image->object().setActive(true);
    return *image;
}

inline void hideImagesFrom(const ImageList& list, size_t index) {
    for (; index < list.size(); ++index) list[index]->object().setActive(false);
}

}
