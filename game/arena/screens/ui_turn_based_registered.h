#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class InputField;
class Sprite;
class Text;
}

namespace game {

// A portrait to choose from.
class UITurnBasedRegisteredCard : public Component {
    DESCRIBED(UITurnBasedRegisteredCard)
public:
    Ref<engine::Text> m_textName;
    Ref<SceneObject> m_objectName; // only on the chosen one
    Ref<engine::Image> m_imageRole;
    std::vector<std::shared_ptr<engine::Sprite>> m_listSprite; // by index, as the names
    Ref<SceneObject> m_objectZoom;
    float m_FzoomMin = 1, m_FzoomMax = 2;
    std::vector<Ref<engine::Image>> m_listImageSelected; // its frame
    std::shared_ptr<engine::Sprite> m_spriteForegroundSelected, m_spriteForeground;
    int32_t m_index = 0;
    std::vector<std::string> m_listStringName;
    bool m_isSelect = false;

    void init(bool isSelect, int32_t index);
    void Refresh();
    void OnClickSelect();
};

// Before the first visit to the arena: a name that is drawn, and a portrait.
class UITurnBasedRegistered : public Panel<UITurnBasedRegistered> {
    DESCRIBED(UITurnBasedRegistered)
public:
    static constexpr char c_name[] = "UITurnBasedRegistered";

    Ref<engine::InputField> m_inputFieldName;
    std::vector<Ref<UITurnBasedRegisteredCard>> m_listCard; // the first is copied as often as needed
    float m_FoffsetX = 200;
    int32_t m_index = 0;
    std::string m_stringName;

    // Who is registered comes to the lobby at once.
    static void Show();
    void init();
    void Refresh();
    void OnClickRandomName();
    void OnClickPrevious();
    void OnClickNext();
    void OnSelectIndex(int32_t index);
    void OnClickRegistered();

private:
    int32_t count() const { return static_cast<int32_t>(m_listCard.size()); }
};

}
