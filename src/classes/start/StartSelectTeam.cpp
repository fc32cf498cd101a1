#include "classes/start/StartSelectTeam.h"

#include "base/Trace.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/search/SearchTeam.h"
#include "info/StartInfo.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"

static const SymbolClass<StartSelectTeam> symbol("StartSelectTeam");

constexpr int mostStoreAttempts = 3;
constexpr Seconds storePause = 0.5s;

void StartSelectTeam::init(Setup setup)
{
    _setup = std::move(setup);
    _avatarBox->show(StartInfo::instance().look);
    _box->init("StartTeamInformation", {this, &StartSelectTeam::choose});
    _startBtn->onExecute({this, &StartSelectTeam::createPlayer});
    _searchTeamBtn->onExecute({this, &StartSelectTeam::openSearch});
    _returnBtn->onExecute({this, &StartSelectTeam::read});
    _retryBtn->onExecute({this, &StartSelectTeam::read});
    _remakeBtn->onExecute(_setup.onRemake);
    _returnBtn->setVisible(false);
    showTeams({});
    read();
}

void StartSelectTeam::read()
{
    SocialInfo::instance().amfService({this, &StartSelectTeam::onSuccessRead}, {}, "DOZID.readEntryTeam",
        Value::record(), {this, &StartSelectTeam::offerRetry}, CallMode::Loading);
}

void StartSelectTeam::onSuccessRead(const Value& teams)
{
    _returnBtn->setVisible(false);
    showTeams(teams);
    offerRetry();
}

// Offers to read the clubs again, unless there are some to choose from.
void StartSelectTeam::offerRetry()
{
    _failure->setVisible(_box->isEmpty());
}

void StartSelectTeam::showTeams(const Value& teams)
{
    _box->show(teams);
    StartInfo::instance().tid = 0;
    showEnabled(*_startBtn, false);
    _failure->setVisible(false);
    if (!_box->isEmpty())
        std::exchange(_setup.onShown, {})();
}

void StartSelectTeam::choose(const Value& team)
{
    StartInfo& player = StartInfo::instance();
    player.tid = team["team"]["tid"].integer();
    player.tname = team["team"]["name"].text();
    player.embPath = team["emblem"]["filename"].text();
    showEnabled(*_startBtn, true);
    _avatarBox->cheer();
}

void StartSelectTeam::openSearch()
{
    _dialog.show<SearchTeam>({.place = SubScreen::Dialog, .replaces = {_setup.secretary}})
        .init({this, &StartSelectTeam::onFindTeams}, _dialog.back());
}

void StartSelectTeam::onFindTeams(const Value& teams)
{
    _dialog.close();
    _returnBtn->setVisible(true);
    showTeams(teams);
}

void StartSelectTeam::createPlayer()
{
    SocialInfo& info = SocialInfo::instance();
    const StartInfo& player = StartInfo::instance();
    if (player.tid <= 0)
        return tell("チームを選択してください。");
    Value args = player.createArgs();
    args.set("tid", player.tid);
    if (info.createSubAccount)
        args.set("uid", info.uid);
    info.startLoading();
    info.amfService({this, &StartSelectTeam::onSuccessCreate}, {},
        info.createSubAccount ? "DOZID.writeCreateAccount" : "DOZID.writeCreatePlayer", args, {this, [] {}});
}

void StartSelectTeam::onSuccessCreate(const Value& reply)
{
    SocialInfo& info = SocialInfo::instance();
    const QString account = reply["uid"].text();
    if (account.isEmpty()) { // an empty account must not replace the one on the device
        info.stopLoading();
        return info.alert("選手を作成できませんでした。", "もう一度お試しください。");
    }
    info.uid = account;
    info.createSubAccount = false;
    storeAccount();
}

void StartSelectTeam::storeAccount()
{
    const SocialInfo& info = SocialInfo::instance();
    ++_storeAttempts;
    if (info.userTable->setAccount(info.uid))
        finish();
    else
        onFaultStore();
}

// The player exists on the server, so the game goes on with it, if only for this run.
void StartSelectTeam::onFaultStore()
{
    trace("ローカルユーザーデータの更新失敗");
    if (_storeAttempts < mostStoreAttempts) {
        after(storePause, {this, &StartSelectTeam::storeAccount});
        return;
    }
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    info.alert("アカウントを端末に保存できませんでした。",
        "このまま遊べますが、アプリを終了する前に\n街のヘルプセンターで引継ぎIDを発行してください。", "OK",
        {this, &StartSelectTeam::finish});
}

void StartSelectTeam::finish()
{
    SocialInfo::instance().stopLoading();
    _setup.onMoveConference();
}
