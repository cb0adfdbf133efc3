#pragma once

#include <cstdint>

namespace game {

// For a player who has too few coins or diamonds: one video gives some at once, and every tenth of another
// kind gives many.
struct ShortageVideos {
    const char* key; // of the saved count
    int32_t itemId;
    int32_t oncePosition, onceCount;
    int32_t bonusPosition, bonusCount;

    static const ShortageVideos& of(bool isDiamond);

    int32_t watched() const; // since the last bonus
    void setWatched(int32_t count) const;
    // One more: true when it brought the bonus.
    bool count() const;
};

}
