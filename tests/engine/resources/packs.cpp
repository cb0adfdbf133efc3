/*
 * Writes packs into store.bin, opens them and checks what they serve and what they refuse. The
 * fixture holds a pack in memory and puts some files of the same names, but with other contents,
 * into the content folder, so an answer shows which of the two it came from.
 */
#include "engine/render/model.h"
#include "engine/resources/pack.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"
#include "tests/engine/resources/content.h"

using namespace engine;

class Packs : public ContentTest {
protected:
    // Two.xml refers to Heroes/Head, which both places have, and to Hat, which lies only in the
    // content folder. Table.xml has another root than object and doesn't count as a template.
    std::string file,
        pack = writePack(
            {{"Heroes/Tale.txt", "from the pack"},
             {"Heroes/Two.xml", R"(<object><template path="Heroes/Head"/><template path="Hat"/></object>)"},
             {"Heroes/Head.xml", R"(<object tag="Prop"/>)"},
             {"Table.xml", "<Rows/>"},
             {"Empty.txt", ""}});
    void SetUp() override {
        ContentTest::SetUp();
        file = folder + "/store.bin";
        write("Heroes/Tale.txt", "built in");
        write("Other.txt", "built in");
        write("Hat.xml", "<object/>");
        write("Heroes/Head.xml", "<object/>");
    }
};

TEST_F(Packs, ServeTheirOwnResourcesFromAnOffset) {
    write("store.bin", "something else" + pack + "and more");
    // "something else" has 14 characters, so the pack begins there; what follows it must not
    // matter.
    const auto opened = Pack::open(file, 14);
    ASSERT_TRUE(opened);
    EXPECT_EQ(opened->load<TextFile>("Heroes/Tale")->bytes, "from the pack");
    EXPECT_EQ(opened->load<TextFile>("Tale")->name(), "Tale");
    EXPECT_EQ(opened->load<TextFile>("Empty")->bytes, "");
    // A pack doesn't look in the content folder for a file it lacks, unlike for a template used
    // inside a template.
    EXPECT_EQ(opened->load<TextFile>("Other"), nullptr);
    EXPECT_EQ(opened->loadAll<TextFile>().size(), 5u);
    EXPECT_EQ(resources::load<TextFile>("Heroes/Tale")->bytes, "built in");

    const auto two = opened->loadTemplate("Two");
    ASSERT_TRUE(two);
    EXPECT_EQ(two->child("Head")->tag(), "Prop") << "the pack's own file comes first";
    EXPECT_TRUE(two->child("Hat")) << "then the content folder's";
    EXPECT_NE(resources::loadTemplate("Heroes/Head"), opened->loadTemplate("Heroes/Head"));
    EXPECT_EQ(opened->loadTemplates().size(), 2u);
    EXPECT_EQ(Pack::open(file, 14)->loadTemplate("Two"), two);
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Packs, OpenInTheBackground) {
    std::vector<PackedFile> files;
    for (int i = 0; i < 5; ++i)
        files.push_back({"File" + std::to_string(i) + ".txt", std::string(600'000, 'x')});
    write("store.bin", writePack(files));
    const auto opening = Pack::openInBackground(file), missing = Pack::openInBackground(folder + "/none");
    int frames = 0;
    // missing was asked for second and ends the loop, yet opening has to be done by then as well.
    // The limit of 100 frames turns a standstill into a failure.
    for (; !missing->isDone && frames < 100; ++frames) {
        EXPECT_EQ(opening->isDone, opening->progress == 1);
        frame::advance(0.02f);
    }
    EXPECT_EQ(frames, 6);
    ASSERT_TRUE(opening->pack);
    EXPECT_EQ(opening->pack->loadAll<TextFile>().size(), 5u);
    EXPECT_EQ(missing->pack, nullptr);
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Packs, DamagedOnesAreOneMessage) {
    const auto open = [&](const std::string& bytes, int64_t offset = 0) {
        write("store.bin", bytes);
        return Pack::open(file, offset) != nullptr;
    };
    EXPECT_FALSE(open(pack, 1));
    EXPECT_EQ(takeErrors(), "store.bin at 1: there is no pack\n");
    EXPECT_FALSE(open(pack, 1 << 30));
    EXPECT_FALSE(open(pack, -5));
    takeErrors();
    // Every shorter length, from 0 on, must fail with exactly one line.
    for (size_t length = 0; length < pack.size(); ++length) {
        EXPECT_FALSE(open(pack.substr(0, length))) << length;
        const std::string error = takeErrors();
        EXPECT_EQ(std::count(error.begin(), error.end(), '\n'), 1) << error;
    }
    std::string huge = pack;
    huge.replace(4, 4, "\xff\xff\xff\xff");
    EXPECT_FALSE(open(huge));
    // None of these names a place inside the pack: they lead upwards, start at the root or are
    // empty. Below, one path occurs twice, and then "a" would be file and folder at once.
    for (const char* path : {"../out.txt", "/tmp/out.txt", "", "a/../../b"})
        EXPECT_FALSE(open(writePack({{path, "x"}}))) << path;
    EXPECT_FALSE(open(writePack({{"a", "x"}, {"a", "y"}})));
    EXPECT_FALSE(open(writePack({{"a", "x"}, {"a/b", "y"}})));
}

TEST_F(Packs, ModelsReadOnlyWhatLiesInTheirPack) {
    write("secret.bin", "1234");
    const auto model = [](const std::string& buffer) {
        return R"({"asset":{"version":"2.0"},"buffers":[{"byteLength":4,"uri":")" + buffer + "\"}]}";
    };
    std::string up;
    // Twenty steps up reach the root, where further ones change nothing, and substr drops the
    // leading slash. The file named exists and has the right length, so only its place can make
    // Thief fail.
    for (int i = 0; i < 20; ++i) up += "../";
    write("store.bin", writePack({{"Own.gltf", model("own.bin")},
                                  {"Thief.gltf", model(up + folder.substr(1) + "/secret.bin")},
                                  {"own.bin", "1234"}}));
    const auto opened = Pack::open(file);
    EXPECT_TRUE(opened->load<Model>("Own"));
    EXPECT_EQ(takeErrors(), "");
    EXPECT_FALSE(opened->load<Model>("Thief"));
    EXPECT_NE(takeErrors(), "");
}
