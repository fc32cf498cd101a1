#include "chara/AvatarMini.h"

#include "runtime/Library.h"

namespace {

constexpr double largestScale = 0.55; // the largest at which a screen shows a bust

AvatarFiles bustFiles(const Value& player)
{
    using enum AvatarPart;
    const AvatarFiles all = avatarPartFiles(player);
    AvatarFiles files;
    for (const AvatarPart part : {HairFront, HairBack, Head, Face0, Body, AcceHead, AcceFace, AccePaint})
        files[size_t(part)] = all[size_t(part)];
    return files;
}

} // namespace

void AvatarMini::init(Handler<AvatarMini*> onCompleteLoadAll, const Value& playerData)
{
    remove();
    _parts->load(bustFiles(playerData), {this, [=, this] { onCompleteParts(onCompleteLoadAll); }});
}

void AvatarMini::remove()
{
    endLife();
    _parts->remove();
    removeChildren();
    mini = nullptr;
    _figure = nullptr;
}

Ref<Picture> AvatarMini::getBitmap(double scale) const
{
    if (!mini)
        return make<Picture>();
    const Clip& main = mini->part<>("main");
    const Ref<Picture> copy = make<Picture>(_figure->image(), _figure->pixelsPerUnit());
    copy->setPosition(main.x() * scale, main.y() * scale);
    copy->setScale(scale);
    return copy;
}

Ref<Picture> AvatarMini::drawFigure() const
{
    const Ref<Clip> bust = create("Mini");
    bust->part<>("main.body").addChild(_parts->body());
    bust->part<>("main.faceBack").addChild(_parts->faceBack());
    bust->part<>("main.faceFront").addChild(_parts->faceFront());
    return Picture::of(*bust, largestScale);
}

void AvatarMini::onCompleteParts(const Handler<AvatarMini*>& onCompleteLoadAll)
{
    _figure = drawFigure();
    _parts->remove();

    mini = create("Mini");
    Clip& main = mini->part<>("main");
    main.removeChildren();
    main.setPosition(_figure->x(), _figure->y());
    _figure->setPosition(0, 0);
    main.addChild(_figure);
    addChild(mini);
    onCompleteLoadAll(this); // may start the next build, or delete this bust
}
