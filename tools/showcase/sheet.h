#pragma once

#include "engine/base/files.h"
#include "engine/render/texture.h"

#include <algorithm>
#include <cstdio>
#include <string>
#include <vector>

#include <sys/wait.h>
#include <unistd.h>

// Pictures that are taken in processes of their own and put together on one sheet.
namespace showcase {

// Calls take(i) for each number, four at a time; each game begins afresh. False when one of them fails.
template <class Take> bool takeEach(size_t count, const Take& take) {
    bool isFine = true;
    const auto wait = [&] {
        int status = 0;
        ::wait(&status);
        isFine = isFine && status == 0;
    };
    size_t running = 0;
    for (size_t i = 0; i < count; ++i) {
        if (running == 4) wait(), --running;
        std::fflush(nullptr);
        if (::fork() == 0) {
            const bool isTaken = take(i);
            std::fflush(nullptr);
            ::_exit(isTaken ? 0 : 1);
        }
        ++running;
    }
    while (running-- > 0) wait();
    return isFine;
}

// Row by row from the top. False when a picture is missing.
inline bool putTogether(const std::vector<std::string>& pictures, size_t columns, const std::string& sheet) {
    constexpr int gap = 6, largest = 8192; // a texture's side
    if (pictures.empty()) return false;
    const int across = static_cast<int>(std::clamp<size_t>(columns, 1, pictures.size()));
    const int rows = (static_cast<int>(pictures.size()) + across - 1) / across;
    const int height = std::min(640, (largest - gap) / rows - gap), width = height * 9 / 16;
    engine::Texture page(across * (width + gap) + gap, rows * (height + gap) + gap, {24, 28, 56, 255});
    for (size_t i = 0; i < pictures.size(); ++i) {
        const auto file = engine::files::read(pictures[i]);
        const auto picture = file ? engine::Texture::decode(*file) : nullptr;
        if (!picture) return false;
        picture->resize(width, height);
        const int column = static_cast<int>(i) % across, row = rows - 1 - static_cast<int>(i) / across;
        page.setPixels(gap + column * (width + gap), gap + row * (height + gap), width, height,
                       picture->pixels().data());
    }
    return engine::files::write(sheet, page.toPng());
}

}
