/*
 * Loads the picture asynchronously and shows it once the loader completes; a further request or
 * the bubble's destruction disposes of the loader.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>A speech bubble that contains a picture instead of text.</summary>
public sealed class ImageBubbleBehaviour : BubbleBehaviourBase
{
    private IAssetLoader<Sprite>? assetLoader;

    [Authored]
    private Image Image { get; set; } = null!;

    public void LoadImage(string assetKey)
    {
        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(assetKey);
        assetLoader.Completed += Show;
    }

    protected override void OnDestroyed() => assetLoader?.Dispose();

    private void Show(IAssetLoader<Sprite> loader)
    {
        // A late completion must not touch a destroyed bubble or replace the picture of a newer
        // request.
        if (!this.IsAlive() || loader != assetLoader)
            return;

        if (loader.Result is null)
            Report.Error("Loading ImageBubbleBehaviour asset failed! + " + loader.ErrorMessage);
        Image.Sprite = loader.Result;
        // After a failed load the image is hidden instead of drawn without a sprite.
        Image.Enabled = loader.Result is not null;
    }
}
