#include "qn/util/DateUtil.h"

#include <QStringBuilder>

#include <array>

namespace {

struct Pieces {
    explicit Pieces(QStringView datetime)
    {
        const auto halves = split<2>(datetime, ' ');
        const auto date = split<3>(halves[0], '-');
        const auto time = split<3>(halves[1], ':');
        year = date[0], month = date[1], day = date[2];
        hours = time[0], minutes = time[1], seconds = time[2];
    }

    QStringView year, month, day, hours, minutes, seconds;

private:
    template <size_t count>
    static std::array<QStringView, count> split(QStringView text, QChar separator)
    {
        std::array<QStringView, count> pieces;
        for (QStringView& piece : pieces) {
            const qsizetype end = text.indexOf(separator);
            piece = end < 0 ? text : text.first(end);
            text = end < 0 ? QStringView() : text.sliced(end + 1);
        }
        return pieces;
    }
};

// What the server leaves out is no date of gaps.
QString ifGiven(const QString& datetime, const QString& text)
{
    return datetime.isEmpty() ? QString() : text;
}

} // namespace

QString DateUtil::getYMDHM(const QString& datetime)
{
    const Pieces at(datetime);
    return ifGiven(datetime, at.year % '/' % at.month % '/' % at.day % ' ' % at.hours % ':' % at.minutes);
}

QString DateUtil::getYMD(const QString& datetime)
{
    const Pieces at(datetime);
    return at.year == u"0000" ? QString() : at.year % '/' % at.month % '/' % at.day;
}

QString DateUtil::getMDHM(const QString& datetime)
{
    const Pieces at(datetime);
    return ifGiven(datetime, at.month % '/' % at.day % ' ' % at.hours % ':' % at.minutes);
}

QString DateUtil::getMD(const QString& datetime)
{
    const Pieces at(datetime);
    return ifGiven(datetime, at.month % u"月" % at.day % u"日");
}

QString DateUtil::getDHM(const QString& datetime)
{
    const Pieces at(datetime);
    return ifGiven(datetime, at.day % u"日 " % at.hours % ':' % at.minutes);
}

QString DateUtil::getHM(const QString& datetime)
{
    const Pieces at(datetime);
    return at.hours.isEmpty() ? QString("--:--") : at.hours % ':' % at.minutes;
}

QString DateUtil::getHM2(const QString& datetime)
{
    const Pieces at(datetime);
    return ifGiven(datetime, at.hours % u"時" % at.minutes % u"分");
}

QDateTime DateUtil::getDate(const QString& datetime)
{
    const Pieces at(datetime);
    return QDateTime(QDate(at.year.toInt(), at.month.toInt(), at.day.toInt()),
        QTime(at.hours.toInt(), at.minutes.toInt(), at.seconds.toInt()));
}
