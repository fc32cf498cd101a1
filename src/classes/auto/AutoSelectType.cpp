#include "classes/auto/AutoSelectType.h"

static const SymbolClass<AutoSelectType> symbol("AutoSelectType");

constexpr QSizeF coachSize(192, 216);
constexpr ColorChange silhouette{.red = 0, .green = 0, .blue = 0, .addBlue = 0.2};

void AutoSelectType::init(const Value& result, Handler<> onReturn, const AutoRunHandlers& handlers)
{
    _result = result;
    _handlers = handlers;
    _returnBtn->onExecute(std::move(onReturn));
    for (const PracticeType& type : practiceTypes())
        showType(type);
}

void AutoSelectType::showType(const PracticeType& type)
{
    ButtonMotion& button = _main->part<ButtonMotion>("btn" + type.number);
    showCoach(&button.part("coachBox"), type, coachSize);
    const bool open = isReleased(type, _result);
    _main->part("lock" + type.number).setVisible(!open);
    button.setTouchable(open);
    if (open)
        button.onExecute({this, [&type, this] { moveConfirm(type); }});
    else
        button.setColorChange(silhouette);
}

void AutoSelectType::moveConfirm(const PracticeType& type)
{
    AutoConfirm& confirm = _confirm.show<AutoConfirm>({.replaces = {_main}});
    confirm.init(type, kindsOf(type, _result), _confirm.back(), _handlers);
}
