// The match viewer. It reads who plays, builds the players' avatars, fetches both halves, shows one after the other,
// and then the evaluation. It closes when something can't be loaded.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/movie/model/MovieCommentInfo.h"
#include "classes/movie/model/MovieLoader.h"
#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "classes/movie/view/FieldArt.h"

class MovieMain : public MatchViewer {
public:
    void init() override;
    void remove() override;

private:
    void onSuccessRead(const Value& reply);
    void buildAvatars();
    void showProgress(double share);
    void loadHalf(int half, const MovieLoader::Done& onDone);
    void onFirstHalf(const std::optional<MovieInfo>& records);
    void onSecondHalf(const std::optional<MovieInfo>& records);

    void showGame();
    void showHalf(bool isFirst);
    void showSecond();
    void showTeams(const MovieTeamsInfo& info, bool isFirst);
    void showEvaluation(const ResultInfo& result, const MovieTeamsInfo& info);
    void giveUp(); // the file of a half can't be loaded
    void term();

    Part<> _loadingMc{this, "loading"};
    Part<> _bar{this, "loading.bar"};
    Part<TextField> _percentTxt{this, "loading.percentTxt"};
    Part<ButtonMotion> _closeBtn{this, "loading.closeBtn"};
    SubScreen _page{this}; // a half, or the evaluation
    SubScreen _teamsPanel{this};

    // The state of one match.
    struct Viewing {
        Value movieAddr; // the file servers
        Ref<MovieTeamPlayerAvatarInfo> playersAvatar;
        Ref<MovieCommentInfo> comments;
        std::shared_ptr<FieldArt> fieldArt;
        Ref<MovieLoader> loader;
        std::optional<MovieInfo> firstMov, secondMov; // until they are shown
        QString prevSoundName;                        // the tune of the screen that opened the viewer
    };

    std::optional<Viewing> _viewing;
    int _animSpeed = 1; // kept for later matches
};
