namespace Vyx2.MiniGames;

/// <param name="DefaultColors">With commas between them.</param>
/// <param name="Snapshot">The key of the item's picture.</param>
public sealed record ZephraDataPayload(string? DefaultColors, string? Snapshot);
