#include "classes/common/team/TeamPager.h"

void TeamPager::read(const QString& command, Value args, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(onReturn);
    call(command, args, {this, &TeamPager::onSuccessRead}, std::move(onReturn));
}

void TeamPager::onSuccessRead(const Value& reply)
{
    show(reply);
    _onReady();
}

void TeamPager::show(const Value& reply)
{
    _pages = makePages(reply);
    _pager->init({.count = int(_pages.size()), .onMake = {this, &TeamPager::placePage}, .page = _pager->page()});
}
