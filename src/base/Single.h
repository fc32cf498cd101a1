// A thing that there is one of, made when it is first asked for.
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
