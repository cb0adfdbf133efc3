/*
 * Runs the download of configuration tables against a small local web server and checks what was
 * asked for and what the game loads afterwards. A test ships built-in tables, publishes a list
 * with its files, and calls start(), which plays one run of the game up to the end of its
 * downloads. Table contents are single numbers, so load() tells which copy is in use. A run may be
 * played in a process that is then killed, so that the next one finds only what had reached the
 * disk.
 */
#include "game/core/tables/config_update_manager.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/core/tables/update_info.h"
#include "tests/engine/web/server.h"
#include "tests/game/core/table_test.h"

#include "engine/base/options.h"
#include "engine/scene/frame.h"
#include "engine/web/web.h"

#include <map>
#include <mutex>

using namespace game;

namespace {

// What the configuration server publishes, by path, and what was asked of it.
class ConfigServer : public Server {
public:
    // Stops the server before files, the mutex and the requests are destroyed, since answer() uses
    // them. The base's destructor would be too late for that.
    ~ConfigServer() override { stop(); }
    std::map<std::string, std::string> files; // not while the game runs
    // Also empties the record, so a second call tells only what was asked since the first.
    std::string takeRequests() {
        std::lock_guard lock(mutex_);
        return std::exchange(requests_, {});
    }

private:
    void answer(int client, const std::string& path, const std::string&) override {
        {
            std::lock_guard lock(mutex_);
            requests_ += path + ";";
        }
        // An erased path gives a 404, while a path with an empty string gives a 200 with no body.
        // Tests use both as different kinds of failure.
        const auto file = files.find(path);
        if (file == files.end())
            send(client, head("404 Not Found", 0));
        else
            send(client, head("200 OK", file->second.size()) + file->second);
    }
    std::mutex mutex_;
    std::string requests_;
};

struct Entry {
    std::string name;
    int id = 0, version = 1;
    const char* type = "XML";
};

// A table of one number. publish() puts the entry's version there, so the loaded value shows where
// a table came from.
std::string parts(int size) {
    return "<ArrayOfInt><int>" + std::to_string(size) + "</int></ArrayOfInt>";
}

// 0 stands for a table that can't be loaded, so tests publish versions from 1 up.
int load(const std::string& name) {
    std::vector<int> list;
    FileUtil::loadConfig(name, list);
    return list.empty() ? 0 : list.at(0);
}

}

struct UpdateTest : TableTest {
    ConfigServer server;

    // List 3, with a file for each entry that holds its version.
    void publish(const std::vector<Entry>& entries, const std::string& groups = "") {
        std::string list = "<UpdateInfo><version>3</version><items>";
        for (const Entry& entry : entries) {
            const std::string path = "/files/" + std::to_string(entry.id);
            list += "<UpdateItem><fileName>" + entry.name + "</fileName><id>" + std::to_string(entry.id) +
                    "</id><url>" + server.root + path + "</url><version>" + std::to_string(entry.version) +
                    "</version><type>" + entry.type + "</type></UpdateItem>";
            server.files[path] = parts(entry.version);
        }
        // The path repeats what start() sets, the application 77 and the configuration version 3.
        // If either changes there, the list isn't found here.
        server.files["/vex/77/updateConfig3.xml"] =
            list + "</items><groups>" + groups + "</groups></UpdateInfo>";
    }
    // One start of the game up to the end of its downloads.
    void start(bool isKilled = false) {
        const auto play = [&] {
            GameDataManager::Initialize();
            GameDataManager::setVal(G_DataType::GAME_APP_ID, 77);
            GameDataManager::setVal(G_DataType::CONFIG_VERSION, 3);
            ConfigUpdateManager::UPDATE_FIEL_URL_ROOT = server.root + "/vex/";
            engine::SceneObject::create("updates").add<ConfigUpdateManager>().Initialize();
            // The files can't be asked for before the list that names them has arrived. Each round
            // finishes the open requests and then gives the game a frame to go on from their
            // results.
            for (int i = 0; i < 5; ++i) {
                EXPECT_TRUE(engine::web::waitForAll(10));
                engine::frame::advance(0.02f);
            }
        };
        // The killed run is a forked process, but it asks the server in this one, so
        // takeRequests() hears of it too. Such runs come before a normal start() in a test, as
        // playAndKill() demands.
        if (isKilled)
            playAndKill(play);
        else
            play();
    }
};

TEST_F(UpdateTest, InstallsANewerTableAndTellsItsOwner) {
    ship("parts", parts(1));
    ship("same", parts(5));
    ship("updateConfig3",
         "<UpdateInfo><items><UpdateItem><fileName>same</fileName><id>2</id><version>5</version>"
         "</UpdateItem></items></UpdateInfo>");
    publish({{"parts", 1, 4}, {"same", 2, 5}});
    std::string heard;
    std::vector<int> list;
    // This load comes before start() so that its callback is registered when the new table
    // arrives. The callback loads again and gets 4, while the list filled here keeps the built-in
    // 1.
    FileUtil::loadConfig("parts", list,
                         [&](const std::string& name) { heard = name + std::to_string(load(name)); });
    EXPECT_EQ(list, std::vector{1});
    start();
    EXPECT_EQ(heard, "parts4");
    EXPECT_EQ(server.takeRequests(), "/vex/77/updateConfig3.xml;/files/1;")
        << "a built-in copy of that version will do";
    // The table was published as plain XML, so the wrapping was added when it was installed.
    EXPECT_TRUE(LTool::isWrapped(*engine::files::read(installed("parts"))));
    EXPECT_EQ(ConfigUpdateManager::getCurVersion("_c_v_k_"), 3);
}

TEST_F(UpdateTest, AFurtherStartFetchesOnlyWhatIsMissing) {
    publish({{"a", 1}, {"b", 2}, {"text", 3, 1, "TEXT"}});
    start(true);
    EXPECT_NE(server.takeRequests(), "");
    EXPECT_EQ(load("a"), 1);
    engine::files::remove(installed("b"));
    start();
    // Compares lengths only, because the two downloads may be asked for in either order.
    EXPECT_EQ(server.takeRequests().size(), std::string("/files/2;/files/3;").size())
        << "no list, and plain texts always";
    EXPECT_EQ(load("b"), 1);
}

TEST_F(UpdateTest, GroupsAreInstalledWhole) {
    publish({{"a", 1}, {"b", 2}},
            "<UpdeteGroup><groupId>1</groupId><groupIds><int>1</int><int>2</int></groupIds></UpdeteGroup>"
            "<UpdeteGroup><groupId>2</groupId><groupIds><int>9</int></groupIds></UpdeteGroup>");
    // Leaves b with an empty answer but keeps its content for the second start. The group of 9, an
    // id that no entry has, must not hold up the other group.
    const std::string second = std::exchange(server.files["/files/2"], "");
    start(true);
    EXPECT_EQ(load("a") + load("b"), 0) << "one came without the other";
    EXPECT_TRUE(engine::files::exists(PathConfig::getTmpFilePath(ConfigType::XML, "a")));
    server.files["/files/2"] = second;
    start();
    EXPECT_EQ(load("a"), 1);
    EXPECT_EQ(load("b"), 1);
}

TEST_F(UpdateTest, WhatCantBeFetchedOrStoredIsTriedAgain) {
    ship("a", parts(8));
    publish({{"a", 1}, {"b", 2}, {"picture", 3, 1, "IMAGE"}});
    // Two failures at once: a can't be fetched, and b is fetched but has no folder to be stored
    // in.
    server.files.erase("/files/1");
    // A file stands where the folder of downloads should be.
    engine::files::write(PathConfig::PATH_DIR_TEMP() + "XML", "");
    start(true);
    EXPECT_EQ(load("a"), 8);
    EXPECT_EQ(load("b"), 0);
    // Stays null if there is no such table to load, so the check below means that the list wasn't
    // stored either.
    std::shared_ptr<UpdateInfo> stored;
    FileUtil::loadConfig("updateConfig3", stored);
    EXPECT_FALSE(stored) << "nothing worth a line of bookkeeping";
    engine::files::remove(PathConfig::PATH_DIR_TEMP() + "XML");
    // Publishing again brings back the file of a, which was erased above.
    publish({{"a", 1}, {"b", 2}});
    start();
    EXPECT_EQ(load("a"), 1);
    EXPECT_EQ(load("b"), 1);
}

TEST_F(UpdateTest, NamesMayNotLeadElsewhere) {
    engine::files::write(engine::files::persistentFolder() + "/victim.xml", "safe");
    publish({{"../victim", 1}, {"..\\victim", 2}, {"", 3}, {"good", 4}},
            "<UpdeteGroup><groupId>1</groupId><groupIds><int>4</int></groupIds></UpdeteGroup>");
    start();
    // The two names that lead out of the folder and the empty one are refused before their files
    // are even asked for.
    EXPECT_EQ(server.takeRequests(), "/vex/77/updateConfig3.xml;/files/4;");
    EXPECT_EQ(engine::files::read(engine::files::persistentFolder() + "/victim.xml"), "safe");
    EXPECT_EQ(load("good"), 1);
}

TEST_F(UpdateTest, AListCantDeleteWhatThePlayerHas) {
    const std::string folder = engine::files::persistentFolder();
    engine::files::write(folder + "/preferences.db", "safe");
    engine::files::write(folder + "/TEXT/notes", "safe");
    // An entry in its built-in version, or with a negative one of its own, removes the download of that name.
    ship("updateConfig3", "<UpdateInfo><items><UpdateItem><fileName>preferences.db</fileName></UpdateItem>"
                          "<UpdateItem><fileName>.</fileName></UpdateItem></items></UpdateInfo>");
    // Within the folder TEXT the name . is the folder itself, so the notes tell whether a deletion
    // has hit it.
    for (const char* kind : {"NONE", "0", "9"}) {
        publish({{"preferences.db", 1, 1, kind}, {".", 2, 1, "TEXT"}});
        start(true);
        EXPECT_TRUE(engine::files::exists(folder + "/preferences.db")) << kind;
        EXPECT_TRUE(engine::files::exists(folder + "/TEXT/notes"));
        // Lets the next kind begin with the shipped list again, not with one that this round may
        // have stored.
        engine::files::remove(installed("updateConfig3"));
    }
}

TEST_F(UpdateTest, WithoutAServerTheGamePlaysOn) {
    ship("a", parts(8));
    // start() can't be used here, as it would point the game at the local server. No application
    // is set either, which is why the address ends in 0.
    engine::options::set("config-server", "http://127.0.0.1:1");
    GameDataManager::setVal(G_DataType::CONFIG_VERSION, 3);
    engine::SceneObject::create("updates").add<ConfigUpdateManager>().Initialize();
    EXPECT_TRUE(engine::web::waitForAll(10));
    engine::frame::advance(0.02f);
    EXPECT_EQ(load("a"), 8);
    EXPECT_EQ(ConfigUpdateManager::UPDATE_FIEL_URL_ROOT, "http://127.0.0.1:1/vex/0/");
}
