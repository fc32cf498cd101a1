// A small named store on the device: a picture, the time of a request, a code.
//
//     const Ref<KeyValueStore> store = KeyValueStore::open("adminBoard");
//     store->data.set("time", now);
//     store->flush();
//
// Whoever opens a name sees the same data. What changed is written to the device at the latest when the last holder
// lets go. All stores are files of one folder, each of them written whole or not at all; a damaged one counts as
// missing.
#pragma once

#include "base/Object.h"
#include "base/Value.h"
#include "platform/Folder.h"

#include <memory>

class KeyValueStore : public Object {
public:
    static Ref<KeyValueStore> open(const QString& name);

    // What the device holds under a name, to be looked at without a copy: bytes in the data last as long as a view.
    struct View {
        Value data = Value::record();
        std::shared_ptr<const void> memory; // in which they lie, unless a store has written them
    };
    static View view(const QString& name);
    static bool write(const QString& name, const View& view); // false when it can't be

    // Whether the device holds anything, besides this store.
    static bool anyStored(const QString& besides = {});

    // Empties every store but one, also those that are held. False when the device did not let it happen.
    static bool deleteAllBut(const QString& name);

    // Only what can be fetched again goes: pictures and boards.
    static void deletePictures(FileDeletion deletion);

    // How much of what was read last stays in memory: 8 MB, unless a program that opens many games has more to spare.
    static void keepInMemory(qsizetype bytes);

    ~KeyValueStore() override;

    Value data; // a record

    // Writes the data to the device now. False when it can't be written.
    bool flush();
    void clear();

private:
    static QString fileOf(const QString& name);
    static QDir folder();
    static QFileInfoList filesBut(const QString& name);

    explicit KeyValueStore(const QString& file);
    template <class T, class... Args>
    friend Ref<T> make(Args&&... args);

    void forget();

    QString _file;
    Value _written; // what the device holds
};
