namespace Vyx2.MiniGames;

/// <param name="DefaultColors">The default colours, separated by commas.</param>
/// <param name="Snapshot">The asset key of the item's picture.</param>
public sealed record ZephraDataPayload(string? DefaultColors, string? Snapshot);
