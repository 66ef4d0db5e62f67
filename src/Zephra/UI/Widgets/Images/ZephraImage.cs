using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>An image that loads its sprite by key. It is invisible while it loads, and half transparent while disabled.</summary>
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

    /// <summary>Returns the colour as it is drawn now; sets the colour that the image has when it is visible and enabled.</summary>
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

    /// <summary>The colour as it was set. Copies of the image take over this one instead of the colour drawn at the time.</summary>
    [Authored]
    private Color OwnColor
    {
        get => base.Color;
        set => base.Color = value;
    }

    /// <summary>False until the image was given something to show. Until then it is invisible, not a white rectangle.</summary>
    [Authored]
    private bool HasContent { get; set; }

    private float Alpha => isHidden || pending is not null || (!HasContent && Sprite is null) ? 0f : base.Color.A * (isDisabled ? DisabledAlpha : 1f);

    public void Load(string? assetKey) => Load(assetKey, isBlind: false);

    /// <summary>Loads a sprite that may not be listed in any asset catalogue, such as a thing that a player owns.</summary>
    public void LoadBlind(string? assetKey) => Load(assetKey, isBlind: true);

    /// <summary>Releases the sprite and shows a plain rectangle.</summary>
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

    /// <summary>Shows the loaded sprite. The previous one is released only after it has been replaced.</summary>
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

    /// <summary>Draws the sprite's ends in their own proportions, at the image's height. If both do not fit, all is drawn smaller.</summary>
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
