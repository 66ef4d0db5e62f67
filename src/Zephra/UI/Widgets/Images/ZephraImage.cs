using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>An image that fetches its sprite by key. It cannot be seen while it waits, and is pale while disabled.</summary>
public sealed class ZephraImage : Image
{
    private const float DisabledAlpha = 0.5f;

    private IAssetLoader<Sprite>? pending;
    private IAssetLoader<Sprite>? current;
    private SliceMethod sliceMode = SliceMethod.SlicedIn9;
    private bool isHidden;
    private bool isDisabled;

    /// <summary>Raised only when a load succeeds.</summary>
    public event Action? Loaded;

    public event Action? Failed;

    /// <summary>Gives the colour as it is drawn, and takes it as it is when the image is visible and enabled.</summary>
    public override Color Color
    {
        get => base.Color with { A = Alpha };
        set => base.Color = value;
    }

    public SliceMethod SliceMode
    {
        get => sliceMode;
        set
        {
            if (value == sliceMode)
                return;

            sliceMode = value;
            MarkMeshStale();
        }
    }

    /// <summary>Carries the colour into copies, however it is drawn at the time.</summary>
    [Authored]
    private Color OwnColor
    {
        get => base.Color;
        set => base.Color = value;
    }

    /// <summary>An image that was never given anything to show is no white rectangle.</summary>
    [Authored]
    private bool HasContent { get; set; }

    private float Alpha => isHidden || pending is not null || (!HasContent && Sprite is null) ? 0f : base.Color.A * (isDisabled ? DisabledAlpha : 1f);

    public void Load(string? assetKey) => Load(assetKey, isBlind: false);

    /// <summary>Loads what may stand in no catalogue, such as the things that players own.</summary>
    public void LoadBlind(string? assetKey) => Load(assetKey, isBlind: true);

    /// <summary>Gives the sprite back and shows the plain rectangle.</summary>
    public void Clean()
    {
        Release(ref pending);
        if (IsDestroyed)
        {
            Report.Error("Trying to clean the sprite of a ZephraImage when the image object no longer exists");
            return;
        }

        Sprite = null;
        Release(ref current);
        isHidden = false;
        isDisabled = false;
        HasContent = true;
        MarkChanged();
    }

    public bool IsLoaded() => pending is null;

    public void SetImageVisible(bool visible)
    {
        isHidden = !visible;
        HasContent |= visible;
        MarkChanged();
    }

    public void SetImageEnabled(bool enabled)
    {
        isDisabled = !enabled;
        MarkChanged();
    }

    protected override void BuildMesh(TriangleMesh target)
    {
        if (sliceMode == SliceMethod.SlicedIn9 || Shown is not { HasBorder: true } sprite)
            base.BuildMesh(target);
        else
            AddThreeSlices(target, sprite);
    }

    protected override void Release()
    {
        base.Release();
        Release(ref pending);
        Release(ref current);
    }

    private static void Release(ref IAssetLoader<Sprite>? loader)
    {
        var released = loader;
        loader = null;
        released?.Dispose();
    }

    private void Load(string? assetKey, bool isBlind)
    {
        if (IsDestroyed || string.IsNullOrWhiteSpace(assetKey))
            return;

        Release(ref pending);
        var loader = pending = isBlind
            ? Managers.AssetManager.LoadAssetBlind<Sprite>(assetKey, ZephraFileExtensions.PNG)
            : Managers.AssetManager.LoadAssetAsync<Sprite>(assetKey);
        MarkChanged();
        loader.Completed += OnAssetLoaded;
    }

    /// <summary>A sprite on show is given back only when another has taken its place.</summary>
    private void OnAssetLoaded(IAssetLoader<Sprite> loader)
    {
        if (loader != pending)
            return;

        pending = null;
        HasContent = true;
        MarkChanged();
        if (loader.Status == AssetLoaderStatus.Failed)
        {
            Report.Error("[ZephraImage] Failed to load", $"ZephraImage: '{loader.Key}' failed. Error message: '{loader.ErrorMessage}' {UIBase.PlaceOf(this)}");
            loader.Dispose();
            Receivers.Tell(Failed, receiver => receiver());
            return;
        }

        Sprite = loader.Result;
        Release(ref current);
        current = loader;
        Receivers.Tell(Loaded, receiver => receiver());
    }

    /// <summary>The ends are as wide as they are in the sprite, at the height that is drawn. Where there is no room for both, all is smaller.</summary>
    private void AddThreeSlices(TriangleMesh target, Sprite sprite)
    {
        var area = RectTransform.Area;
        var units = 1f / (PixelsPerUnit * PixelsPerUnitMultiplier);
        var min = area.Min + new Vector2(sprite.Padding.X, sprite.Padding.Y) * units;
        var max = area.Max - new Vector2(sprite.Padding.Z, sprite.Padding.W) * units;
        var scale = (max.Y - min.Y) / sprite.PixelSize.Y;
        var room = (max.X - min.X) / ((sprite.Border.X + sprite.Border.Z) * scale);
        if (room < 1f)
        {
            scale *= MathF.Max(0f, room);
            var spare = (max.Y - min.Y - sprite.PixelSize.Y * scale) / 2f;
            (min.Y, max.Y) = (min.Y + spare, max.Y - spare);
        }

        var (textureMin, textureMax) = SpriteMesh.TextureCorners(sprite);
        ReadOnlySpan<float> x = [min.X, min.X + sprite.Border.X * scale, max.X - sprite.Border.Z * scale, max.X];
        ReadOnlySpan<float> u = [textureMin.X, textureMin.X + sprite.Border.X, textureMax.X - sprite.Border.Z, textureMax.X];
        for (var i = 0; i < 3; i++)
        {
            target.AddQuad(
                Rect.FromEdges(x[i], min.Y, x[i + 1], max.Y), new Vector2(u[i], textureMin.Y), new Vector2(u[i + 1], textureMax.Y), Color.White);
        }
    }
}
