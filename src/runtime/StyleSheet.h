// The style classes of scene modules, with the precedence that browsers use: an element goes before the groups around
// it, its style before its classes, and the class defined later before the earlier one.
#pragma once

#include <QByteArray>
#include <QHash>

#include <pugixml.hpp>

class StyleSheet {
public:
    void add(const QByteArray& css);

    bool knows(const QByteArray& className) const { return _classes.contains(className); }

    // Empty if the property is not set.
    QByteArray value(const pugi::xml_node& element, const char* property) const;

    // The rules of all classes that this piece of SVG names.
    QByteArray rulesFor(const QByteArray& svg) const;

private:
    using Declarations = QHash<QByteArray, QByteArray>;
    struct Class {
        int order;
        Declarations declarations;
    };

    static Declarations read(const QByteArray& text);
    QByteArray valueOfClasses(const QByteArray& names, const char* property) const;

    QHash<QByteArray, Class> _classes;
};
