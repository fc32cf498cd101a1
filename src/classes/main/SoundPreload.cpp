#include "classes/main/SoundPreload.h"

#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

namespace {

struct Sound {
    const char* key;
    const char* path;
};

constexpr Sound tunes[] = {
    {"ground", "/sound/bgm_ground.mp3"},
    {"clubhouse", "/sound/bgm_clubhouse.mp3"},
    {"practice", "/sound/bgm_practice.mp3"},
    {"sugoroku", "/sound/bgm_sugoroku.mp3"},
    {"picup", "/sound/bgm_pickup.mp3"},
    {"city", "/sound/bgm_city.mp3"},
    {"movie", "/sound/bgm_movie.mp3"},
    {"movieResult", "/sound/bgm_movie_result.mp3"},
    {"game", "/sound/bgm_game.mp3"},
    {"top", "/sound/bgm_top.mp3"},
    {"tutorial", "/sound/bgm_tutorial.mp3"},
    {"abroad", "/sound/bgm_abroad.mp3"},
};

constexpr Sound effects[] = {
    {"coin", "/sound/se_coin.mp3"},
    {"dice1", "/sound/se_dice1.mp3"},
    {"dice2", "/sound/se_dice2.mp3"},
    {"talk", "/sound/se_talk.mp3"},
    {"step", "/sound/se_step.mp3"},
    {"practiceResult", "/sound/se_practice_result.mp3"},
    {"goal", "/sound/se_goal.mp3"},
    {"goal_short", "/sound/se_goal_short.mp3"},
    {"fire", "/sound/se_fire.mp3"},
    {"tatata", "/sound/se_tatata.mp3"},
    {"doka", "/sound/se_doka.mp3"},
    {"pipipi", "/sound/se_pipipi.mp3"},
    {"pipi", "/sound/se_pipi.mp3"},
    {"gacha", "/sound/se_gacha.mp3"},
    {"pon", "/sound/se_pon1.mp3"},
    {"pon2", "/sound/se_pon2.mp3"},
    {"button", "/sound/se_button1.mp3"},
    {"button2", "/sound/se_button2.mp3"},
    {"abroad", "/sound/se_abroad_result.mp3"},
    {"camera", "/sound/se_camera.mp3"},
};

// Fills the tables of SocialSound for one family: the tunes or the effects.
template <size_t count>
void enter(
    const Sound (&family)[count], QHash<QString, Ref<SoundLoaderUtil>>& sounds, QStringList& names, QStringList& paths)
{
    names.clear();
    paths.clear();
    for (const Sound& sound : family) {
        sounds.insert(sound.key, make<SoundLoaderUtil>());
        names.append(sound.key);
        paths.append(sound.path);
    }
}

} // namespace

SoundPreload::SoundPreload(Container* display, Handler<> onComplete)
{
    SocialSound& player = SocialSound::instance();
    player.soundOn = true;
    enter(tunes, player.sound, player.soundName, player.soundPath);
    enter(effects, player.se, player.seName, player.sePath);
    for (const QString& key : player.soundName)
        _sounds.push_back(player.sound[key]);
    for (const QString& key : player.seName)
        _sounds.push_back(player.se[key]);
    _paths = player.soundPath + player.sePath;
    _preparation = make<Preparation>(display, std::vector{int(std::size(tunes)), int(std::size(effects))},
        LoadChain::Load{this, &SoundPreload::loadSound}, std::move(onComplete));
    _preparation->start();
}

void SoundPreload::loadSound(int i, const Handler<>& next)
{
    _sounds[size_t(i)]->loadurl(
        SocialInfo::instance().dataUrl(), _paths[i], {this, [=, this] { onCompleteSound(i, next); }});
}

void SoundPreload::onCompleteSound(int i, const Handler<>& next)
{
    SocialSound& player = SocialSound::instance();
    const QString tune = player.soundName.value(i);
    if (!tune.isEmpty() && tune == player.soundNum()) { // a screen has started the tune before it was loaded
        player.onStopSound();
        player.onPlaySound(tune);
    }
    next();
}
