#include "classes/practice/top/PracticeSelectType.h"

#include "classes/common/practice/PracticeTypeCard.h"
#include "info/PracticeConfig.h"

static const SymbolClass<PracticeSelectType> symbol("PracticeSelectType");

constexpr int columns = 3;
constexpr double columnWidth = 325;
constexpr TapLimit tapLimit{.x = 30};

void PracticeSelectType::init(Handler<> onMoveStrengthen, Handler<> onTapBookBtn, const Value& reply)
{
    _onMoveStrengthen = std::move(onMoveStrengthen);
    _onTapBookBtn = std::move(onTapBookBtn);
    _reply = reply;
    for (const PracticeType& type : practiceTypes()) {
        if (isReleased(type, reply))
            _released.push_back(&type);
    }
    _pager->init(
        {.count = int(_released.size()) + 1, .perPage = columns, .onMake = {this, &PracticeSelectType::makeButton}});
}

void PracticeSelectType::makeButton(int i, Container* page)
{
    const Ref<ButtonMotion> button
        = size_t(i) < _released.size() ? makeTypeButton(_released[size_t(i)]) : makeBookButton();
    button->setX(columnWidth * (i % columns));
    page->addChild(button);
}

Ref<ButtonMotion> PracticeSelectType::makeTypeButton(const PracticeType* type)
{
    const Ref<ButtonMotion> button = create<ButtonMotion>("PracticeTypeBtn");
    button->setName(type->id + "Btn");
    button->part<PracticeTypeCard>("card").show(*type, kindsOf(*type, _reply));
    button->onExecute({this, [=, this] { choose(type); }}, tapLimit);
    return button;
}

Ref<ButtonMotion> PracticeSelectType::makeBookButton()
{
    const Ref<ButtonMotion> button = create<ButtonMotion>("PracticeTypeBtnBook");
    button->part<TextField>("countTxt").setText(_reply["own_card_player"]["count"]);
    button->part<TextField>("totalTxt").setText(_reply["own_card_player"]["total"]);
    button->onExecute(_onTapBookBtn, tapLimit);
    return button;
}

void PracticeSelectType::choose(const PracticeType* type)
{
    PracticeConfig::instance().practiceType = type->id;
    _onMoveStrengthen();
}
