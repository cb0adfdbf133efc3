#include "game/server/quorlin_manager.h"

#include "game/server/language_inf.h"

namespace game {

DESCRIBE(QuorlinManager, Component, METHODS(SDKDialogShow))

std::shared_ptr<LanguageInf> QuorlinManager::mLanguageInf = std::make_shared<LanguageInf>();

UIInf& QuorlinManager::mUIInf() {
    static EmptyGameDataInf none;
    return uiInf_ && (!isOwned_ || uiInfOwner_) ? *uiInf_ : none;
}

}
