// Notes for what only this device knows, until the server knows it too. A note is stored when setDeviceNote returns. It
// outlives the program, however that ends, and the deletion of the cache. On a full device it lasts as long as the
// program.
//
//     setDeviceNote("refill" + accountMark(), balance); // of several accounts on the device, this one's
#pragma once

#include "base/Value.h"

Value deviceNote(const QString& subject);
void setDeviceNote(const QString& subject, const Value& note); // Value() removes the note

QString deviceNotesStore(); // the name of the KeyValueStore that holds the notes

// On a full device: deletes the pictures and sounds that can be downloaded again.
void makeRoomOnDevice();

// Stands for the user's account in a note's subject. The account's id must not be readable there: anyone who knows it
// can log in.
QString accountMark();
