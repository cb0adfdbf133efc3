/*
 * Has a panel's markup generated from nothing but the description of its class, loads it back and
 * checks that it fits. The classes below are the input: their described fields should end up bound
 * to elements, and their described methods should be reachable through elements. The test writes
 * the markup to a file, clones it under a canvas and clicks through the result.
 */
#include "engine/resources/panel_layout.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "tests/engine/resources/content.h"

#include <filesystem>

using namespace engine;

namespace {

// Part of the panel, with elements of its own.
class PrizeCell : public Component {
    DESCRIBED(PrizeCell)
public:
    Ref<Text> m_textCount;
    Ref<Image> icon;
};
DESCRIBE(PrizeCell, Component, FIELDS(m_textCount, icon))

struct Price {
    DESCRIBED(Price)
    int amount = 1;
    Ref<Text> label;
};
// No component but a plain value inside the panel, so its label has to be bound through the
// owner's field.
DESCRIBE(Price, void, FIELDS(amount, label))

class UIShopPanel : public Component {
    DESCRIBED(UIShopPanel)
public:
    Ref<Text> m_textTitle;
    std::vector<Ref<Image>> stars;
    Ref<SceneObject> tip;
    Ref<Button> m_btnBuy;
    Ref<Slider> slider;
    std::vector<Ref<PrizeCell>> rewards;
    Price price;
    std::vector<Price> prices;
    // Neither this nor the reference to another panel can be met by an element of the layout, so
    // both are reported as still open.
    std::shared_ptr<Sprite> emptySprite;
    Ref<UIShopPanel> other;
    // The two counters are left out of the description; they only record clicks for the test.
    int level = 0, bought = 0, closed = 0;

    void OnClickBuy() { ++bought; }
    void Close() { ++closed; }
    void ShowDetails() {}
    void SetVolume(float) {}
    void Select(int) {}
    // Described like the others, yet the engine's own hook, so it must not get an element.
    void Awake() {}
};
DESCRIBE(UIShopPanel, Component,
         FIELDS(m_textTitle, stars, tip, m_btnBuy, slider, rewards, price, prices, emptySprite, other, level)
             METHODS(OnClickBuy, Close, ShowDetails, SetVolume, Select, Awake))

}

class PanelLayout : public ContentTest {
protected:
    void SetUp() override {
        // Must be absolute, since a relative link would be resolved from the folder that holds the
        // link.
        const std::filesystem::path content = std::filesystem::absolute("content");
        ContentTest::SetUp();
        for (const char* name : {"Sprites", "Fonts", "shaders"})
            std::filesystem::create_directory_symlink(content / name, folder + "/" + name);
        files::makeFolder(folder + "/UI/Theme");
        // Linked file by file, because one file is replaced below. With the whole folder linked,
        // that write would land in the real content.
        for (const auto& file : std::filesystem::directory_iterator(content / "UI/Theme"))
            if (file.path().stem() != "CloseButton")
                std::filesystem::create_symlink(file,
                                                folder + "/UI/Theme/" + file.path().filename().string());
        // The game's own one has a component that the engine doesn't know.
        write("UI/Theme/CloseButton.xml", "<object base=\"UI/Theme/RoundButton\"/>");
    }
};

TEST_F(PanelLayout, BindsFieldsAndOperations) {
    const std::string text = layOutPanel(Describe::of<UIShopPanel>());
    // What can't be bound is named in a comment at the top, so the markup stays loadable.
    EXPECT_TRUE(text.starts_with("<!-- Still open: emptySprite (Sprite), other (UIShopPanel) -->\n")) << text;
    write("UI/Shop.xml", text);
    SceneObject& canvas = SceneObject::create("Canvas");
    canvas.add<Canvas>();
    const auto shop = clone(*resources::loadTemplate("UI/Shop"), &canvas).get<UIShopPanel>();
    frame::advance(0.02f);
    EXPECT_EQ(takeErrors(), "");
    ASSERT_TRUE(shop);
    // The title can only come from the class name, UIShopPanel, as the markup was made before the
    // file had a name.
    EXPECT_EQ(shop->m_textTitle->text, "Shop");
    EXPECT_EQ(shop->stars.size(), 3u);
    EXPECT_TRUE(shop->tip && shop->slider);
    ASSERT_EQ(shop->rewards.size(), 3u);
    // Every cell needs elements of its own: the third one's must lie inside it and not in a
    // neighbour.
    EXPECT_TRUE(shop->rewards[2]->m_textCount->object().isChildOf(shop->rewards[2]->object()));
    EXPECT_TRUE(shop->rewards[2]->icon->object().isChildOf(shop->rewards[2]->object()));
    EXPECT_TRUE(shop->price.label && shop->prices.at(2).label);

    // Bound to OnClickBuy() through the name it shares with m_btnBuy.
    shop->m_btnBuy->click();
    EXPECT_EQ(shop->bought, 1);
    // Methods without a matching field get an element named after them. One that takes a float
    // gets a slider.
    shop->object().findDepthFirst("Close")->get<Button>()->click();
    EXPECT_EQ(shop->closed, 1);
    EXPECT_TRUE(shop->object().findDepthFirst("ShowDetails"));
    EXPECT_TRUE(shop->object().findDepthFirst("SetVolume")->get<Slider>());
    EXPECT_FALSE(shop->object().findDepthFirst("Awake"));
}
