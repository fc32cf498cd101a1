// The blocks of a team's sheet. A screen uses a block directly only to show other data in it than in the rest of the
// sheet:
//
//     TeamProfile second = team;
//     second.formation = reply["formation2"];
//     _pattern2->show(second); // Part<TeamFormation>
//
// To draw a block differently, give a group the block's game:class and its parts.
#pragma once

#include "classes/common/team/TeamSheet.h"
#include "social/StatusPanel.h"

// Emblem, name, league and place.
class TeamTitle : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<> _embBox{this, "embBox"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
};

// The four indices.
class TeamValues : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<StatusPanel> _statusMc{this, "statusMc"};
};

// The sum of the four indices.
class TeamTotal : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<TextField> _totalTxt{this, "totalTxt"};
};

// The head coach, with the flag of their country.
class TeamCoach : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<TextField> _headTxt{this, "headTxt"};
    Part<> _flagBox{this, "flagBox"};
    const Ref<Clip> _portraitBox = find("cbox.box"); // null if the drawing has none
};

// Formation and strategy: their names, and the formation's picture under the strategy's arrows. Without a formation, as
// before the line-up is announced, the pitch stays empty.
class TeamFormation : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<TextField> _formationTxt{this, "formationTxt"};
    Part<TextField> _tacticsTxt{this, "tacticsTxt"};
    const Ref<Clip> _fbox = find("fbox"); // null if the drawing has none
};

// The starting eleven, each with a position and four grades.
class TeamMembers : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Parts<> _rows{this, "plist"};
};

// How many players the club has for each position.
class TeamPositionCounts : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<TextField> _countTxt{this, "countTxt"};
};

class TeamStadium : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _moneyTxt{this, "moneyTxt"};
    Part<> _sbox{this, "sbox"};
};

class TeamKits : public TeamBlock {
public:
    void show(const TeamProfile& team) override;

private:
    Part<> _home{this, "uniBox1"};
    Part<> _away{this, "uniBox2"};
};
