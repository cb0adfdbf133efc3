#pragma once

#include "engine/resources/resources.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>

namespace engine {

// A sound, .ogg or .wav. It stays packed in memory; its length is known at once.
class AudioClip : public Resource {
public:
    float length = 0; // seconds
    int channels = 1, rate = 44100;

    // Unpacks from the beginning, piece by piece.
    class Reader {
    public:
        virtual ~Reader() = default;
        // How many numbers were written, all channels counted; 0 at the end.
        virtual size_t read(std::span<int16_t> into) = 0;
        virtual void restart() = 0;
    };
    std::unique_ptr<Reader> reader() const;

private:
    friend struct AudioFiles;
    std::shared_ptr<const std::string> bytes_; // the file, or plain samples
    bool isPlain_ = false;
};

}
