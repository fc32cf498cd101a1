// The forms in which a date and time from the server is shown. The server writes "2014-03-07 09:05:00"; the pieces are
// taken over as they stand, with their leading zeros.
#pragma once

#include <QDateTime>
#include <QString>

class DateUtil {
public:
    static QString getYMDHM(const QString& datetime); // 2014/03/07 09:05
    static QString getYMD(const QString& datetime);   // 2014/03/07, nothing for the year 0000
    static QString getMDHM(const QString& datetime);  // 03/07 09:05
    static QString getMD(const QString& datetime);    // 03月07日
    static QString getDHM(const QString& datetime);   // 07日 09:05
    static QString getHM(const QString& datetime);    // 09:05
    static QString getHM2(const QString& datetime);   // 09時05分

    static QDateTime getDate(const QString& datetime); // in the device's time zone
};
