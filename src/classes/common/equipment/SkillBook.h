// The catalogue of all skill cards; those that the user does not own lie face down. It fills the stage.
//
//     _book.open<SkillBook>({.place = SubScreen::Stage}).init(_book.ready(), _book.back());
#pragma once

#include "classes/common/equipment/TilePager.h"
#include "classes/common/host/ReadingPage.h"

class SkillBook : public ReadingPage {
public:
    SkillBook() : ReadingPage("readAllSkillList") {}

private:
    void build(const Value& reply) override;

    Part<TilePager> _tiles{this, "tilesMc"};
    Part<> _pageMc{this, "tilesMc.pageMc"};
};
