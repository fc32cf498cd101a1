#include "classes/practice/top/PracticeStrengthen.h"

#include "classes/common/library/Amount.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"

#include <algorithm>

static const SymbolClass<PracticeStrengthen> symbol("PracticeStrengthen");

constexpr double menuWidth = 161;
constexpr double menusInRow = 7; // at their full size

void PracticeStrengthen::init(Handler<> onMoveSelectFriend, const Value& reply)
{
    _onMoveSelectFriend = std::move(onMoveSelectFriend);
    const QStringList kinds = kindsOf(practiceTypeOf(PracticeConfig::instance().practiceType), reply);
    const double count = double(kinds.size());
    for (int i = 0; i < kinds.size(); ++i) {
        const Ref<Clip> button = makeMenu(kinds[i], reply["menu_qn"][kindName(kinds[i])].integer());
        button->setX(menuWidth * (i - (count - 1) / 2));
        _box->addChild(button);
    }
    _box->setScale(menusInRow / std::max(count, menusInRow));
    _nextBtn->onExecute({this, &PracticeStrengthen::onTapNextBtn});
}

Ref<Clip> PracticeStrengthen::makeMenu(const QString& kind, qint64 price)
{
    const PracticeConfig& practice = PracticeConfig::instance();
    const Ref<Clip> button = create("PracticeStatusMenuBtn");
    button->setName(kind);
    showLibraryPicture(&button->part("box"), "m" + kind);
    button->part<TextField>("levelTxt").setText(practice.menuLevel[kindName(kind)].integer());
    button->part<TextField>("statusTxt").setText(practice.status[kindName(kind)].integer());
    showAmount(&button->part<TextField>("priceTxt"), price, "QN$", Qt::black);

    Clip* const check = &button->part("check");
    check->setVisible(false);
    button->on(Event::Tap, {this, [=, this] { toggle(check); }});
    _menus.push_back({kind, check});
    return button;
}

void PracticeStrengthen::toggle(Clip* check)
{
    const bool room = std::ranges::count_if(_menus, &Menu::marked) < std::ssize(PracticeConfig::instance().statusUp);
    check->setVisible(!check->visible() && room);
    check->part("mark").gotoAndPlay(1);
}

void PracticeStrengthen::onTapNextBtn()
{
    PracticeConfig& practice = PracticeConfig::instance();
    practice.statusUp = {};
    auto entry = practice.statusUp.begin();
    for (const Menu& menu : _menus) {
        if (menu.marked())
            *entry++ = menu.kind;
    }
    _onMoveSelectFriend();
}
