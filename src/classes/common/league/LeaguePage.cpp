#include "classes/common/league/LeaguePage.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"

constexpr QSizeF emblemSize(83, 70);

void LeaguePage::init(const LeagueView& view, Handler<> onReady, Handler<> onFault)
{
    _view = view;
    _onReady = std::move(onReady);
    _onFault = std::move(onFault);
    start();
}

void LeaguePage::read(const QString& command, const Handler<const Value&>& onSuccess, Value args)
{
    if (_view.lastweek)
        args.set("is_last_week", 1);
    const auto onReply = [=, this](const Value& reply) {
        _onFault = {};
        onSuccess(reply);
        std::exchange(_onReady, {})();
    };
    callLoading(command, args, {this, onReply}, _onFault);
}

void LeaguePage::showSection(int section)
{
    showLibraryPicture(_sectionBox, QString("Section%1").arg(section));
}

void LeaguePage::showEmblem(Container* holder, const Value& owner, const Handler<>& next)
{
    showDataPicture(holder, owner["emblem_filename"].text(), emblemSize, next);
}
