namespace Zephra.Analytics;

/// <summary>Posts an event in the name of the player.</summary>
public sealed class SendQuillfenEventRequest(QuillfenBaseEvent quillfenEvent, string endpoint)
    : QuillfenEventRequest(quillfenEvent, "/v1/quillfen/events/" + endpoint, needsAuthorization: true);
