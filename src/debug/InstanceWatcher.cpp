#include "debug/InstanceWatcher.h"

#include <cxxabi.h>

#include <memory>
#include <typeinfo>

namespace {

QString typeName(const Object& object)
{
    const char* const name = typeid(object).name();
    const std::unique_ptr<char, void (*)(void*)> readable(
        abi::__cxa_demangle(name, nullptr, nullptr, nullptr), std::free);
    return QString::fromUtf8(readable ? readable.get() : name);
}

} // namespace

QString InstanceWatcher::getWatchString()
{
    dropDead();
    QMap<QString, int> counts;
    for (const LifeRef& life : _seen)
        ++counts[typeName(*life.object())];

    QString lines;
    for (auto count = counts.cbegin(); count != counts.cend(); ++count)
        lines += count.key() + ':' + QString::number(count.value()) + '\n';
    return lines;
}

int InstanceWatcher::getObjectLength()
{
    dropDead();
    return int(_seen.size());
}

void InstanceWatcher::startSampling()
{
    watchNewObject = [](const Object* object) { instance()._seen.push_back(object->life()); };
}

void InstanceWatcher::pauseSampling()
{
    watchNewObject = nullptr;
}

void InstanceWatcher::stopSampling()
{
    pauseSampling();
    _seen.clear();
}

void InstanceWatcher::dropDead()
{
    std::erase_if(_seen, [](const LifeRef& life) { return !life.object(); });
}
