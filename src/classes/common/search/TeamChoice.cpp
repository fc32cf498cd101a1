#include "classes/common/search/TeamChoice.h"

#include "button/ButtonMotion.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/DataPicture.h"
#include "runtime/Library.h"

static const SymbolClass<TeamChoice> symbol("TeamChoice");

constexpr int noRow = -1;
constexpr QSizeF emblemSize(84, 70);

void TeamChoice::init(Handler<const Value&> onDetail, Handler<const Value&> onChoose)
{
    _onDetail = std::move(onDetail);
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
    row.part<ButtonMotion>("detailBtn").onExecute({this, [=, this] { _onDetail(_teams[index]); }});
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
