// Holds the symbols of all loaded scene modules, and makes clips from them.
//
//     auto panel = create<RulesPanel>();          // the symbol of the class
//     auto stars = create("PracticeEffect20");    // a clip by name; none if there is no such symbol
//     auto board = create<CommentBoard>("AllstarYellBoard");
#pragma once

#include "runtime/Clip.h"
#include "runtime/Symbol.h"

#include <QDir>
#include <QHash>

#include <stdexcept>
#include <typeindex>

// Thrown for a scene module that cannot be used, with the file and the place in it.
class ModuleError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class ModuleReader;
struct ModuleShelf;

class Library {
public:
    Library();
    ~Library();

    // Reads every file of a module's folder. Symbols that are known already keep their first definition. Throws
    // ModuleError when a file cannot be read or a symbol lacks what its class asks for; the module is not loaded then.
    void load(const QDir& folder);

    // For a program that starts the game many times: libraries that share a shelf read each module only once.
    static std::shared_ptr<ModuleShelf> makeShelf();
    void useShelf(std::shared_ptr<ModuleShelf> shelf) { _shelf = std::move(shelf); }

    QStringList symbols() const;                                     // names of all, sorted
    bool isFrom(const QString& symbol, const QString& module) const; // whether that module's folder defined it
    QString fileOf(const QString& symbol) const; // "Common/ball.svg"; empty when there is no such symbol
    bool isPicture(const QString& symbol) const; // neither it nor anything in it has a class

    Ref<Clip> create(const QString& name) const;
    static Ref<DisplayObject> makePart(const SymbolPart& part);

    static std::shared_ptr<const Symbol> takeSymbolUnderConstruction();
    static bool hasClass(const QString& name);
    static void registerClass(std::type_index type, const char* name, Ref<Clip> (*make)());
    static QString symbolOf(std::type_index type);

private:
    void tryClasses(const std::shared_ptr<const Symbol>& symbol) const;

    QHash<QString, std::shared_ptr<const Symbol>> _symbols;
    std::unique_ptr<ModuleReader> _reader;
    std::shared_ptr<ModuleShelf> _shelf;
};

// Registers a class under the name of its symbol.
template <class T>
struct SymbolClass {
    explicit SymbolClass(const char* name)
    {
        Library::registerClass(typeid(T), name, []() -> Ref<Clip> { return make<T>(); });
    }
};

Ref<Clip> create(const QString& name);

template <class T>
Ref<T> create(const QString& name)
{
    return dynamic_cast<T*>(create(name).get());
}

template <class T>
Ref<T> create() // throws when its module is not loaded
{
    const QString name = Library::symbolOf(typeid(T));
    const Ref<T> object = create<T>(name);
    if (!object)
        throw std::runtime_error("there is no symbol " + name.toStdString() + " yet");
    return object;
}
