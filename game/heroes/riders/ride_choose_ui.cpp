/*
 * Closes the ride panel and lists it among the developer screens under its c_name.
 */
#include "game/heroes/riders/ride_choose_ui.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(RideChooseUI, AutoFitLanguage,
         FIELDS(buyBtn, rideID) METHODS(OnPre, OnNext, OnBuy, OnCallRide, Refresh, OnClose))

static const DeveloperScreens::Entry rideChooseScreen(RideChooseUI::c_name,
                                                      [] { RideChooseUI::openOnTop(); });

void RideChooseUI::OnClose() {
    close();
    // Where the scene has no "Start" object, the panel just closes.
    if (SceneObject* start = SceneObject::find("Start")) start->send("cameraBackFromRider");
}

}
