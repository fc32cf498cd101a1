#include "runtime/ModuleReader.h"

#include "runtime/Drawing.h"
#include "runtime/Library.h"
#include "runtime/Svg.h"

#include <QFile>
#include <QRegularExpression>
#include <QScopeGuard>

#include <algorithm>
#include <array>
#include <cstring>
#include <string_view>

namespace {

constexpr std::string_view ownPrefix = "game:";
constexpr double defaultTextSize = 24;

bool isOwnAttribute(const pugi::xml_attribute& attribute)
{
    return std::string_view(attribute.name()).starts_with(ownPrefix);
}

bool hasOwnAttributes(const pugi::xml_node& node)
{
    return std::any_of(node.attributes_begin(), node.attributes_end(), isOwnAttribute);
}

bool isSymbol(const pugi::xml_node& node)
{
    return !node.parent().parent().parent(); // the document, <svg>, the symbol
}

double numberIn(const char* text, double otherwise = 0)
{
    return numberOr(numbersIn(text), 0, otherwise); // the unit is always the pixel
}

double opacityOf(const pugi::xml_node& node)
{
    return numberIn(node.attribute("opacity").value(), 1);
}

// Whether an element can be drawn as it is: nothing in it is a part of its own. A fully transparent element is a part,
// since it exists to be touched.
bool isPlainArt(const pugi::xml_node& node)
{
    if (std::strcmp(node.name(), "use") == 0 || std::strcmp(node.name(), "text") == 0)
        return false;
    if (hasOwnAttributes(node) || opacityOf(node) == 0)
        return false;
    return std::all_of(node.begin(), node.end(), isPlainArt);
}

// A group that is only there to hold things together in an editor.
bool isPlainGroup(const pugi::xml_node& node)
{
    return std::strcmp(node.name(), "g") == 0 && !hasOwnAttributes(node) && !isSymbol(node);
}

bool isDrawn(const pugi::xml_node& node)
{
    constexpr std::array<std::string_view, 5> others{"defs", "style", "title", "desc", "metadata"};
    return node.type() == pugi::node_element && std::find(others.begin(), others.end(), node.name()) == others.end();
}

// Whether elements inherit this attribute from the groups around them.
bool isInherited(const pugi::xml_attribute& attribute)
{
    constexpr std::array<std::string_view, 6> kinds{"fill", "stroke", "font", "class", "style", "color"};
    return std::any_of(kinds.begin(), kinds.end(),
        [name = std::string_view(attribute.name())](std::string_view kind) { return name.starts_with(kind); });
}

QByteArray writtenAttribute(const pugi::xml_attribute& attribute)
{
    return ' ' + QByteArray(attribute.name()) + "=\"" + textOf(attribute).toHtmlEscaped().toUtf8() + '"';
}

bool isPlace(const pugi::xml_attribute& attribute)
{
    return std::strcmp(attribute.name(), "transform") == 0 || std::strcmp(attribute.name(), "opacity") == 0;
}

QByteArray writtenWithoutPlace(const pugi::xml_node& node)
{
    pugi::xml_document copy;
    pugi::xml_node element = copy.append_copy(node);
    element.remove_attribute("transform");
    element.remove_attribute("opacity");
    return written(element);
}

// Writes an element with everything that it gets from the groups around it. Place and opacity of a part are left out:
// they belong to the part, not to its art.
QByteArray writtenArt(const pugi::xml_node& node, bool isPart)
{
    QByteArray art = isPart ? writtenWithoutPlace(node) : written(node);
    bool isPlaced = !isPart;
    for (pugi::xml_node group = node.parent(); group.parent().parent(); group = group.parent()) {
        isPlaced = isPlaced && isPlainGroup(group);
        QByteArray attributes;
        for (const pugi::xml_attribute& attribute : group.attributes()) {
            if (isPlace(attribute) ? isPlaced : isInherited(attribute))
                attributes += writtenAttribute(attribute);
        }
        if (!attributes.isEmpty())
            art = "<g" + attributes + '>' + art + "</g>";
    }
    return art;
}

// Whether two parts are shown at the same time.
bool overlap(const SymbolPart& a, const SymbolPart& b, int frameCount)
{
    for (int frame = 1; frame <= frameCount; ++frame) {
        if (a.standsOn(frame) && b.standsOn(frame))
            return true;
    }
    return false;
}

// A key's ease; "stay" holds the part where it is until the next key.
bool readEase(const QString& name, std::optional<Ease>& ease)
{
    static const QHash<QString, std::optional<Ease>> eases{{"linear", Ease::Linear}, {"expoOut", Ease::ExpoOut},
        {"elasticOut", Ease::ElasticOut}, {"backOut", Ease::BackOut}, {"bounceOut", Ease::BounceOut},
        {"sineIn", Ease::SineIn}, {"sineOut", Ease::SineOut}, {"stay", std::nullopt}};
    const auto found = eases.find(name);
    if (found == eases.end())
        return false;
    ease = *found;
    return true;
}

pugi::xml_document parsedFile(const QString& path, const QString& name)
{
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file(path.toStdString().c_str());
    if (!result)
        throw ModuleError(
            name.toStdString() + ": " + result.description() + " at byte " + std::to_string(result.offset));
    return document;
}

} // namespace

ModuleReader::Symbols ModuleReader::read(const QDir& folder)
{
    if (!folder.exists())
        throw ModuleError((folder.dirName() + QLatin1String(": there is no such module")).toStdString());
    const auto forget = qScopeGuard([this] { forgetModule(); });
    for (const QString& name : folder.entryList({"*.css"}, QDir::Files, QDir::Name)) {
        QFile file(folder.filePath(name));
        if (file.open(QIODevice::ReadOnly))
            _styles.add(file.readAll());
    }
    for (const QString& name : folder.entryList({"*.svg"}, QDir::Files, QDir::Name)) {
        const QString shownName = folder.dirName() + QLatin1Char('/') + name;
        addFile(shownName, parsedFile(folder.filePath(name), shownName));
    }
    return readSources();
}

ModuleReader::Symbols ModuleReader::read(const QString& name, pugi::xml_document document)
{
    const auto forget = qScopeGuard([this] { forgetModule(); });
    addFile(name, std::move(document));
    return readSources();
}

ModuleReader::Symbols ModuleReader::readSources()
{
    for (const auto& [name, source] : _sources)
        find(name, source.node);
    return _read;
}

void ModuleReader::forgetModule()
{
    _files.clear();
    _sources.clear();
    _read.clear();
}

void ModuleReader::addFile(const QString& name, pugi::xml_document document)
{
    const std::unique_ptr<File>& file = _files.emplace_back(std::make_unique<File>());
    file->name = name;
    file->document = std::move(document);

    const pugi::xml_node root = file->document.document_element();
    for (const pugi::xml_node& definitions : root.children("defs")) {
        for (const pugi::xml_node& paint : definitions.children())
            file->paints.insert(paint.attribute("id").value(), written(paint));
    }
    if (root.attribute("game:shared").as_bool())
        _paints.insert(file->paints);
    for (const pugi::xml_node& node : root.children()) {
        const QString id = textOf(node.attribute("id"));
        if (!isDrawn(node) || id.isEmpty() || _known.contains(id))
            continue;
        const auto [source, isNew] = _sources.emplace(id, Source{file.get(), node});
        if (!isNew)
            throw ModuleError(
                QString("%1: %2: is defined in %3 too").arg(name, id, source->second.file->name).toStdString());
    }
}

std::shared_ptr<const Symbol> ModuleReader::find(const QString& name, const pugi::xml_node& asker)
{
    if (const auto known = _known.find(name); known != _known.end())
        return *known;
    if (const auto read = _read.find(name); read != _read.end())
        return *read;
    const auto source = _sources.find(name);
    if (source == _sources.end())
        fail(asker, "there is no symbol " + name);
    if (std::exchange(source->second.isBeingRead, true))
        fail(asker, name + " holds itself");
    const File* const asking = std::exchange(_file, source->second.file);
    const std::shared_ptr<const Symbol> symbol = readSymbol(source->second.node);
    _file = asking;
    _read.insert(name, symbol);
    return symbol;
}

std::shared_ptr<const Symbol> ModuleReader::readSymbol(const pugi::xml_node& node)
{
    checkAttributes(node);
    Draft draft;
    Symbol& symbol = draft.symbol;
    if (const pugi::xml_attribute other = node.attribute("game:like"))
        symbol = *find(textOf(other), node);
    symbol.name = textOf(node.attribute("id"));
    symbol.file = _file->name;
    symbol.className = textOf(node.attribute("game:class"));
    if (!symbol.className.isEmpty() && !Library::hasClass(symbol.className))
        fail(node, "there is no class " + symbol.className);
    symbol.frameCount = node.attribute("game:frames").as_int(symbol.frameCount);
    if (const pugi::xml_attribute stops = node.attribute("game:stop")) {
        symbol.stops.clear();
        for (const double frame : numbersIn(stops.value())) {
            if (!(frame >= 1 && frame <= symbol.frameCount)) // also if it is not a number
                fail(node, "stops on a frame that it does not have");
            symbol.stops.push_back(int(frame));
        }
    }
    if (const std::vector<double> n = readNumbers(node, "game:window", 4); !n.empty())
        symbol.window = QRectF(n[0], n[1], n[2], n[3]);
    symbol.sharp |= node.attribute("game:sharp").as_bool();
    if (const pugi::xml_attribute decides = node.attribute("game:decides"))
        symbol.decides = decides.as_bool();
    if (const std::vector<double> n = readNumbers(node, "game:edges", 4); !n.empty())
        draft.edges = QMargins(int(n[0]), int(n[1]), int(n[2]), int(n[3]));

    readContent(node, draft);
    finishArt(draft);
    joinRepeated(node, symbol);
    checkMasks(node, symbol);
    symbol.hasEdges = !draft.edges.isNull();
    if (symbol.hasEdges && !symbol.isOneDrawing())
        fail(node, "only a drawing without parts has game:edges");
    return std::make_shared<const Symbol>(std::move(symbol));
}

void ModuleReader::readContent(const pugi::xml_node& node, Draft& draft)
{
    for (const pugi::xml_node& child : node.children()) {
        if (isDrawn(child))
            readElement(child, draft);
    }
}

void ModuleReader::readElement(const pugi::xml_node& node, Draft& draft)
{
    if (isPlainArt(node)) {
        draft.art += writtenArt(node, false);
        return;
    }
    if (isPlainGroup(node))
        return readContent(node, draft);
    finishArt(draft);
    checkAttributes(node);

    SymbolPart part;
    part.name = textOf(node.attribute("game:part"));
    part.mask = textOf(node.attribute("game:mask"));
    part.frames = readFrames(node);
    QPointF corner(numberIn(node.attribute("x").value()), numberIn(node.attribute("y").value()));
    const QByteArray kind = node.name();
    if (kind == "use") {
        const QString target = textOf(node.attribute("href") ? node.attribute("href") : node.attribute("xlink:href"));
        part.symbol = find(target.section(QLatin1Char('#'), -1), node);
        part.size = QSizeF(numberIn(node.attribute("width").value()), numberIn(node.attribute("height").value()));
    } else if (kind == "text") {
        readText(node, part, corner);
    } else if (kind == "g") {
        part.symbol = readSymbol(node);
        corner = {};
    } else {
        part.art = makeArt(writtenArt(node, true));
        corner = {};
    }

    QTransform place = QTransform::fromTranslate(corner.x(), corner.y()) * transformOf(node);
    double opacity = opacityOf(node);
    for (pugi::xml_node group = node.parent(); isPlainGroup(group); group = group.parent()) {
        place *= transformOf(group);
        opacity *= opacityOf(group);
    }
    part.keys.front().placement = placementOf(place, opacity);
    readKeys(node, part);
    if (part.symbol && node.attribute("game:open").as_bool())
        takeIn(*part.symbol, part, draft.symbol);
    else
        addCopies(node, part, draft.symbol);
}

// Moves `corner` from the point where the text is anchored to the top left corner of its box.
void ModuleReader::readText(const pugi::xml_node& node, SymbolPart& part, QPointF& corner) const
{
    for (const QByteArray& name : QByteArray(node.attribute("class").value()).split(' ')) {
        if (!name.isEmpty() && !_styles.knows(name))
            fail(node, "there is no style " + QString::fromUtf8(name));
    }
    auto text = std::make_shared<SymbolText>();
    TextStyle& style = text->style;
    style.size = numberIn(_styles.value(node, "font-size"), defaultTextSize);
    style.weight = int(numberIn(_styles.value(node, "font-weight"), style.weight));
    if (const QByteArray fill = _styles.value(node, "fill"); !fill.isEmpty())
        style.color = QColor(QString::fromLatin1(fill));
    if (const QByteArray stroke = _styles.value(node, "stroke"); !stroke.isEmpty()) {
        style.outline = QColor(QString::fromLatin1(stroke));
        style.outlineWidth
            = numberIn(_styles.value(node, "stroke-width"), 1) / 2; // the other half lies under the letters
    }
    if (!style.color.isValid())
        fail(node, "a text has one plain colour");
    const QByteArray anchor = _styles.value(node, "text-anchor");
    if (anchor == "middle")
        style.align = TextStyle::Align::Center;
    else if (anchor == "end")
        style.align = TextStyle::Align::Right;
    style.centered = _styles.value(node, "dominant-baseline") == "central";
    style.wrapped = node.attribute("game:wrap").as_bool();
    text->content = QString::fromUtf8(node.text().get());
    text->fixed = node.attribute("game:fixed").as_bool() || part.name.isEmpty();
    text->input = node.attribute("game:input").as_bool();
    text->maxLength = node.attribute("game:max").as_int();
    part.text = text;

    const std::vector<double> size = readNumbers(node, "game:box", 2);
    if (size.empty())
        fail(node, "a text needs game:box=\"width height\"");
    part.size = QSizeF(size[0], size[1]);
    corner -= QPointF(size[0] * TextStyle::share(style.align), style.centered ? size[1] / 2 : 0);
}

// "1 x=0 opacity=0; 10 x=100 opacity=1 ease=backOut; 20 x=0": a key keeps the values that it does not name.
void ModuleReader::readKeys(const pugi::xml_node& node, SymbolPart& part) const
{
    const QStringList steps = textOf(node.attribute("game:keys")).split(QLatin1Char(';'), Qt::SkipEmptyParts);
    if (steps.isEmpty())
        return;
    static const QHash<QString, double Placement::*> members{{"x", &Placement::x}, {"y", &Placement::y},
        {"scaleX", &Placement::scaleX}, {"scaleY", &Placement::scaleY}, {"rotation", &Placement::rotation},
        {"opacity", &Placement::opacity}};
    KeyFrame key = part.keys.front();
    part.keys.clear();
    for (const QString& step : steps) {
        const QStringList words = step.simplified().split(QLatin1Char(' '));
        key.frame = words.first().toInt();
        key.ease = Ease::Linear;
        for (const QString& word : words.mid(1)) {
            const QString name = word.section(QLatin1Char('='), 0, 0);
            const QString value = word.section(QLatin1Char('='), 1);
            if (members.contains(name))
                key.placement.*members[name] = value.toDouble();
            else if (name == QLatin1String("scale"))
                key.placement.scaleX = key.placement.scaleY = value.toDouble();
            else if (name != QLatin1String("ease") || !readEase(value, key.ease))
                fail(node, "does not understand the key " + word);
        }
        part.keys.push_back(key);
    }
}

// game:copies="8" game:step="0 66" makes name1 to name8, each a step further; of "name0" it makes name0 to name7.
void ModuleReader::addCopies(const pugi::xml_node& node, const SymbolPart& part, Symbol& symbol) const
{
    const int copies = node.attribute("game:copies").as_int();
    if (copies == 0)
        return symbol.parts.push_back(part);
    const std::vector<double> step = readNumbers(node, "game:step", 2);
    const bool fromZero = part.name.endsWith(QLatin1Char('0'));
    for (int i = 0; i < copies; ++i) {
        SymbolPart& copy = symbol.parts.emplace_back(part);
        copy.name = fromZero ? part.name.chopped(1) + QString::number(i) : part.name + QString::number(i + 1);
        for (KeyFrame& key : copy.keys) {
            key.placement.x += i * numberOr(step, 0, 0);
            key.placement.y += i * numberOr(step, 1, 0);
        }
    }
}

// Adds the parts of another symbol to this one, moved, turned and scaled as the other would have been.
void ModuleReader::takeIn(const Symbol& other, const SymbolPart& place, Symbol& symbol) const
{
    const Placement& outer = place.keys.front().placement;
    for (SymbolPart part : other.parts) {
        for (KeyFrame& key : part.keys) {
            key.placement = placementOf(key.placement.matrix() * outer.matrix(), key.placement.opacity * outer.opacity);
        }
        if (part.frames.empty())
            part.frames = place.frames;
        symbol.parts.push_back(std::move(part));
    }
    symbol.frameCount = std::max(symbol.frameCount, other.frameCount);
}

void ModuleReader::finishArt(Draft& draft) const
{
    if (draft.art.isEmpty())
        return;
    SymbolPart part;
    part.art = makeArt(std::exchange(draft.art, {}), draft.edges);
    draft.symbol.parts.push_back(std::move(part));
}

// Parts with the same name are one part, with another z-order on other frames.
void ModuleReader::joinRepeated(const pugi::xml_node& node, Symbol& symbol) const
{
    for (size_t i = 0; i < symbol.parts.size(); ++i) {
        SymbolPart& part = symbol.parts[i];
        part.again.reset();
        for (size_t earlier = 0; earlier < i && !part.name.isEmpty(); ++earlier) {
            if (symbol.parts[earlier].name != part.name)
                continue;
            if (overlap(symbol.parts[earlier], part, symbol.frameCount))
                fail(node, "there are two parts " + part.name);
            part.again = symbol.parts[earlier].again.value_or(earlier);
        }
    }
}

void ModuleReader::checkMasks(const pugi::xml_node& node, const Symbol& symbol) const
{
    for (const SymbolPart& part : symbol.parts) {
        const auto isMask = [&](const SymbolPart& other) { return other.name == part.mask; };
        if (!part.mask.isEmpty() && std::none_of(symbol.parts.begin(), symbol.parts.end(), isMask))
            fail(node, "there is no part " + part.mask);
    }
}

// A document of its own, with just the gradients and styles that these elements name.
std::shared_ptr<const Art> ModuleReader::makeArt(const QByteArray& elements, QMargins edges) const
{
    const QByteArray styles = _styles.rulesFor(elements);
    Texts paints;
    addPaints(elements, paints);
    addPaints(styles, paints);
    // Any size will do: without one, Qt would measure every shape.
    QByteArray svg = "<svg width=\"1\" height=\"1\" xmlns=\"http://www.w3.org/2000/svg\" "
                     "xmlns:xlink=\"http://www.w3.org/1999/xlink\"><defs>";
    for (const QByteArray& paint : std::as_const(paints))
        svg += paint;
    svg += "</defs>";
    if (!styles.isEmpty())
        svg += "<style>" + styles + "</style>";
    svg += "<g id=\"art\">" + elements + "</g></svg>";
    svg.squeeze(); // it is kept for good
    return std::make_shared<Art>(std::move(svg), edges);
}

// Every definition that the text refers to as "#id", and what those refer to in turn.
void ModuleReader::addPaints(const QByteArray& text, Texts& found) const
{
    for (qsizetype start = text.indexOf('#'); start >= 0; start = text.indexOf('#', start + 1)) {
        qsizetype end = start + 1;
        while (end < text.size() && !std::strchr("\"') ;", text[end]))
            ++end;
        const QByteArray id = text.mid(start + 1, end - start - 1);
        const QByteArray paint = _file->paints.value(id, _paints.value(id));
        if (paint.isEmpty() || found.contains(id))
            continue;
        found.insert(id, paint);
        addPaints(paint, found);
    }
}

// "1-9 20-"
std::vector<FrameRange> ModuleReader::readFrames(const pugi::xml_node& node) const
{
    static const QRegularExpression form("^(\\d+)(-(\\d*))?$");
    std::vector<FrameRange> frames;
    for (const QString& text : textOf(node.attribute("game:on")).split(QLatin1Char(' '), Qt::SkipEmptyParts)) {
        const QRegularExpressionMatch range = form.match(text);
        if (!range.hasMatch())
            fail(node, "does not understand the frames " + text);
        const int first = range.captured(1).toInt();
        const bool isOpen = range.capturedLength(2) == 1;
        frames.push_back({first, isOpen ? FrameRange().last : std::max(first, range.captured(3).toInt())});
    }
    return frames;
}

// Empty if the element has no such attribute.
std::vector<double> ModuleReader::readNumbers(const pugi::xml_node& node, const char* attribute, size_t count) const
{
    const std::vector<double> numbers = numbersIn(node.attribute(attribute).value());
    if (node.attribute(attribute) && numbers.size() != count)
        fail(node, QString("%1 takes %2 numbers").arg(QString::fromLatin1(attribute)).arg(count));
    return numbers;
}

void ModuleReader::checkAttributes(const pugi::xml_node& node) const
{
    constexpr std::string_view known[] = {"box", "class", "copies", "decides", "edges", "frames", "input", "keys",
        "like", "mask", "max", "fixed", "on", "open", "part", "sharp", "step", "stop", "window", "wrap"};
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        if (!isOwnAttribute(attribute))
            continue;
        const std::string_view name = std::string_view(attribute.name()).substr(ownPrefix.size());
        if (std::ranges::find(known, name) == std::end(known))
            fail(node, "there is no " + QString::fromUtf8(attribute.name()));
    }
}

void ModuleReader::fail(const pugi::xml_node& node, const QString& fault) const
{
    pugi::xml_node symbol = node;
    while (!isSymbol(symbol))
        symbol = symbol.parent();
    QString place = _file->name + QLatin1String(": ") + textOf(symbol.attribute("id"));
    if (symbol != node)
        place += QLatin1String(": <") + QString::fromUtf8(node.name()) + QLatin1String("> ")
            + textOf(node.attribute("game:part"));
    throw ModuleError((place.trimmed() + QLatin1String(": ") + fault).toStdString());
}
