/*
 * Checks how KVUIManager stacks panels under UIRoot: a visible panel shown again keeps its place
 * and just takes a new depth, while a hidden one comes back on top.
 */
#include "game/app/panels/kvui_manager.h"

#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

TEST(PanelsByPriority, KeepTheirOrderAndAreUsedAgain) {
    SceneObject& root = SceneObject::create("Root");
    SceneObject& old = SceneObject::create("Old", &root);
    KVUIManager& panels = SceneObject::create("Panels").add<KVUIManager>();
    panels.UIRoot = &root;
    const auto top = [&] { return panels.GetTopPanel(); };

    panels.ShowPanel("GalleryRow", 1);
    panels.ShowPanel("GalleryCell", 2);
    panels.ShowPanel("GalleryRow", 3);
    const Ref<SceneObject> row = panels.GetPanel("GalleryRow"), cell = panels.GetPanel("GalleryCell");
    EXPECT_EQ(top(), cell) << "a panel shown again keeps its place";
    // The priority becomes a negative z, so 3 gives -3 although the cell stays on top.
    EXPECT_EQ(row->localPosition().z, -3);
    panels.HidePanel("GalleryCell", false);
    EXPECT_EQ(top(), row);
    EXPECT_FALSE(cell->isActive());
    panels.ShowPanel("GalleryCell", 2);
    EXPECT_EQ(top(), cell);

    panels.HidePanel("Old", false);
    // Priority 0 is below the cell's 2, yet coming back from hidden puts it on top.
    panels.ShowPanel("Old", 0);
    EXPECT_EQ(top(), &old) << "one of the scene's own";
    panels.HidePanel("Old", true);
    panels.ShowPanel("Nowhere", 0);
    panels.HidePanel("Nowhere", false);
    EXPECT_EQ(top(), cell);
    EXPECT_FALSE(panels.GetPanel("Old"));
}
