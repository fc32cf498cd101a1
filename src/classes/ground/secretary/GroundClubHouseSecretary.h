// The secretary's room in the user's own club house: a top page, three sub-menus, and the pages behind them. One of
// them is shown at a time, and the menu bar's return button leads one step back.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class GroundClubHouseSecretary : public Screen {
public:
    static constexpr MenuLayout menu{.returnX = 72};

    void init(); // call it once the room is shown, when SocialInfo::onReturn leads out of it

private:
    void offerPages();
    void showTop();
    void openSub(int index);
    void onReturnFromSub();
    void speakOfSub();
    void onTapReturnTitleBtn();

    // Arms a button of a sub-menu. A locked page does not open for a club whose settings are fixed.
    enum Access { Free, Locked };
    void offer(const QString& button, Access access, Handler<> open);
    void onTapPageBtn(Access access, const Handler<>& open);

    template <class Page>
    void openPage(); // a SecretaryPage
    void openRegister();
    void openAbroad();

    SubScreen::Options inPlaceOfSub();
    SubScreen::Options inPlaceOfSubAndSecretary(); // for a page with a secretary of its own
    void onShowPage();

    Part<> _veil{this, "veil"};
    Part<> _top{this, "top"};
    Part<ChatterCharacter> _topSecretary{this, "top.secretary"};
    Part<ButtonMotion> _returnTitleBtn{this, "top.returnTitleBtn"};
    Parts<> _subs{this, "sub"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    SubScreen _page{this};

    int _sub = 0; // the sub-menu that was opened last
    Handler<> _onReturnMemberFromSecretary;
};
