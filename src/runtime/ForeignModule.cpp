#include "runtime/ForeignModule.h"

#include "runtime/Drawing.h"
#include "runtime/Library.h"
#include "runtime/ModuleReader.h"

#include <QSet>

namespace {

constexpr qsizetype mostBytes = 512 * 1024;
constexpr int mostSymbols = 100;
constexpr int mostDepth = 16; // of elements, and of clips
constexpr int mostParts = 2000;
constexpr int mostFrames = 9000;
constexpr double longestSide = 2400; // of one drawing, in units
constexpr double mostArea = 12e6;    // of all drawings

void require(bool holds, const char* fault)
{
    if (!holds)
        throw ModuleError(fault);
}

bool mayHold(const QByteArray& parent, const QByteArray& child)
{
    static const QByteArrayList drawn{"g", "use", "path", "rect", "circle", "ellipse", "line", "polyline", "polygon"};
    if (parent == "svg")
        return child == "defs" || child == "symbol" || child == "g";
    if (parent == "defs")
        return child == "linearGradient" || child == "radialGradient";
    if (parent.endsWith("Gradient"))
        return child == "stop";
    return (parent == "g" || parent == "symbol") && drawn.contains(child);
}

void checkAttribute(const QByteArray& element, const pugi::xml_attribute& attribute)
{
    static const QByteArrayList timeline{"game:frames", "game:keys", "game:on", "game:stop"};
    const QByteArray name = attribute.name();
    const QByteArray value = attribute.value();
    require(!name.startsWith("game:") || timeline.contains(name), "asks for more than a timeline");
    require(name != "id" || !Library::hasClass(QString::fromUtf8(value)), "names a class");
    require(!name.endsWith("href") || (element == "use" && value.startsWith('#')), "reaches beyond its file");
    require(value.count("url(") == value.count("url(#"), "reaches beyond its file");
    require(name != "game:frames" || (attribute.as_int() >= 1 && attribute.as_int() <= mostFrames), "is too long");
}

void checkElement(const pugi::xml_node& element, int depth)
{
    require(depth <= mostDepth, "is nested too deeply");
    for (const pugi::xml_attribute& attribute : element.attributes())
        checkAttribute(element.name(), attribute);
    for (const pugi::xml_node& child : element.children()) {
        require(mayHold(element.name(), child.name()), "holds more than shapes");
        checkElement(child, depth + 1);
    }
}

// What a symbol comes to once all that it uses is in its place.
class Weight {
public:
    void add(const Symbol& symbol, int depth)
    {
        require(depth <= mostDepth, "is nested too deeply");
        for (const SymbolPart& part : symbol.parts) {
            require(++_parts <= mostParts, "has too many parts");
            if (part.symbol)
                add(*part.symbol, depth + 1);
            else if (!_seen.contains(part.art.get()))
                add(*part.art);
        }
    }

private:
    void add(const Art& art)
    {
        _seen.insert(&art);
        const QRectF& bounds = art.bounds();
        _area += bounds.width() * bounds.height();
        require(bounds.width() <= longestSide && bounds.height() <= longestSide && _area <= mostArea, "is too large");
    }

    QSet<const Art*> _seen;
    int _parts = 0;
    double _area = 0;
};

} // namespace

Ref<Clip> buildForeignModule(const QByteArray& svg)
{
    require(svg.size() <= mostBytes, "is too large");
    pugi::xml_document document;
    require(document.load_buffer(svg.constData(), size_t(svg.size())), "is no XML");
    const pugi::xml_node root = document.document_element();
    require(std::distance(root.begin(), root.end()) <= mostSymbols, "has too many symbols");
    checkElement(root, 0);

    const ModuleReader::Symbols nothingKnown;
    SymbolPart main;
    main.name = "Main";
    main.symbol = ModuleReader(nothingKnown).read("module", std::move(document)).value(main.name);
    require(main.symbol != nullptr, "has no symbol Main");
    Weight().add(*main.symbol, 0);
    return static_cast<Clip*>(Library::makePart(main).get());
}
