// The accounts of the local server.
#pragma once

#include "server/Request.h"

// Creates an account and continues the request as this one. It shares the device of the account `beside`, if given.
void openAccount(Request& request, const QString& beside = {});
