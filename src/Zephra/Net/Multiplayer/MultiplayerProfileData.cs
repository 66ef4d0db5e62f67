namespace Zephra.Net;

/// <summary>Enough of a profile to show the player. The four files lie below the base path.</summary>
public sealed record MultiplayerProfileData(
    string? Name, bool IsVip, string? AvatarBasePath, string? AvatarFull, string? AvatarFace, string? AvatarRaw, string? AvatarJson) : SocketPayload;
