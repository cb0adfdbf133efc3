#pragma once

#include "game/engine.h"

namespace game {

// A mark on the display over something that the player shall tap. Its picture changes as time runs out.
class ClickItem : public Component {
    DESCRIBED(ClickItem)
public:
    float startTime = 0, lifeTime = 0; // in real time
    Vector3 position;
    bool isShow = true;
    int32_t id = 0; // 1 on the right, 2 on the left

    void SetPosition(float x, float y, float z);
    void SetSprite(const std::string& spriteName);
    void Updata();
    // The mark stays, this component goes.
    void ClickDestroy();
    void Hide();

private:
    Routine RemoveLater();
};

}
