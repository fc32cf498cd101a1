#include "chara/AvatarMini.h"

#include "runtime/Library.h"

namespace {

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
}

void AvatarMini::onCompleteParts(const Handler<AvatarMini*>& onCompleteLoadAll)
{
    mini = create("Mini");
    mini->part<>("main.body").addChild(_parts->body());
    mini->part<>("main.faceBack").addChild(_parts->faceBack());
    mini->part<>("main.faceFront").addChild(_parts->faceFront());
    addChild(mini);
    _parts->remove();
    onCompleteLoadAll(this); // may start the next build, or be the end of this bust
}
