#include "classes/auto/AutoPracticeResult.h"

#include "classes/auto/AutoPracticeResultItems.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<AutoPracticeResult> symbol("AutoPracticeResult");

constexpr int cellCount = 7;
constexpr int columns = 2;
constexpr QPointF firstCell(335, 128);
constexpr QSizeF cellPitch(368, 93);

Ref<Clip> makeCell(const QString& kind, const Value& result)
{
    const qint64 before = result["before_status"][kindName(kind)].integer();
    const qint64 after = result["after_status"][kindName(kind)].integer();
    const Ref<Clip> cell = create("AutoResultStatusValue");
    showLibraryPicture(&cell->part("iconBox"), "ir" + kind);
    cell->part<TextField>("preStatusTxt").setText(QString::number(before));
    TextField& statusTxt = cell->part<TextField>("statusTxt");
    statusTxt.setText(QString::number(after));
    if (before >= after)
        statusTxt.setColor(Qt::black);
    cell->part("max").setVisible(result["is_max"].text() == "true");
    return cell;
}

} // namespace

void AutoPracticeResult::init(const Value& result, bool isTicket, Handler<> onReturn)
{
    _items = result["items"];
    _card->showRun(result);
    if (!isTicket)
        _card->showCost(result);
    showStatuses(result);
    _statusMc->showNumbers(getPlayerStatus(result, int(result["player"]["position"].integer())));
    _okBtn->setVisible(isTicket);
    _okBtn->onExecute({this, &AutoPracticeResult::onTapOkBtn});
    _returnBtn->setVisible(!isTicket);
    _returnBtn->onExecute(std::move(onReturn));
}

void AutoPracticeResult::showStatuses(const Value& result)
{
    const std::vector<Value> kinds(result["practice_list"].begin(), result["practice_list"].end());
    for (int i = 0; i < cellCount; ++i) {
        const Ref<Clip> cell
            = i < std::ssize(kinds) ? makeCell(kinds[size_t(i)].text(), result) : create("AutoResultStatusValueEmpty");
        cell->setPosition(
            firstCell.x() + cellPitch.width() * (i % columns), firstCell.y() + cellPitch.height() * (i / columns));
        _board->addChild(cell);
    }
}

void AutoPracticeResult::onTapOkBtn()
{
    _board->setVisible(false);
    _okBtn->setVisible(false);
    _returnBtn->setVisible(true);
    const Ref<AutoPracticeResultItems> items = create<AutoPracticeResultItems>();
    addChild(items);
    items->init(_items);
}
