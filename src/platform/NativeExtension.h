// A native part of the phone's system or of a service on it, called by the names of its functions. The program for an
// iPhone puts its extensions into Platform::extensions; where there are none, every call does nothing.
#pragma once

#include "base/Object.h"
#include "base/Value.h"

#include <vector>

class NativeExtension : public Object {
public:
    virtual Value call(const QString& function, const std::vector<Value>& arguments) = 0;
};

// Calls the extension of that id on an iPhone.
Value callExtension(const QString& id, const QString& function, const std::vector<Value>& arguments = {});
