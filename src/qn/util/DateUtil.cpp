#include "qn/util/DateUtil.h"

QString DateUtil::written(const QString& datetime, const QString& form)
{
    if (datetime.isEmpty())
        return {}; // a missing date is shown as nothing, not as bare separators
    const QStringList date = datetime.section(' ', 0, 0).split('-');
    const QStringList time = datetime.section(' ', 1, 1).split(':');
    const QHash<QChar, QString> pieces{{'Y', date.value(0)}, {'M', date.value(1)}, {'D', date.value(2)},
        {'h', time.value(0)}, {'m', time.value(1)}, {'s', time.value(2)}};
    QString text;
    for (const QChar letter : form)
        text += pieces.value(letter, letter);
    return text;
}

QString DateUtil::getYMD(const QString& datetime)
{
    return written(datetime, "Y") == "0000" ? QString() : written(datetime, "Y/M/D");
}

QString DateUtil::getHM(const QString& datetime)
{
    return written(datetime, "h").isEmpty() ? "--:--" : written(datetime, "h:m");
}

QDateTime DateUtil::getDate(const QString& datetime)
{
    const QStringList pieces = written(datetime, "Y M D h m s").split(' ');
    const auto number = [&](int i) { return pieces.value(i).toInt(); };
    return QDateTime(QDate(number(0), number(1), number(2)), QTime(number(3), number(4), number(5)));
}
