// How much of the stores that were read last stays in memory: 8 MB, unless a program that opens many games has more to
// spare.
#pragma once

#include <QtGlobal>

void rememberStores(qsizetype bytes);
