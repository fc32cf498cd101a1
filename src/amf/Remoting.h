// The envelope in which remote calls and their answers travel: AMF0 around AMF3 values.
#pragma once

#include "base/Value.h"

#include <optional>

struct RemotingMessage {
    QString target;   // a call: the remote method; an answer: the call's response name with "/onResult" or "/onStatus"
    QString response; // a call: the name under which its answer comes back
    Value body;       // a call: the list of arguments; an answer: the returned value
};

QByteArray encodeRemoting(const std::vector<RemotingMessage>& messages);
std::optional<std::vector<RemotingMessage>> decodeRemoting(const QByteArray& bytes); // nothing when damaged
