#include "classes/common/league/LeaguePage.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "social/SocialInfo.h"

namespace {

constexpr QPointF bannerPlace(493, 13);
constexpr QSizeF emblemSize(83, 70);

} // namespace

void LeaguePage::init(const LeagueView& view, Handler<> onReady, Handler<> onFault)
{
    _view = view;
    _onReady = std::move(onReady);
    _onFault = std::move(onFault);
    start();
}

void LeaguePage::read(const QString& command, const Handler<const Value&>& onSuccess, Value args)
{
    SocialInfo& info = SocialInfo::instance();
    if (_view.lastweek)
        args.set("is_last_week", 1);
    if (_view.mode.hidesBannerWhileReading)
        info.removeAdBanner();
    _onSuccess = onSuccess;
    callLoading(command, args, {this, &LeaguePage::onReply}, {this, &LeaguePage::onFailure});
}

void LeaguePage::onReply(const Value& reply)
{
    _onFault = {};
    _onSuccess(reply);
    std::exchange(_onReady, {})();
    addAdBanner();
}

void LeaguePage::onFailure()
{
    if (_onFault)
        std::exchange(_onFault, {})();
    else
        addAdBanner();
}

void LeaguePage::addAdBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}

void LeaguePage::showSection(int section)
{
    showLibraryPicture(_sectionBox, QString("Section%1").arg(section));
}

void LeaguePage::showRows(RowSetup setup)
{
    _box->init(setup);
    _emptyMark->setVisible(setup.count == 0);
}

void LeaguePage::hideRows()
{
    showRows({});
    _emptyMark->setVisible(false);
}

void LeaguePage::showEmblem(Container* holder, const Value& owner, const Handler<>& next)
{
    showDataPicture(holder, owner["emblem_filename"].text(), emblemSize, next);
}

void markChosen(Clip* button, bool chosen)
{
    button->gotoAndStop(chosen ? 2 : 1);
}
