// Formats the server's dates and times for the screen. The server writes "2014-03-07 09:05:00"; the digits are copied
// as they are, with leading zeros.
#pragma once

#include <QDateTime>
#include <QString>

class DateUtil {
public:
    static QString getYMDHM(const QString& datetime) { return written(datetime, "Y/M/D h:m"); }
    static QString getYMD(const QString& datetime); // nothing for the year 0000
    static QString getMDHM(const QString& datetime) { return written(datetime, "M/D h:m"); }
    static QString getMD(const QString& datetime) { return written(datetime, "M月D日"); }
    static QString getDHM(const QString& datetime) { return written(datetime, "D日 h:m"); }
    static QString getHM(const QString& datetime); // "--:--" without a time
    static QString getHM2(const QString& datetime) { return written(datetime, "h時m分"); }

    static QDateTime getDate(const QString& datetime); // in the device's time zone

private:
    // Replaces the letters of a form such as "Y/M/D h:m:s" by the parts of the date.
    static QString written(const QString& datetime, const QString& form);
};
