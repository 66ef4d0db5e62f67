namespace Zephra.Net;

/// <summary>A player in a room.</summary>
public record MultiplayerUserInfo : SocketPayload
{
    /// <summary>The player's number in the room; every visit gets a new one.</summary>
    public int SessionId { get; init; }

    public string? ProfileId { get; init; }

    public MultiplayerProfileData? ProfileData { get; init; }
}
