#include "desktop/QtHttp.h"
#include "tests/harness/EventLoop.h"

#include <QTcpServer>
#include <QTcpSocket>

#include <gtest/gtest.h>

// Runs a server that sends the same bytes to every client, and keeps what it receives.
class HttpTest : public testing::Test {
protected:
    HttpTest()
    {
        server.listen(QHostAddress::LocalHost);
        address = QString("http://127.0.0.1:%1/data").arg(server.serverPort());
        QObject::connect(&server, &QTcpServer::newConnection, &server, [this] {
            QTcpSocket* const socket = server.nextPendingConnection();
            QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] {
                request += socket->readAll();
                if (hangsUp && request.endsWith("body"))
                    socket->disconnectFromHost();
                if (hangsUp)
                    return;
                socket->write(response);
                if (!response.isEmpty())
                    socket->disconnectFromHost();
            });
            QObject::connect(socket, &QTcpSocket::disconnected, &server, [this] { ++closed; });
        });
    }

    Http::Done keepAnswer()
    {
        return {receiver.get(), [this](const HttpAnswer& got) {
                    answer = got;
                    ++answers;
                    underWay = nullptr;
                }};
    }

    struct Receiver : Object {};
    const Ref<Receiver> receiver = make<Receiver>();

    QTcpServer server;
    QByteArray request;
    QByteArray response;
    bool hangsUp = false; // without an answer, once it has read a body
    int closed = 0;

    QUrl address;
    const Ref<QtHttp> http = make<QtHttp>(std::chrono::milliseconds(300), 1000);
    Ref<HttpRequest> underWay;
    HttpAnswer answer;
    int answers = 0;
};

TEST_F(HttpTest, answersOnce)
{
    const QByteArray ok = "HTTP/1.1 200 OK\r\n";
    const struct {
        const char* what;
        QByteArray response;
        int status;
        QByteArray body;
    } cases[] = {
        {"whole", ok + "Content-Length: 4\r\n\r\nbody", 200, "body"},
        {"refused", "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone", 404, "gone"},
        {"broken off", ok + "Content-Length: 9\r\n\r\nbody", 0, ""},
        {"as large as allowed", ok + "Content-Length: 1000\r\n\r\n" + QByteArray(1000, 'x'), 200,
            QByteArray(1000, 'x')},
        {"too large", ok + "Content-Length: 1001\r\n\r\n" + QByteArray(1001, 'x'), 0, ""},
        {"sent to a file", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n", 0, ""},
        {"no answer", "", 0, ""},
    };
    for (const auto& [what, sent, status, body] : cases) {
        SCOPED_TRACE(what);
        response = sent;
        answers = 0;
        underWay = http->get(address, keepAnswer());
        EXPECT_EQ(answers, 0);
        ASSERT_TRUE(runUntil([this] { return answers > 0; }));
        EXPECT_EQ(answer.status, status);
        EXPECT_EQ(answer.body, body);
        EXPECT_EQ(answer.error.isEmpty(), status == 200);
    }
    EXPECT_EQ(answers, 1);
}

TEST_F(HttpTest, readsNoFiles)
{
    underWay = http->get(QUrl("file:///etc/hostname"), keepAnswer());
    EXPECT_EQ(answers, 0);
    ASSERT_TRUE(runUntil([this] { return answers > 0; }));
    EXPECT_EQ(answer.status, 0);
    EXPECT_EQ(answer.body, "");
}

TEST_F(HttpTest, posts)
{
    response = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
    underWay = http->post(address, "application/x-amf", QByteArray("a\0b", 3), keepAnswer());
    ASSERT_TRUE(runUntil([this] { return answers > 0; }));
    EXPECT_TRUE(request.startsWith("POST /data HTTP/1.1\r\n"));
    EXPECT_TRUE(request.toLower().contains("content-type: application/x-amf\r\n"));
    EXPECT_TRUE(request.toLower().contains("connection: close\r\n")) << "else the next one may meet a line that ends";
    EXPECT_TRUE(request.endsWith(QByteArray("\r\n\r\na\0b", 7)));
}

TEST_F(HttpTest, postsDoNotWaitForFiles)
{
    constexpr int mostLines = 6; // connections that one QNetworkAccessManager opens to a server
    const Ref<QtHttp> patient = make<QtHttp>(std::chrono::seconds(10));
    std::vector<Ref<HttpRequest>> files;
    for (int i = 0; i < mostLines; ++i)
        files.push_back(patient->get(address, {}));
    ASSERT_TRUE(runUntil([this] { return request.count("GET ") == mostLines; }));
    response = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
    underWay = patient->post(address, "application/x-amf", "body", keepAnswer());
    ASSERT_TRUE(runUntil([this] { return answers > 0; }));
    EXPECT_EQ(answer.status, 200);
}

TEST_F(HttpTest, waitsAsLongAsDataArrives)
{
    underWay = http->get(address, keepAnswer());
    ASSERT_TRUE(runUntil([this] { return !request.isEmpty(); }));
    QTcpSocket* const socket = server.findChild<QTcpSocket*>();
    socket->write("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\n");
    for (const char letter : {'m', 'a', 't', 'c', 'h'}) { // altogether longer than the timeout
        const QDeadlineTimer pause(100);
        runUntil([&] { return pause.hasExpired(); });
        socket->write(&letter, 1);
    }
    ASSERT_TRUE(runUntil([this] { return answers > 0; }));
    EXPECT_EQ(answer.body, "match");
}

TEST_F(HttpTest, isSilentOnceDropped)
{
    underWay = http->get(address, keepAnswer());
    ASSERT_TRUE(runUntil([this] { return !request.isEmpty(); }));
    underWay = nullptr;
    ASSERT_TRUE(runUntil([this] { return closed == 1; })); // well before the timeout
    EXPECT_EQ(answers, 0);
}

TEST_F(HttpTest, postsOnceToAServerThatHangsUp)
{
    hangsUp = true;
    underWay = http->post(address, "application/x-amf", "body", keepAnswer());
    ASSERT_TRUE(runUntil([this] { return answers > 0; }));
    EXPECT_EQ(answer.status, 0);
    EXPECT_EQ(request.count("POST "), 1);
}
