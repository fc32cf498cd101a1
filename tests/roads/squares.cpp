// Opens the dice square's screen by itself: a board that has only such squares would never end.
#include "classes/practice/sugoroku/SquareEvent.h"
#include "tests/harness/Steps.h"

namespace {

void close(Screen* screen)
{
    screen->remove();
    screen->removeFromParent();
}

void openDiceMovie(Game& game)
{
    const Ref<SquareEvent> movie = create<SquareEvent>("PracticeDiceMovie");
    game.runtime.stage->addChild(movie);
    SquareStop stop;
    stop.onReturn = {movie.get(), [screen = movie.get()] { close(screen); }};
    movie->init(stop);
}

const Opener diceMovie("PracticeDiceMovie", openDiceMovie);

} // namespace
