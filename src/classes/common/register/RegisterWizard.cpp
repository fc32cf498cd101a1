#include "classes/common/register/RegisterWizard.h"

static const SymbolClass<RegisterWizard> symbol("RegisterWizard");

constexpr char whom[] = "誰と変更するか選択してね";

constexpr struct {
    const char* symbol;
    const char* line; // what the secretary says
} pages[] = {
    {nullptr, "ここでは、育成した選手を、チームの架空選手と入れ替える事ができます。"},
    {"RegisterSelectDefaultPlayer", whom},
    {"RegisterSelectSubPlayer", whom},
    {"RegisterSkill", "スキルをつける場合は、選択してね。登録選手にスキルをつけた場合、戻らないので注意してね。"},
    {"RegisterAbility",
        "アビリティをつける場合は、選択してね。登録選手にアビリティをつけた場合、戻らないので注意してね。"},
    {"RegisterInputName", "登録選手に名前を付ける事ができるよ。つけた名前は、変更できないので注意してね。"},
    {"RegisterConfirm", "登録選手を変更します。よろしいですか？"},
};

constexpr int lastPage = std::size(pages) - 1;

RegisterWizard::RegisterWizard()
{
    for (int page = 1; page <= lastPage; ++page)
        _steps.emplace_back(this);
}

void RegisterWizard::init()
{
    _registerBtn->onExecute({this, [this] { openStep(1, _top); }});
    _secretary->onSpeak(pages[0].line);
}

void RegisterWizard::openStep(int page, DisplayObject* before)
{
    if (page > lastPage)
        return returnToGround();
    const Ref<RegisterStep> step = create<RegisterStep>(pages[page].symbol);
    SubScreen& place = _steps[page - 1];
    place.open({.replaces = {before},
                   .menu = menu,
                   .onShow = {this, [=, this] { announce(page, page - 1); }},
                   .onBack = {this, [=, this] { announce(page - 1, page); }}},
        step);
    step->init(_registration, place.ready(), {this, [page, shown = step.get(), this] { openStep(page + 1, shown); }});
}

void RegisterWizard::announce(int page, int from)
{
    _progressMc->gotoAndStop(page + 1);
    if (pages[page].line != pages[from].line)
        _secretary->onSpeak(pages[page].line);
}
