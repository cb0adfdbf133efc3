/*
 * Runs one shared message dialog whose buttons change their meaning with its mode. Show finds the
 * mode by words in the message, while Ask rules the special modes out; both then use fill, which
 * stores the callback and writes texts, picture and buttons. When coins or diamonds are short, the
 * buttons play the videos of ShortageVideos. Otherwise they hand true or false to the callback,
 * which has to hide the dialog wherever the handler doesn't.
 */
#include "game/economy/deals/ui_universal_view.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/economy/deals/shortage_videos.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIUniversalView, AutoFitLanguage,
         FIELDS(m_labelTitle, m_spriteItem, m_labelInfoItem, m_labelInfo, m_labelOK, m_labelCancel,
                m_buttonOK, m_buttonCancel, m_vec3OK, m_vec3Cancel, m_objectFingerOK, m_objectFingerCancel,
                videoTimes, m_textInfoOther, m_freeButton, connerADS)
             FIELDS(isInsuffcientMoney, isInsuffToken, isDownloadPage, m_spriteName) STATICS(isDiamond)
                 METHODS(Show, Hide, OnClickOK, OncllickVideoBtn, OnClose))

static const DeveloperScreens::Entry universalViewScreen(UIUniversalView::c_name, [] {
    // The buttons leave an ordinary message open, so the callback has to hide it.
    UIUniversalView::Show("", "你还没有完成任务，确定放弃吗？", "", "确 定", "取 消",
                          [](bool) { UIUniversalView::Hide(); });
});

namespace {

bool hasAny(const std::string& text, std::initializer_list<const char*> words) {
    for (const char* word : words)
        if (engine::contains(text, word)) return true;
    return false;
}

void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label) label->text = text;
}

// Empty text isn't looked up and stays empty.
std::string translated(const std::string& chinese) {
    return chinese.empty() ? chinese : GameHelper::GetStrByCHS(chinese);
}

}

void UIUniversalView::Show(const std::string& tile, const std::string& info, const std::string& spriteName,
                           const std::string& ok, const std::string& cancel, const CallBack_Void_B& callback,
                           bool fingerOK, bool fingerCancel, int32_t, const std::string& stringOther,
                           const CallBack_Void& action, bool isDownloadP) {
    openOnTop(1500);
    // Without an instance nothing is shown, and the callback isn't called either.
    if (!instance) return;
    UIUniversalView& view = *instance;
    // Must run before fill, which chooses texts, marks and buttons by the flags set here.
    view.chooseMode(info);
    view.isDownloadPage = isDownloadP;
    view.m_action = action;
    view.fill(tile, info, spriteName, ok, cancel, callback, stringOther);
    show(view.m_objectFingerOK, fingerOK);
    show(view.m_objectFingerCancel, fingerCancel);
}

void UIUniversalView::Ask(const std::string& title, const std::string& question,
                          const std::string& spriteName, const std::string& ok,
                          const CallBack_Void_B& callback, const std::string& other) {
    openOnTop(1500);
    if (!instance) return;
    UIUniversalView& view = *instance;
    // The instance is reused, so what an earlier Show left has to be cleared. The question isn't
    // searched for words: one that mentions coins remains an ordinary question.
    view.isInsuffcientMoney = view.isInsuffToken = view.isDownloadPage = false;
    if (view.videoTimes) view.videoTimes->object().setActive(false);
    view.m_action = {};
    view.fill(title, question, spriteName, ok, "", callback, other);
    show(view.m_objectFingerOK, false);
    show(view.m_objectFingerCancel, false);
}

void UIUniversalView::fill(const std::string& title, const std::string& info, const std::string& spriteName,
                           const std::string& ok, const std::string& cancel, const CallBack_Void_B& callback,
                           const std::string& other) {
    m_callback = callback;
    s_callbackMusic();
    // Depends on the message and not on the mode: without the word for coins it is 钻石, even for a
    // plain question. It has to be set before showButtons, which sends it to the free button.
    m_spriteName = engine::contains(info, GameHelper::GetStrByKey("KeyCoin")) ? "金币" : "钻石";
    showMessage(title, info, spriteName, other);
    showButtons(ok, cancel);
}

void UIUniversalView::chooseMode(const std::string& info) {
    // Tokens are looked for first and win: a message with both 升级币 and 金币 gets the token mode and
    // not the money mode.
    isInsuffToken = hasAny(info, {"时光币", "升级币", "宠物币"});
    isInsuffcientMoney = !isInsuffToken &&
                         hasAny(info, {"Diamond", "diamond", "Coin", "coin", "金币", "钻石", "Gems", "gems"});
    // Diamonds win if both currencies are named. In other modes the old value stays, but there
    // nothing in the dialog reads it.
    if (isInsuffcientMoney) isDiamond = hasAny(info, {"Diamond", "diamond", "钻石", "Gems", "gems"});
    if (videoTimes) videoTimes->object().setActive(isInsuffcientMoney);
}

void UIUniversalView::showMessage(const std::string& title, const std::string& info,
                                  const std::string& spriteName, const std::string& other) {
    // In the money mode the caller's message has only served to choose the mode; a standard
    // sentence with the currency's name takes its place.
    const std::string message =
        isInsuffcientMoney ? engine::format(GameHelper::GetStrByKey("KeyInsufficient"),
                                            GameHelper::GetStrByKey(isDiamond ? "KeyDia" : "KeyCoin"))
                           : translated(info);
    write(m_labelTitle, title.empty() ? GameHelper::GetStrByKey("KeyTips") : translated(title));
    write(m_textInfoOther, translated(other));
    const bool hasPicture = !spriteName.empty();
    // Only the label that will be visible is written; the other may keep an old text, as it is
    // switched off below.
    write(hasPicture ? m_labelInfoItem : m_labelInfo, message);
    if (m_labelInfoItem) m_labelInfoItem->object().setActive(hasPicture);
    if (m_labelInfo) m_labelInfo->object().setActive(!hasPicture);
    if (m_spriteItem) GameHelper::SetSpriteCustom(m_spriteItem, spriteName);
}

void UIUniversalView::showButtons(const std::string& ok, const std::string& cancel) {
    const auto key = [](const char* diamonds, const char* coins) {
        return GameHelper::GetStrByKey(isDiamond ? diamonds : coins);
    };
    // The money mode ignores the caller's labels: OK gets the text for the counted videos, Cancel
    // the one for the single video.
    write(m_labelOK, isInsuffcientMoney ? key("KeyDiaInsuAccumu", "KeyCoinInsuAccumu") : translated(ok));
    write(m_labelCancel, isInsuffcientMoney ? key("KeyDiaInsuOnce", "KeyCoinInsuOnce") : translated(cancel));

    // An ordinary message with no cancel text is an offer with one button. A token message without
    // one is an offer too, yet has two buttons.
    const bool isOffer = !isInsuffcientMoney && cancel.empty(),
               hasTwo = isInsuffcientMoney || isInsuffToken || !cancel.empty();
    for (const Ref<SceneObject>& mark : connerADS) show(mark, isInsuffcientMoney || isOffer);
    // Has to follow the loop, which hides this mark when a token message has a cancel text.
    if (isInsuffToken && connerADS.size() > 1) show(connerADS[1], true);
    // Outside Android every offer gets the free button; on Android isposHasADS must agree as well.
    const bool isFree = isOffer && (!GameHelper::isAndroid() || GameHelper::isposHasADS(-3));
    show(m_freeButton, isFree);
    if (isFree && m_freeButton) m_freeButton->send("SetMessage", m_spriteName);

    engine::pointers::forgetClick();
    // A lone OK button stands midway between the two places: with -100 and 100 across, that is 0.
    m_buttonOK->object().setAnchoredPosition(hasTwo ? m_vec3OK : (m_vec3OK + m_vec3Cancel) / 2);
    m_buttonCancel->object().setAnchoredPosition(m_vec3Cancel);
    m_buttonCancel->object().setActive(hasTwo);
}

void UIUniversalView::onFrame() {
    // Written every frame because the dialog can stay open while a finished video changes the
    // saved count, say from "3 / 10" to "4 / 10".
    if (isInsuffcientMoney) write(videoTimes, engine::str(ShortageVideos::of(isDiamond).watched(), " / 10"));
}

void UIUniversalView::OnClickOK() {
    // Tested before the money mode, so a download page whose text happens to name coins still
    // answers its callback.
    if (isDownloadPage) {
        m_callback(true);
        return Hide();
    }
    if (!isInsuffcientMoney) return m_callback(true);
    const ShortageVideos& videos = ShortageVideos::of(isDiamond);
    // isDiamond is static and another message may change it before the video ends, so its value is
    // copied. The reference may be kept, as it points to one of two constants.
    evtPlayVideo(videos.bonusPosition, 0, 0,
                 [&videos, isDiamond = isDiamond](bool isWatched) {
                     if (isWatched && videos.count())
                         GameHelper::ShowAlertTipWithKey(isDiamond ? "KeyDiaInsuAccumu"
                                                                   : "KeyCoinInsuAccumu");
                 },
                 {});
}

void UIUniversalView::OncllickVideoBtn() {
    if (!isInsuffcientMoney || isDownloadPage) return m_callback(false);
    const ShortageVideos& videos = ShortageVideos::of(isDiamond);
    // Needs no callback: the item and amount go along with the request, and nothing has to be
    // counted.
    evtPlayVideo(videos.oncePosition, videos.itemId, videos.onceCount, {}, {});
}

void UIUniversalView::OnClose() {
    if (isDownloadPage) {
        // Hidden before the answer, so a callback that opens the dialog again doesn't have it
        // closed right after.
        Hide();
        return m_callback(false);
    }
    if (isInsuffcientMoney) m_action();
    // In these two modes closing isn't reported to m_callback.
    if (isInsuffcientMoney || isInsuffToken) return Hide();
    // Raised only during the call, since false can also mean the second button; a callback that
    // treats the two differently reads this flag. Hiding is left to the callback.
    isClosing = true;
    m_callback(false);
    isClosing = false;
}

}
