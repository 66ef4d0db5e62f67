namespace Zephra.Net;

/// <summary>Something that the client tells the presence service.</summary>
/// <param name="type">The service's number for this kind of message.</param>
/// <param name="data">What goes with it.</param>
public class PresenceSocketMessage(string type, object? data = null)
{
    public string Type { get; } = type;

    public object? Data { get; } = data;
}

/// <summary>Ends the player's sessions on other machines, so that he can go on here.</summary>
public sealed class PresenceLogOutOtherMessage() : PresenceSocketMessage(PresenceMessageType.LogOutOtherSessions);
