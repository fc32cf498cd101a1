// A road is the steps that lead to a screen: one line in tests/roads/SCENE.txt, known as "SCENE/NAME".
//
//     shop:       login overlay:payment
//     shopRules:  road:shop tap:rule1Btn
//
// tests/roads/README.md tells the steps, and what is done with every road.
#pragma once

#include <QStringList>

struct Road {
    QString name;
    QString line; // its steps as they are written

    QString scene() const { return name.section('/', 0, 0); }
    QStringList steps() const; // with those of the roads that it goes on from; throws when there is no such road
};

const std::vector<Road>& allRoads(); // throws for a line that is no road

// Those that a word names, as a scene, a road or with "*"; all for no words. Throws for a word that names none.
std::vector<Road> roadsNamed(const QStringList& words);

// The steps with those of NAME in place of each "road:NAME".
QStringList spelledOut(const QStringList& steps);
