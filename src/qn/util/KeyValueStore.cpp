#include "qn/util/KeyValueStore.h"

#include "amf/Amf3.h"
#include "base/Trace.h"
#include "platform/Folder.h"
#include "platform/Platform.h"

#include <QCache>
#include <QCryptographicHash>
#include <QDataStream>

#include <filesystem>
#include <numeric>

#include <unistd.h>
#include <zlib.h>

// A file holds a checksum, the record in AMF3, and after it the contents of those entries that are bytes: a picture is
// read straight into its place.
namespace {

constexpr qint64 leastRememberedBytes = 4 * 1024;
constexpr qsizetype rememberedBytes = 8 * 1024 * 1024;

QHash<QString, KeyValueStore*> openStores; // by file

// Most screens show pictures that were on show a moment ago: those read or written last are kept while their files stay
// the same.
struct Remembered {
    Value data;
    qint64 changed;
};
QCache<QString, Remembered> remembered(rememberedBytes); // by the file's name

quint32 addToChecksum(quint32 checksum, const QByteArray& bytes)
{
    return quint32(crc32_z(checksum, reinterpret_cast<const Bytef*>(bytes.constData()), size_t(bytes.size())));
}

// What a stream reads by itself takes up to twice its size.
QByteArray readBlock(QDataStream& stream)
{
    constexpr quint32 none = 0xffffffff;
    quint32 size = 0;
    stream >> size;
    if (size == none)
        return {};
    if (size > stream.device()->bytesAvailable()) {
        stream.setStatus(QDataStream::ReadPastEnd);
        return {};
    }
    QByteArray block(size, Qt::Uninitialized);
    stream.readRawData(block.data(), int(size));
    return block;
}

Value read(const QString& path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
        return Value::record();

    QDataStream stream(&file);
    quint32 expected = 0;
    QByteArray record;
    stream >> expected >> record;
    quint32 checksum = addToChecksum(0, record);

    std::vector<Value::Entry> entries = decodeAmf3(record).value_or(Value()).entries();
    for (Value::Entry& entry : entries) {
        if (entry.value.type() != Value::Type::Bytes)
            continue;
        const QByteArray bytes = readBlock(stream);
        checksum = addToChecksum(checksum, bytes);
        entry.value = bytes;
    }
    return stream.status() == QDataStream::Ok && checksum == expected ? Value::record(std::move(entries))
                                                                      : Value::record();
}

bool holdsBytes(const QString& path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
        return false;
    QDataStream stream(&file);
    quint32 checksum = 0;
    QByteArray record;
    stream >> checksum >> record;
    return !stream.atEnd();
}

void remember(const QFileInfo& file, const Value& data)
{
    if (file.size() >= leastRememberedBytes)
        remembered.insert(file.fileName(), new Remembered{data, file.lastModified().toMSecsSinceEpoch()}, file.size());
}

Value readOrRemember(const QString& path)
{
    const QFileInfo file(path);
    const Remembered* const known = remembered.object(file.fileName());
    if (known && known->changed == file.lastModified().toMSecsSinceEpoch())
        return known->data;
    const Value data = read(path);
    remember(file, data);
    return data;
}

bool write(const QString& path, const Value& data)
{
    std::vector<Value::Entry> entries = data.entries();
    std::vector<QByteArray> blocks;
    for (Value::Entry& entry : entries) {
        if (entry.value.type() == Value::Type::Bytes) {
            blocks.push_back(entry.value.bytes());
            entry.value = QByteArray();
        }
    }
    const QByteArray record = encodeAmf3(Value::record(std::move(entries)));

    QFile file(path + ".new");
    if (record.isEmpty() || !file.open(QIODevice::WriteOnly))
        return false;
    QDataStream stream(&file);
    stream << std::accumulate(blocks.begin(), blocks.end(), addToChecksum(0, record), addToChecksum) << record;
    for (const QByteArray& block : blocks)
        stream << block;

    // A picture or a board is fetched again when a power cut damages it: it need not hold up the screen until the
    // device has it for good.
    const bool isSafe
        = file.flush() && stream.status() == QDataStream::Ok && (!blocks.empty() || fsync(file.handle()) == 0);
    std::error_code error;
    if (isSafe)
        std::filesystem::rename(file.filesystemFileName(), QFileInfo(path).filesystemFilePath(), error);
    if (!isSafe || error)
        QFile::remove(file.fileName()); // the file itself refuses while it still has something to write
    return isSafe && !error;
}

} // namespace

Ref<KeyValueStore> KeyValueStore::open(const QString& name)
{
    // Names are made from the server's paths: a digest can't leave the folder.
    const QByteArray digest = QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Sha256).toHex();
    const QString file = folder().filePath(digest);
    KeyValueStore* const known = openStores.value(file);
    return known ? Ref(known) : make<KeyValueStore>(file);
}

void KeyValueStore::deleteAll(Handler<bool> done)
{
    for (KeyValueStore* store : std::as_const(openStores))
        store->forget();
    deleteFolder(folder(), std::move(done));
}

void KeyValueStore::deletePictures()
{
    for (const QFileInfo& file : folder().entryInfoList(QDir::Files)) {
        if (holdsBytes(file.filePath()))
            QFile::remove(file.filePath());
    }
}

void KeyValueStore::keepInMemory(qsizetype bytes)
{
    remembered.setMaxCost(bytes);
}

KeyValueStore::KeyValueStore(const QString& file) : data(readOrRemember(file)), _file(file), _written(data)
{
    openStores.insert(file, this);
}

KeyValueStore::~KeyValueStore()
{
    openStores.remove(_file);
    if (data != _written && !flush())
        trace("A key-value store could not be written.");
}

bool KeyValueStore::flush()
{
    const QDir folder = QFileInfo(_file).dir();
    if (!folder.exists())
        makeFolder(folder);
    remembered.remove(QFileInfo(_file).fileName());
    if (!write(_file, data))
        return false;
    _written = data;
    remember(QFileInfo(_file), data);
    return true;
}

void KeyValueStore::clear()
{
    forget();
    QFile::remove(_file);
}

void KeyValueStore::forget()
{
    data = _written = Value::record();
}

QDir KeyValueStore::folder()
{
    return QDir(Platform::instance().storage.filePath("stores"));
}
