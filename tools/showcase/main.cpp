// Plays moments of the run and puts their pictures on one sheet, in the full look:
//     showcase SHEET.png [MOMENTS.xml [NAME …]]
#include "tools/showcase/moment.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/render/texture.h"
#include "engine/resources/tree_reader.h"

#include <algorithm>
#include <cstdio>

#include <sys/wait.h>
#include <unistd.h>

using namespace engine;
using showcase::Moment;

namespace {

constexpr int atOnce = 4, width = 360, height = 640, gap = 6;

std::string fileOf(const std::string& sheet, const Moment& moment) {
    return sheet.substr(0, sheet.size() - 4) + "-" + moment.name + ".png";
}

// Each in a process of its own, so that every run begins afresh.
bool takePictures(const std::vector<Moment>& moments, const std::string& sheet) {
    bool isFine = true;
    const auto wait = [&] {
        int status = 0;
        ::wait(&status);
        isFine = isFine && status == 0;
    };
    int running = 0;
    for (const Moment& moment : moments) {
        if (running == atOnce) wait(), --running;
        std::fflush(nullptr);
        if (::fork() == 0) ::_exit(moment.show(fileOf(sheet, moment)) ? 0 : 1);
        ++running;
    }
    while (running-- > 0) wait();
    return isFine;
}

bool putTogether(const std::vector<Moment>& moments, int columns, const std::string& sheet) {
    columns = std::min(columns, static_cast<int>(moments.size()));
    const int rows = (static_cast<int>(moments.size()) + columns - 1) / columns;
    Texture page(columns * (width + gap) + gap, rows * (height + gap) + gap, {24, 28, 56, 255});
    for (size_t i = 0; i < moments.size(); ++i) {
        const auto file = files::read(fileOf(sheet, moments[i]));
        const auto picture = file ? Texture::decode(*file) : nullptr;
        if (!picture) return false;
        picture->resize(width, height);
        const int column = static_cast<int>(i) % columns, row = rows - 1 - static_cast<int>(i) / columns;
        page.setPixels(gap + column * (width + gap), gap + row * (height + gap), width, height,
                       picture->pixels().data());
    }
    return files::write(sheet, page.toPng());
}

}

int main(int count, char** words) {
    const std::string sheet = count > 1 ? words[1] : "";
    if (!sheet.ends_with(".png"))
        return std::fprintf(stderr, "showcase SHEET.png [MOMENTS.xml [NAME …]]\n"), 2;
    showcase::Moments all;
    if (!readRecordFile(count > 2 ? words[2] : "tools/showcase/moments.xml",
                        Describe::of<showcase::Moments>(), &all))
        return 1;
    if (count > 3)
        std::erase_if(all.moments, [&](const Moment& m) {
            return std::none_of(words + 3, words + count, [&](const char* name) { return m.name == name; });
        });
    options::set("mode", "endless");
    options::set("look", "full");
    options::set("headless", "1");
    return takePictures(all.moments, sheet) && putTogether(all.moments, all.columns, sheet) ? 0 : 1;
}
