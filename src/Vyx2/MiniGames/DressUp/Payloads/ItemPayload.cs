using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>A garment, told so fully that nobody needs to look it up.</summary>
public sealed record ItemPayload(
    string? GraphicsResourceIdentifier, AdditionalDataPayload? AdditionalData, string? LookUpId, string? NameResourceIdentifier, string[]? TagIds) : SocketPayload;
