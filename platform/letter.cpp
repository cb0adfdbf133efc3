#include "platform/letter.h"

#include "engine/input/input.h"
#include "engine/ui/text.h"

namespace platform {

DESCRIBE(Letter, Page, FIELDS(title, text, gift) METHODS(Close))

void Letter::Write(const std::string& heading, const std::string& words, bool hasGift) {
    title->text = heading;
    text->text = words;
    gift->setActive(hasGift);
    if (hasGift) return;
    text->object().setLocalPosition({0, 40, 0}); // room for more
    text->object().setSize({480, 350});
}

// The back key closes it; a frame later, so that the game doesn't hear it too.
void Letter::onFrame() {
    if (isLeft_) return Close();
    isLeft_ = engine::input::isDown(engine::Key::Escape, engine::input::KeysFor::Typing);
}

void Letter::Close() {
    if (isClosed_) return;
    isClosed_ = true;
    engine::destroy(&object());
    onClosed();
}

}
