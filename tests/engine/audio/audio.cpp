/*
 * Checks that clips load and that sources start, stop, loop and pause on time. The clock moves
 * only when a test steps frames, so playing time is counted in steps and a one-second tone is over
 * after ten. Tests on the fixture write small files first and load them by name, while the others
 * use clips that are already there. Two tests open an output over OpenAL Soft's null driver, and
 * one of these reads the written sound back.
 */
#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/base/files.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "tests/engine/resources/content.h"

#include <algorithm>
#include <array>
#include <fstream>

using namespace engine;

namespace {

// Ten steps make one second, so the step counts below read as tenths of a second.
void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.1f);
}

// A second of a plain tone, at 1000 samples a second.
std::string wave(uint16_t bits = 16, uint32_t claimed = 2000) {
    // `bits` and `claimed` go into the header only; the samples stay 1000 values of two bytes, so
    // other arguments make a header that disagrees with its data.
    std::string samples;
    // The length 2 is needed because the first byte is zero and would end the string. Low byte
    // first, the pair is 0x2000 = 8192, a quarter of full scale.
    for (int i = 0; i < 1000; ++i) samples += std::string("\x00\x20", 2);
    std::string head = "RIFF....WAVEfmt ";
    const auto add = [&head](auto number) {
        head.append(reinterpret_cast<const char*>(&number), sizeof number);
    };
    // The order and widths are those of a WAV format chunk: its size 16, format 1 for plain PCM,
    // one channel, 1000 samples a second, 2000 bytes a second, 2 bytes a sample.
    add(uint32_t{16}), add(uint16_t{1}), add(uint16_t{1}), add(uint32_t{1000}), add(uint32_t{2000}),
        add(uint16_t{2});
    add(bits), head += "data", add(claimed);
    return head + samples;
}

using Audio = ContentTest;

}

TEST(AudioClips, KnowTheirLengthAndUnpackToIt) {
    const auto music = resources::load<AudioClip>("Audios/gamebg");
    ASSERT_TRUE(music);
    EXPECT_EQ(music->channels, 2);
    EXPECT_GT(music->length, 20);
    const auto reader = music->reader();
    // The reader counts single values, not left-right pairs, so the total is halved before it is
    // divided by the rate. A count of 0 ends the loop.
    std::array<int16_t, 10000> samples;
    size_t total = 0;
    while (const size_t count = reader->read(samples)) total += count;
    EXPECT_NEAR(static_cast<double>(total) / 2 / music->rate, music->length, 0.001);
    reader->restart();
    // A full buffer proves that the reader is back at the start, since at the end it would give 0.
    EXPECT_EQ(reader->read(samples), samples.size());
}

TEST_F(Audio, BrokenFilesAreOneLineEach) {
    const std::pair<const char*, std::string> files[] = {
        {"short.wav", "RIFF"}, {"bits.wav", wave(24)},
        {"text.ogg", "hello"}, {"cut.ogg", "OggS" + std::string(40, '\0')},
        {"empty.ogg", ""},
    };
    for (const auto& [name, content] : files) {
        write(name, content);
        // Clips are asked for without their extension, so "bits.wav" is loaded as "bits".
        EXPECT_FALSE(
            resources::load<AudioClip>(std::string_view(name).substr(0, std::string_view(name).find('.'))));
        // Taking the errors also clears them, so each round counts just the line of its own file.
        const std::string errors = takeErrors();
        EXPECT_EQ(std::count(errors.begin(), errors.end(), '\n'), 1) << name << errors;
    }
    // The header claims 4,000,000,000 bytes where 2000 follow; the length comes from those 2000:
    // 2000 / 2 / 1000 = 1 second.
    write("long.wav", wave(16, 4'000'000'000));
    EXPECT_FLOAT_EQ(resources::load<AudioClip>("long")->length, 1) << "no more than the file has";
    // A clip that does not exist gives none without an error line, unlike a broken one.
    EXPECT_FALSE(resources::load<AudioClip>("none"));
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Audio, PlaysAsDataWithoutADevice) {
    write("tone.wav", wave());
    audio::recordPlays();
    SceneObject& radio = SceneObject::create("Radio");
    AudioSource& source = radio.add<AudioSource>();
    source.play();
    EXPECT_FALSE(source.isPlaying()) << "nothing to play";
    source.clip = resources::load<AudioClip>("tone");
    source.volume = 0.5f;
    source.play();
    // Sound runs on at time scale 0: the source must still be done on time below.
    frame::setTimeScale(0);
    step(9);
    EXPECT_TRUE(source.isPlaying());
    // Starts at 0.9 s and ends at 1.9 s. At 1.1 s the clip itself is over and the one-shot alone
    // keeps the source playing; at 2.0 s both are done.
    source.playOneShot(source.clip, 0.5f);
    step(2);
    EXPECT_TRUE(source.isPlaying()) << "the one-shot";
    step(9);
    EXPECT_FALSE(source.isPlaying());

    source.play();
    step(5);
    source.pause();
    EXPECT_FALSE(source.isPlaying());
    // Paused time does not count: 0.5 s before the pause and 0.4 s after it make 0.9 s, and two
    // more steps pass the end.
    step(20);
    source.play();
    step(4);
    EXPECT_TRUE(source.isPlaying()) << "on from where it was paused";
    step(2);
    EXPECT_FALSE(source.isPlaying());

    source.loops = true;
    source.isMuted = true;
    source.pitch = 2;
    source.play();
    // Three seconds at double pitch are six rounds of the tone. Once looping is off, a single step
    // ends it, though a whole round would take five.
    step(30);
    EXPECT_TRUE(source.isPlaying());
    source.loops = false;
    step();
    EXPECT_FALSE(source.isPlaying());

    // The four are the first play, the one-shot, the play that was paused and the muted loop.
    // Playing without a clip and going on after a pause add no entry.
    ASSERT_EQ(audio::recordedPlays().size(), 4u);
    const audio::Play& once = audio::recordedPlays()[1];
    EXPECT_EQ(once.path, "tone");
    EXPECT_EQ(once.source, &source);
    // The source's volume times the one-shot's own: 0.5 * 0.5.
    EXPECT_EQ(once.volume, 0.25f);
    EXPECT_TRUE(once.isOneShot);
    EXPECT_EQ(audio::recordedPlays()[3].volume, 0);
}

TEST_F(Audio, StopsWhenSwitchedOffAndOutlivesScenes) {
    write("tone.wav", wave());
    write("Scenes/Next.xml", "<scene/>");
    SceneObject &music = SceneObject::create("Music"), &engine = SceneObject::create("Engine");
    for (SceneObject* each : {&music, &engine}) {
        auto& source = each->add<AudioSource>();
        source.clip = resources::load<AudioClip>("tone");
        source.loops = true;
        source.play();
    }
    engine.setActive(false);
    EXPECT_FALSE(engine.get<AudioSource>()->isPlaying());
    // Playing on an inactive object has no effect; switching the object on again starts the source
    // by itself.
    engine.get<AudioSource>()->play();
    EXPECT_FALSE(engine.get<AudioSource>()->isPlaying());
    engine.setActive(true);
    EXPECT_TRUE(engine.get<AudioSource>()->isPlaying()) << "autoplay";
    music.surviveSceneChange();
    // Held as a Ref so that it can be asked after the scene change has destroyed its target.
    const Ref<AudioSource> gone = engine.get<AudioSource>();
    scene::load("Next");
    step(3);
    EXPECT_FALSE(gone);
    EXPECT_TRUE(music.get<AudioSource>()->isPlaying());
}

TEST(AudioDevice, WritesWhatWouldBeHeard) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    files::useFreshPersistentFolder();
    const std::string path = files::persistentFolder() + "/heard.wav";
    AudioSource& coin = SceneObject::create("Coin").add<AudioSource>();
    coin.clip = resources::load<AudioClip>("Audios/coin");
    ASSERT_TRUE(audio::openFile(path));
    step(10);
    coin.playOneShot(coin.clip);
    step(10);
    // All twenty start in the same frame, with no step between them.
    for (int i = 0; i < 20; ++i) coin.playOneShot(coin.clip);
    step(10);
    // Closed before the file is read, so that the recording is complete.
    audio::close();
    std::ifstream file(path, std::ios::binary);
    file.seekg(46);
    // Room for four seconds of two channels at 44100, one more than is expected; `gcount` then
    // tells how much there was.
    std::vector<float> samples(8 * 44100);
    file.read(reinterpret_cast<char*>(samples.data()), static_cast<std::streamsize>(samples.size() * 4));
    const auto read = static_cast<size_t>(file.gcount()) / 4;
    EXPECT_NEAR(static_cast<double>(read) / 2 / 44100, 3, 0.05);
    const auto loudest = [&](size_t from, size_t to) {
        return *std::max_element(samples.data() + from, samples.data() + to);
    };
    const float once = loudest(read / 3, read / 3 * 2);
    // The first second must be silent. The 8000 values left out, about 0.09 s of stereo, allow for
    // the coin starting a little before the exact third.
    EXPECT_EQ(loudest(0, read / 3 - 8000), 0);
    EXPECT_GT(once, 0.1f);
    EXPECT_NEAR(loudest(read / 3 * 2, read), once, 0.02f) << "twenty at once are one";
}

TEST(AudioDevice, ComesAndGoesUnderPlayingSources) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    AudioSource &music = SceneObject::create("Music").add<AudioSource>(),
                &coin = SceneObject::create("Coin").add<AudioSource>();
    music.clip = resources::load<AudioClip>("Audios/gamebg");
    coin.clip = resources::load<AudioClip>("Audios/coin");
    music.loops = true;
    // The second round opens a device while the music already plays from the first.
    for (int opening = 0; opening < 2; ++opening) {
        ASSERT_TRUE(audio::open());
        music.play();
        // A flood of one-shots in one frame must not cost the looping music its place.
        for (int i = 0; i < 300; ++i) coin.playOneShot(coin.clip);
        step(2);
        music.pause();
        music.play();
        step(4);
        EXPECT_FALSE(coin.isPlaying());
        audio::close();
        step(2);
        // Without a device the source still counts as playing, so the next opening can take it up.
        EXPECT_TRUE(music.isPlaying());
    }
}

TEST(AudioSources, StandStillWhileTheGameRests) {
    AudioSource& source = SceneObject::create("Music").add<AudioSource>();
    source.clip = resources::load<AudioClip>("Audios/gamebg"); // longer than 20 seconds
    source.play();
    step(10);
    audio::setPaused(true);
    // The source does not loop, so a rest counted as playing time could run it to its end.
    frame::rest(3600);
    audio::setPaused(false);
    step(10);
    EXPECT_TRUE(source.isPlaying());
}
