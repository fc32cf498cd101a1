#include "classes/ground/secretary/GroundClubHouseSecretaryChangeTeamName.h"

#include "classes/common/maker/PlayerName.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundClubHouseSecretaryChangeTeamName> symbol("GroundClubHouseSecretaryChangeTeamName");

namespace {

using Page = GroundClubHouseSecretaryChangeTeamName;

constexpr QColor placeholderColor(0x99, 0x99, 0x99);

} // namespace

void Page::build()
{
    _teamNameCurrentTxt->setText(reply()["team"]["name"]);
    _teamNameNewTxt->setText("新しいチーム名を入力");
    _teamNameNewTxt->setColor(placeholderColor);
    _teamNameNewTxt->on(Event::KeyboardOpened, {this, &Page::clearPlaceholder});
    _changeBtn->onExecute({this, &Page::onTapChangeBtn});
    _confirmBtn->onExecute({this, &Page::onTapConfirmBtn});
    showTop();
}

void Page::showTop()
{
    showLevel(Top, "ここでは、チームの名前を変更する事ができます。");
}

void Page::clearPlaceholder()
{
    if (!std::exchange(_showsPlaceholder, false))
        return;
    _teamNameNewTxt->setText({});
    _teamNameNewTxt->setColor(Qt::black);
}

void Page::onTapChangeBtn()
{
    const QString name = _teamNameNewTxt->text();
    if (_showsPlaceholder || name.trimmed().isEmpty())
        return tell("チーム名を入力してください。");
    if (!checkNameWidth(name, "チーム名"))
        return;
    _confirmTxt->setText(name);
    showLevel(Detail, "こちらのチーム名に変更しても宜しいですか？", {this, &Page::showTop});
}

void Page::onTapConfirmBtn()
{
    const QString name = _confirmTxt->text();
    change("writeChangeTeamName", {{"new_name", name}}, "チーム名を変更しました。",
        {this, [name] { GroundInformation::instance().changeTeamName(name); }});
}
