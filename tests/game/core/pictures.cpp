/*
 * Loads pictures through the shared FileLoader and checks who receives them, what is kept and what
 * happens when a load fails. A test writes a file, asks for its address, and calls load to wait
 * for the transfer and run a few frames before it looks at the result.
 */
#include "game/core/helper/file_loader.h"
#include "tests/game/core/world.h"

#include "engine/render/texture.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/web/web.h"

using namespace game;

struct Pictures : CoreTest {
    // The address is built from file, so file must be declared before it.
    std::string file = engine::files::makeTemporaryFolder() + "/picture", url = "file://" + file;
    FileLoader& loader = FileLoader::instance();
    int delivered = 0;

    void ask() {
        // Adds the width of each picture received: with pictures 8 wide, 8 means one delivery and
        // 16 means two.
        loader.loadAsyncImage(
            url, [this](const std::shared_ptr<engine::Texture>& texture) { delivered += texture->width(); });
    }
    // Finished transfers alone aren't enough; the frames afterwards let the results reach those
    // who asked.
    static void load() {
        ASSERT_TRUE(engine::web::waitForAll(5));
        for (int i = 0; i < 3; ++i) engine::frame::advance(0.02f);
    }
};

TEST_F(Pictures, ComeOnceForAllWhoWait) {
    engine::files::write(file, engine::Texture(8, 4).toPng());
    const Ref<engine::Image> images[] = {&SceneObject::create("A").add<engine::Image>(),
                                         &SceneObject::create("B").add<engine::Image>()};
    for (const auto& image : images) loader.loadAsyncImage(url, image);
    ask();
    load();
    ASSERT_TRUE(images[0]->sprite);
    // Both images must share one sprite, not just show equal ones.
    EXPECT_EQ(images[0]->sprite, images[1]->sprite);
    EXPECT_EQ(delivered, 8);

    // With the source gone, the second delivery can only come from what the loader kept.
    engine::files::remove(file);
    ask();
    load();
    EXPECT_EQ(delivered, 16) << "it was kept";
}

TEST_F(Pictures, ThatAreNoneAreNotKept) {
    // The first request finds no file and the second finds one that isn't a picture. Both must be
    // logged and leave nothing in the loader's folder, or the good file written later would not be
    // picked up.
    ask();
    load();
    engine::files::write(file, "no picture");
    ask();
    load();
    EXPECT_EQ(delivered, 0);
    EXPECT_EQ(count("can't be loaded"), 2);
    EXPECT_TRUE(engine::files::list(loader.path).empty());
    engine::files::write(file, engine::Texture(8, 4).toPng());
    ask();
    load();
    EXPECT_EQ(delivered, 8) << "once, for the one who asked last";
}

TEST_F(Pictures, HaveTheFilesOfEarlierVersions) {
    url = "abc";
    // This name belongs to the address "abc", which can't be loaded itself. If the loader named
    // its files differently, pictures already on a device would no longer be found.
    engine::files::write(loader.path + "1099313834", engine::Texture(8, 4).toPng());
    ask();
    load();
    EXPECT_EQ(delivered, 8);
}
