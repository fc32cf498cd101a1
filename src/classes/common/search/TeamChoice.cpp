#include "classes/common/search/TeamChoice.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/team/TeamSheet.h"

static const SymbolClass<TeamChoice> symbol("TeamChoice");

namespace {

constexpr int noRow = -1;
constexpr QSizeF emblemSize(84, 70);

class TeamInformation : public Screen {
public:
    void init(const Value& record, Handler<> onReturn)
    {
        _sheet->show(TeamProfile::ofEntry(record));
        _returnBtn->onExecute(std::move(onReturn));
        const qint64 tid = record["team"]["tid"].integer();
        if (ButtonMotion* const gotoTeamBtn = find<ButtonMotion>("gotoTeamBtn")) // none until the user has a club
            gotoTeamBtn->onExecute({this, [=] { visitClub(tid); }});
    }

private:
    Part<TeamSheet> _sheet{this, "sheet"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};

const SymbolClass<TeamInformation> informationSymbol("TeamInformation");

} // namespace

void TeamChoice::init(const char* information, Handler<const Value&> onChoose)
{
    _information = information;
    _onChoose = std::move(onChoose);
}

void TeamChoice::show(const Value& teams)
{
    _teams = Value::list();
    for (const Value& team : teams) {
        if (_teams.size() < _rows.size() && team["team"]["tid"].integer() > 0)
            _teams.append(team);
    }
    for (int i = 0; i < _rows.size(); ++i)
        _rows[i]->setVisible(i < _teams.size());
    for (int i = 0; i < _teams.size(); ++i)
        fillRow(i);
    _chosen = {};
    markRow(noRow);
}

void TeamChoice::fillRow(int index)
{
    const Clip& row = *_rows[index];
    row.part<TextField>("btn.tname").setText(_teams[index]["team"]["name"]);
    showDataPicture(row.find("btn.embBox"), _teams[index]["emblem"]["filename"].text(), emblemSize);
    row.part<ButtonMotion>("btn").onExecute({this, [=, this] { choose(index); }});
    row.part<ButtonMotion>("detailBtn").onExecute({this, [=, this] { openDetail(index); }});
}

void TeamChoice::markRow(int index)
{
    for (int i = 0; i < _rows.size(); ++i)
        markChosen(*_rows[i], i == index);
}

void TeamChoice::choose(int index)
{
    _chosen = _teams[index];
    markRow(index);
    _onChoose(_chosen);
}

void TeamChoice::openDetail(int index)
{
    _detail.show({.place = SubScreen::Dialog}, create<TeamInformation>(_information))
        .init(_teams[index], _detail.back());
}
