#include "classes/ground/secretary/GroundClubHouseSecretaryChangeUniform.h"

#include "classes/common/fashion/KitPicture.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundClubHouseSecretaryChangeUniform> symbol("GroundClubHouseSecretaryChangeUniform");

namespace {

using Page = GroundClubHouseSecretaryChangeUniform;

// In the order of their buttons.
constexpr const char* colors[] = {"black", "white", "blue", "red", "yellow", "green", "purple"};

enum EntryFrame { Open = 1, Shut = 2 };

} // namespace

void Page::build()
{
    loadEntry(*_homeBtn, reply()["home"], {});
    loadEntry(*_awayBtn, reply()["away"], {});
    _homeBtn->onExecute({this, [this] { openList(true); }});
    _awayBtn->onExecute({this, [this] { openList(false); }});
    for (int i = 0; i < _colorBtns.size(); ++i)
        _colorBtns[i]->onExecute({this, [=, this] { showColor(i); }});
    _changeBtn->onExecute({this, &Page::onTapChangeBtn});
    showTop();
}

void Page::showTop()
{
    showLevel(Top, "チームのユニフォームは、ホームとアウェイで２種類存在するわ。変更したい方を選択してね。");
}

void Page::openList(bool isHome)
{
    _isHome = isHome;
    _titleHome->setVisible(isHome);
    _titleAway->setVisible(!isHome);
    showColor(0);
    showList();
}

void Page::showList()
{
    showLevel(List, "ユニフォームデザインを選択してね。", {this, &Page::showTop});
}

void Page::showColor(int index)
{
    _colorMark->setX(_colorBtns[index]->x());
    Value designs = Value::list();
    for (const Value& kit : reply()["goods"]) {
        if (kit["color"].text() == colors[index])
            designs.append(kit);
    }
    showGoods(designs, "GroundClubHouseSecretaryChangeUniformListBox");
}

void Page::fillEntry(Clip& entry, const Value& kit)
{
    const bool isOpen = kit["color"].text() != reply()[_isHome ? "away" : "home"]["color"].text();
    entry.gotoAndStop(isOpen ? Open : Shut);
    entry.setTouchable(isOpen);
}

void Page::loadEntry(Clip& entry, const Value& kit, const Handler<>& next)
{
    showKit(&entry.part("box"), reply()["file_path"].text(), kit, next);
}

void Page::openDetail()
{
    loadEntry(*_boxCurrent, reply()[_isHome ? "home" : "away"], {});
    loadEntry(*_boxSelected, chosen(), {});
    showLevel(Detail, "このユニフォームに変更してもよろしいでしょうか？", {this, &Page::showList});
}

void Page::onTapChangeBtn()
{
    const Value args{{"gid", chosen()["gid"]}};
    if (_isHome)
        change("writeChangeTeamUniformHome", args, "ホームのユニフォームを変更しました。",
            GroundInformation::instance().changeMembers);
    else
        change("writeChangeTeamUniformAway", args, "アウェイのユニフォームを変更しました。");
}
