/*
 * init stores the text, empties the display and starts a coroutine that shows an ever longer
 * beginning of it, with a wait after each character.
 */
#include "game/ui/widgets/ui_text_add_string.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UITextAddString, Component, FIELDS(m_text, m_stringContent, m_Ftime) METHODS(init))

void UITextAddString::init(const std::string& content) {
    m_stringContent = content;
    m_text->text.clear();
    stopRoutines("corutine_refreshText");
    startRoutine(corutine_refreshText(), "corutine_refreshText");
}

Routine UITextAddString::corutine_refreshText() {
    for (size_t at = 0; at < m_stringContent.size();) {
        // Moves `at` past a whole character, which may take several bytes, so that substr doesn't
        // cut one apart.
        engine::nextCharacter(m_stringContent, at);
        m_text->text = m_stringContent.substr(0, at);
        co_await engine::seconds(m_Ftime);
    }
}

}
