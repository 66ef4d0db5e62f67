using Engine.Drawing;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Shows one of the game's own pictures by its asset key.</summary>
public sealed class AssetSnapshot : SnapshotBase
{
    private string? currentAssetKey;
    private bool isBlind;

    public void Show(string assetKey) => Show(assetKey, blind: false);

    /// <summary>Shows a picture even if no asset catalogue lists it.</summary>
    public void ShowBlind(string assetKey) => Show(assetKey, blind: true);

    public override void Clear()
    {
        currentAssetKey = null;
        base.Clear();
    }

    protected override IAssetLoader<Texture>? StartLoad() => isBlind
        ? Managers.AssetManager.LoadAssetBlind<Texture>(currentAssetKey!, ZephraFileExtensions.PNG)
        : Managers.AssetManager.LoadAssetAsync<Texture>(currentAssetKey!);

    private void Show(string assetKey, bool blind)
    {
        if (assetKey == currentAssetKey)
            return;

        (currentAssetKey, isBlind) = (assetKey, blind);
        LoadSnapshot();
    }
}
