// The best champion that a cup has had, and the button to all the others.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/team/TeamSheet.h"
#include "classes/cup/rays/RaysCup.h"
#include "qn/ui/ScrollBox.h"

class CupRaysRanking : public Screen {
public:
    void init(RaysCup cup, Handler<> onReady);

private:
    void onSuccessRead(const Value& reply);
    void moveRaysSuccessiveRankingScene();

    Part<> _main{this, "main"};
    Part<TeamSheet> _sheet{this, "main.sheet"};
    Part<ScrollBox> _description{this, "main.description"};
    Part<TextField> _descriptionTxt{this, "main.description.txt"};
    Part<TextField> _winTxt{this, "main.winContinue.winTxt"};
    Part<TextField> _dateTxt{this, "main.dateTxt"};
    Part<ButtonMotion> _successiveRankingBtn{this, "main.successiveRankingBtn"};
    SubScreen _list{this};

    RaysCup _cup;
    Handler<> _onReady;
};
