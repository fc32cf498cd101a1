#include "classes/training/tips/TrainingGokuiContent.h"

static const SymbolClass<TrainingGokuiContent> symbol("TrainingGokuiContent");

void TrainingGokuiContent::init(const Value& tip, Handler<> onReady, Handler<> onReturn)
{
    _titleTxt->setText(tip["title"]);
    _returnBtn->onExecute(std::move(onReturn));
    _box->init(tip["content"], std::move(onReady));
}
