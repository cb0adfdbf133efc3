/*
 * Gives most methods of GroundManager a body that passes the method's own name to engine::notBuilt
 * and, where a result is due, returns an empty one. Parameters have no names because none is read,
 * and no field is written, so these calls leave the road as it was and their order does not
 * matter. What return {} means depends on the type: false, zero, an empty list or a null pointer.
 * Instance, onWake and isSpeicalScene have their bodies in ground_manager.cpp and must not be
 * defined here a second time.
 */
#include "game/road/ground_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The level number is dropped, so levelID keeps the value it had before the call.
void GroundManager::InitLevelModel(int32_t) { engine::notBuilt("GroundManager::InitLevelModel"); }
void GroundManager::InitEndlessModel() { engine::notBuilt("GroundManager::InitEndlessModel"); }
void GroundManager::InitPKModel() { engine::notBuilt("GroundManager::InitPKModel"); }
void GroundManager::Initialize(bool) { engine::notBuilt("GroundManager::Initialize"); }
// The argument does not matter here: true and false take the same path, and curRoadCount does not
// move.
void GroundManager::AddNextRoad(bool) { engine::notBuilt("GroundManager::AddNextRoad"); }
// The result is false, so a caller that adds a road only on true adds none.
bool GroundManager::IsAddNextRoad() const { engine::notBuilt("GroundManager::IsAddNextRoad"); return {}; }
// The config comes as a shared pointer by value, so the call shares its ownership until it
// returns; the string is only borrowed.
void GroundManager::InitMapData(Ref<SceneObject>, std::shared_ptr<MapConfig>, const std::string&) { engine::notBuilt("GroundManager::InitMapData"); }
// curGround is not reassigned, so code that reads it afterwards still sees the previous piece.
void GroundManager::ChangeCurGround(Ref<Ground>, bool) { engine::notBuilt("GroundManager::ChangeCurGround"); }
void GroundManager::RemoveGround(Ref<Ground>) { engine::notBuilt("GroundManager::RemoveGround"); }
// No piece is destroyed, so references to grounds that were held before the call stay as they
// were.
void GroundManager::RemoveAllRoad() { engine::notBuilt("GroundManager::RemoveAllRoad"); }
void GroundManager::RemoveNextGround() { engine::notBuilt("GroundManager::RemoveNextGround"); }
void GroundManager::Reset() { engine::notBuilt("GroundManager::Reset"); }
bool GroundManager::CheckBackMap() { engine::notBuilt("GroundManager::CheckBackMap"); return {}; }
// The result is 0, so a caller must not divide by this count without a test.
int32_t GroundManager::GetMapTotalCount() const { engine::notBuilt("GroundManager::GetMapTotalCount"); return {}; }
// The distance comes back as 0, the same as for a road of no length.
float GroundManager::LastRoadDistance() const { engine::notBuilt("GroundManager::LastRoadDistance"); return {}; }
float GroundManager::GetPkMapDistance() const { engine::notBuilt("GroundManager::GetPkMapDistance"); return {}; }
bool GroundManager::CheckBuildStatic() const { engine::notBuilt("GroundManager::CheckBuildStatic"); return {}; }
bool GroundManager::IsBuildStatic() const { engine::notBuilt("GroundManager::IsBuildStatic"); return {}; }
// The list type is nested in MapRandom, so the full class must be known at this point, not just a
// forward declaration.
MapRandom::MapRandomList GroundManager::GetMapRandomDict() const { engine::notBuilt("GroundManager::GetMapRandomDict"); return {}; }
void GroundManager::ChangeSkyBox(int32_t) { engine::notBuilt("GroundManager::ChangeSkyBox"); }
void GroundManager::CheckCameraState() { engine::notBuilt("GroundManager::CheckCameraState"); }
void GroundManager::InitPushTutorial() { engine::notBuilt("GroundManager::InitPushTutorial"); }
void GroundManager::ShowGameRunDistanceUI() { engine::notBuilt("GroundManager::ShowGameRunDistanceUI"); }
void GroundManager::HideGameRunDistanceUI() { engine::notBuilt("GroundManager::HideGameRunDistanceUI"); }
// The list is empty, so a loop over it runs zero times, but taking its first element would be out
// of range.
std::vector<Ref<engine::Renderer>> GroundManager::GetAllDistortRenderers(Ref<SceneObject>) { engine::notBuilt("GroundManager::GetAllDistortRenderers"); return {}; }
void GroundManager::EnterRainbowRoad(bool) { engine::notBuilt("GroundManager::EnterRainbowRoad"); }
void GroundManager::MoveToRoadStart() { engine::notBuilt("GroundManager::MoveToRoadStart"); }
bool GroundManager::AddSpecialRoad() { engine::notBuilt("GroundManager::AddSpecialRoad"); return {}; }
void GroundManager::AddForksRoad() { engine::notBuilt("GroundManager::AddForksRoad"); }
// Unlike GetMapTotalCount this is not const, nor is GetChooseRoadCount, so neither can be called
// through a const manager.
int32_t GroundManager::GetAssistRoadCount() { engine::notBuilt("GroundManager::GetAssistRoadCount"); return {}; }
int32_t GroundManager::GetChooseRoadCount() { engine::notBuilt("GroundManager::GetChooseRoadCount"); return {}; }
bool GroundManager::IsAssistShowed() const { engine::notBuilt("GroundManager::IsAssistShowed"); return {}; }
// The value is not kept: after setIsAssistShowed(true), IsAssistShowed still returns false.
void GroundManager::setIsAssistShowed(bool) { engine::notBuilt("GroundManager::setIsAssistShowed"); }
// Whatever the two bounds, the list has size 0, so callers must check it before they pick an
// entry.
std::vector<int32_t> GroundManager::RandomRange(int32_t, int32_t) const { engine::notBuilt("GroundManager::RandomRange"); return {}; }
void GroundManager::InitMapBuildCount() { engine::notBuilt("GroundManager::InitMapBuildCount"); }
void GroundManager::AddMapBuildCount() { engine::notBuilt("GroundManager::AddMapBuildCount"); }
bool GroundManager::IsSkipSpecialRoad(int32_t) const { engine::notBuilt("GroundManager::IsSkipSpecialRoad"); return {}; }
// This one is not const while IsSkipSpecialRoad is, so it needs a manager that may be changed.
// Both answer false for any index.
bool GroundManager::CheckSpecialSkip(int32_t) { engine::notBuilt("GroundManager::CheckSpecialSkip"); return {}; }
void GroundManager::SetLoopNextTime(int32_t) { engine::notBuilt("GroundManager::SetLoopNextTime"); }
void GroundManager::AddGround(Vector3) { engine::notBuilt("GroundManager::AddGround"); }
void GroundManager::AddNextRoadLoop() { engine::notBuilt("GroundManager::AddNextRoadLoop"); }
void GroundManager::ChangeMapRandom(int32_t) { engine::notBuilt("GroundManager::ChangeMapRandom"); }
void GroundManager::ResetNextMapByChangeTrack() { engine::notBuilt("GroundManager::ResetNextMapByChangeTrack"); }
// The position, rotation and exit type are copied in and dropped; isTimeTravel and the fields that
// go with it stay unchanged.
void GroundManager::TimeTravelStart(int32_t, Vector3, Quaternion, TimeTravelExitType) { engine::notBuilt("GroundManager::TimeTravelStart"); }
void GroundManager::TimeTravelEnd() { engine::notBuilt("GroundManager::TimeTravelEnd"); }
void GroundManager::TimeTravelExit(Vector3, Quaternion) { engine::notBuilt("GroundManager::TimeTravelExit"); }
// The result is 0 and not the value of subMapRandomID.
int32_t GroundManager::SubMapcityID() const { engine::notBuilt("GroundManager::SubMapcityID"); return {}; }
void GroundManager::ReadyToNextScene() { engine::notBuilt("GroundManager::ReadyToNextScene"); }
void GroundManager::GoToNextScene() { engine::notBuilt("GroundManager::GoToNextScene"); }
// The callback is dropped without being called, so work that a caller puts into it does not run.
// EnterFlyScene and ExitFlyScene treat theirs the same way.
void GroundManager::ShowSpeicalScene(CallBack_Void) { engine::notBuilt("GroundManager::ShowSpeicalScene"); }
void GroundManager::HideItemPush() { engine::notBuilt("GroundManager::HideItemPush"); }
// The pointer is null and is not the trackInfo field, so test it before reading a direction from
// it.
std::shared_ptr<TrackInfo> GroundManager::GetMoveDirection(Vector3, bool, Ref<CharacterControl>) { engine::notBuilt("GroundManager::GetMoveDirection"); return {}; }
// This form tells its outcome by a bool alone, and false is what a caller gets for every position
// and ground.
bool GroundManager::GetMoveDirectionByGround(Vector3, Ref<Ground>, bool) { engine::notBuilt("GroundManager::GetMoveDirectionByGround"); return {}; }
// As with GetMoveDirection the pointer is null, and trackInfoNPC is left alone.
std::shared_ptr<TrackInfo> GroundManager::GetMoveDirectionNPC(Ref<PlebControl>, Ref<Ground>, Vector3, bool, Ref<CharacterControl>) { engine::notBuilt("GroundManager::GetMoveDirectionNPC"); return {}; }
bool GroundManager::GetMoveDirectionByGroundNPC(Ref<PlebControl>, Vector3, Ref<Ground>, bool) { engine::notBuilt("GroundManager::GetMoveDirectionByGroundNPC"); return {}; }
// The answer is false for every point, even one that lies on the ground passed in.
bool GroundManager::InGround(Ref<Ground>, Vector3) const { engine::notBuilt("GroundManager::InGround"); return {}; }
void GroundManager::ChangeCharaterState(int32_t) { engine::notBuilt("GroundManager::ChangeCharaterState"); }
void GroundManager::CheckSplineState(int32_t) { engine::notBuilt("GroundManager::CheckSplineState"); }
void GroundManager::ChangeCurGroundFromSpline(Ref<CharacterControl>) { engine::notBuilt("GroundManager::ChangeCurGroundFromSpline"); }
void GroundManager::EnterFlyScene(std::shared_ptr<FlyThroughBase>, CallBack_Void) { engine::notBuilt("GroundManager::EnterFlyScene"); }
void GroundManager::CreateFlyScene(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::CreateFlyScene"); }
void GroundManager::ExitFlyScene(std::shared_ptr<FlyThroughBase>, CallBack_Void) { engine::notBuilt("GroundManager::ExitFlyScene"); }
// Unlike CreateFlyScene this one has a result, which is 0 here.
int32_t GroundManager::DestroyFlyScene(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::DestroyFlyScene"); return {}; }
// No co_await, co_yield or co_return stands in the body, so this is a plain function: the name is
// passed on during the call itself, not when the routine is first resumed. The caller gets a
// default Routine. The next two work alike.
Routine GroundManager::FlyShowWaite(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::FlyShowWaite"); return {}; }
Routine GroundManager::FlyWaitStartAnimator(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::FlyWaitStartAnimator"); return {}; }
Routine GroundManager::FlyStartAnimator() { engine::notBuilt("GroundManager::FlyStartAnimator"); return {}; }
// Nothing remembers an earlier run, so the name goes to engine::notBuilt again each time the hook
// runs.
void GroundManager::onFrame() { engine::notBuilt("GroundManager::onFrame"); }

}
