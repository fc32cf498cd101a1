#include "server/ReplyTable.h"

#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>

namespace {

const QLatin1String statusKey("$status");
const QLatin1String useKey("$use");
const QLatin1String itemsKey("$items");

QString timeText(const QString& form, const QDateTime& time)
{
    if (form == "timestamp")
        return QString::number(time.toSecsSinceEpoch());
    return time.toString(form == "date" ? "yyyy-MM-dd" : "yyyy-MM-dd hh:mm:ss");
}

// Fills in the times: "{now+2h}", "{date-1d} 21:00:00", "{timestamp}".
QString fillTimes(QString text)
{
    static const QRegularExpression mark("\\{(now|date|timestamp)(?:([+-]\\d+)([smhd]))?\\}");
    static const QHash<QString, qint64> secondsOfUnit{{"s", 1}, {"m", 60}, {"h", 3600}, {"d", 86400}};

    for (auto found = mark.match(text); found.hasMatch(); found = mark.match(text)) {
        const QDateTime time = QDateTime::currentDateTime().addSecs(
            found.captured(2).toLongLong() * secondsOfUnit.value(found.captured(3)));
        text.replace(found.capturedStart(), found.capturedLength(), timeText(found.captured(1), time));
    }
    return text;
}

// Reads a reply together with the shared files that it uses.
class Reader {
public:
    Reader(const QDir& folder, const ReplyTable::Counts& counts) : _folder(folder), _counts(counts) {}

    Value read(const QString& name)
    {
        QFile file(_folder.filePath(name + ".json"));
        if (!file.open(QIODevice::ReadOnly)) {
            _problem = "there is no " + file.fileName();
            return {};
        }
        QJsonParseError error;
        const QJsonDocument json = QJsonDocument::fromJson(file.readAll(), &error);
        if (json.isNull())
            _problem = QString("%1 is broken at byte %2: %3")
                           .arg(file.fileName())
                           .arg(error.offset)
                           .arg(error.errorString());
        return json.isArray() ? list(json.array()) : record(json.object());
    }

    const QString& problem() const { return _problem; }

private:
    Value value(const QJsonValue& json)
    {
        switch (json.type()) {
        case QJsonValue::Bool: return json.toBool();
        case QJsonValue::Double: {
            const qint64 whole = json.toInteger();
            return double(whole) == json.toDouble() ? Value(whole) : Value(json.toDouble());
        }
        case QJsonValue::String: return fillCounts(fillTimes(json.toString()));
        case QJsonValue::Array: return list(json.toArray());
        case QJsonValue::Object: return record(json.toObject());
        default: return {};
        }
    }

    Value list(const QJsonArray& json)
    {
        std::vector<Value> items;
        for (const QJsonValue& item : json)
            items.push_back(value(item));
        return Value::list(std::move(items));
    }

    Value record(const QJsonObject& json)
    {
        Value result = Value::record();
        if (json.contains(useKey))
            result = read(json[useKey].toString());
        else if (json.contains(itemsKey))
            result = list(json[itemsKey].toArray());
        for (auto entry = json.begin(); entry != json.end(); ++entry) {
            if (entry.key() != useKey && entry.key() != itemsKey)
                result.set(entry.key(), value(entry.value()));
        }
        return result;
    }

    QString fillCounts(QString text) const
    {
        for (auto count = _counts.begin(); count != _counts.end(); ++count)
            text.replace('{' + count.key() + '}', QString::number(count.value()));
        return text;
    }

    QDir _folder;
    const ReplyTable::Counts& _counts;
    QString _problem;
};

} // namespace

void ReplyTable::setSituation(const QString& name)
{
    if (!name.isEmpty() && !_folder.exists("../situations/" + name))
        throw std::runtime_error("there is no situation " + name.toStdString());
    _situation = name;
}

CommandReply ReplyTable::find(const QString& command, const Counts& counts) const
{
    static const QRegularExpression form(QRegularExpression::anchoredPattern("DOZID\\.(\\w+)"));
    const auto method = form.match(command);
    if (!method.hasMatch())
        return {CommandReply::Kind::Fault, 0, "\"" + command + "\" is no command of the service DOZID."};

    Reader reader(_folder, counts);
    const QString special = "../situations/" + _situation + '/' + method.captured(1);
    const Value payload = reader.read(_folder.exists(special + ".json") ? special : method.captured(1));
    if (!reader.problem().isEmpty())
        return {CommandReply::Kind::Fault, 0, command + " has no reply: " + reader.problem()};
    if (payload.contains(statusKey))
        return {CommandReply::Kind::Answer, int(payload[statusKey].integer()), payload["payload"]};
    return {CommandReply::Kind::Answer, 1, payload};
}
