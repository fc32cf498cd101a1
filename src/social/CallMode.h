// How a call to the server treats the loading indicator, and the user when no answer comes.
#pragma once

enum class CallMode {
    Plain,       // hides the indicator that its caller has shown, unless the call succeeds
    NoIndicator, // leaves the indicator alone
    Loading,     // shows the indicator, and hides it before `onSuccess` runs
    LoadingOnce, // the same, but the user is not asked to resend: `onEnd` finds out whether the server has done it
};
