// What a search has found, clubs or players: a row for each, with the way to the club's ground.
#pragma once

#include "qn/ui/RowList.h"
#include "social/Screen.h"

class GroundSearchResult : public Screen {
protected:
    void search(const QString& command, Value args, const QString& rowSymbol, Handler<> onReady);

    virtual void showHit(const Value& hit, const Clip& row) const = 0;
    virtual qint64 clubOf(const Value& hit) const = 0;
    virtual bool isOwn(const Value& hit) const = 0;

private:
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);

    Part<RowList> _box{this, "box"};
    Part<> _emptyMc{this, "emptyMc"};

    QString _rowSymbol;
    Handler<> _onReady;
    Value _hits;
};

class GroundSearchTeamResult : public GroundSearchResult {
public:
    void init(Handler<> onReady, const Value& league, const Value& formation, const Value& strategy);

private:
    void showHit(const Value& hit, const Clip& row) const override;
    qint64 clubOf(const Value& hit) const override { return hit["team"]["tid"].integer(); }
    bool isOwn(const Value& hit) const override;

    QString _league;
};

class GroundSearchPlayerResult : public GroundSearchResult {
public:
    void init(Handler<> onReady, const QString& playerName);

private:
    void showHit(const Value& hit, const Clip& row) const override;
    qint64 clubOf(const Value& hit) const override { return hit["player"]["tid"].integer(); }
    bool isOwn(const Value& hit) const override;
};
