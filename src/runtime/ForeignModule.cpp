#include "runtime/ForeignModule.h"

#include "runtime/Drawing.h"
#include "runtime/Library.h"
#include "runtime/ModuleReader.h"
#include "runtime/PaintingWork.h"
#include "runtime/Svg.h"

#include <cmath>

namespace {

constexpr qsizetype mostBytes = 512 * 1024;
constexpr int mostSymbols = 100;
constexpr int mostDepth = 16;   // of elements, and of clips
constexpr int mostParts = 2000; // elements of the file, and parts on the display
constexpr int mostFrames = 9000;
constexpr double longestSide = 2400; // of one drawing, in units
constexpr double mostArea = 12e6;    // of all drawings, as often and as large as they are shown
constexpr double mostScale = 8;
constexpr double farthest = 1e5; // units from an origin, or degrees

constexpr PaintingWork mostWork{.area = 100e6, .length = 1.5e6}; // five times that of the richest land

// The reader repeats a group's attributes for each shape in it, and a gradient for each drawing that names it.
constexpr qsizetype mostAttributeBytes = 600; // of one element, beside a shape's outline
constexpr qsizetype mostGradientBytes = 16 * 1024;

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

bool isOutline(const QByteArray& element, const QByteArray& attribute)
{
    return element == "path" ? attribute == "d" : element.startsWith("poly") && attribute == "points";
}

// Whether an attribute is allowed. Styles, filters, masks and dashes are not: a few letters of them can ask for any
// amount of work.
bool mayHave(const QByteArray& attribute)
{
    static const QByteArrayList known = QByteArray(
        "game:frames game:keys game:on game:stop id href xlink:href version viewBox overflow transform opacity "
        "x y width height cx cy r rx ry x1 y1 x2 y2 d points fill fill-opacity fill-rule stroke stroke-opacity "
        "stroke-width stroke-linecap stroke-linejoin stroke-miterlimit fx fy gradientUnits gradientTransform "
        "spreadMethod offset stop-color stop-opacity xmlns xmlns:game xmlns:xlink")
                                            .split(' ');
    return known.contains(attribute);
}

void checkAttributes(const pugi::xml_node& node)
{
    const QByteArray element = node.name();
    qsizetype bytes = 0;
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        const QByteArray name = attribute.name();
        const QByteArray value = attribute.value();
        bytes += name.size() + (isOutline(element, name) ? 0 : value.size());
        require(bytes <= mostAttributeBytes, "is too large");
        require(mayHave(name), "asks for more than shapes and timelines");
        require(name != "id" || !Library::hasClass(QString::fromUtf8(value)), "names a class");
        require(!name.endsWith("href") || (element == "use" && value.startsWith('#')), "reaches beyond its file");
        require(value.count("url(") == value.count("url(#"), "reaches beyond its file");
        require(name != "game:frames" || (attribute.as_int() >= 1 && attribute.as_int() <= mostFrames), "is too long");
    }
}

// Returns the number of elements, this one included.
int checkElement(const pugi::xml_node& element, int depth)
{
    require(depth <= mostDepth, "is nested too deeply");
    checkAttributes(element);
    int count = 1;
    for (const pugi::xml_node& child : element.children()) {
        require(mayHold(element.name(), child.name()), "holds more than shapes");
        count += checkElement(child, depth + 1);
    }
    return count;
}

void checkFile(const pugi::xml_node& root)
{
    require(std::distance(root.begin(), root.end()) <= mostSymbols, "has too many symbols");
    require(checkElement(root, 0) <= mostParts, "has too many parts");
    qsizetype bytes = 0;
    for (const pugi::xml_node& gradients : root.children("defs"))
        bytes += written(gradients).size();
    require(bytes <= mostGradientBytes, "has too many gradients");
}

void checkNumbers(std::initializer_list<double> numbers)
{
    for (const double number : numbers)
        require(std::abs(number) <= farthest, "has a number out of range"); // NaN fails too
}

double largestScale(const SymbolPart& part)
{
    double scale = 1; // art that is shown smaller is drawn at its full size first
    for (const KeyFrame& key : part.keys) {
        const Placement& place = key.placement;
        checkNumbers({double(key.frame), place.x, place.y, place.scaleX, place.scaleY, place.rotation, place.opacity});
        scale = std::max({scale, std::abs(place.scaleX), std::abs(place.scaleY)});
    }
    return scale;
}

// The scale at which art is painted. Art that is shown a little larger may be drawn twice as fine: see
// Canvas::pictureScale.
double drawnScale(double shownScale)
{
    return shownScale > 1 ? std::max(shownScale, 2.0) : 1;
}

// Adds up what a symbol shows, including the symbols that it uses, and checks it against the limits.
class Weight {
public:
    void add(const Symbol& symbol, int depth, double outerScale)
    {
        require(depth <= mostDepth, "is nested too deeply");
        for (const SymbolPart& part : symbol.parts) {
            require(++_parts <= mostParts, "has too many parts");
            const double scale = outerScale * largestScale(part);
            require(scale <= mostScale, "is too large");
            if (part.symbol)
                add(*part.symbol, depth + 1, scale);
            else
                add(*part.art, drawnScale(scale));
        }
    }

private:
    void add(const Art& art, double scale)
    {
        const QRectF& bounds = art.bounds();
        checkNumbers({bounds.x(), bounds.y()});
        _area += bounds.width() * bounds.height() * scale * scale;
        require(bounds.width() <= longestSide && bounds.height() <= longestSide && _area <= mostArea, "is too large");

        const PaintingWork work = paintingWorkOf(art);
        _work.area += work.area * scale * scale;
        _work.length += work.length * scale;
        require(_work.area <= mostWork.area && _work.length <= mostWork.length, "takes too long to paint");
    }

    int _parts = 0;
    double _area = 0;
    PaintingWork _work;
};

} // namespace

Ref<Clip> buildForeignModule(const QByteArray& svg)
{
    require(svg.size() <= mostBytes, "is too large");
    pugi::xml_document document;
    require(document.load_buffer(svg.constData(), size_t(svg.size())), "is no XML");
    checkFile(document.document_element());

    const ModuleReader::Symbols nothingKnown;
    SymbolPart main;
    main.name = "Main";
    main.symbol = ModuleReader(nothingKnown).read("module", std::move(document)).value(main.name);
    require(main.symbol != nullptr, "has no symbol Main");
    Weight().add(*main.symbol, 0, 1);
    return static_cast<Clip*>(Library::makePart(main).get());
}
