// The accounts of the local server.
#pragma once

#include "server/Request.h"

// Makes an account, as which the request goes on. It shares its device with `beside`, if that names one.
void openAccount(Request& request, const QString& beside = {});
