// A road is the steps that lead to a screen: one line in tests/roads/SCENE.txt, known as "SCENE/NAME".
//
//     shop:       login overlay:payment
//     shopRules:  road:shop tap:rule1Btn
//
// tests/roads/README.md lists the steps, and what is done with every road.
#pragma once

#include <QStringList>

struct Road {
    QString name;
    QString line; // its steps as they are written

    QString scene() const { return name.section('/', 0, 0); }
    QStringList steps() const; // with the steps of other roads in place of "road:NAME"; throws if there is no such road
};

const std::vector<Road>& allRoads(); // throws for a line that is not a road

// Each word is a scene, a road or a pattern with "*"; no words mean all roads. Throws for a word that names none.
std::vector<Road> roadsNamed(const QStringList& words);

// Replaces each "road:NAME" by the steps of that road.
QStringList spelledOut(const QStringList& steps);
