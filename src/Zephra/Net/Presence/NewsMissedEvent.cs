namespace Zephra.Net;

/// <summary>
/// Published when the player is connected again after a lost connection, or for the first time after a failed attempt. Notifications
/// from the time between are lost, so whoever keeps data that the backend can change must fetch it again.
/// </summary>
public sealed class NewsMissedEvent(string profileId, CancellationToken session) : EventBase
{
    /// <summary>The local player's profile id.</summary>
    public string ProfileId { get; } = profileId;

    /// <summary>Cancelled when the player signs out.</summary>
    public CancellationToken Session { get; } = session;
}
