namespace Zephra.Net;

/// <summary>
/// The player is connected again, and the notices of the time between are lost. Whoever keeps something that the backend can change handles
/// this, and asks for it anew.
/// </summary>
public sealed class NewsMissedEvent(string profileId, CancellationToken session) : EventBase
{
    /// <summary>The player's own.</summary>
    public string ProfileId { get; } = profileId;

    /// <summary>Ends when he signs out.</summary>
    public CancellationToken Session { get; } = session;
}
