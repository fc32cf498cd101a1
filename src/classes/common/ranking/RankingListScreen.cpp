#include "classes/common/ranking/RankingListScreen.h"

#include "chara/ChatterCharacter.h"
#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/ranking/RankingPlace.h"
#include "qn/util/DateUtil.h"
#include "qn/util/Rates.h"
#include "social/LeagueName.h"

static const SymbolClass<RankingListScreen> symbol("RankingListScreen");

namespace {

constexpr double rowPitch = 82;
constexpr QSizeF emblemSize(83, 70);
constexpr QSizeF positionSize(60, 38);

QString asSent(const Value& figure, const Value&)
{
    return figure.text();
}

QString evaluation(const Value& sum, const Value& record)
{
    return shortAverageText(sum.number(), record["game_count"].integer(), 1);
}

QString perMatch(const Value& total, const Value& record)
{
    return averageText(total.number(), record["game_count"].integer(), 2);
}

QString league(const Value& galaxyId, const Value&)
{
    return leagueLetter(galaxyId.integer());
}

QString goalDifference(const Value& goals, const Value& record)
{
    const qint64 difference = goals.integer() - record["goaled"].integer();
    return QString(difference > 0 ? "+%1" : "%1").arg(difference);
}

constexpr struct {
    const char* field;
    const char* key;
    QString (*text)(const Value& figure, const Value& record) = asSent;
} columns[] = {
    {"gameTxt", "game_count"},
    {"countTxt", "count"},
    {"evalTxt", "eval", evaluation},
    {"pointTxt", "point"},
    {"leagueTxt", "galaxy_id", league},
    {"goalTxt", "goal"},
    {"goalperTxt", "goal", perMatch},
    {"assistTxt", "assist"},
    {"assistperTxt", "assist", perMatch},
    {"perfectTxt", "perfect"},
    {"perfectperTxt", "perfect", perMatch},
    {"cutTxt", "cut"},
    {"passTxt", "pass"},
    {"winTxt", "win"},
    {"drawTxt", "draw"},
    {"lostTxt", "lost"},
    {"goaledTxt", "goaled"},
    {"getlostTxt", "goal", goalDifference},
};

const Value& valueAt(const Value& record, const QString& path)
{
    const Value* value = &record;
    for (const QString& key : path.split('.'))
        value = &(*value)[key];
    return *value;
}

void fillIfThere(const Clip& clip, const char* field, const QString& text)
{
    if (TextField* const found = clip.find<TextField>(field))
        found->setText(text);
}

} // namespace

QString leaderName(const Value& leader)
{
    const QString name = leader["name"].text();
    return name.isEmpty() ? "-" : name;
}

void RankingListScreen::init(const RankingList& list, Handler<> onReady, Handler<> onReturn)
{
    _list = list;
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    if (TabRow* const tabs = _posTabs ? _posTabs : _kindTabs)
        tabs->init({this, &RankingListScreen::read}, 0, TabRow::SelectedTab::TellsAgain);
    read(0);
}

void RankingListScreen::initWithRows(const RankingList& list, const Value& rows, Handler<> onReturn)
{
    _list = list;
    _kind = list.kind;
    _returnBtn->onExecute(std::move(onReturn));
    config({{"list", rows}});
}

void RankingListScreen::read(int tab)
{
    _kind = _kindTabs ? _list.kinds[size_t(tab)] : _list.kind;
    _box->remove();
    if (_kind.board) {
        Clip& bkBox = part("bkBox");
        bkBox.removeChildren();
        bkBox.addChild(create(_kind.board));
    }

    Value args = Value::record();
    if (_posTabs)
        args.set("position", tab);
    const int number = ++_reads;
    callLoading(_kind.command, args, {this, [=, this](const Value& reply) { onSuccessRead(number, reply); }});
}

void RankingListScreen::onSuccessRead(int number, const Value& reply)
{
    if (number != _reads)
        return;
    std::exchange(_onReady, {})();
    config(reply);
}

void RankingListScreen::config(const Value& reply)
{
    fillIfThere(*this, "date1Txt", DateUtil::getMD(reply["begin_date"].text()));
    fillIfThere(*this, "date2Txt", DateUtil::getMD(reply["end_date"].text()));
    _listData = reply["list"].packed();
    _box->init({.count = _listData.size(),
        .symbol = _kind.row,
        .pitch = rowPitch,
        .onFill = {this, &RankingListScreen::fillRow},
        .onLoad = {this, &RankingListScreen::loadEmblem},
        .onTap = {this, &RankingListScreen::onTapTeam}});
    if (_list.speech)
        part<ChatterCharacter>("secretary").onSpeak(_list.speech);
}

void RankingListScreen::fillRow(int i, Clip& row)
{
    const Value& record = _listData[i];
    const QString name = valueAt(record, _list.record.name).text();
    row.part<TextField>("nameTxt").setText(name);
    markOwn(row,
        _list.record.isClub ? isOwnClub(valueAt(record, _list.record.tid))
                            : isOwnPlayer(name, valueAt(record, _list.record.emblem).text()));
    for (const auto& column : columns)
        fillIfThere(row, column.field, column.text(record[column.key], record));
    if (Clip* const posBox = row.find("posBox"))
        showLibraryPicture(posBox, "Position" + record["position"].text(), positionSize);
    showPlace(row, record["rank"]);
}

void RankingListScreen::loadEmblem(int i, Clip& row, const Handler<>& next)
{
    showDataPicture(row.find("box"), valueAt(_listData[i], _list.record.emblem).text(), emblemSize, next);
}

void RankingListScreen::onTapTeam(int i)
{
    visitClub(valueAt(_listData[i], _list.record.tid).integer());
}
