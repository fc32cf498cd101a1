#include "qn/util/ObjectUtil.h"

#include "base/Trace.h"

#include <QSet>

namespace {

// Whether this value would let a reader of the log take over an account or a purchase.
bool isSecret(const QString& key, const Value& value)
{
    static const QSet<QString> secrets{"session_id", "receipt", "code", "signature", "signedData"};
    if (key == "pass") // a player's passing is a number, the password of a handover is not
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
        trace(lines.join('\n')); // in one call, which is quicker: a reply may have a thousand lines
}
