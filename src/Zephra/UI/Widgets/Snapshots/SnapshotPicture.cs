using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>The picture of a snapshot element: as large as fits, never distorted. It is released together with its loader.</summary>
public sealed class SnapshotPicture
{
    private readonly RectTransform container;
    private IAssetLoader? loader;
    private TaskCompletionSource? wait;

    public SnapshotPicture(RectTransform container)
    {
        this.container = container;
        Image = container.AddPart<RawImage>("raw_image");
        Image.TakesHits = false;
        Image.Enabled = false;
        Fitter = Image.SceneObject.AddComponent<AspectFitter>();
        Fitter.Mode = AspectMode.FitInParent;
    }

    public RawImage Image { get; }

    public AspectFitter Fitter { get; }

    public bool IsLoaded => Image.Enabled;

    /// <summary>Waits for a picture; null if it cannot be loaded. The wait is cancelled if another picture is requested meanwhile.</summary>
    public async Task<T?> Load<T>(IAssetLoader<T> loading)
        where T : class
    {
        Release();
        loader = loading;
        var end = wait = new TaskCompletionSource();
        loading.Completed += _ => end.TrySetResult();
        await end.Task;
        return loader == loading ? loading.Result : throw new OperationCanceledException();
    }

    /// <summary>Loads the substitute for a picture that could not be loaded.</summary>
    public async void LoadFallback(IAssetLoader<Sprite> loading, Action<Texture> show)
    {
        try
        {
            if (await Load(loading) is { } sprite)
                show(sprite.Texture);
        }
        catch (OperationCanceledException)
        {
            // Another picture was requested meanwhile.
        }
    }

    public void Clean()
    {
        if (Image.IsAlive())
            (Image.Enabled, Image.Texture) = (false, null);
        Release();
    }

    /// <summary>Shows a texture in the middle of a square. The rest of the square repeats the texture's edges.</summary>
    public void SetTexture(Texture texture)
    {
        Image.Texture = texture;
        Image.Enabled = true;
        Fitter.Ratio = 1f;
        var ratio = (float)texture.Width / texture.Height;
        Image.UVArea = ratio < 1f
            ? new Rect(0.5f - 0.5f / ratio, 0f, 1f / ratio, 1f)
            : new Rect(0f, 0.5f - 0.5f * ratio, 1f, ratio);
    }

    public void SetSprite(Sprite sprite)
    {
        var size = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        (Image.Texture, Image.Enabled) = (sprite.Texture, true);
        Image.UVArea = new Rect(sprite.Area.Min / size, sprite.Area.Size / size);
        Fitter.Ratio = sprite.Area.Width / sprite.Area.Height;
    }

    /// <summary>Shows the whole texture as large as the element allows.</summary>
    public void FitInContainer()
    {
        if (Image.Texture is not { } texture)
            return;

        Fitter.Ratio = (float)texture.Width / texture.Height;
        Image.UVArea = new Rect(0f, 0f, 1f, 1f);
    }

    /// <summary>
    /// Shows a square part of the texture. Its lower edge is given in pixels below the texture's top, its upper edge in pixels above
    /// the texture's bottom.
    /// </summary>
    public void MoveUvsBaseOnSize(int pixelsToBottom, int pixelsToTop)
    {
        if (Image.Texture is not { } texture)
            return;

        var top = MathF.Min((float)pixelsToTop / texture.Height, 1f);
        var bottom = 1f - (float)pixelsToBottom / texture.Height;
        var width = (float)texture.Height / texture.Width * (top - bottom);
        Image.UVArea = new Rect(0.5f - width / 2f, bottom, width, top - bottom);
        Fitter.Ratio = 1f;
    }

    private void Release()
    {
        var (released, ended) = (loader, wait);
        (loader, wait) = (null, null);
        released?.Dispose();
        ended?.TrySetCanceled();
    }
}
