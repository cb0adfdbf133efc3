/*
 * Reads the headers under "game" as text and checks that the public fields of described classes
 * are known to their engine::Class. The test finds a class by its DESCRIBED mark, counts braces to
 * cut out the body and hands it to fieldsIn(), which splits it into statements and keeps the names
 * whose types canBeDescribed() accepts. This is pattern matching and no parser, so it depends on
 * how the headers are written. The path is relative, so the working directory must hold "game".
 */
#include "engine/base/describe.h"
#include "engine/base/files.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

using namespace engine;

namespace {

// What stands between brackets counts for nothing: "std::map<a, b> c{1, 2}" is "std::map<> c{}".
std::string withoutInner(std::string_view text, char open, char close) {
    std::string result;
    int depth = 0;
    for (const char c : text) {
        // A closing bracket lowers the depth before the test and an opening one raises it after,
        // which keeps the outermost pair itself in the result.
        if (c == close && depth > 0) --depth;
        if (depth == 0) result += c;
        if (c == open) ++depth;
    }
    return result;
}

// Plain values, and references to what is described itself. The rest is the code's own.
bool canBeDescribed(const std::string& declaration) {
    // Wrappers are peeled off one at a time: "std::vector<Ref<Foo>> x" becomes "Ref<Foo>> x", then
    // "Foo>> x", and Foo decides.
    static const std::regex wrapped(R"(^\s*(std::vector|std::array|Ref|engine::Ref)<\s*(.*)$)"),
        plain(R"(^\s*(engine::|std::)?(bool|float|double|u?int\d*_t|int|string|Vector[234]|Quaternion|Color|)"
              R"(Color32|Rect|Bounds|LayerMask|Curve|SceneObject|Event<.*|(\w+))\b)");
    std::smatch found;
    if (std::regex_search(declaration, found, wrapped)) return canBeDescribed(found[2]);
    if (!std::regex_search(declaration, found, plain)) return false;
    // The last group catches any word that isn't a listed type. "std::map" arrives here as "map"
    // and is refused unless a class of that name is described.
    return !found[3].matched || Class::find(found[3].str());
}

// The names of the public fields in a class's body.
std::vector<std::string> fieldsIn(std::string_view body, bool isPublic) {
    // The pattern for names also takes bytes from 0x80 up, so names in UTF-8 beyond ASCII are read
    // whole.
    static const std::regex access(R"(^\s*(public|private|protected)\s*:)"),
        other(R"(^\s*(using|friend|static|typedef|enum|class|struct|template|DESCRIBED)\b)"),
        behind(R"(\s*(=.*|\{.*)$)"), function(R"(^[^=]*\()"), word(R"(([\w\x80-\xff]+)\s*$)");
    std::vector<std::string> result;
    const auto take = [&](std::string statement) {
        statement = withoutInner(statement, '{', '}');
        // Labels such as "public:" end no statement and so stand in front of the next one. They
        // are taken off before the return below, or a change of access before a skipped member
        // would be lost.
        for (std::smatch found; std::regex_search(statement, found, access); statement = found.suffix())
            isPublic = found[1] == "public";
        if (!isPublic || std::regex_search(statement, other) || !canBeDescribed(statement)) return;
        // Done only after canBeDescribed() has read the template arguments; their commas would
        // split the list of names below.
        statement = withoutInner(withoutInner(statement, '<', '>'), '[', ']');
        // A parenthesis before any "=" means a function; one after it belongs to an initial value.
        if (std::regex_search(statement, function)) return;
        // The added comma lets the loop treat the last name like the others: "int32_t a = 1, b"
        // yields a and b.
        statement = withoutInner(statement, '(', ')') + ",";
        for (size_t from = 0, to; (to = statement.find(',', from)) != statement.npos; from = to + 1) {
            const std::string part = std::regex_replace(statement.substr(from, to - from), behind, "");
            if (std::smatch found; std::regex_search(part, found, word)) result.push_back(found[1]);
        }
    };
    int depth = 0;
    size_t from = 0;
    for (size_t i = 0; i < body.size(); ++i) {
        depth += (body[i] == '{') - (body[i] == '}');
        if (depth > 0) continue;
        const size_t next = body.find_first_not_of(" \n", i + 1);
        // A closing brace ends a statement only when neither ";" nor "," follows. That tells a
        // method's body from an initializer as in "int a{1}, b{2};".
        const bool isBodyOver =
            body[i] == '}' && (next == body.npos || (body[next] != ';' && body[next] != ','));
        if (body[i] == ';') take(std::string(body.substr(from, i - from)));
        if (body[i] == ';' || isBodyOver) from = i + 1;
    }
    return result;
}

}

// Templates and clones of components drop silently what no description names. What they should drop says so:
//     FIELD_AS("isReady", isReady, engine::NotStored)
TEST(Descriptions, NameEveryPublicField) {
    // Comments and strings are removed first, as braces and semicolons in them would upset the
    // counting.
    static const std::regex comment(R"(//[^\n]*|"[^"\n]*")"),
        start(R"((class|struct)\s+(\w+)[^;{()]*\{\s*(public:\s*)?DESCRIBED\((\w+)\))");
    int classes = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("game")) {
        if (entry.path().extension() != ".h") continue;
        std::string text = std::regex_replace(*files::read(entry.path().string()), comment, "");
        for (std::smatch found; std::regex_search(text, found, start);) {
            // What is needed from the match must be read before text is replaced, since the match
            // points into it.
            const std::string name = found[4];
            const bool isPublic = found[1] == "struct" || found[3].matched;
            text = found.suffix();
            // The match includes the class's opening brace, so the count starts at 1. The loop
            // stops just past the closing one, which end - 1 leaves out.
            int depth = 1;
            size_t end = 0;
            for (; end < text.size() && depth > 0; ++end) depth += (text[end] == '{') - (text[end] == '}');
            const Class* type = Class::find(name);
            if (!type || !type->toObject) continue;
            ++classes;
            for (const std::string& field : fieldsIn(std::string_view(text).substr(0, end - 1), isPublic)) {
                uint32_t offset = 0;
                // A field with a trailing underscore may be described under its name without it.
                const std::string plain = field.substr(0, field.find_last_not_of('_') + 1); // "auto_"
                EXPECT_TRUE(type->findField(field, offset) || type->findField(plain, offset))
                    << entry.path().string() << ": " << name << "." << field << " stands in no FIELDS";
            }
        }
    }
    // If the pattern stopped matching, the loop would check nothing and pass; this bound prevents
    // that.
    EXPECT_GT(classes, 100);
}
