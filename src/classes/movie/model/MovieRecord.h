// One record of a match file: fields separated by commas, of which the first is the id.
//
//     const MovieRecord goal("5003,2,1");
//     goal.id() == Config::REQUEST_GAME_GOAL && goal.integer(1) == 2
//
// Reading never fails: a field that is missing, or is not a number, reads as "" or 0.
#pragma once

#include "classes/movie/model/Config.h"

#include <QByteArray>
#include <QString>

#include <string_view>
#include <vector>

class MovieRecord {
public:
    static constexpr int largest = 100'000'000; // numbers are limited to this, so that their sums can't overflow

    explicit MovieRecord(QByteArray text = {}, char separator = ',');

    Config::RecordId id() const { return Config::RecordId(integer(0)); }
    int size() const { return int(_ends.size()); }

    bool isNumber(int index) const;
    double real(int index) const;
    int integer(int index) const { return int(real(index)); }
    qint64 iid(int index) const; // a player's id
    QString text(int index) const;
    QString decodedText(int index) const; // percent-encoded; a broken escape stands for itself
    MovieRecord items(int index) const;   // the values of a field that holds several, separated by spaces

private:
    std::string_view field(int index) const;

    QByteArray _text;
    std::vector<int> _ends; // of the fields
};
