#include "config/SocialConfig.h"

SocialConfig& SocialConfig::instance()
{
    static SocialConfig config;
    return config;
}

SocialConfig::SocialConfig()
    : pathAry{
        {"start", "Start"},
        {"ground", "Ground"},
        {"practice", "Practice"},
        {"game", "Game"},
        {"city", "City"},
        {"movie", "Movie"},
        {"payment", "Payment"},
        {"subPlayer", "SubPlayer"},
        {"auto", "Auto"},
        {"event", "Event"},
        {"training", "Training"},
        {"cup", "Cup"},
        {"allstar", "Allstar"},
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
