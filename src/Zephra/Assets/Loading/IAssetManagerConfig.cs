namespace Zephra.Assets;

/// <summary>Sets up the repositories that assets are loaded from.</summary>
public interface IAssetManagerConfig
{
    Task InitializeAsync(CancellationToken ct);
}
