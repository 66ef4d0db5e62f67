using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>A garment with all its data, so that the client needs no further request.</summary>
public sealed record ItemPayload(
    string? GraphicsResourceIdentifier, AdditionalDataPayload? AdditionalData, string? LookUpId, string? NameResourceIdentifier, string[]? TagIds) : SocketPayload;
