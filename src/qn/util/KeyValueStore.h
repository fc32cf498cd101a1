// A small named store on the device: a picture, the time of a request, a code.
//
//     const Ref<KeyValueStore> store = KeyValueStore::open("adminBoard");
//     store->data.set("time", now);
//     store->flush();
//
// All holders of a name share its data. Changes are written to the device at the latest when the last holder releases
// the store. The stores are files in one folder, each written whole or not at all; a damaged one counts as missing.
#pragma once

#include "base/Object.h"
#include "base/Value.h"
#include "platform/Folder.h"

#include <memory>

class KeyValueStore : public Object {
public:
    static Ref<KeyValueStore> open(const QString& name);

    // A store that is read without copying its bytes: those in `data` are valid while a copy of the view exists.
    struct View {
        Value data = Value::record();
        std::shared_ptr<const void> memory; // holds the bytes; null if `data` owns them
    };
    static View view(const QString& name);
    static bool write(const QString& name, const View& view); // false if it fails

    // Whether the device holds any store other than `besides`.
    static bool anyStored(const QString& besides = {});

    // Empties every store but one, open ones too. False if a file could not be deleted.
    static bool deleteAllBut(const QString& name);

    // Deletes only what can be fetched again: pictures and boards.
    static void deletePictures(FileDeletion deletion);

    // Sets the size of the memory cache. The default of 8 MB suits one game; a program that opens many can spare more.
    static void keepInMemory(qsizetype bytes);

    ~KeyValueStore() override;

    Value data; // a record

    // Writes the data to the device now. False if it fails.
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
