#include "qn/util/SoundLoaderUtil.h"

#include "base/Trace.h"
#include "platform/Platform.h"

#include <QFile>
#include <QSaveFile>

namespace {

QDir cacheFolder()
{
    return Platform::instance().storage.filePath("file");
}

// Replaces each "/", so that no path leads out of the folder.
QString cacheFile(QString path)
{
    return cacheFolder().path() + '/' + path.replace('/', '%');
}

// Reads into a buffer of exactly the file's size, as sounds stay in memory.
QByteArray read(const QString& name)
{
    QFile file(name);
    if (!file.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
        return {};
    QByteArray bytes(file.size(), Qt::Uninitialized);
    return file.read(bytes.data(), bytes.size()) == bytes.size() ? bytes : QByteArray();
}

// Writes the file whole or not at all. If that fails, the sound is fetched again next time.
void write(const QString& name, const QByteArray& bytes)
{
    makeFolder(cacheFolder());
    QSaveFile file(name);
    if (file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size() && file.flush())
        file.commit();
}

// The length of the MP3 frame with which `bytes` begins; 0 if there is none.
int frameLength(QByteArrayView bytes)
{
    static constexpr int kilobits[2][16] = {{0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160},
        {0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320}};
    static constexpr int sampleRates[4][4] = {{11025, 12000, 8000}, {}, {22050, 24000, 16000}, {44100, 48000, 32000}};

    if (bytes.size() < 4 || uchar(bytes[0]) != 0xff || (bytes[1] & 0xe6) != 0xe2)
        return 0;
    const int version = bytes[1] >> 3 & 3;
    const bool isFull = version == 3;
    const int bits = 1000 * kilobits[isFull][bytes[2] >> 4 & 15];
    const int sampleRate = sampleRates[version][bytes[2] >> 2 & 3];
    const int padding = bytes[2] >> 1 & 1;
    return bits && sampleRate ? (isFull ? 144 : 72) * bits / sampleRate + padding : 0;
}

// Whether a sound is short enough to be decoded as a whole: a second takes 180 KB then, however small the file is.
// Bytes outside of frames are skipped, as decoders do.
bool isShort(QByteArrayView bytes)
{
    constexpr int mostFrames = 12'000; // five minutes
    int frames = 0;
    for (qsizetype at = 0; at < bytes.size() && frames <= mostFrames;) {
        const int length = frameLength(bytes.sliced(at));
        frames += length > 0;
        at += std::max(1, length);
    }
    return frames <= mostFrames;
}

// Whether this is a sound: it begins with whole MP3 frames, after an optional tag. The end may be cut off or hold tags
// of any kind, since decoders skip both.
bool isSound(QByteArrayView bytes)
{
    constexpr int wholeFrames = 2;
    if (bytes.startsWith("ID3") && bytes.size() > 10) {
        const int length = bytes[6] << 21 | bytes[7] << 14 | bytes[8] << 7 | bytes[9];
        bytes = bytes.sliced(std::clamp<qsizetype>(10 + length, 10, bytes.size()));
    }
    for (int i = 0; i < wholeFrames; ++i) {
        const int length = frameLength(bytes);
        if (length == 0 || length > bytes.size())
            return false;
        bytes = bytes.sliced(length);
    }
    return isShort(bytes);
}

} // namespace

void SoundLoaderUtil::loadurl(const QString& baseUrl, const QString& path, Handler<SoundLoaderUtil*> onComplete)
{
    _request = nullptr;
    _mp3 = read(cacheFile(path));
    if (isSound(_mp3))
        return onComplete(this);

    _mp3.clear();
    const auto onAnswer = [=, this](const HttpAnswer& answer) {
        _request = nullptr;
        if (answer.ok() && isShort(answer.body))
            _mp3 = answer.body;
        else
            trace("SOUND : " + path + ' ' + answer.error);
        if (isSound(_mp3))
            write(cacheFile(path), _mp3);
        onComplete(this);
    };
    _request = Platform::instance().http->get(QUrl(baseUrl + path), {this, onAnswer});
}

void SoundLoaderUtil::deleteStored(FileDeletion deletion)
{
    deleteFiles(cacheFolder().entryInfoList(QDir::Files), deletion);
}
