// Simulates a full device for as long as it exists: no file can grow beyond 10 bytes.
#pragma once

#include <csignal>

#include <sys/resource.h>

class FullDevice {
public:
    FullDevice() : _handler(std::signal(SIGXFSZ, SIG_IGN))
    {
        getrlimit(RLIMIT_FSIZE, &_room);
        const rlimit none{10, _room.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    FullDevice(const FullDevice&) = delete;
    ~FullDevice()
    {
        setrlimit(RLIMIT_FSIZE, &_room);
        std::signal(SIGXFSZ, _handler);
    }

private:
    void (*_handler)(int);
    rlimit _room{};
};
