using Zephra.Net;

namespace Vyx2.Startup;

/// <summary>Sent once to each player of a group after its backend has replaced its damaged state by a copy.</summary>
public sealed class RestoredStateNews() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "stateRestoredEvent")
{
    /// <summary>When the copy was made. What players have done since then is lost.</summary>
    public DateTimeOffset Copied { get; set; }
}
