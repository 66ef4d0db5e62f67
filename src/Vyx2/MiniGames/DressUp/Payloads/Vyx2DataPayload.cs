namespace Vyx2.MiniGames;

/// <param name="Type">The places that the item takes on an avatar, with commas between them.</param>
public sealed record Vyx2DataPayload(string? Type);
