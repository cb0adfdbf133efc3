#pragma once

#include "game/engine.h"

namespace game {

class UITimer;

enum class TypeSpecial : int32_t {
    Time,       // rests between two plays
    ItemConsume // each play takes items
};
ENUM_NAMES(TypeSpecial)

// The way into the special level, on the map and on the hub.
class MapItemUISpecial : public Component {
    DESCRIBED(MapItemUISpecial)
public:
    int32_t m_levelID = 0; // levels that must be passed before it appears
    TypeSpecial m_type = TypeSpecial::Time;
    int32_t m_minute = 0;
    Ref<UITimer> m_timer;
    int32_t m_itemID = 0, m_itemConsumeCount = 0;
    bool m_isOpen = false;
    int32_t key = 0; // of its first play

    void init();
    void OnClickStartGame();
    void OnClickStartGameMain(); // from the hub

private:
    void Refresh();
    void Open();
    void start(const char* page);
    void Enter();
    bool isNew() const;
};

}
