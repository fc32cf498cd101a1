// The present for sharing the game with friends, and the three services to share it on.
#pragma once

#include "social/Sharing.h"

class GroundSharePresent : public Screen {
public:
    // `onCompleteShareTop` runs when the user has received the present.
    void init(Handler<> onReturn, Handler<> onCompleteShareTop, const Value& present);

private:
    using WriteShare = decltype(&Sharing::onWriteLine);

    void share(const QString& kind, WriteShare write, const QString& hashtags = {});
    QString message(const QString& hashtags) const;
    void onCompleteShare();
    void onSuccessGetItem();
    void onConfirmItem();

    Part<> _box{this, "box"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<> _takenMc{this, "takenMc"};
    Part<ButtonMotion> _twitterBtn{this, "twitterBtn"};
    Part<ButtonMotion> _faceBookBtn{this, "faceBookBtn"};
    Part<ButtonMotion> _lineBtn{this, "lineBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Handler<> _onReturn;
    Handler<> _onCompleteShareTop;
    QString _name;
    QString _kind; // of the share under way; "" once it has been reported
};
