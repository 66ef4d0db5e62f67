namespace Vyx2.MiniGames;

/// <param name="Type">The places on the avatar that the item occupies, separated by commas.</param>
public sealed record Vyx2DataPayload(string? Type);
