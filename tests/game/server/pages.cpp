/*
 * Checks the messages by which the platform reaches into the running game: an answer about a name,
 * a screen to open, a logo, a share or a login. A message arrives as a text, sent to the
 * QuorlinManager object or given to the SDK directly, and the result reaches a listener that
 * writes down "yes" or "no". The listeners stay registered after an answer, so several messages
 * can be read off one text.
 */
#include "game/core/tables/path_config.h"
#include "game/server/language_inf.h"
#include "tests/game/server/server_test.h"

#include "engine/base/files.h"
#include "engine/render/texture.h"
#include "engine/ui/image.h"

using namespace game;

// A panel that the platform may open.
struct HeardPage : Component {
    DESCRIBED(HeardPage)
    std::string heard;
    // Writes down the parameters in the map's order, which the expected texts below rely on.
    void Hear(const engine::TextMap& map) {
        for (const auto& [key, value] : map) heard += key + "=" + value + ";";
    }
};
// Makes Hear callable by its name, as the message gives the method as a text.
DESCRIBE(HeardPage, Component, METHODS(Hear))

TEST_F(ServerTest, ANewNameIsAskedOfTheAccount) {
    start();
    std::string heard;
    const auto listen = [&](bool isFine) { heard += isFine ? "yes " : "no "; };
    EXPECT_TRUE(sdk().UpdateNickName("Mo", "", listen));
    // UpdateNickName returned true because it asked the account; the answer arrives with the
    // frames.
    frames();
    EXPECT_EQ(heard, "yes ");
    EXPECT_EQ(sdk().getNickName(), "Mo");
    EXPECT_TRUE(sdk().UpdateNickName("admin", "", listen));
    frames();
    EXPECT_EQ(heard, "yes no ");
    EXPECT_EQ(screens.take(), LanguageInf().getSensitivewordTip() + "|");

    heard.clear();
    // Only the status 1, here as a text, is a yes. Six replies bring five answers, so one of the
    // unusable ones reaches no listener at all.
    for (const char* reply : {R"({"status":2})", R"({"status":"x"})", "", "[]", "{}", R"({"status":"1"})"})
        sdk().IsNameOK(reply);
    EXPECT_EQ(heard, "no no no no yes ");
}

TEST_F(ServerTest, ThePlatformOpensAScreen) {
    start();
    auto& page = SceneObject::create("Page").add<HeardPage>();
    // The depth may be a text and is 0 when missing. The method is called only with parameters,
    // and one with an empty name is left out. A vector or param of the wrong kind, or a missing
    // page name, opens nothing.
    const struct {
        const char *text, *told, *heard;
    } cases[] = {
        {R"({"pageName":"Page","depth":"5","method":"Hear","param":{"a":1,"":2,"b":"x"}})", "panel Page 5|",
         "a=1;b=x;"},
        {R"({"pageName":"Page","method":"NoSuch","param":{"a":1}})", "panel Page 0|", ""},
        {R"({"pageName":"None","method":"Hear","param":{"a":1}})", "panel None 0|", ""},
        {R"({"pageName":"Page","method":"Hear","param":{}})", "panel Page 0|", ""},
        {R"({"pageName":"Page","vector":"x"})", "", ""},
        {R"({"pageName":"Page","param":[1]})", "", ""},
        {R"({"depth":5})", "", ""},
    };
    for (const auto& each : cases) {
        send("QuorlinManager", "JumpIntoGameType", each.text);
        EXPECT_EQ(screens.take(), each.told) << each.text;
        // Empties what was heard, so a case can't pass on the call of the one before.
        EXPECT_EQ(std::exchange(page.heard, {}), each.heard) << each.text;
    }
}

TEST_F(ServerTest, ShowsTheActivitysLogo) {
    start();
    auto& image = SceneObject::create("Logo").add<engine::RawImage>();
    std::string heard;
    const auto listen = [&](bool isThere) { heard += isThere ? "yes " : "no "; };
    sdk().RegisterActLogo(&image, true, listen);
    const std::string path = PathConfig::getFilePath(ConfigType::IMAGE, "img_activity", true);
    sdk().activityIconPath(path);
    // The file doesn't exist yet, so the listener isn't told anything, not even a no.
    EXPECT_EQ(heard, "");

    // One byte less than the file accepted below. It is refused, and the file is removed so that
    // it isn't found again.
    engine::files::write(path, std::string(63, 'x'));
    sdk().activityIconPath(path);
    EXPECT_EQ(heard, "no ");
    EXPECT_FALSE(engine::files::exists(path));

    engine::files::write(path, std::string(64, '\x7F'));
    sdk().activityIconPath(path);
    EXPECT_EQ(heard, "no yes ");
    ASSERT_TRUE(image.picture);
    EXPECT_EQ(image.picture->pixel(3, 3).r, 0x7F);
    // The logo is already loaded, so registering again answers at once, without another message.
    sdk().RegisterActLogo(&image, false, listen);
    EXPECT_EQ(heard, "no yes yes ");

    const std::string foreign = engine::files::makeTemporaryFolder() + "/diary.txt";
    engine::files::write(foreign, "dear diary");
    sdk().activityIconPath(foreign);
    // This path begins in the game's own folder but leaves it through "..", so looking at its
    // beginning would not be enough to tell that the file is foreign.
    sdk().activityIconPath(PathConfig::PATH_DIR_EXTERN() + "/../" +
                           engine::files::nameOf(engine::files::folderOf(foreign)) + "/diary.txt");
    EXPECT_TRUE(engine::files::exists(foreign)) << "only the game's own files may go";
}

TEST_F(ServerTest, PassesResultsOn) {
    start();
    std::string heard;
    const auto listen = [&](bool isFine) { heard += isFine ? "yes " : "no "; };
    sdk().shareWeiXin(5, listen);
    // Only "1" is a success; "x" counts as a no like "0".
    for (const char* text : {"1", "0", "x"}) send("QuorlinManager", "ShareoWXCallback", text);
    EXPECT_EQ(heard, "yes no no ");
    heard.clear();
    QuorlinSDK::OnChannelLoginListener += listen;
    send("QuorlinManager", "LeShiLoginStatus", "1");
    send("QuorlinManager", "LeShiLoginStatus", "");
    // This message is a success by its name alone, so its empty text doesn't matter.
    send("QuorlinManager", "LoginQHSuccess", "");
    EXPECT_EQ(heard, "yes no yes ");
}
