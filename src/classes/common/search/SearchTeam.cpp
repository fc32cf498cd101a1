#include "classes/common/search/SearchTeam.h"

#include "runtime/EnterKey.h"
#include "social/SocialInfo.h"

static const SymbolClass<SearchTeam> symbol("SearchTeam");

void SearchTeam::init(Handler<const Value&> onFind, Handler<> onReturn)
{
    _onFind = std::move(onFind);
    _nameTxt->setText({});
    _searchBtn->onExecute({this, &SearchTeam::search});
    onEnter(_nameTxt, {this, &SearchTeam::search});
    _returnBtn->onExecute(std::move(onReturn));
}

void SearchTeam::enterDisplay()
{
    Screen::enterDisplay();
    _secretary->onSpeak("探したいチーム名を入力してね。");
    _nameTxt->openKeyboard();
}

void SearchTeam::search()
{
    SocialInfo::instance().amfService({this, &SearchTeam::onSuccessReadSearchTeam}, {}, "DOZID.readTeamSearch",
        {{"word", _nameTxt->text()}}, {}, CallMode::Loading);
}

void SearchTeam::onSuccessReadSearchTeam(const Value& teams)
{
    if (teams.begin() == teams.end())
        tell("該当するチームが見つかりませんでした。", {&*_nameTxt, &TextField::openKeyboard});
    else
        _onFind(teams);
}
