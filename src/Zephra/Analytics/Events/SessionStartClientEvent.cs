namespace Zephra.Analytics;

public sealed class SessionStartClientEvent() : QuillfenBaseEvent("session_start_client");
