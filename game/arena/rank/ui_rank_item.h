#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Sprite;
class Text;
}

namespace game {

struct CommonRankItem;

// A row of a rank board.
class UIRankItem : public Component {
    DESCRIBED(UIRankItem)
public:
    Ref<engine::Text> textRank, textName, textScore;
    Ref<engine::Image> card, medal, portrait;
    std::vector<std::shared_ptr<engine::Sprite>> medals; // for the first places
    std::vector<std::shared_ptr<engine::Sprite>> heroes; // their faces
    std::shared_ptr<engine::Sprite> ownCard;

    void Refresh(const CommonRankItem& row);
    // The player's own row stands out.
    void Mark(bool isPlayer);
    // Names that the server made up are Chinese.
    static std::string getNickname(const std::string& name);
};

}
