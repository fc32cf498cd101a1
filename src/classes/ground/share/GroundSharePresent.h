// The present for telling friends about the game, and the three ways to do so.
#pragma once

#include "social/Screen.h"

class GroundSharePresent : public Screen {
public:
    void init(Handler<> onReturn, Handler<> onCompleteShareTop, const Value& present); // the second once it is taken

private:
    void onTapTwitterBtn();
    void onTapFaceBookBtn();
    void onTapLineBtn();
    QString message(const QString& hashtags = {}) const;
    Handler<> beginShare(const QString& kind); // gives what completes it
    void onCompleteShare();
    void onCancelShare();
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
