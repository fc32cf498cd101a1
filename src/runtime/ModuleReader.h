// Reads the drawings of a scene module: SVG files whose groups are symbols. docs/scene-modules.md describes the format.
#pragma once

#include "runtime/StyleSheet.h"
#include "runtime/Symbol.h"

#include <QDir>
#include <QHash>

#include <pugixml.hpp>

#include <map>

class ModuleReader {
public:
    using Symbols = QHash<QString, std::shared_ptr<const Symbol>>;
    using Texts = QHash<QByteArray, QByteArray>;

    explicit ModuleReader(const Symbols& known) : _known(known) {}

    // Returns the module's symbols that were not defined before. Its shared gradients and style classes are remembered
    // for the modules that are read later.
    Symbols read(const QDir& folder);
    Symbols read(const QString& name, pugi::xml_document document); // a module of one file

private:
    struct File {
        QString name;
        pugi::xml_document document;
        Texts paints;
    };
    struct Source { // where a symbol is defined
        const File* file = nullptr;
        pugi::xml_node node;
        bool isBeingRead = false;
    };
    struct Draft {
        Symbol symbol;
        QMargins edges;
        QByteArray art; // neighbouring elements that will become one drawing
    };

    void addFile(const QString& name, pugi::xml_document document);
    Symbols readSources();
    void forgetModule();
    std::shared_ptr<const Symbol> find(const QString& name, const pugi::xml_node& asker);
    std::shared_ptr<const Symbol> readSymbol(const pugi::xml_node& node);
    void readContent(const pugi::xml_node& node, Draft& draft);
    void readElement(const pugi::xml_node& node, Draft& draft);
    void readText(const pugi::xml_node& node, SymbolPart& part, QPointF& corner) const;
    void readKeys(const pugi::xml_node& node, SymbolPart& part) const;
    void addCopies(const pugi::xml_node& node, const SymbolPart& part, Symbol& symbol) const;
    void takeIn(const Symbol& other, const SymbolPart& place, Symbol& symbol) const;
    void finishArt(Draft& draft) const;
    void joinRepeated(const pugi::xml_node& node, Symbol& symbol) const;
    void checkMasks(const pugi::xml_node& node, const Symbol& symbol) const;
    std::shared_ptr<const Art> makeArt(const QByteArray& elements, QMargins edges = {}) const;
    void addPaints(const QByteArray& text, Texts& found) const;
    std::vector<FrameRange> readFrames(const pugi::xml_node& node) const;
    std::vector<double> readNumbers(const pugi::xml_node& node, const char* attribute, size_t count) const;
    void checkAttributes(const pugi::xml_node& node) const;
    [[noreturn]] void fail(const pugi::xml_node& node, const QString& fault) const;

    const Symbols& _known;
    Texts _paints; // by id, as they are written
    StyleSheet _styles;

    // Of the module being read.
    std::vector<std::unique_ptr<File>> _files;
    std::map<QString, Source> _sources;
    Symbols _read;
    const File* _file = nullptr; // of the symbol being read
};
