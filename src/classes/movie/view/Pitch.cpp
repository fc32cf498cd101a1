#include "classes/movie/view/Pitch.h"

#include "classes/movie/model/MovieTranslator.h"
#include "runtime/Library.h"

#include <algorithm>
#include <cmath>

static const SymbolClass<Pitch> symbol("FieldPitch");

namespace {

constexpr QPointF cameraOffset(-200, -100);
constexpr QPointF farthestCamera(20 - Config::SCREEN_WIDTH, -Config::SCREEN_HEIGHT);
constexpr QSizeF wholeFieldScale(0.38, 0.36);
constexpr QPointF usualView
    = QPointF(Config::SCREEN_WIDTH, Config::SCREEN_HEIGHT) / MovieTranslator::correctedScreenScale;
constexpr double ballTurn = 7; // degrees for a unit that it rolls

} // namespace

void Pitch::init(double scale)
{
    _scale = scale;
    _ground->init(scale);
    _ballShadow = create("BallShadow_mc");
    _ball = create("Ball_mc");
    _ballPattern = &_ball->part("pattern");
    addObject(_ballShadow);
    addObject(_ball);
}

void Pitch::addTeam(int team, const Kit& players, const Kit& keeper)
{
    for (int slot = 0; Ref<Player> & player : _players[size_t(team)]) {
        player = create<Player>();
        player->init(team, slot, slot == 0 ? keeper : players);
        addObject(player);
        ++slot;
    }
}

void Pitch::updatePlay(const PlayInfo& play)
{
    _camera = play.camera;
    placeCamera();
    placeBall(play);
    for (const Eleven<Ref<Player>>& team : _players) {
        for (const Ref<Player>& player : team)
            player->updatePosition(play);
    }
    sortFieldObject();
}

void Pitch::setZoom(double zoom)
{
    _zoom = zoom;
    placeCamera();
}

void Pitch::fixMode()
{
    _wholeField = !_wholeField;
    placeCamera();
}

// Figures and ball are drawn in stage units, so that their pictures are shown pixel for pixel.
void Pitch::addObject(Clip* object)
{
    object->setScale(1 / _scale);
    addChild(object);
    _objects.push_back(object);
}

void Pitch::placeCamera()
{
    setScaleX(_wholeField ? wholeFieldScale.width() / _zoom : 1);
    setScaleY(_wholeField ? wholeFieldScale.height() / _zoom : 1);
    const QPointF wider = usualView / _zoom - usualView;
    const QPointF place = _wholeField ? QPointF() : _camera + cameraOffset + wider / 2;
    const QPointF farthest = farthestCamera + wider;
    setPosition(std::min(std::max(place.x(), farthest.x()), 0.0), std::min(std::max(place.y(), farthest.y()), 0.0));
}

void Pitch::placeBall(const PlayInfo& play)
{
    const QPointF step = play.ball - QPointF(_ballShadow->x(), _ballShadow->y());
    const double rolled = std::copysign(std::hypot(step.x(), step.y()), step.x());
    _ballPattern->setRotation(std::fmod(_ballPattern->rotation() + rolled * ballTurn, 360));
    _ballShadow->setPosition(play.ball.x(), play.ball.y());
    _ball->setPosition(play.ball.x(), play.ball.y() + play.ballHeight);
}

// A ball that lies on the ground is as low as its shadow, and stays over it.
void Pitch::sortFieldObject()
{
    const auto nearness = [this](const Clip* object) { return std::pair(object->y(), object == _ball.get()); };
    std::ranges::stable_sort(_objects, {}, nearness);
    for (int depth = 1; Clip* const object : _objects) {
        if (childAt(depth) != object)
            addChildAt(object, depth);
        ++depth;
    }
}
