namespace Zephra.Assets;

/// <summary>Makes the places known that assets come from.</summary>
public interface IAssetManagerConfig
{
    Task InitializeAsync(CancellationToken ct);
}
