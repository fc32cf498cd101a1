// A singleton, created when it is first used.
//
//     struct OwnPlayer : Single<OwnPlayer> { … };
//     const qint64 iid = OwnPlayer::instance().iid;
#pragma once

template <class T>
struct Single {
    static T& instance()
    {
        static T one;
        return one;
    }
};
