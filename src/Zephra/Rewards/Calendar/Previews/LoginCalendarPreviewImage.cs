/*
 * Loads the picture for an id through a backend request and turns to the game's configured picture
 * if there is no id or the load brings no texture. Both loaders end in OnLoaded, which compares
 * the loader with assetLoader to know which one failed. The component keeps the loaders in fields
 * so that it can dispose them when it is removed.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>Shows the picture of the next month, or a default of the game if the backend has none.</summary>
public sealed class LoginCalendarPreviewImage : Component
{
    private IAssetLoader<Texture>? assetLoader;
    private IAssetLoader<Texture>? fallbackAssetLoader;
    private string? shownId = "";

    [Authored]
    private RawImage Image { get; set; } = null!;

    public void Load(string? imageId)
    {
        // The same id again does nothing, so a failed picture is not requested twice in a row.
        if (imageId == shownId)
            return;

        shownId = imageId;
        if (string.IsNullOrEmpty(imageId))
        {
            LoadFallback();
            return;
        }

        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadRawTexture(() => new GetPreviewImageRequest(imageId).TrySend(CancellationToken.None), "lc_preview_" + imageId);
        assetLoader.Completed += OnLoaded;
    }

    protected override void OnRemoved()
    {
        assetLoader?.Dispose();
        fallbackAssetLoader?.Dispose();
    }

    private void OnLoaded(IAssetLoader<Texture> loader)
    {
        if (loader.Result is { } texture)
        {
            Image.Texture = texture;
            Image.FillWithTexture();
        }
        else if (loader == assetLoader)
        {
            LoadFallback();
        }
        else
        {
            // A failed fallback is only reported, since loading it again here could repeat without
            // end.
            Report.Error("[LoginCalendarPreviewImage]: Failed to load teaser fallback");
        }
    }

    private void LoadFallback()
    {
        // Without a configured fallback the image stays as it is.
        if (GameConfig.Instance.UIConfig.LoginCalendarPreviewImageFallback is not { } fallback)
            return;

        fallbackAssetLoader?.Dispose();
        fallbackAssetLoader = Managers.AssetManager.LoadAssetAsync<Texture>(fallback);
        fallbackAssetLoader.Completed += OnLoaded;
    }
}
