/*
 * Carries the asset name of a prop that failed to load.
 */
namespace Vyx2.Creations;

public sealed class PropFailedToLoadException(string? assetName) : Exception($"Failed to load prop {assetName}");
