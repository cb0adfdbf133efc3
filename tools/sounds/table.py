"""Which clips a sound key plays, and how loud each is. A list's entries are the key's variants 0, 1, 2 …"""
import re

HEROES, PETS = range(1, 7), range(1, 10)


def hero(phrase, *others):
    return [f"hero{n}-{phrase}" for n in HEROES] + list(others)


FOES = ["bomb", "flame", "bat", "jelly", "mouse"]  # by their hurtSoundId


def around(clips, count):
    return [clips[i % len(clips)] for i in range(count)]


pets = [f"pet{n}" for n in PETS]
talk = hero("talk")

table = {
    # Music
    "MenuBGM": "menu",
    "StartBGM": "menu",
    "BGM": "gamebg",
    "BGM2": "gamebg2",
    "JungleBGM": "jungle",
    "HarbourBGM": "harbour",
    "ValleyBGM": "valley",
    "FairBGM": "fair",
    "specialBG": "boss",
    "RainbowBgm": "Rainbow_BGM",
    # Screens
    "buttonClick": "click",
    "backButtonClick": "back",
    "changePageClip": "page",
    "upgradeMenu": "panel-open",
    "store": "gift",
    "loadingEnd": "panel-open",
    "m_universalViewClip": "panel-open",
    "CGSound": "page",
    "uiAduio": "select",
    "skipSound": around(["page"], 6),
    "scrollLeft": "page",
    "scrollRight": "page",
    "scrollUp": "page",
    "scrollDown": "page",
    "clipMenuStart": "go",
    "randomMenu": ["select", "pickup"],
    "PauseUI": "pause",
    "ExitGameUI": "pause",
    "FiveStarUI": "star3",
    "NoAdsUI": "panel-open",
    "StoreUI": "panel-open",
    "UIVIP": "reward",
    "UIRank": "panel-open",
    "ShareUI": "panel-open",
    "ActivityUI": "panel-open",
    "DeliverHistory": "panel-open",
    "UIResurrection": "alarm",
    "Countdown": "tick",
    "relayPanel": ["hero1-hello", "hero2-hello"],
    "MainUIStartBtn": "go",
    "SelectModeStartBtn": "go",
    "TutorialPetBtn": "select",
    "Alert": "alarm",
    "collection": "pickup",
    # Rewards
    "coin": "coin",
    "fishCoin": "coin",
    "enger": "energy",
    "CollectEnergy": "energy",
    "getRewardClip": "reward",
    "giftBag": "gift",
    "riderGiftCliip": "gift",
    "roleGiftClip": "gift",
    "petGiftClip": "gift",
    "treasureBox": "box-open",
    "boxDropSound": "box-drop",
    "boxOpenSound1": "box-open",
    "boxOpenSound2": "unlock",
    "DailySignIn": "reward",
    "packageCombine": "level-up",
    "fishSuccess": "reward",
    "MissionRewardClaim": "reward",
    "QuestRewardUI": "star2",
    "QuestRewardArrive": "star3",
    "packageAudio": around(["gift"], 24),
    "packagePet": "pet1",
    "packageMonthly": "gift",
    "PackageMechPreviews": around(["robot-step", "robot-transform"], 12),
    "luckWheelRotate": "wheel",
    "LightPuzzleUI": "star1",
    "specialRight": "star2",
    # Unlocking and upgrading
    "gameShipUnpgrade": "level-up",
    "shipUpgradeButton": "level-up",
    "companionUpgrade": "level-up",
    "RoleUpgrade": "level-up",
    "upgrade": around(["level-up"], 6),
    "riderUpgrade": around(["level-up"], 6),
    "petUpgrade": pets,
    "equipmentUpgrade": around(["level-up"], 12),
    "unlock": around(["unlock"], 6),
    "petUnlock": around(["unlock"], 9),
    "backpackUnlock": around(["unlock"], 12),
    "companionID": around(["unlock"], 12),
    "m_equipmentanimation": "power-up",
    "clipQZSkin": "power-up",
    "clipKWTSkin": "power-up",
    "lockRoleSelect": hero("hello"),
    "equipmentSelect": around(["select"], 24),
    "backpackSelect": around(["select"], 12),
    "companionSelect": around(["pickup"], 12),
    "wingSelect": around(["fly"], 12),
    "wingUnlock": around(["unlock"], 12),
    "wingUpgrade": around(["level-up"], 12),
    # Heroes
    "roleSelect": hero("hello"),
    "roleEnter": hero("hello"),
    "roleEvolution": hero("cheer"),
    "hurt": hero("hurt"),
    "death": hero("ohno"),
    "die": hero("ohno"),
    "laught": hero("laugh"),
    "jumpSound": hero("jump"),
    "heroMoves": ["jump", "double-jump", "land", "death", "revive"],  # by the clips of Models/Hero.animator
    "robotMoves": ["robot-step", "double-jump", "throw", "clang", "land"],  # and of Models/Robot.animator
    "fly": hero("fly"),
    "roleFly": hero("fly"),
    "roleSkill": hero("cheer"),
    "missionSuccess": hero("cheer"),
    "missionComplete": "reward|win",
    "SendParcel": hero("go"),
    "parcelOver": hero("cheer"),
    "resurrect": hero("cheer"),
    "timeSound": hero("talk"),
    "speak": around(talk, 60),
    "riderMecha": hero("go"),
    "great": hero("cheer"),
    "isEasy": hero("laugh"),
    "speed": hero("go"),
    "goAway": hero("ouch"),
    "takeCare": hero("talk"),
    "gameResult": hero("talk"),
    "winResult": around(["win"], 6),
    "defaultResult": around(["fail"], 6),
    "thankyou": "hero1-cheer",
    "HeroAssistant3": "hero3-cheer",
    "HeroAssistant5": "hero5-cheer",
    "HeroAssistSayHi3": "hero3-hello",
    "HeroAssistSayHi5": "hero5-hello",
    "HeroAssistSpeed": "speed-up",
    "opennings": ["power-up", "boss-warning"],
    "GameSpecialScene": ["boss-warning", "boss-hurt"],
    "welcomeToCity": "tower1",
    "startGame1": "go",
    "startGame2": "win",
    # Pets
    "petSelect": pets,
    "petJump": "pet1",
    "GameRunUIPetBtn": pets,
    # The run
    "slideSound": around(["slide"], 6),
    "shiftSound": "lane",
    "Speedup": "speed-up",
    "Slowdown": "slow-down",
    "SpringboardStart": "spring",
    "SpringboardEnd": "land",
    "SharkOutoffWater": "splash",
    "rideShark": "splash",
    "enterRainbow": "rainbow",
    "TimeTravelStart": "time-travel",
    "CrashObstacle": "crash",
    "clipDropCalls": "box-drop",
    "duck": "quack",
    "bomb": "explosion",
    "GameGroundBomd": "explosion",
    "GameAshcan": "clang",
    "GameSnivel": "hero2-ohno",
    "oneKeyKill": "explosion",
    "skillAudio": around(["power-up", "shield-on", "magnet", "speed-up", "energy", "throw"], 30),
    "playerTransformToMecha": "robot-transform",
    "mechaTransformToCar": "robot-back",
    "MissionFinish": "parcel",
    "GameFail": "fail",
    "gameoverClip": "fail",
    "erathTakeOff": "engine",
    # Foes
    "GameShootFly": "shoot",
    "GameShootEnemy": "shoot",
    "GameBullet": "shoot",
    "killEnemy": around(["foe-down"], 16),
    "listTouchEnemy": around([f"{foe}-hurt" for foe in FOES], 16),
    "m_listTouchDie": around([f"{foe}-down" for foe in FOES], 16),
    "enemyEnter": around([f"{foe}-enter" for foe in FOES], 16),
    "turnbasedEnemyHurt": "foe-hurt",
    "bossTips": "boss-warning",
    "bossWarnning": "boss-warning",
    "bossOpenning": around(["foe-enter", "boss-warning"], 8),
    "bossThrow": around(["throw"], 8),
    "boss_touchPlayer": around(["hit"], 8),
    "boss_hurtBoss": around(["boss-hurt"], 8),
    "plebSlide": around(["slide"], 8),
    # The race
    "raceStart": "engine",
    "RaceStartUI": "panel-open",
    "SearchingPlayer": "tick",
    "RaceStart3": "count",
    "RaceStart2": "count",
    "RaceStart1": "count",
    "RaceGo": "go",
    "PKGameOver": "win",
    # The control tower
    "loadingEarth": "tower1",
    "cityName": around(["tower4", "tower5"], 12),
    "missionSayHi": ["tower1", "tower5"],
    "missionIntroduce": around(["tower2", "tower3"], 12),
    # A tune for each country that deliveries go to
    "countryIntroduce": ["country4", *(f"country{n}" for n in range(1, 9))],
    "missionPanelMissionComplete": ["tower6", "tower1"],
    "missionPanelHasMission": ["tower7", "tower2", "tower4"],
    "subscribePanel": "tower3",
}
for n in HEROES:
    table[f"GameOverResult{n}"] = f"hero{n}-talk"
for n in PETS:
    table[f"PetDialog{n}"] = table[f"PetUpgrade{n}"] = f"pet{n}"
    table[f"PetBuySucceed{n}"] = "unlock"


def text():
    rows = ((key, clips if isinstance(clips, list) else [clips]) for key, clips in table.items())
    return "".join(f"{key}:{'|'.join(clips)}\n" for key, clips in rows)


def loudness(clip):
    """In dB, at its loudest moment: what sounds every second stays behind what one must not miss."""
    if re.fullmatch(r"hero\d-jump|step\d", clip):
        return -22
    if clip == "coin":
        return -20
    if re.fullmatch(r"lane|slide|land|jump|double-jump|robot-step|.*-enter", clip):
        return -18
    if re.fullmatch(r"crash|hit|explosion|death|hero\d-hurt|boss-warning|boss-hurt|robot-transform", clip):
        return -12
    return -15
