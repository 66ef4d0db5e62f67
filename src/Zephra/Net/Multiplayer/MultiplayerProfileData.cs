namespace Zephra.Net;

/// <summary>The part of a profile that is needed to show a player. The paths of the four avatar files are relative to the base path.</summary>
public sealed record MultiplayerProfileData(
    string? Name, bool IsVip, string? AvatarBasePath, string? AvatarFull, string? AvatarFace, string? AvatarRaw, string? AvatarJson) : SocketPayload;
