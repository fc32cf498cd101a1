#include "config/SocialConfig.h"

#include "config/Scene.h"

SocialConfig& SocialConfig::instance()
{
    static SocialConfig config;
    return config;
}

SocialConfig::SocialConfig()
    : pathAry{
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
    }
{
}
