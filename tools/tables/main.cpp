// Puts tables into the envelope in which they are hard to read, and takes them out again:
//     tables wrap TABLE.xml … FOLDER    writes each as FOLDER/<name>.bytes
//     tables show FILE                  prints the XML of either form
#include "game/core/tables/l_tool.h"

#include "engine/base/files.h"

#include <cstdio>
#include <string>

using game::LTool;

namespace {

bool wrap(const std::string& source, const std::string& folder) {
    const std::string text = LTool::DecryptFile(source);
    if (text.empty()) {
        std::fprintf(stderr, "%s can't be read\n", source.c_str());
        return false;
    }
    std::string name = engine::files::nameOf(source);
    name.resize(name.rfind('.') == name.npos ? name.size() : name.rfind('.'));
    return LTool::write(folder + "/" + name + ".bytes", text, true);
}

}

int main(int count, char** words) {
    const std::string command = count > 1 ? words[1] : "";
    if (command == "show" && count == 3) {
        const std::string text = LTool::DecryptFile(words[2]);
        std::fwrite(text.data(), 1, text.size(), stdout);
        return text.empty() ? 1 : 0;
    }
    if (command != "wrap" || count < 4) {
        std::fputs("usage: tables wrap TABLE.xml... FOLDER, or: tables show FILE\n", stderr);
        return 2;
    }
    bool isFine = true;
    for (int i = 2; i < count - 1; ++i) isFine &= wrap(words[i], words[count - 1]);
    return isFine ? 0 : 1;
}
