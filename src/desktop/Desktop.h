// Fills the platform with what a desktop computer gives.
#pragma once

void useDesktop();
