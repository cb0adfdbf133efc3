#include "platform/letter.h"

#include "engine/ui/text.h"

namespace platform {

DESCRIBE(Letter, Page, FIELDS(title, text, gift) METHODS(Close))

void Letter::Write(const std::string& heading, const std::string& words, bool hasGift) {
    title->text = heading;
    text->text = words;
    gift->setActive(hasGift);
}

void Letter::Close() {
    if (isClosed_) return;
    isClosed_ = true;
    engine::destroy(&object());
    onClosed();
}

}
