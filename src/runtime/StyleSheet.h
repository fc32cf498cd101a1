// The style classes of scene modules, read as a browser reads them: what an element says itself rules over the groups
// around it, its style over its classes, and of two classes the one that is written later.
#pragma once

#include <QByteArray>
#include <QHash>

#include <pugixml.hpp>

class StyleSheet {
public:
    void add(const QByteArray& css);

    bool knows(const QByteArray& className) const { return _classes.contains(className); }

    // "fill" or the like for an element; empty when nobody says.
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
