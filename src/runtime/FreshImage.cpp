#include "runtime/FreshImage.h"

#include <map>
#include <mutex>
#include <span>
#include <vector>

#include <sys/mman.h>
#include <unistd.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace {

constexpr size_t worthTheStore = 32 * 1024;
constexpr size_t storeSize = 128 * 1024 * 1024; // a match at 1920 x 1080 fills 90 MB; untouched pages take none
constexpr size_t largestInStore = storeSize / 4;

constexpr size_t largePage = 2 * 1024 * 1024;

uchar* roundedUp(uchar* place, size_t unit)
{
    return place + (unit - quintptr(place) % unit) % unit;
}

// Maps fresh memory, aligned to large pages. Where the system has them, the first touch is much faster.
uchar* freshPages(size_t bytes)
{
    void* const pages = mmap(nullptr, bytes + largePage, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
    if (pages == MAP_FAILED)
        return nullptr;
    uchar* const from = static_cast<uchar*>(pages);
    uchar* const start = roundedUp(from, largePage);
    if (start > from)
        munmap(from, size_t(start - from));
    munmap(start + bytes, size_t(from + largePage - start));
#ifdef MADV_HUGEPAGE
    madvise(start, bytes, MADV_HUGEPAGE);
#endif
    return start;
}

void trimHeap()
{
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

// The memory pool. A picture for which it has no room gets pages of its own, which are unmapped with the picture.
class Store {
public:
    static Store& instance()
    {
        static Store& store = *new Store; // never freed: pictures may outlive it
        return store;
    }

    uchar* take(size_t bytes)
    {
        const std::lock_guard lock(_mutex);
        bytes = (bytes + _page - 1) / _page * _page;
        if (bytes > largestInStore) { // so large a picture may need all unused memory
            releaseGaps(_page);
            trimHeap();
        } else if (uchar* const block = firstGap(bytes)) {
            _blocks[block] = bytes;
            return block;
        }
        uchar* const pages = freshPages(bytes);
        if (pages)
            _outside[pages] = bytes;
        return pages;
    }

    void giveBack(uchar* block)
    {
        const std::lock_guard lock(_mutex);
        if (const auto pages = _outside.extract(block))
            munmap(block, pages.mapped());
        else
            _blocks.erase(block);
    }

    void releaseSmallPages() { release(_page); }
    void releaseLargePages() { release(largePage); }

private:
    void release(size_t unit)
    {
        const std::lock_guard lock(_mutex);
        releaseGaps(unit);
    }

    std::vector<std::span<uchar>> gaps() const
    {
        std::vector<std::span<uchar>> gaps;
        uchar* from = _start;
        for (const auto& [block, size] : _blocks) {
            if (block > from)
                gaps.emplace_back(from, block);
            from = block + size;
        }
        if (_start)
            gaps.emplace_back(from, _start + storeSize);
        return gaps;
    }

    uchar* firstGap(size_t bytes) const
    {
        for (const std::span<uchar> gap : gaps()) {
            if (gap.size() >= bytes)
                return gap.data();
        }
        return nullptr;
    }

    void releaseGaps(size_t unit) const
    {
        for (const std::span<uchar> gap : gaps()) {
            uchar* const from = roundedUp(gap.data(), unit);
            const size_t size = size_t(std::max<ptrdiff_t>(gap.data() + gap.size() - from, 0)) / unit * unit;
            madvise(from, size, MADV_DONTNEED);
        }
    }

    const size_t _page = size_t(sysconf(_SC_PAGESIZE));
    uchar* const _start = freshPages(storeSize);
    std::map<uchar*, size_t> _blocks, _outside; // sizes of the blocks in use
    std::mutex _mutex;
};

} // namespace

QImage freshImage(QSize size, QImage::Format format)
{
    size = size.expandedTo({1, 1});
    const size_t bytes = sizeof(QRgb) * size.width() * size.height();
    if (bytes < worthTheStore)
        return QImage(size, format);
    uchar* const pixels = Store::instance().take(bytes);
    if (!pixels)
        return {};
    const auto giveBack = [](void* block) { Store::instance().giveBack(static_cast<uchar*>(block)); };
    const QImage image(pixels, size.width(), size.height(), format, giveBack, pixels);
    if (image.isNull())
        giveBack(pixels);
    return image;
}

QImage clearImage(QSize size)
{
    QImage image = freshImage(size);
    image.fill(Qt::transparent);
    return image;
}

void releaseIdlePictures()
{
    Store::instance().releaseLargePages();
}

void releaseIdleMemory()
{
    Store::instance().releaseSmallPages();
    trimHeap();
}
