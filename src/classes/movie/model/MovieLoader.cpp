#include "classes/movie/model/MovieLoader.h"

#include "base/Trace.h"
#include "classes/movie/model/Divive.h"
#include "platform/Platform.h"

#include <QRegularExpression>

namespace {

bool isHostWithPort(const QString& text)
{
    static const QRegularExpression form(R"(\A([\w.-]+|\[[[:xdigit:]:.]+\])(:\d{1,5})?\z)");
    return form.match(text).hasMatch();
}

QString hostFor(const Value& servers, qint64 galaxyId)
{
    for (const Value& server : servers) {
        if (server["min_id"].integer() < galaxyId && galaxyId < server["max_id"].integer())
            return server["addr"].text();
    }
    return {};
}

} // namespace

QUrl matchFileAddress(const Value& servers, const Match& match, int half)
{
    const QString host = hostFor(servers, match.galaxyId);
    if (match.galaxyId == 0 || match.mid == 0 || !isHostWithPort(host))
        return {};
    const QString folder = match.movieType == "galaxy" ? "galaxy/" + Divive::getClass(match.galaxyId) : match.movieType;
    const QUrl address(QString("http://%1/ptf/data/%2/%3_%4.zip").arg(host, folder).arg(match.mid).arg(half));
    return address.isValid() ? address : QUrl();
}

void MovieLoader::load(const QUrl& address, const Done& onDone)
{
    _onDone = onDone;
    _request = Platform::instance().http->get(address, {this, &MovieLoader::onAnswer});
}

void MovieLoader::onAnswer(const HttpAnswer& answer)
{
    _isUnplayed = answer.status == 404;
    const std::optional<MovieInfo> half = answer.ok() ? MovieInfo::fromFile(answer.body) : std::nullopt;
    if (!half)
        trace("MOVIE : " + (answer.ok() ? QString("The file does not inflate.") : answer.error));
    _request = nullptr;
    _onDone(half);
}
