#include "chara/Avatar.h"

#include "runtime/Library.h"

namespace {

constexpr double largestStill = 0.8; // the scale at which screens show converted avatars

struct PoseDesign {
    const char* symbol;
    bool leftBent, rightBent; // the arms
    int face;
    bool goesOn = false; // continues where it stopped, when it is shown again
};

// In the order of Avatar::PoseName.
constexpr PoseDesign designs[] = {
    {"Stand", false, false, 0, true},
    {"Dash", true, true, 1, true},
    {"ShootStart", true, true, 1},
    {"ShootFinish", true, true, 1},
    {"Tackle", false, true, 1},
    {"Trap", true, true, 1},
    {"Heading", true, true, 1},
    {"Think", true, true, 2},
    {"Pain", false, false, 5},
};

void showFace(const Clip& pose, int number)
{
    const Clip& head = dynamic_cast<const Clip&>(*pose.part<>("main.faceFront").childAt(0));
    const Parts<> faces(&head, "face");
    for (int i = 0; i < faces.size(); ++i)
        faces[i]->setVisible(i == number);
}

} // namespace

void Avatar::init(Handler<Avatar*> onCompleteLoadAll, const Value& playerData)
{
    remove();
    _parts->load(avatarPartFiles(playerData), {this, [=, this] { onCompleteParts(onCompleteLoadAll); }});
}

void Avatar::remove()
{
    endLife();
    _parts->remove();
    removeChildren();
    _main = nullptr;
    _poses = {};
    _standBmp = _standBmp2 = _painBmp = nullptr;
}

void Avatar::onCompleteParts(const Handler<Avatar*>& onCompleteLoadAll)
{
    show(Stand);
    onCompleteLoadAll(this); // may start the next build, or delete this avatar
}

Ref<Clip> Avatar::build(PoseName name) const
{
    const PoseDesign& design = designs[name];
    const Ref<Clip> pose = create(QLatin1String(design.symbol));
    const auto hang = [&](const char* holder, const Ref<Clip>& piece) {
        pose->part<>("main." + QLatin1String(holder)).addChild(piece);
    };
    hang("back", _parts->acceBack());
    if (name == Stand)
        hang("back", _parts->acceFoot());
    hang("faceBack", _parts->faceBack());
    hang("armRight", _parts->armRight(design.rightBent));
    hang("legRight", _parts->leg());
    hang("thighRight", _parts->thighRight());
    hang("legLeft", _parts->leg());
    hang("thighLeft", _parts->thighLeft());
    hang("body", _parts->body());
    hang("faceFront", _parts->faceFront());
    hang("armLeft", _parts->armLeft(design.leftBent));
    showFace(*pose, design.face);
    return pose;
}

void Avatar::show(PoseName name)
{
    if (!_parts->loaded())
        return;
    Ref<Clip>& pose = _poses[name];
    if (!pose)
        pose = build(name);
    _main = pose;
    showAlone(pose);
    Clip& figure = pose->part<>("main");
    if (!designs[name].goesOn)
        figure.gotoAndPlay(1);
    figure.play();
}

void Avatar::executeStand()
{
    show(Stand);
    changeFace(0);
}

void Avatar::executePain()
{
    if (_painBmp)
        showAlone(_painBmp);
    else
        show(Pain);
}

void Avatar::changeFace(int face)
{
    if (_main)
        showFace(*_main, face);
    else if (_standBmp && (face == 0 || face == 1))
        showAlone(face == 0 ? _standBmp : _standBmp2);
}

void Avatar::theWorld()
{
    if (_main)
        _main->part<>("main").stop();
}

Ref<Picture> Avatar::getBitmap() const
{
    return Picture::of(*this, largestStill);
}

void Avatar::convertBitmap()
{
    if (!_main)
        return;
    executeStand();
    const Ref<Picture> stand = getBitmap();
    changeFace(1);
    const Ref<Picture> stand2 = getBitmap();
    executePain();
    const Ref<Picture> pain = getBitmap();
    remove();
    _standBmp = stand;
    _standBmp2 = stand2;
    _painBmp = pain;
    showAlone(_standBmp);
}

void Avatar::showAlone(DisplayObject* object)
{
    removeChildren();
    addChild(object);
}
