/*
 * Floats numbers and marks over the run and pays out rewards. For what floats, a hidden pattern is
 * copied by Put, set to a point of the screen, started, and given back through
 * GameHelper::DestroyObject together with its pattern once its time is over. Boxes go through
 * OpenBox, which plays the chest in m_model and only then runs a callback that tells of the
 * rewards and, for bosses, adds them. Boss boxes without given rewards also use the index and the
 * totals that GameRunBossUI shares.
 */
#include "game/hud/run/game_run_tips_ui.h"

#include "game/bosses/fight/boss_system.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_crit.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "engine/ui/text.h"

namespace game {

// PlayBossBoxAnimation exists twice, so OVERLOAD picks the one without arguments; the bare name
// would be ambiguous.
DESCRIBE(GameRunTipsUI, Component,
         FIELDS(m_transformParent, m_textCoinAdd, m_crit, m_enemyText, m_enemyTextTurnBased,
                m_playerTextTurnBased, m_animatorBossNotDamage, m_objectClick, m_coinAddVec3, m_coinAddTime,
                m_timeClick, m_FTime, m_vec1, m_vec2, m_vec3, m_model, m_listObjectTouch, type, data, num)
             METHODS(ShowNumberFlying, ShowNumberFlyingCrit, ShowNumberEnemy, ShowNumberEnemyTurnBased,
                     ShowNumberPlayerTurnBased, PlayBossNotDamage, ShowClick, DestroyCoinAdd,
                     DestroyCritFlying, DestroyEnemy, DestroyEnemyTurnBased, DestroyPlayerHeal,
                     DestroyBossNotDamage, PlayBinGanAni, getObjectTouchNick, initBufferPoor)
                 OVERLOAD(PlayBossBoxAnimation, void()))

namespace {

// Lets a part that is not set pass as null, which hide() accepts.
template <class T> SceneObject* objectOf(const Ref<T>& part) {
    return part ? &part->object() : nullptr;
}

void hide(SceneObject* object) {
    if (object) object->setActive(false);
}

// When its animation is over.
void returnLater(SceneObject& copy, const SceneObject& pattern) {
    // The copy lives as long as its animation state, but at least 0.1 seconds, so a state of
    // length 0 still shows briefly. Without an animator it gets one second.
    const auto animator = copy.getBelow<engine::Animator>();
    GameHelper::DestroyObject(&copy, &pattern, animator ? std::max(animator->stateLength(), 0.1f) : 1);
}

}

void GameRunTipsUI::onEnabled() {
    // The patterns themselves must not be seen; only their copies are switched on.
    for (SceneObject* pattern :
         {objectOf(m_textCoinAdd), objectOf(m_crit), objectOf(m_enemyText), objectOf(m_enemyTextTurnBased),
          objectOf(m_playerTextTurnBased), objectOf(m_animatorBossNotDamage), m_objectClick.get()})
        hide(pattern);
    // Called for its effect alone: the touch marks start hidden as well.
    onDisabled();
}
void GameRunTipsUI::onDisabled() {
    for (const Ref<SceneObject>& mark : m_listObjectTouch) hide(mark);
}

// ---------------------------------------------------------------- what floats

void GameRunTipsUI::setTransformZZero(SceneObject& t) {
    const Vector3 place = t.localPosition();
    t.setLocalPosition({place.x, place.y, 0});
}

// The parent is set before scale and place, which are then final. The point is in screen units and
// goes through the UI camera. Flattening has to be last, since setPosition would overwrite the z
// of 0.
SceneObject& GameRunTipsUI::Put(SceneObject& pattern, Vector3 screenPoint, bool isFlat) const {
    SceneObject& copy = *GameHelper::InstantiateObject(&pattern);
    copy.setParent(m_transformParent, false);
    copy.setLocalScale(pattern.localScale());
    copy.setPosition(GameRunUI::UICamera()->screenToWorld(screenPoint));
    if (isFlat) setTransformZZero(copy);
    return copy;
}

void GameRunTipsUI::ShowNumberFlying(int32_t showNumber, float x, float y, float z) {
    SceneObject& pattern = m_textCoinAdd->object();
    SceneObject& copy = Put(pattern, {x, y, z});
    // A negative number brings its own sign: 5 reads +5, -5 reads -5, and 0 reads +0.
    copy.get<engine::Text>()->text = engine::str(showNumber < 0 ? "" : "+", showNumber);
    if (const auto animator = copy.get<engine::Animator>()) animator->playAgain();
    returnLater(copy, pattern);
}

void GameRunTipsUI::ShowNumberFlyingCrit(int32_t showNumber, float x, float y, float z) {
    SceneObject& pattern = m_crit->object();
    SceneObject& copy = Put(pattern, {x, y, z});
    copy.get<GameRunCrit>()->init(engine::str(showNumber));
    returnLater(copy, pattern);
}

// The three methods below differ only in their pattern. It is needed twice, for the copy and again
// for giving that copy back.
void GameRunTipsUI::Fly(const Ref<GameRunEnemyText>& pattern, int32_t number, Vector3 screenPoint) const {
    SceneObject& copy = Put(pattern->object(), screenPoint);
    copy.get<GameRunEnemyText>()->init(engine::str(number));
    returnLater(copy, pattern->object());
}
void GameRunTipsUI::ShowNumberEnemy(int32_t showNumber, float x, float y, float z) {
    Fly(m_enemyText, showNumber, {x, y, z});
}
void GameRunTipsUI::ShowNumberEnemyTurnBased(int32_t showNumber, float x, float y, float z) {
    Fly(m_enemyTextTurnBased, showNumber, {x, y, z});
}
void GameRunTipsUI::ShowNumberPlayerTurnBased(int32_t showNumber, float x, float y, float z) {
    Fly(m_playerTextTurnBased, showNumber, {x, y, z});
}

void GameRunTipsUI::PlayBossNotDamage(float x, float y, float z) {
    SceneObject& pattern = m_animatorBossNotDamage->object();
    // Not flattened: this copy keeps the depth that the camera gives it.
    SceneObject& copy = Put(pattern, {x, y, z}, false);
    copy.get<engine::Animator>()->playAgain();
    returnLater(copy, pattern);
}

void GameRunTipsUI::ShowClick(float x, float y, float z) {
    SceneObject& copy = Put(*m_objectClick, {x, y, z});
    for (engine::ParticleSystem* particles : copy.getAllBelow<engine::ParticleSystem>()) {
        particles->Play();
        // The copy has to outlast its longest particles. m_timeClick is a field that only grows
        // here, so later clicks stay at least as long.
        m_timeClick = std::max(m_timeClick, particles->duration);
    }
    GameHelper::DestroyObject(&copy, m_objectClick, m_timeClick);
}

// Moves the copy by m_coinAddVec3 from where it is and gives it back on arrival. Copy and pattern
// are captured by value because the callback runs after this method has ended.
void GameRunTipsUI::DestroyCoinAdd(Ref<SceneObject> tf) {
    const Ref<SceneObject> pattern = objectOf(m_textCoinAdd);
    engine::tween::localPosition(*tf, tf->localPosition() + m_coinAddVec3, m_coinAddTime)
        .onComplete({tf, [tf, pattern] { GameHelper::DestroyObject(tf, pattern); }});
}
// Gives the copy back at once, without a wait. In this and the methods below, the pattern must be
// the one the copy was made from.
void GameRunTipsUI::DestroyCritFlying(Ref<SceneObject> tf) {
    GameHelper::DestroyObject(tf, objectOf(m_crit));
}
void GameRunTipsUI::DestroyEnemy(Ref<SceneObject> tf) {
    GameHelper::DestroyObject(tf, objectOf(m_enemyText));
}
void GameRunTipsUI::DestroyEnemyTurnBased(Ref<SceneObject> tf) {
    GameHelper::DestroyObject(tf, objectOf(m_enemyTextTurnBased));
}
// Pairs with ShowNumberPlayerTurnBased, as its pattern shows.
void GameRunTipsUI::DestroyPlayerHeal(Ref<SceneObject> tf) {
    GameHelper::DestroyObject(tf, objectOf(m_playerTextTurnBased));
}
void GameRunTipsUI::DestroyBossNotDamage(Ref<SceneObject> obj) {
    GameHelper::DestroyObject(obj, objectOf(m_animatorBossNotDamage));
}

// Numbers past the end share the last mark: with three marks, 5 gives the one at index 2. Below
// zero or with no marks the result is null, so callers must check.
Ref<SceneObject> GameRunTipsUI::getObjectTouchNick(int32_t PlayID) const {
    if (PlayID < 0 || m_listObjectTouch.empty()) return nullptr;
    return m_listObjectTouch[std::min(static_cast<size_t>(PlayID), m_listObjectTouch.size() - 1)];
}

// ---------------------------------------------------------------- rewards

Routine GameRunTipsUI::PlayBinGanAni(std::string type_data_num) {
    // Expects three numbers joined by underscores: "1_5_20" sets type 1, data 5 and num 20.
    // Another count of parts, or a part that is not a number, ends the routine before anything is
    // shown or added.
    const auto parts = engine::split(type_data_num, "_");
    if (parts.size() != 3) co_return;
    int32_t* const values[] = {&type, &data, &num};
    for (size_t i = 0; i < 3; ++i) {
        const auto number = engine::parseInt(parts[i]);
        if (!number) co_return;
        *values[i] = *number;
    }
    const auto slot = static_cast<G_DataType>(data);
    // The same number is used as the slot to add to and as the PickUpType that gives the label. If
    // no such type is known the tip reads just +20.
    const engine::EnumNames::Entry* known = enumNames(static_cast<PickUpType*>(nullptr)).find(data);
    const std::string label = known ? GameHelper::GetStrByCHS(known->name) : "";
    UIManager::instance->ShowAlertTip(engine::str(label, "+", num), 0, m_FTime, m_vec1, m_vec2, m_vec3);
    GameDataManager::addVal(slot, num);
    co_await engine::nextFrame();
}

// Puts the box into m_model, waits until it is there, plays its opening, then clears the model and
// calls opened. Both lambdas hold their own copy of opened, as they run long after this method has
// returned.
void GameRunTipsUI::OpenBox(CallBack_Void opened) {
    constexpr int32_t box = 120;
    constexpr float appears = 0.35f; // it is built with the next frame
    m_model->init(box, false, false, -1);
    const auto open = [this, opened] {
        m_model->PlayTreasureAnimation({this,
                                        [this, opened] {
                                            m_model->init(nullptr, false, 0, true);
                                            opened();
                                        }},
                                       false, true);
    };
    engine::tween::sequence().wait(appears).call({this, open});
}

namespace {

// One line for each.
std::string listOf(const engine::OrderedMap<std::string, int32_t>& rewards) {
    // Names come in untranslated and are translated here, so callers can add up by the raw name.
    std::string text = GameHelper::GetStrByCHS("恭喜您获得: ");
    for (const auto& [name, count] : rewards)
        text += engine::str(GameHelper::GetStrByCHS(name), "X", count, "\n");
    return text;
}

// Adds each id to the items, but sums the text by name: two ids of one name with 2 and 3 make a
// single line with X5. Each id needs an item in ItemManager. Empty rewards show no tip.
void give(const engine::OrderedMap<int32_t, int32_t>& rewards) {
    engine::OrderedMap<std::string, int32_t> names;
    for (const auto& [id, count] : rewards) {
        names[ItemManager::instance->GetItem(id)->name] += count;
        ItemManager::instance->AddItem(id, count);
    }
    if (!names.empty()) GameHelper::ShowAlertTipStright(listOf(names));
}

}

// Only tells of the rewards and adds nothing to the player's items here. Kinds without a known
// name are left out of the text.
void GameRunTipsUI::PlayNPCBoxAnimation(engine::OrderedMap<PickUpType, int32_t> rewards) {
    OpenBox({this, [rewards] {
                 engine::OrderedMap<std::string, int32_t> names;
                 for (const auto& [kind, count] : rewards)
                     if (const auto* known =
                             enumNames(static_cast<PickUpType*>(nullptr)).find(static_cast<int64_t>(kind)))
                         names[known->name] += count;
                 if (!names.empty()) GameHelper::ShowAlertTipStright(listOf(names));
             }});
}

void GameRunTipsUI::PlayBossBoxAnimation(engine::OrderedMap<int32_t, int32_t> rewards) {
    OpenBox({this, [rewards] { give(rewards); }});
}

void GameRunTipsUI::PlayBossBoxAnimation() {
    constexpr int32_t kinds = 4;
    // An item listed more than once is summed into one entry. The index runs on from boss to boss
    // and repeats after four kinds, so 5 means kind 1.
    engine::OrderedMap<int32_t, int32_t> rewards;
    for (const auto& item : BossSystem::instance().getRewardItem(GameRunBossUI::s_bossIndex % kinds))
        rewards[item->itemId] += item->Count();
    OpenBox({this, [rewards] {
                 give(rewards);
                 auto& totals = GameRunBossUI::s_bossCount;
                 // Takes the old index and then moves on to the next boss, which happens only once
                 // the box is open. Indexes 0 to 3 each append their totals; 4 is kind 0 again and
                 // adds to the first entry. Appending fits the kind only while entries are made in
                 // order from 0.
                 const auto kind = static_cast<size_t>(GameRunBossUI::s_bossIndex++ % kinds);
                 if (kind >= totals.size())
                     totals.push_back(rewards);
                 else
                     for (const auto& [id, count] : rewards) totals[kind][id] += count;
             }});
}

}
