// Fills the platform with what a desktop computer gives.
#pragma once

void useDesktop();

// A computer has no store. The local server has one, in which nothing costs money.
void useTrialStore();
