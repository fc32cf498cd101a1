#include "qn/util/ObjectUtil.h"

#include "base/Trace.h"

#include <QSet>

namespace {

// Who can read the log must not be able to take over an account or a purchase.
bool isSecret(const QString& key, const Value& value)
{
    static const QSet<QString> secrets{"session_id", "receipt", "code", "signature", "signedData"};
    if (key == "pass") // as a number it is a player's status
        return !value.isNumeric();
    return key.endsWith("uid") || secrets.contains(key);
}

QString describe(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Nothing: return "null";
    case Value::Type::Bytes: return QString::number(value.bytes().size()) + " bytes";
    case Value::Type::Date: return value.date().toString(Qt::ISODate);
    default: return value.text();
    }
}

void dump(const Value& target, const QString& indent, QStringList& lines);

void dumpEntry(const QString& key, const Value& value, const QString& indent, QStringList& lines)
{
    if (isSecret(key, value)) {
        lines += indent + key + ":***";
    } else if (value.isList() || value.isRecord()) {
        lines += indent + key + ":Array";
        dump(value, indent + '\t', lines);
    } else {
        lines += indent + key + ':' + describe(value);
    }
}

void dump(const Value& target, const QString& indent, QStringList& lines)
{
    for (int i = 0; i < int(target.items().size()); ++i)
        dumpEntry(QString::number(i), target[i], indent, lines);
    for (const Value::Entry& entry : target.entries())
        dumpEntry(entry.key, entry.value, indent, lines);
}

} // namespace

void ObjectUtil::toString(const Value& target)
{
    if (!target.isList() && !target.isRecord())
        return trace(':' + describe(target));

    QStringList lines;
    dump(target, {}, lines);
    if (!lines.isEmpty())
        trace(lines.join('\n')); // at once: a reply may have a thousand lines, and a screen waits for it
}
