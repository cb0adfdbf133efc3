/*
 * Checks the text helpers: joining and formatting for players, exact storage of numbers, strict
 * parsing, letter case, Unicode and Base64. Two ways of writing numbers are kept apart: `str` and
 * the patterns round to what a person reads, while `exactText` keeps enough digits to read the
 * same value back. Parsers and decoders answer bad input with none and do not guess. Formatting
 * leaves what it cannot use as it stands, and broken UTF-8 is repaired with U+FFFD.
 */
#include "engine/base/text.h"

#include "engine/base/describe.h"

#include <gtest/gtest.h>

#include <cmath>
#include <limits>

using namespace engine;

namespace {
// Starts at 3, so a name looked up by position instead of by value would be wrong.
enum class 模式 : int32_t { 跑酷 = 3, 回合 };
ENUM_NAMES(模式)
DESCRIBE_ENUM(模式, 跑酷, 回合)
}

TEST(Text, JoinsWhatAPlayerReads) {
    // Booleans are written as "True", a `uint8_t` as a number and not as a character, and a null
    // text as nothing.
    EXPECT_EQ(str("a", 1, std::string("b"), true, 'c', nullptr == nullptr, -7LL, uint8_t{200},
                  static_cast<const char*>(nullptr)),
              "a1bTruecTrue-7200");
    // Floats show up to seven significant digits, so 1234567 is written out but 16777216 needs an
    // exponent. Small numbers get one below 0.0001, and minus zero loses its sign.
    const std::pair<float, const char*> floats[] = {{5, "5"},
                                                    {2.5f, "2.5"},
                                                    {1.0f / 3, "0.3333333"},
                                                    {0.1f, "0.1"},
                                                    {-0.0f, "0"},
                                                    {1234567, "1234567"},
                                                    {16777216, "1.677722E+07"},
                                                    {0.0001f, "0.0001"},
                                                    {0.00001f, "1E-05"},
                                                    {99999.99f, "99999.99"},
                                                    {std::nanf(""), "NaN"},
                                                    {-INFINITY, "-Infinity"}};
    for (const auto& [value, text] : floats) EXPECT_EQ(str(value), text);
    EXPECT_EQ(str(1700000000.0), "1700000000") << "a double keeps whole seconds";
    EXPECT_EQ(str(0.1 + 0.2), "0.3");
    // The value 9 has no name in the enum and is written as its number, directly before the large
    // one.
    EXPECT_EQ(str("level_", 模式::回合, static_cast<模式>(9), UINT64_MAX), "level_回合918446744073709551615");
}

TEST(Text, FillsPatterns) {
    // The patterns give the fewest digits, not the most: 333 stays whole under "00".
    EXPECT_EQ(format("{0:d2}:{1:D2}:{2:00}", 1, 22, 333), "01:22:333");
    EXPECT_EQ(format("{1}{0}{1}", "a", 2.5f), "2.5a2.5");
    // Doubled braces stand for one brace, so the outer pairs become plain braces around the
    // filled-in 1.
    EXPECT_EQ(format("{{{0}}}", 1), "{1}");
    EXPECT_EQ(format("{0} {3} {12:D2}", 1), "1 {3} {12:D2}") << "an unknown index stays";
    EXPECT_EQ(format("{0:N0} {1:N1} {2:N2} {3:N0}", 1234567, 1234.25f, 0.5, -999),
              "1,234,567 1,234.3 0.50 -999");
    // A number pattern has no effect on a text.
    EXPECT_EQ(format("{0:D2}", "text"), "text");
    // One bad placeholder leaves the whole pattern as it was.
    for (const char* broken : {"{0", "0}", "{}", "{a}", "{0:Q}", "{-1}", "{0:0.0x}"})
        EXPECT_EQ(format(broken, 1), broken);
}

TEST(Text, WritesNumbersByPattern) {
    // Halves are rounded away from zero, 2.5 to 3 and -2.5 to -3, unlike `roundToInt`. The decimal
    // digits decide: 9.995 is stored slightly below that, yet gives 10.00. A result of zero has no
    // minus sign, rounding up may add a group, as in 1,000,000, and "D3" cuts 7.9 to 7 before
    // padding.
    const std::tuple<double, const char*, const char*> cases[] = {{2.345, "0.00", "2.35"},
                                                                  {0.5, "0", "1"},
                                                                  {1.5, "N0", "2"},
                                                                  {2.5, "N0", "3"},
                                                                  {-2.5, "N0", "-3"},
                                                                  {-0.04, "0.0", "0.0"},
                                                                  {9.995, "0.00", "10.00"},
                                                                  {0, "0.0", "0.0"},
                                                                  {0.05, "0.0", "0.1"},
                                                                  {0.04, "0.0", "0.0"},
                                                                  {999999.5, "N0", "1,000,000"},
                                                                  {1e10, "N0", "10,000,000,000"},
                                                                  {7, "000", "007"},
                                                                  {-7, "000", "-007"},
                                                                  {7.9, "D3", "007"},
                                                                  {1e-9, "0.00", "0.00"}};
    for (const auto& [value, pattern, text] : cases) EXPECT_EQ(formatNumber(value, pattern), text) << value;
    EXPECT_EQ(formatNumber(2.675f, "0.00"), "2.68")
        << "rounds what the player reads, not the binary remainder";
    // This number has no positive counterpart in 64 bits, so simply negating it to write the
    // digits would overflow.
    EXPECT_EQ(formatNumber(std::numeric_limits<int64_t>::min(), "N0"), "-9,223,372,036,854,775,808");
}

TEST(Text, StoredNumbersReadBackExactly) {
    // Among them are the largest float, the smallest one above zero, and 16777216, which `str`
    // would shorten to 1.677722E+07.
    for (const float v : {0.1f, 1.0f / 3, 16777216.0f, 3.4028235e38f, 1e-45f, -0.0f, -INFINITY}) {
        const auto back = parseFloat(exactText(v));
        ASSERT_TRUE(back) << v;
        EXPECT_EQ(*back, v);
    }
    // Here the sum must not become 0.3 as it does with `str`, because 0.3 is a different double.
    EXPECT_EQ(parseDouble(exactText(0.1 + 0.2)), 0.1 + 0.2);
    EXPECT_EQ(exactText(0.1f), "0.1");
    EXPECT_EQ(exactText(5.0f), "5");
}

TEST(Text, ParsesStrictly) {
    // Spaces around the number and one sign are accepted. A fraction, an exponent, a hex prefix or
    // a second number is not, and a number one past the limit gives none instead of being clamped.
    const std::pair<const char*, std::optional<int32_t>> whole[] = {{"7", 7},
                                                                    {" +007 ", 7},
                                                                    {"-12\n", -12},
                                                                    {"2147483647", 2147483647},
                                                                    {"2147483648", {}},
                                                                    {"", {}},
                                                                    {" ", {}},
                                                                    {"1.0", {}},
                                                                    {"1 2", {}},
                                                                    {"0x10", {}},
                                                                    {"+-5", {}},
                                                                    {"--5", {}},
                                                                    {"1e3", {}},
                                                                    {"12a", {}},
                                                                    {"-2147483648", INT32_MIN}};
    for (const auto& [text, value] : whole) EXPECT_EQ(parseInt(text), value) << text;
    EXPECT_EQ(parseLong("9223372036854775807"), INT64_MAX);
    EXPECT_EQ(parseLong("9223372036854775808"), std::nullopt);
    // The second argument is returned when the text is no number.
    EXPECT_EQ(parseInt("x", 3), 3);
    // Too small becomes 0, but too large gives none. "inf" is refused, although the text
    // `exactText` writes for infinity has to be readable.
    const std::pair<const char*, std::optional<float>> real[] = {
        {"2.5", 2.5f}, {" -.5 ", -0.5f}, {"+1E+2", 100.0f}, {"1e-60", 0.0f}, {"1e60", {}}, {"1,5", {}},
        {"inf", {}},   {"+-1", {}},      {"", {}},          {"1.5f", {}},    {"-", {}},    {"0x1", {}}};
    for (const auto& [text, value] : real) EXPECT_EQ(parseFloat(text), value) << text;
}

TEST(Text, SplitsAndJoins) {
    // Three separators make four pieces, empty ones included; a text without a separator is one
    // piece.
    EXPECT_EQ(split("a##b#", "#"), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(split("", "#"), std::vector<std::string>{""});
    EXPECT_EQ(join(std::vector<int>{1, 2, 3}, "_"), "1_2_3");
    // The three finds are replaced one by one, so the two neighbours at the end give four dashes.
    EXPECT_EQ(replaceAll("aXbXX", "X", "--"), "a--b----");
    EXPECT_EQ(trim(" \t a b\r\n"), "a b");
}

TEST(Text, ChangesCaseWithoutLocale) {
    // No fixed distance between the cases would do: Ä and ä are 32 apart, but Ÿ is U+0178 and ÿ is
    // U+00FF. Characters without case, such as 冒 and カ, must pass unchanged.
    const std::string upper = "ABC ÄÖÜ ÉŠŽŸ ПРИВЕТ ЁЇ ΑΩ 冒险 カナ 1",
                      lower = "abc äöü éšžÿ привет ёї αω 冒险 カナ 1";
    EXPECT_EQ(toLower(upper), lower);
    EXPECT_EQ(toUpper(lower), upper);
    EXPECT_EQ(toLower(lower), lower);
    EXPECT_EQ(toUpper(upper), upper);
    EXPECT_TRUE(equalIgnoringCase(upper, lower));
    EXPECT_FALSE(equalIgnoringCase("ab", "abc"));
}

TEST(Text, RepairsAndConvertsUnicode) {
    // Characters of one, two, three and four bytes; the last needs a surrogate pair in UTF-16.
    const std::string text = "aя冒😀";
    EXPECT_TRUE(isUtf8(text));
    EXPECT_EQ(toUtf16(text), u"aя冒😀");
    EXPECT_EQ(fromUtf16(toUtf16(text)), text);
    // The first half of a pair with no second half is replaced, and the text after it is kept.
    EXPECT_EQ(fromUtf16(std::u16string(1, char16_t{0xD83D}) + u"x"), "\uFFFDx");
    // A sequence that is cut short becomes one U+FFFD, and the letters after it survive. Bytes
    // that can form no valid character get one each: C0 AF is an overlong slash and ED A0 80 an
    // encoded surrogate, so they give two and three. Some literals are split because "a" and "b"
    // are hex digits and would join the escape before them.
    const std::pair<const char*, const char*> broken[] = {{"\xFF"
                                                           "a",
                                                           "\uFFFDa"},
                                                          {"\xE5\x86", "\uFFFD"},
                                                          {"\xC0\xAF", "\uFFFD\uFFFD"},
                                                          {"\xE5"
                                                           "ab",
                                                           "\uFFFD"
                                                           "ab"},
                                                          {"\xED\xA0\x80", "\uFFFD\uFFFD\uFFFD"},
                                                          {"\xF5", "\uFFFD"}};
    for (const auto& [bytes, clean] : broken) {
        EXPECT_FALSE(isUtf8(bytes));
        EXPECT_EQ(cleanUtf8(bytes), clean);
    }
    // The replacement character itself is valid, so text that has been repaired passes the check.
    EXPECT_TRUE(isUtf8("\uFFFD"));
}

TEST(Text, CodesBase64) {
    // Three bytes make four characters, and "=" fills up the last group. "f" is 0x66, whose bits
    // 011001 10 give 25 and, with four zeros added, 32: "Z" and "g".
    const std::pair<const char*, const char*> cases[] = {{"", ""},
                                                         {"f", "Zg=="},
                                                         {"fo", "Zm8="},
                                                         {"foo", "Zm9v"},
                                                         {"foob", "Zm9vYg=="},
                                                         {"fooba", "Zm9vYmE="},
                                                         {"foobar", "Zm9vYmFy"}};
    for (const auto& [plain, coded] : cases) {
        EXPECT_EQ(toBase64(plain), coded);
        EXPECT_EQ(fromBase64(coded), plain);
    }
    // The bits fall into 63, 63, 59 and 61, which reaches the "/" at the end of the alphabet.
    EXPECT_EQ(toBase64("\xFF\xFE\xFD"), "//79");
    // Line breaks within the code are skipped.
    EXPECT_EQ(fromBase64("Zm9v\r\nYg=="), "foob");
    // Padding is required and must come last: "Zg" lacks it, and "Zg==Zg==" goes on after it.
    for (const char* broken : {"Z", "Zg", "Zg=", "Zg=a", "Z===", "Zm9v!", "Zg==Zg=="})
        EXPECT_EQ(fromBase64(broken), std::nullopt) << broken;
}
