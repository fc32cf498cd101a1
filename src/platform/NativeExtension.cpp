#include "platform/NativeExtension.h"

#include "platform/Platform.h"

Value callExtension(const QString& id, const QString& function, const std::vector<Value>& arguments)
{
    const Platform& platform = Platform::instance();
    const Ref<NativeExtension> extension = platform.extensions.value(id);
    return extension && platform.system.contains("iPhone") ? extension->call(function, arguments) : Value();
}
