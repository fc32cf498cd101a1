// What only this device knows, until the server knows it too. A note is on the device when setDeviceNote returns; it
// outlives the program, however that ends, and the deletion of the cache. Where the device has no room left, it lasts
// as long as the program.
//
//     setDeviceNote("refill" + accountMark(), balance); // of several accounts on the device, this one's
#pragma once

#include "base/Value.h"

Value deviceNote(const QString& subject);
void setDeviceNote(const QString& subject, const Value& note); // nothing: it is no longer needed

void makeRoomOnDevice(); // which is full: what can be fetched again gives way

// Stands for the user's account, whose id nobody must read here: it is all that a login takes.
QString accountMark();
