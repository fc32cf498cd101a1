#include "runtime/StyleSheet.h"

#include <QRegularExpression>

#include <map>

void StyleSheet::add(const QByteArray& css)
{
    static const QRegularExpression rule("\\.([\\w-]+)\\s*\\{([^}]*)\\}");
    const QString text = QString::fromUtf8(css);
    for (const QRegularExpressionMatch& match : rule.globalMatch(text))
        _classes.insert(match.captured(1).toUtf8(), {int(_classes.size()), read(match.captured(2).toUtf8())});
}

QByteArray StyleSheet::value(const pugi::xml_node& element, const char* property) const
{
    QByteArray found;
    for (pugi::xml_node node = element; found.isEmpty() && node; node = node.parent()) {
        if (const pugi::xml_attribute style = node.attribute("style"))
            found = read(style.value()).value(property);
        if (const pugi::xml_attribute names = node.attribute("class"); names && found.isEmpty())
            found = valueOfClasses(names.value(), property);
        if (found.isEmpty())
            found = node.attribute(property).value();
    }
    return found;
}

QByteArray StyleSheet::rulesFor(const QByteArray& svg) const
{
    if (!svg.contains("class="))
        return {};
    std::map<int, QByteArray> rules;
    for (auto named = _classes.begin(); named != _classes.end(); ++named) {
        if (!svg.contains(named.key()))
            continue;
        QByteArray& rule = rules[named->order];
        rule = '.' + named.key() + '{';
        for (auto declaration = named->declarations.begin(); declaration != named->declarations.end(); ++declaration)
            rule += declaration.key() + ':' + declaration.value() + ';';
        rule += '}';
    }
    QByteArray all;
    for (const auto& [order, rule] : rules)
        all += rule;
    return all;
}

// "fill: #fff; stroke-width: 5"
StyleSheet::Declarations StyleSheet::read(const QByteArray& text)
{
    Declarations declarations;
    for (const QByteArray& declaration : text.split(';')) {
        if (const qsizetype colon = declaration.indexOf(':'); colon > 0)
            declarations.insert(declaration.left(colon).trimmed(), declaration.mid(colon + 1).trimmed());
    }
    return declarations;
}

QByteArray StyleSheet::valueOfClasses(const QByteArray& names, const char* property) const
{
    QByteArray found;
    int foundOrder = -1;
    for (const QByteArray& name : names.split(' ')) {
        const auto named = _classes.find(name);
        if (named == _classes.end() || named->order < foundOrder || !named->declarations.contains(property))
            continue;
        found = named->declarations[property];
        foundOrder = named->order;
    }
    return found;
}
