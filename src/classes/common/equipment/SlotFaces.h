// Shows what one slot holds: a skill card, an ability or a drink, or a placeholder if it is empty. The slot screens
// show three; a list shows the one that it is about to change.
//
//     Part<SkillFace> _currentMc{this, "currentMc"}; // <use game:part="currentMc" href="slots.svg#SkillFace"/>
//     _currentMc->show(card);
//
// All are drawn around (0, 0), in modules/Families/slots.svg: 184 x 356, a drink 300 x 300. For another layout, give a
// group the class and its parts.
#pragma once

#include "classes/common/bonus/BonusLines.h"

class SlotFace : public Clip {
public:
    virtual void show(const Value& item) = 0; // a missing record is an empty slot

    // For long lists: after deferPicture(), show() no longer loads the picture; the other two load and unload it.
    void deferPicture() { _defersPicture = true; }
    void loadPicture(const Handler<>& onComplete = {});
    void unloadPicture() { _box->removeChildren(); }

protected:
    void showPicture(const Value& item, QSizeF box, bool fillsBox = false);
    void showPlaceholder(const QString& path, QSizeF box);

private:
    struct Source {
        QString baseUrl;
        QString path;
        QSizeF box;
        bool fillsBox = false; // enlarges smaller pictures
    };
    void setPicture(Source source);

    Part<> _box{this, "box"};
    Source _source;
    bool _defersPicture = false;
};

class SkillFace : public SlotFace {
public:
    static Bonuses bonusesOf(const Value& card); // none for an empty slot
    void show(const Value& card) override;

private:
    Part<> _level{this, "level"};
    Part<TextField> _levelTxt{this, "level.levelTxt"};
    Part<BonusLines> _bonusMc{this, "bonusMc"};
    Part<> _emptyMc{this, "emptyMc"};
};

class AbilityFace : public SlotFace {
public:
    static Bonuses bonusesOf(const Value& ability); // none for an empty slot
    void show(const Value& ability) override;

private:
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<BonusLines> _bonusMc{this, "bonusMc"};
    Part<> _emptyMc{this, "emptyMc"};
};

class DrinkFace : public SlotFace {
public:
    static constexpr const char* noDrinkPicture = "/item_empty.png"; // in the package
    void show(const Value& drink) override;

private:
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<TextField> _descriptionTxt{this, "descriptionTxt"};
    Part<> _emptyMc{this, "emptyMc"};
};
