/*
 * Draws boxes, labels, buttons, text fields and scrolled areas on top of the picture with Dear
 * ImGui, described anew by calls in every frame. The first call in a frame runs begin(), which
 * feeds in input and opens one window over the whole screen; end() closes it in the Gui phase, and
 * draw() hands the result to drawCanvas(). They all work on the one state in now. Places here are
 * counted from the top left, while the engine counts from the bottom, so y is turned over on the
 * way in and out.
 */
#include "engine/ui/gui.h"

#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/render/canvas_draw.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cstring>
#include <map>
#include <memory>

#include <imgui.h>

namespace engine {
namespace {

constexpr float fontSize = 32; // letters are drawn once at this size, and scaled
constexpr std::pair<ImGuiKey, Key> editingKeys[] = {
    {ImGuiKey_Backspace, Key::Backspace}, {ImGuiKey_Delete, Key::Delete}, {ImGuiKey_LeftArrow, Key::Left},
    {ImGuiKey_RightArrow, Key::Right},    {ImGuiKey_Home, Key::Home},     {ImGuiKey_End, Key::End},
    {ImGuiKey_Enter, Key::Enter},         {ImGuiKey_Escape, Key::Escape}};

// letters, known, hasNewLetters and scrolled are carried from frame to frame, while style,
// origins, taken and pen start afresh in begin().
struct {
    gui::Style style;
    int64_t frame = -1; // that was begun last
    bool isOpen = false;
    // Numbers the items of a frame. ImGui knows an item again by this number, so the same calls
    // should come in the same order from frame to frame.
    int items = 0;
    std::shared_ptr<Texture> letters;
    ImFontGlyphRangesBuilder known;
    bool hasNewLetters = true;
    std::vector<Vector2> origins; // of scrolled areas, innermost last
    std::vector<Rect> taken;      // where taps end here, from the picture's top left
    std::map<int, Vector2> scrolled;
    Vector2 pen; // where stacked things go on
    float left = 0, rowHeight = 0;
    bool isRow = false;
} now;

ImVec2 vec(Vector2 v) {
    return {v.x, v.y};
}
ImU32 paint(Color c) {
    return ImGui::ColorConvertFloat4ToU32({c.r, c.g, c.b, c.a});
}

// Only letters that were in use: a table of all Han would take long to draw.
void drawLetters() {
    // The atlas keeps a pointer to the ranges instead of a copy, so they must outlive this call.
    static ImVector<ImWchar> ranges;
    ranges.clear();
    now.known.BuildRanges(&ranges);
    ImFontAtlas& atlas = *ImGui::GetIO().Fonts;
    atlas.Clear();
    ImFontConfig config;
    config.FontDataOwnedByAtlas = false;
    config.OversampleH = 1;
    for (const auto& font : Font::all()) {
        const std::string_view file = font->file();
        atlas.AddFontFromMemoryTTF(const_cast<char*>(file.data()), static_cast<int>(file.size()), fontSize,
                                   &config, ranges.Data);
        // From the second font on, letters are added to the first font where it lacks them. The
        // first may not merge, as there is nothing to merge into.
        config.MergeMode = true;
    }
    if (atlas.Fonts.empty()) atlas.AddFontDefault();
    unsigned char* pixels = nullptr;
    int width = 0, height = 0;
    atlas.GetTexDataAsRGBA32(&pixels, &width, &height);
    std::vector<Color32> colors(static_cast<size_t>(width) * static_cast<size_t>(height));
    std::memcpy(colors.data(), pixels, colors.size() * sizeof(Color32));
    now.letters = std::make_shared<Texture>(width, height);
    now.letters->setPixels(std::move(colors));
    atlas.SetTexID(now.letters.get());
    now.hasNewLetters = false;
}

// By what was shown in the frame before.
bool isTaken(Vector2 position) {
    const Vector2 place{position.x, screen::size().y - position.y};
    // Areas count in the frame they were made and the next: those from frame 10 still hold in 11
    // and lapse in 12 if nothing was shown since.
    return now.frame + 1 >= frame::count() &&
           std::any_of(now.taken.begin(), now.taken.end(), [&](const Rect& r) { return r.contains(place); });
}

void take(const Rect& place) {
    const Vector2 low = now.origins.back() + Vector2{place.x, place.y};
    now.taken.push_back({low.x, low.y, place.width, place.height});
}

void open() {
    input::setOverlay(isTaken);
    input::addTyping([] { return ImGui::GetIO().WantTextInput; });
    ImGui::CreateContext();
    ImGuiIO& io = ImGui::GetIO();
    io.IniFilename = nullptr;
    for (const auto& [key, ours] : editingKeys) io.KeyMap[key] = static_cast<int>(ours);
    now.known.AddRanges(io.Fonts->GetGlyphRangesDefault());
    ImGuiStyle& look = ImGui::GetStyle();
    look.FrameRounding = 8;
    look.WindowPadding = {0, 0};
    look.WindowBorderSize = 0;
    look.ScrollbarSize = 20;
}

void readInput() {
    ImGuiIO& io = ImGui::GetIO();
    const Vector2 size = screen::size();
    const std::vector<Touch>& touches = input::overlayTouches();
    const Vector2 pointer = touches.empty() ? input::pointer() : touches.front().position;
    io.DisplaySize = vec(size);
    io.DeltaTime = std::max(0.0001f, frame::unscaledDelta());
    io.MousePos = {pointer.x, size.y - pointer.y};
    // A touch that ends still gives its place but no pressed button, so ImGui sees the release
    // where the finger was lifted.
    io.MouseDown[0] = !touches.empty() && touches.front().phase != TouchPhase::End &&
                      touches.front().phase != TouchPhase::Cancel;
    for (const auto& [key, ours] : editingKeys)
        io.KeysDown[static_cast<int>(ours)] = input::isHeld(ours, input::KeysFor::Typing);
    io.AddInputCharactersUTF8(input::typed().c_str());
}

// Called by everything below: the first call of a frame begins it.
void begin() {
    if (now.frame == frame::count()) return;
    if (!ImGui::GetCurrentContext()) open();
    // The atlas is locked between NewFrame() and Render(), so new letters wait for this moment.
    if (now.hasNewLetters) drawLetters();
    // Must be set before stackFrom(), which calls begin() itself and would otherwise never come
    // back.
    now.frame = frame::count();
    now.style = {};
    now.items = 0;
    now.origins = {{}};
    now.taken.clear();
    gui::stackFrom({8, 8});
    now.isOpen = true;
    now.isRow = false;
    readInput();
    ImGui::NewFrame();
    ImGui::SetNextWindowPos({0, 0});
    ImGui::SetNextWindowSize(ImGui::GetIO().DisplaySize);
    ImGui::Begin("all", nullptr,
                 ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoBackground |
                     ImGuiWindowFlags_NoSavedSettings | ImGuiWindowFlags_NoMove);
}

void end() {
    if (!now.isOpen) return;
    // Areas left open are closed first, since ImGui wants an EndChild() for each BeginChild().
    // begin() won't open a second picture in this frame, so gui calls have to come before.
    now.isOpen = false;
    while (now.origins.size() > 1) gui::endScroll();
    ImGui::End();
    ImGui::Render();
}
const frame::Hook hook{frame::Phase::Gui, end};

void draw() {
    if (now.frame != frame::count() || now.isOpen) return;
    const ImDrawData& data = *ImGui::GetDrawData();
    const float height = screen::size().y;
    static std::vector<CanvasVertex> vertices;
    static std::vector<uint32_t> triangles;
    for (int i = 0; i < data.CmdListsCount; ++i) {
        const ImDrawList& list = *data.CmdLists[i];
        vertices.clear();
        for (const ImDrawVert& v : list.VtxBuffer) {
            // ImGui packs red into the lowest byte: 0xFF0000FF is opaque red.
            const auto byte = [&](int place) { return static_cast<uint8_t>(v.col >> place * 8); };
            vertices.push_back(
                {{v.pos.x, height - v.pos.y}, {v.uv.x, v.uv.y}, {byte(0), byte(1), byte(2), byte(3)}});
        }
        for (const ImDrawCmd& command : list.CmdBuffer) {
            const ImDrawIdx* first = list.IdxBuffer.Data + command.IdxOffset;
            triangles.assign(first, first + command.ElemCount);
            const ImVec4 c = command.ClipRect;
            // The clip comes as left, top, right, bottom: 100 to 300 from the top of a screen 1000
            // high becomes y 700 and height 200.
            const Rect clip{c.x, height - c.w, c.z - c.x, c.w - c.y};
            drawCanvas(vertices, triangles, nullptr, static_cast<const Texture*>(command.GetTexID()), &clip,
                       {});
        }
    }
}
const OverlayPainter painter{draw};

// Text for the next call, with letters that are drawn from the next frame on if they are new.
const char* text(std::string_view text) {
    // The pointer holds until the next call of text(), so two texts can't be in use at once.
    static std::string kept;
    kept = text;
    for (size_t at = 0; at < kept.size();) {
        const char32_t c = nextCharacter(kept, at);
        if (c > 0xFFFF || now.known.GetBit(c)) continue;
        now.known.SetBit(c);
        now.hasNewLetters = true;
    }
    return kept.c_str();
}

// Size, colours and an id of its own for one item.
struct Item {
    Item() {
        begin();
        ImGui::PushID(now.items++);
        // The library counts a line's height, not the letters'.
        static const float line = Font::standard() ? Font::standard()->lineHeight() : 1;
        // At a size of 16 with a line of 1.2 the scale is 16 * 1.2 / 32 = 0.6.
        ImGui::SetWindowFontScale(now.style.size * line / fontSize);
        const Color back = now.style.back;
        ImGui::PushStyleColor(ImGuiCol_Text, paint(now.style.text));
        ImGui::PushStyleColor(ImGuiCol_Button, paint(back));
        ImGui::PushStyleColor(ImGuiCol_ButtonHovered, paint(back));
        ImGui::PushStyleColor(ImGuiCol_ButtonActive, paint(lerp(back, Color::white(), 0.3f)));
        ImGui::PushStyleColor(ImGuiCol_FrameBg, paint(back));
    }
    ~Item() {
        ImGui::PopStyleColor(5);
        ImGui::PopID();
    }
    void moveTo(const Rect& place) const {
        const Vector2 origin = now.origins.back();
        ImGui::SetCursorScreenPos({origin.x + place.x, origin.y + place.y});
    }
};

void write(const Rect& place, const char* words) {
    const Vector2 origin = now.origins.back(), share = shareOf(now.style.alignment);
    const ImVec2 size = ImGui::CalcTextSize(words, nullptr, false, place.width);
    // Alignment shares out the free room: 40 wide in 100 with a share of 0.5 starts 30 in. Text
    // higher than its place starts at the top.
    const ImVec2 at{origin.x + place.x + (place.width - size.x) * share.x,
                    origin.y + place.y + std::max(0.0f, place.height - size.y) * (1 - share.y)};
    ImGui::GetWindowDrawList()->AddText(ImGui::GetFont(), ImGui::GetFontSize(), at, paint(now.style.text),
                                        words, nullptr, place.width);
}

bool edit(std::string& value) {
    char buffer[1024];
    const size_t length = std::min(value.size(), sizeof buffer - 1);
    std::memcpy(buffer, value.data(), length);
    buffer[length] = 0;
    text(value);
    if (!ImGui::InputText("", buffer, sizeof buffer)) return false;
    value = buffer;
    return true;
}

constexpr float gap = 8;

// The next place for something of this size.
Rect stack(Vector2 size) {
    const Rect place{now.pen.x, now.pen.y, size.x, size.y};
    now.rowHeight = std::max(now.rowHeight, size.y);
    if (now.isRow)
        now.pen.x += size.x + gap;
    else
        now.pen.y += size.y + gap;
    return place;
}

Vector2 sizeOf(std::string_view words) {
    const Item item;
    const ImVec2 size = ImGui::CalcTextSize(text(words));
    // One pixel more, so that rounding doesn't make write() wrap the last word.
    return {size.x + 1, size.y};
}

}

namespace gui {

Style& style() {
    // begin() comes first because it resets the style, so a setting lasts for one frame.
    return begin(), now.style;
}

void box(const Rect& place, std::string_view words) {
    const Item item;
    const Vector2 low = now.origins.back() + Vector2{place.x, place.y};
    ImGui::GetWindowDrawList()->AddRectFilled(vec(low), vec(low + place.size()), paint(now.style.back), 8);
    write(place, text(words));
}

void label(const Rect& place, std::string_view words) {
    const Item item;
    write(place, text(words));
}

bool button(const Rect& place, std::string_view words) {
    const Item item;
    item.moveTo(place);
    // Claims the tap for the button; box() and label() don't do this, so taps on them aren't
    // claimed.
    take(place);
    // ImGui takes a size of zero as a wish for its own choice, and a negative one as measured from
    // the far edge.
    return ImGui::Button(text(words), {std::max(1.0f, place.width), std::max(1.0f, place.height)});
}

bool textField(const Rect& place, std::string& value) {
    const Item item;
    item.moveTo(place);
    take(place);
    ImGui::SetNextItemWidth(place.width);
    return edit(value);
}

void texture(const Rect& place, const Texture& texture, Color tint) {
    begin();
    const Vector2 low = now.origins.back() + Vector2{place.x, place.y};
    // Only the pointer is kept, so the texture must live until draw() has run. The v coordinates
    // are swapped because textures begin at the bottom.
    ImGui::GetWindowDrawList()->AddImage(const_cast<Texture*>(&texture), vec(low), vec(low + place.size()),
                                         {0, 1}, {1, 0}, paint(tint));
}

void beginScroll(const Rect& place, Vector2 contentSize, Vector2& position) {
    begin();
    take(place);
    const int number = ++now.items;
    ImGui::SetCursorScreenPos(vec(now.origins.back() + Vector2{place.x, place.y}));
    ImGui::SetNextWindowContentSize(vec(contentSize));
    ImGui::BeginChild(static_cast<ImGuiID>(number), vec(place.size()), false,
                      ImGuiWindowFlags_HorizontalScrollbar);
    // Whoever changes the position scrolls; else it follows the player.
    Vector2& told = now.scrolled[number];
    // told is the position as of the last frame: after (0, 0) a caller's (0, 300) differs and is
    // set, and from then on the two agree and the scroll is read back.
    if (!(position == told))
        ImGui::SetScrollX(position.x), ImGui::SetScrollY(position.y);
    else
        position = {ImGui::GetScrollX(), ImGui::GetScrollY()};
    told = position;
    // This place already includes the scrolling, so all items in the area move with it.
    const ImVec2 origin = ImGui::GetCursorScreenPos();
    now.origins.push_back({origin.x, origin.y});
}

void endScroll() {
    // The first origin belongs to the whole screen and stays, so a call too many does nothing.
    if (now.origins.size() < 2) return;
    now.origins.pop_back();
    ImGui::EndChild();
}

void stackFrom(Vector2 place) {
    begin();
    now.pen = place;
    now.left = place.x;
}

void beginRow() {
    begin();
    now.isRow = true;
    now.rowHeight = 0;
}

void endRow() {
    now.isRow = false;
    // Goes back to the left edge below the tallest item: a row at y 8 with 40 as its height leads
    // on at 56.
    now.pen = {now.left, now.pen.y + now.rowHeight + gap};
}

void label(std::string_view words) {
    label(stack(sizeOf(words)), words);
}
bool button(std::string_view words) {
    return button(stack(sizeOf(words) + Vector2{24, 16}), words);
}
bool textField(std::string& value, float width) {
    return textField(stack({width, sizeOf("X").y + 8}), value);
}

}

}
