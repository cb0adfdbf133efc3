/*
 * Judges a panel by walking its scene tree once and then comparing what the walk met. review()
 * gets the camera from the panel's canvas and makes a Reviewer, whose constructor does the work:
 * look() goes from parent to child, narrows window and alpha on the way and hands texts, images
 * and buttons to their own checks. These write to findings and collect what can be seen in
 * elements_. compare() must run after the walk, since it needs the full list in drawing order.
 */
#include "tools/screens/review.h"

#include "game/arena/rank/ui_rank_item.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/ui/localisation/auto_fit_language.h"

#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <cctype>
#include <cmath>

using namespace engine;

namespace screens {
namespace {

constexpr float thumb = 80;
constexpr float touching = 4; // so far elements may reach into each other

enum class Kind { Text, Button, Picture };

struct Element {
    // Points into the panel's tree, so the tree must stay as it is until compare() is through.
    const SceneObject* object = nullptr;
    Kind kind = Kind::Picture;
    Rect seen;
};

bool isSeen(const Rect& rect) {
    return rect.width > 0 && rect.height > 0;
}

// Both sides of the shared part must exceed touching: a strip of 100 x 4 passes, one of 100 x 5
// counts. An element and its own ancestor never count, as a label belongs on its button.
bool overlap(const Element& a, const Element& b) {
    const Rect both = common(a.seen, b.seen);
    return both.width > touching && both.height > touching && !a.object->isChildOf(*b.object) &&
           !b.object->isChildOf(*a.object);
}

bool usesHan(Language language) {
    return language == Language::Chinese || language == Language::ChineseSimplified ||
           language == Language::ChineseTraditional || language == Language::Japanese;
}

bool hasHan(std::string_view text) {
    // The loop has no step of its own; nextCharacter moves at past the character it reads.
    for (size_t at = 0; at < text.size();)
        if (const char32_t c = nextCharacter(text, at); c >= 0x4E00 && c < 0xA000) return true;
    return false;
}

// Three small letters in a row; names such as VIP are the same in all languages.
bool hasLatinWord(std::string_view text) {
    int letters = 0;
    for (const char c : text)
        if (letters = c >= 'a' && c <= 'z' ? letters + 1 : 0; letters == 3) return true;
    return false;
}

// Other players are called as they are, in every language.
std::string withoutNames(std::string text) {
    for (const std::string& name : game::TurnBasedData::s_stringDefaultName)
        text = replaceAll(text, name, "");
    return text;
}

// Compares addresses, so other texts in the same row are still checked for their language.
bool isPlayersName(const Text& text) {
    const auto row = text.object().getInParents<game::UIRankItem>();
    return row && row->textName == &text;
}

// "KeyStart" is a key, "Keyboard" isn't, because the fourth character must be a capital or a
// digit. The test of the size comes first and keeps text[3] within the text.
bool isKey(std::string_view text) {
    return (text.starts_with("Key") || text.starts_with("key")) && text.size() > 3 &&
           std::all_of(text.begin(), text.end(),
                       [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }) &&
           (std::isupper(static_cast<unsigned char>(text[3])) ||
            std::isdigit(static_cast<unsigned char>(text[3])));
}

class Reviewer {
public:
    Reviewer(const SceneObject& panel, const Camera& camera, Language language)
        : panel_(panel), toScreen_(camera), language_(language) {
        // Must be known before look(), because lookAtText() chooses by it whether to name each
        // foreign text. Without it they are just counted, and one line sums them up at the end.
        isTranslated_ = panel.getBelow<game::AutoFitLanguage>() != nullptr;
        look(panel, {0, 0, screen::canvas.x, screen::canvas.y}, 1);
        compare();
        if (foreign_ && !isTranslated_) findings.push_back(str("isn't translated: ", foreign_, " texts"));
    }

    std::vector<std::string> findings;

private:
    // Names the object by its path below the panel: "Home/Shop/Buy" in the panel "Home/Shop"
    // becomes "Buy". The panel itself keeps its full path.
    template <class... Words> void find(const SceneObject& object, const Words&... words) {
        const std::string path = object.path(), top = panel_.path();
        findings.push_back(
            str(path.size() > top.size() ? path.substr(top.size() + 1) : path, ": ", words...));
    }

    // Window and alpha are copies, so what an object narrows holds for its children but not for
    // its siblings. Groups multiply: 0.5 within 0.15 gives 0.075, and the whole branch is left
    // out.
    void look(const SceneObject& object, Rect window, float alpha) {
        if (!object.isActive() || isFlat(object)) return;
        const CanvasNode node(object);
        if (node.group) alpha *= node.group->alpha;
        if (alpha < 0.1f) return;
        const Rect place = toScreen_.bounds(object, object.rect());
        if (node.mask) window = common(window, place);
        for (const Graphic* graphic : node.graphics) {
            // A faint graphic is skipped alone; its children are still visited, because its colour
            // doesn't go into alpha.
            if (!graphic || graphic->color.a * graphic->fade * alpha < 0.1f) continue;
            if (const auto text = dynamic_cast<const Text*>(graphic)) lookAtText(*text, window);
            if (const auto image = dynamic_cast<const Image*>(graphic))
                lookAtImage(*image, common(window, place));
        }
        // Comes after the object's own graphics and before its children, which keeps elements_ in
        // drawing order.
        if (object.get<Button>() || object.get<Toggle>()) lookAtButton(object, place, window);
        for (const SceneObject* child : object.children()) look(*child, window, alpha);
    }

    void lookAtText(const Text& text, const Rect& window) {
        if (trim(text.text).empty()) return;
        const SceneObject& object = text.object();
        const Rect ink = letters(text);
        // The outline is taken off at both edges: ink 44 high with an outline of 2 counts as 40.
        // One unit too much is still let through below.
        const Vector2 size{text.layout().size.x, ink.height - 2 * text.outlineWidth},
            room = object.rect().size();
        if (size.x > room.x + 1 || size.y > room.y + 1)
            find(object, "\"", text.text, "\" takes ", std::lround(size.x), " x ", std::lround(size.y),
                 " of ", std::lround(room.x), " x ", std::lround(room.y));
        // Lines of Han characters may break between any two of them, so there is no word to break.
        if (text.layout().breaksWords && !hasHan(text.text))
            find(object, "\"", text.text, "\" breaks a word");
        // Keys go first, so that one isn't also counted as a foreign text. With a Han language a
        // text is foreign if it has a Latin word and no Han character, otherwise if it has any Han
        // character. "Level 5" is foreign in Chinese, "VIP" and "12/30" aren't.
        if (isKey(text.text))
            find(object, "the key \"", text.text, "\" has no text");
        else if (const std::string words = isPlayersName(text) ? "" : withoutNames(text.text);
                 usesHan(language_) ? !hasHan(words) && hasLatinWord(words) : hasHan(words)) {
            ++foreign_;
            if (isTranslated_) find(object, "\"", text.text, "\" is in another language");
        }
        const Rect place = toScreen_.bounds(object, ink);
        const Rect seen = common(window, place);
        if (isSeen(seen)) elements_.push_back({&object, Kind::Text, seen});
        // Takes the unclipped place, since seen is cut to the window and can't reach out of the
        // picture.
        if (!isWithinMask(object) && isCut(place))
            find(object, "\"", text.text, "\" reaches out of the picture");
    }

    // Where the letters stand in the text's rectangle.
    static Rect letters(const Text& text) {
        // Called for its effect, before the bounds are read; the mesh itself isn't used here.
        const_cast<Text&>(text).mesh();
        return text.meshBounds();
    }

    void lookAtImage(const Image& image, const Rect& seen) {
        // A tinted image without a sprite passes as a plain area of colour; only pure white is
        // taken for a missing picture.
        if (!image.sprite && image.color == Color::white() && isSeen(seen))
            find(image.object(), "a picture without a sprite");
        if (isSeen(seen) && image.color.a > 0.5f) elements_.push_back({&image.object(), Kind::Picture, seen});
    }

    // The size is judged by the whole place, not by the part a mask leaves, so a button half
    // scrolled away isn't called small. Half a unit is allowed for rounding: 79.5 passes, 79.4
    // doesn't.
    void lookAtButton(const SceneObject& button, const Rect& place, const Rect& window) {
        const Rect seen = common(window, place);
        if (place.width < thumb - 0.5f || place.height < thumb - 0.5f)
            find(button, "a button of ", std::lround(place.width), " x ", std::lround(place.height),
                 " is too small for a thumb");
        if (!isWithinMask(button) && isCut(place)) find(button, "a button reaches out of the picture");
        if (!isSeen(seen)) return;
        elements_.push_back({&button, Kind::Button, seen});
        // Taps the middle and four points around it, within the visible part. If 100 x 80 are seen
        // from 0, 0, these are 50, 40 and then 25, 20 and so on. The first covered point ends the
        // test, so a button gets this finding once at most.
        for (const Vector2 share :
             {Vector2{0.5f, 0.5f}, {0.25f, 0.25f}, {0.75f, 0.25f}, {0.25f, 0.75f}, {0.75f, 0.75f}}) {
            const SceneObject* hit =
                pointers::interfaceAt({seen.x + seen.width * share.x, seen.y + seen.height * share.y});
            if (hit && hit->isChildOf(button)) continue;
            return find(button, "a button is covered by ", hit ? hit->path() : "nothing that takes taps");
        }
    }

    // What waits beside the picture to slide in isn't.
    static bool isCut(const Rect& place) {
        if (!isSeen(common(place, {0, 0, screen::canvas.x, screen::canvas.y}))) return false;
        return place.x < -touching || place.y < -touching || place.right() > screen::canvas.x + touching ||
               place.top() > screen::canvas.y + touching;
    }

    // What scrolls may be out of sight.
    bool isWithinMask(const SceneObject& object) const { return object.getInParents<Mask>() != nullptr; }

    // Elements are in the order in which they are drawn. Pictures may lie over each other and under the rest.
    void compare() {
        for (size_t i = 0; i < elements_.size(); ++i)
            for (size_t k = i + 1; k < elements_.size(); ++k) {
                const Element &below = elements_[i], &above = elements_[k];
                // Leaves a text under anything, and a button under a text or another button. A
                // picture over a button is judged by the taps in lookAtButton() instead.
                const bool isPlanned = below.kind == Kind::Picture ||
                                       (below.kind == Kind::Button && above.kind == Kind::Picture);
                if (!isPlanned && overlap(below, above))
                    find(*above.object, "lies over ", below.object->path().substr(panel_.path().size() + 1));
            }
    }

    const SceneObject& panel_;
    ScreenMap toScreen_;
    Language language_;
    bool isTranslated_ = false;
    int foreign_ = 0; // texts in another language
    std::vector<Element> elements_;
};

}

std::vector<std::string> review(const SceneObject& panel, Language language) {
    const Canvas* canvas = Canvas::of(panel);
    if (!canvas || !canvas->camera) return {"stands on no canvas"};
    return Reviewer(panel, *canvas->camera, language).findings;
}

}
