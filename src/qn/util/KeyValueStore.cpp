#include "qn/util/KeyValueStore.h"

#include "amf/Amf3.h"
#include "base/Trace.h"
#include "platform/Platform.h"
#include "runtime/FreshImage.h"

#include <QCache>
#include <QCryptographicHash>
#include <QDataStream>
#include <QFile>

#include <filesystem>
#include <numeric>

#include <unistd.h>
#include <zlib.h>

// A file holds a checksum, the record in AMF3, and then the contents of each entry that is bytes, aligned to pixels: a
// picture is drawn straight from the bytes of its file.
namespace {

constexpr qint64 bytesPerPixel = 4;
constexpr qint64 leastRememberedBytes = 4 * 1024;
constexpr qint64 leastBytesApart = 256 * 1024;
constexpr qint64 mostBytes = 64 * 1024 * 1024;
constexpr qsizetype rememberedBytes = 8 * 1024 * 1024;

QHash<QString, KeyValueStore*> openStores; // by file

// The cache of what was read or written last. An entry is valid until its file changes. Most screens show pictures that
// were shown a moment ago.
struct Remembered {
    KeyValueStore::View view;
    qint64 changed;
};
QCache<QString, Remembered> remembered(rememberedBytes); // by the file's name

quint32 addToChecksum(quint32 checksum, const QByteArray& bytes)
{
    return quint32(crc32_z(checksum, reinterpret_cast<const Bytef*>(bytes.constData()), size_t(bytes.size())));
}

qint64 gapAt(qint64 place)
{
    return (bytesPerPixel - place % bytesPerPixel) % bytesPerPixel;
}

// Returns a view into `file`, not a copy.
QByteArray takeBlock(QDataStream& stream, const QByteArray& file)
{
    quint32 size = 0;
    quint8 filler = 0;
    for (qint64 left = gapAt(stream.device()->pos()); left > 0 && filler == 0; --left)
        stream >> filler;
    if (filler != 0)
        stream.setStatus(QDataStream::ReadCorruptData);
    stream >> size;
    const qint64 start = stream.device()->pos();
    if (size > stream.device()->bytesAvailable() || stream.skipRawData(int(size)) != qint64(size))
        stream.setStatus(QDataStream::ReadPastEnd);
    return stream.status() == QDataStream::Ok ? QByteArray::fromRawData(file.constData() + start, size) : QByteArray();
}

// Nothing when the file is damaged.
std::optional<Value> parse(const QByteArray& file)
{
    QDataStream stream(file);
    quint32 expected = 0;
    QByteArray record;
    stream >> expected >> record;

    std::vector<Value::Entry> entries = decodeAmf3(record).value_or(Value()).entries();
    std::vector<QByteArray> blocks{record};
    for (Value::Entry& entry : entries) {
        if (entry.value.type() == Value::Type::Bytes)
            entry.value = blocks.emplace_back(takeBlock(stream, file));
    }
    const bool isWhole = stream.status() == QDataStream::Ok
        && std::accumulate(blocks.begin(), blocks.end(), quint32(0), addToChecksum) == expected;
    return isWhole ? std::optional(Value::record(std::move(entries))) : std::nullopt;
}

// Reads a whole file. A large one gets memory pages of its own, as it would fragment the heap. It is not memory-mapped:
// a damaged disk, or another program that cuts the file short, would crash the game.
std::shared_ptr<const QByteArray> contentsOf(const QString& path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
        return std::make_shared<QByteArray>();
    const qint64 size = std::min(file.size(), mostBytes); // the game writes no larger file: it counts as damaged
    if (size < leastBytesApart) {
        const auto bytes = std::make_shared<QByteArray>(size, Qt::Uninitialized);
        bytes->resize(std::max<qint64>(0, file.read(bytes->data(), size)));
        return bytes;
    }
    QImage pages = freshImage({int(size / bytesPerPixel) + 1, 1});
    char* const start = reinterpret_cast<char*>(pages.bits());
    const qint64 count = start ? std::max<qint64>(0, file.read(start, size)) : 0;
    const auto letGo = [pages](const QByteArray* bytes) { delete bytes; };
    return {new QByteArray(QByteArray::fromRawData(start, count)), letGo};
}

void remember(const QFileInfo& file, const KeyValueStore::View& view)
{
    if (file.size() >= leastRememberedBytes)
        remembered.insert(file.fileName(), new Remembered{view, file.lastModified().toMSecsSinceEpoch()}, file.size());
}

KeyValueStore::View viewOf(const QString& path)
{
    const QFileInfo file(path);
    const Remembered* const known = remembered.object(file.fileName());
    if (known && known->changed == file.lastModified().toMSecsSinceEpoch())
        return known->view;
    const std::shared_ptr<const QByteArray> contents = contentsOf(path);
    const std::optional<Value> data = parse(*contents);
    if (!data)
        return {};
    const KeyValueStore::View view{*data, contents};
    remember(file, view);
    return view;
}

// Like viewOf, but with copies of the bytes.
Value read(const QString& path)
{
    const KeyValueStore::View view = viewOf(path);
    std::vector<Value::Entry> entries = view.data.entries();
    for (Value::Entry& entry : entries) {
        if (const QByteArray bytes = entry.value.bytes(); !bytes.isEmpty())
            entry.value = QByteArray(bytes.constData(), bytes.size());
    }
    return Value::record(std::move(entries));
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
    for (const QByteArray& block : blocks) {
        stream.writeRawData("\0\0\0", int(gapAt(file.pos())));
        stream << quint32(block.size());
        stream.writeRawData(block.constData(), int(block.size()));
    }

    // The screen need not wait for fsync of a picture or a board: one that a power cut damages is fetched again.
    const bool isSafe
        = file.flush() && stream.status() == QDataStream::Ok && (!blocks.empty() || fsync(file.handle()) == 0);
    std::error_code error;
    if (isSafe)
        std::filesystem::rename(file.filesystemFileName(), QFileInfo(path).filesystemFilePath(), error);
    if (!isSafe || error)
        QFile::remove(file.fileName()); // file.remove() fails while it has unwritten data
    return isSafe && !error;
}

bool writeView(const QString& path, const KeyValueStore::View& view)
{
    const QFileInfo file(path);
    if (!file.dir().exists())
        makeFolder(file.dir());
    remembered.remove(file.fileName());
    if (!write(path, view.data))
        return false;
    remember(QFileInfo(path), view);
    return true;
}

} // namespace

Ref<KeyValueStore> KeyValueStore::open(const QString& name)
{
    const QString file = fileOf(name);
    KeyValueStore* const known = openStores.value(file);
    return known ? Ref(known) : make<KeyValueStore>(file);
}

KeyValueStore::View KeyValueStore::view(const QString& name)
{
    return viewOf(fileOf(name));
}

bool KeyValueStore::write(const QString& name, const View& view)
{
    return writeView(fileOf(name), view);
}

bool KeyValueStore::anyStored(const QString& besides)
{
    return !filesBut(besides).isEmpty();
}

bool KeyValueStore::deleteAllBut(const QString& name)
{
    const QString spared = fileOf(name);
    for (KeyValueStore* store : std::as_const(openStores)) {
        if (store->_file != spared)
            store->forget();
    }
    return deleteFiles(filesBut(name), FileDeletion::InBackground);
}

void KeyValueStore::deletePictures(FileDeletion deletion)
{
    QFileInfoList files = folder().entryInfoList(QDir::Files);
    files.removeIf([](const QFileInfo& file) { return !holdsBytes(file.filePath()); });
    deleteFiles(files, deletion);
}

void KeyValueStore::keepInMemory(qsizetype bytes)
{
    remembered.setMaxCost(bytes);
}

KeyValueStore::KeyValueStore(const QString& file) : data(read(file)), _file(file), _written(data)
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
    if (!writeView(_file, {data, nullptr}))
        return false;
    _written = data;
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

// Uses a digest, as names contain paths from the server, which must not lead out of the folder.
QString KeyValueStore::fileOf(const QString& name)
{
    return folder().filePath(QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Sha256).toHex());
}

QDir KeyValueStore::folder()
{
    return QDir(Platform::instance().storage.filePath("stores"));
}

QFileInfoList KeyValueStore::filesBut(const QString& name)
{
    QFileInfoList files = folder().entryInfoList(QDir::Files);
    files.removeIf([spared = fileOf(name)](const QFileInfo& file) { return file.filePath() == spared; });
    return files;
}
