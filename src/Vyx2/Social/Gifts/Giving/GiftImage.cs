using Engine.Drawing;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows the picture of the selected gift. If another gift is selected while a picture is loading, the old picture is never shown.</summary>
internal sealed class GiftImage(ImageRawUI image) : IDisposable
{
    private IAssetLoader<Texture>? loader;

    /// <summary>Raised when the picture is visible, or the replacement for a missing picture.</summary>
    public event Action? Shown;

    public void Show(GiftPreview preview)
    {
        Dispose();
        image.Visible = false;
        loader = SnapshotController.Load(preview.Key);
        loader.Completed += loaded => OnImageLoaded(loaded, preview);
    }

    public void Dispose()
    {
        loader?.Dispose();
        loader = null;
    }

    private void OnImageLoaded(IAssetLoader<Texture> loaded, GiftPreview preview)
    {
        if (loader is null || loaded.Key != loader.Key)
            return;

        if (loaded.Result is { } texture)
        {
            image.Visible = true;
            var snapshot = image.Image.GetOrAdd<SnapshotController>();
            snapshot.NeedToUpdate();
            snapshot.UpdateSnapshotImages(texture);
            snapshot.UpdateSnapshotColors(preview.Colors, useMask: false);
        }
        else
        {
            Report.Error($"The picture {preview.Key} of a gift did not load: {loaded.ErrorMessage}");
            if (preview != GiftPreview.Missing)
            {
                Show(GiftPreview.Missing);
                return;
            }
        }

        Shown?.Invoke();
    }
}
