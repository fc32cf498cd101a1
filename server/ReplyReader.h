// Evaluates the reply files, which are written in the small language that README.md describes.
//
//     reader.read("cast/clubs/tid={args/tid}/name")
//
// Throws a ServerFault if a path or a file is wrong. The record must not change while the reader exists.
#pragma once

#include "base/SteadyTime.h"
#include "server/ReplyFiles.h"
#include "server/World.h"

#include <functional>

inline constexpr char timeForm[] = "yyyy-MM-dd hh:mm:ss"; // of every time in a reply

class ReplyReader {
public:
    ReplyReader(ReplyFiles& files, const Value& args, const World::Record& record);

    Value read(const QString& path);
    std::optional<Value> find(const QString& path); // nullopt if the path leads nowhere
    QStringList stepsOf(const QString& path);       // with its marks filled in
    Value readStart(const QString& name);           // reads the file of "world/purse", not the record

private:
    using Needs = ReplyFiles::Needs;
    struct Item {
        Value value;
        int number; // from 1
    };

    std::optional<Value> outside(const QString& name) const;
    std::optional<Value> lookOutside(const QString& name);
    std::optional<Value> findInWorld(const QStringList& steps);
    std::optional<Value> findInFiles(const QStringList& steps);
    Value readFile(const QString& path);
    Value readFolder(const QString& name);
    Value makeOnce(const QString& key, const std::function<Value()>& make);

    Value evaluate(const Value& source);
    Value evaluateText(const QString& text);
    Value evaluateMark(const QString& mark);
    Value evaluateRecord(const Value& source);
    Value use(const Value& source);
    Value choose(const Value& list, const Value& source);
    Value shape(const Value& used, const Value& form);
    void setEntries(Value& result, const Value& source);

    ReplyFiles& _files;
    const Value& _args;
    const World::Record& _record;
    QStringList _openPaths; // the files being read, the innermost last
    std::optional<Item> _item;
    Needs _needs; // of the value that is being made
    const QDateTime _now = steadyTime();
};
