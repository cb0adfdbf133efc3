/*
 * Describes the free pack's panel, puts it on the developers' list and hides it on a result.
 */
#include "game/ui/dialogs/ui_free_package_view.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIFreePackageView, AutoFitLanguage, METHODS(Show, OnResult, OnClose))

static const DeveloperScreens::Entry freePackageViewScreen(UIFreePackageView::c_name,
                                                           [] { UIFreePackageView::openOnTop(); });

// Uses the same name under which the developers' list knows the panel.
void UIFreePackageView::OnResult() {
    UIManager::instance->HidePanel(c_name, false);
}

}
