#include "social/DeviceNotes.h"

#include "config/SocialConfig.h"
#include "qn/util/KeyValueStore.h"
#include "qn/util/SoundLoaderUtil.h"
#include "social/SocialInfo.h"

QString deviceNotesStore()
{
    return SocialConfig::instance().appName;
}

static Ref<KeyValueStore> notes()
{
    return KeyValueStore::open(deviceNotesStore());
}

Value deviceNote(const QString& subject)
{
    return notes()->data[subject];
}

void setDeviceNote(const QString& subject, const Value& note)
{
    const Ref<KeyValueStore> store = notes();
    if (note.isNothing())
        store->data.remove(subject);
    else
        store->data.set(subject, note);
    if (store->flush())
        return;
    makeRoomOnDevice();
    store->flush();
}

void makeRoomOnDevice()
{
    KeyValueStore::deletePictures(FileDeletion::AtOnce);
    SoundLoaderUtil::deleteStored(FileDeletion::AtOnce);
}

QString accountMark()
{
    const SocialInfo& info = SocialInfo::instance();
    return info.encrypt(info.uid).value_or(QString());
}
