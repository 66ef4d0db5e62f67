using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Shows a picture that has to be loaded first: a spinner until it is loaded, and a fallback picture if there is none.</summary>
/// <remarks>List rows are reused: a picture that arrives after its row shows something else is dropped.</remarks>
public abstract class SnapshotBase : Component
{
    private IAssetLoader<Texture>? assetLoader;
    private IAssetLoader<Sprite>? fallbackLoader;

    [Authored]
    protected RawImage? Image { get; private set; }

    [Authored]
    protected AspectFitter? Fitter { get; private set; }

    [Authored]
    private SceneObject? Spinner { get; set; }

    public virtual void Clear()
    {
        Release(ref assetLoader);
        Release(ref fallbackLoader);
        SetTexture(null);
        if (Image.IsAlive())
            Image.Enabled = false;
    }

    public void FitInContainer()
    {
        if (Image?.Texture is not { } texture || Image.RectTransform.Parent is not RectTransform container)
            return;

        var aspect = (float)texture.Width / texture.Height;
        if (Fitter.IsAlive())
            Fitter.Ratio = aspect;
        var (width, height) = (container.Width, container.Height);
        Image.RectTransform.SizeDelta = width < aspect * height ? new Vector2(width, width / aspect) : new Vector2(aspect * height, height);
        Image.UVArea = new Rect(0f, 0f, 1f, 1f);
    }

    protected void LoadSnapshot()
    {
        Release(ref assetLoader);
        Release(ref fallbackLoader);
        SetLoading(true);
        assetLoader = StartLoad();
        if (assetLoader is null)
            LoadFallbackImage();
        else
            assetLoader.Completed += OnLoaded;
    }

    /// <summary>Starts to load the picture; returns null if there is none.</summary>
    protected abstract IAssetLoader<Texture>? StartLoad();

    /// <summary>The asset key of the fallback picture.</summary>
    protected virtual string? GetFallbackKey() => Managers.UIManager.UIConfig.ContentSnapshotFallback?.RuntimeKey;

    protected virtual void SetTexture(Texture? texture)
    {
        SetLoading(false);
        if (Image.IsAlive())
            Image.Texture = texture;
    }

    protected virtual void ReportFailure(string errorMessage) => Report.Error(errorMessage);

    protected virtual void OnFailed(string errorMessage)
    {
        ReportFailure(errorMessage);
        LoadFallbackImage();
    }

    protected override void OnCreated()
    {
        if (Image is { Texture: null })
            Image.Enabled = false;
    }

    protected override void Release()
    {
        Release(ref assetLoader);
        Release(ref fallbackLoader);
        base.Release();
    }

    private static void Release<T>(ref IAssetLoader<T>? loader)
    {
        var released = loader;
        loader = null;
        released?.Dispose();
    }

    private void SetLoading(bool isLoading)
    {
        Spinner.OrNull()?.SetActive(isLoading);
        if (Image.IsAlive())
            Image.Enabled = !isLoading;
    }

    private void OnLoaded(IAssetLoader<Texture> loader)
    {
        if (loader.Result is { } texture)
        {
            SetTexture(texture);
            return;
        }

        // What still loads when the program quits is cancelled, and nobody misses it.
        if (!App.Lifecycle.IsQuitting)
            OnFailed(loader.ErrorMessage);
    }

    private void LoadFallbackImage()
    {
        if (GetFallbackKey() is not { } key)
            return;

        fallbackLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        fallbackLoader.Completed += loader =>
        {
            if (loader.Result is { } sprite)
                SetTexture(sprite.Texture);
            else
                Report.Error(loader.ErrorMessage);
        };
    }
}
