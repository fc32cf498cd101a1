// Adds a picture to its holder, centred and reduced to the box, for loadInTurn to load from the server's data folder.
//
//     pictures.push_back(queueDataPicture(_box, prize["filename"].text(), {120, 150}));
//     loadInTurn(this, std::move(pictures));
#pragma once

#include "qn/util/LoadChain.h"
#include "social/SocialInfo.h"

inline PictureToLoad queueDataPicture(
    Container* holder, const QString& path, QSizeF box, Handler<LoaderUtil*> onComplete = {})
{
    const Ref<LoaderUtil> picture = make<LoaderUtil>(box);
    holder->addChild(picture);
    return {picture, SocialInfo::instance().dataUrl(), path, std::move(onComplete)};
}
