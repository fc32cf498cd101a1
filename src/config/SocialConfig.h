// The app's fixed values, and the folder of every scene module in the package.
#pragma once

#include "base/Single.h"
#include "config/Scene.h"

#include <QMap>
#include <QString>

struct SocialConfig : Single<SocialConfig> {
    const QString appName = "PitchFiesta";
    const int timeout = 240; // frames until a download of a picture is given up
    const QString version = "2.5";
    QString review = "0.0"; // the version for which the user last took the reward for a review

    // Module folders by scene key.
    const QMap<QString, QString> pathAry{
        {Scene::start, "Start"},
        {Scene::ground, "Ground"},
        {Scene::practice, "Practice"},
        {Scene::game, "Game"},
        {Scene::city, "City"},
        {Scene::movie, "Movie"},
        {Scene::payment, "Payment"},
        {Scene::subPlayer, "SubPlayer"},
        {Scene::autoPractice, "Auto"},
        {Scene::event, "Event"},
        {Scene::training, "Training"},
        {Scene::cup, "Cup"},
        {Scene::allstar, "Allstar"},
        {"game_char_green", "game_char_green"},
        {"game_char_red", "game_char_red"},
        {"game_char_white", "game_char_white"},
        {"game_char_yellow", "game_char_yellow"},
        {"game_char_blue", "game_char_blue"},
        {"game_char_black", "game_char_black"},
        {"game_char_purple", "game_char_purple"},
        {"game_char_gk_grey", "game_char_gk_grey"},
        {"game_char_gk_purple", "game_char_gk_purple"},
        {"game_char_gk_yellow", "game_char_gk_yellow"},
    };
};
