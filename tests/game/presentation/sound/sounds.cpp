/*
 * Checks the music service through a log of recorded plays and through the clip and volume of its
 * game player. The fixture sets up an empty folder for saved data, a profile and the log before it
 * clones the service, then runs one frame so that instance is set. After that the tests call the
 * service and advance frames by hand, since fades and repeats go by frame time.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/audio/audio.h"
#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_source.h"
#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <set>

using namespace game;

namespace {

struct Sounds : testing::Test {
    Sounds() {
        engine::files::useFreshPersistentFolder();
        engine::useProfile("domestic");
        engine::audio::recordPlays();
        add();
        engine::frame::advance(0.02f);
    }
    static void add() { engine::clone(*engine::resources::loadTemplate("Managers/MusicManager")); }
    static MusicManager& music() { return *MusicManager::instance; }
    static size_t plays() { return engine::audio::recordedPlays().size(); }
    static std::string last() { return plays() ? engine::audio::recordedPlays().back().path : ""; }
    static void run(float seconds) {
        for (float t = 0; t < seconds; t += 0.02f) engine::frame::advance(0.02f);
    }
};

}

TEST_F(Sounds, AKeyAndAVariantNameAClip) {
    // Variants count from 0, so 1 gives hero2. Negative or too high ones and unknown keys play
    // nothing.
    const struct {
        const char* key;
        int32_t index;
        const char* path;
    } cases[] = {{"jumpSound", 1, "hero2-jump"},
                 {"jumpSound", 6, ""},
                 {"jumpSound", -1, ""},
                 {"coin", 0, "coin"},
                 {"coin", 1, ""},
                 {"nothing", 0, ""}};
    for (const auto& each : cases) {
        // last() still names the older clip after a call that plays nothing, so silence shows in
        // the count alone.
        const size_t before = plays();
        MusicManager::PlayOneShotUI(each.key, false, each.index, false);
        EXPECT_EQ(plays() - before, *each.path ? 1u : 0u) << each.key << each.index;
        if (*each.path) {
            EXPECT_EQ(last(), std::string("Audios/ENGAudios/") + each.path + "_en");
        }
    }
}

TEST_F(Sounds, EveryPetHasItsVoice) {
    ItemManager& items = engine::SceneObject::create("Items").add<ItemManager>();
    std::set<std::string> voices;
    const size_t pets = items.getItemsByTag("pet").size();
    for (const char* key : {"petSelect", "petUpgrade", "petUnlock", "GameRunUIPetBtn"})
        for (size_t pet = 0; pet < pets; ++pet) {
            const size_t before = plays();
            MusicManager::PlayOneShotUI(key, false, static_cast<int32_t>(pet), false);
            EXPECT_EQ(plays(), before + 1) << key << pet;
            // For the other keys it is enough that something plays; here each pet needs a clip of
            // its own. The set drops repeats, so its size has to equal the number of pets.
            if (std::string(key) == "petSelect") voices.insert(last());
        }
    EXPECT_EQ(voices.size(), pets);
}

TEST_F(Sounds, EveryKeyOfTheTableHasItsClips) {
    for (const char* profile : {"gp", "domestic"}) {
        engine::useProfile(profile);
        // Either value of getAudioClip's third argument may find the clip; a name that neither
        // finds fails the test.
        for (const auto& [key, names] : music().m_dictText)
            for (size_t i = 0; i < names.size(); ++i)
                EXPECT_TRUE(MusicManager::getAudioClip(key, static_cast<int32_t>(i), false, true) ||
                            MusicManager::getAudioClip(key, static_cast<int32_t>(i), true, true))
                    << profile << ": " << key << " " << names[i];
    }
}

TEST_F(Sounds, SilenceIsKeptAndMusicComesBack) {
    music().Toogle();
    EXPECT_EQ(PlayerUtils::GetInt("MusicIsMute", 0), 1);
    const size_t before = plays();
    music().PlayButtonClick();
    music().PlayBGM();
    EXPECT_EQ(plays(), before);
    // No PlayBGM follows: switching the sound on must itself start the tune that was refused while
    // muted.
    music().Toogle();
    EXPECT_TRUE(MusicManager::isMusicOn());
    EXPECT_EQ(last(), "Audios/gamebg");
    EXPECT_EQ(music().audioGame()->volume, 1);
}

TEST_F(Sounds, MusicMakesRoomAndReturnsExactly) {
    music().PlayBGM();
    music().PlayerScrollLeft();
    float lowest = 1;
    // 200 frames are 4 seconds, long enough to go down to 0.2 and back. The end has to be exactly
    // 1, or repeated fades would wear the volume down.
    for (int i = 0; i < 200; ++i) {
        engine::frame::advance(0.02f);
        lowest = std::min(lowest, music().audioGame()->volume);
    }
    EXPECT_NEAR(lowest, 0.2f, 0.01f);
    EXPECT_EQ(music().audioGame()->volume, 1);
}

TEST_F(Sounds, MusicIsBackInTimeHoweverLongFramesAre) {
    for (const float frame : {0.01f, 0.05f}) {
        music().PlayBGM();
        // Down to 0.2 within 0.2 seconds, then up for 0.8. After 0.4 more seconds half of the rise
        // is done: 0.2 + 0.8 / 2 = 0.6. The waits add up, so the last check falls at 1.1 seconds,
        // past the end.
        music().FadeOffAndIn(0.2f, 0.8f, 0.2f);
        const auto after = [frame](float seconds) {
            // Half a frame is taken off so that rounding errors in the sum don't add a frame: 0.2
            // at 0.05 is 4 frames, not 5.
            for (float time = 0; time < seconds - frame / 2; time += frame) engine::frame::advance(frame);
            return MusicManager::audioGame()->volume;
        };
        EXPECT_NEAR(after(0.2f), 0.2f, 0.07f) << frame;
        EXPECT_NEAR(after(0.4f), 0.6f, 0.07f) << frame;
        EXPECT_EQ(after(0.5f), 1) << frame;
    }
}

TEST_F(Sounds, TheMenusTuneGoesOnFromScreenToScreen) {
    music().PlayBGM();
    MusicManager::KeepMenuBGM();
    EXPECT_EQ(last(), "Audios/ENGAudios/menu_en");
    const size_t before = plays();
    // The tune is already playing, so it must not begin anew; after a pause the same call resumes
    // it.
    MusicManager::KeepMenuBGM();
    EXPECT_EQ(plays(), before);
    MusicManager::PauseBGM();
    MusicManager::KeepMenuBGM();
    EXPECT_TRUE(MusicManager::audioGame()->isPlaying());
}

TEST_F(Sounds, ATuneFadesIntoTheNext) {
    music().PlayMenuBGM();
    music().DoFadeToGameBGM();
    run(0.5f);
    EXPECT_TRUE(music().isMenuBGM());
    EXPECT_NEAR(music().audioGame()->volume, 0.5f, 0.05f);
    run(1);
    EXPECT_EQ(music().audioGame()->clip->name(), "gamebg");
    run(1);
    EXPECT_EQ(music().audioGame()->volume, 1);
}

TEST_F(Sounds, AChangingTuneWaitsInAPause) {
    // At 0.5 the old tune is fading out, at 1.5 the new one is coming in. The pause of 3 seconds
    // is longer than the whole change of 2, so a fade that ran on would show.
    for (const float before : {0.5f, 1.5f}) { // out, and in
        music().PlayMenuBGM();
        music().DoFadeToGameBGM();
        run(before);
        const auto clip = music().audioGame()->clip;
        MusicManager::PauseBGM();
        run(3);
        EXPECT_FALSE(music().audioGame()->isPlaying());
        EXPECT_EQ(music().audioGame()->clip, clip);
        MusicManager::ContinueBackMusic();
        run(2);
        EXPECT_EQ(music().audioGame()->clip->name(), "gamebg");
        EXPECT_EQ(music().audioGame()->volume, 1);
        MusicManager::StopBGM();
    }
}

TEST_F(Sounds, WhoLeavesWhileTheTuneChangesHearsTheMenus) {
    music().PlayBGM();
    music().FadeTo("RainbowBgm");
    run(0.5f);
    MusicManager::PauseBGM();
    // The change to RainbowBgm is still under way. If it weren't dropped here, it would replace
    // the menu's tune during the next 3 seconds.
    music().PlayMenuBGM();
    run(3);
    EXPECT_TRUE(music().isMenuBGM());
    EXPECT_EQ(music().audioGame()->volume, 1);
}

TEST_F(Sounds, WhatLastsRepeatsOnAPlayerOfItsOwn) {
    MusicManager::PlayOneShotByTime("coin", 0, 2);
    MusicManager::PlayOneShotByTime("coin", 0, 2);
    EXPECT_EQ(music().m_listMusicTime.size(), 2u);
    const size_t before = plays();
    run(2);
    const float length = MusicManager::getAudioClip("coin", 0, false, true)->length;
    EXPECT_NEAR(static_cast<float>(plays() - before) / 2, 2 / length, 2);
    run(2);
    // Both players have finished, so one of them is used again and the list doesn't grow.
    MusicManager::PlayOneShotByTime("coin", 0, 1);
    EXPECT_EQ(music().m_listMusicTime.size(), 2u);
}

// Every scene brings one; music goes on from scene to scene.
TEST_F(Sounds, TheFirstServiceStays) {
    MusicManager* const first = MusicManager::instance;
    music().PlayMenuBGM();
    add();
    engine::frame::advance(0.02f);
    EXPECT_EQ(MusicManager::instance.get(), first);
    EXPECT_TRUE(music().audioGame()->isPlaying());
    EXPECT_EQ(SceneObject::findComponents<MusicManager>().size(), 1u);
}

TEST_F(Sounds, WithoutTheServiceAllIsQuiet) {
    engine::destroy(&music().object());
    engine::frame::advance(0.02f);
    // music() would follow a null instance from here on, so the calls below go through the class.
    // Each has to return quietly without the service.
    ASSERT_FALSE(MusicManager::instance);
    const size_t before = plays();
    MusicManager::PlayMenuBGM();
    MusicManager::PlayCoin();
    MusicManager::PlayAudioNew("PauseUI", true, 0, true);
    MusicManager::PlayWin();
    MusicManager::PlayResurrect();
    MusicManager::DoFadeToGameBGM();
    MusicManager::SetMenuBGMVolume(0.5f);
    MusicManager::ContinueBackMusic();
    MusicManager::TurnVolumeOff();
    MusicManager::PlayOneShotByTime("coin", 0, 1);
    EXPECT_EQ(plays(), before);
    EXPECT_FALSE(MusicManager::isMenuBGM());
}

// An id is no position: pet 31 has the first voice and pet 1 the second.
TEST_F(Sounds, IdsBecomeVariants) {
    const struct {
        void (*play)(int32_t);
        int32_t id;
        const char* clip;
    } cases[] = {{MusicManager::PlaySelectPet, 31, "pet1_en"},
                 {MusicManager::PlaySelectPet, 1, "pet2_en"},
                 {MusicManager::PlayRoleEnter, 101, "hero2-hello_en"},
                 {MusicManager::PlaySkillSound, 152, "magnet_en"}};
    for (const auto& each : cases) {
        each.play(each.id);
        EXPECT_EQ(last(), std::string("Audios/ENGAudios/") + each.clip);
    }
}
