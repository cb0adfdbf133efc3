#include "game/sdk/ui/ui_facebook_group.h"

#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIFacebookGroup, Component,
         FIELDS(GroupInfoText, PageInfoText, ENGGroupInfoText, ENGPageInfoText, FacebookPage, FacebookGroup,
                ENGObj, CHObj, AutoFitT) METHODS(Show, onclickToFBGroup, OnClose))

}
