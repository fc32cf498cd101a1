#include "classes/practice/top/PracticeSelectFriend.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"

static const SymbolClass<PracticeSelectFriend> symbol("PracticeSelectFriend");

constexpr int columns = 3;
constexpr double columnWidth = 325;
constexpr TapLimit tapLimit{.x = 30};
constexpr int strongKindCount = 3;

void PracticeSelectFriend::init(Handler<> onReady, Handler<> onStartPractice)
{
    _onReady = std::move(onReady);
    _onStartPractice = std::move(onStartPractice);
    _startBtn->onExecute({this, &PracticeSelectFriend::onTapStartBtn});
    call("readPracticeFriends2", {}, {this, &PracticeSelectFriend::onSuccessRead});
}

void PracticeSelectFriend::onSuccessRead(const Value& reply)
{
    PracticeConfig::instance().friendCount = int(reply["friend_count"].integer());
    for (const Value& entry : reply["friends"])
        _entries.push_back({entry["player"], kindsIn(entry["high_statuses"]).mid(0, strongKindCount)});
    _pager->init({.count = int(_entries.size()),
        .perPage = columns,
        .onMake = {this, &PracticeSelectFriend::makeEntry},
        .loads = {.onLoad = {this, &PracticeSelectFriend::loadAvatar},
            .onUnload = {this, [this](int i) { _entries[size_t(i)].avatar->remove(); }},
            .order = {.pause = untilNextFrame}}});
    _onReady();
}

void PracticeSelectFriend::makeEntry(int i, Container* page)
{
    const Entry& entry = _entries[size_t(i)];
    const Ref<ButtonMotion> button = create<ButtonMotion>("PracticeSelectFriendBtn");
    button->setName(QString("friend%1").arg(i + 1));
    button->part<TextField>("nameTxt").setText(entry.player["name"]);
    showPosition(&button->part("posBox"), entry.player["position"].integer());
    const Parts<> icons(button.get(), "icon");
    for (int k = 0; k < entry.strongKinds.size(); ++k)
        showLibraryPicture(icons[k], "i" + entry.strongKinds[k]);
    button->part("avatarBox").addChild(entry.avatar);

    Clip* const check = &button->part("check");
    check->setVisible(false);
    button->onExecute({this, [=, this] { choose(i, check); }}, tapLimit);
    button->setX(columnWidth * (i % columns));
    page->addChild(button);
}

void PracticeSelectFriend::loadAvatar(int i, const Handler<>& next)
{
    const Entry& entry = _entries[size_t(i)];
    entry.avatar->init({this, next}, entry.player);
}

void PracticeSelectFriend::choose(int i, Clip* check)
{
    if (_check)
        _check->setVisible(false);
    _chosen = &_entries[size_t(i)];
    _check = check;
    _check->setVisible(true);
    _check->part("mark").gotoAndPlay(1);
}

void PracticeSelectFriend::onTapStartBtn()
{
    PracticeConfig& practice = PracticeConfig::instance();
    practice.friendData = _chosen ? _chosen->player : Value();
    practice.friendStatus = _chosen ? _chosen->strongKinds : QStringList();
    _onStartPractice();
}
