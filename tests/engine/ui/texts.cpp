/*
 * Checks where text breaks into lines and which size it takes to fit a rectangle. The layout is
 * turned back into a string with a bar between lines, so that breaks can be compared as they read.
 * Sizes are checked against limits where they depend on the font.
 */
#include "engine/ui/text.h"
#include "tests/engine/ui/stage.h"

using namespace engine;

namespace {

std::string linesOf(const Text& text) {
    std::string result;
    for (const TextLayout::Line& line : text.layout().lines) {
        if (!result.empty()) result += '|';
        for (size_t i = line.begin; i < line.end; ++i) {
            // at is a byte offset into the text. Bytes of the form 10xxxxxx continue a UTF-8
            // character, so they are taken along to copy it whole.
            const size_t from = text.layout().letters[i].at;
            size_t to = from + 1;
            while (to < text.text.size() && (text.text[to] & 0xC0) == 0x80) ++to;
            result += text.text.substr(from, to - from);
        }
    }
    return result;
}

TEST(Texts, WrapWhereReadersExpectIt) {
    Stage stage;
    Text& text = stage.add<Text>("Text", {0, 0}, {200, 400});
    text.size = 40;
    // At size 40 five Han characters fill the 200 units. A full stop may not begin a line nor an
    // opening bracket end one, so such lines break earlier, and a no-break space holds its number
    // together.
    const struct {
        const char *text, *lines;
    } cases[] = {
        {"", ""},
        {"Go", "Go"},
        {"Run as fast as you can", "Run as |fast as |you can"},
        {"one\n\ntwo", "one||two"},
        {"Abcdefghijklmnopqrst", "Abcdefghi|jklmnopqr|st"},
        {"奔跑跳跃滑行", "奔跑跳跃滑|行"},
        {"奔跑跳跃滑。行", "奔跑跳跃|滑。行"},
        {"奔跑跳跃（滑行）", "奔跑跳跃|（滑行）"},
        {"Coins: 15\u00A0000", "Coins: |15\u00A0000"},
        {"金币 x100 个", "金币 x100 |个"},
    };
    for (const auto& c : cases) {
        text.text = c.text;
        EXPECT_EQ(linesOf(text), c.lines);
        EXPECT_LE(text.layout().size.x, 200);
    }
    text.wraps = false;
    EXPECT_EQ(linesOf(text), "金币 x100 个");
}

TEST(Texts, FitIntoTheirRectangleWithinLimits) {
    Stage stage;
    Text& text = stage.add<Text>("Text", {0, 0}, {300, 120});
    text.fits = true;
    text.minSize = 12;
    text.maxSize = 64;
    const auto sizeFor = [&](const char* words) {
        text.text = words;
        // The layout is asked for before usedSize, so that the size belongs to the new words.
        const Vector2 size = text.layout().size;
        EXPECT_LE(size.x, 300.5f) << words;
        return text.usedSize();
    };
    EXPECT_EQ(sizeFor("Go"), 64);
    const float latin = sizeFor("A sentence that needs several lines to fit"),
                han = sizeFor("需要好几行才能放进这个框里的一句很长很长的话语");
    EXPECT_GT(latin, 20);
    EXPECT_LT(latin, 40);
    EXPECT_GT(han, 20);
    EXPECT_LT(han, 50);
    EXPECT_LT(sizeFor("Incomprehensibilities"), 40) << "words stay whole";
    // Far too much text stops at minSize instead of shrinking further.
    EXPECT_EQ(sizeFor(std::string(3000, 'x').c_str()), 12);
    // Seven full-width characters at 45 need 315 of the 300 units, so a size above that means two
    // lines, and a name kept on one has to be smaller.
    EXPECT_GT(sizeFor("ヒーローパック"), 45) << "in two lines";
    text.isName = true;
    EXPECT_LT(sizeFor("ヒーローパック"), 45) << "names stay whole as well";
    text.object().setSize({300, 30});
    EXPECT_LT(sizeFor("Go"), 30);
}

}
