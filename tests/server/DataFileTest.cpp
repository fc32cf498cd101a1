/*
 * Reads the JSON files below the server folder, collects the pictures they lead to and checks that
 * each exists under server/data. namedPictures() walks a document recursively, taking written
 * paths as they are and asking builtPictures() for those put together from several fields.
 * itemPictures() gets the paths of a look's item from avatarPartFiles(), so the test follows the
 * client's own rule.
 */
#include "base/SourcePath.h"
#include "chara/AvatarParts.h"

#include <QDirIterator>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include <gtest/gtest.h>

namespace {

// The pictures that a figure loads for one item of its look, on the field and in goal.
QStringList itemPictures(const QString& key, const QJsonObject& json)
{
    Value item = Value::record();
    for (const char* field : {"path", "filename", "filename_back"})
        item.set(field, json[field].toString());
    item.set("bid", json["bid"].toInteger());

    QStringList pictures;
    for (const int position : {0, 10}) {
        Value player{{"position", position}};
        player.set(key, item);
        for (const QString& file : avatarPartFiles(player)) {
            // Names without a leading slash are not paths below server/data and are left out.
            if (file.startsWith('/'))
                pictures << file;
        }
    }
    return pictures;
}

// The pictures whose paths the client builds from a record: those of a look's item, a kit or a coach's flag.
QStringList builtPictures(const QString& key, const QJsonObject& record)
{
    QStringList pictures;
    if (record.contains("path") && record.contains("filename"))
        pictures << itemPictures(key, record);
    if (record.contains("file_path") && record.contains("color")) {
        // With file_path "/kit/" and filename "7", the first one is "/kit/body_7.png".
        for (const char* part : {"body_", "shoulder_left_", "shoulder_right_"})
            pictures << record["file_path"].toString() + part + record["filename"].toString() + ".png";
    }
    if (record.contains("country") && record.contains("offense_fp"))
        pictures << "/flag/" + record["country"].toString() + ".gif";
    return pictures;
}

QStringList namedPictures(const QJsonValue& json, const QString& key = {})
{
    // The Qt conversions give an empty value for another type, so a number passes through the
    // whole function and yields nothing.
    const QString text = json.toString();
    if (text.startsWith('/') && (text.endsWith(".png") || text.endsWith(".gif")))
        return {text};

    const QJsonObject record = json.toObject();
    QStringList pictures = builtPictures(key, record);
    for (const QString& name : record.keys())
        pictures << namedPictures(record[name], name);
    // The items of an array keep the array's key, because itemPictures() needs to know which part
    // of the look they are.
    for (const QJsonValue& item : json.toArray())
        pictures << namedPictures(item, key);
    return pictures;
}

} // namespace

TEST(DataFilesTest, everyPictureThatTheServerNamesExists)
{
    qsizetype count = 0;
    for (QDirIterator files(sourcePath("server"), {"*.json"}, QDir::Files, QDirIterator::Subdirectories);
         files.hasNext();) {
        QFile file(files.next());
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        const QJsonDocument json = QJsonDocument::fromJson(file.readAll());
        // A broken file is reported but doesn't end the test, so the other files are still
        // checked.
        EXPECT_FALSE(json.isNull()) << qPrintable(file.fileName());
        const QStringList pictures = json.isArray() ? namedPictures(json.array()) : namedPictures(json.object());
        for (const QString& picture : pictures)
            EXPECT_TRUE(QFile::exists(sourcePath("server/data") + picture))
                << qPrintable(file.fileName() + " names " + picture);
        count += pictures.size();
    }
    // Without this the test would pass if no file or no picture had been found.
    EXPECT_GT(count, 0);
}
