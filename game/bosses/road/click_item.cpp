#include "game/bosses/road/click_item.h"

#include "game/ui/panels/image_util.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(ClickItem, Component,
         FIELDS(startTime, lifeTime, position, isShow, id)
             METHODS(SetPosition, SetSprite, Updata, ClickDestroy, Hide))

void ClickItem::SetPosition(float x, float y, float z) {
    position = {x, y, z};
    object().setLocalPosition(position);
}

void ClickItem::SetSprite(const std::string& spriteName) {
    ImageUtil::SetSprite(object().get<engine::Image>(), spriteName);
}

void ClickItem::Updata() {
    const float age = static_cast<float>(engine::frame::realtime()) - startTime;
    if (age > lifeTime)
        isShow = false;
    else if (age > lifeTime * 2 / 3)
        SetSprite("gq_bossdianjihuang");
    else if (age > lifeTime / 3)
        SetSprite("gq_bossdianjihong");
}

void ClickItem::ClickDestroy() {
    startRoutine(RemoveLater());
}

Routine ClickItem::RemoveLater() {
    co_await engine::seconds(1.2f);
    engine::destroy(this);
}

void ClickItem::Hide() {
    engine::logInfo(engine::str("this one is destroy  ", startTime));
    engine::destroy(&object());
}

}
