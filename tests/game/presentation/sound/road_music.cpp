/*
 * Changes the sky during a run and checks which tune the music service then plays; each change is
 * followed by enough frames for the fade to end.
 */
#include "game/presentation/sound/music_manager.h"
#include "tests/game/run/run_test.h"

#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_source.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"

using namespace game;

struct RoadTunes : RunTest {
    static void goTo(const char* sky) {
        engine::sceneSettings().sky = engine::resources::load<engine::Material>(std::string("SkyBox/") + sky);
        frames(130);
    }
    static std::string heard() { return MusicManager::audioGame()->clip->name(); }
};

TEST_F(RoadTunes, EachCountryHasItsOwn) {
    begin({24});
    // Under Noon the ordinary gamebg is expected.
    const std::pair<const char*, const char*> countries[] = {
        {"Night", "harbour_en"}, {"Blossom", "valley_en"}, {"Carnival", "fair_en"}, {"Noon", "gamebg"}};
    for (const auto& [sky, tune] : countries) {
        goTo(sky);
        EXPECT_EQ(heard(), tune) << sky;
        EXPECT_EQ(MusicManager::audioGame()->volume, 1);
    }
}

TEST_F(RoadTunes, GoOnAfterTheRainbow) {
    begin({24});
    goTo("Night");
    frames(60 * 3);
    MusicManager::DoFadeToRainbowBGM();
    frames(130);
    EXPECT_EQ(heard(), "Rainbow_BGM");
    // The call names no country, yet the tune from before the rainbow returns, as the sky is still
    // Night's.
    MusicManager::DoFadeToGameBGM();
    frames(130);
    EXPECT_EQ(heard(), "harbour_en");
}
