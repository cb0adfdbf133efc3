#pragma once

#include "game/engine.h"

namespace engine {
class Image;
}

namespace game {

// A row of a table of lamp colours; 255 is full.
struct LampColor {
    DESCRIBED(LampColor)
    int32_t colorid = 0;
    int32_t r = 0, g = 0, b = 0, a = 0;

    Color color() const;
};

// One of the lamps around a game. Its ring says how it begins; the game's own lamps say when it changes.
class Lamp : public Component {
    DESCRIBED(Lamp)
public:
    static inline std::string altasname_flash = "daxiao_paomadeng_zhuangtai1";   // lit
    static inline std::string altasname_unflash = "daxiao_paomadeng_zhuangtai2"; // dark

    Ref<engine::Image> point;
    int32_t mStartColorId = 0;
    bool mStartFlash = false;
    int32_t curColorId = 0, colorcount = 0;
    bool curFlash = false;
    Color oriColor = Color::white(); // as authored

    void ChangeFlash(bool lit);
    void ChangeColor();
    void ResetColor();
    bool getStartFlash() const { return mStartFlash; }
    void startAs(size_t place); // in the ring: every second one lit, the colours in turn

protected:
    virtual int32_t countColors() const = 0;
    virtual Color colorAt(int32_t row) const = 0;
    virtual int32_t colorAfter(int32_t row) const = 0; // the way the colours run

    void change(); // to the other state and the next colour
    void showStartColor();
    void onWake() override;
    void onEnabled() override;
};

}
