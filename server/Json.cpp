#include "server/Json.h"

#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QSaveFile>

namespace {

const QLatin1String itemsKey("$items");

Value fromJson(const QJsonValue& json);

std::vector<Value> itemsOf(const QJsonArray& json)
{
    std::vector<Value> items;
    items.reserve(size_t(json.size()));
    for (const QJsonValue& item : json)
        items.push_back(fromJson(item));
    return items;
}

Value recordFromJson(const QJsonObject& json)
{
    std::vector<Value::Entry> entries;
    entries.reserve(size_t(json.size()));
    for (auto entry = json.begin(); entry != json.end(); ++entry) {
        if (entry.key() != itemsKey)
            entries.push_back({entry.key(), fromJson(entry.value())});
    }
    return json.contains(itemsKey) ? Value::list(itemsOf(json[itemsKey].toArray()), std::move(entries))
                                   : Value::record(std::move(entries));
}

Value fromJson(const QJsonValue& json)
{
    switch (json.type()) {
    case QJsonValue::Bool: return json.toBool();
    case QJsonValue::Double: {
        const qint64 whole = json.toInteger();
        return double(whole) == json.toDouble() ? Value(whole) : Value(json.toDouble());
    }
    case QJsonValue::String: return json.toString();
    case QJsonValue::Array: return Value::list(itemsOf(json.toArray()));
    case QJsonValue::Object: return recordFromJson(json.toObject());
    default: return {};
    }
}

QJsonValue toJson(const Value& value);

QJsonValue treeToJson(const Value& tree)
{
    QJsonArray items;
    for (const Value& item : tree.items())
        items.append(toJson(item));
    if (tree.isList() && tree.entries().empty())
        return items;

    QJsonObject entries;
    for (const auto& [key, value] : tree.entries())
        entries[key] = toJson(value);
    if (tree.isList())
        entries[itemsKey] = items;
    return entries;
}

QJsonValue toJson(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Nothing: return {};
    case Value::Type::Truth: return value.truth();
    case Value::Type::Integer: return value.integer();
    case Value::Type::Number: return value.number();
    case Value::Type::List:
    case Value::Type::Record: return treeToJson(value);
    default: return value.text();
    }
}

} // namespace

Value readJson(const QString& path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        throw ServerFault("there is no " + path);
    QJsonParseError error;
    const QJsonDocument json = QJsonDocument::fromJson(file.readAll(), &error);
    if (json.isNull())
        throw ServerFault(QString("%1 is broken at byte %2: %3").arg(path).arg(error.offset).arg(error.errorString()));
    return json.isArray() ? Value::list(itemsOf(json.array())) : recordFromJson(json.object());
}

void writeJson(const QString& path, const Value& value)
{
    const QJsonValue json = toJson(value);
    const QJsonDocument document = json.isArray() ? QJsonDocument(json.toArray()) : QJsonDocument(json.toObject());
    QSaveFile file(path);
    // flush() reports a device that is too full for the last bytes; commit() would not.
    if (!file.open(QIODevice::WriteOnly) || file.write(document.toJson()) < 0 || !file.flush() || !file.commit())
        throw ServerFault(path + " cannot be written: " + file.errorString());
}
