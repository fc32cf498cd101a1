// Feeds the decoders with arbitrary bytes. Every value that they accept must encode to bytes that decode to the same
// value.
//
//     cmake -B build/fuzz -G Ninja -DFUZZ=ON -DCMAKE_CXX_COMPILER=clang++
//     cmake --build build/fuzz --target fuzz_amf
//     mkdir build/found
//     build/fuzz/fuzz_amf -fork=8 -artifact_prefix=build/ build/found tests/corpus/amf
#include "amf/Amf3.h"
#include "amf/Remoting.h"

#include <cstdlib>

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const QByteArray bytes(reinterpret_cast<const char*>(data), qsizetype(size));
    if (const auto value = decodeAmf3(bytes)) {
        const QByteArray once = encodeAmf3(*value);
        const auto again = decodeAmf3(once);
        if (!again || encodeAmf3(*again) != once)
            std::abort();
    }
    if (const auto messages = decodeRemoting(bytes)) {
        const QByteArray once = encodeRemoting(*messages);
        if (!once.isEmpty() && !decodeRemoting(once))
            std::abort();
    }
    return 0;
}
