#include "desktop/Options.h"

#include <QCommandLineParser>
#include <QUrl>

#include <stdexcept>

namespace {

void require(bool holds, const QString& complaint)
{
    if (!holds)
        throw std::runtime_error(complaint.toStdString());
}

bool isWebAddress(const QString& text)
{
    const QUrl url(text, QUrl::StrictMode);
    return (url.scheme() == "http" || url.scheme() == "https") && !url.host().isEmpty() && !url.hasQuery()
        && !url.hasFragment();
}

// One name for each server, however its address is written. It has no slash, so that it can't lead to another folder.
QString hostOf(QUrl server)
{
    if (server.port() == (server.scheme() == "https" ? 443 : 80))
        server.setPort(-1);
    const QString place
        = server.toString(QUrl::RemoveScheme | QUrl::RemoveUserInfo | QUrl::NormalizePathSegments | QUrl::FullyEncoded);
    return QUrl::toPercentEncoding(place.split('/', Qt::SkipEmptyParts).join('/'));
}

} // namespace

Options::Options(const QStringList& arguments, const QStringList& situations)
{
    const QString usual("new-day");
    const QCommandLineOption serverOption(
        "server", "The game server's address; without it the game starts a local server of its own.", "address");
    const QCommandLineOption situationOption("situation",
        "The phase of a match or season at the local server, instead of " + usual + ": " + situations.join(", ") + ".",
        "name", usual);
    const QCommandLineOption trialOption(
        "trial", "Start without stored data, go from the title to the home scene, and exit.");
    const QCommandLineOption helpOption({"h", "help"}, "Show this help.");

    QCommandLineParser parser;
    parser.addOptions({serverOption, situationOption, trialOption, helpOption});
    const bool isRead = parser.parse(arguments);
    require(isRead, parser.errorText());
    const QStringList words = parser.positionalArguments();
    require(words.isEmpty(), '"' + words.value(0) + "\" is no option; --help lists them.");

    if (parser.isSet(helpOption))
        help = "Usage: ./run [options]\n\n" + parser.helpText().section("\n\n", 1);
    address = parser.value(serverOption);
    situation = parser.value(situationOption);
    trial = parser.isSet(trialOption);

    if (!parser.isSet(serverOption))
        return;
    require(isWebAddress(address), '"' + address + "\" is no server's address; one is like https://host/");
    require(!trial && !parser.isSet(situationOption),
        "--situation and --trial are for the local server, not for --server.");
    host = hostOf(address);
}
