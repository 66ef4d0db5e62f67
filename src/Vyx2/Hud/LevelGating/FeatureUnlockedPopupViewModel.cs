/*
 * Carries the content of the unlock popup to its view. Each setter goes through SetField, which
 * lets the view's bindings follow changes. LoadImage starts an asynchronous load and fills Image
 * when that completes.
 */
using Engine.Drawing;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class FeatureUnlockedPopupViewModel : ViewModel
{
    private IAssetLoader<Sprite>? imageLoader;

    public string? TextLocale { get; set => SetField(ref field, value); }

    public string? CloseButtonLocale { get; set => SetField(ref field, value); }

    public string? GoToFeatureLocale { get; set => SetField(ref field, value); }

    /// <summary>The level that unlocks the feature.</summary>
    public int LockLevel { get; set => SetField(ref field, value); }

    public ICommand? GoToFeatureButtonCommand { get; set => SetField(ref field, value); }

    public Sprite? Image { get; private set => SetField(ref field, value); }

    public void LoadImage(string key)
    {
        imageLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        imageLoader.Completed += loaded => Image = loaded.Result;
    }

    public override void Dispose()
    {
        base.Dispose();
        // The loader is held until here because the popup shows its sprite. It is null if
        // LoadImage was not called.
        imageLoader?.Dispose();
        imageLoader = null;
    }
}
