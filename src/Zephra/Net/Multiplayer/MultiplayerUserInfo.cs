namespace Zephra.Net;

/// <summary>A player in a room.</summary>
public record MultiplayerUserInfo : SocketPayload
{
    /// <summary>Holds for this visit only.</summary>
    public int SessionId { get; init; }

    public string? ProfileId { get; init; }

    public MultiplayerProfileData? ProfileData { get; init; }
}
