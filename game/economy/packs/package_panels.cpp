#include "game/economy/packs/package_panels.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIPackageRole, UIPackageBasic, )
DESCRIBE(UIPackageWing, UIPackageBasic, )
DESCRIBE(UIPackageCallControl, UIPackageBasic, )
DESCRIBE(UIPackagePrivilege, UIPackageBasic, )

static const UIPackageRole::Entry heroes;
static const UIPackageWing::Entry wings;
static const UIPackageCallControl::Entry caller;
static const UIPackagePrivilege::Entry privileges;

}
