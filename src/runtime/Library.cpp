#include "runtime/Library.h"

#include "runtime/Drawing.h"
#include "runtime/ModuleReader.h"
#include "runtime/Runtime.h"

namespace {

using Maker = Ref<Clip> (*)();

// Filled before main(), by each SymbolClass.
struct Classes {
    QHash<std::type_index, QString> symbols;
    QHash<QString, Maker> makers; // by symbol

    static Classes& all()
    {
        static Classes classes;
        return classes;
    }
};

// Clip's constructor asks for its symbol here, so that classes need no constructor of their own.
std::shared_ptr<const Symbol> underConstruction;

// None if the symbol becomes a plain clip.
Maker makerOf(const Symbol& symbol)
{
    return Classes::all().makers.value(symbol.className.isEmpty() ? symbol.name : symbol.className);
}

bool holdsAClass(const Symbol& symbol)
{
    const auto holdsOne = [](const SymbolPart& part) { return part.symbol && holdsAClass(*part.symbol); };
    return makerOf(symbol) || std::any_of(symbol.parts.begin(), symbol.parts.end(), holdsOne);
}

Ref<Clip> makeClip(const std::shared_ptr<const Symbol>& symbol)
{
    const Maker maker = makerOf(*symbol);
    underConstruction = symbol;
    return maker ? maker() : make<Clip>();
}

Ref<TextField> makeText(const SymbolText& text, QSizeF size)
{
    const Ref<TextField> field = make<TextField>(text.style, QRectF(QPointF(), size));
    field->setInput(text.input);
    field->setMaxLength(text.maxLength);
    field->setText(text.content);
    if (!text.fixed)
        field->markAsSample();
    return field;
}

Ref<DisplayObject> makePlaced(const SymbolPart& part)
{
    const Symbol& symbol = *part.symbol;
    const bool isDrawing = part.name.isEmpty() && symbol.isOneDrawing() && !makerOf(symbol);
    const Ref<DisplayObject> object = isDrawing ? Ref<DisplayObject>(make<Drawing>(symbol.parts.front().art))
                                                : Ref<DisplayObject>(makeClip(part.symbol));
    if (symbol.hasEdges && !part.size.isEmpty()) {
        DisplayObject* const drawing = isDrawing ? object.get() : static_cast<Clip&>(*object).childAt(0);
        static_cast<Drawing*>(drawing)->stretch(part.size);
    }
    return object;
}

} // namespace

struct ModuleShelf {
    ModuleReader::Symbols symbols;
    ModuleReader reader{symbols};
    QHash<QString, ModuleReader::Symbols> modules; // by folder
};

Library::Library() : _reader(std::make_unique<ModuleReader>(_symbols)) {}

Library::~Library() = default;

void Library::load(const QDir& folder)
{
    if (_shelf && _shelf->modules.contains(folder.path()))
        return _symbols.insert(_shelf->modules[folder.path()]);
    const ModuleReader::Symbols added = (_shelf ? _shelf->reader : *_reader).read(folder);
    _symbols.insert(added);
    try {
        for (const std::shared_ptr<const Symbol>& symbol : added)
            tryClasses(symbol);
    } catch (const std::exception& error) {
        for (auto symbol = added.keyBegin(); symbol != added.keyEnd(); ++symbol)
            _symbols.remove(*symbol);
        throw ModuleError(error.what());
    }
    if (_shelf) {
        _shelf->symbols.insert(added);
        _shelf->modules.insert(folder.path(), added);
    }
}

std::shared_ptr<ModuleShelf> Library::makeShelf()
{
    return std::make_shared<ModuleShelf>();
}

// Makes an object of each class that this symbol or a group in it has: its constructor throws if a part is missing.
void Library::tryClasses(const std::shared_ptr<const Symbol>& symbol) const
{
    if (makerOf(*symbol)) {
        makeClip(symbol);
        return;
    }
    for (const SymbolPart& part : symbol->parts) {
        if (part.symbol && _symbols.value(part.symbol->name) != part.symbol)
            tryClasses(part.symbol);
    }
}

bool Library::hasClass(const QString& name)
{
    return Classes::all().makers.contains(name);
}

QStringList Library::symbols() const
{
    QStringList names = _symbols.keys();
    names.sort();
    return names;
}

bool Library::isFrom(const QString& symbol, const QString& module) const
{
    return fileOf(symbol).startsWith(module + QLatin1Char('/'));
}

QString Library::fileOf(const QString& symbol) const
{
    const auto found = _symbols.find(symbol);
    return found == _symbols.end() ? QString() : (*found)->file;
}

bool Library::isPicture(const QString& symbol) const
{
    const auto found = _symbols.find(symbol);
    return found != _symbols.end() && !holdsAClass(**found);
}

Ref<Clip> Library::create(const QString& name) const
{
    const auto found = _symbols.find(name);
    return found == _symbols.end() ? nullptr : makeClip(*found);
}

Ref<DisplayObject> Library::makePart(const SymbolPart& part)
{
    const Ref<DisplayObject> object = part.text ? Ref<DisplayObject>(makeText(*part.text, part.size))
        : part.art                              ? Ref<DisplayObject>(make<Drawing>(part.art))
                                                : makePlaced(part);
    object->setName(part.name);
    return object;
}

std::shared_ptr<const Symbol> Library::takeSymbolUnderConstruction()
{
    return std::exchange(underConstruction, nullptr);
}

void Library::registerClass(std::type_index type, const char* name, Ref<Clip> (*make)())
{
    Classes::all().symbols.insert(type, QString::fromLatin1(name));
    Classes::all().makers.insert(QString::fromLatin1(name), make);
}

QString Library::symbolOf(std::type_index type)
{
    return Classes::all().symbols.value(type);
}

Ref<Clip> create(const QString& name)
{
    return Runtime::instance().library.create(name);
}
