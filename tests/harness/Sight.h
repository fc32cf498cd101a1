// Finds what a user sees, and its faults.
#pragma once

#include "tests/harness/Game.h"

using Shown = std::vector<Ref<DisplayObject>>;

Shown controlsOf(const Game& game); // what is visible and listens to the finger, the topmost first; it may be covered
QString pathTo(const DisplayObject& object);                   // as a step would name it
QStringList textsBelow(const Game& game, const QString& part); // with their paths
QStringList faultsOfTexts(Game& game);      // a line for each text that shows its drawing's sample or is cut off
QStringList faultsUnderBanner(Game& game);  // and for each button, text and face that a phone's ad hides
QStringList waysBackOutOfPlace(Game& game); // and for each back or close button that is not in its corner
