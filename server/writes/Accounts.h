// The accounts of the local server.
#pragma once

#include "server/Request.h"

// Creates an account and makes it the account of the request. With `beside`, it joins that account's device.
void openAccount(Request& request, const QString& beside = {});
