// The dialog that searches for clubs by name. It needs no session.
//
//     _dialog.show<SearchTeam>({.place = SubScreen::Dialog}).init({this, &Transfer::onFindTeams}, _dialog.back());
//
// It stays open until its host closes it, even after a successful search.
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class SearchTeam : public Screen {
public:
    // `onFind` takes a list of one club or more, each a record for TeamProfile::ofEntry.
    void init(Handler<const Value&> onFind, Handler<> onReturn);

protected:
    void enterDisplay() override;

private:
    void search();
    void onSuccessReadSearchTeam(const Value& teams);

    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _searchBtn{this, "searchBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};

    Handler<const Value&> _onFind;
};
