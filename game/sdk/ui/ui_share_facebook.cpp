#include "game/sdk/ui/ui_share_facebook.h"

#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIShareFaceBook, AutoFitLanguage,
         FIELDS(Sharecontent) METHODS(Show, OnclickShare, OnClickClose, OnClose))

}
