#include "platform/Platform.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace {

// Every screen frees its objects, and the next one makes its own. Returning that memory to the system in between, as
// the GNU library does, only takes time.
void keepFreedMemory()
{
#ifdef __GLIBC__
    constexpr int kept = 4 * 1024 * 1024; // the next screen seldom needs more
    mallopt(M_MMAP_THRESHOLD, kept);
    mallopt(M_TRIM_THRESHOLD, kept);
    mallopt(M_ARENA_MAX, 1); // otherwise each thread that decodes pictures keeps as much of its own
#endif
}

} // namespace

Platform& Platform::instance()
{
    static Platform platform = [] {
        keepFreedMemory();
        return Platform();
    }();
    return platform;
}

bool runsOnIos()
{
    const QString& system = Platform::instance().system;
    return system.contains("iPhone") || system.contains("iPod") || system.contains("iPad");
}
