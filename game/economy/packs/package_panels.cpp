/*
 * Describes four pack screens and builds one static Entry for each; the objects are kept for what
 * their construction does and aren't used again here.
 */
#include "game/economy/packs/package_panels.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIPackageRole, UIPackageBasic, METHODS(Show))
DESCRIBE(UIPackageWing, UIPackageBasic, METHODS(Show))
DESCRIBE(UIPackageCallControl, UIPackageBasic, METHODS(Show))
DESCRIBE(UIPackagePrivilege, UIPackageBasic, METHODS(Show))

static const UIPackageRole::Entry heroes;
static const UIPackageWing::Entry wings;
static const UIPackageCallControl::Entry caller;
static const UIPackagePrivilege::Entry privileges;

}
