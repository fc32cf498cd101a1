/*
 * Packs messages into an AMF packet and unpacks them again. The frame and the outermost markers
 * are AMF0, while the values that are sent are AMF3, each behind a marker that announces the
 * switch. Every message has its own writer or reader, so reference numbers start afresh in each.
 * Errors inside are thrown as AmfError and become an empty result at the two public functions.
 */
#include "amf/Remoting.h"

#include "amf/Amf0Reader.h"
#include "amf/Amf0Type.h"
#include "amf/Amf3Writer.h"

namespace {

constexpr quint16 newestVersion = 3;

template <class Number>
void write(QByteArray& output, size_t number)
{
    // A text of 65,536 bytes is refused here; cast to quint16, its length would become 0.
    if (number > std::numeric_limits<Number>::max())
        throw AmfError();
    const Number bytes = qToBigEndian(Number(number));
    output.append(reinterpret_cast<const char*>(&bytes), sizeof bytes);
}

void writeText(QByteArray& output, const QString& text)
{
    const QByteArray bytes = text.toUtf8();
    write<quint16>(output, size_t(bytes.size()));
    output.append(bytes);
}

QByteArray encodeBody(const RemotingMessage& message)
{
    QByteArray body;
    AmfNesting nesting;
    // One writer serves all arguments of the message, so a later argument may refer to a part of
    // an earlier one.
    Amf3Writer writer(body, nesting);
    const auto writeValue = [&](const Value& value) {
        body.append(char(Amf0Type::Amf3));
        writer.write(value);
    };

    const bool isCall = !message.response.isEmpty(); // only a call expects an answer
    if (isCall) {
        body.append(char(Amf0Type::Array));
        write<quint32>(body, size_t(message.body.size()));
        for (const Value& argument : message.body)
            writeValue(argument);
    } else {
        writeValue(message.body);
    }
    return body;
}

void skipHeader(AmfInput& input)
{
    input.readShortText();
    input.read<quint8>();  // whether it must be understood
    input.read<quint32>(); // its size, which not every server knows
    // The value has to be read to find where it ends, as the size above cannot be relied on.
    Amf0Reader(input).read();
}

RemotingMessage readMessage(AmfInput& input)
{
    // Initializers in braces run from left to right, so the target is read before the response, as
    // encodeRemoting writes them.
    RemotingMessage message{.target = input.readShortText(), .response = input.readShortText(), .body = {}};
    input.read<quint32>(); // its size
    message.body = Amf0Reader(input).read();
    return message;
}

} // namespace

QByteArray encodeRemoting(const std::vector<RemotingMessage>& messages)
try {
    QByteArray output;
    write<quint16>(output, newestVersion);
    write<quint16>(output, 0); // headers
    write<quint16>(output, messages.size());
    for (const RemotingMessage& message : messages) {
        // Encoded apart from the output, because its size has to be written before it.
        const QByteArray body = encodeBody(message);
        writeText(output, message.target);
        writeText(output, message.response);
        write<quint32>(output, size_t(body.size()));
        output.append(body);
    }
    // At least the six bytes of the three numbers above, so an empty result can only mean failure.
    return output;
} catch (const AmfError&) {
    return {};
}

// Ignores what follows the last message: a server's page may end in a line break.
std::optional<std::vector<RemotingMessage>> decodeRemoting(const QByteArray& bytes)
try {
    AmfInput input(bytes);
    if (input.read<quint16>() > newestVersion)
        return {};
    for (auto headers = input.read<quint16>(); headers > 0; --headers)
        skipHeader(input);
    std::vector<RemotingMessage> messages;
    for (auto count = input.read<quint16>(); count > 0; --count)
        messages.push_back(readMessage(input));
    return messages;
} catch (const AmfError&) {
    return {};
}
