namespace Zephra.Analytics;

/// <summary>Posts an event that happened before a player had signed in.</summary>
public sealed class SendAnonymousQuillfenEventRequest(QuillfenBaseEvent quillfenEvent, string endpoint)
    : QuillfenEventRequest(quillfenEvent, "/v1/quillfen/anon/events/" + endpoint, needsAuthorization: false);
